/// <summary>Something new for the room: the player pushes it into its place.</summary>
public sealed class SalonNewDecor : SalonNews
{
    const float TitleSeconds = 1f, HandSeconds = 1.5f;
    const float FarEnough = .8f, SlideSeconds = .15f;

    Animator anim => field ??= Part<Animator>("Body/HandAnim");
    Animator text_anim => field ??= Part<Animator>("NewLevel");
    Slider slider => field ??= Part<Slider>("Body/Slider");
    string back_sprite_name = "";
    bool placed, is_slide_sound;

    public void SetData(string back_sprite_name) => this.back_sprite_name = back_sprite_name;

    protected override bool IsTold => placed;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part<Image>("Body/Slider/Handle/Decor").Picture = GetSalonSprite(back_sprite_name);
        Part<Image>("Body/Target").Picture = GetSalonSprite(back_sprite_name + "_light");
        slider.Interactable = false;
        slider.Changed += _ => PlaySlide();
        slider.Released += OnSlideComplete;
    }

    protected override void OnAfterActive()
    {
        text_anim.SetTrigger("Fade");
        soundMgr.SendWwiseEvent(WwiseName.new_object, TitleSeconds, 0f);
        tweenMgr.Wait(TitleSeconds, Node, () => text_anim.SetTrigger("Unfade"));
        tweenMgr.Wait(HandSeconds, Node, () =>
        {
            anim.SetTrigger("Move");
            slider.Interactable = true;
        });
    }

    /// <summary>Let go near its place it slides in; from farther away it goes back, and the player may try again.</summary>
    public void OnSlideComplete(float val)
    {
        if (!slider.Interactable) return;
        slider.Interactable = false;
        var there = val >= FarEnough;
        tweenMgr.Slider(slider, val, there ? 1f : 0f, SlideSeconds, checkobj: true).OnComplete(Node, () =>
        {
            (placed, slider.Interactable, is_slide_sound) = (there, !there, false);
            if (!there) return;
            soundMgr.SendWwiseEvent(WwiseName.objects_stop);
            CloseWindow();
        });
    }

    void PlaySlide()
    {
        if (is_slide_sound) return;
        is_slide_sound = true;
        soundMgr.SendWwiseEvent(WwiseName.objects_start);
    }
}
