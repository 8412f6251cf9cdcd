using Mirelune.Drive;

namespace Korva.Utilites;

/// <summary>
/// Knows what the game is waiting for. Code that may only go on when nothing is in the way asks here; a new obstacle is a new row of the table. A
/// wait that nothing would end any more is ended here, so that a fault of one feature never leaves the player stuck.
/// </summary>
public sealed partial class WaitMgr(EcsWorld world) : BaseMgr(world)
{
    /// <summary>Longer than it takes to leave two places in a row, and than the pause between two steps of the salon.</summary>
    const float Patience = 5f; // seconds

    readonly Wait[] all = Table(world);

    /// <summary>Whether anything holds this back now.</summary>
    public bool Holds(Held what)
    {
        foreach (var wait in all)
            if ((wait.Holds & what) != 0 && wait.Who() is not null) return true;
        return false;
    }

    /// <summary>What the game waits for, for developers and tools.</summary>
    public IReadOnlyList<WaitView> List()
    {
        List<WaitView> list = [];
        foreach (var wait in all)
            if (wait.Who() is { } who) list.Add(new(wait.Name, who, wait.Until, wait.Holds.ToString(), MathF.Round(wait.standing, 1), wait.IsPlayers));
        return list;
    }

    internal void Run(float delta)
    {
        foreach (var wait in all)
        {
            if (wait.Who() is not { } who)
            {
                wait.standing = wait.lost = 0f;
                continue;
            }
            wait.standing += delta;
            wait.lost = wait.IsLost?.Invoke() == true ? wait.lost + delta : 0f;
            if (wait.lost < Patience) continue;
            App.Log.Error($"The game waited in vain: {wait.Name} ({who}), until {wait.Until}.");
            wait.End?.Invoke();
            wait.standing = wait.lost = 0f;
        }
    }
}

/// <summary>Checks the waits once a frame, after the windows.</summary>
public sealed class WaitProcessing : IEcsSystem
{
    public void Run() => waitMgr.Run(App.Clock.Delta);
}
