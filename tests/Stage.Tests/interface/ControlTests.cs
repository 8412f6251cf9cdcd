/*
 * Checks lists, sliders, buttons and toggles through the input that a player would give them.
 * Table supplies the canvas and runs a frame after each step of the finger, so an assertion sees
 * the state after that frame. MakeList builds the list that the scrolling tests share, and heard
 * collects button numbers or slider values, depending on the test. A vertical Position of 1 is the
 * start of a list and 0 its end.
 */
using Mirelune.Stage;

public sealed class ControlTests
{
    readonly Table table = new();
    readonly List<float> heard = [];

    // a view of 300 on a list of ten buttons, each 100 high
    ScrollArea MakeList(int buttons = 10)
    {
        var view = table.Plate("List", table.Canvas, 0, 0, 400, 300);
        view.Add<Clip>();
        var content = new Node("Content", view).MakeRect();
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        content.SizeDelta = new(0, 100 * buttons);
        for (var i = 0; i < buttons; i++)
        {
            // The handler needs a copy of its own: the variable of a for loop is shared, and all
            // the buttons would report its last value.
            var number = i;
            // Places count from the middle of the content, so with ten buttons the first is at
            // 450. As the content hangs on the view's top edge, at 150, buttons 0, 1 and 2 show at
            // 100, 0 and -100.
            table.Plate($"{i}", content.Node, 0, 50 * buttons - 50 - 100 * i, 380, 100).Add<Button>().Clicked += () => heard.Add(number);
        }
        var area = new ScrollArea { Content = content.Node, Viewport = view };
        return view.Add(area);
    }

    [Fact]
    public void A_list_follows_the_finger_and_its_buttons_still_take_taps()
    {
        var list = MakeList();
        // Without this the list could glide on after the release, and the distance below would not
        // be exact.
        list.Inertia = false;
        table.Tap(0, 100);
        table.Down(0, 0).Move(0, 11).Move(0, 111).Up(0, 111);
        // The first 11 only turn the touch into a drag; the content then follows from 11 to 111.
        // Button 1 has now moved up to 100, where button 0 was.
        Assert.Equal(100, list.Content?.Rect?.AnchoredPosition.Y);
        table.Tap(0, 100);
        Assert.Equal([0, 1], heard);
    }

    [Fact]
    public void A_quick_drag_glides_on_and_a_finger_on_a_button_stops_it()
    {
        var list = MakeList();
        var told = 0;
        list.Changed += _ => told++;
        table.Down(0, -100).Move(0, -60).Move(0, -20).Move(0, 20).Up(0, 20);
        var left = list.Position.Y;
        table.Frames(5);
        Assert.True(list.Position.Y < left && list.Velocity.Y > 10);
        // The count runs on from the first touch, so it covers the drag as well as the five frames
        // of gliding.
        Assert.Equal(8, told);
        table.Down(0, 0);
        Assert.Equal(default, list.Velocity);
        table.Up(0, 0);
        // The drag began and ended on buttons without a click; the one click is from the touch
        // that stopped the list.
        Assert.Single(heard);
    }

    [Fact]
    public void A_list_pulled_past_its_end_comes_back_and_a_short_one_stays_at_its_start()
    {
        var list = MakeList();
        table.Down(0, 100).Move(0, 0).Move(0, -100);
        var pulled = list.Content?.Rect?.AnchoredPosition.Y;
        // The finger went down by 200 but the content by less, since it resists beyond its edge. A
        // missing Rect gives 0, which is out of the range.
        Assert.InRange(pulled ?? 0, -199, -20);
        table.Up(0, -100).Frames(120);
        Assert.Equal(1, list.Position.Y, 3);

        list.Position = new(0, 0);
        // The end is reached when 1000 of content has moved up by all but the 300 that the view
        // shows.
        Assert.Equal(700, list.Content?.Rect?.AnchoredPosition.Y ?? 0, 2);
        list.Content?.Rect?.SizeDelta = new(0, 200);
        table.Frames(120);
        Assert.Equal(0, list.Content?.Rect?.AnchoredPosition.Y ?? -1, 2);
    }

    [Fact]
    public void A_copied_list_stands_where_the_first_one_stood_and_moves_on_its_own()
    {
        var list = MakeList();
        list.Position = new(0, .5f);
        var copy = list.Node.Clone(table.Canvas).Get<ScrollArea>();
        Assert.Equal(.5f, copy?.Position.Y ?? 0, 3);
        copy?.Position = new(0, 0);
        // Had the copy kept the first list's Content, moving the copy would have moved this one
        // too.
        Assert.Equal(.5f, list.Position.Y, 3);
    }

    [Fact]
    public void The_wheel_moves_the_list_under_the_mouse_only()
    {
        var list = MakeList();
        // The view reaches from -200 to 200, so a mouse at 300 is beside it.
        App.Input.FeedMouse(Table.Pixel(300, 0));
        App.Input.FeedWheel(-1);
        table.Frames();
        Assert.Equal(1, list.Position.Y, 3);
        App.Input.FeedMouse(Table.Pixel(0, 0));
        App.Input.FeedWheel(-1);
        table.Frames();
        Assert.Equal(list.WheelWay, list.Content?.Rect?.AnchoredPosition.Y);
    }

    [Fact]
    public void A_slider_follows_the_finger_to_its_ends_and_tells_where_it_was_let_go()
    {
        // An initializer runs in the order it is written, so Value is set before Max and 30 must
        // survive whatever Max was until then.
        var slider = new Slider { Value = 30, Max = 100 };
        table.Plate("Volume", table.Canvas, 0, 0, 200, 40).Add(slider);
        Assert.Equal(30, slider.Value);
        slider.Released += heard.Add;

        table.Down(0, 0).Move(50, 10).Up(50, 10);
        table.Down(0, 0).Move(400, 90).Up(400, 90);
        slider.Interactable = false;
        table.Tap(0, 0);
        // On a width of 200, 50 right of the middle is 150 / 200, or 75. The second drag leaves
        // the plate on both axes and is held at 100; the tap on the disabled slider would have
        // told 50.
        Assert.Equal([75, 100], heard);
        Assert.Equal(100, slider.Value);
    }

    [Fact]
    public void A_pressed_button_shrinks_and_returns_to_the_size_that_it_was_given_meanwhile()
    {
        var button = table.Plate("Play", table.Canvas, 0, 0, 200, 100).Add<Button>();
        table.Down(0, 0).Frames(5);
        Assert.InRange(button.Node.LocalScale.X, .9f, .97f);
        // The new size is given while the button is still shrunk, so the release must not bring
        // back the one from before the press.
        button.Node.LocalScale = new(2, 2, 1);
        table.Up(0, 0).Frames(60);
        Assert.Equal(new(2, 2, 1), button.Node.LocalScale);
    }

    [Fact]
    public void A_click_that_nobody_handles_is_logged()
    {
        List<string> lines = [];
        var sink = App.Log.Sink;
        App.Log.Sink = (_, line) => lines.Add(line);
        try
        {
            table.Plate("Forgotten", table.Canvas, -300, 0, 200, 100).Add<Button>();
            table.Plate("Heard", table.Canvas, 0, 0, 200, 100).Add<Button>().Clicked += () => heard.Add(1);
            table.Plate("Switch", table.Canvas, 300, 0, 200, 100).Add<Toggle>();
            table.Tap(-300, 0);
            table.Tap(0, 0);
            table.Tap(300, 0);
        }
        finally { App.Log.Sink = sink; }
        // The toggle has no handler here either, but a tap on it changes its own state and is not
        // reported.
        Assert.Contains("Forgotten", Assert.Single(lines));
        Assert.Single(heard);
    }
}
