namespace Mirelune.Services;

/// <summary>What a neighbour is going to do.</summary>
enum DeedKind
{
    /// <summary>An hour is over, and everybody has won some stars; at midnight the new day is planned.</summary>
    Hour,
    ContestsEnd,

    /// <summary>Says something unasked, or begins a dialogue, whose other lines are turns.</summary>
    Chat, Turn, Cheer,

    /// <summary>Reactions to what players do.</summary>
    Greet, Welcome, Thank, Gift, Overtaken, Celebrate,

    AskForLives, GiveLife, LetIn,

    /// <summary>Comes to a player's team.</summary>
    Arrive,
}

/// <param name="Person">Who does it, if already decided.</param>
/// <param name="About">A message, an account or a number, depending on the kind.</param>
readonly record struct Deed(long Due, DeedKind Kind, long? Room = null, long? Person = null, long About = 0);
