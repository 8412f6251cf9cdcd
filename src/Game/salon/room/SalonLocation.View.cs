// How close the room and the guest are shown, and the darkness and blur between them.
public sealed partial class SalonLocation
{
    const float ZoomSeconds = .7f;
    const int GuestOrder = 1; // of his pictures
    const float Darkness = .5f, DarkSeconds = .2f;
    const float CardZoom = 4f, GuestAside = 3f, RoomAside = .5f; // while cards are on the table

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

    // A quick player may leave while the room is still zooming in, or come back while it zooms out: the last call counts.

    /// <summary>Zooms in on the room.</summary>
    public void MoveLocToPos(float x, float y, float sx, float sy)
    {
        lastBack = new(new(x, y), new(sx, sy));
        if (!isAside) Move(BackMainTr, lastBack, Easing.Ease.Linear);
    }

    /// <summary>Zooms in on the guest.</summary>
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

    /// <summary>Cuts to the table for the cards; the guest is out of sight.</summary>
    public void MovePersLocToPhase2()
    {
        isAside = true;
        var away = Vector2.Distance(lastPers.Place, PersHome);
        var aside = MathF.Max(GuestAside * away, 2f * PersCamera?.Size ?? 0f); // or an upright screen would still show some of him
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

    // Things on the table in front of the guest would get in the way of the text.
    void ClearTable(bool clear)
    {
        foreach (var thing in PersTr.Children)
            if (thing.Active && thing.GetBelow<Sprite>() is { Order: > GuestOrder }) Fade(thing, thing.GetOrAdd<Group>().Alpha, clear ? 0f : 1f, 0f);
    }

    /// <summary>How a layer is placed when no reading is going on.</summary>
    static Framing Home(Vector2 place) => GetCoverScale() is var scale ? new(place, new(scale.X, scale.Y)) : default;

    static void Move(Node layer, Framing to, Easing.Ease zoom, float seconds = ZoomSeconds)
    {
        tweenMgr.Scale(layer, layer.LocalScale, new(to.Scale, 1f), seconds, checkObj: true).SetEase(zoom);
        tweenMgr.Move(layer, layer.LocalPosition, new(to.Place, layer.LocalPosition.Z), seconds, checkObj: true)
            .SetLocal(true).SetEase(Easing.Ease.EaseOutQuad);
    }

    /// <summary>Without an animation; one that is still running is replaced, too.</summary>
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
