namespace Korva.Utilites;

partial class DataMgr
{
    const int LastSecondOfDay = 86399;

    float lastsavetime; // real seconds since start at the last count of play time

    /// <summary>The server's clock carried on by ours; 0 while none is known.</summary>
    public int GetServerTime() => server_time == 0 ? 0 : (int)server_time + Math.Max((int)SinceStart - (int)connect_local_time, 0);

    public int GetCurrentUnixTime() => GlobalUtilites.ToUnix(UtcTime);

    public int GetTimeUntilMidnightSeconds() => (int)(LocalTime.Date.AddDays(1) - LocalTime).TotalSeconds;

    /// <summary>Stores when the quests or the salon of the day were opened, in Unix time. Odd name, given.</summary>
    public void SecondsToMidnight(int seconds) => GetPlayerGeneralInfo().check_last_day_seance = seconds;
    public int GetLastSeanceUnixTime() => GetPlayerGeneralInfo().check_last_day_seance;
    public void SecondsToOneDayLeft(int seconds) => GetPlayerGeneralInfo().check_one_day_left = seconds;

    /// <summary>True already in the last two seconds of a day.</summary>
    public bool CheckIsNewDay()
    {
        var last = GetLastSeanceUnixTime();
        return GetCurrentUnixTime() - last > LastSecondOfDay
            || GetTimeUntilMidnightSeconds() < 2
            || GlobalUtilites.ToDateTime(last).Date < UtcTime.Date;
    }

    public bool CheckOneDayLeft()
    {
        var player = GetPlayerGeneralInfo();
        var since = LocalDate(player.appstartcount < 2 ? player.appstarttime : player.check_last_day_seance);
        var today = LocalDate(GetCurrentUnixTime());
        CDebug.LogFormat("LAST: {0}, CUR: {1} ", since, today);
        return today > since;
    }

    public void AddApplicationStartCount() => GetPlayerGeneralInfo().appstartcount++;
    public int GetApplicationStartCount()
    {
        CDebug.LogFormat("START COUNT: {0}", GetPlayerGeneralInfo().appstartcount);
        return GetPlayerGeneralInfo().appstartcount;
    }

    public void SetApplicationFistStartTime()
    {
        if (GetPlayerGeneralInfo().appstarttime <= 0) GetPlayerGeneralInfo().appstarttime = Now;
    }

    public int GetApplicationFistStartTime() => GetPlayerGeneralInfo().appstarttime;

    public void SetApplicationVersion() => GetPlayerGeneralInfo().app_version = GlobalUtilites.AppVersion;

    public void SetApplicationPlayTime()
    {
        GetPlayerGeneralInfo().appplaytime += (int)MathF.Ceiling(SinceStart - lastsavetime);
        lastsavetime = SinceStart;
    }

    DateTime LocalDate(int unix) => (GlobalUtilites.ToDateTime(unix) + (LocalTime - UtcTime)).Date;
}
