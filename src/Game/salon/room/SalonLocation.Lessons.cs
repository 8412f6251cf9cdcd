// Lessons and story dialogues that the salon begins by itself.
public sealed partial class SalonLocation
{
    bool showTips25, showTips26;

    /// <summary>What is due while nothing else happens, in the order of its right to open.</summary>
    public void RunDefultWindowOnMeta() // sic
    {
        if (ShowTips(LessonId.Seance) || TellOfFirstQuiz() || TeachQuiz() || TeachWayToLevels() || TellOfReadyQuiz()) return;

        if (wndMgr.GetCustomTipsId() is (LessonId.Guests or LessonId.Portrait) and var waiting) TeachQueue(waiting);
        else if (!dataMgr.IsShowCardDayTutor() && dataMgr.GetPlayerWinLevel() >= SalonLobby.DayCardWins) TeachDayCard();
    }

    public void ShowTips26() => showTips26 = true;

    /// <returns>false when it was shown before.</returns>
    static bool ShowTips(int id)
    {
        if (dataMgr.IsCustomTipsActive(id)) return false;
        wndMgr.OpenTips(id);
        dataMgr.SetCustomTipsActive(id);
        dataMgr.SetCustomTipsComplete(id);
        dataMgr.SaveData();
        return true;
    }

    bool TellOfFirstQuiz()
    {
        if (!IsCurrentSeanceBlitz() || !dataMgr.GetDialogOnFistBlitz(out var dialog)) return false;
        showTips25 = true;
        return ShowBaloon(dialog);
    }

    // Who can't pay for it yet isn't led to its button: he hears what is missing, and where it is won.
    bool TeachQuiz()
    {
        if (!showTips25) return false;
        showTips25 = false;
        if (dataMgr.IsSalonBlitzReady()) return ShowTips(LessonId.NextSeance);
        SalonLobby.TellOfMissingCrescents();
        return true;
    }

    bool TeachWayToLevels()
    {
        if (!showTips26) return false;
        showTips26 = false;
        return ShowTips(LessonId.ToTheLevels);
    }

    static bool TellOfReadyQuiz() =>
        dataMgr.IsShowCardDayTutor() && dataMgr.IsSalonBlitzReady() && dataMgr.GetPlayerSalonBlitzIndex() == 0 && ShowTips(LessonId.LastSeance);

    // These lessons are about the three who wait after the first visit. Whoever comes back later finds others, and fewer.
    static void TeachQueue(int lesson)
    {
        var guests = CustomTipsData.GetTipsData(lesson)?.path_to_btn_obj ?? [];
        if (wndMgr.GetWindowObj<SalonLobby>() is { HasBody: true } lobby && Array.TrueForAll(guests, path => lobby.GetWidget(path) is not null)) wndMgr.OpenTips(lesson);
        else wndMgr.RemoveCustomTips(lesson);
    }

    static void TeachDayCard()
    {
        if (CustomTipsData.GetTipsData(LessonId.OwnSeance) is not { } lesson) return;
        wndMgr.CreateWindow<CustomTips>(WndType.tips, "Tips").SetTipsData(lesson);
        dataMgr.SetCardDayTutorState(true);
        dataMgr.SaveData();
    }
}
