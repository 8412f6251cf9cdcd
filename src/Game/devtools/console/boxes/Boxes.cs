/*
 * Draws small console windows that pass one input on to the game. The level box parses a typed
 * number, keeps it in cur_index and hands it to an action that must be set beforehand; the box for
 * the map place inherits this unchanged. The vibration box ties a table of buttons straight to
 * calls. The resources box refills its rows from dataMgr at each update while it is enabled, and
 * its Set button turns a wanted total into an addition or a removal.
 */
using System.Globalization;

namespace AIMGUI;

/// <summary>Takes a number, such as that of a level, and hands it on.</summary>
public class AIMGUILevelsSelectBox : AIMGUICustomDataBox
{
    string inputStr = "";
    Action<int>? onLoad;

    public int cur_index;

    public void SetCurIndex(int curIndex) => this.cur_index = curIndex;

    public void SetIndexLoadAction(Action<int> onLoad) => this.onLoad = onLoad;

    protected override void DrawBody()
    {
        DrawHeader();
        var list = base_rect.Height - HeaderHeight - 60f;
        DrawList(HeaderHeight + 60f);
        DrawNumber(list + 65f, "Load");
    }

    /// <summary>A field for the number and the button that hands it on.</summary>
    protected void DrawNumber(float y, string button)
    {
        inputStr = Gui.Field(new(base_rect.X + 10f, y, 150f, 40f), inputStr, GuiStyle.Field with { FontSize = 24f });
        if (!Gui.Button(new(base_rect.X + 162f, y, 80f, 40f), button, GuiStyle.Button with { FontSize = 18f })) return;
        // With no action set, or with a text that is no int, the click is dropped and cur_index
        // keeps its last value.
        if (onLoad is null || !int.TryParse(inputStr, out var number)) return;
        // Stored before the call, so the action already finds the new number in cur_index.
        cur_index = number;
        onLoad(number);
    }
}

/// <summary>The same for the player's place on the map.</summary>
public sealed class AIMGUILocMoveToLevel : AIMGUILevelsSelectBox;

/// <summary>Shakes the gamepad in each of the game's ways.</summary>
public sealed class AIMGUIVibrationTest : AIMGUIBaseBox<AIMGUIVibrationTest>
{
    static readonly (VibrationType Type, float X, float Y)[] buttons =
    [
        (VibrationType.soft, 10f, 60f), (VibrationType.success, 112f, 60f), (VibrationType.rigid, 214f, 60f),
        (VibrationType.failure, 10f, 130f), (VibrationType.selection, 112f, 130f),
    ];

    protected override void DrawBody()
    {
        DrawHeader();
        foreach (var (type, x, y) in buttons)
            if (Gui.Button(new(base_rect.X + x, y, 100f, 60f), $"{type}", GuiStyle.Button with { FontSize = 16f })) vibrationMgr.CreateVibration(type);
    }
}

/// <summary>What the player owns, to be changed: choose a thing, write a number, set it.</summary>
public sealed class PlayerResourcesBox : AIMGUICustomDataBox
{
    /// <summary>
    /// GetValues sorts by numeric value, and the first one is left out here, from the choice as
    /// well as from the rows.
    /// </summary>
    static readonly PlayerItemType[] items = Enum.GetValues<PlayerItemType>()[1..];

    readonly AIMGUIDropDown choice = new();
    string amount = "1000";

    public override void OnWndInit()
    {
        base.OnWndInit();
        name = "Player Resources";
        SetColumns([new("Item", 250f), new("Count", 150f)]);
        choice.SetFontSize(18);
        choice.SetValues(Array.IndexOf(items, PlayerItemType.coins), Array.ConvertAll(items, static item => $"{item}"));
        AddWidget(choice);
    }

    public override void OnUpdate(float dtTime)
    {
        base.OnUpdate(dtTime);
        if (!enabled) return;
        // The rows are built anew each time, so a count that changes elsewhere shows up without
        // any message.
        ClearData();
        foreach (var item in items) AddData([new($"{item}"), new(dataMgr.GetPlayerItemCount(item).ToString("N0", CultureInfo.InvariantCulture))]);
    }

    protected override void DrawBody()
    {
        DrawHeader();
        DrawList(HeaderHeight + 54f, HeaderHeight + 50f);
        var y = base_rect.Y + HeaderHeight + 4f;
        amount = Gui.Field(new(base_rect.X + 190f, y, 150f, 40f), amount, GuiStyle.Field with { FontSize = 20f });
        if (Gui.Button(new(base_rect.X + 345f, y, 80f, 40f), "Set", GuiStyle.Button with { FontSize = 18f }) && int.TryParse(amount, out var count) && count >= 0)
        {
            // The list was filled with names made in this same way, so the chosen text leads back
            // to its item. With nothing chosen, the first of items is taken.
            var item = items[choice.IsSelectedIndex() ? Array.FindIndex(items, known => $"{known}" == choice.GetSelectedValue()) : 0];
            // The typed number is the total to end with, not the amount to add: with 300 owned,
            // 1000 adds 700 and 100 removes 200. An equal number removes 0.
            var more = count - dataMgr.GetPlayerItemCount(item);
            if (more > 0) dataMgr.AddPlayerItem(item, more);
            else dataMgr.RemovePlayerItem(item, -more);
            dataMgr.SaveData();
        }
        choice.Draw(base_rect.X + 5f, y, 180f, 40f);
    }
}
