// What a lesson points at: it is lifted out of the dark, and a tap on it is the answer.
public sealed partial class CustomTips
{
    const float FingerReach = .35f; // share of the distance from the target
    const float Margin = 30f; // canvas units between the balloon and the screen's edge

    /// <summary>A lifted object with all that was added to it.</summary>
    sealed class CanvasInfo
    {
        public required Node obj_go;
        public required Canvas canvas;
        public bool iscanvas, old_own;
        public int old_depth = -1;
        public PointerTrigger? trigger;
        public Action<PointerEvent>? clicktrigger;
    }

    readonly record struct DisabledBtnInfo(Group Around, bool start_interactive);

    readonly List<CanvasInfo> canvasInfoArr = [];
    readonly List<Node> btnInfoArr = [];
    readonly List<DisabledBtnInfo> disBtnInfoPool = [];
    readonly List<Graphic> hits = [];
    Node? widgetTr;
    float lastScaleFactor = 1f;

    bool IsFinger => !tipsData.enable_arrow && (tipsData.enable_finger_left || tipsData.enable_finger_right);

    /// <summary>Where a tap is expected; none when any will do.</summary>
    public Node? Asked => btnInfoArr is [var first, ..] ? first : null;

    BaseWindow? Target => tipsData.wndName is { Length: > 0 } name && wndMgr.GetWindowObj(name) is { HasBody: true } window ? window : null;

    void FindTargets()
    {
        if (Target is not { } window) return;
        foreach (var path in tipsData.path_to_btn_obj ?? [])
            if (window.GetWidget(path) is { } target) btnInfoArr.Add(target);
            else App.Log.Error($"CustomTips: can't find btn obj [{path}]");
    }

    void Place()
    {
        if (!tipsData.child_to_object)
            foreach (var part in (ReadOnlySpan<Node>)[TipsBodyTr, ArrowTr]) WindowMgr.SetAnchor(part.MakeRect(), tipsData.anchor);
        else if (tipsData.path_to_arrow_obj is [var path, ..])
        {
            if (Target is not { } window) App.Log.Error($"Tips: can't find window [{tipsData.wndName}]");
            else if (window.GetWidget(path) is not { } widget) App.Log.Error($"Tips: can't find widget [{path}]");
            else
            {
                TipsBodyTr.SetParent(widget, keepWorld: false);
                ArrowTr.SetParent(widget, keepWorld: false);
                widgetTr = widget;
            }
        }
        ArrowTr.LocalAngles = new(0f, 0f, IsFinger ? 0f : tipsData.arrowAngle);
        PlaceBeside(Growth);
        KeepSize();
    }

    float Growth => Math.Clamp(Target?.Scale ?? 1f, 1f, WindowFit.MostGrowth);

    /// <summary>
    /// The lesson stays as large and as far away as it is, whatever happens to what it points at. It grows only with the whole window.
    /// </summary>
    void KeepSize()
    {
        if (!widgetTr.Exists() || MathF.Abs(widgetTr.WorldScale.X - lastScaleFactor) < 1e-5f) return;
        lastScaleFactor = widgetTr.WorldScale.X;
        if (lastScaleFactor != 0f) PlaceBeside(wndMgr.GetLossyToLocalFactor(lastScaleFactor) * Growth);
    }

    /// <param name="unit">The length of a canvas unit at the target.</param>
    void PlaceBeside(float unit)
    {
        // an arrow stands beside its target and is turned to it; a hand comes from that side and touches it
        ArrowTr.MakeRect().AnchoredPosition = tipsData.arrowPos * (IsFinger ? FingerReach : 1f) * unit;
        TipsBodyTr.MakeRect().AnchoredPosition = tipsData.bodyPos * unit;
        TipsBodyTr.LocalScale = ArrowTr.LocalScale = new(unit, unit, 1f);
        KeepOnScreen();
    }

    // A balloon beside something at the edge moves in until it can be read.
    void KeepOnScreen()
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { Node: { Rect: { } screen } canvas } || TipsBodyTr.Rect is not { } body) return;
        Span<Vector2> corners = stackalloc Vector2[4];
        body.Corners(corners);
        var (low, high) = (canvas.ToLocal(corners[0]), canvas.ToLocal(corners[2]));
        var half = screen.Size / 2f - new Vector2(Margin);
        var way = Vector2.Max(-half - low, Vector2.Zero) + Vector2.Min(half - high, Vector2.Zero);
        body.AnchoredPosition += way * TipsBodyTr.LocalScale.X;
    }

    void Lift()
    {
        if (tipsData.path_to_canvas_obj is not { Length: > 0 } paths) return;
        if (Target is not { } window)
        {
            App.Log.Error($"CustomTips: can't find window [{tipsData.wndName}]");
            return;
        }
        for (var i = 0; i < paths.Length; i++)
        {
            if (window.GetWidget(paths[i]) is not { } widget)
            {
                App.Log.Error($"CustomTips: can't find widget [{paths[i]}]");
                continue;
            }
            var had = widget.Get<Canvas>();
            var isTarget = btnInfoArr.Contains(widget);
            var isPressed = isTarget && widget.Get<Button>() is not null; // a tap on anything else counts as one beside it
            var canvas = had ?? widget.Add(new Canvas { TakesTouches = isPressed });
            var info = new CanvasInfo { obj_go = widget, canvas = canvas, iscanvas = had is null, old_depth = canvas.Order, old_own = canvas.OwnOrder };
            (canvas.Order, canvas.OwnOrder) = (WindowMgr.GetTipsSortOrder() + i, true);
            canvasInfoArr.Add(info);
            if (!isTarget) continue;
            info.trigger = widget.GetOrAdd<PointerTrigger>();
            info.clicktrigger = _ => OnTargetTap(widget);
            info.trigger.On(PointerKind.Click, info.clicktrigger);
        }
    }

    void Lower()
    {
        foreach (var info in canvasInfoArr)
        {
            if (!info.obj_go.Exists()) continue;
            if (info.trigger is { } trigger && info.clicktrigger is { } call) trigger.Off(PointerKind.Click, call);
            if (info.iscanvas) info.obj_go.Remove(info.canvas);
            else (info.canvas.Order, info.canvas.OwnOrder) = (info.old_depth, info.old_own);
        }
        canvasInfoArr.Clear();
    }

    void DisableButtons()
    {
        if (tipsData.path_to_disabled_btn_obj is not { Length: > 0 } paths || Target is not { } window) return;
        foreach (var path in paths)
        {
            if (window.GetWidget(path) is not { } widget) App.Log.Error($"CustomTips: can't find disabled!!!! btn obj [{path}]");
            else if (widget.Get<Control>() is null) App.Log.Error($"CustomTips: can't find get Button class for obj [{path}]");
            else
            {
                var around = widget.GetOrAdd<Group>(); // a button that is switched off itself turns grey, and with it the balloon that hangs on it
                disBtnInfoPool.Add(new(around, around.Interactable));
                around.Interactable = false;
            }
        }
    }

    void EnableButtons()
    {
        foreach (var info in disBtnInfoPool)
            if (info.Around.Exists()) info.Around.Interactable = info.start_interactive;
        disBtnInfoPool.Clear();
    }

    // The lifted button hears of the tap by itself; it is only pressed here when somebody waits for that.
    void OnTargetTap(Node target)
    {
        if (!Accept(out var waits)) return;
        if (waits) Press(target);
        Answer();
    }

    void OnTap(PointerEvent e)
    {
        if (!Accept(out _)) return;
        btnInfoArr.RemoveAll(static button => !button.Exists() || !button.ActiveInTree);
        var target = FindTarget(e.Position);
        if (target is not null) Press(target);
        // one whose targets are missing or hidden could never be answered
        if (target is not null || !tipsData.isrequired || btnInfoArr.Count == 0) Answer();
        else
        {
            Pers.SetAnimation(0, "Fail", false);
            Pers.AddAnimation(0, "Idle", true, 0f);
        }
    }

    bool Accept(out bool waits)
    {
        CDebug.Log($"tips problem: On Click tips={tipsData.id} canClose={canClose}, wait_anim_close={waitAnimClose}");
        waits = false;
        if (waitAnimClose || !canClose) return false;
        waits = wndMgr.IsWaitTipsActExists(tipsData.id);
        wndMgr.SetWaitActTipsComplete(tipsData.id);
        wndMgr.RemoveCustomTips(tipsData.id);
        return true;
    }

    Node? FindTarget(Vector2 pixel)
    {
        App.Pointers.Raycast(pixel, hits);
        foreach (var hit in hits)
            for (var node = hit.Node; node is not null; node = node.Parent)
                if (btnInfoArr.Contains(node)) return node;
        return null;
    }

    void Press(Node target)
    {
        target.Get<Button>()?.Click();
        if (target.Get<BaseButton>() is { } button) tweenMgr.Wait(0f, target, button.OnClick);
    }

    void Answer()
    {
        OnCompleteAction?.Invoke();
        var step = AnalyticMgr.GetTutorialIdTipsClose(tipsData.lockey);
        Complete();
        analyticMgr.Tutorial(step);
    }
}
