public enum GameEditorState
{
    none,
    /// <summary>The field is being edited.</summary>
    edit,
    reset,
    /// <summary>The edited level is being tried.</summary>
    play,
    prepareplay, startplay,
    replay, loadreplay,
}

/// <summary>Exists while the level editor is open.</summary>
public sealed class GameEditorComponent : IEcsCleared
{
    public GameEditorState editorstate;

    /// <summary>The mark under the pointer.</summary>
    public Node? onmousetr;

    public string level = "";
    public uint useractcycle;
    public bool showContentImg = true, showBlockerImg = true;
    public int last_load_loserate;
    public bool is_horizonal_play;

    /// <summary>The card under the last finger; 0 or less: none.</summary>
    public int select_card_id;

    public float start_card_angle;
    public int tapstart_top_depth;

    /// <summary>The grid on which cards are dragged.</summary>
    public float descreteness;

    public Vector2 last_angle_pos;
    public bool fist_time_check; // sic

    /// <summary>Opened from the developers' console.</summary>
    public bool is_aimgui;

    public Node? edit_back_go;

    public void Clear() => onmousetr = edit_back_go = null;
}
