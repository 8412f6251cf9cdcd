/// <summary>Everything countable that a player owns. Tables hold these names, saves their numbers: both stay.</summary>
public enum PlayerItemType
{
    none, wild, undo, free, extra, coins, score, star, chips, chips_premium,
    reputation, money, cups, wands, sword, pentacles, crescent,
}
