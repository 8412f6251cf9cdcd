namespace Korva.Utilites;

/// <summary>
/// Base of every window. <see cref="WndProcessing"/> passes it its state each frame. It builds itself when it is first shown or hidden, springs open,
/// and destroys itself a moment after it was closed.
/// </summary>
public abstract partial class BaseWindow : Behaviour
{
    protected EcsWorld World
    {
        get => field ?? throw new InvalidOperationException($"{GetType().Name} knows its world only once it opens.");
        private set;
    }

    protected uint wndId;
    protected WndActType actType;
    protected Group? canvasGroup;
    protected InteractiveState interactiveState;
    protected Area lastSafeArea;
    protected float tmShow = .3f, tmHide = .02f; // seconds
    protected bool canClose, canInteractable = true;

    Node? body;
    BasePlayerItemText[] playerItemTextArr = [];

    /// <summary>Its own copy of the template.</summary>
    public Node Body => body ?? throw new InvalidOperationException($"{GetType().Name} has no body yet: use it from Init on.");

    public bool HasBody => body.Exists();

    public uint Id => wndId;

    public bool CanClose => canClose;

    public WndActType Act => actType;

    public InteractiveState Interactive => interactiveState;

    // ---- what window classes fill in ----

    /// <summary>Builds the content the first time, refreshes it when the window comes back.</summary>
    public virtual void Init(bool fistTime) { } // sic

    /// <summary>Whether it may close now.</summary>
    public virtual bool BeforeCloseCheck() => true;

    /// <summary>For windows that the back key doesn't simply close: a lesson ends only by what it asks for.</summary>
    public virtual void OnBackKey() { }

    /// <summary>Its node has just been activated.</summary>
    protected virtual void OnAfterActive() { }

    /// <summary>Every frame while shown.</summary>
    protected virtual void OnUpdate() { }

    /// <summary>Every frame, also while hidden or closing.</summary>
    protected virtual void OnUpdateTotal() { }

    /// <summary>The step after <see cref="OnJournalCor"/>'s pause.</summary>
    protected virtual void OnJournalNext() { }

    // ---- life ----

    public virtual void SetParam(uint id, EcsWorld world) => (World, wndId, actType) = (world, id, WndActType.none);

    public virtual void SetStatus(WndActType newActType)
    {
        if (newActType != actType)
        {
            var before = actType;
            actType = newActType;
            Enter(newActType, before);
        }
        if (actType == WndActType.show)
        {
            foreach (var text in playerItemTextArr)
                if (text.Exists()) text.OnUpdate();
            OnUpdate();
        }
        OnUpdateTotal();
    }

    void Enter(WndActType act, WndActType before)
    {
        switch (act)
        {
            case WndActType.close:
                OnClose();
                PlayModalSound(WwiseName.ui_window_close);
                break;
            case WndActType.hide:
                BuildOrRefresh(before);
                OnHide();
                break;
            case WndActType.show:
                BuildOrRefresh(before);
                OnShow();
                TellMainPanel();
                PlayModalSound(WwiseName.ui_window_open);
                break;
        }
    }

    void BuildOrRefresh(WndActType before)
    {
        if (before is WndActType.none or WndActType.loading)
        {
            InitUIComponents();
            Init(true);
        }
        else if (before == WndActType.hide) Init(false);
    }

    protected virtual void InitUIComponents()
    {
        if (Node.ChildCount == 0) return;
        body = Node.Child(0);
        canvasGroup = body.GetOrAdd<Group>();
        foreach (var button in body.All<BaseButton>()) button.SetParam(wndId, this);
        playerItemTextArr = [.. body.All<BasePlayerItemText>()];
    }

    protected virtual void OnShow()
    {
        canClose = false;
        StartInteractive(false);
        Node.Active = true;
        OnAfterActive();
        if (canvasGroup is null || body is null) return;
        tweenMgr.CGAlpha(canvasGroup, .9f, 1f, tmShow, checkObj: true);
        tweenMgr.Scale(body, new(.9f, .9f, 1f), Vector3.One, tmShow, checkObj: true)
            .SetEase(Easing.Ease.EaseOutBack)
            .OnComplete(Node, GiveToPlayer);
    }

    /// <summary>The window has opened. By then it may already be closing again.</summary>
    protected void GiveToPlayer()
    {
        canClose = true;
        if (actType == WndActType.show) StartInteractive(true);
    }

    // It may have been shown again before it was gone.
    protected virtual void OnHide() => CloseAction(() =>
    {
        if (actType == WndActType.hide) Node.Active = false;
    });

    protected virtual void OnClose() => CloseAction(End);

    /// <summary>Plays the way out, if the window has one, then calls back.</summary>
    protected virtual void CloseAction(Action onComplete)
    {
        StartInteractive(false);
        tweenMgr.Wait(tmHide, Node, onComplete);
    }

    protected void End()
    {
        wndMgr.DestroyWindow(wndId);
        Node.Destroy();
    }

    /// <summary>Events that it listened for may still arrive.</summary>
    protected override void OnDestroy() => eventMgr.RemoveReceiver(Node);

    // The main screen's top bar stays usable beside the result of a level. Any other modal window ends that.
    void TellMainPanel()
    {
        if (WindowMgr.IsExceptTop(GetType()))
        {
            wndMgr.BlockMainPanel(TopOnStart.top_on_end, false, false);
            wndMgr.SetWndToTopSibling<MainPanel>();
            wndMgr.SetWndInteractable<MainPanel>(true);
            wndMgr.SetWndInteractable<SalonLobby>(true);
        }
        else if (WindowMgr.IsWindow(wndMgr.GetWndType(wndId)))
        {
            wndMgr.GetWindowObj<MainPanel>()?.UnBlockAndRemovePanel();
            wndMgr.ClearInteractiveMainPanel();
        }
    }

    void PlayModalSound(WwiseName name)
    {
        if (!WindowMgr.IsExceptSound(GetType()) && WindowMgr.IsWindow(wndMgr.GetWndType(wndId))) soundMgr.SendWwiseEvent(name, 0);
    }
}
