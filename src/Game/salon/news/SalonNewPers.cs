/// <summary>Somebody comes for the first time. The portrait flies on to those who wait.</summary>
public sealed class SalonNewPers : SalonNews
{
    const float TitleSeconds = 1f, StaySeconds = 2.5f;

    Animator text_anim => field ??= Part<Animator>("NewLevel");
    Image pers_img => field ??= Part<Image>("Body/Target");
    string pers_sprite_name = "";
    bool anim_complete;

    public void SetData(string pers_sprite_name) => this.pers_sprite_name = pers_sprite_name;

    public override bool BeforeCloseCheck() => anim_complete;

    public override void Init(bool fistTime)
    {
        if (fistTime) pers_img.Picture = GetSalonSprite(pers_sprite_name);
    }

    protected override void OnAfterActive()
    {
        text_anim.SetTrigger("Fade");
        tweenMgr.Wait(TitleSeconds, Node, () => text_anim.SetTrigger("Unfade"));
        tweenMgr.Wait(StaySeconds, Node, () =>
        {
            anim_complete = true;
            SendPortrait();
            CloseWindow();
        });
    }

    // It stays where it is seen until the lobby has a place for it.
    void SendPortrait()
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { } canvas) return;
        var portrait = pers_img.Node;
        portrait.SetParent(canvas.Node, keepWorld: true);
        var place = portrait.MakeRect().AnchoredPosition;
        wndMgr.CreateSeancePersMove(portrait.MakeRect(), place.X, place.Y, pers_sprite_name);
    }
}
