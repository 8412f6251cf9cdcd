/*
 * Follows a banner from real local services through a game session to the link it opens. The test
 * waits for a quiet map, opens the CrossLinkExample window, sees the picture change and then taps
 * the banner twice, declining once and agreeing once. App.Device.OpenLink is replaced, so the
 * address is recorded and no browser starts.
 */
using Mirelune.Drive;
using Mirelune.Services;

/// <summary>Banners of other games, from the real service to the player's browser.</summary>
public sealed class BannerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Null as long as the window or the widget is missing or the widget isn't active in the tree,
    /// so waiting for a value means waiting until the banner can be seen.
    /// </summary>
    static Picture? Shown => wndMgr.GetWindowObj<CrossLinkExample>()?.GetWidget("CrossLink/BannerTemplate") is { ActiveInTree: true } node ? node.Get<Image>()?.Picture : null;

    [Fact]
    public void A_banner_is_animated_and_opens_its_page_only_when_the_player_agrees()
    {
        using var services = LocalServices.Start(new() { Data = folder, Game = new(new Files(folder).Content, new Files(folder).Baked) });
        using var game = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "save"), Language = "en" }, new GameOptions { Won = 12, Services = services.Address });
        Assert.NotNull(game.Until("map"));
        Assert.NotNull(game.Until(static () => wndMgr.GetActiveWndType() == WndType.none && wndMgr.GetWindowObj<MainPanel>()?.Interactive == InteractiveState.start));
        List<Uri> opened = [];
        App.Device.OpenLink = page =>
        {
            opened.Add(page);
            return true;
        };

        wndMgr.CreateWindow<CrossLinkExample>(WndType.window);
        Assert.NotNull(game.Until("CrossLinkExample"));
        Assert.Null(game.Tap("CrossLinkExample/ShowBanner")); // it comes as soon as it is here
        Assert.NotNull(game.Until(() => Shown is not null));
        var first = Shown;
        // A different picture on the same widget is what shows that the banner is animated.
        Assert.NotNull(game.Until(() => Shown != first));

        Assert.Null(game.Tap("CrossLink/BannerTemplate"));
        game.Frames(5);
        // Other declines: the list must still be empty before the second tap, so that the single
        // link at the end can only come from Button.
        Assert.Null(game.Tap("MessageBox/Buttons/Other"));
        Assert.Empty(opened);
        game.Frames(5);
        Assert.Null(game.Tap("CrossLink/BannerTemplate"));
        game.Frames(5);
        Assert.Null(game.Tap("MessageBox/Buttons/Button"));
        game.Frames(5);
        Assert.EndsWith("/banners/lamplighter", Assert.Single(opened).AbsolutePath);
        Assert.Equal(0, game.Errors);
    }
}
