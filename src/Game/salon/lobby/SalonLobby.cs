/// <summary>The panel over the salon: how far it has come, who waits, and the way into the next visit.</summary>
public sealed partial class SalonLobby : BaseConsole, ISeanceReceiver
{
    /// <summary>Won levels from which on the player draws a card each day.</summary>
    public const int DayCardWins = 14;

    Label SeanceCostText => field ??= Part<Label>("SafeAria/Bottom/Container/ButtonPlay/NotFree/TextCost");
    Node FreeBtnGo => field ??= Part("SafeAria/Bottom/Container/ButtonPlay/Free");
    Node NotFreeBtnGo => field ??= Part("SafeAria/Bottom/Container/ButtonPlay/NotFree");
    Node PlayBtn => field ??= Part("SafeAria/Bottom/Container/ButtonPlay");
    Node CardDayCheckDisabled => field ??= Part("SafeAria/Bottom/Container2/ButtonSalonPlayer/DisabledCheck");
    Node CardDayCheckActivity => field ??= Part("SafeAria/Bottom/Container2/ButtonSalonPlayer/ActivityCheck");
    Node NodeAlarmGo => field ??= Part("SafeAria/TopLeft/Container/SalonLevel/Alarm");
    Rectangle PersRec1 => field ??= Part("SafeAria/PersPosition/PersCenter").MakeRect();
    Group SlotBubbleCg => field ??= Part<Group>("SafeAria/Bottom/Container2/ButtonSalonPlayer/Disabled/Bubble");

    readonly HintBubbles bubble = new();

    static SalonLocation? Room => locMgr.GetCurrentLocObj<SalonLocation>();

    static bool IsDayCardOpen => dataMgr.GetPlayerWinLevel() >= DayCardWins;

    /// <summary>A tap counts only if no other has just opened something. Lessons don't block taps: they ask for them.</summary>
    static bool IsFree => !wndMgr.IsWndOpenOrAsked(WndType.window) && !wndMgr.IsWndOpenOrAsked(WndType.dialog)
        && (wndMgr.IsLessonOpen() || !wndMgr.IsWndOpenOrAsked(WndType.tips)) && Room?.IsSeanceCompleteResultRun() == false;

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;
        PersGridItemGo.Active = false;
        SetSeanceValues();
        PlayBtn.Active = !dataMgr.IsPlayerSalonSeanceComplete();
        FoldPerks(Folded, 0f);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var delta = App.Clock.Delta;
        wrapSystem?.Run(delta);
        bubble.Run(delta);
        RunFold(delta);
        CardDayCheckDisabled.Active = !IsDayCardOpen;
        CardDayCheckActivity.Active = IsDayCardOpen && !dataMgr.HasDayCard();
    }

    // It takes no taps until all results of the last visit have been shown.
    public override void StartInteractive(bool start)
    {
        base.StartInteractive(start);
        if (!start) return;
        if (Room?.IsSeanceCompleteResultRun() == true) StartCanvas(false);
        else CheckNodeAlarm();
    }

    /// <summary>All results of the last visit have been shown: the panel takes taps again.</summary>
    public void Wake()
    {
        PlayBtn.Active = !dataMgr.IsPlayerSalonSeanceComplete();
        if (interactiveState == InteractiveState.start) StartInteractive(true);
    }

    // ---- its values ----

    public void SetSeanceValues() => SetSeanceValues(dataMgr.GetPlayerSalonSeanceIndex());

    public void SetSeanceValues(int salonSeanceIndex)
    {
        if (!dataMgr.TryGetSalonSeanceData(salonSeanceIndex, out var row)) return;
        var told = dataMgr.IsPlayerSalonSeanceComplete(); // then what the last visit has brought counts as well
        ReputationText.Text = LocalizationUtility.GetFormatNumber(row.rep_lobby + (told ? row.rep_reward : 0));
        MoneyFill.Value = (told ? row.money_slider_active : row.money_slider_static) / 100f;
        LevelText.Text = $"{dataMgr.GetLastSalonLevel()}";
        SetPlayButton(row);
    }

    /// <summary>The play button shows the visit after this one.</summary>
    public void SetConsoleImmideatly(int salonSeanceIndex) // sic
    {
        if (dataMgr.TryGetSalonSeanceData(salonSeanceIndex + 1, out var row)) SetPlayButton(row);
    }

    void SetPlayButton(CSVSalonSeanceData row)
    {
        if (row.type is not (SalonSeanceType.blitz or SalonSeanceType.seance)) return;
        NotFreeBtnGo.Active = row.type == SalonSeanceType.blitz;
        FreeBtnGo.Active = !NotFreeBtnGo.Active;
        SeanceCostText.Text = $"{row.blitz_cost}";
    }

    /// <summary>Marks the button while there is an unread note.</summary>
    public void CheckNodeAlarm() => NodeAlarmGo.Active = dataMgr.GetLastSalonNote() is > 0 and var note && note != dataMgr.GetPlayerLastNoteShow();

    // ---- its buttons ----

    public void OnSeance()
    {
        if (!IsFree || SalonLocation.IsListTaught || dataMgr.IsPlayerSalonSeanceComplete() || !dataMgr.TryGetSalonSeanceData(out var row)) return;
        if (row.type == SalonSeanceType.seance) StartPersSeance();
        else if (row.type == SalonSeanceType.blitz && dataMgr.IsSalonBlitzReady()) StartBlitzSeance();
        else if (row.type == SalonSeanceType.blitz) TellOfMissingCrescents();
    }

    static void TellOfMissingCrescents()
    {
        if (!dataMgr.GetDialogOnNoBlitzCrescent(out var dialog) || Room?.ShowBaloon(dialog) != true) wndMgr.ShowWndIfNotExists<SalonNotEnough>(WndType.tips, out _);
    }

    public void OnSeancePlayer()
    {
        if (!IsFree) return;
        if (IsDayCardOpen) wndMgr.CreateWindow<BriefingSeancePlayer>(WndType.window);
        else bubble.Show(SlotBubbleCg, LocalizationUtility.GetFormatKey("slot_end", DayCardWins));
    }

    public void HideBubble() => bubble.Hide();

    public void OnStage()
    {
        if (!IsFree || SalonLocation.IsListTaught) return;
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
