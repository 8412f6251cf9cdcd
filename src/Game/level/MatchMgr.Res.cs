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
        foreach (var entry in GameResComponent.Entries)
            entry.Act(res) = loadMgr.PrepareDefLoadActComponent(LoadType.AsyncResorces, entry.Path, ObjectType.Default, null);
        world.Apply();
        return res;
    }

    public bool IsGameResLoadComplete()
    {
        if (resFilter.First is not { } res) return false;

        foreach (var entry in GameResComponent.Entries)
        {
            if (entry.Act(res) is not { ready: true } act) return false;
            // what is missing has its error line by now, and stays empty
            entry.Obj(res) = act.obj as Template;
        }
        foreach (var entry in GameResComponent.Entries)
            if (entry.Act(res) is { } act) act.acttype = LoadActType.used;
        return true;
    }

    public void ClearGameResComponent()
    {
        foreach (var (_, res) in resFilter)
            foreach (var entry in GameResComponent.Entries)
            {
                // a start that is called off early still has wishes on their way
                if (entry.Act(res) is { ready: false } act) act.acttype = LoadActType.used;
                (entry.Act(res), entry.Obj(res)) = (null, null);
            }
        world.RemoveAll<GameResComponent>();
    }
}
