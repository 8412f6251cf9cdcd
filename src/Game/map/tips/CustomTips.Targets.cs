// What a lesson points at: it is lifted out of the dark, and a tap on it is the answer.
public sealed partial class CustomTips
{
    const float FingerReach = .35f; // share of the way from the target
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

    readonly record struct DisabledBtnInfo(Control Button, bool start_interactive);

    readonly List<CanvasInfo> canvas_info_arr = [];
    readonly List<Node> btn_info_arr = [];
    readonly List<DisabledBtnInfo> dis_btn_info_pool = [];
    readonly List<Graphic> hits = [];
    Node? widget_tr;
    float last_scale_factor = 1f;

    bool IsFinger => !tipsData.enable_arrow && (tipsData.enable_finger_left || tipsData.enable_finger_right);

    /// <summary>Where a tap is expected; none when any will do.</summary>
    public Node? Asked => btn_info_arr is [var first, ..] ? first : null;

    BaseWindow? Target => tipsData.wndName is { Length: > 0 } name && wndMgr.GetWindowObj(name) is { HasBody: true } window ? window : null;

    void FindTargets()
    {
        if (Target is not { } window) return;
        foreach (var path in tipsData.path_to_btn_obj ?? [])
            if (window.GetWidget(path) is { } target) btn_info_arr.Add(target);
            else App.Log.Error($"CustomTips: can't find btn obj [{path}]");
    }

    void Place()
    {
        if (!tipsData.child_to_object)
            foreach (var part in (ReadOnlySpan<Node>)[tips_body_tr, arrow_tr]) WindowMgr.SetAnchor(part.MakeRect(), tipsData.anchor);
        else if (tipsData.path_to_arrow_obj is [var path, ..])
        {
            if (Target is not { } window) App.Log.Error($"Tips: can't find window [{tipsData.wndName}]");
            else if (window.GetWidget(path) is not { } widget) App.Log.Error($"Tips: can't find widget [{path}]");
            else
            {
                tips_body_tr.SetParent(widget, keepWorld: false);
                arrow_tr.SetParent(widget, keepWorld: false);
                widget_tr = widget;
            }
        }
        // an arrow stands beside its target and is turned to it; a hand comes from that side and touches it
        arrow_tr.MakeRect().AnchoredPosition = IsFinger ? tipsData.arrowPos * FingerReach : tipsData.arrowPos;
        arrow_tr.LocalAngles = new(0f, 0f, IsFinger ? 0f : tipsData.arrowAngle);
        tips_body_tr.MakeRect().AnchoredPosition = tipsData.bodyPos;
        KeepSize();
        KeepOnScreen();
    }

    /// <summary>The lesson stays as large as it is, whatever happens to what it hangs on.</summary>
    void KeepSize()
    {
        if (!widget_tr.Exists() || MathF.Abs(widget_tr.WorldScale.X - last_scale_factor) < 1e-5f) return;
        last_scale_factor = widget_tr.WorldScale.X;
        if (last_scale_factor == 0f) return;
        var scale = wndMgr.GetLossyToLocalFactor(last_scale_factor);
        tips_body_tr.LocalScale = arrow_tr.LocalScale = new(scale, scale, 1f);
    }

    // A balloon beside something at the edge moves in until it can be read.
    void KeepOnScreen()
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { Node: { Rect: { } screen } canvas } || tips_body_tr.Rect is not { } body) return;
        Span<Vector2> corners = stackalloc Vector2[4];
        body.Corners(corners);
        var (low, high) = (canvas.ToLocal(corners[0]), canvas.ToLocal(corners[2]));
        var half = screen.Size / 2f - new Vector2(Margin);
        var way = Vector2.Max(-half - low, Vector2.Zero) + Vector2.Min(half - high, Vector2.Zero);
        body.AnchoredPosition += way * tips_body_tr.LocalScale.X;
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
            var canvas = had ?? widget.Add<Canvas>();
            var info = new CanvasInfo { obj_go = widget, canvas = canvas, iscanvas = had is null, old_depth = canvas.Order, old_own = canvas.OwnOrder };
            (canvas.Order, canvas.OwnOrder) = (WindowMgr.GetTipsSortOrder() + i, true);
            canvas_info_arr.Add(info);
            if (!btn_info_arr.Contains(widget)) continue;
            info.trigger = widget.GetOrAdd<PointerTrigger>();
            info.clicktrigger = _ => OnTargetTap(widget);
            info.trigger.On(PointerKind.Click, info.clicktrigger);
        }
    }

    void Lower()
    {
        foreach (var info in canvas_info_arr)
        {
            if (!info.obj_go.Exists()) continue;
            if (info.trigger is { } trigger && info.clicktrigger is { } call) trigger.Off(PointerKind.Click, call);
            if (info.iscanvas) info.obj_go.Remove(info.canvas);
            else (info.canvas.Order, info.canvas.OwnOrder) = (info.old_depth, info.old_own);
        }
        canvas_info_arr.Clear();
    }

    void DisableButtons()
    {
        if (tipsData.path_to_disabled_btn_obj is not { Length: > 0 } paths || Target is not { } window) return;
        foreach (var path in paths)
        {
            if (window.GetWidget(path) is not { } widget) App.Log.Error($"CustomTips: can't find disabled!!!! btn obj [{path}]");
            else if (widget.Get<Control>() is not { } button) App.Log.Error($"CustomTips: can't find get Button class for obj [{path}]");
            else
            {
                dis_btn_info_pool.Add(new(button, button.Interactable));
                button.Interactable = false;
            }
        }
    }

    void EnableButtons()
    {
        foreach (var info in dis_btn_info_pool)
            if (info.Button.Exists()) info.Button.Interactable = info.start_interactive;
        dis_btn_info_pool.Clear();
    }

    // The lifted button hears of the tap by itself; it is only pressed here when somebody waits for that.
    void OnTargetTap(Node target)
    {
        canClose = true; // the button has acted, however early the tap came
        if (!Accept(out var waits)) return;
        if (waits) Press(target);
        Answer();
    }

    void OnTap(PointerEvent e)
    {
        if (!Accept(out _)) return;
        btn_info_arr.RemoveAll(static button => !button.Exists() || !button.ActiveInTree);
        var target = FindTarget(e.Position);
        if (target is not null) Press(target);
        // one whose targets are missing or hidden could never be answered
        if (target is not null || !tipsData.isrequired || btn_info_arr.Count == 0) Answer();
        else
        {
            pers.SetAnimation(0, "Fail", false);
            pers.AddAnimation(0, "Idle", true, 0f);
        }
    }

    bool Accept(out bool waits)
    {
        CDebug.Log($"tips problem: On Click tips={tipsData.id} canClose={canClose}, wait_anim_close={wait_anim_close}");
        waits = false;
        if (wait_anim_close || !canClose) return false;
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
                if (btn_info_arr.Contains(node)) return node;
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
