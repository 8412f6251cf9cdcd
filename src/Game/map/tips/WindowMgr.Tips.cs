namespace Korva.Utilites;

/// <summary>Lessons that are open, that wait, and that a tap has answered.</summary>
public sealed partial class WindowMgr
{
    readonly Dictionary<int, bool> tipsActInfo = []; // by lesson: whether the player has tapped through it

    public bool IsLessonWaiting(int id)
    {
        foreach (var (_, tips) in world.Filter<CustomTipsComponent>())
            if (tips.id == id) return true;
        return false;
    }

    public void AddCustomTips(int id)
    {
        if (IsLessonWaiting(id)) return;
        world.New<CustomTipsComponent>().id = id;
        world.Apply();
    }

    public void RemoveCustomTips(int id)
    {
        foreach (var (entity, tips) in world.Filter<CustomTipsComponent>().Backwards)
            if (tips.id == id) world.RemoveEntity(entity);
        world.Apply();
    }

    /// <summary>A lesson that its window will open, unless the player has learnt it.</summary>
    public void OfferLesson(int id)
    {
        if (dataMgr.IsCustomTipsComplete(id)) return;
        AddCustomTips(id);
        dataMgr.SetCustomTipsActive(id);
    }

    /// <summary>A lesson is open, or about to open. What it points at must stay where it is.</summary>
    public bool IsLessonOpen() => IsWndExistsOrAsked<CustomTips>();

    /// <summary>A lesson opens within a frame or two, and covers nothing yet.</summary>
    public bool IsLessonComing() => IsWndComing<CustomTips>();

    public int GetCustomTipsId() => world.Filter<CustomTipsComponent>().First?.id ?? -1;

    /// <summary>One lesson waits at a time, and any window that is asked for meanwhile cancels it.</summary>
    public void AddCustomWaitTips(int id, float tmWait)
    {
        if (world.Any<CustomTipsWaitComponent>()) return;
        var tips = world.One<CustomTipsWaitComponent>();
        (tips.id, tips.tm_wait) = (id, tmWait);
    }

    public int GetCustomWaitTipsId() => world.Filter<CustomTipsWaitComponent>().First?.id ?? -1;

    public void ClearCustomWaitTips() => world.RemoveAll<CustomTipsWaitComponent>();

    public void AddWaitActTips(int tipsId) => tipsActInfo.TryAdd(tipsId, false);

    public bool IsWaitTipsActExists(int tipsId) => tipsActInfo.ContainsKey(tipsId);

    public void SetWaitActTipsComplete(int tipsId)
    {
        if (tipsActInfo.ContainsKey(tipsId)) tipsActInfo[tipsId] = true;
    }

    /// <summary>True as well for a lesson that nobody waits for.</summary>
    public bool IsWaitActTipsComplete(int tipsId) => tipsActInfo.GetValueOrDefault(tipsId, true);

    /// <summary>Opens a lesson unless the player has learnt it: one that was broken off comes again.</summary>
    public bool Teach(int id)
    {
        if (dataMgr.IsCustomTipsComplete(id)) return false;
        OpenTips(id);
        dataMgr.SetCustomTipsActive(id);
        return true;
    }

    /// <summary>Opens a lesson. One that shows nothing counts as seen, or it would be asked for again and again.</summary>
    public void OpenTips(int id)
    {
        if (CustomTipsData.GetTipsData(id) is { IsEmpty: false } lesson)
        {
            CreateWindow<CustomTips>(WndType.tips, "Tips").SetTipsData(lesson);
            return;
        }
        dataMgr.SetCustomTipsComplete(id);
        RemoveCustomTips(id);
    }
}
