using System.Collections;

/// <summary>
/// A place for banners of other games: shows one after the other, and asks before it leads out of the game. It needs a picture
/// "BannerTemplate" and the frame "Border" around it.
/// </summary>
public sealed class CrossLink : Behaviour, IUpdate
{
    const float ShownSize = .85f; // of a frame

    static bool needShow;

    CrossLinkInstance.Banner? current;
    Image? animation;
    int bannerNum;

    /// <summary>The banner on the present screen.</summary>
    public static CrossLink? instance { get; private set; }

    /// <summary>The question is open.</summary>
    public static bool confirmationActive { get; set; }

    /// <summary>Asks before a page opens.</summary>
    public bool ShowConfirmation { get; set; } = true;

    Node Border => Node.Part("Border");

    /// <summary>Begins to fetch the banners; later calls do nothing.</summary>
    public static void Init(int gameID, int providerID)
    {
        if (CrossLinkInstance.instance is not null) return;
        var data = new Node("~CrossLinkInstance", App.Scene.Lasting).Add<CrossLinkInstance>();
        (data.gameID, data.providerID) = ($"{gameID}", $"{providerID}");
        data.Initialize();
    }

    /// <summary>Shows the next banner, as soon as there is one.</summary>
    public static void Show()
    {
        needShow = true;
        instance?.ShowNext();
    }

    public static void Hide()
    {
        needShow = false;
        if (instance is { } shown) shown.Put(null);
    }

    public void Update()
    {
        if (needShow) ShowNext();
    }

    public void OnBannerClick()
    {
        if (current is null || confirmationActive) return;
        if (!ShowConfirmation)
        {
            WindowFunc(nameof(DialogResult.Yes));
            return;
        }
        confirmationActive = true;
        MessageBox.Show(Node, "open_page", result => WindowFunc($"{result}"), MessageBoxButtons.YesNo);
    }

    /// <param name="result">The name of a <see cref="DialogResult"/>.</param>
    public void WindowFunc(string result)
    {
        confirmationActive = false;
        if (result != nameof(DialogResult.Yes) || current is not { } banner) return;
        CrossLinkInstance.instance?.CountClick(banner);
        // the address comes from outside, so only web pages are opened
        if (!Uri.TryCreate(banner.target, UriKind.Absolute, out var page) || page.Scheme != Uri.UriSchemeHttps && page.Scheme != Uri.UriSchemeHttp) return;
        App.Device.OpenLink(page);
        Show();
    }

    protected override void OnCreate()
    {
        instance = this;
        animation = Node.Part<Image>("BannerTemplate");
        Node.Part<Button>("BannerTemplate").Clicked += OnBannerClick;
        Put(null);
    }

    protected override void OnDestroy()
    {
        if (instance == this) (instance, needShow, confirmationActive) = (null, false, false);
    }

    void ShowNext()
    {
        if (CrossLinkInstance.instance is not { Ready: { Count: > 0 } ready } data) return;
        needShow = false;
        var banner = ready[bannerNum++ % ready.Count];
        data.CountImpression(banner);
        Put(banner);
        App.Routines.Start(this, Play(banner));
    }

    void Put(CrossLinkInstance.Banner? banner)
    {
        current = banner;
        if (animation is null) return;
        animation.Node.Active = Border.Active = banner is not null;
        if (banner?.animation is not { } size) return;
        animation.Picture = banner.frames[0];
        animation.Node.MakeRect().Size = new Vector2(size.width, size.height) * ShownSize;
    }

    IEnumerator Play(CrossLinkInstance.Banner banner)
    {
        if (banner.animation is not { } file || animation is null) yield break;
        for (var (frame, loop) = (0, -1); loop < file.loops && current == banner;)
        {
            yield return new Seconds(file.speed / 100f);
            if (current != banner) yield break;
            animation.Picture = banner.frames[frame];
            frame = (frame + 1) % banner.frames.Length;
            if (frame == 0 && file.loops == 0) loop++;
        }
    }
}
