namespace Korva.Utilites;

/// <summary>Who plays, and for how long.</summary>
public sealed partial class AnalyticMgr
{
    /// <summary>What brought the player back to the running game.</summary>
    public string d2d_start_notification = "";

    public void AppFistStart() { } // sic: given name

    public void StartFrom(string notification) { }

    public void SessionStart(int location, int placement, uint number) { }

    public void SessionEnd(int location, int placement, uint number, int levels, int level, int duration) { }

    /// <summary>Seconds played since the last report; sent once a day.</summary>
    public void AFSessionDuration(int seconds) { }

    public void D2DSetUserProfile() { }

    /// <summary>How many seconds the player stayed in a part of the game.</summary>
    public void D2DTimeSpend(int location, int placement, AnalyticTimerType timer_type, int seconds) { }

    public void D2DChipsGet(int location, int placement, string source, string detail, int amount, int xbet, int balance, string purchase_id = "") { }
}
