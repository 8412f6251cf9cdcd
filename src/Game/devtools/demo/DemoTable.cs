/// <summary>A few cards on a table, to try the stage with one's own hands. No game is played here.</summary>
public sealed class DemoTable : Mirelune.Drive.IGameView
{
    const int Cards = 9;

    readonly Node table;
    readonly Figure? cat;
    bool music;

    public DemoTable()
    {
        var camera = new Node("Camera2d", App.Scene.Root).Add<Camera>();
        var canvas = new Node("Canvas", App.Scene.Root);
        canvas.Add<Canvas>();
        camera.Sees.Add(canvas);
        canvas.Add<ScreenFit>();

        if (App.Resources.Text(LocalizationUtility.GetLoadPath()) is { } texts)
            LocalizationUtility.GetSingleLangDictonary(App.Device.Language.ToUpperInvariant(), texts);
        table = App.Resources.Template("Demo/Table")?.Create(canvas) ?? canvas;
        cat = table.Find("Cat")?.Get<Figure>();
        Say("Title", "title");
        Say("Speech", "tips003");
        Say("Music", "ui_options_music");
        Say("Deal", "ui_download_retry");
        table.Part<Button>("Deal").Clicked += Deal;
        table.Part<Button>("Music").Clicked += SwitchMusic;
        Deal();
    }

    public string Screen => "table";

    public bool IsStill => table.All<DemoCard>(inactive: false).TrueForAll(static card => card.IsStill);

    void Say(string part, string key) => table.Part<Label>(part + "/Text").Text = LocalizationUtility.Get(key);

    void Deal()
    {
        var cards = table.Part("Cards");
        while (cards.ChildCount > 0) cards.Child(0).Destroy();
        for (var i = 0; i < Cards; i++)
        {
            if (App.Resources.Template("Demo/Card")?.Create(cards) is not { } card) return;
            card.Name = $"Card{i + 1}";
            card.LocalPosition = new((i - (Cards - 1) / 2f) * 235f, 60f - MathF.Abs(i - (Cards - 1) / 2f) * 24f, 0f);
            card.LocalAngle = ((Cards - 1) / 2f - i) * 3f;
            card.Add<DemoCard>().Become(rank: App.Random.Next(2, 15), suit: App.Random.Next(1, 5));
        }
        cat?.SetAnimation(0, "Cheer", loop: false);
        cat?.AddAnimation(0, "Idle", loop: true, delay: 0f);
        App.Sound.Post("cards_reveal");
    }

    void SwitchMusic()
    {
        music = !music;
        App.Sound.Post(music ? "music_state_lobby" : "music_stop");
        if (music) App.Sound.Post("music");
    }
}
