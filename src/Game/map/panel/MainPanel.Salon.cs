// The salon: whether a guest waits there, and the lessons of the card of the day.
public sealed partial class MainPanel
{
    const int LastSeance = 62, WinsOfRegulars = 14, WinsOfGuests = 13;

    Node SalonAlarm => field ??= Part("BottomRight/Container/Grid/ButtonSalon/Button/Alarm");
    Image SalonIcon => field ??= Part<Image>("BottomRight/Container/Grid/ButtonSalon/Button/Icon");
    bool isInvited;

    public void OnSalon()
    {
        if (!IsLeaving) locMgr.StartSalonLocation();
    }

    public void InitBtnSalonPers() => SalonIcon.Picture = GetSprite(dataMgr.GetSalonMainPanelSpriteName());

    /// <summary>Tells that a guest waits in the salon; the first such visits begin by themselves.</summary>
    public void CheckCrescentAlarm()
    {
        if (!dataMgr.IsCustomTipsComplete(LessonId.Quests)) return;

        var (won, newDay) = (dataMgr.GetPlayerWinLevel(), dataMgr.CheckOneDayLeft() && !dataMgr.HasDayCard());
        if (dataMgr.IsPlayerSalonSeanceComplete())
        {
            if (!newDay) NobodyWaits(); // every story has been heard, and the card of the day is drawn
        }
        else if (dataMgr.TryGetSalonSeanceData(out var seance) && !CheckGuest(seance, won, newDay)) return;
        if (!newDay || won <= WinsOfRegulars) return;
        SalonAlarm.Active = true;
        InviteOnce();
    }

    /// <returns>false when nothing else needs to be checked.</returns>
    bool CheckGuest(CSVSalonSeanceData seance, int won, bool newDay)
    {
        var index = dataMgr.GetPlayerSalonSeanceIndex();
        var settled = !dataMgr.IsPlayerSalonSeanceFirstTime() && won > WinsOfRegulars;
        if (seance.type == SalonSeanceType.seance && index is >= 1 and <= LastSeance)
        {
            SalonAlarm.Active = true;
            if (settled) return false;
            InviteOnce();
            return true;
        }

        if (seance.type == SalonSeanceType.blitz)
        {
            if (dataMgr.GetPlayerItemCount(PlayerItemType.crescent) >= seance.blitz_cost)
            {
                if (settled) return false;
                SalonAlarm.Active = true;
                if (won is > WinsOfRegulars or <= WinsOfGuests) InviteOnce();
            }
            else if (!newDay || won <= WinsOfGuests) NobodyWaits();
        }
        if (index <= LastSeance) return true;
        if (!newDay) NobodyWaits();
        else if (!dataMgr.GetSalonSeanceFirstTimeSession())
        {
            SalonAlarm.Active = true;
            InviteOnce();
        }
        return true;
    }

    void NobodyWaits()
    {
        SalonAlarm.Active = false;
        dataMgr.SetSalonSeanceFirstTimeSession();
    }

    void InviteOnce() => isInvited |= !dataMgr.GetSalonSeanceFirstTimeSession();

    /// <summary>Whether the map should lead to the salon now; true only once.</summary>
    public bool TakeInvitation()
    {
        var wasInvited = isInvited;
        isInvited = false;
        return wasInvited && !dataMgr.GetSalonSeanceFirstTimeSession();
    }

    void TeachDayCard()
    {
        if (dataMgr.IsPlayerSalonSeanceFirstTime() && Teach(LessonId.DayCardHelps)) dataMgr.SaveData();
    }

    void CheckCardDayTutor()
    {
        if (dataMgr.GetPlayerWinLevel() > WinsOfGuests) wndMgr.OfferLesson(LessonId.DayCard);
    }
}
