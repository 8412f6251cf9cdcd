/// <summary>Somebody comes for the first time. The portrait flies on to those who wait.</summary>
public sealed class SalonNewPers : SalonNews
{
    const float TitleSeconds = 1f, StaySeconds = 2.5f, ShrinkSeconds = 1.2f, InList = .42f;

    Animator text_anim => field ??= Part<Animator>("NewLevel");
    Image pers_img => field ??= Part<Image>("Body/Target");
    string pers_sprite_name = "";
    bool anim_complete;

    public void SetData(string pers_sprite_name) => this.pers_sprite_name = pers_sprite_name;

    protected override bool IsTold => anim_complete;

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

    // It stays where it is seen until the lobby has a place for it, and grows as small as the others there.
    void SendPortrait()
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { } canvas) return;
        var portrait = new Node("Portrait", canvas.Node) { Position = pers_img.Node.Position }.MakeRect();
        pers_img.Node.SetParent(portrait.Node, keepWorld: true);
        tweenMgr.Scale(pers_img.Node, pers_img.Node.LocalScale, pers_img.Node.LocalScale * InList, ShrinkSeconds).SetEase(Easing.Ease.EaseInOutSine);
        wndMgr.CreateSeancePersMove(portrait, portrait.AnchoredPosition.X, portrait.AnchoredPosition.Y, pers_sprite_name);
    }
}
