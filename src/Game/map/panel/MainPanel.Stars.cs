// Stars that a level has given fly from the play button to the tarot cards.
public sealed partial class MainPanel
{
    const float FirstStarDelay = .3f, StarDelay = .35f, StarMoveSeconds = 1.5f, StarFrameSeconds = .01f, StarsWait = .4f;
    const int StarFrames = 16;
    const float StarOvershoot = 4.1199093f;

    sealed class StarMoveInfo
    {
        public Node? tr;
        public Image? shadow_img, icon_img;
        public bool active = true;
        public int star_index;
        public float curtmstar, tmwait, curtmwait, curtmmove;
    }

    readonly List<StarMoveInfo> starsPool = [];

    void CheckStarMainPanel()
    {
        if (Stars.First is not { init: false } flight) return;
        DestroyStars();
        for (var k = 0; k < flight.init_star_count; k++) starsPool.Add(new() { tmwait = FirstStarDelay + StarDelay * k });
        // the new ones are counted when they arrive
        starCount = Math.Max(dataMgr.GetPlayerStarTarotDelta() - flight.init_star_count, 0);
        CheckLevelStar();
        flight.init = true;
    }

    void RunStarMainPanel(float delta)
    {
        if (Stars.First is not { init: true } flight) return;
        if (flight.complete)
        {
            ClearStarPool();
            return;
        }
        if (flight.curtmwait < StarsWait)
        {
            // an advert or an offer may have come first: behind it nobody would see them
            if (interactiveState == InteractiveState.start) flight.curtmwait += delta;
            return;
        }

        var busy = false;
        foreach (var star in starsPool) busy |= star.active && MoveStar(star, delta);
        if (!busy) wndMgr.ClearStarToMainPanel();
    }

    /// <returns>true while the star is on its way.</returns>
    bool MoveStar(StarMoveInfo star, float delta)
    {
        star.curtmwait += delta;
        if (star.curtmwait < star.tmwait) return true;
        if (star.tr is null)
        {
            star.tr = CreateElement("FlyStar") ?? new Node("FlyStar", Node);
            (star.shadow_img, star.icon_img) = (star.tr.Find("Shadow")?.Get<Image>(), star.tr.Find("Icon")?.Get<Image>());
            star.tr.Position = PlayButton.Position;
            Sparkle(PlayButton);
            ShowStarFrame(star);
        }
        star.curtmstar += delta;
        if (star.curtmstar >= StarFrameSeconds)
        {
            star.curtmstar = 0f;
            star.star_index = star.star_index >= StarFrames ? 0 : star.star_index + 1;
            ShowStarFrame(star);
        }
        star.curtmmove += delta;
        if (star.curtmmove < StarMoveSeconds)
        {
            var t = star.curtmmove / StarMoveSeconds;
            var (from, way) = (PlayButton.Position, StarIcon.Position - PlayButton.Position);
            star.tr.Position = from + way * new Vector3(StarEaseInOutBack(t), Easing.EaseInOutQuad(t), Easing.EaseInOutQuad(t));
            return true;
        }
        Sparkle(StarIcon);
        star.tr.Destroy();
        star.active = false;
        starCount++;
        CheckLevelStar();
        return false;
    }

    void ShowStarFrame(StarMoveInfo star)
    {
        var frame = wndMgr.GetSpriteCompressCashe(WindowMgr.GetStarSpriteName(star.star_index));
        star.shadow_img?.Picture = frame;
        star.icon_img?.Picture = frame;
    }

    // Something covers the panel, and its bar is hidden: nobody would see them arrive.
    void LandStars()
    {
        if (Stars.First is not { init: true }) return;
        ClearStarPool();
        RefreshStarCount();
    }

    void DestroyStars()
    {
        foreach (var star in starsPool)
            if (star.tr.Exists()) star.tr.Destroy();
        starsPool.Clear();
    }

    public void ClearStarPool()
    {
        CDebug.Log("clear star pool");
        DestroyStars();
        wndMgr.ClearStarToMainPanel();
    }

    /// <summary>Overshoots at both ends.</summary>
    static float StarEaseInOutBack(float t)
    {
        var u = 2f * t;
        if (u < 1f) return .5f * u * u * ((StarOvershoot + 1f) * u - StarOvershoot);
        u -= 2f;
        return .5f * (u * u * ((StarOvershoot + 1f) * u + StarOvershoot) + 2f);
    }
}
