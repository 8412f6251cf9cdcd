using System.Numerics;
using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>An empty run of the stage with the interface's canvas and, behind it, a darkened place of the map.</summary>
sealed class GalleryStage : IDisposable
{
    const int Frames = 40;                                  // until springs have come to rest

    const int FilmPictures = 12, BehindCards = -10;

    readonly Loop loop;
    readonly Node canvas;
    readonly GalleryOptions options;

    public GalleryStage(GalleryOptions options)
    {
        this.options = options;
        var top = Repository.Root;
        loop = Loop.Start(new()
        {
            Headless = true, Developing = true, Seed = 1, Width = options.Width, Height = options.Height, Language = options.Language.ToLowerInvariant(),
            Content = Path.Combine(top, "To_Resources"), Baked = Path.Combine(top, "baked"), SaveFolder = Path.Combine(Path.GetTempPath(), "mirelune-gallery"),
        });
        GameCulture.MakeDefault();
        GameVocabulary.Register();
        WorldModelLocator.InitModelInstance<EventMgr>(new()); // buttons and texts listen and sound as soon as they are there
        WorldModelLocator.InitModelInstance<SoundMgr>(new());
        WorldModelLocator.InitModelInstance<VibrationMgr>(new());
        if (App.Resources.Text(LocalizationUtility.GetLoadPath()) is { } texts) LocalizationUtility.GetSingleLangDictonary(options.Language, texts);

        var view = new Vector2(options.Width, options.Height) / App.Screen.Unit;
        var camera = new Node("Camera2d", App.Scene.Root).Add<Camera>();
        camera.Size = view.Y / 2f;
        canvas = new Node("Canvas", camera.Node);
        canvas.MakeRect().Size = view;
        canvas.Add<Canvas>();
        camera.Sees.Add(canvas);
    }

    /// <summary>A new copy of the template: windows and their parts on the canvas, what belongs to the field at its smaller scale.</summary>
    public Node Show(string template)
    {
        var onField = template.StartsWith("Field/", StringComparison.Ordinal);
        if (onField) canvas.GetOrAdd<Canvas>().Order = BehindCards;
        var (room, darkness) = RoomOf(Path.GetFileName(template));
        if (onField) Backdrop($"Loc{options.Place:00}/Loc{options.Place:00}_BackCore", 0f);
        else Backdrop(room ?? $"Loc{options.Place:00}/Loc{options.Place:00}_BackMeta", darkness);
        var parent = new Node(onField ? "Field" : "Window", canvas);
        if (onField) parent.LocalScale = new(1.25f, 1.25f, 1f);
        else parent.MakeRect().Fill();
        parent.Active = false;
        var shown = App.Resources.Template(template)?.Create(parent);
        foreach (var count in parent.All<BasePlayerItemText>()) count.Enabled = false; // there is no player whose things they count
        parent.Active = true;
        if (template.StartsWith("Windows/Prefabs/", StringComparison.Ordinal)) shown?.GetOrAdd<WindowFit>();
        return shown ?? throw new UsageException($"No template at \"{template}\".");
    }

    public void Save(string file)
    {
        for (var i = 0; i < Frames; i++) loop.Frame(1f / 60f);
        using var shot = loop.Shoot();
        shot.Save(file);
    }

    /// <summary>Pictures at even steps of time, each with its second in its name.</summary>
    public List<string> Film(string file)
    {
        List<string> pictures = [];
        var each = Math.Max(1, (int)MathF.Round(options.Film * 60f / FilmPictures));
        for (var frame = 1; frame <= each * FilmPictures; frame++)
        {
            loop.Frame(1f / 60f);
            if (frame % each != 0) continue;
            pictures.Add($"{file}-{frame / 60f:0.00}.png");
            using var shot = loop.Shoot();
            shot.Save(pictures[^1]);
        }
        return pictures;
    }

    public void Dispose() => App.Scene.Close();

    // Most windows open over the map, darkened; some belong to a room, and panels leave their place its light.
    static (string? Picture, float Darkness) RoomOf(string window) => window switch
    {
        "MainPanel" or "GameConsole" => (null, 0f),
        "SalonLobby" => ("SalonWall/SalonWall", 0f),
        "SalonOpen" => (null, .72f),
        "TLE_Lobby" or "TLE_Levels" => ("TLE1/TLE1_Back1", 0f),
        "TLE_Talisman" => ("TLE1/TLE1_Back1", .72f),
        "CollectionTarot" => ("Workshop/Workshop", .34f),
        "SlotMachineGame" => ("SlotMachineBack/SlotMachineBack", 0f),
        _ when window.StartsWith("Salon", StringComparison.Ordinal) => ("SalonWall/SalonWall", .72f),
        _ => (null, .72f),
    };

    void Backdrop(string picture, float darkness)
    {
        var place = new Node("Place", canvas).Add<Image>();
        place.Picture = App.Resources.Picture(picture);
        var size = canvas.Rect?.Size ?? default;
        place.Node.MakeRect().Size = new Vector2(4096f, 2048f) * MathF.Max(size.Y / 2048f, size.X / 4096f);
        var dark = new Node("Dark", canvas).Add<Image>();
        dark.Color = new(8 / 255f, 5 / 255f, 32 / 255f, darkness);
        dark.Node.MakeRect().Fill();
    }
}
