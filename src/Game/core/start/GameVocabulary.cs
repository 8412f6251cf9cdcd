using Assets.Scripts.BezierCurvedParticlesFlow;

/// <summary>The behaviours of the game that templates may put on their nodes.</summary>
public static class GameVocabulary
{
    static bool registered;

    public static void Register()
    {
        App.Words.Find = LocalizationUtility.Get;
        if (registered) return;
        registered = true;
        Template.Register<Camera>();
        Template.Register<RootCanvas>();
        Template.Register<Splash>();
        Template.Register<Main>();
        Template.Register<BaseButton>();
        Template.Shorten("click", nameof(BaseButton), nameof(BaseButton.clickActionType));
        Template.Shorten("calls", nameof(BaseButton), nameof(BaseButton.messName));
        Template.Register<BasePlayerItemText>();
        Template.Register<EditorMenu>();
        Template.Register<PanelTween>();
        Template.Register<WindowFit>();
        Template.Register<Korva.WrapContent.WrapScroll>();
        Template.Register<Korva.WrapContent.GridIndex>();
        Template.Register<AnimationHelper>();
        Template.Register<AnimationPlay>();
        Template.Register<ClickWwiseEvent>();
        Template.Register<FXSpriteShiny>();
        Template.Register<TweenPosHelp>();
        Template.Register<TweenRotateHelp>();
        Template.Register<TweenScaleHelp>();
        Template.Register<ParticlesAnimatedBezierFlowController>();
        Template.Register<BezierCurvePointInformer>();
    }
}
