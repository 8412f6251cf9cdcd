/*
 * Runs the level editor's window: its life from Show to Hide, its place on the screen and the
 * choice between its pages. Show needs a level that is still being played and switches the game to
 * editing; from then on OnUpdate follows the field each frame and hides the window once the level
 * is over. WindowDraw draws the pages, or the small play view while isPlayMode is set. The helpers
 * at the end turn text into numbers and back in one fixed culture.
 */
using System.Globalization;

namespace AIMGUI;

/// <summary>
/// The window in which levels are made, beside the field on which they lie. While the level is tried it shrinks to a single button.
/// </summary>
public sealed partial class AIMGUIEditConsole : AIMGUIBaseWindow<AIMGUIEditConsole>
{
    public enum WorkDrawType { level, tips, check }

    const float Width = 250f, Height = 620f, PlayWidth = 100f, PlayHeight = 84f;

    /// <summary>
    /// The order must match WorkDrawType, because DrawWorkArea turns the index of a button into the
    /// page.
    /// </summary>
    static readonly string[] pages = ["Level", "Tips", "Check"];

    WorkDrawType workDrawType;
    bool isPlayMode;
    string levelNumStr = "", levelSpecialType = "", saveAsFilename = "", playExtraNumStr = "";
    string starLimit = "", gameCombo = "", fuu = "", message = "";
    int ex; // extra cards: 0 to 3

    static GameFieldInfo? FieldInfo => matchMgr.GetFieldInfo();

    /// <summary>A level that was won, lost or left is not edited any more, though its cards may still be there.</summary>
    static bool IsLevelThere => matchMgr.GetGameStart() is { is_booked: false } && matchMgr.GetExitGame() is null;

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
        matchMgr.EnableEditor(true, isAmgui: true);
        RefreshFieldData();
    }

    public void BeforeHide()
    {
        // Open lists and panels are windows of their own and would stay on the screen without
        // their owner.
        foreach (var list in dropDownPool) list.CloseDropDownList();
        SelectedTip?.CloseLists();
        if (tipsPanels.Exists()) tipsPanels.Close();
        // Back to full size, so that the next Show doesn't begin with the small play window.
        ShowAsPlay(false);
        matchMgr.EnableEditor(false, isAmgui: true);
    }

    public override void CreateRect()
    {
        if (IsNewScreen()) RecreateRect();
    }

    public override void WindowDraw(int windowId)
    {
        if (isPlayMode) DrawPlayArea();
        else DrawWorkArea();
    }

    public override void OnUpdate(float dtTime)
    {
        base.OnUpdate(dtTime);
        if (!enabled) return;
        // Ends the work when the level was won, lost or left in the meantime; the field is not
        // followed any more in that frame.
        if (!IsLevelThere)
        {
            Hide();
            return;
        }
        FollowReplay();
        FollowSelection();
        FollowLesson();
        foreach (var click in spriteClickArr) click.Time += dtTime;
    }

    /// <param name="y">From the lower edge of the screen.</param>
    public bool IsHoverRect(float x, float y) =>
        enabled && (IsDropDownHover(x, y) || base_rect.Contains(new Vector2(x, App.Screen.Height - y) / AIMGUIManager.PlainScale));

    /// <summary>
    /// The point goes on as it came, y from below and in screen pixels, because each list turns and
    /// scales it by itself. On a screen 1000 high with a scale of 2, y = 900 becomes (1000 - 900) /
    /// 2 = 50.
    /// </summary>
    bool IsDropDownHover(float x, float y) => dropDownPool.Exists(list => list.IsHoverRect(x, y));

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
        // On a plain screen of 800 by 600 the working window gets a height of min(620, 580) = 580
        // and lies at x = 540, y = 10: ten from the right edge and centred in height.
        var size = isPlayMode ? new Vector2(PlayWidth, PlayHeight) : new(Width, MathF.Min(Height, screen.Y - 20f));
        base_rect = new(screen.X - size.X - 10f, (screen.Y - size.Y) / 2f, size.X, size.Y);
    }

    void ShowAsPlay(bool play)
    {
        isPlayMode = play;
        name = play ? "" : "Level Editor";
        RecreateRect();
    }

    void DrawPlayArea()
    {
        if (Gui.Button("Edit")) OnEdit();
        Gui.Text(playExtraNumStr, PlayWidth - 12f, GuiStyle.Label with { FontSize = 10f, WordWrap = true });
    }

    void DrawWorkArea()
    {
        Gui.BeginRow();
        for (var i = 0; i < pages.Length; i++)
            if (Gui.Button(pages[i], chosen: (int)workDrawType == i)) workDrawType = (WorkDrawType)i;
        if (Gui.Button("X", 24f)) Hide();
        Gui.EndGroup();
        switch (workDrawType)
        {
            case WorkDrawType.level: DrawWorkLevelArea(); break;
            case WorkDrawType.tips: DrawTipsArea(); break;
            case WorkDrawType.check: DrawCheckArea(); break;
        }
        if (message.Length > 0) Gui.Text(message, style: GuiStyle.Label with { FontSize = 11f, WordWrap = true });
    }

    // ---- rows with a name in front ----

    static string DrawLabelTextArea(string label, string text, float textWidth, float labelWidth)
    {
        Gui.Text(label, labelWidth);
        return Gui.Field(text, textWidth);
    }

    static bool DrawLabelToggleArea(string label, bool value, float labelWidth = 0f) => Gui.Toggle(value, label, labelWidth);

    /// <summary>
    /// Digits with an optional sign are read: "-3" gives -3. An empty text, spaces, "1.5" or a
    /// number too large for an int give 0, and nothing is logged.
    /// </summary>
    static int GetInt(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;

    static float GetFloat(string text)
    {
        // An empty field is an ordinary 0; text that can't be read, such as "1,5", is logged
        // before it gives 0 too.
        if (text.Length == 0) return 0f;
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) return number;
        App.Log.Error($"can't get float from val={text}");
        return 0f;
    }

    /// <summary>
    /// Keeps at most three decimals and writes a point in any culture, so that GetFloat can read it
    /// back: 1.5 gives "1.5", 2 gives "2" and 0.0004 gives "0".
    /// </summary>
    static string ToText(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>What the maker has to know stays in the window, and in the log.</summary>
    void Refuse(string reason)
    {
        message = reason;
        App.Log.Error(reason);
    }
}
