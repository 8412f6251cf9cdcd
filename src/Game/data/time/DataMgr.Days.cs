using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    public const int LastSecondsOfDay = 2;

    double lastSaveTime; // real seconds since start at the last count of play time

    public int GetServerTime() => serverClock.Now;

    public int GetCurrentUnixTime() => GlobalUtilites.ToUnix(UtcTime);

    public int GetTimeUntilMidnightSeconds() => (int)(LocalTime.Date.AddDays(1) - LocalTime).TotalSeconds;

    /// <summary>Notes when the player has begun his day, with a level or the quest book. Whatever the name says, this is a moment in Unix time.</summary>
    public void SecondsToMidnight(int seconds)
    {
        ForgetOldDayCard();
        GetPlayerGeneralInfo().check_last_day_seance = seconds;
    }

    public int GetLastSeanceUnixTime() => GetPlayerGeneralInfo().check_last_day_seance;

    /// <summary>Notes when yesterday's quests have ended, in Unix time too.</summary>
    public void SecondsToOneDayLeft(int seconds)
    {
        ForgetOldDayCard();
        GetPlayerGeneralInfo().check_one_day_left = seconds;
    }

    void ForgetOldDayCard()
    {
        if (!HasDayCard()) SetPlayerCanChangeCardFalse();
    }

    /// <summary>The quests' day ends at the player's own midnight; its last seconds already belong to the next one.</summary>
    public bool CheckIsNewDay() =>
        GetTimeUntilMidnightSeconds() < LastSecondsOfDay || LocalDate(Math.Max(GetLastSeanceUnixTime(), GetPlayerGeneralInfo().check_one_day_left)) < LocalTime.Date;

    /// <summary>The player hasn't begun his day yet.</summary>
    public bool CheckOneDayLeft()
    {
        var player = GetPlayerGeneralInfo();
        var since = player.appstartcount < 2 ? GlobalUtilites.ToDateTime(player.appstarttime).Date : LocalDate(player.check_last_day_seance);
        var today = LocalTime.Date;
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
        GetPlayerGeneralInfo().appplaytime += (int)Math.Ceiling(SinceStart - lastSaveTime);
        lastSaveTime = SinceStart;
    }

    /// <summary>Time with the window minimised doesn't count as play.</summary>
    public void SkipRest() => lastSaveTime = lastTimeAfSession = SinceStart;

    static DateTime LocalDate(int unix) => TimeZoneInfo.ConvertTimeFromUtc(GlobalUtilites.ToDateTime(unix), App.Clock.Zone).Date;
}
