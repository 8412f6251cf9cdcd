using SalonLobbyWrapContent;

/// <summary>The panel over the salon: how far it has come, who waits, and the way into the next visit.</summary>
public sealed partial class SalonLobby : BaseConsole, ISeanceReceiver
{
    /// <summary>Won levels from which on the player draws a card each day.</summary>
    public const int DayCardWins = 14;

    Label seance_cost_text => field ??= Part<Label>("SafeAria/Bottom/Container/ButtonPlay/NotFree/TextCost");
    Node free_btn_go => field ??= Part("SafeAria/Bottom/Container/ButtonPlay/Free");
    Node not_free_btn_go => field ??= Part("SafeAria/Bottom/Container/ButtonPlay/NotFree");
    Node play_btn => field ??= Part("SafeAria/Bottom/Container/ButtonPlay");
    Node card_day_check_disabled => field ??= Part("SafeAria/Bottom/Container2/ButtonSalonPlayer/DisabledCheck");
    Node card_day_check_activity => field ??= Part("SafeAria/Bottom/Container2/ButtonSalonPlayer/ActivityCheck");
    Node node_alarm_go => field ??= Part("SafeAria/TopLeft/Container/SalonLevel/Alarm");
    Node pers_rec_1 => field ??= Part("SafeAria/PersPosition/PersCenter");
    Group slot_bubble_cg => field ??= Part<Group>("SafeAria/Bottom/Container2/ButtonSalonPlayer/Disabled/Bubble");

    readonly HintBubbles bubble = new();

    static SalonLocation? Room => locMgr.GetCurrentLocObj<SalonLocation>();

    static bool IsDayCardOpen => dataMgr.GetPlayerWinLevel() >= DayCardWins;

    /// <summary>A tap counts only while nothing has been opened by another; a lesson is there to be answered.</summary>
    static bool IsFree => !wndMgr.IsWndOpenOrAsked(WndType.window) && !wndMgr.IsWndOpenOrAsked(WndType.dialog)
        && (wndMgr.IsLessonOpen() || !wndMgr.IsWndOpenOrAsked(WndType.tips)) && Room?.IsSeanceCompleteResultRun() == false;

    static bool IsListTaught => wndMgr.GetCustomTipsId() is LessonId.Guests or LessonId.Portrait;

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;
        pers_grid_item_go.Active = false;
        SetSeanceValues();
        play_btn.Active = !dataMgr.IsPlayerSalonSeanceComplete();
        FoldPerks(Folded, 0f);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var delta = App.Clock.Delta;
        wrap_system?.Run(delta);
        bubble.Run(delta);
        RunFold(delta);
        card_day_check_disabled.Active = !IsDayCardOpen;
        card_day_check_activity.Active = IsDayCardOpen && !dataMgr.HasDayCard();
    }

    // It stays out of reach until the last visit is told to its end.
    public override void StartInteractive(bool start)
    {
        base.StartInteractive(start);
        if (!start) return;
        if (Room?.IsSeanceCompleteResultRun() == true) StartCanvas(false);
        else CheckNodeAlarm();
    }

    /// <summary>All of the last visit is told: the panel is the player's again.</summary>
    public void Wake()
    {
        play_btn.Active = !dataMgr.IsPlayerSalonSeanceComplete();
        if (interactiveState == InteractiveState.start) StartInteractive(true);
    }

    // ---- its values ----

    public void SetSeanceValues() => SetSeanceValues(dataMgr.GetPlayerSalonSeanceIndex());

    public void SetSeanceValues(int salon_seance_index)
    {
        if (!dataMgr.TryGetSalonSeanceData(salon_seance_index, out var row)) return;
        var told = dataMgr.IsPlayerSalonSeanceComplete(); // then the last visit has left its mark as well
        reputation_text.Text = LocalizationUtility.GetFormatNumber(row.rep_lobby + (told ? row.rep_reward : 0));
        money_fill.Value = (told ? row.money_slider_active : row.money_slider_static) / 100f;
        level_text.Text = $"{dataMgr.GetLastSalonLevel()}";
        SetPlayButton(row);
    }

    /// <summary>The play button is for the visit after this one already.</summary>
    public void SetConsoleImmideatly(int salon_seance_index) // sic
    {
        if (dataMgr.TryGetSalonSeanceData(salon_seance_index + 1, out var row)) SetPlayButton(row);
    }

    void SetPlayButton(CSVSalonSeanceData row)
    {
        if (row.type is not (SalonSeanceType.blitz or SalonSeanceType.seance)) return;
        not_free_btn_go.Active = row.type == SalonSeanceType.blitz;
        free_btn_go.Active = !not_free_btn_go.Active;
        seance_cost_text.Text = $"{row.blitz_cost}";
    }

    /// <summary>Tells of a note that hasn't been read.</summary>
    public void CheckNodeAlarm() => node_alarm_go.Active = dataMgr.GetLastSalonNote() is > 0 and var note && note != dataMgr.GetPlayerLastNoteShow();

    // ---- its buttons ----

    public void OnSeance()
    {
        if (!IsFree || IsListTaught || dataMgr.IsPlayerSalonSeanceComplete() || !dataMgr.TryGetSalonSeanceData(out var row)) return;
        if (row.type == SalonSeanceType.seance) StartPersSeance();
        else if (row.type == SalonSeanceType.blitz && dataMgr.IsSalonBlitzReady()) StartBlitzSeance();
        else if (row.type == SalonSeanceType.blitz) TellOfMissingCrescents();
    }

    public static void TellOfMissingCrescents()
    {
        if (!dataMgr.GetDialogOnNoBlitzCrescent(out var dialog) || Room is not { } room) wndMgr.ShowWndIfNotExists<SalonNotEnough>(WndType.tips, out _);
        else if (room.ShowBaloon(dialog)) room.ShowTips26(); // they are won in the levels
    }

    public void OnSeancePlayer()
    {
        if (!IsFree) return;
        if (IsDayCardOpen) wndMgr.CreateWindow<BriefingSeancePlayer>(WndType.window);
        else bubble.Show(slot_bubble_cg, LocalizationUtility.GetFormatKey("slot_end", DayCardWins));
    }

    public void HideBubble() => bubble.Hide();

    public void OnStage()
    {
        if (!IsFree || IsListTaught) return;
        var window = wndMgr.CreateWindow<SalonProgress>(WndType.window);
        window.SetData(dataMgr.GetPlayerSalonLevelIndex(), dataMgr.GetPlayerSalonSeanceIndex());
        window.ShowImmideantly();
    }

    public void OnOptions()
    {
        if (IsFree) wndMgr.CreateWindow<Options>(WndType.window);
    }

    /// <summary>Back into town, where the levels are.</summary>
    public void OnSalonClose()
    {
        if (!IsFree) return;
        dataMgr.SetSalonSeanceFirstTimeSession();
        locMgr.StartNextLocation(dataMgr.GetPlayerLoc(), false);
    }

    public void RemoveTutor()
    {
        dataMgr.SetCustomTipsNotComplete(LessonId.DayCardHelps);
        dataMgr.SaveData();
    }
}
