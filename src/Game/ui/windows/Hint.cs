namespace Korva.Utilites;

/// <summary>A line that floats up over everything and goes by itself. It holds nothing up and takes no touch.</summary>
public static class Hint
{
    const float Fade = .35f, Stay = 2f, Letter = .055f; // seconds: a longer text stays until it can be read
    const float Height = -330f, Rise = 60f; // canvas units

    static Node? shown;

    public static void Show(string text)
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { } canvas || !canvas.Exists()) return;
        if (shown.Exists()) shown.Destroy();
        if (App.Resources.Template("Windows/Element/Hint")?.Create(canvas.Node) is not { } hint) return;
        shown = hint;
        hint.Part<Label>("Text").Text = text;

        var group = hint.GetOrAdd<Group>();
        group.Alpha = 0f;
        tweenMgr.CGAlpha(group, 0f, 1f, Fade);
        tweenMgr.RecMove(hint.MakeRect(), new(0f, Height - Rise, 0f), new(0f, Height, 0f), Fade).SetEase(Easing.Ease.EaseOutBack);
        tweenMgr.Wait(MathF.Max(Stay, text.Length * Letter), hint, () => tweenMgr.CGAlpha(group, 1f, 0f, Fade, checkobj: true).OnComplete(hint, () => hint.Destroy()));
    }
}

/// <summary>The doors that are painted already but don't open yet. All of them are known here alone.</summary>
public static class NotOpenYet
{
    /// <summary>One friendly line for a tap on any of them.</summary>
    public static void Tell() => Hint.Show(LocalizationUtility.Get("ui_notopenyet"));

    /// <summary>Coins are missing and the shop can't help yet: the free ones can, now or in a while.</summary>
    public static void TellShop()
    {
        var left = dataMgr.GetTimeToFreeCoins();
        if (left > 0) Hint.Show(LocalizationUtility.GetFormatKey("ui_notopenyet_shop", LocalizationUtility.GetTimeLabel(left)));
        else if (!wndMgr.IsWndExists<FreeCoins>() && !wndMgr.IsActWndExists<FreeCoins>()) wndMgr.CreateWindow<FreeCoins>(WndType.window);
    }

    /// <summary>In the middle of a level the player learns why nothing happens; the free coins wait outside.</summary>
    public static void TellCoins() => Hint.Show(LocalizationUtility.Get("ui_notopenyet_coins"));

    /// <summary>Whether a lesson would lead to one: the collection, the slot machine, the event, the salon, the quests. It waits until there is something to learn.</summary>
    public static bool IsTaughtBy(int lesson) => lesson is LessonId.Tarot or LessonId.StarsWait or LessonId.StarsWaitBefore
        or LessonId.Slot or LessonId.Event or LessonId.Quiz or LessonId.DayCard or LessonId.Quests;
}
