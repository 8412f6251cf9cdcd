namespace Korva.Utilites;

/// <summary>The outcome of a query, kept for a while so that others can see it.</summary>
public sealed class DataCallbackComponernt // sic
{
    public float curtmwait;

    /// <summary>Seconds it lasts.</summary>
    public float tmcountwait = .6f;

    public int result;
    public bool success;
}

/// <summary>The leaderboard of the teams' chest contest has come.</summary>
public sealed class GetChestTopComplete
{
    public float tm_wait;
}

/// <summary>The leaderboard of the teams' tournament has come.</summary>
public sealed class GetGrouopmenTopComplete // sic
{
    public float tm_wait;
}

/// <summary>Asks whether the chest contest has a reward for the player.</summary>
public sealed class ContestChestRewardComponent;

/// <summary>The same for the tournament.</summary>
public sealed class ContestGroupmentRewardComponent;
