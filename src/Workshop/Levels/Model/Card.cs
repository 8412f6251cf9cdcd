namespace Mirelune.Workshop.Levels;

/// <summary>One card of a level, as it is written into the level file.</summary>
public sealed class Card
{
    public int Id { get; set; }
    public Place Place { get; set; }
    public double X { get; set; }
    public double Y { get; set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public double Angle { get; set; }

    public int Depth { get; set; }
    public Face Face { get; set; }
    public Suit Suit { get; set; }
    public Modifier Modifier { get; set; }

    /// <summary>The four locks of a suit lock; <see cref="Suit.Free"/> lets the game choose.</summary>
    public Suit[] Locks { get; } = new Suit[4];

    /// <summary>A surprise cover lies on the card until it is uncovered.</summary>
    public bool Covered { get; set; }

    /// <summary>Only for curtains: the curtain is open when the card is uncovered.</summary>
    public bool CurtainOpen { get; set; }

    public bool IsPlain => Face == Face.Free && Modifier == Modifier.None && !Covered;
}
