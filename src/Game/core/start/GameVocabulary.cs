/*
 * Connects the game to the stage: Register hands over the text lookup and the sound names, then
 * makes the behaviour types known to Template. GameScenes.Start calls it before it loads the
 * splash scene, because scenes are created from templates, which may name these types. The two
 * hand-overs are repeated at each call, the registrations are not.
 */
using Assets.Scripts.BezierCurvedParticlesFlow;

/// <summary>What the stage is told of the game: its texts, the names of its sounds, and the behaviours that templates may put on their nodes.</summary>
public static class GameVocabulary
{
    static bool registered;

    public static void Register()
    {
        App.Words.Find = LocalizationUtility.Get;
        App.SoundNames = SoundStates.Followed;
        // The flag is static and nothing resets it, so a second start in the same process ends
        // here, with lookup and sound names set again.
        if (registered) return;
        registered = true;
        Template.Register<Camera>();
        Template.Register<RootCanvas>();
        Template.Register<Splash>();
        Template.Register<Main>();
        Template.Register<BaseButton>();
        // Ties the template word "click" to clickActionType of BaseButton, and "calls" to its
        // messName; nameof makes both follow a rename.
        Template.Shorten("click", nameof(BaseButton), nameof(BaseButton.clickActionType));
        Template.Shorten("calls", nameof(BaseButton), nameof(BaseButton.messName));
        Template.Register<BasePlayerItemText>();
        Template.Register<EditorMenu>();
        Template.Register<EditTipsPanel>();
        Template.Register<TipsEditorList>();
        Template.Register<PanelTween>();
        Template.Register<WindowFit>();
        Template.Register<Upright>();
        Template.Register<Backdrop>();
        Template.Register<Korva.WrapContent.WrapScroll>();
        Template.Register<Korva.WrapContent.GridIndex>();
        Template.Register<StageProgressWrapContent>();
        Template.Register<TopListItem>();
        Template.Register<Korva.WrapContent.ListBar>();
        Template.Register<SalonProgressWrapContent>();
        Template.Register<SalonProgressNoteWrapContent>();
        Template.Register<MainSalonWrapContent>();
        Template.Register<SalonWrapItem>();
        Template.Register<AnimationHelper>();
        Template.Register<AnimationPlay>();
        Template.Register<ClickWwiseEvent>();
        Template.Register<FXSpriteShiny>();
        Template.Register<WaterExtTime>();
        Template.Register<TweenPosHelp>();
        Template.Register<TweenRotateHelp>();
        Template.Register<TweenScaleHelp>();
        Template.Register<ParticlesAnimatedBezierFlowController>();
        Template.Register<BezierCurvePointInformer>();
    }
}
