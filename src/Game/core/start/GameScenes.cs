/// <summary>The game's scenes and its start.</summary>
public static class GameScenes
{
    public const string Splash = "Splash", Main = "MainScene";

    /// <summary>Starts the game in a run that has just begun.</summary>
    public static void Start()
    {
        GameVocabulary.Register();
        new Node(nameof(StartGuard), App.Scene.Lasting).Add<StartGuard>();
        Load(Splash);
    }

    public static Node? Load(string name) => App.Resources.Template("Scenes/" + name)?.Create(App.Scene.Root);
}
