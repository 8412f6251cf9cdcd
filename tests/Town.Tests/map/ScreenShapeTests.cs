/*
 * Resizes the screen of a running game and measures where the parts of its windows and places end
 * up. Sizes are set in pixels, but parts are measured in canvas units, so the screen's width and
 * height are divided by App.Screen.Unit before they are compared. A part's X and Y are its centre,
 * counted from the lower left corner, and half its size leads to its edges. After a resize some
 * frames must run, because the layout follows only then.
 */
using Mirelune.Drive;

/// <summary>Windows use the room that a screen has, and none of their buttons leaves it.</summary>
public sealed class ScreenShapeTests
{
    const float Tolerance = .5f; // canvas units

    /// <summary>
    /// The last number is the smallest share of the width that the buttons must span together.
    /// Outer edges at 100 and 1000 on a screen 1100 units wide span 900 / 1100 = .82, which passes
    /// for .75.
    /// </summary>
    [Theory]
    [InlineData(1024, 1366, .75f)]
    [InlineData(1080, 2340, .75f)]
    [InlineData(1280, 800, .5f)]
    [InlineData(2560, 1080, .35f)]
    public void A_window_fits_every_screen(int width, int height, float least)
    {
        using var game = new MapGame(won: 60);
        App.Screen.Set(width, height, fullScreen: false);
        game.Session.Frames(60);
        var (across, up) = (App.Screen.Width / App.Screen.Unit, App.Screen.Height / App.Screen.Unit);
        foreach (var (button, window) in new[] { ("ButtonOptions", nameof(Options)), ("ButtonFreeCoins/Button", nameof(FreeCoins)) })
        {
            Assert.Null(game.Session.Tap("MainPanel/" + button));
            Assert.NotNull(game.Session.Until(window));
            game.Session.Frames(120);
            // Parts as wide as the screen are left out, because a cover that takes taps would
            // reach both edges and hide how far the real buttons go.
            var buttons = Parts.List(Parts.Find(window)!).FindAll(part => part.Taps && part.Width < across);
            // Checked before measuring, since Min and Max throw on an empty list.
            Assert.NotEmpty(buttons);
            var (left, right) = (buttons.Min(static part => part.X - part.Width / 2f), buttons.Max(static part => part.X + part.Width / 2f));
            Assert.InRange((right - left) / across, least, 1f);
            Assert.InRange(left, 0f, across);
            Assert.InRange(right, 0f, across);
            Assert.InRange(buttons.Min(static part => part.Y - part.Height / 2f), 0f, up);
            Assert.InRange(buttons.Max(static part => part.Y + part.Height / 2f), 0f, up);
            // The window must be closed and gone before the next round, which taps a button of the
            // main panel again.
            Assert.Null(game.Session.Tap(window + "/ButtonX"));
            game.Session.Frames(120);
        }
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData("Top/Container/Panel/Body/Coin/ButtonStore", nameof(Store))]
    [InlineData("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage", nameof(DailyQuestBriefing))]
    public void A_window_changes_its_layout_on_an_upright_screen_and_back_again(string button, string window)
    {
        using var game = new MapGame(won: 60);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap("MainPanel/" + button));
        Assert.NotNull(game.Session.Until(window));
        game.Session.Frames(120);
        // The window had 120 frames to come to rest. Were it still moving, the comparison at the
        // end would fail on positions that only the opening had changed.
        var before = Places(1280, 800);
        var upright = Places(1024, 1366);
        // The lowest centre has to lie in the bottom fifth: on a screen 1500 units high that is
        // below 300.
        Assert.True(upright.Min(static part => part.Y) < .2f * App.Screen.Height / App.Screen.Unit, "much of the height is left empty");
        Assert.All(upright, static part => Assert.InRange(part.X, 0f, Screen.UnitsAcross));
        // Paths, order and positions must match exactly, so a part that is added, lost or left
        // shifted by the upright layout is found.
        Assert.Equal(before, Places(1280, 800));

        // Resizes first and measures after ten frames, so a call also leaves the screen in the
        // shape it was given.
        List<(string Path, float X, float Y)> Places(int width, int height)
        {
            App.Screen.Set(width, height, fullScreen: false);
            game.Session.Frames(10);
            return Parts.List(Parts.Find(window)!).ConvertAll(static part => (part.Path, part.X, part.Y));
        }
    }

    [Fact]
    public void The_shop_s_title_stands_above_its_goods_also_when_the_screen_turns_as_it_opens()
    {
        using var game = new MapGame(won: 60);
        game.Session.Frames(60);
        game.Panel.OnStore();
        // Waits only until the shop's node exists, not until it is open, so that the turn of the
        // screen falls into the opening.
        Assert.NotNull(game.Session.Until(() => Parts.Find(nameof(Store)) is not null));
        game.Session.Frames(10);
        App.Screen.Set(1024, 1366, fullScreen: false);
        game.Session.Frames(60);
        var title = Parts.Find("Store/back/Head/Ribbon")!;
        // Adds the offsets of the ribbon and its parent, so the height holds whichever of the two
        // carries it. The last argument is the allowed difference.
        Assert.Equal(930f, title.Parent!.LocalPosition.Y + title.LocalPosition.Y, 1f);
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(900, 1400)]
    public void The_arrow_to_a_button_stands_beside_it_however_large_it_is(int width, int height)
    {
        using var game = new MapGame(won: 60);
        App.Screen.Set(width, height, fullScreen: false);
        game.Session.Frames(60);
        game.Windows.OpenTips(LessonId.Play);
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        game.Session.Frames(60);
        const string play = "MainPanel/Bottom/Container/ButtonPlay/";
        var (arrow, plate) = (Parts.List(Parts.Find(play + "Arrow")!)[0], Parts.List(Parts.Find(play + "Plate")!)[0]);
        // This is the arrow's lower edge minus the plate's upper edge. An arrow at 400 with height
        // 100 and a plate at 250 with height 180 give 350 - 340 = 10; a negative result means that
        // they overlap.
        Assert.InRange(arrow.Y - arrow.Height / 2f - plate.Y - plate.Height / 2f, -50f, 50f);
    }

    [Theory]
    [InlineData(LessonId.Slot)]
    [InlineData(LessonId.Sale)]
    public void The_cats_words_are_larger_on_an_upright_screen(int lesson)
    {
        using var game = new MapGame(won: 60);
        App.Screen.Set(900, 1400, fullScreen: false);
        game.Session.Frames(60);
        if (lesson == LessonId.Sale) game.Panel.OnStore();
        // The sale is explained inside the shop, so that lesson has to wait for an active shop.
        // For the other lesson the condition is true at once.
        Assert.NotNull(game.Session.Until(() => lesson != LessonId.Sale || game.Windows.IsWndActive<Store>()));
        game.Windows.OpenTips(lesson);
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        game.Session.Frames(60);
        // Searches the whole scene by the end of the path, so it does not matter which window
        // holds the balloon.
        Assert.InRange(Parts.List(App.Scene.Root).Find(static part => part.Path.EndsWith("/baloon/Back"))!.Width, 1250f, 1450f);
    }

    [Theory]
    [InlineData(1024, 1366, nameof(Progress))]
    [InlineData(3840, 1080, nameof(Progress))]
    [InlineData(3840, 1080, nameof(Store))]
    public void A_window_that_fills_the_screen_is_closed_in_the_corner(int width, int height, string window)
    {
        using var game = new MapGame(won: 150);
        App.Screen.Set(width, height, fullScreen: false);
        game.Session.Frames(60);
        if (window == nameof(Store)) game.Panel.OnStore();
        else game.Windows.CreateWindow<Progress>(WndType.window);
        Assert.NotNull(game.Session.Until(window));
        game.Session.Frames(60);
        var close = Parts.List(Parts.Find(window)!).Find(static part => part.Path.EndsWith("/ButtonX"))!;
        // Measures from the right edge of the screen to the button's centre. For a button 100 wide
        // the result must be 50 to 100, which leaves a gap of 0 to 50 beside it; the next line
        // does the same for the top.
        Assert.InRange(App.Screen.Width / App.Screen.Unit - close.X, close.Width / 2f, close.Width);
        Assert.InRange(App.Screen.Height / App.Screen.Unit - close.Y, close.Height / 2f, close.Height);
    }

    [Theory]
    [InlineData(1024, 1366)]
    [InlineData(3840, 1080)]
    public void The_curtain_between_two_places_covers_every_screen(int width, int height)
    {
        using var game = new MapGame();
        Assert.True(game.Places.StartTaroLocation());
        // The left half slides towards 0, so above -1 the curtain is practically closed. Resizing
        // earlier would measure halves that are still on their way.
        Assert.NotNull(game.Session.Until(static () => Parts.Find("ChangeNight/Body/Left") is { LocalPosition.X: > -1f }, 2f));
        App.Screen.Set(width, height, fullScreen: false);
        game.Session.Frames();
        var (right, top) = (App.Screen.Width / App.Screen.Unit, App.Screen.Height / App.Screen.Unit);
        var halves = Parts.List(Parts.Find("ChangeNight/Body")!);
        // The outermost edges of all parts of the curtain are compared with the four edges of the
        // screen; they may lie beyond these but not short of them.
        Assert.True(halves.Min(static half => half.X - half.Width / 2f) < Tolerance);
        Assert.True(halves.Max(static half => half.X + half.Width / 2f) > right - Tolerance);
        Assert.True(halves.Min(static half => half.Y - half.Height / 2f) < Tolerance);
        Assert.True(halves.Max(static half => half.Y + half.Height / 2f) > top - Tolerance);
    }

    [Theory]
    [InlineData(1080, 2340)]
    [InlineData(3840, 1080)]
    public void The_fair_is_painted_up_to_the_edges_of_every_screen(int width, int height)
    {
        // The painting is centred on its node, so its edges lie at plus and minus these values in
        // the node's own coordinates.
        const float halfWidth = 2048f, halfHeight = 1024f; // of the painting
        using var game = new MapGame(won: 20);
        Assert.True(game.Places.StartTLELocation());
        Assert.NotNull(game.Session.Until(nameof(TLELevels)));
        App.Screen.Set(width, height, fullScreen: false);
        game.Session.Frames(10);
        var (ground, camera) = (Parts.Find("TLE1")!, game.Windows.GetCameraCmp()!.camera3d!);
        // View coordinates run from 0 to 1, so these are the lower left and upper right corners of
        // the picture, carried over into the painting's coordinates. A corner at -2048.3 still
        // passes, one at -2049 would show what lies beyond the paint.
        var (low, high) = (ground.ToLocal(camera.ViewToWorld(Vector2.Zero)), ground.ToLocal(camera.ViewToWorld(Vector2.One)));
        Assert.True(low.X > -halfWidth - Tolerance && low.Y > -halfHeight - Tolerance, $"the lower left corner is at {low}");
        Assert.True(high.X < halfWidth + Tolerance && high.Y < halfHeight + Tolerance, $"the upper right corner is at {high}");
    }
}
