/*
 * Draws a number field in one row, with its label in front if there is one, and gives the number
 * back from Draw; the text is kept between draws, not the number, so that a half-typed "1." or "-"
 * stays as it is.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace AIMGUI;

/// <summary>A number with its name in front.</summary>
public sealed partial class AIMGUILayoutFloatField
{
    string labelText = "", lastStrVal = "";

    public void SetLabel(string labelText) => this.labelText = labelText;

    public void SetValue(float val) => lastStrVal = val.ToString(CultureInfo.InvariantCulture);

    /// <returns>The number, 0 when the text is none.</returns>
    public float Draw(float textWidth, float labelWidth)
    {
        var gui = AIMGUIManager.Gui;
        gui.BeginRow();
        if (labelText.Length > 0) gui.Text(labelText, labelWidth);
        lastStrVal = ValidateStr(gui.Field(lastStrVal, textWidth));
        gui.EndGroup();
        // "12a.5" has become "12.5" by now, but "-" and "1.2.3" pass the filter too; they don't
        // parse and give 0.
        return float.TryParse(lastStrVal, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0f;
    }

    static string ValidateStr(string strVal) => NoNumber().Replace(strVal, "");

    [GeneratedRegex("[^0-9.-]")]
    private static partial Regex NoNumber();
}
