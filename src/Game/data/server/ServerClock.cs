using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>The game server's clock, carried on by ours since its last answer.</summary>
public sealed class ServerClock
{
    uint answered; // Unix time of that answer
    float heard; // real seconds since start

    /// <summary>Unix time; 0 while no server has answered.</summary>
    public int Now => answered == 0 ? 0 : (int)answered + Math.Max((int)SinceStart - (int)heard, 0);

    public void Set(uint time) => (answered, heard) = (time, SinceStart);
}
