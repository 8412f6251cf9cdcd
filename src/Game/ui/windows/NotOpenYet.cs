namespace Korva.Utilites;

/// <summary>The doors that are painted already but don't open yet.</summary>
public static class NotOpenYet
{
    /// <summary>One friendly line for a tap on any of them.</summary>
    public static void Tell() => Hint.Show(LocalizationUtility.Get("ui_notopenyet"));
}
