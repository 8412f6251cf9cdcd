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
        canvas.Add(new RootCanvas { Camera = camera });

        // The texts have to be loaded before Write looks them up; without a text file this step is
        // left out.
        if (App.Resources.Text(LocalizationUtility.GetLoadPath()) is { } texts)
            LocalizationUtility.GetSingleLangDictonary(App.Device.Language.ToUpperInvariant(), texts);
        // Without the template the canvas itself serves as the table.
        table = App.Resources.Template("Demo/Table")?.Create(canvas) ?? canvas;
        cat = table.Find("Cat")?.Get<Figure>();
        Write(table);
        table.Part<Button>("Deal").Clicked += Deal;
        table.Part<Button>("Music").Clicked += SwitchMusic;
        Deal();
    }

    public string Screen => "table";

    /// <summary>
    /// Only active cards are asked, and a table without cards counts as still.
    /// </summary>
    public bool IsStill => table.All<DemoCard>(inactive: false).TrueForAll(static card => card.IsStill);

    /// <summary>
    /// Works on a table made elsewhere: no buttons are wired. Every third card, at sibling index 1,
    /// 4 and 7, is told to turn, and its own Update then does the turning.
    /// </summary>
    [Sample("Demo/Table")]
    public static void Show(Node table)
    {
        Write(table);
        LayOut(table.Part("Cards"));
        foreach (var card in table.All<DemoCard>())
            if (card.Node.SiblingIndex % 3 == 1) card.TurnOver();
    }

    static void Write(Node table)
    {
        foreach (var (part, key) in (ReadOnlySpan<(string, string)>)
            [("Title", "title"), ("Speech", "tips003"), ("Music", "ui_options_music"), ("Deal", "ui_download_retry")])
            table.Part<Label>(part + "/Text").Text = LocalizationUtility.Get(key);
    }

    /// <summary>
    /// Empties the node first, so it can be called again for a new deal. The loop relies on Destroy
    /// lowering ChildCount at once.
    /// </summary>
    static void LayOut(Node cards)
    {
        while (cards.ChildCount > 0) cards.Child(0).Destroy();
        for (var i = 0; i < Cards; i++)
        {
            if (App.Resources.Template("Demo/Card")?.Create(cards) is not { } card) return;
            card.Name = $"Card{i + 1}";
            // The middle card, i = 4, stands at (0, 60) and upright; the first at (-940, -36) with
            // angle 12, the last at (940, -36) with angle -12, which makes a fan.
            card.LocalPosition = new((i - (Cards - 1) / 2f) * 235f, 60f - MathF.Abs(i - (Cards - 1) / 2f) * 24f, 0f);
            card.LocalAngle = ((Cards - 1) / 2f - i) * 3f;
            // The upper bounds are exclusive: ranks go from 2 to 14 and suits from 1 to 4.
            card.Add<DemoCard>().Become(rank: App.Random.Next(2, 15), suit: App.Random.Next(1, 5));
        }
    }

    void Deal()
    {
        LayOut(table.Part("Cards"));
        cat?.SetAnimation(0, "Cheer", loop: false);
        // Queued on the same track 0, so the cat idles once its cheer is over.
        cat?.AddAnimation(0, "Idle", loop: true, delay: 0f);
        App.Sound.Post("cards_reveal");
    }

    void SwitchMusic()
    {
        music = !music;
        // The first click posts "music_state_lobby" and then "music", the second only
        // "music_stop".
        App.Sound.Post(music ? "music_state_lobby" : "music_stop");
        if (music) App.Sound.Post("music");
    }
}
