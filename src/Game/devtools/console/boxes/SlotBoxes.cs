/*
 * Holds two windows for the slot machine. The first reuses the number field of the level box, so
 * its Start goes to the action given to SetIndexLoadAction, and adds a Reset with an action of its
 * own. The second edits the timing of the reels as texts: SetConfig fills them, Start parses them
 * into cfg and puts that on the current slot location, and Reset puts a fixed configuration there.
 */
using System.Globalization;

namespace AIMGUI;

/// <summary>Takes a number of spins and lists what they give.</summary>
public sealed class AIMGUISlotBotBox : AIMGUILevelsSelectBox
{
    Action? onReset;

    public void SetResetAction(Action onReset) => this.onReset = onReset;

    protected override void DrawBody()
    {
        DrawHeader();
        DrawNumber(base_rect.Y + HeaderHeight + 4f, "Start");
        if (Gui.Button(new(base_rect.X + 247f, base_rect.Y + HeaderHeight + 4f, 80f, 40f), "Reset", GuiStyle.Button with { FontSize = 18f })) onReset?.Invoke();
        DrawList(HeaderHeight + 54f, HeaderHeight + 50f);
    }
}

/// <summary>How the reels of the slot machine run, to be tried while they are on the screen.</summary>
public sealed class AIMGUISlotConfigBox : AIMGUIBaseBox<AIMGUISlotConfigBox>
{
    /// <summary>
    /// The order of the rows counts: SetConfig fills texts in it and Read picks them by the same
    /// indexes, 0 to 5. A new row has to be added in all three.
    /// </summary>
    static readonly string[] labels = ["Вращение", "Делта конца", "Делта старт 1", "Делта старт 2", "Делта старт 3", "Скорость "];
    static readonly SlotLocation.SlotConfig usual = new(1f, .5f, .3f, .3f, .3f, 10000f, 0f);

    readonly string[] texts = new string[labels.Length];
    SlotLocation.SlotConfig cfg;

    public void SetConfig(SlotLocation.SlotConfig cfg)
    {
        this.cfg = cfg;
        float[] values = [cfg.tmmove, cfg.delta_slot_tm, cfg.curdelta_start_slot_tm_1, cfg.curdelta_start_slot_tm_2, cfg.curdelta_start_slot_tm_3, cfg.move_speed];
        for (var i = 0; i < texts.Length; i++) texts[i] = values[i].ToString(CultureInfo.InvariantCulture);
    }

    protected override void DrawBody()
    {
        DrawHeader();
        var (label, field, button) = (GuiStyle.Label with { FontSize = 18f }, GuiStyle.Field with { FontSize = 20f }, GuiStyle.Button with { FontSize = 18f });
        var y = base_rect.Y + HeaderHeight + 4f;
        for (var i = 0; i < labels.Length; i++, y += 42f)
        {
            Gui.Text(new(base_rect.X + 5f, y, 150f, 40f), labels[i], label);
            texts[i] = Gui.Field(new(base_rect.X + 160f, y, 150f, 40f), texts[i] ?? "", field);
        }
        // The result becomes cfg too, so at the next Start a text that can't be read falls back to
        // the value applied last.
        if (Gui.Button(new(base_rect.X + 10f, y, 150f, 40f), "Start", button)) Use(cfg = Read());
        // This changes neither cfg nor the texts, so a later Start applies the typed values again.
        if (Gui.Button(new(base_rect.X + 162f, y, 150f, 40f), "Reset", button)) Use(usual);
    }

    // A text that is no number leaves its value as it was.
    SlotLocation.SlotConfig Read() => new(
        Number(0, cfg.tmmove), Number(1, cfg.delta_slot_tm), Number(2, cfg.curdelta_start_slot_tm_1), Number(3, cfg.curdelta_start_slot_tm_2),
        Number(4, cfg.curdelta_start_slot_tm_3), Number(5, cfg.move_speed), cfg.time_to_speed);

    /// <summary>
    /// Infinity and NaN do parse as floats, hence the second test. Parsing is invariant like the
    /// writing in SetConfig, so "0.5" is a half on a machine of any language.
    /// </summary>
    float Number(int row, float otherwise) => float.TryParse(texts[row], CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : otherwise;

    /// <summary>
    /// Does nothing when the current location is no slot machine.
    /// </summary>
    static void Use(SlotLocation.SlotConfig config) => locMgr.GetCurrentLocObj<SlotLocation>()?.config = config;
}
