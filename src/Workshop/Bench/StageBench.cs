using System.Diagnostics;
using AIMGUI;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Measures what drawing costs, and compares it with what it may cost.</summary>
static class StageBench
{
    const int Frames = 300;

    public static int Run(string[] words)
    {
        if (words is not []) throw new UsageException("bench stage takes no arguments.");

        var loop = Loop.Start(new() { Headless = true });
        Table(60);
        Step(loop);
        Line("first picture since the program's start", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds, 1000, "ms");
        Line("60 cards that all move, place and text without a graphics card, 1280 x 800", Median(loop, cost => cost.Whole), 12, "ms");
        Line("allocated in such a frame", Allocated(loop), 0, "bytes");

        LongList();

        loop = Loop.Start(new());
        using var window = Window.Open(loop, "Bench");
        if (window is null)
        {
            Console.WriteLine("No display: the window was not measured. Try it under xvfb-run.");
            return 0;
        }
        Sparks(3000);
        Step(loop);
        // without a graphics card this includes all the painting
        Line("3,000 turning, tinted sprites: our own time", Median(loop, cost => cost.Own), window.HasGraphicsCard ? .5 : 25, "ms");
        Line("allocated in such a frame", Allocated(loop), 0, "bytes");
        Console.WriteLine($"{loop.Cost.Quads} quads in {loop.Cost.Calls} calls, {loop.Cost.Whole.TotalMilliseconds:0.0} ms with the driver");
        return 0;
    }

    // A table of the developers' console, in motion: nothing of it can be kept from the frame before.
    static void LongList()
    {
        var loop = Loop.Start(new() { Headless = true });
        var console = AIMGUIManager.Instance;
        var box = console.AddWindow<AIMGUICustomDataBox>();
        box.SetColumns([new("Level", 100f), new("Type", 300f), new("Cards", 300f)]);
        for (var row = 0; row < 1000; row++) box.AddData([new($"{row}"), new($"ice_plus_{row % 7}"), new("curtain, ♥ and ♠")]);
        box.enabled = true;
        App.Input.FeedMouse(new(640, 400));
        var times = new double[Frames];
        for (var i = -60; i < Frames; i++) // the first ones compile the code
        {
            App.Input.FeedWheel(-1f);
            var before = Environment.CpuUsage.TotalTime; // of all cores, so it doesn't depend on what else the machine is doing
            Step(loop);
            if (i >= 0) times[i] = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        }
        Array.Sort(times);
        Line("a list of 1,000 rows that scrolls, without a graphics card: 99 of 100 frames, all cores", times[Frames * 99 / 100], 12, "ms");
    }

    static void Step(Loop loop)
    {
        loop.Frame(1 / 60f);
        loop.Draw();
    }

    static double Median(Loop loop, Func<DrawCost, TimeSpan> of)
    {
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            Step(loop);
            times[i] = of(loop.Cost).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[Frames / 2];
    }

    static long Allocated(Loop loop)
    {
        var before = GC.GetTotalAllocatedBytes(precise: true);
        for (var i = 0; i < Frames; i++) Step(loop);
        return (GC.GetTotalAllocatedBytes(precise: true) - before) / Frames;
    }

    static void Line(string what, double value, double most, string unit) =>
        Console.WriteLine($"{(value <= most ? "ok  " : "OVER")} {what}: {value:0.##} {unit}, at most {most:0.##}");

    static Node Field()
    {
        var camera = new Node("Camera2d", App.Scene.Root).Add<Camera>();
        camera.Sees.Add(camera.Node);
        return new("FieldMain", camera.Node) { LocalScale = new(2f * camera.Size / 1300f) };
    }

    static void Show(Node parent, string picture, int order) =>
        new Node(picture, parent).Add(new Sprite { Picture = App.Resources.Picture(picture), Order = order });

    static void Table(int cards)
    {
        var field = Field();
        Show(new("Place", field) { LocalScale = new(.8f) }, "Loc01/Loc01_BackCore", -1);
        for (var i = 0; i < cards; i++)
        {
            var card = new Node("Card", field)
            {
                LocalPosition = new(-900 + i % 15 * 128, 450 - i / 15 * 220, 0f),
                LocalAngle = i % 7 - 3, LocalScale = new(.8f),
            };
            Show(card, "AtlasField/CardShadow", i * 5);
            Show(card, "AtlasField/CardOpen", i * 5 + 1);
            Show(card, $"AtlasField/Suit{i % 4 + 1}", i * 5 + 2);
            Show(card, $"AtlasField/CardNumberR_{i % 13 + 2}", i * 5 + 3);
            card.Add(new Spin { Speed = i % 2 == 0 ? .2f : -.2f }); // what stands still is not painted again
        }
        for (var i = 0; i < 8; i++)
        {
            var text = new Node("Text", field) { LocalPosition = new(-800 + i * 230, -560, 0f) };
            text.MakeRect().Size = new(220, 60);
            text.Add<Canvas>();
            text.Add(new Label { Text = $"{i * 1234}" });
        }
    }

    static void Sparks(int count)
    {
        var field = Field();
        var random = new Random(1);
        for (var i = 0; i < count; i++)
        {
            var node = new Node("Spark", field) { LocalPosition = new(random.Next(-1000, 1000), random.Next(-600, 600), 0f), LocalScale = new(.2f) };
            node.Add(new Sprite { Picture = App.Resources.Picture("AtlasField/Coins"), Order = i % 40 * 5, Color = new(1f, random.NextSingle(), .5f, .8f) });
            node.Add(new Spin());
        }
    }

    sealed class Spin : Behaviour, IUpdate
    {
        /// <summary>Degrees a frame.</summary>
        public float Speed { get; init; } = 3f;

        public void Update() => Node.LocalAngle += Speed;
    }
}
