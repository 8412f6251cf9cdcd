// The slot machine, the salon and the free coins: whether their doors are open, and what waits behind them.
public sealed partial class MainPanel
{
    /// <summary>
    /// The bounds for CheckGuest and CheckCrescentAlarm. LastSeance is itself still within the
    /// range, while "more than WinsOfRegulars" begins at 15 wins.
    /// </summary>
    const int LastSeance = 62, WinsOfRegulars = 14, WinsOfGuests = 13;

    Node slot_active => field ??= Part("TopRight/Container/ButtonSlot/Button/Active");
    Node slot_disactive => field ??= Part("TopRight/Container/ButtonSlot/Button/Disactive");
    Node fc_active => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Active");
    Node fc_disactive => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive");
    Node salon_alarm => field ??= Part("BottomRight/Container/Grid/ButtonSalon/Button/Alarm");
    Label slot_text => field ??= Part<Label>("TopRight/Container/ButtonSlot/Button/Disactive/Text");
    Label fc_text => field ??= Part<Label>("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive/TextTimer");
    Image salon_icon => field ??= Part<Image>("BottomRight/Container/Grid/ButtonSalon/Button/Icon");
    bool is_fc_timer;

    void FindDoors()
    {
        salon_alarm.Active = false;
    }

    public void InitBtnSalonPers() => salon_icon.Picture = GetSprite(dataMgr.GetSalonMainPanelSpriteName());

    /// <summary>
    /// Chooses the face of the button and notes whether a countdown is needed; RunFreeCoinsTimer
    /// does nothing until is_fc_timer is set here.
    /// </summary>
    public void InitBtnFreeCoins()
    {
        is_fc_timer = dataMgr.GetTimeToFreeCoins() > 0;
        (fc_active.Active, fc_disactive.Active) = (!is_fc_timer, is_fc_timer);
    }

    void RunFreeCoinsTimer()
    {
        if (!is_fc_timer) return;
        var time = dataMgr.GetTimeToFreeCoins();
        // When the time is up, InitBtnFreeCoins reads it again, turns the button to its active
        // face and clears the flag, which also ends this countdown.
        if (time > 0) fc_text.Text = LocalizationUtility.GetTimeLabel(time);
        else InitBtnFreeCoins();
    }

    bool IsSlotOpen => dataMgr.IsCustomTipsActive(LessonId.Slot) && dataMgr.GetPlayerItemCount(PlayerItemType.chips) > 0;

    public void CheckTipsObjectActive()
    {
        slot_active.Active = IsSlotOpen;
        slot_disactive.Active = !slot_active.Active;
        if (slot_disactive.Active) slot_text.Text = string.Format(LocalizationUtility.Get("level_n"), dataMgr.GetNextSlotMachineLevel());
        TeachDayCard();
        TeachQuests();
        ReportEvent();
    }

    /// <summary>Tells that a guest waits in the salon; the first such visits begin by themselves.</summary>
    public void CheckCrescentAlarm()
    {
        // Nothing is touched until the quest lesson is complete and the salon is there, so the
        // alarm stays as it was.
        if (!dataMgr.IsCustomTipsComplete(LessonId.Quests) || !LocationMgr.IsThere<SalonLocComponent>()) return;

        var (won, newDay) = (dataMgr.GetPlayerWinLevel(), dataMgr.CheckOneDayLeft());
        // CheckGuest can end the matter by returning false. Without seance data, or after true,
        // the daily rule below still applies: a new day and at least 15 wins light the alarm.
        if (dataMgr.TryGetSalonSeanceData(out var seance) && !CheckGuest(seance, won, newDay)) return;
        if (!newDay || won <= WinsOfRegulars) return;
        salon_alarm.Active = true;
        InviteOnce();
    }

    /// <returns>false when the guest has settled the question.</returns>
    bool CheckGuest(CSVSalonSeanceData seance, int won, bool newDay)
    {
        var index = dataMgr.GetPlayerSalonSeanceIndex();
        // Settled means that it is no longer the first time and the player has at least 15 wins.
        // Such a player is not taken to the salon by the checks below.
        var settled = !dataMgr.IsPlayerSalonSeanceFirstTime() && won > WinsOfRegulars;
        if (seance.type == SalonSeanceType.seance && index is >= 1 and <= LastSeance)
        {
            // Lit before the settled test, so an experienced player still sees the alarm for
            // indexes 1 to 62 but is not sent in.
            salon_alarm.Active = true;
            if (settled) return false;
            InviteOnce();
            return true;
        }

        if (seance.type == SalonSeanceType.blitz)
        {
            if (dataMgr.GetPlayerItemCount(PlayerItemType.crescent) >= seance.blitz_cost)
            {
                // Here the settled test comes first, so the alarm keeps whatever state it had.
                if (settled) return false;
                salon_alarm.Active = true;
                // Of all win counts only 14 fails this test: at 14 the alarm is lit without an
                // invitation from here, while 13 and 15 both lead to InviteOnce.
                if (won is > WinsOfRegulars or <= WinsOfGuests) InviteOnce();
            }
            else if (!newDay || won <= WinsOfGuests) NobodyWaits();
        }
        // Only indexes above 62 go further. There the new day decides between the alarm with an
        // invitation and nobody waiting.
        if (index <= LastSeance) return true;
        if (!newDay) NobodyWaits();
        else if (!dataMgr.GetSalonSeanceFirstTimeSession())
        {
            salon_alarm.Active = true;
            InviteOnce();
        }
        return true;
    }

    /// <summary>
    /// Besides putting out the alarm it marks the session, which is what InviteOnce looks at before
    /// it starts the salon.
    /// </summary>
    void NobodyWaits()
    {
        salon_alarm.Active = false;
        dataMgr.SetSalonSeanceFirstTimeSession();
    }

    void InviteOnce()
    {
        if (!dataMgr.GetSalonSeanceFirstTimeSession()) locMgr.StartSalonLocation();
    }
}
