using Mirelune.Drive;

/// <summary>A level maker in a running development build, with a copy of the content that may be changed.</summary>
sealed class Maker : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly string? film = Environment.GetEnvironmentVariable("MIRELUNE_FILM"); // a folder for pictures of all that is done
    int pictures;

    public Maker(bool developing = true)
    {
        Content = OwnContent.Copy(folder, static part => part != LevelsByHand.Table); // the test starts with an empty list
        Session = new(new() { Seed = 5, SaveFolder = Path.Combine(folder, "save"), Content = Content, Language = "en", Developing = developing }, new GameOptions { Won = 12 });
        Assert.NotNull(Session.Until("map"));
        Session.Frames(30);
    }

    public Session Session { get; }

    public string Content { get; }

    public static GameFieldInfo Field => matchMgr.GetFieldInfo() ?? throw new InvalidOperationException("No level runs.");

    public static Gui? Gui => App.Scene.Lasting.GetBelow<Gui>();

    public void Dispose()
    {
        Session.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    public void OpenEditor()
    {
        Press(Key.L, Key.Control, Key.Shift);
        Assert.NotNull(Session.Until("level"));
        Assert.NotNull(Session.Until(static () => matchMgr.GetEditorState() == GameEditorState.edit));
        Session.Frames(10);
        Shoot("editor");
    }

    public void Press(Key key, params ReadOnlySpan<Key> held)
    {
        Session.Press(key, held);
        Session.Frames(2);
    }

    /// <summary>Clicks a text of the console, or beside it.</summary>
    public void Click(string text, float right = 0f)
    {
        var place = Gui?.Find(text) ?? throw new InvalidOperationException($"The console shows no \"{text}\".");
        Tap(new(place.Center.X + right, App.Screen.Height - place.Center.Y));
        Shoot(text);
    }

    /// <summary>Writes into the field that the last click has chosen, in place of what was there.</summary>
    public void Write(string text)
    {
        Press(Key.A, Key.Control);
        Session.Type(text);
        Session.Frames(2);
    }

    /// <summary>Drags from one place of the field to another; the same place twice is a tap.</summary>
    public void Drag(Vector2 from, Vector2 to, params ReadOnlySpan<Key> held)
    {
        foreach (var key in held) App.Input.Feed(key, down: true);
        Session.Frames(1);
        Feed(TouchPhase.Began, ToPixel(from));
        for (var step = 1; step <= 8 && from != to; step++) Feed(TouchPhase.Moved, ToPixel(Vector2.Lerp(from, to, step / 8f)));
        Feed(TouchPhase.Ended, ToPixel(to));
        foreach (var key in held) App.Input.Feed(key, down: false);
        Session.Frames(2);
        Shoot("drag");
    }

    /// <summary>Taps a part of the game's own interface, by its path in the scene.</summary>
    public void TapPart(string path, int? child = null)
    {
        var node = App.Scene.Find(path) ?? throw new InvalidOperationException($"There is no {path}.");
        if (child is { } index) node = node.Child(index);
        var camera = Camera.Of(node) ?? throw new InvalidOperationException($"Nobody sees {path}.");
        Tap(camera.WorldToScreen(node.ToWorld(node.Rect?.Local.Center ?? default)));
        Shoot(node.Name);
    }

    public void ClickSecond(Vector2 place)
    {
        App.Input.FeedMouse(ToPixel(place));
        App.Input.FeedSecond(true);
        Session.Frames(2);
        App.Input.FeedSecond(false);
        Session.Frames(5);
        App.Input.FeedMouse(null);
    }

    /// <summary>Two fingers side by side, from one distance to another.</summary>
    public void MoveFingers(float from, float to)
    {
        foreach (var (phase, way) in ((TouchPhase, float)[])[(TouchPhase.Began, from), (TouchPhase.Moved, to), (TouchPhase.Ended, to)])
        {
            App.Input.Feed(0, phase, new(100f, 400f));
            App.Input.Feed(1, phase, new(100f + way, 400f));
            Session.Frames();
        }
        Session.Frames(2);
    }

    public void Tap(Vector2 pixel)
    {
        Feed(TouchPhase.Began, pixel);
        Feed(TouchPhase.Ended, pixel);
        Session.Frames(2);
    }

    public void Shoot(string name)
    {
        if (film is null) return;
        Directory.CreateDirectory(film);
        using var shot = Session.Shoot();
        shot.Save(Path.Combine(film, $"{++pictures:000} {string.Concat(name.Split(Path.GetInvalidFileNameChars()))}.png"));
    }

    void Feed(TouchPhase phase, Vector2 pixel)
    {
        App.Input.Feed(0, phase, pixel);
        Session.Frames();
    }

    static Vector2 ToPixel(Vector2 place)
    {
        var (field, camera) = (matchMgr.GetGameStart()?.fieldtr, matchMgr.GetGameStart()?.guicamera);
        return camera?.WorldToScreen(field?.ToWorld(place) ?? default) ?? default;
    }
}
