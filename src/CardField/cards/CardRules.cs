/// <summary>What every part of the game knows about cards, whatever the level.</summary>
public static class CardRules
{
    /// <summary>Room for a counter per kind of card.</summary>
    public static readonly int KindCount = Enum.GetValues<CardType>().Length;

    public const float DefaultCardWidth = 175, DefaultCardHeight = 255, DefaultCamSize = 800; // field units

    public static bool IsRed(SuitType suit) => suit is SuitType.heart or SuitType.diamonds;

    public static bool IsBlack(SuitType suit) => suit is SuitType.spades or SuitType.clubs;

    /// <summary>One of the thirteen ranks.</summary>
    public static bool IsRank(CardType card) => card is >= CardType.c_2 and <= CardType.c_a;

    /// <summary>Place in the ring of ranks; anything without a rank counts as a two.</summary>
    public static int RankIndex(CardType card) => IsRank(card) ? card - CardType.c_2 : 0;

    public static CardType RankAt(int index) => CardType.c_2 + index;

    /// <summary>Two and ace are neighbours. A card without rank counts as a two.</summary>
    public static CardType NextRank(CardType card) => !IsRank(card) ? CardType.c_3 : card == CardType.c_a ? CardType.c_2 : card + 1;

    public static CardType PreviousRank(CardType card) => !IsRank(card) || card == CardType.c_2 ? CardType.c_a : card - 1;

    public static bool IsBomb(CardModifier modifier) => modifier is CardModifier.bomb_9 or CardModifier.bomb_8 or CardModifier.bomb_7;

    public static bool IsPerk(CardModifier modifier) => modifier is >= CardModifier.cups and <= CardModifier.pentacles;

    /// <summary>Moves until a bomb goes off.</summary>
    public static int GetBombModCoint(CardModifier modifier) => IsBomb(modifier) ? 17 - (int)modifier : 0; // sic

    /// <summary>The cards that a plus card brings.</summary>
    public static int GetPlusCardCount(CardType card) => card switch
    {
        CardType.plus => 1,
        >= CardType.plus_2 and <= CardType.plus_4 => card - CardType.plus_2 + 2,
        >= CardType.plus_5 and <= CardType.plus_9 => card - CardType.plus_5 + 5,
        _ => 0,
    };

    /// <summary>Special cards that lie face up even while others cover them.</summary>
    public static bool IsFaceUpCard(CardType card, CardChanger changer) =>
        changer != CardChanger.surprice && card is >= CardType.wild and <= CardType.jackpot_3 or >= CardType.plus_5 and <= CardType.plus_9;
}
