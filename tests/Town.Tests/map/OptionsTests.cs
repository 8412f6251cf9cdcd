/*
 * Checks the settings window and the places it leads to: signing in and out, rating, terms,
 * vibration and the note called Hint. The tests about signing in run local services next to a
 * player's session and keep the data of both in one temporary folder, so that a later session can
 * find what an earlier one saved; the others use a MapGame. BeginAt starts a session and waits
 * until the map is idle, Open brings up the settings, and SignIn needs them open. What a test
 * reads comes from shared objects such as SocialMgr.Instance and wndMgr, so one session has to
 * quit before the next begins.
 */
using System.Net;
using Korva.Social;
using Mirelune.Drive;
using Mirelune.Services;

/// <summary>The settings and what they lead to.</summary>
public sealed class OptionsTests
{
    [Fact]
    public void A_player_signs_in_with_name_and_password_stays_signed_in_and_signs_out()
    {
        var folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
        try
        {
            // Declared inside the try, so the services are stopped before the finally block
            // deletes the folder they write to.
            using var services = LocalServices.Start(new() { Data = Path.Combine(folder, "services"), Game = new(new Files(folder).Content, new Files(folder).Baked) });
            using (var first = Begin())
            {
                Open(first);
                SignIn(first, "moon");
                Assert.NotNull(first.Until(() => SocialMgr.Instance.FullName == "Clara Finch"));
                Assert.NotNull(first.Until(() => SocialMgr.Instance.Gamers.Count > 0)); // the town knows everybody
                first.Quit();
            }
            using (var next = Begin())
            {
                // Nobody signs in here: the name has to come back from what the first session left
                // in the folder.
                Assert.NotNull(next.Until(() => SocialMgr.Instance.FullName == "Clara Finch"));
                Open(next);
                Assert.Null(next.Tap("Options/Options/OptionsP/FB/Button_Logout/Button"));
                Assert.False(SocialMgr.Instance.IsLoggedIn);
                next.Frames(5);
                SignIn(next, "another");
                // A refusal gives nothing to wait for, so the test allows a fixed time for the
                // answer and then checks that nobody is signed in.
                next.Frames(120);
                Assert.False(SocialMgr.Instance.IsLoggedIn); // somebody else's name

                // The password refused for Clara Finch is accepted here with a name the services
                // have not met. It also shows that the failed attempt left the login button
                // usable.
                SignIn(next, "another", "Vera");
                Assert.NotNull(next.Until(static () => SocialMgr.Instance.FullName == "Vera" && SocialMgr.Instance.Gamers.Count > 0));
                Assert.Null(next.Tap("Options/Options/ButtonX"));
                Assert.NotNull(next.Until(static () => BackendMgr.HadConnection && wndMgr.GetActiveWndType() == WndType.none));
                next.Frames(60);
                Assert.Null(next.Tap("MainPanel/MainPanel/BottomRight/Container/ButtonTop"));
                // The tap is repeated within the condition until it gets through, which covers the
                // time in which the window and its tab are still coming.
                Assert.NotNull(next.Until(() => next.Tap("PlayerTop/PlayerTop/Buttons/ButtonFriends/Enable") is null));
                // Among his friends the player finds himself, in a row that shows a position.
                Assert.NotNull(next.Until(static () => Friends().Any(static row => row.Part("position").Active && row.Part<Label>("fullName").Text == "Vera")));
                next.Quit();
            }

            Session Begin() => BeginAt(services.Address, folder);
        }
        finally { Directory.Delete(folder, recursive: true); }

        // Gives an empty list while the window is not open, so that Until can go on asking, and
        // leaves out rows that are inactive.
        static IEnumerable<Node> Friends() =>
            wndMgr.GetWindowObj<PlayerTop>()?.Part("Friends").All<TopListItem>().Where(static row => row.Node.Active).Select(static row => row.Node) ?? [];
    }

    [Fact]
    public void A_signed_in_player_sees_his_name_without_the_server_and_his_friends_once_it_is_back()
    {
        var folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
        try
        {
            // Kept outside the block, because it must outlive the first services: the second
            // session starts with it while nothing answers there.
            Uri address;
            // Port 0 lets the system choose a free port. The session is disposed before the
            // services, as it was declared after them.
            using (var services = Serve(0))
            {
                address = services.Address;
                using var first = Begin();
                Open(first);
                SignIn(first, "moon");
                Assert.NotNull(first.Until(static () => SocialMgr.Instance.Gamers.Count > 0));
                first.Quit();
            }
            using var next = Begin();
            Open(next);
            // The services are down at this point, so the name can only come from the player's own
            // saved data.
            Assert.Equal("Clara Finch", wndMgr.GetWindowObj<Options>()?.Part<Label>("OptionsP/FB/Button_Logout/TextName").Text);
            Assert.Null(next.Tap("Options/Options/ButtonX"));

            // Takes the same port again, because the running session keeps the address it was
            // given at the start.
            using var back = Serve(address.Port);
            Assert.Equal(address, back.Address); // and now its door is open
            next.Frames(60);
            Assert.Null(next.Tap("MainPanel/MainPanel/BottomRight/Container/ButtonTop"));
            // The town arrives without a new sign-in, after the player has opened the list.
            Assert.NotNull(next.Until(static () => SocialMgr.Instance.Gamers.Count > 0));

            LocalServices Serve(int port)
            {
                var services = LocalServices.Start(new() { Data = Path.Combine(folder, "services"), Door = new(IPAddress.Loopback, port) });
                _ = services.Address; // known as soon as the port is open, which takes a moment on a busy machine
                return services;
            }

            Session Begin() => BeginAt(address, folder);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Fact]
    public void A_rating_is_thanked_for_once()
    {
        using var game = new MapGame();
        var coins = game.Data.GetPlayerItemCount(PlayerItemType.coins);
        // Both rounds expect the same sum: the first brings the reward, the second must add
        // nothing to it.
        for (var time = 0; time < 2; time++)
        {
            Open(game.Session);
            Assert.Null(game.Session.Tap("Options/Options/OptionsP/ButtonsSocial/ButtonRate/Button"));
            Assert.NotNull(game.Session.Until(nameof(RateUs)));
            Assert.Null(game.Session.Tap("RateUs/RateUs/Stars/Grid/Star3/Icon"));
            game.Session.Frames(2);
            Assert.Null(game.Session.Tap("RateUs/RateUs/ButtonRate"));
            // The coins have to land as well, or they would still be on their way when the next
            // round opens the settings.
            Assert.NotNull(game.Session.Until(() => game.IsFree && !game.Windows.IsCoinsToMainPanel()));
            Assert.Equal(coins + game.Data.GetConstVal(ConstType.ruRewardCoins), game.Data.GetPlayerItemCount(PlayerItemType.coins));
        }
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Without_a_server_nobody_is_sent_to_a_missing_page_of_terms()
    {
        using var game = new MapGame();
        Open(game.Session);
        Assert.Null(game.Session.Tap("Options/Options/OptionsP/ButtonsSocial/ButtonTerms/Button"));
        // The note is expected at once, without a frame in between. If there is none, the
        // comparison is with null and fails.
        Assert.Equal("There’s no internet connection.", Note()?.Part<Label>("Text").Text);
    }

    [Fact]
    public void An_address_of_three_lines_stays_within_its_note()
    {
        using var game = new MapGame();
        // An address of 122 characters without a space, so the text cannot be broken between
        // words.
        GlobalUtilites.OpenPage("https://store.example/" + new string('a', 100));
        // A comparison with null is false, so a missing note fails the test too.
        Assert.True(Note()?.Part("Back").MakeRect().Height > Note()?.Part<Label>("Text").TextSize.Y);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_vibration_switch_is_there_only_on_devices_that_can_vibrate(bool canShake)
    {
        using var game = new MapGame();
        // Set before the settings are opened, so that the window finds it when it decides about
        // the switch.
        App.Device.CanRumble = () => canShake;
        Open(game.Session);
        Assert.Equal(canShake, game.Session.Tap("Options/Options/OptionsP/ButtonsPC/ButtonVibration/Button") is null);
        // After one tap the vibration is on, in the manager and in the player's data alike.
        // Without a device that can vibrate both stay off.
        Assert.Equal((canShake, canShake), (vibrationMgr.IsVibrationEnable(), game.Data.IsVibrationEnable()));
    }

    static Session BeginAt(Uri server, string folder)
    {
        var session = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "player"), Language = "en" }, new GameOptions { Won = 12, Services = server }) { Grace = TimeSpan.FromSeconds(2) };
        Assert.NotNull(session.Until("map"));
        // Reaching the map is not enough: the panel must have become interactive and no window may
        // be open, or the first tap would be refused.
        Assert.NotNull(session.Until(static () => wndMgr.GetWindowObj<MainPanel>()?.Interactive == InteractiveState.start && wndMgr.GetActiveWndType() == WndType.none));
        return session;
    }

    /// <summary>
    /// Fills in the page and sends it, but does not wait for the answer. The caller has to do so,
    /// since a refusal is one of the expected results.
    /// </summary>
    static void SignIn(Session session, string word, string name = "Clara Finch")
    {
        Assert.Null(session.Tap("Options/Options/OptionsP/FB/Button_Login"));
        Assert.NotNull(session.Until(nameof(TestSignIn)));
        Assert.NotNull(session.Tap("Options/ButtonX")); // out of reach meanwhile
        // Writes straight into the fields instead of typing. If the page were missing nothing
        // would be written, and the tap on its button below would fail.
        foreach (var (field, text) in (ReadOnlySpan<(string, string)>)[("Name", name), ("Word", word)])
            if (wndMgr.GetWindowObj<TestSignIn>() is { } page) page.Part<InputField>(field).Text = text;
        session.Frames(2);
        Assert.Null(session.Tap("TestSignIn/TestSignIn/ButtonSignIn"));
    }

    /// <summary>
    /// Null while there is no canvas or no note on it, so callers have to ask with a question mark.
    /// </summary>
    static Node? Note() => wndMgr.GetCameraCmp()?.canvas?.Node.Find("Hint");

    static void Open(Session session)
    {
        session.Frames(40); // the panel is still on its way in
        Assert.Null(session.Tap("MainPanel/MainPanel/BottomLeft/Container/ButtonOptions"));
        Assert.NotNull(session.Until(nameof(Options)));
    }
}
