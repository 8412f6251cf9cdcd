namespace Korva.Utilites;

/// <summary>
/// A place's own panel. The player can use it while no modal window holds the screen; its bars slide in and out with that.
/// </summary>
public abstract class BaseConsole : BaseWindow
{
    protected PanelTween[] panelTween = [];
    protected bool moveToHide;
    protected float tmCountMove, curTmMove;

    // ---- what panels fill in ----

    protected virtual void OnStartInteractive() { }
    protected virtual void OnEndInteractive() { }
    public virtual void BlockPanelOnCameraMove() { }
    public virtual void UnBlockPanelOnCameraMove() { }
    public virtual void UnBlockPanelAndMove() { }
    public virtual void SetBannerTween() { }
    public virtual void ClearBannerTween() { }
    public virtual void SetBannerBottom(float heigth) { } // sic

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        panelTween = HasBody ? [.. Body.All<PanelTween>()] : [];
        moveToHide = false;
        tmCountMove = WindowMgr.GetWndShowTime();
        ApplyMainSafeArea();
    }

    // It opens without a move of its own; the bars slide in once the player can use it.
    protected override void OnShow()
    {
        canClose = true;
        moveToHide = false;
        Node.Active = true;
        OnAfterActive();
        StartInteractive(false);
        SetEndPanelTween();
    }

    public override void StartInteractive(bool start)
    {
        base.StartInteractive(start);
        if (start)
        {
            MoveStartPanelTween();
            OnStartInteractive();
        }
        else
        {
            MoveEndPanelTween();
            OnEndInteractive();
        }
    }

    protected override void OnUpdate()
    {
        var free = wndMgr.IsStartInteractive();
        if (interactiveState == InteractiveState.end && free && !wndMgr.IsWaitConsole()) StartInteractive(true);
        else if (interactiveState == InteractiveState.start && !free) StartInteractive(false);
        if (GetSafeArea() != lastSafeArea) ApplyMainSafeArea();
    }

    protected override void OnUpdateTotal() => HideMove();

    protected override void OnHide()
    {
        StartInteractive(false);
        (curTmMove, moveToHide) = (0f, true);
    }

    /// <summary>The bars have time to slide out before the panel goes.</summary>
    public void HideMove()
    {
        if (!moveToHide) return;
        curTmMove += App.Clock.Delta;
        if (curTmMove <= tmCountMove) return;
        moveToHide = false;
        Node.Active = false;
    }

    protected override void OnClose()
    {
        StartInteractive(false);
        tweenMgr.Wait(WindowMgr.GetWndShowTime(), Node, End);
    }

    public void MoveStartPanelTween() => Array.ForEach(panelTween, static p => p.MoveStart());

    public void SetEndPanelTween() => Array.ForEach(panelTween, static p => p.SetEnd());

    public void MoveEndPanelTween() => Array.ForEach(panelTween, static p => p.MoveEnd());

    public void MoveEndAndBlock()
    {
        foreach (var panel in panelTween)
        {
            panel.MoveEndCurrent();
            panel.Block();
        }
    }

    public void UnBlock() => Array.ForEach(panelTween, static p => p.UnBlock());

    /// <summary>Opens a window over the result of a level, which hides and comes back.</summary>
    public T ShowWndForTop<T>(uint hideId) where T : BaseWindow, new()
    {
        UnBlockPanelOnCameraMove();
        MoveEndPanelTween();
        StartCanvas(false);
        var next = wndMgr.CreateWindow<T>(WndType.window, hideId);
        wndMgr.HideWindow(hideId);
        return next;
    }
}
