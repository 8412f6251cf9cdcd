/*
 * Runs the game and its services in one process and answers the network's page as a browser would.
 * The constructor brings the game to an open SignInWait window, with the page's address caught in
 * page; a test then calls Write and steps the game with Frames or Until until the answer has taken
 * effect. In the assertions Until gives null when its condition isn't met in time, while Tap gives
 * null when the tap went through. The game's managers are static, so a test disposes one Session
 * before it starts the next on the same save folder.
 */
using System.Collections.Concurrent;
using System.Net.Http.Json;
using System.Text.Json;
using Korva.Social;
using Mirelune.Drive;
using Mirelune.Services;
using RealtimePlugin;
using Device = Mirelune.Services.Tests.Device;

/// <summary>From "Log in" through the network's page in a browser and back into the game.</summary>
public sealed class SignInPageTests : IDisposable
{
    /// <summary>
    /// Holds the services' data, the player's saves and, in one test, a second server's data.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly LocalServices services;
    readonly Session game;
    readonly HttpClient browser = new();
    /// <summary>
    /// The service's log. Its lines can come from other threads, hence the concurrent queue. Tests
    /// clear it before the step whose requests they look for.
    /// </summary>
    readonly ConcurrentQueue<string> asked = [];
    /// <summary>
    /// Where Write sends its answer. OpenLink sets it, and tests replace it to answer for somebody
    /// else.
    /// </summary>
    Uri? page;

    public SignInPageTests()
    {
        services = LocalServices.Start(new() { Data = Path.Combine(folder, "services"), Game = new(new Files(folder).Content, new Files(folder).Baked), Log = asked.Enqueue });
        game = new(new() { Seed = 5, SaveFolder = Path.Combine(folder, "player"), Language = "ru" }, new GameOptions { Won = 12, Services = services.Address });
        // Catches the address instead of opening a browser; true tells the game that the link was
        // opened.
        App.Device.OpenLink = address =>
        {
            page = address;
            return true;
        };
        // The panel must be ready and nothing may lie over it, or the tap on the options button
        // below would be refused.
        Assert.NotNull(game.Until(static () => wndMgr.GetWindowObj<MainPanel>()?.Interactive == InteractiveState.start && wndMgr.GetActiveWndType() == WndType.none));
        game.Frames(40);
        Assert.Null(game.Tap("MainPanel/MainPanel/BottomLeft/Container/ButtonOptions"));
        Assert.NotNull(game.Until(nameof(Options)));
        LogIn();
    }

    public void Dispose()
    {
        // The game goes first, as it talks to the services, and the folder last, as both keep
        // files in it.
        game.Dispose();
        services.Dispose();
        browser.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task The_game_goes_on_by_itself_when_somebody_has_signed_in()
    {
        // The number in the game's window also has to be on the page, so that a player can tell
        // that the two belong together.
        var shown = wndMgr.GetWindowObj<SignInWait>()?.Part<Label>("Number").Text ?? "";
        var html = await browser.GetStringAsync(page);
        Assert.Contains(shown, html);
        Assert.Contains("Войти", html);
        await Write("Clara Finch", "abc"); // too short
        // Time enough for the game to ask again; a refused word must leave it waiting.
        game.Frames(120);
        Assert.True(wndMgr.IsWndExists<SignInWait>());

        await Write("Clara Finch", "moon");
        Assert.NotNull(game.Until(static () => SocialMgr.Instance.FullName == "Clara Finch" && !wndMgr.IsWndExists<SignInWait>()));
        game.Frames(2);
        Assert.NotNull(game.Until(static () => SocialMgr.Instance.Avatar is not null)); // the network draws a portrait
        Assert.Equal("Clara Finch", wndMgr.GetWindowObj<Options>()?.Part<Label>("OptionsP/FB/Button_Logout/TextName").Text);
        // Neither the long wait nor the portrait may keep a request slot once it is done.
        Assert.DoesNotContain(SocialGenerals.request, static slot => slot.inUse);
        Assert.False(IsToldLate);
        // The name reaches the chat account later than SocialMgr, so it needs a wait of its own.
        Assert.NotNull(game.Until(static () => chatMgr.GetMeAccountName() == "Clara Finch")); // others see it, too
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public async Task A_clock_that_is_a_year_ahead_keeps_nobody_from_signing_in()
    {
        // Moved while the game is already waiting, so a deadline taken from the wall clock would
        // have passed at once.
        App.Clock.MoveWall(TimeSpan.FromDays(365));
        await Write("Clara Finch", "moon");
        Assert.NotNull(game.Until(static () => SocialMgr.Instance.FullName == "Clara Finch"));
    }

    [Fact]
    public async Task A_player_who_signs_out_is_forgotten_even_if_the_network_answers_late()
    {
        await Write("Clara Finch", "moon");
        // Waits only for IsLoggedIn, which can be true before the name is known, so the network's
        // answer may still be on its way when Logout is called.
        Assert.NotNull(game.Until(static () => SocialMgr.Instance.IsLoggedIn));
        SocialMgr.Instance.Logout();
        // Lets a late answer arrive while nobody is signed in. The next login must not bring up a
        // name from it.
        game.Frames(60);
        SocialMgr.Instance.Login(SocialSelector.FB);
        Assert.Equal("", SocialMgr.Instance.FullName);
    }

    [Fact]
    public async Task The_next_start_knows_who_is_signed_in_and_logs_no_warning()
    {
        await Write("Clara Finch", "moon");
        Assert.NotNull(game.Until(static () => SocialMgr.Instance.FullName == "Clara Finch" && !wndMgr.IsWndExists<SignInWait>()));
        game.Frames(120);
        game.Dispose();

        List<string> complaints = [];
        using var again = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "player"), Language = "ru" }, new GameOptions { Services = services.Address });
        // Set after the Session has been created, so only what is logged from here on is
        // collected. The lock is there because lines can come from several threads.
        App.Log.Sink = (kind, line) =>
        {
            if (kind >= LogKind.Warning) lock (complaints) complaints.Add(line);
        };
        Assert.NotNull(again.Until("map"));
        Assert.NotNull(again.Until(static () => SocialMgr.Instance.FullName == "Clara Finch"));
        again.Frames(120);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)] // the game knows who has signed in, but the game server doesn't yet
    [InlineData(true)] // the game server knows, but its answer hasn't arrived
    [InlineData(true, true)] // the answer has arrived, but nothing has been saved since
    public async Task A_player_who_is_cut_off_while_he_signs_in_chooses_his_progress_after_the_next_start(bool isServerTold, bool hasAnswered = false)
    {
        // Another device first gives Clara's account a progress of 60 wins, so that there is
        // something to choose between: this game has 12.
        using (var elsewhere = new Device(services.Address))
        {
            await elsewhere.SignIn();
            await elsewhere.Account("assign-account", Device.Network, await elsewhere.Authorize("Clara Finch", "moon") ?? "");
            var copy = dataMgr.GetCurrentWrapData();
            (copy.ps![0].wincount, copy.pg![0].appstarttime) = (60, 1);
            Assert.Equal(Device.Ok, (await elsewhere.Call("savedata", new WrapServerData { md = copy }.ToJson())).Status);
        }
        // The guest's name and score must not pass to Clara. At the end the name is hers and the
        // score is 0 instead of 50.
        dataMgr.SetPlayerName("Gus"); // a guest
        dataMgr.GetPlayerContestInfo(Chat.ContestType.Chest, 7).score_count = 50; // to a team that isn't hers
        dataMgr.SaveDataNoCheck();
        game.Frames(60);
        // The other device's assign-account is in the log as well and would end the wait below too
        // early.
        asked.Clear();
        await Write("Clara Finch", "moon");
        // Three moments to cut the game off, from early to late: the network's login is known, the
        // server has logged the assign request, or its answer has made the account personal. The
        // Dispose that follows is the cut.
        Assert.NotNull(game.Until(() => hasAnswered ? dataMgr.IsAccountPersonal
            : isServerTold ? asked.Any(static line => line.StartsWith("assign", StringComparison.Ordinal)) : SocialMgr.Instance.IsLoggedIn));
        game.Dispose();

        // The options don't set Won, so the 12 wins found below can only come from the save
        // folder.
        using var again = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "player"), Language = "ru" }, new GameOptions { Services = services.Address });
        Assert.NotNull(again.Until(nameof(PlayerProgress)));
        Assert.Equal((12, 60), (dataMgr.GetPlayerWin(), dataMgr.GetCompareDtataPlayerWinCount()));
        Assert.Equal(("Clara Finch", 0), (dataMgr.GetPlayerName(), dataMgr.GetPlayerContestInfo(Chat.ContestType.Chest, 7).score_count));
    }

    [Fact]
    public async Task The_progress_on_this_device_is_saved_to_its_account_before_another_takes_its_place()
    {
        dataMgr.SetFBLogined(); // somebody has signed in here before
        // Saves on this device only, so the server lacks this progress until the game sends it.
        dataMgr.SaveOnDisk(); // as after a purchase while the server was away
        asked.Clear();
        await Write("Clara Finch", "moon");
        Assert.NotNull(game.Until(() => asked.Any(static line => line.StartsWith("assign", StringComparison.Ordinal))));
        // The wait ended with the assign request, so a savedata line that is in the queue by now
        // didn't have to wait for the new account.
        Assert.Contains(asked, static line => line.Contains("savedata", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("Clara Finch")] // as the network knows her
    [InlineData("Mina")] // as she calls herself in her team
    public async Task A_player_keeps_his_name_when_somebody_else_signs_in_on_his_device(string name)
    {
        await Write("Clara Finch", "moon");
        Assert.NotNull(game.Until(static () => chatMgr.GetMeAccountName() == "Clara Finch"));
        if (name != "Clara Finch") dataMgr.SetPlayerName(name);
        dataMgr.SaveData();
        // The renamed account must have reached the server before somebody else signs in;
        // otherwise the check would depend on which came first.
        Assert.NotNull(game.Until(static () => !dataMgr.IsCopyUnderWay));
        var clara = chatMgr.GetMeAccountId();
        await Change("Otto Winter", "lantern");
        Assert.NotNull(game.Until(static () => chatMgr.GetMeAccountName() == "Otto Winter"));
        // Both names are checked: Clara's must not have been overwritten by Otto's, and his must
        // not be hers.
        Assert.Equal((name, "Otto Winter"), (await NameOf(clara), await NameOf(chatMgr.GetMeAccountId())));
        await Change("Clara Finch", "moon");
        Assert.NotNull(game.Until(() => chatMgr.GetMeAccountId() == clara && !chatMgr.IsInitChatWait()));
        // Time in which a wrong name could still be sent after Clara's return.
        game.Frames(60);
        Assert.Equal(name, await NameOf(clara));

        async Task Change(string next, string word)
        {
            // Tapped again and again until it is accepted, as the button can't be tapped at every
            // moment.
            Assert.NotNull(game.Until(() => game.Tap("Options/Options/OptionsP/FB/Button_Logout/Button") is null));
            LogIn();
            await Write(next, word);
        }

        // Asks as a stranger's device, so it sees the name that other players get and not what
        // this game remembers. First throws if the account isn't in the list.
        async Task<string?> NameOf(uint account)
        {
            using var elsewhere = new Device(services.Address);
            await elsewhere.SignIn();
            return JsonDocument.Parse((await elsewhere.Call("top_users_by_star")).Response).RootElement.EnumerateArray()
                .First(row => row.GetProperty("id").GetUInt32() == account).GetProperty("first_name").GetString();
        }
    }

    [Fact]
    public async Task A_player_signs_in_once_on_each_server_and_has_his_name_there_even_before()
    {
        await Write("Clara Finch", "moon");
        Assert.NotNull(game.Until(static () => chatMgr.GetMeAccountName() == "Clara Finch"));
        game.Dispose();

        // A second server with data of its own, where nobody from the first one has an account.
        using var friends = LocalServices.Start(new() { Data = Path.Combine(folder, "friends"), Game = new(new Files(folder).Content, new Files(folder).Baked) });
        // The order matters. On the friends' server Clara isn't signed in but already has her
        // name, and Otto signs in there. Back on the first server she is still signed in, and on
        // the return to the friends' server he is.
        foreach (var (server, isKnown, name) in ((Uri?, bool, string)[])[(friends.Address, false, "Clara Finch"), (null, true, "Clara Finch"), (friends.Address, true, "Otto Winter")])
        {
            var options = new GameOptions { Services = services.Address, Server = server is null ? null : GameHost.Read(server.OriginalString) };
            using var again = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "player"), Language = "ru" }, options);
            if (isKnown) Assert.NotNull(again.Until(static () => SocialMgr.Instance.IsLoggedIn));
            if (isKnown) Assert.Equal(name, SocialMgr.Instance.FullName); // the network hasn't answered yet
            Assert.NotNull(again.Until(() => chatMgr.GetMeAccountName() == name));
            Assert.Equal(isKnown, SocialMgr.Instance.IsLoggedIn);
            if (!isKnown)
            {
                // Set again for this Session, so that Write reaches the page which the friends'
                // server has just offered.
                App.Device.OpenLink = address => (page = address) is not null;
                SocialMgr.Instance.Login(SocialSelector.FB);
                Assert.NotNull(again.Until(nameof(SignInWait)));
                await Write("Otto Winter", "moon"); // her brother is the one who has friends there
            }
            // Waits until the account is settled; leaving earlier could cut the sign-in off and
            // change what the next round finds.
            Assert.NotNull(again.Until(static () => SocialMgr.Instance.Gamers.Count > 0 && dataMgr.IsAccountPersonal)); // the progress follows whoever has signed in
        }
    }

    [Fact]
    public async Task A_player_who_cancels_can_begin_again_and_the_old_page_no_longer_works()
    {
        var old = page;
        Assert.Null(game.Tap("SignInWait/ButtonCancel"));
        game.Frames(30);
        // Cancelling has to end the waiting request too, not just close the window.
        Assert.DoesNotContain(SocialGenerals.request, static slot => slot.inUse);
        LogIn();
        Assert.NotEqual(old, page);
        // The server must have dropped the first page; a late answer there would otherwise sign
        // somebody in whom no game waits for.
        using (var late = await browser.GetAsync(old)) Assert.False(late.IsSuccessStatusCode);

        // The other way in, without a browser: it leads to a form inside the game.
        Assert.Null(game.Tap("SignInWait/ButtonHere")); // the browser isn't his
        Assert.NotNull(game.Until(nameof(TestSignIn)));
        Assert.Null(game.Tap("TestSignIn/ButtonCancel"));
        game.Frames(60);

        // a browser would warn of a certificate that only the game knows
        (ServiceHosts.Chosen, page) = (ServiceHosts.Game! with { Print = new('a', 64) }, null);
        Assert.Null(game.Tap("Options/Options/OptionsP/FB/Button_Login"));
        Assert.NotNull(game.Until(nameof(TestSignIn)));
        // Chosen is static, so it would carry over to whatever runs next.
        ServiceHosts.Chosen = null;
        // Page was emptied before the tap, so null proves that no link was opened.
        Assert.Null(page);
        Assert.Equal((false, 0), (SocialMgr.Instance.IsLoggedIn, game.Errors));
    }

    [Fact]
    public void The_game_stops_waiting_for_a_page_that_nobody_answers()
    {
        // Nobody writes to the page, so the window has to close by itself within the limit given
        // here.
        Assert.NotNull(game.Until(static () => !wndMgr.IsWndExists<SignInWait>(), 620f));
        Assert.True(IsToldLate);
        game.Frames(30);
        Assert.DoesNotContain(SocialGenerals.request, static slot => slot.inUse);
        // Its own assertions show that a new sign-in can begin after one has run out.
        LogIn();
    }

    [Fact]
    public async Task A_friend_is_invited_by_a_text_to_send_and_by_the_network()
    {
        var own = page;
        // Otto needs an account at the network before Clara signs in, or he wouldn't be among her
        // friends. Visit overwrites page, so hers is kept and put back.
        await Visit("Otto Winter");
        page = own;
        await Write("Clara Finch", "moon");
        Assert.NotNull(game.Until(static () => SocialMgr.Instance.Friends.Count > 0));
        game.Frames(60);
        Assert.Null(game.Tap("Options/Options/ButtonX"));
        game.Frames(60);
        Assert.Null(game.Tap("MainPanel/MainPanel/BottomRight/Container/ButtonTop"));
        Assert.NotNull(game.Until(() => game.Tap("PlayerTop/PlayerTop/Buttons/ButtonFriends/Enable") is null));
        game.Frames(60);
        var row = wndMgr.GetWindowObj<PlayerTop>()?.Part("Friends").All<TopListItem>().First(static row => row.Node.Part<Label>("fullName").Text == "Otto Winter");
        // If his row were missing, nothing would be clicked, and the checks of the clipboard and
        // the page would fail.
        row?.Node.Part<BaseButton>("buttonInvite").OnClick();
        game.Frames(60);

        Assert.Contains("Мирелюн", App.Device.Clipboard);
        // His next visit shows who has invited him, which proves that the invitation reached the
        // network and not just the clipboard.
        Assert.Contains("Clara Finch", await Visit("Otto Winter"));
        Assert.Equal(0, game.Errors);

        // Signs somebody in without a game and returns the page as it looks after the answer. The
        // server sends the page's address relative to its own, hence the combined Uri.
        async Task<string> Visit(string name)
        {
            using var answer = await browser.PostAsync(new Uri(services.Address, "sign-in"), new FormUrlEncodedContent([]));
            page = new(services.Address, (await answer.Content.ReadFromJsonAsync<JsonElement>()).GetProperty("page").GetString());
            await Write(name, "moon");
            return await browser.GetStringAsync(page);
        }
    }

    /// <summary>
    /// Searches both trees of the scene, as the message may be in either, and compares it with the
    /// text in the game's current language.
    /// </summary>
    static bool IsToldLate => App.Scene.Lasting.All<Label>().Concat(App.Scene.Root.All<Label>()).Any(static label => label.Text == LocalizationUtility.Get("ui_signin_late"));

    // With two fingers at once, which still open only one page.
    void LogIn()
    {
        // Refusal gives null when the button can be tapped and then also its position, which both
        // taps use.
        var button = Vector2.Zero;
        Assert.NotNull(game.Until(() => Parts.Find("Options/Options/OptionsP/FB/Button_Login") is { } login && Parts.Refusal(login, out button) is null, 3f));
        // The second tap comes one frame after the first. A game that took both would start two
        // sign-ins, and page might not belong to the one it waits for.
        game.Tap(Session.ToUnits(button), Session.ToUnits(button), framesBetween: 1);
        Assert.NotNull(game.Until(nameof(SignInWait)));
        game.Frames(40);
    }

    /// <summary>
    /// Doesn't look at the status, so a test can also send a word that is refused and see how the
    /// game takes it.
    /// </summary>
    async Task Write(string name, string word) => (await browser.PostAsync(page, new FormUrlEncodedContent([new("name", name), new("word", word)]))).Dispose();
}
