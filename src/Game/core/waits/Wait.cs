namespace Korva.Utilites;

/// <summary>What a wait holds back.</summary>
[Flags]
public enum Held
{
    none,
    /// <summary>After a level: giving the map back to the player.</summary>
    waking = 1,
    /// <summary>What opens by itself on the map and at the fair.</summary>
    map = 2,
    /// <summary>Those of them that sell something.</summary>
    offers = 4,
    /// <summary>The ways out of the main screen.</summary>
    doors = 8,
    /// <summary>… the one to the next level.</summary>
    play = 16,
    /// <summary>The salon's next step.</summary>
    salon = 32,
    /// <summary>The salon's lobby, and what opens there by itself.</summary>
    lobby = 64,
    /// <summary>The cards of a level.</summary>
    level = 128,
    /// <summary>Uncovering a piece of a tarot card.</summary>
    tarot = 256,
}

/// <summary>One thing that the game may wait for; the table of them is in <see cref="WaitMgr"/>.</summary>
/// <param name="Who">Names what has begun it; null while there is no such wait. Called every frame.</param>
/// <param name="Until">What ends it, in a word or two for developers.</param>
public sealed record Wait(string Name, Held Holds, Func<string?> Who, string Until)
{
    /// <summary>The player ends it, whenever he likes.</summary>
    public bool IsPlayers { get; init; }

    /// <summary>Whether what should end it can't come any more. Null: it always comes.</summary>
    public Func<bool>? IsLost { get; init; }

    /// <summary>Ends it from outside and gives the player what it has held back.</summary>
    public Action? End { get; init; }

    /// <summary>Seconds since it began, and since it was lost.</summary>
    internal float standing, lost;
}
