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

    Image img_active => field ??= Node.Part<Image>("PersActive");
    Image img_inactive => field ??= Node.Part<Image>("PersInactive");
    Image img_shadow => field ??= Node.Part<Image>("Shadow");
    SalonLobbyPersInfo? data;

    public SalonLobbyPersInfo GetData() => data ?? throw new InvalidOperationException("The portrait shows nobody yet.");

    public void SetData(SalonLobbyPersInfo data)
    {
        this.data = data;
        Show(img_active, data.sprite_active);
        Show(img_inactive, data.sprite_inactive);
        Show(img_shadow, data.sprite_shadow);
        img_active.Node.Active = data.is_blitz || data.is_active;
        img_inactive.Node.Active = !img_active.Node.Active;
        img_shadow.Node.Active = !data.is_blitz;
        Node.Get<BaseButton>()?.SetCallback(OnClick);
    }

    /// <summary>The turn comes, or has to wait again.</summary>
    public void SetActive(bool active, float tm_wait)
    {
        data = GetData() with { is_active = active };
        if (data.is_blitz) return;
        Begin(active);
        tweenMgr.UIAlpha(img_active, img_active.Alpha, active ? 1f : 0f, TurnSeconds, checkobj: true).SetDelay(tm_wait)
            .OnComplete(Node, () => (active ? img_inactive : img_active).Node.Active = false);
    }

    public void Hide()
    {
        if (GetData() is { is_blitz: false } guest) (guest.is_active ? img_active : img_inactive).Alpha = 0f;
    }

    public void Show(float tm_wait)
    {
        if (GetData() is not { is_blitz: false } guest) return;
        Begin(guest.is_active);
        if (guest.is_active) tweenMgr.UIAlpha(img_active, 0f, 1f, TurnSeconds, checkobj: true).SetDelay(tm_wait);
    }

    public void Shine(float tm_wait) =>
        tweenMgr.Wait(tm_wait, img_active.Node, () => img_active.Node.GetOrAdd<FXSpriteShiny>().Play());

    // Hats make some taller than others.
    static void Show(Image image, Picture? picture)
    {
        image.Picture = picture;
        if (picture is not null) image.Node.MakeRect().SizeDelta = picture.Size;
    }

    void Begin(bool active)
    {
        var shown = active ? img_active : img_inactive;
        shown.Node.Active = true;
        shown.Alpha = active ? 0f : 1f;
    }

    void OnClick()
    {
        if (GetData() is { is_blitz: false, salon_seance_index: > 0 } guest) SalonLobby.Introduce(guest);
    }
}
