/*
 * Shows the picture for one, two or three stars, waits until no stars are flying to the main
 * panel, and closes the window. SetResults has to be called before the window is shown, because
 * ShowStars reads the count. OnShow brings in the hole and starts that routine through
 * OnAfterActive. Both the routine and OnJournalNext end in WaitClose, which sets readyToClose;
 * until then BeforeCloseCheck refuses to close.
 */
using System.Collections;

/// <summary>The stars of a won level, and nothing else. It closes by itself when they have reached the map's counter.</summary>
public sealed class LevelCompleteStars : BaseHoleWindow
{
    const float HoleSeconds = .5f, FadeSeconds = .15f, LeaveSeconds = .2f;
    const float FirstWait = .15f, BankWait = 1f;
    const float NoStarsWait = 2.65f, StarsWait = 2.7f, LessonWait = 1.25f; // the last is for a lesson that waits on the map

    readonly Node[] stars = new Node[3];
    int star, playLevelNum;
    bool readyToClose;

    public void SetResults(int star, int playLevelNum) => (this.star, this.playLevelNum) = (star, playLevelNum);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        (stars[0], stars[1], stars[2]) = (Part("Center/Stars1"), Part("Center/Stars2"), Part("Center/Stars3"));
        foreach (var row in stars) row.Active = false;
        Part("Center/Bank/Full").Active = Part("Center/Bank/NotFull").Active = false;
        GetHoleGO();
        CDebug.Log($"LevelCompleteStars: level {playLevelNum}");
    }

    public override bool BeforeCloseCheck() => readyToClose;

    protected override void OnAfterActive() => App.Routines.Start(Node, ShowStars());

    protected override void OnShow()
    {
        canClose = false;
        StartInteractive(false);
        Node.Active = true;
        // base.OnShow isn't called here, so the routine has to be started from this method.
        OnAfterActive();
        if (blackHoleCG is not null && blackHoleTr is not null)
        {
            tweenMgr.CGAlpha(blackHoleCG, 0f, 1f, HoleSeconds, checkObj: true);
            tweenMgr.Scale(blackHoleTr, new(4f, 4f, 1f), Vector3.One, HoleSeconds, checkObj: true);
        }
        tweenMgr.Wait(HoleSeconds, Node, GiveToPlayer);
    }

    protected override void CloseAction(Action onComplete)
    {
        StartInteractive(false);
        if (blackHoleCG is not null) tweenMgr.CGAlpha(blackHoleCG, 1f, 0f, FadeSeconds, checkObj: true);
        // Completes .05 seconds after the fade has ended, so the hole is gone by then.
        tweenMgr.Wait(LeaveSeconds, Node, onComplete);
    }

    protected override void OnJournalNext() => WaitClose();

    protected override void OnClose()
    {
        CDebug.Log("LevelCompleteStars OnClose");
        if (matchMgr.GetExitGame() is not null) matchMgr.SetExitGameState(ExitGameState.removecomponent);
        base.OnClose();
    }

    /// <summary>
    /// Two stars wait 1.15 + 2.7 = 3.85 seconds, or 1.15 + 1.25 = 2.4 with the lesson active; no
    /// stars wait 2.65. Stars still in flight prolong this.
    /// </summary>
    IEnumerator ShowStars()
    {
        // With a count outside one to three no picture is shown, and the star chest is told to
        // update straight away.
        if (star is < 1 or > 3) eventMgr.AddSender(Node, EventMsgType.MainPanelUpdateStarChest);
        wndMgr.ClearFlyStars();
        if (star is >= 1 and <= 3) stars[star - 1].Active = true;

        if (star != 0) yield return new Seconds(FirstWait + BankWait);
        var hurried = star > 0 && dataMgr.IsCustomTipsActive(LessonId.TarotLeave);
        yield return new Seconds(hurried ? LessonWait : star > 0 ? StarsWait : NoStarsWait);
        while (wndMgr.IsStarsToMainPanel()) yield return null;
        wndMgr.HideTaskMainPanel(.45f, .15f);
        WaitClose();
    }

    void WaitClose()
    {
        // The routine and the journal can both get here; whichever comes second, or comes during a
        // close, does nothing.
        if (readyToClose || actType == WndActType.close) return;
        readyToClose = canClose = true;
        CloseWindow();
    }
}
