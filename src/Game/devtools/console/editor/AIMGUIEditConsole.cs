using System.Globalization;

namespace AIMGUI;

/// <summary>
/// The window in which levels are made, beside the field on which they lie. While the level is tried it shrinks to a single button.
/// </summary>
public sealed partial class AIMGUIEditConsole : AIMGUIBaseWindow<AIMGUIEditConsole>
{
    public enum WorkDrawType { level, tips, check }

    const float width = 250f, height = 620f, play_width = 100f, play_height = 84f;

    static readonly string[] pages = ["Level", "Tips", "Check"];

    WorkDrawType work_draw_type;
    bool is_play_mode;
    string level_num_str = "", level_special_type = "", save_as_filename = "", play_extra_num_str = "";
    string star_limit = "", game_combo = "", fuu = "", message = "";
    int ex; // extra cards: 0 to 3

    static GameFieldInfo? fieldinfo => matchMgr.GetFieldInfo();

    /// <summary>A level that was won, lost or left is not edited any more, though its cards may still be there.</summary>
    static bool IsLevelThere => matchMgr.IsGame() && matchMgr.GetExitGame() is null;

    public override void OnWndInit()
    {
        (name, in_list, scaled) = ("Level Editor", false, false);
        InitDropDowns();
        InitErrorLists();
    }

    /// <summary>Begins to work on the level that runs.</summary>
    public void InitGamePlayInfo()
    {
        if (matchMgr.GetGameStart() is { } game) game.starteditonly = true; // a changed level earns nothing
        matchMgr.EnableEditor(true, is_amgui: true);
        RefreshFieldData();
    }

    public void BeforeHide()
    {
        foreach (var list in drop_down_pool) list.CloseDropDownList();
        SelectedTip?.CloseLists();
        if (tips_panels.Exists()) tips_panels.Close();
        ShowAsPlay(false);
        matchMgr.EnableEditor(false, is_amgui: true);
    }

    public override void CreateRect()
    {
        if (IsNewScreen()) RecreateRect();
    }

    public override void WindowDraw(int window_id)
    {
        if (is_play_mode) DrawPlayArea();
        else DrawWorkArea();
    }

    public override void OnUpdate(float dtTime)
    {
        base.OnUpdate(dtTime);
        if (!enabled) return;
        if (!IsLevelThere)
        {
            Hide();
            return;
        }
        FollowReplay();
        FollowSelection();
        FollowLesson();
        foreach (var click in sprite_click_arr) click.Time += dtTime;
    }

    /// <param name="y">From the lower edge of the screen.</param>
    public bool IsHoverRect(float x, float y) =>
        enabled && (IsDropDownHover(x, y) || base_rect.Contains(new Vector2(x, App.Screen.Height - y) / AIMGUIManager.PlainScale));

    bool IsDropDownHover(float x, float y) => drop_down_pool.Exists(list => list.IsHoverRect(x, y));

    public void Show()
    {
        if (enabled || !IsLevelThere) return;
        InitGamePlayInfo();
        enabled = true;
    }

    public void Hide()
    {
        if (!enabled) return;
        BeforeHide();
        enabled = false;
    }

    void RecreateRect()
    {
        var screen = AIMGUIManager.PlainScreen;
        var size = is_play_mode ? new Vector2(play_width, play_height) : new(width, MathF.Min(height, screen.Y - 20f));
        base_rect = new(screen.X - size.X - 10f, (screen.Y - size.Y) / 2f, size.X, size.Y);
    }

    void ShowAsPlay(bool play)
    {
        is_play_mode = play;
        name = play ? "" : "Level Editor";
        RecreateRect();
    }

    void DrawPlayArea()
    {
        if (Gui.Button("Edit")) OnEdit();
        Gui.Text(play_extra_num_str, play_width - 12f, GuiStyle.Label with { FontSize = 10f, WordWrap = true });
    }

    void DrawWorkArea()
    {
        Gui.BeginRow();
        for (var i = 0; i < pages.Length; i++)
            if (Gui.Button(pages[i], chosen: (int)work_draw_type == i)) work_draw_type = (WorkDrawType)i;
        if (Gui.Button("X", 24f)) Hide();
        Gui.EndGroup();
        switch (work_draw_type)
        {
            case WorkDrawType.level: DrawWorkLevelArea(); break;
            case WorkDrawType.tips: DrawTipsArea(); break;
            case WorkDrawType.check: DrawCheckArea(); break;
        }
        if (message.Length > 0) Gui.Text(message, style: GuiStyle.Label with { FontSize = 11f, WordWrap = true });
    }

    // ---- rows with a name in front ----

    static string DrawLabelTextArea(string label, string text, float text_width, float label_width)
    {
        Gui.Text(label, label_width);
        return Gui.Field(text, text_width);
    }

    static bool DrawLabelToggleArea(string label, bool value, float label_width = 0f) => Gui.Toggle(value, label, label_width);

    static int GetInt(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;

    static float GetFloat(string text)
    {
        if (text.Length == 0) return 0f;
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) return number;
        App.Log.Error($"can't get float from val={text}");
        return 0f;
    }

    static string ToText(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>What the maker has to know stays in the window, and in the log.</summary>
    void Refuse(string reason)
    {
        message = reason;
        App.Log.Error(reason);
    }
}
