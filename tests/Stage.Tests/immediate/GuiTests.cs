using Mirelune.Stage;

public sealed class GuiTests : IDisposable
{
    readonly Loop loop = Loop.Start(new() { Headless = true, Width = 800, Height = 600 });
    Gui? gui;

    public void Dispose() => gui?.Close();

    void Open(Action<Gui> describe)
    {
        gui = Gui.Open(describe);
        loop.Frame(1 / 60f);
    }

    void Frames(int count = 2)
    {
        for (var i = 0; i < count; i++) loop.Frame(1 / 60f);
    }

    void Touch(TouchPhase phase, float x, float y)
    {
        App.Input.Feed(0, phase, new(x, 600 - y));
        loop.Frame(1 / 60f);
    }

    void Tap(float x, float y)
    {
        Touch(TouchPhase.Began, x, y);
        Touch(TouchPhase.Ended, x, y);
        Frames();
    }

    [Fact]
    public void A_click_reaches_the_front_window_only_and_never_the_game_behind_it()
    {
        List<string> clicked = [];
        Open(gui =>
        {
            foreach (var name in new[] { "back", "front" })
                gui.Layer(new(name == "back" ? 0 : 50, 0, 100, 100), () =>
                {
                    if (gui.Button(new(name == "back" ? 0 : 50, 0, 100, 100), name)) clicked.Add(name);
                });
        });
        Tap(75, 50);
        Tap(25, 50);
        Assert.Equal(["front", "back"], clicked);
        Assert.NotNull(App.Pointers.Top(new(75, 550)));
        Assert.Null(App.Pointers.Top(new(300, 550)));
    }

    [Fact]
    public void A_drag_moves_the_list_and_clicks_nothing()
    {
        var (scroll, clicks) = (Vector2.Zero, 0);
        Open(gui =>
        {
            scroll = gui.BeginScroll(new(0, 0, 200, 100), scroll, new(0, 0, 180, 1000));
            for (var i = 0; i < 50; i++)
                if (gui.Button(new(0, 20 * i, 180, 20), $"{i}")) clicks = i;
            gui.EndScroll();
        });
        Touch(TouchPhase.Began, 50, 80);
        Touch(TouchPhase.Moved, 50, 20);
        Touch(TouchPhase.Ended, 50, 20);
        Assert.Equal((60f, 0), (scroll.Y, clicks));
        Tap(50, 5);
        Assert.Equal(3, clicks);
        App.Input.FeedMouse(new(50, 550));
        Frames();
        App.Input.FeedWheel(-1000);
        Frames();
        Assert.Equal(1000 - 100 + Gui.BarWidth, scroll.Y);
    }

    [Fact]
    public void A_field_is_written_in_until_a_touch_elsewhere()
    {
        var (first, second) = ("", "7");
        Open(gui => gui.Window(1, new(0, 0, 300, 100), "", () =>
        {
            gui.BeginRow();
            first = gui.Field(first, 100);
            second = gui.Field(second);
            gui.EndGroup();
        }));
        Tap(50, 15);
        App.Input.FeedText("Луна ♥♦♣♠ ↑↓");
        Frames();
        Tap(290, 15);
        App.Input.FeedText("5");
        Frames();
        Assert.Equal(("Луна ♥♦♣♠ ↑↓", "75"), (first, second));
        Tap(600, 500);
        App.Input.FeedText("no");
        Frames();
        Assert.Equal(("75", false, null), (second, gui!.IsWriting, App.Input.Writing));
    }

    [Fact]
    public void Rows_share_their_width_and_columns_give_what_is_left_to_the_view_that_scrolls()
    {
        List<Area> places = [];
        Open(gui => gui.Window(1, new(100, 50, 212, 312), "", () =>
        {
            if (!gui.IsMeasuring) places.Clear();
            gui.BeginRow();
            gui.Button("", 50);
            places.Add(gui.Last);
            gui.Button("");
            places.Add(gui.Last);
            gui.Button("");
            places.Add(gui.Last);
            gui.EndGroup();
            gui.BeginScroll(default);
            gui.Button("");
            places.Add(gui.Last);
            gui.EndScrollColumn();
        }));
        Assert.Equal([new(0, 0, 50, 21), new(54, 0, 71, 21), new(129, 0, 71, 21), new(0, 0, 200 - Gui.BarWidth - 2, 21)], places.Skip(places.Count - 4));
    }
}
