/// <summary>Turns the taps of one finger on the field into plays of cards. It ignores taps on the interface.</summary>
public sealed class TouchChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    const float MaxTapDrift = 120f; // world units between down and up

    readonly EcsWorld world = world;
    readonly EcsFilter<GameComponent> games = world.Filter<GameComponent>();
    readonly EcsFilter<TouchComponent> touches = world.Filter<TouchComponent>();
    readonly EcsFilter<GameBoosterComponent> boosters = world.Filter<GameBoosterComponent>();
    readonly EcsFilter<QuickGameCompleteComponent> quick = world.Filter<QuickGameCompleteComponent>();
    readonly EcsFilter<BotComponent> bots = world.Filter<BotComponent>();

    GameFieldInfo? field;
    lPoolInfoView<GameCompleteView> completeTable = new();
    lPoolInfoView<BackTipsView> backTipsTable = new();

    /// <summary>The booster that the last tap called off.</summary>
    PlayerItemType lastBooster;

    readonly EditorTouches editorTouches = new();

    public void InitField()
    {
        field = games.First?.fieldinfo;
        if (field is null) return;
        completeTable = field.AddViewTable<GameCompleteView>();
        backTipsTable = field.AddViewTable<BackTipsView>();
    }

    public void Run(float dtTime)
    {
        if (field is null) return;
        if (IsEditField() && games.First?.guicamera is { } camera) editorTouches.RunSecondButton(field, camera);
        // two fingers that leave together are no tap, and must not be taken for one later; and a finger that was down before a lesson could be read
        // doesn't answer it
        if (IsBotStarted() || App.Input.Count == 0 || !IsEditField() && field.IsTipsActive() && field.IsTipsActWait())
        {
            RemoveTouch();
            return;
        }
        if (App.Input.Count != 1) return;

        var finger = App.Input.Now[0];
        switch (finger.Phase)
        {
            case TouchPhase.Began: OnTapStart(field, finger.Position); break;
            case TouchPhase.Moved or TouchPhase.Stationary: OnTapHover(field, finger.Position); break;
            default: OnTapEnd(field); break;
        }
    }

    public bool IsBotStarted() => !bots.IsEmpty;

    public bool IsQuickComplete() => !quick.IsEmpty;

    /// <summary>Ends what is left of the win at once.</summary>
    public void SetQuickGameComplete()
    {
        if (IsQuickComplete()) return;
        world.New<QuickGameCompleteComponent>();
        world.Apply();
    }

    /// <summary>The level's maker works on the field: touches choose and drag cards instead of playing them.</summary>
    static bool IsEditField() => matchMgr.GetEditorState() == GameEditorState.edit;

    void OnTapStart(GameFieldInfo field, Vector2 p)
    {
        if (IsWinToBeCutShort()) SetQuickGameComplete();

        var touch = touches.First ?? world.New<TouchComponent>();
        touch.tapdownpos = touch.taplastpos = p;
        touch.isalttap = false;
        touch.is_gui_tap = IsEditField() && EditorTouches.TakeLesson(field, p);
        touch.is_enable_booster_exists = !boosters.IsEmpty;
        world.Apply();
        if (touch.is_gui_tap) return;
        if (!IsTipsClick() && wndMgr.IsPointerOverGameObject()) RemoveTouch();
        else if (IsEditField() && games.First?.guicamera is { } camera) EditorTouches.OnTapStart(field, camera, p);
    }

    void OnTapHover(GameFieldInfo field, Vector2 p)
    {
        if (touches.First is not { } touch) return;
        if (touch.is_gui_tap) EditorTouches.MoveLesson(field, touch.taplastpos, p);
        else if (IsEditField() && games.First?.guicamera is { } camera) EditorTouches.OnTapHover(field, camera, touch, p);
        touch.taplastpos = p;
    }

    void OnTapEnd(GameFieldInfo field)
    {
        if (touches.First is not { } touch) return;
        if (IsEditField()) EditorTouches.OnTapEnd(field);
        if (!IsTipsClick() && wndMgr.IsPointerOverGameObject())
        {
            RemoveTouch();
            CDebug.Log("move card: return 3");
            return;
        }
        if (boosters.First is { istips: false } booster && touch.is_enable_booster_exists)
        {
            lastBooster = booster.booster;
            matchMgr.ClearEnabledBooster();
            eventMgr.AddSender(null, EventMsgType.ClearActBooster, lastBooster);
        }
        if (!IsEditField()) Tap(field, touch);
        RemoveTouch();
    }

    void Tap(GameFieldInfo field, TouchComponent touch)
    {
        if (games.First?.guicamera is not { } camera) return;
        var down = camera.ScreenToWorld(touch.tapdownpos);
        if (Vector2.Distance(down, camera.ScreenToWorld(touch.taplastpos)) > MaxTapDrift) return;
        field.OnCardTap(matchMgr.GetTapCard(down)?.card_id ?? -1);
    }

    /// <summary>While a lesson darkens the screen, its taps go to the field even above the interface.</summary>
    bool IsTipsClick() =>
        backTipsTable.Count > 0 && !IsEditField() && field?.IsDefaultBaloonTipsExists() == false;

    /// <summary>Once the win has been celebrated, a tap leads straight to its result.</summary>
    bool IsWinToBeCutShort() =>
        completeTable.Count > 0 && !matchMgr.IsEditor()
        && completeTable.Items[0].state is GameCompleteState.showmovetoscore or GameCompleteState.showfirewerk or GameCompleteState.showpers;

    void RemoveTouch() => world.RemoveAll<TouchComponent>();
}
