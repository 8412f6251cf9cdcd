namespace Korva.Utilites;

/// <summary>The templates that a level is made of.</summary>
public sealed partial class MatchMgr
{
    /// <summary>What the panel and the effects of a level are drawn from, beside the cards.</summary>
    static readonly string[] atlases = ["GameConsole", "Windows"];

    public GameResComponent LoadGameRes()
    {
        foreach (var atlas in atlases) App.Resources.Prepare(atlas);
        var res = world.New<GameResComponent>();
        res.acts = [.. GameResComponent.Entries.Select(static entry => loadMgr.PrepareDefLoadActComponent(LoadType.AsyncResorces, entry.Path, ObjectType.Default, null))];
        world.Apply();
        return res;
    }

    public bool IsGameResLoadComplete()
    {
        if (resFilter.First is not { } res || !Array.TrueForAll(res.acts, static act => act.ready)) return false;

        foreach (var (entry, act) in GameResComponent.Entries.Zip(res.acts))
        {
            entry.Place(res) = act.obj as Template; // a missing template stays null; its error is already in the log
            act.acttype = LoadActType.used;
        }
        res.acts = []; // the loader empties them once they are used
        return true;
    }

    public void ClearGameResComponent()
    {
        foreach (var (_, res) in resFilter)
        {
            foreach (var act in res.acts) act.acttype = LoadActType.used; // a start that is called off early
            res.acts = [];
            foreach (var entry in GameResComponent.Entries) entry.Place(res) = null;
        }
        world.RemoveAll<GameResComponent>();
    }
}
