namespace AIMGUI;

/// <summary>What the developers' key combinations are for.</summary>
public enum KeyAction
{
    none,
    cardmod_none, cardmod_ice, cardmod_coins, cardmod_card_up, cardmod_card_down, cardmod_color_ice, cardmod_color_ice_black,
    cardmod_color_ice_red, cardmod_bomb9,
    card_rabbit, card_carrot, card_depth_change, card_depth_down, card_depth_up,
    card_descretness_up, card_descretness_down, card_descretness_left, card_descretness_rigth, // sic
    editor_show, editor_screenshot, editor_undo, editor_redo, editor_copy_selected, editor_del_selected,
    game_console_info, game_level_complete, time_scale_up, time_scale_down,
    card_curtain, card_suit, card_plus_2, card_plus_3,
    editor_level_next, editor_level_prev, game_undo,
}

/// <summary>A key combination: up to two keys that are held and one that goes down. 0 is no key.</summary>
public record struct KeyCodeInfo(int press_key_code_1, int press_key_code_2, int down_key_code, string label, int index);

/// <summary>An action that was asked for and not done yet.</summary>
public record struct KeyActionInfo(int index, short frame_count);

/// <summary>A combination as it is stored.</summary>
public sealed class KeyActionCfg : BaseData
{
    public int press_key_code_1, press_key_code_2, down_key_code;
    public KeyAction act;
}

/// <summary>The file of all combinations.</summary>
public sealed class KeyActionCfgFile : BaseData
{
    public KeyActionCfg[] Items = [];
}

public interface IAIMGUIWindow
{
    int id { get; set; }
    bool enabled { get; set; }

    /// <summary>Drawn on the reference canvas; others count in pixels.</summary>
    bool scaled { get; set; }

    /// <summary>Offered by the main window, and closed when another one opens.</summary>
    bool in_list { get; set; }

    string name { get; set; }
    void Draw();
    void OnUpdate(float dtTime);
    void OnOpenFromMain();
}

/// <summary>A small panel that stays beside the game.</summary>
public interface IAIMGUIContainer
{
    int width { get; }
    int height { get; }
    bool enabled { get; set; }
    string name { get; }
    void Draw(int x, int y);
    void OnUpdate(float dtTime);
}

public interface IAIMGUIMainWindow
{
    bool enabled { get; set; }
    string name { get; }
    void Draw();
    void OnUpdate(float dtTime);
}

/// <summary>A part of a window.</summary>
public abstract class AIMGUIWidget
{
    public float x, y, width, height;

    protected static Gui Gui => AIMGUIManager.Gui;

    public virtual float Draw(float startX, float startY, float width, float height) => 0f;

    public virtual void OnUpdate(float dtTime) { }
}
