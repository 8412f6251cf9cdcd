namespace AIMGUI;

/// <summary>From editing to trying and back.</summary>
public sealed partial class AIMGUIEditConsole
{
    const int StarLimit = 100;

    public void OnEdit()
    {
        matchMgr.OnEdit();
        ShowAsPlay(false);
        RefreshFieldData();
    }

    /// <summary>An empty table, to make a level from nothing.</summary>
    public void OnNew()
    {
        if (matchMgr.GetGameStart() is not { fieldinfo: var field } game) return;
        (game.play_level_num, levelNumStr) = (0, ""); // it must not be saved over the level that was there
        field.CreateEmptyField();
        matchMgr.SetEditorState(GameEditorState.reset, false);
        field.ClearEditActions();
        RefreshFieldData();
    }

    public void OnPlay()
    {
        if (matchMgr.GetEditorState() != GameEditorState.edit || FieldInfo is not { } field) return;
        var combo = GetComboLen();
        var info = new LevelInfo
        {
            level_num = GetEditLevelNum(), extra_count = ex, fuu = GetInt(fuu), combo_len = combo,
            star_limit = int.TryParse(starLimit, out var limit) ? limit : StarLimit,
        };
        playExtraNumStr = $"extra: {ex} star: {info.star_limit} combo: {gameCombo} fuu:{info.fuu}";

        wndMgr.ClearBtnTipsCmp();
        SetTipsDataToField();
        var config = matchMgr.GetEditorGameConfig(info);
        config.is_editor = true;
        field.SetConfig(config);
        field.DataToOriginal(FieldMode.play);
        field.ShowTips();
        field.EditorShowCardUp();
        matchMgr.SetEditorState(GameEditorState.prepareplay, false);
        selectedCardId = -1;
        ShowAsPlay(true);
    }

    /// <summary>Plays a level again that was tried before.</summary>
    public void Replay(int slot)
    {
        Show();
        if (!enabled) return;
        matchMgr.SetEditorState(GameEditorState.loadreplay, false);
        dataMgr.StartLoadUserActData(slot);
    }

    // Once its name is known, it is loaded like any other.
    void FollowReplay()
    {
        if (matchMgr.GetGameEditor() is not { editorstate: GameEditorState.replay, level: var level }) return;
        matchMgr.SetEditorState(GameEditorState.reset, false);
        levelNumStr = MatchMgr.GetLevelIndexByName(level) is > 0 and var number ? $"{number}" : level[(level.IndexOf('/') + 1)..];
        OnLoad(OnPlay);
    }

    public void OnBot()
    {
        if (matchMgr.IsBot())
        {
            OnEdit();
            return;
        }
        OnPlay();
        matchMgr.StartBot();
    }

    /// <summary>A star combo for each length that was typed. If there is none, the usual lengths are used and written into the text field.</summary>
    GameFieldInfo.ComboInfoConfig[] GetComboLen()
    {
        int[] lengths = [.. gameCombo.Split(',', StringSplitOptions.RemoveEmptyEntries).Where(static part => int.TryParse(part, out _)).Select(int.Parse)];
        if (lengths.Length > 0) return MatchMgr.GetComboInfo(lengths);
        gameCombo = "4,5";
        return MatchMgr.GetEditDefaultCombo();
    }
}
