/// <summary>Windows queue, hide, come back and close.</summary>
public sealed class WindowTests : IDisposable
{
    /// <summary>
    /// Lost is missing from this list so that loading it fails; Torn and Tired do have templates
    /// and fail later.
    /// </summary>
    readonly WindowGame game = new("Menu", "Question", "Cover", "Panel", "Torn", "Tired");

    class Plain : BaseWindow
    {
        public int Firsts, Returns;

        /// <summary>
        /// The flag is true for the first showing and false when a hidden window is shown again.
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

    sealed class Torn : BaseWindow
    {
        /// <summary>
        /// The template holds nothing but Body, so this request fails while the window is being set
        /// up.
        /// </summary>
        public override void Init(bool fistTime) => Part("Nowhere");
    }

    sealed class Tired : BaseWindow
    {
        /// <summary>
        /// Fails after the window has opened, on its first update.
        /// </summary>
        protected override void OnUpdate() => throw new InvalidOperationException("No more.");
    }

    sealed class Panel : BaseConsole;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_windows_of_a_kind_open_one_after_another_the_newest_first()
    {
        var first = wndMgr.CreateWindow<Menu>(WndType.window);
        var second = wndMgr.CreateWindow<Question>(WndType.window);
        // The second frame is the one in which a requested window starts to run.
        game.Frames(2);
        Assert.Equal((false, true), (first.Running, second.Running));

        game.Seconds(.5f);
        second.CloseWindow();
        game.Seconds(.5f);
        Assert.Equal((true, false), (first.Running, second.Exists()));
        // Handing over from one window to the next sends no event; only the first opening and the
        // last closing do.
        Assert.Equal([EventMsgType.EndLocationInteractive], game.Heard);

        first.CloseWindow();
        game.Seconds(1f);
        Assert.Equal([EventMsgType.EndLocationInteractive, EventMsgType.StartLocationInteractive], game.Heard);
        Assert.False(game.Canvas.Part("BackPlane").Active);
    }

    [Fact]
    public void A_window_that_fails_while_it_is_shown_locks_nobody_out_of_the_others()
    {
        var tired = wndMgr.CreateWindow<Tired>(WndType.window);
        game.Frames(5);
        // The exception destroys the window instead of leaving it half open.
        Assert.False(tired.Exists());
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Seconds(1f);
        Assert.True(menu.Running);
        menu.CloseWindow();
        game.Seconds(1f);
        // An active plane would mean that the failed window still holds the screen.
        Assert.False(game.Canvas.Part("BackPlane").Active);
    }

    [Fact]
    public void A_window_opens_two_frames_after_its_request_and_can_be_closed_once_it_has_sprung_open()
    {
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        // After one frame the request already counts as active, but the window does not run yet.
        game.Frames(1);
        Assert.Equal((false, true, true), (menu.Running, wndMgr.IsWndActive<Menu>(), wndMgr.IsStartInteractive()));

        game.Frames(1);
        Assert.Equal((true, false), (menu.Running, wndMgr.IsStartInteractive()));
        Assert.InRange(menu.Body.LocalScale.X, .9f, .98f); // never drawn at its full size first

        // Too early: a window that is still opening ignores its own CloseWindow, and the call is
        // not made up for later.
        menu.CloseWindow();
        game.Frames(16);
        Assert.Equal((WndActType.show, false, InteractiveState.end), (menu.Act, menu.CanClose, menu.Interactive));
        // Frame 18 after the request was still too soon to close; by frame 20 the window has
        // sprung open and takes input.
        game.Frames(2);
        Assert.Equal((true, InteractiveState.start), (menu.CanClose, menu.Interactive));
        Assert.Equal(1f, menu.Body.LocalScale.X);

        // The shade takes longer than the window: at frame 35 it is just short of .5, at frame 37
        // it is there.
        game.Frames(15);
        Assert.InRange(Shade, .45f, .499f);
        game.Frames(2);
        Assert.Equal(.5f, Shade);
    }

    [Fact]
    public void The_manager_closes_a_window_that_still_opens_and_only_the_close_by_number_calls_its_parent_back()
    {
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        foreach (var byNumber in (bool[])[false, true])
        {
            var question = menu.SetPreviousWnd<Question>();
            // Four frames in, the question could not yet close itself, but the manager can close
            // it.
            game.Frames(4);
            if (byNumber) wndMgr.CloseWindow(question.Id);
            else wndMgr.CloseWindow<Question>();
            game.Frames(4);
            // Closed by type, the question goes and the menu stays hidden; closed by number, the
            // menu is called back.
            Assert.Equal((false, byNumber), (question.Exists(), menu.Running));
            // Brings the menu back after the first round, so that both rounds start from the same
            // state.
            wndMgr.ShowWindow(menu.Id);
            game.Seconds(.5f);
        }
    }

    [Fact]
    public void A_dialog_does_not_darken_the_screen_but_still_takes_the_taps_beside_it()
    {
        var question = wndMgr.CreateWindow<Question>(WndType.dialog);
        game.Seconds(1f);
        // The plane is active to catch taps, yet fully transparent.
        Assert.Equal((true, 0f), (game.Canvas.Part("BackPlane").Active, Shade));

        // A window over the dialog darkens the screen. The tap closes only that window, and the
        // shade goes with it while the dialog returns.
        question.SetPreviousWnd<Menu>();
        game.Seconds(1f);
        Assert.Equal(.5f, Shade);
        Tap();
        game.Seconds(1f);
        Assert.Equal((0f, true), (Shade, question.Running));
    }

    [Fact]
    public void A_window_that_is_created_hidden_neither_darkens_nor_blocks_the_screen()
    {
        var menu = wndMgr.CreateHideWindow<Menu>(WndType.window);
        game.Frames(10);
        // Init has run although the window is not shown, so it is built ahead of its first use.
        Assert.Equal((1, false), (menu.Firsts, menu.Running));
        Assert.Empty(game.Heard);

        wndMgr.ShowWindow<Menu>();
        // One frame is enough here, against two for a new window, since it is built already. Init
        // runs again, this time as a return.
        game.Frames(1);
        Assert.Equal((1, 1, true), (menu.Firsts, menu.Returns, menu.Running));
    }

    [Fact]
    public void A_late_call_to_a_destroyed_window_does_not_block_its_kind()
    {
        var panel = wndMgr.CreateWindow<Panel>(WndType.console);
        game.Seconds(.5f);
        wndMgr.CloseWindow<Panel>();
        while (panel.Exists()) game.Frames(1);
        // The panel is gone by now. The call must not leave an entry that would make its kind
        // count as existing.
        wndMgr.HideWindow<Panel>();
        game.Frames(2);
        Assert.False(wndMgr.IsWndExists<Panel>());
    }

    [Fact]
    public void A_window_hides_for_its_child_and_comes_back_after_it()
    {
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        // The menu is only hidden meanwhile; it keeps its state and waits for the child to close.
        var question = menu.SetPreviousWnd<Question>();
        game.Seconds(.5f);
        Assert.Equal((false, true), (menu.Running, question.Running));

        question.CloseWindow();
        game.Seconds(.5f);
        Assert.Equal((true, false), (menu.Running, question.Exists()));
        Assert.Equal((1, 1), (menu.Firsts, menu.Returns));
        Assert.True(menu.CanClose);
    }

    [Fact]
    public void A_parent_that_is_called_back_at_once_stays_in_view()
    {
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        // Hide and show fall into the same frame, and the last call decides.
        menu.HideWindow();
        wndMgr.ShowWindow(menu.Id);
        game.Seconds(.5f);
        Assert.True(menu.Running);
    }

    [Fact]
    public void A_cover_that_is_closed_before_it_is_built_never_shows()
    {
        var cover = wndMgr.CreateWindow<Cover>(WndType.lockscreen);
        // Windows are built in the second frame, so after one there is only the request to take
        // back.
        game.Frames(1);
        wndMgr.CloseWindow<Cover>();
        game.Seconds(.5f);
        Assert.False(cover.Exists());
        Assert.False(wndMgr.IsWndExists<Cover>());
    }

    [Fact]
    public void A_window_without_a_template_gives_way_to_the_next()
    {
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        menu.SetPreviousWnd<Lost>();
        game.Seconds(1f);
        Assert.Contains(game.Log, static line => line.Contains("can't load window object for"));
        // The menu had hidden for the lost child and is called back when loading fails.
        Assert.True(menu.Running);

        // The next window must open although the close before it has had no frame of its own.
        wndMgr.CloseWindow(menu.Id);
        var question = wndMgr.CreateWindow<Question>(WndType.window);
        game.Seconds(.5f);
        Assert.True(question.Running);
    }

    [Fact]
    public void A_window_whose_parts_are_missing_gives_the_screen_back()
    {
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        // Unlike Lost, this child has a template and fails only in Init. The menu must still
        // return, ready to be closed, and no trace of the child may remain.
        menu.SetPreviousWnd<Torn>();
        game.Seconds(1f);
        Assert.Contains(game.Log, static line => line.Contains("Nowhere"));
        Assert.Equal((true, false), (menu.CanClose, wndMgr.IsWndExists<Torn>()));
    }

    [Fact]
    public void A_tap_beside_a_window_closes_it_once_it_has_opened()
    {
        // A dialog lies under the menu, to show that a tap reaches only the topmost window.
        var behind = wndMgr.CreateWindow<Question>(WndType.dialog);
        game.Seconds(.5f);
        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Frames(5);
        // Ends at frame 7, before the menu can be closed, so neither window may react.
        Tap();
        Assert.Equal((WndActType.show, WndActType.show), (menu.Act, behind.Act));

        game.Seconds(.5f);
        Tap();
        game.Seconds(.5f);
        Assert.Equal((false, true), (menu.Exists(), behind.Running));
    }

    [Fact]
    public void A_panel_can_be_used_only_while_no_window_is_open()
    {
        var panel = wndMgr.CreateWindow<Panel>(WndType.console);
        // A console needs far less time than a window before it takes input: it has it within 12
        // frames.
        game.Seconds(.2f);
        Assert.Equal(InteractiveState.start, panel.Interactive);

        var menu = wndMgr.CreateWindow<Menu>(WndType.window);
        game.Seconds(.5f);
        // The panel stays open, but its input is off until the menu has closed.
        Assert.Equal(InteractiveState.end, panel.Interactive);

        menu.CloseWindow();
        game.Seconds(.2f);
        Assert.Equal(InteractiveState.start, panel.Interactive);
    }

    /// <summary>
    /// The darkness behind the windows: 0 is clear, and .5 is the full shade of an open window.
    /// </summary>
    float Shade => game.Canvas.Part<Image>("BackPlane").Alpha;

    /// <summary>
    /// Began and Ended come in separate frames, so count two frames for each tap when timing a
    /// test.
    /// </summary>
    void Tap()
    {
        App.Input.Feed(0, TouchPhase.Began, new(100, 100));
        game.Frames(1);
        App.Input.Feed(0, TouchPhase.Ended, new(100, 100));
        game.Frames(1);
    }
}
