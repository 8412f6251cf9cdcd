/// <summary>Something new for the room: the player pushes it into its place.</summary>
public sealed class SalonNewDecor : SalonNews
{
    const float TitleSeconds = 1f, HandSeconds = 1.5f;
    const float FarEnough = .8f, SlideSeconds = .15f;
    const float Zoom = 1.5f;

    Animator Anim => field ??= Part<Animator>("Body/HandAnim");
    Animator TextAnim => field ??= Part<Animator>("NewLevel");
    Slider Slider => field ??= Part<Slider>("Body/Slider");
    string backSpriteName = "";
    /// <summary>
    /// isSlideSound is set by the first movement and cleared when the piece has settled, so one
    /// pull sends the start event once.
    /// </summary>
    bool placed, isSlideSound;

    public void SetData(string backSpriteName) => this.backSpriteName = backSpriteName;

    protected override bool IsTold => placed;

    public override void Init(bool fistTime)
    {
        // The handlers are attached on the first Init only; a second time would make each release
        // count twice.
        if (!fistTime) return;
        Show("Body/Slider/Handle/Decor", backSpriteName);
        Show("Body/Target", backSpriteName + "_light");
        Slider.Interactable = false;
        Slider.Changed += _ => PlaySlide();
        Slider.Released += OnSlideComplete;
    }

    // Both at one scale, so that the piece fits into its place.
    void Show(string part, string name)
    {
        var image = Part<Image>(part);
        image.Picture = GetSalonSprite(name);
        // The product is taken before ??, so a missing picture makes it null and the size becomes
        // zero.
        image.Node.MakeRect().Size = Zoom * image.Picture?.Size ?? Vector2.Zero;
    }

    protected override void OnAfterActive()
    {
        TextAnim.SetTrigger("Fade");
        soundMgr.SendWwiseEvent(WwiseName.new_object, TitleSeconds, 0f);
        tweenMgr.Wait(TitleSeconds, Node, () => TextAnim.SetTrigger("Unfade"));
        // The slider is unlocked together with the hand at 1.5 s, half a second after the title is
        // told to fade away.
        tweenMgr.Wait(HandSeconds, Node, () =>
        {
            Anim.SetTrigger("Move");
            Slider.Interactable = true;
        });
    }

    /// <summary>Let go near its place it slides in; from farther away it goes back, and the player may try again.</summary>
    public void OnSlideComplete(float val)
    {
        // A release while the piece is still settling is ignored, because the slider is locked
        // until that tween ends.
        if (!Slider.Interactable) return;
        Slider.Interactable = false;
        // Let go at .85, it slides on to 1 and the window closes; let go at .6, it returns to 0
        // and can be pulled again. placed is set before CloseWindow, since BeforeCloseCheck asks
        // for it through IsTold.
        var there = val >= FarEnough;
        tweenMgr.Slider(Slider, val, there ? 1f : 0f, SlideSeconds, checkObj: true).OnComplete(Node, () =>
        {
            (placed, Slider.Interactable, isSlideSound) = (there, !there, false);
            if (!there) return;
            soundMgr.SendWwiseEvent(WwiseName.objects_stop);
            CloseWindow();
        });
    }

    void PlaySlide()
    {
        if (isSlideSound) return;
        isSlideSound = true;
        soundMgr.SendWwiseEvent(WwiseName.objects_start);
    }
}
