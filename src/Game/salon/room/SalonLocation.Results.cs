using System.Collections;

// After a visit or a quiz: the lobby counts, the room grows, one guest leaves and the next comes. All of it is booked already and only shown here.
public sealed partial class SalonLocation
{
    const float CountSeconds = .3f, GrowSeconds = 1f, ArriveSeconds = .6f;

    int results;
    Routine? lastResult;

    /// <summary>Some results are still to be shown, and the lobby takes no taps.</summary>
    public bool IsSeanceCompleteResultRun() => results > 0;

    /// <summary>Skips whatever was still to be shown: it is booked, and the lobby shows it the next time.</summary>
    public void EndResults()
    {
        lastResult?.Stop();
        wndMgr.ClearSeancePersMove();
        results = 0;
        Lobby.Wake();
    }

    /// <param name="initConsoleValues">Money and reputation don't fly in, so the lobby counts by itself.</param>
    public void AddSeanceCompleteResult(int salonSeanceIndex, int salonLevelIndex, float tmWait, bool initConsoleValues)
    {
        Lobby.SetConsoleImmideatly(salonSeanceIndex);
        CSVSalonLevelData? level = null;
        if (dataMgr.TryGetSalonSeanceData(salonSeanceIndex, out var visit) && visit.level_up > 0)
            dataMgr.TryGetSalonLevelData(salonLevelIndex + 1, out level);
        if (level is not null)
        {
            var place = dataMgr.GetLevelInfo();
            analyticMgr.SalonLevel(place.loc_level_index + 1, place.level_table_id, salonSeanceIndex + 1, level.decor_sprite);
        }
        results++;
        lastResult = App.Routines.Start(Node, ShowResult(salonSeanceIndex, salonLevelIndex, level, tmWait, initConsoleValues));
    }

    IEnumerator ShowResult(int visit, int room, CSVSalonLevelData? level, float wait, bool counts)
    {
        yield return new Quiet(wait);
        if (counts)
        {
            Lobby.AddMoneyCounter(visit, 0f);
            Lobby.AddReputationCounter(visit, 0f);
            yield return new Quiet(CountSeconds);
        }
        if (level is not null)
        {
            wndMgr.HideWindow<SalonLobby>();
            ShowNewLevel(level, visit, room);
            yield return new Quiet();
            ChangeLevel(visit, room, 0f);
            yield return new Quiet(GrowSeconds);
            if (level.persname.Length > 0)
            {
                wndMgr.CreateWindow<SalonNewPers>(WndType.window).SetData(level.persname);
                yield return new Quiet();
            }
        }

        var newcomer = level?.persname ?? "";
        ChangePers(visit, 0f);
        soundMgr.SendWwiseEvent(WwiseName.guest_character_disappear);
        Lobby.SetSeanceValues(visit + 1);
        if (level is not null) wndMgr.ShowWindow<SalonLobby>();
        if (newcomer.Length > 0) Lobby.ClearPersWrap();
        Lobby.ShowPersWrap(visit, newcomer, 0f, out _, out var expected);
        if (expected) yield return new Quiet(ArriveSeconds);
        ReceivePortrait(newcomer);
        while (wndMgr.IsSeancePersMoveExists()) yield return null;

        results--;
        Lobby.Wake();
        if (!CheckEnd()) TeachNews();
    }

    // The window that is created last opens first: how far the salon has come, what is new, and where it goes.
    static void ShowNewLevel(CSVSalonLevelData level, int visit, int room)
    {
        if (level.decor_sprite.Length > 0)
        {
            wndMgr.CreateWindow<SalonNewDecor>(WndType.window).SetData(level.decor_sprite);
            wndMgr.CreateWindow<SalonNewLevel>(WndType.window).SetData(level.decor_sprite, level.persname);
        }
        wndMgr.CreateWindow<SalonProgress>(WndType.window).SetData(room + 1, visit + 1);
    }

    /// <summary>The portrait of a new guest flies to his place in the list; without one there it goes to the list itself.</summary>
    void ReceivePortrait(string newcomer)
    {
        var target = wndMgr.WorldToUISpace(new(Lobby.GetRecivPersGridPos(), 0f));
        if (newcomer.Length > 0 && Lobby.GetPersPosInWrap(newcomer, out var place)) target += new Vector3(place, 0f) * Lobby.QueueSize;
        wndMgr.ActivateSeancePersMove(target.X, target.Y, 0f);
    }

    /// <summary>Tells the player, once, that there are no more stories.</summary>
    bool CheckEnd()
    {
        if (!dataMgr.IsPlayerSalonSeanceComplete() || dataMgr.IsPlayerSalonSeanceShowComplete()) return false;
        wndMgr.CreateWindow<SalonClose>(WndType.window);
        dataMgr.SetPlayerSalonSeanceShowComplete();
        dataMgr.SaveData();
        return true;
    }

    /// <summary>Waits until nothing else happens in the room, and then for the given time.</summary>
    sealed class Quiet(float time = 0f) : IAwaited
    {
        public bool Done => !waitMgr.Holds(Held.salon) && (time -= App.Clock.Delta) <= 0f;
    }
}
