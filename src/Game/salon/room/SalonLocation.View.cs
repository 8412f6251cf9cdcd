// How near the room and the guest are seen, and what lies between them.
public sealed partial class SalonLocation
{
    const float ZoomSeconds = .7f;
    const int GuestOrder = 1; // of his pictures
    const float Darkness = .5f, DarkSeconds = .2f;
    const float CardZoom = 4f, GuestAside = 3f, RoomAside = .5f; // while cards lie on the table

    /// <summary>Where a layer is and how large.</summary>
    readonly record struct Framing(Vector2 Place, Vector2 Scale);

    Sprite? locationBlack;
    Framing lastBack, lastPers; // as they are seen during the talk
    bool dark, isAside;

    static Vector2 PersHome => PersCamera is { } camera ? new(camera.Node.LocalPosition.X, camera.Node.LocalPosition.Y) : default;

    // Guests have a camera of their own: they stay sharp when the room behind them doesn't.
    void OpenEyes()
    {
        PersTr.LocalPosition = new(PersHome, 0f);
        if (PersCamera is not { } camera) return;
        camera.Sees.Add(PersTr);
        camera.Node.Active = true;
    }

    void CloseEyes()
    {
        UnBlur();
        if (PersCamera is not { } camera) return;
        camera.Sees.Clear();
        camera.Node.Active = false;
    }

    // ---- zoom ----

    // A quick player leaves while the room still zooms in, or comes back while it still zooms out: the last move counts.

    /// <summary>Brings the room nearer.</summary>
    public void MoveLocToPos(float x, float y, float sx, float sy)
    {
        lastBack = new(new(x, y), new(sx, sy));
        if (!isAside) Move(BackMainTr, lastBack, Easing.Ease.Linear);
    }

    /// <summary>Brings the guest nearer.</summary>
    public void MovePersToPos(float x, float y, float sx, float sy)
    {
        lastPers = new(new(x, y), new(sx, sy));
        if (isAside)
        {
            MovePersLocToPhase2();
            return;
        }
        Move(PersTr, lastPers, Easing.Ease.EaseOutQuad);
        ClearTable(true);
    }

    public void MoveLocFromPos() => Move(BackMainTr, Home(default), Easing.Ease.EaseInQuad);

    public void MovePersFromPos()
    {
        isAside = false;
        Move(PersTr, Home(PersHome), Easing.Ease.EaseOutQuad);
        ClearTable(false);
    }

    /// <summary>The table for the cards, at once: the guest is out of the picture.</summary>
    public void MovePersLocToPhase2()
    {
        isAside = true;
        var away = Vector2.Distance(lastPers.Place, PersHome);
        var aside = MathF.Max(GuestAside * away, 2f * PersCamera?.Size ?? 0f); // at least the screen's height: he is broader than an upright one
        Put(PersTr, lastPers with { Place = lastPers.Place - new Vector2(aside, 0f) });
        Put(BackMainTr, new(lastBack.Place + new Vector2(RoomAside * away, 0f), new(CardZoom, CardZoom)));
    }

    /// <summary>Back to the guest, unless the player has left him meanwhile.</summary>
    public void MovePersLocFromPhase2()
    {
        if (!dark) return;
        isAside = false;
        Move(BackMainTr, lastBack, Easing.Ease.EaseInQuad);
        Move(PersTr, lastPers, Easing.Ease.EaseOutQuad);
    }

    // What stands on the table before a guest would lie behind the words.
    void ClearTable(bool clear)
    {
        foreach (var thing in PersTr.Children)
            if (thing.Active && thing.GetBelow<Sprite>() is { Order: > GuestOrder }) Fade(thing, thing.GetOrAdd<Group>().Alpha, clear ? 0f : 1f, 0f);
    }

    /// <summary>As it stands while nobody is listened to.</summary>
    static Framing Home(Vector2 place) => GetCoverScale() is var scale ? new(place, new(scale.X, scale.Y)) : default;

    static void Move(Node layer, Framing to, Easing.Ease zoom, float seconds = ZoomSeconds)
    {
        tweenMgr.Scale(layer, layer.LocalScale, new(to.Scale, 1f), seconds, checkObj: true).SetEase(zoom);
        tweenMgr.Move(layer, layer.LocalPosition, new(to.Place, layer.LocalPosition.Z), seconds, checkObj: true)
            .SetLocal(true).SetEase(Easing.Ease.EaseOutQuad);
    }

    /// <summary>At once, and nothing that still moves the layer leads it away again.</summary>
    static void Put(Node layer, Framing to)
    {
        (layer.LocalPosition, layer.LocalScale) = (new(to.Place, layer.LocalPosition.Z), new(to.Scale, 1f));
        Move(layer, to, Easing.Ease.Linear, seconds: 0f);
    }

    // ---- night and haze ----

    void CreateBlack() => locationBlack = loadMgr.GetResourse("LocationsBack/SalonBlack/Black")?.Create(BackMainTr).Get<Sprite>();

    public void EnableBlack(bool enable) => dark = enable;

    void RunBlack(float delta)
    {
        if (locationBlack is not { } black || black.Alpha == (dark ? Darkness : 0f)) return;
        black.Alpha = Math.Clamp(black.Alpha + (dark ? delta : -delta) * Darkness / DarkSeconds, 0f, Darkness);
        black.Node.Active = black.Alpha > 0f;
    }

    public void Blur() => wndMgr.ShowBlur3dCam();

    public void UnBlur() => wndMgr.HideBlur3dCam();
}
