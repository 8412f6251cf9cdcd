/// <summary>The event's levels, which hang on a tree. Each one that is won comes off the tree and opens: there is a prediction inside.</summary>
public sealed class TLELevels : BaseConsole
{
    const float PanelFade = .15f, OpenWait = .15f, OpenSeconds = .3f, PopSeconds = .2f, Small = .1f;
    const float BackImgMaxAlpha = .4f, DarkSeconds = .25f, LightSeconds = .1f, FadeSeconds = .15f;
    const float FloatWay = 20f, FloatSeconds = 8f; // canvas units, up and down and back

    EcsFilter<TLEWinMoveComponent> TleWinMove => field ??= World.Filter<TLEWinMoveComponent>();
    Node LevelsRec => field ??= Part("Levels");
    Node PredictionRec => field ??= Part("Prediction");
    Group PredictionCg => field ??= PredictionRec.GetOrAdd<Group>();
    Label PredictionText => field ??= Part<Label>("Prediction/Text");
    Image BackImg => field ??= Part<Image>("backForClick");
    Node TapToClose => field ??= Part("TapToClose");

    /// <summary>
    /// One timer serves each opening: Begin sets its wait, length and elapsed time anew, and Open
    /// runs it frame by frame.
    /// </summary>
    readonly WaitMove opening = new();
    /// <summary>
    /// Where the prediction's flight to the centre starts. Begin works it out from the marker, and
    /// Open only reads it.
    /// </summary>
    Vector2 from;
    /// <summary>
    /// A prediction goes through these in order: isOpening during the flight, startPredictionSin
    /// while it floats, canTapToClose once the dark backdrop has faded in. fistInit is apart from
    /// them and marks that the first interactive start is over.
    /// </summary>
    bool isOpening, canTapToClose, fistInit, startPredictionSin;

    /// <summary>
    /// Stays true while a closed prediction is still fading, since the node is switched off only
    /// when the fade ends. HasBody comes first, so that no part is looked up without a body.
    /// </summary>
    public bool IsPredictionOpen => HasBody && PredictionRec.Active;

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        // Runs at each Init, to follow the player's progress. What comes after the check below is
        // set only once, so a later Init leaves an open prediction and the panel's alpha alone.
        InitLevels();
        if (!fistTime) return;
        PredictionRec.Active = TapToClose.Active = BackImg.Node.Active = false;
        LevelsRec.Active = !dataMgr.IsTLE1Complete(TLEType.tle);
        canvasGroup?.Alpha = 0f;
    }

    /// <summary>The levels hang on the painted tree, whatever the shape of the screen.</summary>
    public void SetPlace(float scale, float rise)
    {
        // TLELocation may scale before this window has a body. Nothing is kept for later then, so
        // ShowPanel scales again.
        if (!HasBody) return;
        LevelsRec.LocalScale = new(scale, scale, 1f);
        LevelsRec.LocalPosition = new(0f, rise, 0f);
    }

    /// <summary>Hides those that were won and lights up the next one.</summary>
    void InitLevels()
    {
        // With next = 3, markers 0 to 2 are hidden, 3 is shown with its light, and 4 onwards are
        // shown without it. The children's order must therefore be the order of the levels.
        var next = dataMgr.GetTLEPlayIndex(TLEType.tle);
        for (var i = 0; i < LevelsRec.ChildCount; i++)
        {
            var marker = LevelsRec.Child(i);
            marker.Active = i >= next;
            marker.Part("Active").Active = i == next;
        }
    }

    protected override void OnStartInteractive()
    {
        // OnUpdate counts down only a win with init set, so the wait starts when the panel can be
        // used and not while it is still coming in.
        foreach (var (_, won) in TleWinMove) won.init = true;
        // When a win is waiting, its prediction is to be read first, and OnPredictionClose offers
        // the talisman afterwards.
        if (!fistInit && TleWinMove.IsEmpty) OnUpgradeReward();
        fistInit = true;
        // Starts from the present alpha, so a fade that interrupts another one doesn't jump.
        if (canvasGroup is not null) tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 1f, PanelFade, checkObj: true);
    }

    protected override void OnEndInteractive()
    {
        if (canvasGroup is not null) tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 0f, PanelFade, checkObj: true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (interactiveState != InteractiveState.start) return; // an advert or a question may be open
        var delta = App.Clock.Delta;
        if (TleWinMove.First is { init: true } won)
        {
            // The time is taken off only in the interactive state, so a window on top holds up the
            // prediction rather than using up its wait.
            won.tm_wait -= delta;
            if (won.tm_wait <= 0f) OnPrediction(won.level_index);
        }
        if (isOpening) Open(delta);
        if (!startPredictionSin) return;
        // One full wave takes 8 seconds: at 2 the sine is 1 and the offset +20, at 4 it is 0, at 6
        // it is -20.
        var turn = (float)(App.Clock.Time % FloatSeconds) * MathF.Tau / FloatSeconds;
        PredictionRec.LocalPosition = new(0f, FloatWay * MathF.Sin(turn), 0f);
    }

    // ---- the prediction ----

    void OnPrediction(int levelIndex)
    {
        // A level without a marker has no prediction that could be closed later, so the panel is
        // unblocked here. Otherwise OnPredictionClose does it.
        if (levelIndex < LevelsRec.ChildCount) Begin(LevelsRec.Child(levelIndex), levelIndex);
        else wndMgr.GetWindowObj<TLEPanel>()?.UnBlockPanelAndMove();
        locMgr.GetCurrentLocObj<TLELocation>()?.SetPanelsInteractable(true);
        wndMgr.ClearTLEWin();
    }

    void Begin(Node marker, int levelIndex)
    {
        // Turns the marker's place on the tree into the prediction's own space, as SetPlace has
        // laid the tree out. A marker at (100, 200) with scale 1.2 and rise 50 gives (120, 290).
        // One factor serves both axes because SetPlace scales them alike.
        from = new Vector2(marker.LocalPosition.X, marker.LocalPosition.Y) * LevelsRec.LocalScale.X + new Vector2(0f, LevelsRec.LocalPosition.Y);
        (opening.tm_wait, opening.tm_move, opening.cur_tm_move) = (OpenWait, OpenSeconds, 0f);
        isOpening = true;
        PredictionRec.LocalPosition = new(from, 0f);
        PredictionRec.LocalScale = new(Small, Small, 1f);
        PredictionRec.Active = true;
        PredictionCg.Alpha = 1f;
        // InitLevels may have hidden this marker as won already. It has to be visible to be seen
        // shrinking, and goes off again when the tween ends.
        marker.Active = true;
        tweenMgr.Scale(marker, Vector3.One, new(0f, 0f, 1f), PopSeconds, checkObj: true).OnComplete(marker, () => marker.Active = false);
        var rows = dataMgr.GetCSVTable<CSVTLELevelData>(MainTables.EventLevels);
        // An index outside the table gives an empty text instead of an exception.
        PredictionText.Text = levelIndex >= 0 && levelIndex < rows.Length ? LocalizationUtility.Get(rows[levelIndex].prediction) : "";
        startPredictionSin = canTapToClose = false;
        soundMgr.SendWwiseEvent(WwiseName.tle_prediction);
    }

    void Open(float delta)
    {
        if (!opening.Run(delta)) return;
        // The last frame may overshoot, so the share is capped at 1 and the panel ends exactly at
        // the centre in full size. At t = .5 it is half way there with a scale of .55.
        var t = Math.Min(opening.Share, 1f);
        PredictionRec.LocalPosition = new(Vector2.Lerp(from, default, t), 0f);
        PredictionRec.LocalScale = new(float.Lerp(Small, 1f, t), float.Lerp(Small, 1f, t), 1f);
        if (!opening.IsOver) return;
        isOpening = false;
        // The hint to tap shows at once, but taps count only after the backdrop's .25 seconds.
        startPredictionSin = TapToClose.Active = BackImg.Node.Active = true;
        tweenMgr.UIAlpha(BackImg, 0f, BackImgMaxAlpha, DarkSeconds, checkObj: true).OnComplete(Node, () => canTapToClose = true);
    }

    public void OnPredictionClose()
    {
        if (!canTapToClose) return;
        // Cleared before the fade starts, so a second tap or a step back during it does nothing.
        canTapToClose = TapToClose.Active = false;
        wndMgr.GetWindowObj<TLEPanel>()?.UnBlockPanelAndMove();
        tweenMgr.CGAlpha(PredictionCg, 1f, 0f, FadeSeconds, checkObj: true).OnComplete(Node, () =>
        {
            // The panel goes on floating until it can't be seen. The levels go only now, and only
            // if the whole event is complete.
            PredictionRec.Active = startPredictionSin = false;
            LevelsRec.Active = !dataMgr.IsTLE1Complete(TLEType.tle);
        });
        tweenMgr.UIAlpha(BackImg, BackImgMaxAlpha, 0f, LightSeconds, checkObj: true).OnComplete(Node, () => BackImg.Node.Active = false);
        OnUpgradeReward();
    }

    /// <summary>Opens the talisman if the level has made it grow.</summary>
    static void OnUpgradeReward()
    {
        if (dataMgr.IsTLETalismanUpgaredReward(TLEType.tle)) TLETalisman.Open(TLETalisman.Mode.upgrade_reward);
    }
}
