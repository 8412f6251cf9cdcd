/*
 * Checks the scene tree: places that are kept or changed with a new parent, rectangles hung on the
 * edges of another, and the order in which a behaviour hears about its life. Clockwork writes down
 * its calls in Heard, and two tests compare that list with the full expected order. Broken throws
 * from its own calls, to show that the parts beside it still get all of theirs. Calls such as
 * start and update need a frame of the loop.
 */
using Mirelune.Stage;

public sealed class NodeTests
{
    readonly Loop loop = Loop.Start(new() { Headless = true });

    [Fact]
    public void Moving_to_another_parent_can_keep_the_place_in_the_world()
    {
        var table = new Node("Table", App.Scene.Root) { LocalPosition = new(100, 50, 0), LocalScale = new(2, 2, 1), LocalAngle = 90 };
        var card = new Node("Card", table) { LocalPosition = new(10, 0, 0) };
        // The table doubles 10 to 20 and its quarter turn points that upwards: 100, 50 + 20.
        Near(new(100, 70), card.Position);

        var hand = new Node("Hand", App.Scene.Root) { LocalPosition = new(-30, 0, 0) };
        card.SetParent(hand, keepWorld: true);
        Near(new(100, 70), card.Position);
        // The hand stands at -30 without turn or scale, so the card is 130 from it and has to take
        // over the table's angle and scale itself.
        Near(new(130, 70), card.LocalPosition);
        Assert.Equal(90, card.LocalAngle, 3);
        Assert.Equal(2, card.LocalScale.X, 3);

        card.SetParent(table, keepWorld: false);
        // Without keepWorld the local numbers stay as they are and the place in the world changes.
        Near(new(130, 70), card.LocalPosition);
    }

    [Fact]
    public void Rectangles_follow_the_edges_they_hang_on()
    {
        var canvas = new Node("Canvas", App.Scene.Root).MakeRect();
        canvas.Size = new(2600, 1625);
        // Anchored to the whole top edge: the width is the canvas less 100 at both ends, and the
        // height runs from 120 to 20 below the top.
        var bar = new Node("Bar", canvas.Node).MakeRect();
        (bar.AnchorMin, bar.AnchorMax) = (new(0, 1), new(1, 1));
        (bar.OffsetMin, bar.OffsetMax) = (new(100, -120), new(-100, -20));
        Assert.Equal(new Area(-1200, -50, 2400, 100), bar.Local);
        // The canvas's top is at 812.5, and the middle of the bar is 70 below it.
        Near(new(0, 742.5f), bar.Node.Position);

        canvas.Size = new(3000, 1625);
        Assert.Equal(2800, bar.Width);
        // The bar now reaches from -1400 to 1400. Its left edge belongs to it and its right edge
        // does not, so two bars side by side never share a point.
        Assert.True(bar.ContainsWorld(new(-1400, 750)));
        Assert.False(bar.ContainsWorld(new(1400, 750)));
    }

    sealed class Clockwork : Behaviour, IUpdate
    {
        public List<string> Heard { get; } = [];

        protected override void OnCreate() => Heard.Add("create");
        protected override void OnStart() => Heard.Add("start");
        protected override void OnEnable() => Heard.Add("on");
        protected override void OnDisable() => Heard.Add("off");
        protected override void OnDestroy() => Heard.Add("end");
        public void Update() => Heard.Add("update");
    }

    [Fact]
    public void A_behaviour_lives_with_its_node()
    {
        var window = new Node("Window", App.Scene.Root) { Active = false };
        var part = new Node("Part", window);
        var clockwork = part.Add<Clockwork>();
        loop.Frame(1 / 60f);
        // A part in an inactive window is created at once, but it is neither enabled nor started.
        Assert.Equal(["create"], clockwork.Heard);

        window.Active = true;
        loop.Frame(1 / 60f);
        window.Active = false;
        loop.Frame(1 / 60f);
        window.Active = true;
        // The delay is shorter than the frame of 1/60, so the part gets one more update and is
        // ended in that same frame.
        window.Destroy(delay: .01f);
        loop.Frame(1 / 60f);
        // "start" comes once, before the first update, and not again when the window is shown a
        // second time.
        Assert.Equal(["create", "on", "start", "update", "off", "on", "update", "off", "end"], clockwork.Heard);
        Assert.False(clockwork.Exists());
        Assert.False(part.Exists());
    }

    sealed class Broken : Behaviour, IUpdate
    {
        protected override void OnEnable() => Fail();
        protected override void OnStart() => Fail();
        public void Update() => Fail();
        protected override void OnDisable() => Fail();
        protected override void OnDestroy()
        {
            // Destroys a sibling while the window is still going through its children. The
            // neighbour must hear its end just once, and the part behind it must not be skipped.
            Node.Parent?.Find("Neighbour")?.Destroy();
            Fail();
        }

        static void Fail() => throw new InvalidOperationException("This part is broken.");
    }

    [Fact]
    public void A_broken_part_keeps_its_neighbours_from_nothing()
    {
        var (sink, before) = (App.Log.Sink, App.Log.Errors);
        App.Log.Sink = static (_, _) => { };
        try
        {
            var window = new Node("Window", App.Scene.Root);
            new Node("Broken", window).Add<Broken>();
            Clockwork[] neighbours = [new Node("Neighbour", window).Add<Clockwork>(), new Node("Last", window).Add<Clockwork>()];
            loop.Frame(1 / 60f);
            window.Destroy();
            Assert.All(neighbours, static part => Assert.Equal(["create", "on", "start", "update", "off", "end"], part.Heard));
            // One error from each of the five overridden calls. So a part whose OnEnable or
            // OnStart failed is still updated, disabled and destroyed.
            Assert.Equal(5, App.Log.Errors - before);
        }
        finally { App.Log.Sink = sink; }
    }

    /// <summary>
    /// Compares X and Y alone and allows a hundredth, since turning and scaling leave small
    /// rounding errors.
    /// </summary>
    static void Near(Vector2 expected, Vector3 actual) =>
        Assert.True(Vector2.Distance(expected, new(actual.X, actual.Y)) < .01f, $"{expected} expected, {actual} found");
}
