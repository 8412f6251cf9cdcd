namespace Korva.Utilites;

/// <summary>Lessons that are open, that wait, and that a tap has answered.</summary>
public sealed partial class WindowMgr
{
    readonly Dictionary<int, bool> tips_act_info = []; // by lesson: whether the player has tapped through it

    public bool IsLessonWaiting(int id)
    {
        foreach (var (_, tips) in _world.Filter<CustomTipsComponent>())
            if (tips.id == id) return true;
        return false;
    }

    public void AddCustomTips(int id)
    {
        if (IsLessonWaiting(id)) return;
        _world.New<CustomTipsComponent>().id = id;
        _world.Apply();
    }

    public void RemoveCustomTips(int id)
    {
        foreach (var (entity, tips) in _world.Filter<CustomTipsComponent>().Backwards)
            if (tips.id == id) _world.RemoveEntity(entity);
        _world.Apply();
    }

    /// <summary>A lesson that its window will open, unless the player has learnt it.</summary>
    public void OfferLesson(int id)
    {
        if (dataMgr?.IsCustomTipsComplete(id) != false) return;
        AddCustomTips(id);
        dataMgr.SetCustomTipsActive(id);
    }

    /// <summary>A lesson stands before the player, or is on its way. What it points at must stay where it is.</summary>
    public bool IsLessonOpen() => IsWndExistsOrAsked<CustomTips>();

    /// <summary>A lesson opens within a frame or two, and covers nothing yet.</summary>
    public bool IsLessonComing() => GetWindowObj<CustomTips>() is { Act: WndActType.none }
        || GetWndActComponent(typeof(CustomTips)) is { } asked && MayOpen(asked);

    public int GetCustomTipsId() => _world.Filter<CustomTipsComponent>().First?.id ?? -1;

    /// <summary>One lesson waits at a time, and any window that is asked for meanwhile cancels it.</summary>
    public void AddCustomWaitTips(int id, float tm_wait)
    {
        if (_world.Any<CustomTipsWaitComponent>()) return;
        var tips = _world.One<CustomTipsWaitComponent>();
        (tips.id, tips.tm_wait) = (id, tm_wait);
    }

    public int GetCustomWaitTipsId() => _world.Filter<CustomTipsWaitComponent>().First?.id ?? -1;

    public void ClearCustomWaitTips() => _world.RemoveAll<CustomTipsWaitComponent>();

    public void AddWaitActTips(int tips_id) => tips_act_info.TryAdd(tips_id, false);

    public bool IsWaitTipsActExists(int tips_id) => tips_act_info.ContainsKey(tips_id);

    public void SetWaitActTipsComplete(int tips_id)
    {
        if (tips_act_info.ContainsKey(tips_id)) tips_act_info[tips_id] = true;
    }

    /// <summary>True as well for a lesson that nobody waits for.</summary>
    public bool IsWaitActTipsComplete(int tips_id) => tips_act_info.GetValueOrDefault(tips_id, true);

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
