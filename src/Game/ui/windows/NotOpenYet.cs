namespace Korva.Utilites;

/// <summary>The doors that are painted already but don't open yet.</summary>
public static class NotOpenYet
{
    /// <summary>One friendly line for a tap on any of them.</summary>
    public static void Tell() => Hint.Show(LocalizationUtility.Get("ui_notopenyet"));

    /// <summary>Coins are missing and the shop can't help yet: the free ones can, now or in a while.</summary>
    public static void TellShop()
    {
        var left = dataMgr.GetTimeToFreeCoins();
        if (left > 0) Hint.Show(LocalizationUtility.GetFormatKey("ui_notopenyet_shop", LocalizationUtility.GetTimeLabel(left)));
        else wndMgr.ShowWndIfNotExists<FreeCoins>(WndType.window, out _);
    }

    /// <summary>In the middle of a level the player learns why nothing happens; the free coins wait outside.</summary>
    public static void TellCoins() => Hint.Show(LocalizationUtility.Get("ui_notopenyet_coins"));
}
