using Mirelune.Stage;
using static Easel;

public sealed class DrawingTests : IDisposable
{
    readonly Easel easel = new();

    public void Dispose() => easel.Dispose();

    [Fact]
    public void A_picture_taken_from_its_atlas_brings_nothing_else_along()
    {
        using var easel = new Easel();
        var alone = App.Resources.Picture("Frames/Frame")?.Alone();
        Assert.Same(alone, alone?.Alone());
        easel.Plate(easel.Canvas, 0, 0, 24, 24, Color.White).Picture = alone;
        easel.Sees((0, 0, Easel.Green), (-11, 11, Easel.Red), (11, -11, Easel.Red), (-13, 13, Color.Black));
    }

    [Fact]
    public void Cards_lie_below_the_canvas_until_a_tip_lifts_them()
    {
        var card = easel.Bar(0, 0, 60, 60, Red, order: 35);
        var veil = easel.Plate(easel.Canvas, 0, 0, 200, 100, Blue);
        easel.Sees((0, 0, Blue));
        card.Order = 445;
        easel.Sees((0, 0, Red), (50, 0, Blue));

        // a part of the interface that is lifted as well, though it stands first in the tree
        var button = easel.Plate(easel.Canvas, 20, 0, 40, 20, Green).Node;
        button.SetFirst();
        easel.Sees((10, 0, Red), (35, 0, Blue));
        button.Add<Canvas>().Order = 446;
        easel.Sees((10, 0, Green), (35, 0, Green), (10, 20, Red));
        Assert.True(veil.Running);
    }

    [Fact]
    public void A_list_shows_only_what_lies_within_all_its_windows()
    {
        var outer = easel.Plate(easel.Canvas, 0, 0, 100, 60, Blue).Node;
        outer.Add<Clip>();
        var inner = easel.Plate(outer, 30, 0, 80, 40, Green).Node;
        inner.Add<Clip>();
        easel.Plate(inner, 0, 0, 200, 200, Red);
        easel.Sees((0, 0, Red), (49, 0, Red), (51, 0, Color.Black), (0, 21, Blue), (-11, 0, Blue), (0, 31, Color.Black));
    }

    [Theory]
    [InlineData(false, .5f, .25f)]     // the lower plate shines through
    [InlineData(true, .5f, 0f)]
    public void A_group_that_fades_together_hides_what_its_upper_parts_cover(bool together, float red, float green)
    {
        var window = new Node("Window", easel.Canvas);
        window.MakeRect();
        easel.Plate(window, -20, 0, 80, 40, Green);
        easel.Plate(window, 20, 0, 80, 40, Red);
        window.Add(new Group { Alpha = .5f, Together = together });
        easel.Sees((0, 0, new(red, green, 0)), (-40, 0, new(0, .5f, 0)), (40, 0, new(.5f, 0, 0)), (0, 30, Color.Black));
    }

    [Fact]
    public void A_framed_picture_keeps_its_border_when_it_stretches()
    {
        var frame = App.Resources.Picture("Windows/Atlas/Frames/Frame");
        var panel = easel.Plate(easel.Canvas, 0, 0, 120, 60, Color.White);
        panel.Picture = frame;
        easel.Sees((-57, 0, Red), (-54, 0, Red), (-50, 0, Green), (50, 0, Green), (54, 0, Red), (0, 25, Red), (0, 20, Green), (0, -25, Red), (62, 0, Color.Black));

        (panel.Fill, panel.FillAmount) = (FillKind.Horizontal, .5f);
        easel.Sees((-57, 0, Red), (-2, 0, Green), (2, 0, Color.Black));
        (panel.Fill, panel.FillAmount) = (FillKind.Radial, .25f);
        easel.Sees((10, 5, Green), (10, -5, Color.Black), (-10, 5, Color.Black));
    }

    [Fact]
    public void A_light_runs_over_a_picture_and_touches_nothing_beside_it()
    {
        var (dim, lit) = (Color.Grey(.25f), Color.Grey(.73f));
        var shine = easel.Plate(easel.Canvas, 0, 0, 100, 60, dim).Node.Add(new Shine { Place = .5f, Alpha = .5f });
        easel.Sees((0, 0, lit), (10, 20, lit), (-45, 0, dim), (45, 0, dim), (12, 33, Color.Black));
        shine.Place = 1f;
        easel.Sees((0, 0, dim), (49, 29, dim));
    }

    [Fact]
    public void Water_lies_where_its_picture_has_it_and_bends_what_is_seen()
    {
        var sea = new Node("Sea", easel.World);
        sea.MakeRect().Size = new(20, 20);
        sea.LocalPosition = new(5, 0, 0);
        var water = sea.Add(new Water { Picture = App.Resources.Picture("Frames/Frame"), Swell = 0, Waves = 0 });
        easel.Sees((0, 0, Green), (5, 0, Red), (-8, 0, Color.Black));
        (water.Swell, water.Phase) = (10, new(.5f, .25f, 0, 0));
        easel.Sees((5, 0, Green), (14, 0, Color.Black));
    }

    [Fact]
    public void Each_camera_draws_its_own_part_of_the_tree()
    {
        easel.Plate(easel.Canvas, 0, 0, 40, 40, Green);
        var map = new Node("Map", easel.World) { LocalPosition = new(1000, 0, 0) };
        easel.Plate(map, 0, 0, 60, 60, Red);
        var far = new Node("Far", App.Scene.Root) { LocalPosition = new(1000, 0, 0) }.Add<Camera>();
        (far.Size, far.Depth) = (100, -1);
        far.Sees.Add(map);
        easel.Sees((0, 0, Green), (14, 0, Green), (22, 0, Color.Black));
        far.Depth = 1;
        easel.Sees((0, 0, Red), (14, 0, Red), (18, 0, Green));
    }

    [Fact]
    public void What_is_kept_below_moving_things_looks_as_if_it_were_drawn_again()
    {
        var random = new Random(1);
        var bars = Enumerable.Range(0, 12).Select(i => easel.Bar(0, 0, 40, 12, Red, order: i)).ToArray();
        for (var frame = 0; frame < 200; frame++)
        {
            // the upper ones nearly always, now and then one below them
            for (var i = 0; i < bars.Length; i++)
                if (random.Next(1 + (bars.Length - i) * 3) == 0)
                {
                    bars[i].Node.LocalPosition = new(random.Next(-100, 100), random.Next(-50, 50), 0);
                    bars[i].Color = new(random.NextSingle(), random.NextSingle(), random.NextSingle(), random.Next(3) / 2f);
                }
            easel.Loop.Draw();
            using var anew = easel.Loop.Shoot();
            var window = new Shot(((SoftPainter)App.Painter).Picture);
            for (var y = 0; y < window.Height; y++)
                for (var x = 0; x < window.Width; x++) Assert.True(anew[x, y] == window[x, y], $"{x},{y} in frame {frame}");
        }
    }

    [Fact]
    public void A_window_that_grows_by_a_few_pixels_is_still_drawn()
    {
        var bar = easel.Bar(0, 0, 40, 12, Red, order: 0);
        for (var width = 194; width < 208; width += 3)
        {
            App.Screen.Set(width, 100, fullScreen: false);
            for (var frame = 0; frame < 3; frame++)
            {
                bar.Node.LocalPosition = new(frame, 0, 0);
                easel.Loop.Draw();
            }
            Assert.Equal((width, Red), (App.Painter.Width, new Shot(((SoftPainter)App.Painter).Picture)[width / 2, 50]));
        }
    }

    [Fact]
    public void A_missing_picture_is_logged_once_and_shows_a_placeholder_while_developing()
    {
        using var workshop = new Easel(developing: true);
        var lines = new List<string>();
        var sink = App.Log.Sink;
        App.Log.Sink = (_, line) => lines.Add(line);
        try
        {
            var node = new Node("Card", workshop.World);
            for (var i = 0; i < 2; i++) node.Add(new Sprite { Picture = App.Resources.Picture("Frames/Nobody") });
            using var shot = workshop.Loop.Shoot();
            Assert.NotEqual(Color.Black, shot[100, 50]);
            Assert.Equal("There is no picture \"Frames/Nobody\".", Assert.Single(lines));
        }
        finally { App.Log.Sink = sink; }
    }
}
