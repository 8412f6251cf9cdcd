using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>The game server's time: that of its last answer, plus what has passed here since.</summary>
public sealed class ServerClock
{
    uint answered; // Unix time of that answer
    int heard; // the device's uptime then: it goes on while a laptop sleeps

    /// <summary>Unix time; 0 while no server has answered.</summary>
    public int Now => answered == 0 ? 0 : (int)answered + Math.Max(Uptime - heard, 0);

    public void Set(uint time) => (answered, heard) = (time, Uptime);
}
