namespace Mirelune.Workshop.Levels;

/// <summary>One card of a level, as it is written into the level file.</summary>
public sealed class Card
{
    public int Id { get; set; }
    public StartCardPlace Place { get; set; }
    public double X { get; set; }
    public double Y { get; set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public double Angle { get; set; }

    public int Depth { get; set; }
    public CardType Face { get; set; }
    public SuitType Suit { get; set; }
    public CardModifier Modifier { get; set; }

    /// <summary>The four locks of a suit lock; <see cref="SuitType.none"/> lets the game choose.</summary>
    public SuitType[] Locks { get; } = new SuitType[4];

    /// <summary>A surprise cover lies on the card until it is uncovered.</summary>
    public bool Covered { get; set; }

    /// <summary>Only for curtains: the curtain is open when the card is uncovered.</summary>
    public bool CurtainOpen { get; set; }
}
