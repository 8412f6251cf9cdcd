/// <summary>Windows queue, hide, come back and close.</summary>
public sealed class WindowTest : IDisposable
{
    /// <summary>
    /// Lost is left out on purpose, so that it has no template to load. The others are found by
    /// their class names.
    /// </summary>
    readonly WindowGame game = new("Menu", "Question", "Cover", "Panel");

    class Plain : BaseWindow
    {
        public int Firsts, Returns;

        /// <summary>
        /// Counts openings and returns apart, so a test can tell a window that came back from one
        /// that was built anew.
        /// </summary>
        public override void Init(bool fistTime)
        {
            if (fistTime) Firsts++;
            else Returns++;
        }
    }

    sealed class Menu : Plain;
    sealed class Question : Plain;
    sealed class Cover : Plain;
    sealed class Lost : Plain;

    sealed class Panel : BaseConsole;

    public void Dispose() => game.Dispose();

    WindowMgr windows => game.Windows;

    [Fact]
    public void Two_windows_of_a_kind_open_one_after_another_the_newest_first()
    {
        // Both are requested before a frame has run. The newer one opens, and the older one waits
        // until it has closed.
        var first = windows.CreateWindow<Menu>(WndType.window);
        var second = windows.CreateWindow<Question>(WndType.window);
        game.Frames(2);
        Assert.Equal((false, true), (first.Running, second.Running));

        game.Seconds(.5f);
        second.CloseWindow();
        game.Seconds(.5f);
        Assert.Equal((true, false), (first.Running, second.Exists()));
        // The change from the second window to the first sends nothing. Play is stopped once by
        // the first window to open and released once by the last to close.
        Assert.Equal([EventMsgType.EndLocationInteractive], game.Heard);

        first.CloseWindow();
        game.Seconds(1f);
        Assert.Equal([EventMsgType.EndLocationInteractive, EventMsgType.StartLocationInteractive], game.Heard);
        Assert.False(game.Canvas.Part("BackPlane").Active);
    }

    [Fact]
    public void A_window_hides_for_its_child_and_comes_back_after_it()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        // Opens the question as a child: the menu hides, stays alive and is shown again when the
        // child closes.
        var question = menu.SetPreviousWnd<Question>();
        game.Seconds(.5f);
        Assert.Equal((false, true), (menu.Running, question.Running));

        question.CloseWindow();
        game.Seconds(.5f);
        Assert.Equal((true, false), (menu.Running, question.Exists()));
        // One first Init and one return prove that it is the same menu, not a new one.
        Assert.Equal((1, 1), (menu.Firsts, menu.Returns));
        Assert.True(menu.CanClose);
    }

    [Fact]
    public void A_parent_that_is_called_back_at_once_stays_in_view()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        // No frame runs between hiding and showing, so the later call must win over the hiding
        // that has just begun.
        menu.HideWindow();
        windows.ShowWindow(menu.Id);
        game.Seconds(.5f);
        Assert.True(menu.Running);
    }

    [Fact]
    public void A_cover_that_is_closed_before_it_stands_never_covers()
    {
        var cover = windows.CreateWindow<Cover>(WndType.lockscreen);
        // One frame is too few for the window to be running, so the close meets a request that is
        // still under way.
        game.Frames(1);
        windows.CloseWindow<Cover>();
        game.Seconds(.5f);
        Assert.False(cover.Exists());
        Assert.False(windows.IsWndExists<Cover>());
    }

    [Fact]
    public void A_window_without_a_template_gives_way_to_the_next()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        // The menu hides for a child that can't be loaded. It must come back, or the player would
        // be left without a window.
        menu.SetPreviousWnd<Lost>();
        game.Seconds(1f);
        Assert.Contains(game.Log, static line => line.Contains("can't load window object for"));
        Assert.True(menu.Running);

        // Closing and creating in the same frame shows that the failed window left nothing behind
        // that blocks the queue.
        windows.CloseWindow(menu.Id);
        var question = windows.CreateWindow<Question>(WndType.window);
        game.Seconds(.5f);
        Assert.True(question.Running);
    }

    [Fact]
    public void A_tap_beside_a_window_closes_it_once_it_has_opened()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        game.Frames(5);
        // Seven frames after the request, tap included, the window is still opening and the tap
        // must have no effect.
        Tap();
        Assert.Equal(WndActType.show, menu.Act);

        game.Seconds(.5f);
        Tap();
        game.Seconds(.5f);
        Assert.False(menu.Exists());
    }

    [Fact]
    public void A_panel_is_in_the_players_hands_only_while_no_window_is_open()
    {
        // A console may stay on screen beside a window, but loses its input for as long as the
        // window is open.
        var panel = windows.CreateWindow<Panel>(WndType.console);
        game.Seconds(.2f);
        Assert.Equal(InteractiveState.start, panel.Interactive);

        var menu = windows.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        Assert.Equal(InteractiveState.end, panel.Interactive);

        menu.CloseWindow();
        // Twelve frames are enough to give the panel its input back.
        game.Seconds(.2f);
        Assert.Equal(InteractiveState.start, panel.Interactive);
    }

    /// <summary>
    /// The two phases get a frame each, so the input sees a press and then a release. A tap
    /// therefore costs two frames.
    /// </summary>
    void Tap()
    {
        App.Input.Feed(0, TouchPhase.Began, new(100, 100));
        game.Frames(1);
        App.Input.Feed(0, TouchPhase.Ended, new(100, 100));
        game.Frames(1);
    }
}
