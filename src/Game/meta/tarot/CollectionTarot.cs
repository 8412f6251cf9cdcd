using System.Collections;

/// <summary>
/// The torn tarot cards. Stars uncover them piece by piece; each piece pays and has a note in the margin, each complete card opens the next. What a
/// piece costs and gives is booked and saved before anything moves.
/// </summary>
public sealed partial class CollectionTarot : BaseWindow
{
    const float ComeWait = 1.5f, ComeSeconds = .25f, FadeSeconds = .15f;

    readonly List<ViewInfo> viewArr = [];
    Label StarText => field ??= Part<Label>("back/TopLeft/Container/Star/Text");
    Group ReadButton => field ??= Part<Group>("back/TopRight/Container/ButtonRead");
    Node RewardBox => field ??= Part("Reward");
    Node ApplyButton => field ??= Part("back/ButtonApply"); // later moved to the open card
    int viewIndex, lastUnlockedIndex;
    bool hasCome, isLeaving;

    /// <summary>While a piece is uncovered or a note read, the row and its buttons wait.</summary>
    bool isBusy;

    ViewInfo View => viewArr[viewIndex];

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        for (var card = 0; card < dataMgr.GetTarotCardCount(); card++)
            if (App.Resources.Template($"Windows/Element/Tarot/Tarot{card + 1}")?.Create(Part("Body")) is { } made) viewArr.Add(new(card, made));
        App.Resources.PrepareToShow(Body); // the curtain still covers it
        FindPaper();
        PrepareLockedInfo();
        viewIndex = lastUnlockedIndex;
        foreach (var view in viewArr) view.main_number.Active = view.FreePiece < 0;
        ShowStars();
        SetScrollPos(PlaceOf(viewIndex));
        AfterIndexSelect();
        ApplySafeArea(GetSafeArea());
        // without enough stars the player is shown the way again once he has them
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
        else tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, .1f, ComeSeconds, checkObj: true).OnComplete(Node, onComplete);
    }

    public override void ApplySafeArea(Area safeRec)
    {
        lastSafeArea = safeRec;
        WindowMgr.ApplySafeArea(Part("back").MakeRect(), safeRec);
    }

    protected override void OnUpdate()
    {
        RunScroll(App.Clock.Delta);
        if (GetSafeArea() != lastSafeArea) ApplySafeArea(GetSafeArea());
    }

    public void OnTaroClose()
    {
        if (isBusy || isLeaving) return;
        isLeaving = true;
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

    /// <summary>Finds the card that is open: the first one with a covered piece.</summary>
    void PrepareLockedInfo()
    {
        lastUnlockedIndex = viewArr.FindIndex(static view => view.FreePiece >= 0);
        if (lastUnlockedIndex < 0) lastUnlockedIndex = Math.Max(viewArr.Count - 1, 0);
        if (viewArr.Count == 0) return;
        ApplyButton.SetParent(viewArr[lastUnlockedIndex].main_tr, keepWorld: false);
        ApplyButton.LocalPosition = new(0f, -505f, 0f);
    }

    /// <summary>Another card has come to the middle, or something has changed about it.</summary>
    void AfterIndexSelect()
    {
        if (viewArr.Count == 0) return;
        OrderCards();
        var piece = View.FreePiece;
        var isOpen = viewIndex == lastUnlockedIndex && piece >= 0 && !isBusy;
        foreach (var view in viewArr) view.SetGlow(isOpen && view == View ? piece : -1);
        ApplyButton.Active = isOpen;
        RewardBox.Active = isOpen;
        Fade(ReadButton, !isBusy && View.LastUncovered >= 0);
        if (!isOpen || dataMgr.GetTarotInfo(View.tarot_index) is not { } card) return;
        ApplyButton.Part<Label>("Button/Star/Text").Text = $"{card.Costs[piece]}";
        RewardBox.Part<Label>("Count").Text = LocalizationUtility.GetFormatNumber(card.PieceRewards[piece]);
    }

    void ShowStars() => StarText.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerStarTarotDelta());

    static void Fade(Group group, bool shown, float wait = 0f)
    {
        group.Interactable = group.TakesTouches = shown;
        tweenMgr.CGAlpha(group, group.Alpha, shown ? 1f : 0f, FadeSeconds, checkObj: true).SetDelay(wait);
    }

    /// <summary>Waits, but counts only the time in which nothing covers the window.</summary>
    Routine Pause(float seconds)
    {
        return App.Routines.Start(Node, Steps());

        IEnumerator Steps()
        {
            for (var time = 0f; time < seconds; time += actType == WndActType.show ? App.Clock.Delta : 0f) yield return null;
        }
    }

    /// <summary>Teaches how to uncover a piece, when there are stars for one, and after a piece the way out.</summary>
    IEnumerator EnableTips(bool afterPiece)
    {
        // something else may be going on: a question whether to leave the game, a note being read again, the row still moving
        while (wndMgr.GetActiveWndType() != WndType.none || isBusy || App.Input.Count > 0 || startInertia || isScrollCenter) yield return null;
        if (isLeaving) yield break;
        // if the game ends in the middle, the lesson starts over: only a tap shows that it was learnt
        if (!dataMgr.IsCustomTipsComplete(LessonId.TarotDeck) || !dataMgr.IsCustomTipsComplete(LessonId.TarotPiece) && dataMgr.GetTarotTotalStar() == 0)
        {
            if (!ApplyButton.ActiveInTree || dataMgr.GetPlayerStarTarotDelta() < dataMgr.GetCurStagePeaceTarotStarCount()) yield break;
            wndMgr.OpenTips(LessonId.TarotDeck);
            wndMgr.AddWaitActTips(LessonId.TarotPiece);
        }
        else if (afterPiece) wndMgr.Teach(LessonId.TarotLeave);
    }
}
