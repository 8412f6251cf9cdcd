using Korva.Nodes;
using Korva.Nodes.TextNodes;

/// <summary>
/// A guest has the cards read: he talks, a card is laid, the player answers the question that counts, and the guest leaves. What he leaves
/// behind is booked before the window goes; a player who quits before that starts over another time.
/// </summary>
public sealed partial class SalonSeance : SeanceWindow
{
    /// <summary>The phases: up to the card, the question for which it was laid, and what is said after it.</summary>
    public const int Opening = 0, MainQuestion = 1, Closing = 3;

    const float PatienceSeconds = 3f, PatienceAtLast = 2f; // until a line tells the player to tap; less while the guest says goodbye

    int phaseIndex, totalAnswers, countPay;
    PlayerItemType itemPay;
    float tmNextWait, totalTime;
    bool mainQuestionAnswered;

    protected override MainSalonWrapContent Shown => phaseIndex == MainQuestion ? MainTalk : Talk;

    MainSalonWrapContent MainTalk => Part<MainSalonWrapContent>("SafeAria/Center/Phase2/Scroll View/Viewport");

    public void SetData(int startSalonSeanceIndex, int startSalonLevelIndex) =>
        (this.startSalonSeanceIndex, this.startSalonLevelIndex) = (startSalonSeanceIndex, startSalonLevelIndex);

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;
        MainTalk.SetOnClickAction(OnWrapClick);
        CloseButton.Node.Active = startSalonSeanceIndex > 0; // the first guest is heard out
        Part<Label>("SafeAria/Center/Phase1/PersName/Text").Text = LocalizationUtility.Get(visit?.persname ?? "");
        foreach (var later in (ReadOnlySpan<string>)["Phase2", "Phase3", "Info", "Phase1/ButtonCard", "TapToContinueText"])
            Part("SafeAria/Center").Part(later).Active = false;
    }

    protected override string Missing(CSVSalonSeanceData visit, TextGraph graph) => Room is not { } room ? ""
        : !room.IsPersThere(visit.persname) ? $"{visit.persname} isn't at the table"
        : graph.GetNodes().OfType<ActionNode>().FirstOrDefault(card => room.GetCardSprite(card.crad) is null) is { } card ? $"{card.crad} has no picture"
        : "";

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var delta = App.Clock.Delta;
        totalTime += delta;
        MainTalk.Run(delta);
        if (tmNextWait > 0f && (tmNextWait -= delta) <= 0f) Breathe(TapHint);
    }

    public void OnClickNextPhase2() => OnWrapClick();

    protected override void AddNextNode(int portIndex, float tmWait)
    {
        if (mainQuestionAnswered)
        {
            mainQuestionAnswered = false;
            OnPhase4();
            (portIndex, tmWait) = (0, .35f);
            if (visit is not null) Play(visit.money_reward > visit.rep_reward ? WwiseName.salon_money_drone : WwiseName.salon_karma_drone);
        }
        base.AddNextNode(portIndex, tmWait);
    }

    protected override void Hear(NodeInfo[] said)
    {
        base.Hear(said);
        if (said is [{ type: TextGraph.NodeType.action } card, ..]) Part<Label>("SafeAria/Center/Info/Image/Text").Text = LocalizationUtility.Get(card.key);
        HintAfterWait(!isQuestion);
    }

    /// <summary>Gifts, the story's progress and the salon's growth are saved in one step; the next window only shows them.</summary>
    protected override void OnSeanceComplete()
    {
        if (seanceComplete) return;
        SetComplete();
        HintAfterWait(false);
        var balance = wndMgr.CreateWindow<SalonComplete>(WndType.dialog);
        balance.SetData(visit?.rep_reward ?? 0, visit?.money_reward ?? 0, startSalonSeanceIndex, startSalonLevelIndex, SalonSeanceType.seance);
        if (IsCurrent)
        {
            balance.SetGift(gifts.Find(static gift => gift.Key != PlayerItemType.none));
            dataMgr.FinishSalonSeance(gifts);
        }
        OnEndAnalytic();
    }

    public void OnCloseClick()
    {
        if (wndMgr.IsSeanceCardMove()) return;
        CDebug.LogFormat("salon seance problem: onclose seance_complete={0}", seanceComplete);
        if (seanceComplete) CloseByComplete();
        else SetPreviousWnd<SalonConfirmQuit>(WndType.dialog).SetData(countPay > 0);
    }

    /// <summary>Puts away a card that is being read; otherwise does the same as the X, if that can be pressed.</summary>
    public override void OnBackKey()
    {
        if (isCardRead) OnInfoClose();
        else if (CloseButton.CanAct) OnCloseClick();
    }

    public override void BeforeClose()
    {
        if (seanceComplete) return;
        dataMgr.ForgetPaidSalonAnswer(); // the player was told that it is gone
        base.BeforeClose();
        OnEndAnalytic();
    }

    /// <summary>This visit is the next in the player's story, not one that he has already had.</summary>
    bool IsCurrent => startSalonSeanceIndex == dataMgr.GetPlayerSalonSeanceIndex() && !dataMgr.IsPlayerSalonSeanceComplete();

    Button CloseButton => Part<Button>("SafeAria/RightTop/Container/ButtonX");

    Group TapHint => Part("SafeAria/Center/TapToContinueText").GetOrAdd<Group>();

    void HintAfterWait(bool wait)
    {
        tmNextWait = !wait ? 0f : phaseIndex == Closing ? PatienceAtLast : PatienceSeconds;
        if (TapHint.Node.Active) Fade(TapHint, 0f, .1f);
    }
}
