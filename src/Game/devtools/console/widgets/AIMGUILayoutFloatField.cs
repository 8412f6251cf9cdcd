using System.Globalization;
using System.Text.RegularExpressions;

namespace AIMGUI;

/// <summary>A number with its name in front.</summary>
public sealed partial class AIMGUILayoutFloatField
{
    string label_text = "", last_str_val = "";

    public void SetLabel(string label_text) => this.label_text = label_text;

    public void SetValue(float val) => last_str_val = val.ToString(CultureInfo.InvariantCulture);

    /// <returns>The number, 0 when the text is none.</returns>
    public float Draw(float text_width, float label_width)
    {
        var gui = AIMGUIManager.Gui;
        gui.BeginRow();
        if (label_text.Length > 0) gui.Text(label_text, label_width);
        last_str_val = ValidateStr(gui.Field(last_str_val, text_width));
        gui.EndGroup();
        return float.TryParse(last_str_val, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0f;
    }

    static string ValidateStr(string str_val) => NoNumber().Replace(str_val, "");

    [GeneratedRegex("[^0-9.-]")]
    private static partial Regex NoNumber();
}
