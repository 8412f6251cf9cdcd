/// <summary>Lessons that wait for the map.</summary>
public sealed partial class MainLocation
{
    const int StarsForLesson = 4, StarsForReminder = 9, EventDialog = 6, WinsOfQuests = 11;

    static bool IsWayToEventDue => MayTeach && dataMgr.IsTLEOpen() && wndMgr.IsLessonWaiting(LessonId.Event);

    /// <summary>A dialogue announces the event, and then a lesson shows the way there.</summary>
    bool TellOfEvent()
    {
        if (dataMgr.IsCustomTipsComplete(LessonId.Event) || !dataMgr.IsTLEOpen()) return false;
        wndMgr.OfferLesson(LessonId.Event);
        wndMgr.GetWindowObj<MainPanel>()?.CheckTipsObjectActive();
        if (dataMgr.GetDialogTLEAfterLevelComplete(EventDialog, out var dialog)) dataMgr.SetDialogActive(dialog);
        CheckStartAfterPlayDialog();
        return true;
    }

    bool Activate014Tips()
    {
        if (dataMgr.IsCustomTipsComplete(LessonId.StarsWait)
            || !dataMgr.IsTips014() || dataMgr.IsTarotCardComplete()) return false;
        dataMgr.DisableTips014Show();
        var stars = dataMgr.GetPlayerStarTarotDelta();
        if (stars <= StarsForReminder || stars < dataMgr.GetCurStagePeaceTarotStarCount()) return false;
        wndMgr.OpenTips(LessonId.StarsWait);
        dataMgr.SetCustomTipsActive(LessonId.StarsWait);
        return true;
    }

    bool Activate05Tips()
    {
        if (dataMgr.IsCustomTipsComplete(LessonId.Tarot)
            || dataMgr.GetPlayerStarTarotDelta() <= StarsForLesson) return false;
        wndMgr.AddCustomTips(LessonId.Tarot);
        dataMgr.SetCustomTipsActive(LessonId.Tarot);
        wndMgr.OpenTips(LessonId.Tarot);
        return true;
    }

    /// <summary>The quest book is new: its lesson gives the first quests. Later players hear of it from the main screen.</summary>
    /// <returns>false: others may open before it.</returns>
    bool IntroduceQuests()
    {
        if (dataMgr.GetPlayerWinLevel() != WinsOfQuests || dataMgr.IsCustomTipsComplete(LessonId.Quests) || dataMgr.GetNoAdsOfferFirstTimeSession()
            || wndMgr.IsLessonWaiting(LessonId.Quests)) return false;
        wndMgr.AddCustomTips(LessonId.Quests);
        dataMgr.TutorStart(true);
        dataMgr.SecondsToMidnight(dataMgr.GetCurrentUnixTime()); // today's quests are the lesson's
        dataMgr.SetDailyQuestFirstTutor(true);
        dataMgr.SaveData();
        return false;
    }
}
