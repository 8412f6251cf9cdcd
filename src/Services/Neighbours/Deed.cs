namespace Mirelune.Services;

/// <summary>What a neighbour is going to do.</summary>
enum DeedKind
{
    /// <summary>An hour is over: everybody has won some stars; each morning the day is planned.</summary>
    Hour,
    ContestsEnd,

    /// <summary>Says something unasked, or begins a dialogue; the rest of it are turns.</summary>
    Chat, Turn, Cheer,

    /// <summary>Answers to what players do.</summary>
    Greet, Welcome, Thank, Gift, Overtaken, Celebrate,

    AskForLives, GiveLife, LetIn,

    /// <summary>Comes to a player's team.</summary>
    Arrive,
}

/// <param name="Person">Who does it, if that is settled.</param>
/// <param name="About">A message, an account or a number, as the kind needs it.</param>
readonly record struct Deed(long Due, DeedKind Kind, long? Room = null, long? Person = null, long About = 0);
