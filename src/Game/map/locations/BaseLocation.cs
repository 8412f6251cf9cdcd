namespace Korva.Utilites;

/// <summary>Base of every place: names what it needs, is built when that has arrived, and is told when the player may act.</summary>
public abstract class BaseLocation : Behaviour
{
    const float GroundWidth = 4096f, GroundHeight = 2048f; // world units that every background covers

    protected EcsWorld World
    {
        get => field ?? throw new InvalidOperationException($"{GetType().Name} knows its world only once it is made.");
        private set;
    }

    protected LocActType actType;
    protected InteractiveState interactiveState;
    protected uint locId;
    protected bool init;

    // ---- what places fill in ----

    /// <summary>Names its resources and prepares its panels.</summary>
    public virtual void SetSettings() { }

    /// <summary>Builds itself from what was loaded.</summary>
    public virtual void Init() { }

    public virtual void OnUpdate() { }

    /// <summary>May be called even if <see cref="Init"/> never was.</summary>
    public virtual void OnUnload() { }

    public virtual void ScaleLocation() { }

    public virtual void FistStart() { } // sic

    public virtual void BeforeStart() { }

    public virtual void AfterStart() { }

    public virtual void OnStartInteractive() { }

    public virtual void OnEndInteractive() { }

    public virtual void ShowPanel() { }

    /// <summary>The back key does the same as the room's own exit.</summary>
    /// <returns>false where there is none, as on the map.</returns>
    public virtual bool GoBack() => false;

    /// <summary>The curtain begins to open: time to show what should be visible behind it.</summary>
    public virtual void OnCurtainOpens() { }

    /// <summary>The curtain is gone. Called in every run until it returns true: the place is open.</summary>
    public virtual bool OnCurtainGone()
    {
        ShowPanel();
        return true;
    }

    // ---- life ----

    public virtual void SetParam(uint id, EcsWorld world)
    {
        CDebug.Log($"location problem: SetParam, class={GetType().Name}");
        (World, locId, interactiveState) = (world, id, InteractiveState.none);
        SetSettings();
        init = false;
    }

    public void SetStatus(LocActType newActType)
    {
        if (newActType == actType)
        {
            if (actType == LocActType.show) OnUpdate();
            return;
        }
        actType = newActType;
        if (actType == LocActType.show) Begin();
        else if (actType >= LocActType.unload_to_next)
        {
            eventMgr.RemoveReceiver(Node);
            wndMgr.GetCameraCmp()?.camera3d?.Sees.Remove(Node);
            OnUnload();
        }
    }

    public void SetInteractive(InteractiveState state)
    {
        CDebug.Log("start interactive");
        if (state == interactiveState) return;
        interactiveState = state;
        CheckInteractive();
    }

    public void CheckInteractive()
    {
        if (interactiveState == InteractiveState.start) OnStartInteractive();
        else if (interactiveState == InteractiveState.end) OnEndInteractive();
    }

    public void UnloadLocation() => OnUnload();

    protected LocationResInfoComponent AddResInfo(LoadType loadType, string path, ObjectType objType, Type stype) =>
        locMgr.AddResInfo(locId, loadType, path, objType, stype);

    protected T PrepareConsole<T>(bool hide, string assetName = "") where T : BaseWindow, new() =>
        hide ? wndMgr.CreateHideWindow<T>(WndType.console, 0, assetName) : wndMgr.CreateWindow<T>(WndType.console, assetName);

    /// <summary>Nothing is going on here, so a window may open by itself.</summary>
    protected bool IsReadyToDefaultWnd() => !waitMgr.Holds(Held.map);

    /// <summary>Opens the first waiting lesson whose subject is on the screen. The others belong to other places and go on waiting.</summary>
    protected bool ActivateCustomTips()
    {
        foreach (var (_, waiting) in World.Filter<CustomTipsComponent>())
            if (IsTargetShown(waiting.id))
            {
                wndMgr.OpenTips(waiting.id);
                return true;
            }
        return false;
    }

    /// <inheritdoc cref="WindowMgr.Teach"/>
    protected static bool Teach(int lesson) => CanTeach(lesson) && wndMgr.Teach(lesson);

    /// <summary>The player hasn't learnt it, and sees all that it is about.</summary>
    protected static bool CanTeach(int lesson) => !dataMgr.IsCustomTipsComplete(lesson) && IsTargetShown(lesson);

    // A lesson without a window shows nothing: opening it is what ends its wait.
    static bool IsTargetShown(int lesson) => CustomTipsData.GetTipsData(lesson) is not { wndName: { } name } data
        || wndMgr.GetWindowObj(name) is { Act: WndActType.show } window
        && Array.TrueForAll([.. data.path_to_arrow_obj ?? [], .. data.path_to_btn_obj ?? []], path => window.GetWidget(path) is { ActiveInTree: true });

    /// <summary>The scale at which a background covers the window, whatever its shape.</summary>
    protected static Vector3 GetCoverScale()
    {
        if (wndMgr.GetCameraCmp() is not { camera3d: { } camera, camera3dTr: { } at }) return Vector3.One;
        var corner = camera.ViewToWorld(Vector2.One) - new Vector2(at.LocalPosition.X, at.LocalPosition.Y);
        var scale = MathF.Max(corner.X * 2f / GroundWidth, corner.Y * 2f / GroundHeight);
        return new(scale, scale, 1f);
    }

    /// <summary>The same for places that are never shown smaller than they are painted.</summary>
    protected static float GetLongScale() => MathF.Max(GetCoverScale().X, 1f);

    /// <summary>Lets a story dialogue begin, once.</summary>
    public bool ShowBaloon(DialogWrapData? dialog)
    {
        if (dialog is null) return false;
        wndMgr.CreateWindow<Baloon>(dialog.GetWndType()).SetDialogData(dialog);
        dataMgr.SetDialogComplete(dialog);
        dataMgr.SaveData();
        return true;
    }

    void Begin()
    {
        wndMgr.GetCameraCmp()?.camera3d?.Sees.Add(Node);
        Init();
        FistStart();
        BeforeStart();
        AfterStart();
        eventMgr.AddSender(Node, EventMsgType.LocationReady);
        eventMgr.AddReceiver(Node, EventMsgType.ChangeScreenOrientation, (_, _) => ScaleLocation());
    }
}
