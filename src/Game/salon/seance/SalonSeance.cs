using Korva.Nodes;
using Korva.Nodes.TextNodes;

/// <summary>
/// A guest has the cards read: he talks, a card is laid, the player answers the question that counts, and the guest leaves. What he leaves
/// behind is booked before the window goes; who quits before that begins anew another time.
/// </summary>
public sealed partial class SalonSeance : SeanceWindow
{
    /// <summary>The phases: up to the card, the question for which it was laid, and what is said after it.</summary>
    public const int Opening = 0, MainQuestion = 1, Closing = 3;

    const float PatienceSeconds = 3f;

    int phase_index, total_answers, count_pay;
    PlayerItemType item_pay;
    float tm_next_wait, total_time;
    bool main_question_answered;

    protected override MainSalonWrapContent Shown => phase_index == MainQuestion ? MainTalk : Talk;

    MainSalonWrapContent MainTalk => Part<MainSalonWrapContent>("SafeAria/Center/Phase2/Scroll View/Viewport");

    public void SetData(int start_salon_seance_index, int start_salon_level_index) =>
        (this.start_salon_seance_index, this.start_salon_level_index) = (start_salon_seance_index, start_salon_level_index);

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;
        MainTalk.SetOnClickAction(OnWrapClick);
        CloseButton.Node.Active = start_salon_seance_index > 0; // the first guest is heard out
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
        total_time += delta;
        MainTalk.Run(delta);
        if (tm_next_wait > 0f && (tm_next_wait -= delta) <= 0f) Breathe(TapHint);
    }

    public void OnClickNextPhase2() => OnWrapClick();

    protected override void AddNextNode(int port_index, float tm_wait)
    {
        if (main_question_answered)
        {
            main_question_answered = false;
            OnPhase4();
            (port_index, tm_wait) = (0, .35f);
            if (visit is not null) Play(visit.money_reward > visit.rep_reward ? WwiseName.salon_money_drone : WwiseName.salon_karma_drone);
        }
        base.AddNextNode(port_index, tm_wait);
    }

    protected override void Hear(NodeInfo[] said)
    {
        base.Hear(said);
        if (said is [{ type: TextGraph.NodeType.action } card, ..]) Part<Label>("SafeAria/Center/Info/Image/Text").Text = LocalizationUtility.Get(card.key);
        HintAfterWait(!is_question);
    }

    /// <summary>The gifts, the way of the story and the salon's growth are kept in one step; the balance then only shows them.</summary>
    protected override void OnSeanceComplete()
    {
        if (seance_complete) return;
        SetComplete();
        HintAfterWait(false);
        var balance = wndMgr.CreateWindow<SalonComplete>(WndType.dialog);
        balance.SetData(visit?.rep_reward ?? 0, visit?.money_reward ?? 0, start_salon_seance_index, start_salon_level_index, SalonSeanceType.seance);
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
        CDebug.LogFormat("salon seance problem: onclose seance_complete={0}", seance_complete);
        if (seance_complete) CloseByComplete();
        else SetPreviousWnd<SalonConfirmQuit>(WndType.dialog).SetData(count_pay > 0);
    }

    /// <summary>Puts the card away that is being read; otherwise it does what the X does, while that can be pressed.</summary>
    public override void OnBackKey()
    {
        if (isCardRead) OnInfoClose();
        else if (CloseButton.CanAct) OnCloseClick();
    }

    public override void BeforeClose()
    {
        if (seance_complete) return;
        dataMgr.ForgetPaidSalonAnswer(); // the player was told that it is gone
        base.BeforeClose();
        OnEndAnalytic();
    }

    /// <summary>This visit is the next in the player's story, and not one that he has behind him.</summary>
    bool IsCurrent => start_salon_seance_index == dataMgr.GetPlayerSalonSeanceIndex() && !dataMgr.IsPlayerSalonSeanceComplete();

    Button CloseButton => Part<Button>("SafeAria/RightTop/Container/ButtonX");

    Group TapHint => Part("SafeAria/Center/TapToContinueText").GetOrAdd<Group>();

    void HintAfterWait(bool wait)
    {
        tm_next_wait = wait ? PatienceSeconds : 0f;
        if (TapHint.Node.Active) Fade(TapHint, 0f, .1f);
    }
}
