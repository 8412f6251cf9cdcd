/// <summary>Shows how a screen uses the banners; the developers' console opens it.</summary>
public sealed class CrossLinkExample : BaseWindow
{
    const int Game = 331, Provider = 629;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        CrossLink.Init(Game, Provider);
        Part("CrossLink").Add<CrossLink>();
    }

    public void OnShowBanner() => CrossLink.Show();

    public void OnHideBanner() => CrossLink.Hide();
}
