using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// A session of play outlives a short pause. Its numbers lie in a file of their own, for statistics.
partial class DataMgr
{
    const int LongestPause = 300; // seconds

    uint sessionIter; // number of the running session
    bool canLocalSaveExternalData; // a session has begun
    (int Clock, int Uptime) followed; // the last second at which the clock was looked at
    double lastTimeAfSession; // real seconds since start at the last count of the day's play

    /// <summary>Play begins. The last session was loaded with the player's file, so the clock is compared with it before anything counts as due.</summary>
    public void StartLoadExternalData()
    {
        PrepareSession();
        canLocalSaveExternalData = true;
    }

    public ExternalStatisticSessionInfo GetSessionInfo() => records.Single<ExternalStatisticSessionInfo>();

    /// <summary>Written at once: the game may be about to end.</summary>
    public void SaveExternalLocalData()
    {
        if (!canLocalSaveExternalData)
        {
            CDebug.Log("save external data problem: not load yet");
            return;
        }
        SetSessionEndTimr();
        WriteExternalData();
    }

    void WriteExternalData()
    {
        var data = new ExternalData { ss = CreateCopyTable(GetDataTable<ExternalStatisticSessionInfo>()) };
        var job = new ThreadJob.LocalSaveFileJobItem { path = SavePath.External, data = data, encrypt = true };
        job.DoWork();
        if (job.error.Length > 0) App.Log.Error($"can't save {job.path}: {job.error}");
    }

    public void SetSessionEndTimr()
    {
        var session = GetSessionInfo();
        FollowClock(session);
        session.time_total += Now - session.time_close;
        ClockWatch.Note(session);
    }

    public void SetSessionInter(uint number)
    {
        CDebug.LogFormat("save external data problem: set session inter={0}", number);
        var session = GetSessionInfo();
        session.number = sessionIter = number;
        session.time_start = Now;
        ClockWatch.Note(session);
        session.time_total = 0;
        SaveExternalLocalData();
    }

    public void PrepareSession()
    {
        var session = GetSessionInfo();
        FollowClock(session);
        CDebug.LogFormat("save external data problem: after pause time_left={0}, info.number={1}", Now - session.time_close, session.number);
        if (session.number > 0 && Now - session.time_close <= LongestPause)
        {
            sessionIter = session.number;
            return;
        }

        var last = session.CreateCopy();
        var level = GetPlayerWin();
        session.player_level_start = last.number == 0 ? 1 : level;
        session.number = sessionIter = last.number + 1;
        session.time_start = Now;
        ClockWatch.Note(session);
        session.time_total = 0;
        session.location_start = GetPlayerLoc() + 1;
        session.placement_start = GetPlayerPlacementIndex();
        analyticMgr.SessionStart(session.location_start, session.placement_start, session.number);
        if (last.number == 0) return;

        // the very first session counts from level 1, as if that were won already
        var won = level - last.player_level_start + (last.player_level_start == 1 && level > 1 ? 1 : 0);
        analyticMgr.SessionEnd(last.location_start, session.placement_start, last.number, won, level, last.time_total);
    }

    public void PrepareSessionAfterPause()
    {
        CDebug.LogFormat("save external data problem: after pause canLocalSaveExternalData={0}", canLocalSaveExternalData);
        followed = default;
        if (!canLocalSaveExternalData) return;

        PrepareSession();
        InitAFSession();
        LookForNewerCopy();
    }

    /// <summary>The seconds of a day's play are summed up, and reported once a day.</summary>
    public void InitAFSession()
    {
        SendAFSession();
        var session = GetSessionInfo();
        if (session.af_next_session_time == 0) BeginAFSession(session);
        lastTimeAfSession = SinceStart;
    }

    public void AddAFSessionTime()
    {
        var session = GetSessionInfo();
        session.af_time_sum += (int)(SinceStart - lastTimeAfSession);
        if (Now < session.af_next_session_time) lastTimeAfSession = SinceStart;
    }

    public void SendAFSession()
    {
        var session = GetSessionInfo();
        if (session.af_next_session_time <= 0 || Now < session.af_next_session_time) return;

        analyticMgr.AFSessionDuration(session.af_time_sum);
        BeginAFSession(session);
    }

    void BeginAFSession(ExternalStatisticSessionInfo session)
    {
        session.af_next_session_time = GetNextAfDate();
        session.af_time_sum = 0;
    }

    /// <summary>While the game runs, once a second.</summary>
    public void FollowClock()
    {
        if (!canLocalSaveData || followed.Clock == Now) return;

        var passed = followed.Uptime > 0 ? Uptime - followed.Uptime : 0;
        followed = (Now, Uptime);
        FollowClock(GetSessionInfo());
        if (canLocalSaveExternalData && passed > LongestPause) EndSleep(passed);
    }

    /// <summary>The device has slept while the game was open: play counts as ended when it fell asleep.</summary>
    void EndSleep(int seconds)
    {
        var session = GetSessionInfo();
        var played = Now - seconds - session.time_close;
        session.time_total += played;
        session.time_close += played;
        session.uptime_close += played;
        PrepareSessionAfterPause();
    }

    /// <summary>Both files are written, or the next start would move the timers again.</summary>
    void FollowClock(ExternalStatisticSessionInfo session)
    {
        if (!clockWatch.Follow(session)) return;

        SaveData();
        WriteExternalData();
    }

    /// <summary>Tomorrow, at the time of day of the player's first start.</summary>
    int GetNextAfDate() => GlobalUtilites.ToUnix(
        LocalTime.Date.AddDays(1) + GlobalUtilites.ToDateTime(GetApplicationFistStartTime()).TimeOfDay);
}
