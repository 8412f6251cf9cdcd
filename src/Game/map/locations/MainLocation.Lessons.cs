/// <summary>Lessons that wait for the map.</summary>
public sealed partial class MainLocation
{
    const int StarsForLesson = 4, StarsForReminder = 9;

    /// <summary>The first waiting lesson whose window stands before the player. Others belong to other places and go on waiting.</summary>
    bool ActivateCustomTips()
    {
        foreach (var (_, waiting) in _world.Filter<CustomTipsComponent>())
            if (!NotOpenYet.IsTaughtBy(waiting.id) && IsWindowShown(waiting.id))
            {
                wndMgr.OpenTips(waiting.id);
                return true;
            }
        return false;
    }

    // A lesson without a window shows nothing: opening it is what ends its wait.
    bool IsWindowShown(int lesson) =>
        CustomTipsData.GetTipsData(lesson)?.wndName is not { } name || wndMgr.GetWindowObj(name) is { Act: WndActType.show };

    bool Activate014Tips()
    {
        if (NotOpenYet.IsTaughtBy(LessonId.StarsWait) || dataMgr.IsCustomTipsComplete(LessonId.StarsWait)
            || !dataMgr.IsTips014() || dataMgr.IsTarotCardComplete()) return false;
        dataMgr.DisableTips014Show();
        if (dataMgr.GetPlayerStarTarotDelta() <= StarsForReminder) return false;
        wndMgr.OpenTips(LessonId.StarsWait);
        dataMgr.SetCustomTipsActive(LessonId.StarsWait);
        return true;
    }

    bool Activate05Tips()
    {
        if (NotOpenYet.IsTaughtBy(LessonId.Tarot) || dataMgr.IsCustomTipsComplete(LessonId.Tarot)
            || dataMgr.GetPlayerStarTarotDelta() <= StarsForLesson) return false;
        wndMgr.AddCustomTips(LessonId.Tarot);
        dataMgr.SetCustomTipsActive(LessonId.Tarot);
        wndMgr.OpenTips(LessonId.Tarot);
        return true;
    }
}
