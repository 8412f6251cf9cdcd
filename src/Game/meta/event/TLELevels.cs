/// <summary>The event's levels hang on their tree. Each that is won leaves it and opens: there is a prediction inside.</summary>
public sealed class TLELevels : BaseConsole
{
    const float PanelFade = .15f, OpenWait = .15f, OpenSeconds = .3f, PopSeconds = .2f, Small = .1f;
    const float back_img_max_alpha = .4f, DarkSeconds = .25f, LightSeconds = .1f, FadeSeconds = .15f;
    const float FloatWay = 20f, FloatSeconds = 8f; // canvas units, up and down and back

    EcsFilter<TLEWinMoveComponent> _tlewinmove => field ??= _world.Filter<TLEWinMoveComponent>();
    Node levels_rec => field ??= Part("Levels");
    Node prediction_rec => field ??= Part("Prediction");
    Group prediction_cg => field ??= prediction_rec.GetOrAdd<Group>();
    Label predication_text => field ??= Part<Label>("Prediction/Text"); // sic
    Image back_img => field ??= Part<Image>("backForClick");
    Node tap_to_close => field ??= Part("TapToClose");

    readonly WaitMove opening = new();
    Vector2 from;
    bool is_opening, can_tap_to_close, fist_init, start_prediction_sin;

    public bool IsPredicting => prediction_rec.Active;

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        InitLevels();
        if (!fistTime) return;
        prediction_rec.Active = tap_to_close.Active = back_img.Node.Active = false;
        levels_rec.Active = !dataMgr.IsTLE1Complete(TLEType.tle);
        canvasGroup?.Alpha = 0f;
    }

    /// <summary>The levels hang on the painted tree, whatever the shape of the screen.</summary>
    public void SetScale(float scale)
    {
        if (HasBody) levels_rec.LocalScale = new(scale, scale, 1f);
    }

    /// <summary>Those that were won are gone, and the next one shines.</summary>
    void InitLevels()
    {
        var next = dataMgr.GetTLEPlayIndex(TLEType.tle);
        for (var i = 0; i < levels_rec.ChildCount; i++)
        {
            var marker = levels_rec.Child(i);
            marker.Active = i >= next;
            marker.Part("Active").Active = i == next;
        }
    }

    protected override void OnStartInteractive()
    {
        foreach (var (_, won) in _tlewinmove) won.init = true;
        if (!fist_init && _tlewinmove.IsEmpty) OnUpgradeReward();
        fist_init = true;
        if (canvasGroup is not null) tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 1f, PanelFade, checkobj: true);
    }

    protected override void OnEndInteractive()
    {
        if (canvasGroup is not null) tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 0f, PanelFade, checkobj: true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (interactiveState != InteractiveState.start) return; // an advert or a question comes first
        var delta = App.Clock.Delta;
        if (_tlewinmove.First is { init: true } won)
        {
            won.tm_wait -= delta;
            if (won.tm_wait <= 0f) OnPrediction(won.level_index);
        }
        if (is_opening) Open(delta);
        if (start_prediction_sin) prediction_rec.LocalPosition = levels_rec.LocalPosition + new Vector3(0f, FloatWay * MathF.Sin((float)(App.Clock.Time % FloatSeconds) * MathF.Tau / FloatSeconds), 0f);
    }

    // ---- the prediction ----

    void OnPrediction(int level_index)
    {
        if (level_index < levels_rec.ChildCount) Begin(levels_rec.Child(level_index), level_index);
        else wndMgr.GetWindowObj<TLEPanel>()?.UnBlockPanelAndMove();
        locMgr.GetCurrentLocObj<TLELocation>()?.SetPanelsInteractable(true);
        wndMgr.ClearTLEWin();
    }

    void Begin(Node marker, int level_index)
    {
        from = new Vector2(marker.LocalPosition.X, marker.LocalPosition.Y) * levels_rec.LocalScale.X;
        (opening.tm_wait, opening.tm_move, opening.cur_tm_move) = (OpenWait, OpenSeconds, 0f);
        is_opening = true;
        prediction_rec.LocalPosition = new(from, 0f);
        prediction_rec.LocalScale = new(Small, Small, 1f);
        prediction_rec.Active = true;
        prediction_cg.Alpha = 1f;
        marker.Active = true;
        tweenMgr.Scale(marker, Vector3.One, new(0f, 0f, 1f), PopSeconds, checkobj: true).OnComplete(marker, () => marker.Active = false);
        var rows = dataMgr.GetCSVTable<CSVTLELevelData>(MainTables.EventLevels);
        predication_text.Text = level_index >= 0 && level_index < rows.Length ? LocalizationUtility.Get(rows[level_index].prediction) : "";
        start_prediction_sin = can_tap_to_close = false;
        soundMgr.SendWwiseEvent(WwiseName.tle_prediction);
    }

    void Open(float delta)
    {
        if (!opening.Run(delta)) return;
        var t = Math.Min(opening.Share, 1f);
        prediction_rec.LocalPosition = new(Vector2.Lerp(from, default, t), 0f);
        prediction_rec.LocalScale = new(float.Lerp(Small, 1f, t), float.Lerp(Small, 1f, t), 1f);
        if (!opening.IsOver) return;
        is_opening = false;
        start_prediction_sin = tap_to_close.Active = back_img.Node.Active = true;
        tweenMgr.UIAlpha(back_img, 0f, back_img_max_alpha, DarkSeconds, checkobj: true).OnComplete(Node, () => can_tap_to_close = true);
    }

    public bool IsPredictionOpen => HasBody && prediction_rec.Active;

    public void OnPredictionClose()
    {
        if (!can_tap_to_close) return;
        can_tap_to_close = tap_to_close.Active = false;
        wndMgr.GetWindowObj<TLEPanel>()?.UnBlockPanelAndMove();
        tweenMgr.CGAlpha(prediction_cg, 1f, 0f, FadeSeconds, checkobj: true).OnComplete(Node, () =>
        {
            prediction_rec.Active = start_prediction_sin = false;
            levels_rec.Active = !dataMgr.IsTLE1Complete(TLEType.tle);
        });
        tweenMgr.UIAlpha(back_img, back_img_max_alpha, 0f, LightSeconds, checkobj: true).OnComplete(Node, () => back_img.Node.Active = false);
        OnUpgradeReward();
    }

    /// <summary>The talisman may have grown by the level.</summary>
    static void OnUpgradeReward()
    {
        if (dataMgr.IsTLETalismanUpgaredReward(TLEType.tle)) TLETalisman.Open(TLETalisman.Mode.upgrade_reward);
    }
}
