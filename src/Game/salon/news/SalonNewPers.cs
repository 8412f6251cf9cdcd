/// <summary>Somebody comes for the first time. The portrait then flies to the list of those who wait.</summary>
public sealed class SalonNewPers : SalonNews
{
    const float TitleSeconds = 1f, StaySeconds = 2.5f, ShrinkSeconds = 1.2f, InList = .42f;

    Animator TextAnim => field ??= Part<Animator>("NewLevel");
    Image PersImg => field ??= Part<Image>("Body/Target");
    string persSpriteName = "";
    bool animComplete;

    public void SetData(string persSpriteName) => this.persSpriteName = persSpriteName;

    protected override bool IsTold => animComplete;

    public override void Init(bool fistTime)
    {
        if (fistTime) PersImg.Picture = GetSalonSprite(persSpriteName);
    }

    protected override void OnAfterActive()
    {
        TextAnim.SetTrigger("Fade");
        tweenMgr.Wait(TitleSeconds, Node, () => TextAnim.SetTrigger("Unfade"));
        tweenMgr.Wait(StaySeconds, Node, () =>
        {
            animComplete = true;
            SendPortrait();
            CloseWindow();
        });
    }

    // The portrait stays where it is until the lobby has a place for it, and shrinks to the size of the others there.
    void SendPortrait()
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { } canvas) return;
        var portrait = new Node("Portrait", canvas.Node) { Position = PersImg.Node.Position }.MakeRect();
        var small = PersImg.Node.LocalScale * InList * (wndMgr.GetWindowObj<SalonLobby>()?.QueueSize ?? 1f);
        PersImg.Node.SetParent(portrait.Node, keepWorld: true);
        tweenMgr.Scale(PersImg.Node, PersImg.Node.LocalScale, small, ShrinkSeconds).SetEase(Easing.Ease.EaseInOutSine);
        wndMgr.CreateSeancePersMove(portrait, portrait.AnchoredPosition.X, portrait.AnchoredPosition.Y, persSpriteName);
    }
}
