/*
 * Shows one guest of the lobby through three images: one in colour, one pale and a shadow. SetData
 * has to come first, because SetActive, Hide, the timed Show and a tap read the stored record
 * through GetData, which throws while there is none. SetActive swaps that record for a changed
 * copy and fades between the two portraits, while Hide and the timed Show take the portrait away
 * and bring it back. A blitz guest has one fixed look, so all three leave his images alone.
 */
namespace SalonLobbyWrapContent;

/// <summary>Somebody who waits: a visit that is still to come.</summary>
public sealed record SalonLobbyPersInfo
{
    public required int salon_seance_index { get; init; }
    public required bool is_blitz { get; init; }

    /// <summary>The next to play.</summary>
    public required bool is_active { get; init; }

    public int rep_count { get; init; }
    public string pers_name { get; init; } = "";
    public string pers_desc_key { get; init; } = "";
    public string path_to_graph { get; init; } = "";
    public Picture? sprite_active { get; init; }
    public Picture? sprite_inactive { get; init; }
    public Picture? sprite_shadow { get; init; }
}

/// <summary>A portrait over the room: in colour when it is this guest's turn, pale while he waits.</summary>
public sealed class SalonLobbyWrapItem : Behaviour, ISalonLobbyItem<SalonLobbyPersInfo>
{
    const float TurnSeconds = .3f;

    Image ImgActive => field ??= Node.Part<Image>("PersActive");
    Image ImgInactive => field ??= Node.Part<Image>("PersInactive");
    Image ImgShadow => field ??= Node.Part<Image>("Shadow");
    SalonLobbyPersInfo? data;

    public SalonLobbyPersInfo GetData() => data ?? throw new InvalidOperationException("The portrait shows nobody yet.");

    public void SetData(SalonLobbyPersInfo data)
    {
        this.data = data;
        Show(ImgActive, data.sprite_active);
        Show(ImgInactive, data.sprite_inactive);
        Show(ImgShadow, data.sprite_shadow);
        // A blitz guest is in colour even when is_active is false, and he has no shadow.
        ImgActive.Node.Active = data.is_blitz || data.is_active;
        ImgInactive.Node.Active = !ImgActive.Node.Active;
        ImgShadow.Node.Active = !data.is_blitz;
        Node.Get<BaseButton>()?.SetCallback(OnClick);
    }

    /// <summary>Whether it is this guest's turn.</summary>
    public void SetActive(bool active, float tmWait)
    {
        // The record changes for a blitz guest too, so GetData reports the new turn although the
        // picture stays.
        data = GetData() with { is_active = active };
        if (data.is_blitz) return;
        Begin(active);
        // Only the coloured image is tweened: up from 0 with the pale one still there, or down to
        // 0 with the pale one already at full alpha. Whichever is no longer needed is switched off
        // at the end.
        tweenMgr.UIAlpha(ImgActive, ImgActive.Alpha, active ? 1f : 0f, TurnSeconds, checkObj: true).SetDelay(tmWait)
            .OnComplete(Node, () => (active ? ImgInactive : ImgActive).Node.Active = false);
    }

    public void Hide()
    {
        if (GetData() is { is_blitz: false } guest) (guest.is_active ? ImgActive : ImgInactive).Alpha = 0f;
    }

    public void Show(float tmWait)
    {
        if (GetData() is not { is_blitz: false } guest) return;
        // A waiting guest's pale image is back at full alpha at once; tmWait delays only the
        // coloured one.
        Begin(guest.is_active);
        if (guest.is_active) tweenMgr.UIAlpha(ImgActive, 0f, 1f, TurnSeconds, checkObj: true).SetDelay(tmWait);
    }

    public void Shine(float tmWait) =>
        tweenMgr.Wait(tmWait, ImgActive.Node, () => ImgActive.Node.GetOrAdd<FXSpriteShiny>().Play());

    // Hats make some taller than others.
    static void Show(Image image, Picture? picture)
    {
        image.Picture = picture;
        if (picture is not null) image.Node.MakeRect().SizeDelta = picture.Size;
    }

    void Begin(bool active)
    {
        var shown = active ? ImgActive : ImgInactive;
        shown.Node.Active = true;
        shown.Alpha = active ? 0f : 1f;
    }

    void OnClick()
    {
        // A guest with index 0 doesn't react to a tap.
        if (GetData() is { is_blitz: false, salon_seance_index: > 0 } guest) SalonLobby.Introduce(guest);
    }
}
