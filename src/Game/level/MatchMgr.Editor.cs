namespace Korva.Utilites;

/// <summary>
/// What the level editor does with the running level: it is edited, tried, edited again, and in the end played on as it was left. The editor's
/// own windows and touches are in Game/devtools.
/// </summary>
public sealed partial class MatchMgr
{
    const int EditorStarLimit = 100;
    const float EditorGrid = 2.5f, ShowComboSeconds = .1f;

    public GameEditorComponent? GetGameEditor() => editorFilter.First;

    public bool IsEditor() => !editorFilter.IsEmpty;

    public GameEditorState GetEditorState() => editorFilter.First?.editorstate ?? GameEditorState.none;

    /// <summary>The grid on which cards are dragged; 0 without an editor.</summary>
    public float GetDescreteness() => GetGameEditor()?.descreteness ?? 0f;

    public void SetDescreteness(float val)
    {
        if (GetGameEditor() is { } editor) editor.descreteness = val;
    }

    /// <summary>Puts the editor into a state, and opens it if need be.</summary>
    public GameEditorComponent SetEditorState(GameEditorState state, bool isHorizPlay)
    {
        var editor = GetGameEditor() ?? OpenEditor();
        (editor.editorstate, editor.is_horizonal_play, editor.select_card_id) = (state, isHorizPlay, 0);
        switch (state)
        {
            case GameEditorState.reset:
                if (GetGameStart() is { } game)
                {
                    SetEditorConfig(game, game.play_level_num, isEditor: true);
                    game.fieldinfo.GetOriginalData();
                }
                editor.editorstate = GameEditorState.edit;
                RestartPanel();
                break;
            case GameEditorState.play:
                StartField();
                DisableActiveEditorType();
                RestartPanel();
                break;
            case GameEditorState.prepareplay:
                RestartPanel();
                break;
            case GameEditorState.replay:
                RefreshViewTables();
                DisableActiveEditorType();
                eventMgr.AddSender(null, EventMsgType.GameStart);
                editor.useractcycle = 0;
                break;
        }
        return editor;
    }

    /// <param name="isAmgui">The developers' console has opened it, which needs no room beside the field.</param>
    public void EnableEditor(bool enable, bool isAmgui)
    {
        if (enable == IsEditor()) return;
        if (enable) BeginEditing(isAmgui);
        else EndEditing();
        world.Apply();
    }

    /// <summary>Tries the level that is being edited.</summary>
    public void OnPlay(int levelNum)
    {
        if (GetEditorState() != GameEditorState.edit || GetGameStart() is not { } game) return;
        wndMgr.ClearBtnTipsCmp();
        SetEditorConfig(game, levelNum, isEditor: false);
        game.fieldinfo.DataToOriginal(FieldMode.play);
        game.fieldinfo.ShowTips();
        SetEditorState(GameEditorState.prepareplay, false);
    }

    /// <summary>Back to editing, with all changes so far.</summary>
    public void OnEdit()
    {
        StopBot();
        switch (GetEditorState())
        {
            case GameEditorState.edit:
                GetFieldInfo()?.DataToOriginal(FieldMode.play);
                break;
            case GameEditorState.play:
                wndMgr.ClearBtnBoosterCmp();
                SaveFieldInfoUserAct(GetFieldInfo(), GetGameEditor()?.level ?? "");
                wndMgr.ClearUIInfinity();
                break;
        }
        wndMgr.ClearBtnTipsCmp();
        SetEditorState(GameEditorState.reset, false);
    }

    public GameEditorComponent ReplayGame() => SetEditorState(GameEditorState.replay, false);

    /// <summary>Notes that this level was played, for the list of replays.</summary>
    public void SaveFieldInfoUserAct(GameFieldInfo? fieldInfo, string levelName)
    {
        _ = fieldInfo; // a replay holds the level and the time only
        CDebug.LogFormat("Replay: SaveFieldInfoUserAct level_name=[{0}]", levelName);
        dataMgr.SaveUserAct(new() { level = levelName, date_time = GlobalUtilites.ToUnix(App.Clock.Now) });
    }

    /// <summary>Asks for the room that the editor needs beside the field, or gives it back. Only the last wish counts.</summary>
    public GameEditorPosComponent SetEditorPos()
    {
        world.RemoveAll<GameEditorPosComponent>();
        var place = world.New<GameEditorPosComponent>();
        place.is_field_pos = place.is_game_console_pos = place.is_show_tips = place.is_hide_tips = false;
        place.editor_delta_field_x = GetEditorFieldPosX();
        CDebug.Log("set editor pos");
        return place;
    }

    public float GetEditorFieldPosX() =>
        wndMgr.GetCameraCmp()?.canvas is { } canvas && canvas.Node.LocalScale.X != 0f
            ? -GameEditorPosComponent.delta_field_x / canvas.Node.LocalScale.X
            : -GameEditorPosComponent.delta_field_x;

    /// <summary>Hides the mark under the editor's pointer.</summary>
    public void DisableActiveEditorType()
    {
        CDebug.Log($"DisableActiveEditorType filter count={editorFilter.Count}");
        if (editorFilter.First?.onmousetr is { } mark) mark.Active = false;
    }

    /// <summary>Fits the panel behind the edited field to the window.</summary>
    public void CheckEditBackScale()
    {
        var scale = wndMgr.GetScaleFactor();
        if (scale <= 0f || GetGameEditor()?.edit_back_go is not { } back) return;
        back.LocalScale = new(scale, scale, 1f);
        back.MakeRect().AnchoredPosition = new(0f, 100f * scale);
    }

    public void StartBot()
    {
        world.New<BotComponent>();
        world.Apply();
    }

    public void StopBot() => world.RemoveAll<BotComponent>();

    public bool IsBot() => !bot.IsEmpty;

    GameEditorComponent OpenEditor()
    {
        var editor = world.New<GameEditorComponent>();
        (editor.descreteness, editor.last_load_loserate) = (EditorGrid, -1);
        world.Apply();
        return editor;
    }

    void BeginEditing(bool isAmgui)
    {
        var editor = SetEditorState(GameEditorState.reset, false);
        editor.is_aimgui = isAmgui;
        DisableActiveEditorType();
        eventMgr.AddSender(null, EventMsgType.OnEditorEnable);
        if (!isAmgui) SetEditorPos();
        else if (wndMgr.GetCameraCmp()?.canvas is { } canvas && loadMgr.GetResourse("Windows/Prefabs/EditCenter") is { } back)
        {
            editor.edit_back_go = back.Create(canvas.Node);
            CheckEditBackScale();
        }
    }

    void EndEditing()
    {
        if (GetGameEditor() is not { } editor) return;
        StopBot(); // or it would play the developer's own level to its end
        editor.showContentImg = true;
        var (state, fromConsole) = (editor.editorstate, editor.is_aimgui);
        if (state == GameEditorState.play) SaveFieldInfoUserAct(GetFieldInfo(), editor.level);
        foreach (var (_, open) in editorFilter)
        {
            open.edit_back_go?.Destroy();
            open.onmousetr?.Destroy();
            open.edit_back_go = open.onmousetr = null;
        }
        world.RemoveAll<GameEditorComponent>();
        if (GetExitGame() is not null) ClearEditorLines();
        else if (state == GameEditorState.edit) PlayEdited();
        eventMgr.AddSender(null, EventMsgType.OnEditorDisable);
        if (!fromConsole) SetEditorPos();
    }

    // The level was left while it was edited, and isn't played any more.
    void ClearEditorLines()
    {
        GetFieldInfo()?.ClearViewTable<FieldBoundsView>();
        GetFieldInfo()?.ClearViewTable<CardSelectView>();
    }

    void PlayEdited()
    {
        if (GetFieldInfo() is not { } field) return;
        field.DataToOriginal(FieldMode.play);
        RefreshViewTables();
        StartField();
        eventMgr.AddSender(null, EventMsgType.GameStart);
        ShowComboRow(field, ShowComboSeconds);
    }

    void SetEditorConfig(GameComponent game, int levelNum, bool isEditor)
    {
        var config = GetEditorGameConfig(new() { level_num = levelNum, star_limit = EditorStarLimit, combo_len = GetEditDefaultCombo() });
        config.is_editor = isEditor;
        game.fieldinfo.SetConfig(config);
    }

    void RefreshViewTables()
    {
        GetFieldInfo()?.ClearViewTables();
        GetFieldInfo()?.UpdateViewTables();
    }

    void RestartPanel() => wndMgr.GetWindowObj<GameConsole>()?.EditorGameRestart();
}
