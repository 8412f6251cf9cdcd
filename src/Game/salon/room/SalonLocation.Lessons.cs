// Lessons and story dialogues that the salon begins by itself. What the player has learnt and owns tells which is due, so none is lost when he leaves or
// the game ends between two of them.
public sealed partial class SalonLocation
{
    /// <summary>By the number of visits so far, in their order.</summary>
    static readonly Dictionary<int, int[]> lessonsOfVisits = new()
    {
        [0] = [LessonId.Seance], [1] = [LessonId.Reputation, LessonId.Guests, LessonId.Portrait], [2] = [LessonId.SalonLevel, LessonId.Perks],
        [3] = [LessonId.ReputationGrows],
    };

    /// <summary>The lesson that is due: at first how a visit begins, later what the last one has changed. 0 = none.</summary>
    static int News => lessonsOfVisits.TryGetValue(dataMgr.GetPlayerSalonSeanceIndex(), out var lessons) ? Array.Find(lessons, CanTeach) : 0;

    /// <summary>The lessons about the guests in the list aren't over. After the next visit there are others, and fewer.</summary>
    public static bool IsListTaught => News is LessonId.Guests or LessonId.Portrait;

    /// <summary>Opens what is due while nothing else happens, the most important first.</summary>
    public void RunDefultWindowOnMeta() // sic
    {
        if (TeachNews() || TellOfFirstQuiz() || TeachQuiz()) return;
        // who has drawn a card already knows how, and has to pay for the next one
        if (dataMgr.GetPlayerWinLevel() >= SalonLobby.DayCardWins && dataMgr.GetCardDayCount() == 0 && Teach(LessonId.OwnSeance)) dataMgr.SetCardDayTutorState(true);
    }

    bool TeachNews()
    {
        if (News is not (> 0 and var lesson)) return false;
        if (lesson is LessonId.SalonLevel or LessonId.Perks) Lobby.OnPerkListDown(); // the second one is about what lies there
        return wndMgr.Teach(lesson);
    }

    bool TellOfFirstQuiz() => IsCurrentSeanceBlitz() && dataMgr.GetDialogOnFistBlitz(out var dialog) && ShowBaloon(dialog);

    // A player who can't pay for his first quiz yet isn't shown its button, but what he lacks and where to win it. Both lessons about the button end only
    // when a quiz begins, so nobody who has played one hears them.
    bool TeachQuiz()
    {
        if (!IsCurrentSeanceBlitz()) return false;
        var isNew = dataMgr.GetPlayerItemTotalSpend(PlayerItemType.crescent) == 0;
        if (dataMgr.IsSalonBlitzReady()) return isNew && (Teach(LessonId.NextSeance) || dataMgr.IsShowCardDayTutor() && Teach(LessonId.LastSeance));
        return dataMgr.GetDialogOnNoBlitzCrescent(out var dialog) ? isNew && ShowBaloon(dialog) : Teach(LessonId.ToTheLevels);
    }
}
