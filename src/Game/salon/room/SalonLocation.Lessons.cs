// Lessons and story dialogues that the salon begins by itself.
public sealed partial class SalonLocation
{
    /// <summary>By the number of visits so far.</summary>
    static readonly Dictionary<int, int> lessonsOfVisits = new()
    {
        [0] = LessonId.Seance, [1] = LessonId.Reputation, [2] = LessonId.SalonLevel, [3] = LessonId.ReputationGrows,
    };

    bool showTips25, showTips26;

    /// <summary>Opens what is due while nothing else happens, the most important first.</summary>
    public void RunDefultWindowOnMeta() // sic
    {
        if (TeachNews() || TellOfFirstQuiz() || TeachQuiz() || TeachWayToLevels() || TellOfReadyQuiz()) return;

        if (wndMgr.GetCustomTipsId() is (LessonId.Guests or LessonId.Portrait) and var waiting) TeachQueue(waiting);
        else if (dataMgr.GetPlayerWinLevel() >= SalonLobby.DayCardWins && Teach(LessonId.OwnSeance)) dataMgr.SetCardDayTutorState(true);
    }

    public void ShowTips26() => showTips26 = true;

    /// <summary>The first time how a visit begins, and later what the last one has changed.</summary>
    bool TeachNews()
    {
        if (!lessonsOfVisits.TryGetValue(dataMgr.GetPlayerSalonSeanceIndex(), out var lesson) || !Teach(lesson)) return false;
        if (lesson == LessonId.SalonLevel) Lobby.OnPerkListDown(); // the next lesson is about what lies there
        return true;
    }

    bool TellOfFirstQuiz()
    {
        if (!IsCurrentSeanceBlitz() || !dataMgr.GetDialogOnFistBlitz(out var dialog)) return false;
        showTips25 = true;
        return ShowBaloon(dialog);
    }

    // A player who can't pay for it yet isn't shown its button, but what he lacks and where to win it.
    bool TeachQuiz()
    {
        if (!showTips25) return false;
        showTips25 = false;
        if (dataMgr.IsSalonBlitzReady()) return Teach(LessonId.NextSeance);
        SalonLobby.TellOfMissingCrescents();
        return true;
    }

    bool TeachWayToLevels()
    {
        if (!showTips26) return false;
        showTips26 = false;
        return Teach(LessonId.ToTheLevels);
    }

    static bool TellOfReadyQuiz() =>
        dataMgr.IsShowCardDayTutor() && dataMgr.IsSalonBlitzReady() && dataMgr.GetPlayerSalonBlitzIndex() == 0 && Teach(LessonId.LastSeance);

    // These lessons are about the three who wait after the first visit. Later there are others, and fewer.
    static void TeachQueue(int lesson)
    {
        var guests = CustomTipsData.GetTipsData(lesson)?.path_to_btn_obj ?? [];
        if (wndMgr.GetWindowObj<SalonLobby>() is { HasBody: true } lobby && Array.TrueForAll(guests, path => lobby.GetWidget(path) is not null)) wndMgr.OpenTips(lesson);
        else wndMgr.RemoveCustomTips(lesson);
    }
}
