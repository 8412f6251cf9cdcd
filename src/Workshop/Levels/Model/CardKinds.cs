namespace Mirelune.Workshop.Levels;

/// <summary>Suits as level files store them.</summary>
public enum Suit
{
    Free = 0,
    Hearts = 1,
    Diamonds = 2,
    Spades = 3,
    Clubs = 4,

    /// <summary>Only for lock suits: this lock is already open.</summary>
    Broken = 5,
}

/// <summary>Ranks and special kinds as level files store them; 1 to 13 are the ranks 2 to ace.</summary>
public enum Face
{
    Free = 0,
    Two = 1,
    Three = 2,
    Four = 3,
    Five = 4,
    Six = 5,
    Seven = 6,
    Eight = 7,
    Nine = 8,
    Ten = 9,
    Jack = 10,
    Queen = 11,
    King = 12,
    Ace = 13,
    Wild = 14,
    Plus2 = 19,
    Plus3 = 20,
    Plus4 = 21,
    Jackpot1 = 22,
    Jackpot2 = 23,
    Jackpot3 = 24,
    Sun = 25,
    Moon = 26,
    SuitCard = 27,
    Plus5 = 28,
}

/// <summary>What lies on a card and changes how it is played.</summary>
public enum Modifier
{
    None = 0,
    Ice = 1,
    Coins = 2,
    Up = 3,
    Down = 4,
    BlackIce = 5,
    RedIce = 6,
    ColourIce = 7,
    Bomb9 = 8,
    Bomb8 = 9,
    Bomb7 = 10,
    Chips = 11,
    Curtain = 12,
    SuitLock = 13,
    Cups = 14,
    Wands = 15,
    Swords = 16,
    Pentacles = 17,
}

/// <summary>Where a card lies when the level begins.</summary>
public enum Place
{
    Field = 0,
    Hand = 1,
    Stock = 2,
}

public static class FaceRules
{
    /// <summary>One of the thirteen ranks.</summary>
    public static bool IsRank(this Face face) => face is >= Face.Two and <= Face.Ace;

    /// <summary>Kinds that leave the field by themselves when they are uncovered.</summary>
    public static bool ActsAlone(this Face face) =>
        face is Face.Wild or Face.Plus2 or Face.Plus3 or Face.Plus4 or Face.Plus5
            or Face.Jackpot1 or Face.Jackpot2 or Face.Jackpot3;

    public static bool IsHeavenly(this Face face) => face is Face.Sun or Face.Moon;

    /// <summary>Stock cards that a plus card hands out.</summary>
    public static int PlusCount(this Face face) => face switch
    {
        Face.Plus2 => 2,
        Face.Plus3 => 3,
        Face.Plus4 => 4,
        Face.Plus5 => 5,
        _ => 0,
    };
}
