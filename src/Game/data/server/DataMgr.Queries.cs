using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>Queries whose outcome others wait for.</summary>
public enum DataResult { gettop, get_contests } // sic

// What was asked of the game server, and when. A query that is repeated too soon uses the last answer.
partial class DataMgr
{
    const int QueryPause = 300; // seconds

    readonly EcsFilter<DataCallbackComponernt> callback;
    readonly Dictionary<string, int> queryTimes = []; // second of the last answer

    public void SetQueryTimeComplete(string name) => queryTimes[name] = Now;

    public bool IsQueryWaitTimeExpired(string name) => Math.Abs(Now - queryTimes.GetValueOrDefault(name)) > QueryPause;

    /// <summary>Lets others see for a moment how a query went.</summary>
    public void CreateQueryResult(DataResult result, bool success)
    {
        var answer = world.New<DataCallbackComponernt>();
        (answer.result, answer.success) = ((int)result, success);
    }

    public bool IsCallbackExists(DataResult result)
    {
        foreach (var (_, answer) in callback)
            if (answer.result == (int)result) return true;
        return false;
    }
}
