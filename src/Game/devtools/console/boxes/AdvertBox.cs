/*
 * Shows which advert was started, and lets a listener know before one is shown. AnnouncedAds wraps
 * another IAdsSdk and passes each call on unchanged, with Show calling announce first;
 * AIMGUIAdsWindowInfo draws whatever text its info field holds.
 */
namespace AIMGUI;

/// <summary>Tells which advert has opened, and for what.</summary>
public sealed class AIMGUIAdsWindowInfo : AIMGUIBaseBox<AIMGUIAdsWindowInfo>
{
    public string info = "-";

    protected override void DrawBody()
    {
        DrawHeader();
        Gui.Text(new(base_rect.X + 10f, base_rect.Y + HeaderHeight, base_rect.Width - 15f, 60f), $"Запустили рекламное окно: {info}", GuiStyle.Label with { FontSize = 18f, WordWrap = true });
    }
}

/// <summary>The game's adverts, each told before it opens.</summary>
sealed class AnnouncedAds(IAdsSdk ads, Action<string, string> announce) : IAdsSdk
{
    public void Initialize(string key, bool consent, IAdsListener listener) => ads.Initialize(key, consent, listener);

    public void Load(string unit) => ads.Load(unit);

    public bool IsReady(string unit) => ads.IsReady(unit);

    public void Show(string unit, string placement, bool muted)
    {
        // Runs within the same call, so an exception here keeps the advert from being shown.
        announce(unit, placement);
        ads.Show(unit, placement, muted);
    }
}
