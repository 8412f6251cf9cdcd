using System.Collections;

/// <summary>
/// The torn tarot cards. Stars uncover them piece by piece; each piece pays and has a note in the margin, each complete card opens the next. What a
/// piece costs and gives is booked and saved before anything moves.
/// </summary>
public sealed partial class CollectionTarot : BaseWindow
{
    const float ComeWait = 1.5f, ComeSeconds = .25f, FadeSeconds = .15f;

    readonly List<ViewInfo> view_arr = [];
    Label star_text => field ??= Part<Label>("back/TopLeft/Container/Star/Text");
    Group read_cg => field ??= Part<Group>("back/TopRight/Container/ButtonRead");
    Node reward_tr => field ??= Part("Reward");
    Node apply_tr => field ??= Part("back/ButtonApply"); // hangs on the open card from then on
    int view_index, last_unlocked_index;
    bool hasCome, isLeaving;

    /// <summary>While a piece is uncovered or a note read, the row and its buttons wait.</summary>
    bool isBusy;

    ViewInfo View => view_arr[view_index];

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        for (var card = 0; card < dataMgr.GetTarotCardCount(); card++)
            if (App.Resources.Template($"Windows/Element/Tarot/Tarot{card + 1}")?.Create(Part("Body")) is { } made) view_arr.Add(new(card, made));
        App.Resources.PrepareToShow(Body); // the curtain still is before it
        FindPaper();
        PrepareLockedInfo();
        view_index = last_unlocked_index;
        foreach (var view in view_arr) view.main_number.Active = view.FreePiece < 0;
        ShowStars();
        SetScrollPos(PlaceOf(view_index));
        AfterIndexSelect();
        ApplySafeArea(GetSafeArea());
        // whoever comes with too few stars is shown the way again once he has them
        if (dataMgr.GetPlayerStarTarotDelta() >= dataMgr.GetCurStagePeaceTarotStarCount()) dataMgr.SetCustomTipsComplete(LessonId.Tarot);
    }

    protected override void OnShow()
    {
        canClose = false;
        StartInteractive(false);
        Node.Active = true;
        if (canvasGroup is null) return;
        canvasGroup.Alpha = hasCome ? .9f : 0f;
        tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 1f, hasCome ? tmShow : ComeSeconds).SetDelay(hasCome ? 0f : ComeWait).OnComplete(Node, () =>
        {
            GiveToPlayer();
            if (!hasCome) App.Routines.Start(Node, TellMissed());
            hasCome = true;
        });
    }

    protected override void CloseAction(Action onComplete)
    {
        StartInteractive(false);
        if (canvasGroup is null) onComplete();
        else tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, .1f, ComeSeconds, checkobj: true).OnComplete(Node, onComplete);
    }

    public override void ApplySafeArea(Area safe_rec)
    {
        last_safe_area = safe_rec;
        WindowMgr.ApplySafeArea(Part("back").MakeRect(), safe_rec);
    }

    protected override void OnUpdate()
    {
        RunScroll(App.Clock.Delta);
        if (GetSafeArea() != last_safe_area) ApplySafeArea(GetSafeArea());
    }

    public void OnTaroClose()
    {
        if (isBusy || isLeaving) return;
        isLeaving = true;
        wndMgr.SetWaitActTipsComplete(LessonId.TarotPiece); // nobody answers it any more
        locMgr.StartNextLocation(dataMgr.GetPlayerLoc(), false);
    }

    public override void OnBackKey()
    {
        if (isPaperOpen) OnPaperClose();
        else if (interactiveState == InteractiveState.start) OnTaroClose();
    }

    public void OnInfoClick()
    {
        if (!isBusy && !isLeaving) SetPreviousWnd<Info1>();
    }

    /// <summary>The first card with a covered piece is open, and so are all before it.</summary>
    void PrepareLockedInfo()
    {
        last_unlocked_index = view_arr.FindIndex(static view => view.FreePiece >= 0);
        if (last_unlocked_index < 0) last_unlocked_index = Math.Max(view_arr.Count - 1, 0);
        if (view_arr.Count == 0) return;
        apply_tr.SetParent(view_arr[last_unlocked_index].main_tr, keepWorld: false);
        apply_tr.LocalPosition = new(0f, -505f, 0f);
    }

    /// <summary>Another card has come to the middle, or something has changed about it.</summary>
    void AfterIndexSelect()
    {
        if (view_arr.Count == 0) return;
        OrderCards();
        var piece = View.FreePiece;
        var isOpen = view_index == last_unlocked_index && piece >= 0 && !isBusy;
        foreach (var view in view_arr) view.SetGlow(isOpen && view == View ? piece : -1);
        apply_tr.Active = isOpen;
        reward_tr.Active = isOpen;
        Fade(read_cg, !isBusy && View.LastUncovered >= 0);
        if (!isOpen || dataMgr.GetTarotInfo(View.tarot_index) is not { } card) return;
        apply_tr.Part<Label>("Button/Star/Text").Text = $"{card.Costs[piece]}";
        reward_tr.Part<Label>("Count").Text = LocalizationUtility.GetFormatNumber(card.PieceRewards[piece]);
    }

    void ShowStars() => star_text.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerStarTarotDelta());

    static void Fade(Group group, bool shown, float wait = 0f)
    {
        group.Interactable = group.TakesTouches = shown;
        tweenMgr.CGAlpha(group, group.Alpha, shown ? 1f : 0f, FadeSeconds, checkobj: true).SetDelay(wait);
    }

    /// <summary>Counts only while the window is seen: what opens before it takes none of its time.</summary>
    Routine Pause(float seconds)
    {
        return App.Routines.Start(Node, Steps());

        IEnumerator Steps()
        {
            for (var time = 0f; time < seconds; time += acttype == WndActType.show ? App.Clock.Delta : 0f) yield return null;
        }
    }

    /// <summary>First how to uncover a piece, when there are stars for one; after a piece, the way out.</summary>
    IEnumerator EnableTips(bool afterPiece)
    {
        // such as the question whether to leave the game, a note that is read again, or a row that still moves
        while (wndMgr.GetActiveWndType() != WndType.none || isBusy || App.Input.Count > 0 || start_inertia || is_scroll_center) yield return null;
        if (isLeaving) yield break;
        if (!dataMgr.IsCustomTipsComplete(LessonId.TarotDeck))
        {
            if (!apply_tr.ActiveInTree || dataMgr.GetPlayerStarTarotDelta() < dataMgr.GetCurStagePeaceTarotStarCount()) yield break;
            wndMgr.OpenTips(LessonId.TarotDeck);
            dataMgr.SetCustomTipsComplete(LessonId.TarotDeck);
            wndMgr.AddWaitActTips(LessonId.TarotPiece);
        }
        else if (afterPiece && !dataMgr.IsCustomTipsComplete(LessonId.TarotLeave))
        {
            wndMgr.OpenTips(LessonId.TarotLeave);
            dataMgr.SetCustomTipsComplete(LessonId.TarotLeave);
        }
        else yield break;
        dataMgr.SaveData();
    }
}
