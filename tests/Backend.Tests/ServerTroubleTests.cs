/*
 * Plays sessions of the game against a scripted server and checks what survives when it stays
 * silent, refuses calls or loses them. A test first sets server.Answer, which turns a request into
 * a status and body, or into null for no answer, and only then calls Begin, since loading already
 * talks to the server. It then drives the session with Until, Frames and Tap, and judges by the
 * global dataMgr and by the requests collected in server.Asked. Sessions of one test share a save
 * folder, so a second Begin carries on from what the first left on disk. The answer functions
 * capture local variables, so changing such a variable changes the server in the middle of play.
 */
using Korva.Social;
using Mirelune.Drive;

/// <summary>The game with a server that fails.</summary>
public sealed class ServerTroubleTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for every test case, so a case starts with an empty folder and
    /// finds no progress of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly ScriptedServer server = new();

    public void Dispose()
    {
        // The tests hold their sessions in using declarations, so these have ended before the
        // server goes and the folder is deleted.
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The default of 12 wins is where "wc":12 in the tests below comes from. Restarts pass 0, so a
    /// higher count found there must stem from the disk or the server.
    /// </summary>
    Session Begin(int won = 12) => new(new() { Seed = 5, SaveFolder = folder, Language = "en" }, new GameOptions { Won = won, Services = server.Address });

    /// <summary>
    /// Counts requests as they arrive, whatever the answer, so it rises even for a copy that is
    /// refused or left hanging.
    /// </summary>
    int Saves => server.Asked.Count(static form => form["method"] == "savedata");

    [Fact]
    public void A_server_that_never_answers_holds_nobody_up()
    {
        server.Answer = static _ => null;
        using var game = Begin();
        Assert.NotNull(game.Until("map", seconds: 10f));

        // nor does it disturb a player who has stopped waiting for it
        Assert.Null(game.GoToMap());
        // Tap gives null when the tap succeeds, so wrapping it in Until repeats it until the
        // button can be pressed.
        Assert.NotNull(game.Until(() => game.Tap("MainPanel/ButtonTop") is null));
        Assert.NotNull(game.Until(nameof(NoInternet)));
        game.Frames(60);
        Assert.NotNull(game.Until(() => game.Tap("NoInternet/ButtonContinue") is null));
        // Errors may come long after the window has closed, so the game runs on before they are
        // counted.
        game.Frames(300);
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_newer_version_is_offered_and_may_wait()
    {
        // "AppVersion" isn't singled out with status 2 here, as it is in tests below, so the
        // question succeeds and the update is offered.
        server.Answer = static form => (200, ScriptedServer.Reply(form["method"] == "loaddata" ? "{}" : ""), "");
        using var game = Begin();
        Assert.NotNull(game.Until(() => game.Tap("Loading/Update/ButtonUpdate") is null));
        // The offer has to outlast a press of the update button: if it closed meanwhile,
        // ButtonLater couldn't be tapped.
        game.Frames(300);
        Assert.Null(game.Tap("Loading/Update/ButtonLater"));
        Assert.NotNull(game.Until("map"));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Copies_are_sent_one_after_the_other_so_that_none_comes_late()
    {
        // Copies get no answer at all, so the first one stays under way for the rest of the test.
        server.Answer = static form => form["method"] == "savedata" ? null : (200, ScriptedServer.Reply(form["method"] == "loaddata" ? """{"id":1007}""" : ""), "");
        using var game = Begin();
        Assert.NotNull(game.Until(() => Saves == 1));
        for (var i = 0; i < 3; i++)
        {
            // New coins before each save make the progress differ, so a count that stays at 1
            // can't be explained by there being nothing new to send.
            dataMgr.AddPlayerItem(PlayerItemType.coins, 100);
            dataMgr.SaveData();
            game.Frames(3);
        }
        Assert.Equal(1, Saves);
        Assert.Contains(server.Asked, static form => form["params"].Contains("\"id\":1007", StringComparison.Ordinal)); // and it names its account, so that it can't get into another
    }

    [Fact]
    public void Coins_that_came_with_the_progress_are_paid_once_however_often_it_is_read()
    {
        // The server's copy, with 50 coins waiting in "gf". It changes only when a save gets
        // through.
        var stored = """{"gf":50}""";
        var isClosed = true;
        server.Answer = form =>
        {
            if (form["method"] == "savedata" && isClosed) return (503, "", "");
            // The parameters arrive in single quotes, which must go before the text can be served
            // again as JSON.
            if (form["method"] == "savedata") stored = form["params"].Trim('\'');
            return (200, ScriptedServer.Reply(form["method"] == "loaddata" ? stored : "", status: form["action"] == "AppVersion" ? 2 : 1), "");
        };
        var coins = 0;
        // Start 0 shows the gift, but its save is refused, so the server still offers 50. Start 1
        // reads that again and must not pay; then the server opens and takes a save with "gf":0.
        // Start 2 reads the settled copy.
        for (var start = 0; start < 3; start++)
        {
            using var game = Begin(won: start == 0 ? 12 : 0);
            Assert.Equal(start is 0, game.Until(nameof(Gift), 8f) is not null);
            if (start == 0) coins = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
            Assert.Equal(coins, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
            if (start == 1) isClosed = false;
            dataMgr.SaveData();
            game.Frames(120);
            game.Quit();
        }
        Assert.Contains("\"gf\":0", stored);
        // A new gift after a settled one must be paid: remembering the first 50 may not block
        // these 70.
        stored = stored.Replace("\"gf\":0", "\"gf\":70");
        using var later = Begin(won: 0);
        Assert.NotNull(later.Until(nameof(Gift)));
        Assert.Equal(coins + 70, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
    }

    [Fact]
    public void A_lost_connection_while_saving_never_makes_a_players_own_progress_look_foreign()
    {
        // After the first save the server holds a copy the game never heard was accepted; after
        // the second it holds an older one than the game last sent. Neither may be taken for
        // another player's progress.
        var (stored, saves) = ("{}", 0);
        server.Answer = form =>
        {
            if (form["method"] != "savedata") return (200, ScriptedServer.Reply(form["method"] == "loaddata" ? stored : "", status: form["action"] == "AppVersion" ? 2 : 1), "");
            if (++saves != 2) stored = form["params"].Trim('\''); // the first arrives, but its answer is lost; the second is lost itself
            return saves > 2 ? (200, ScriptedServer.Reply(""), "") : (503, "", "");
        };
        using var game = Begin();
        Assert.NotNull(game.Until("map"));
        // Each round waits for the save before it to fail and then adds a win: 12 becomes 13, then
        // 14, which is the count looked for below.
        for (var save = 2; save <= 3; save++)
        {
            Assert.NotNull(game.Until(() => Saves >= save - 1 && !dataMgr.IsCopyUnderWay)); // the game may have sent one of its own
            dataMgr.OnWinLevel();
            dataMgr.SaveData();
        }
        // Waiting for either outcome lets a wrong question about foreign progress end the wait at
        // once, and the next line then names it.
        Assert.NotNull(game.Until(() => stored.Contains("\"wc\":14,") || dataMgr.IsNeedCopareData()));
        Assert.False(dataMgr.IsNeedCopareData());
    }

    [Fact]
    public void After_a_lost_connection_the_last_copy_still_reaches_the_server_before_the_game_closes()
    {
        var (stored, isBroken) = ("{}", true);
        server.Answer = form =>
        {
            if (form["method"] == "savedata" && isBroken) return (503, "", "");
            if (form["method"] == "savedata") stored = form["params"].Trim('\'');
            return (200, ScriptedServer.Reply(form["method"] == "loaddata" ? stored : "", status: form["action"] == "AppVersion" ? 2 : 1), "");
        };
        using var game = Begin();
        // A save has been sent and none is under way, so it has already failed, and the server's
        // copy is still "{}".
        Assert.NotNull(game.Until(() => Saves > 0 && !dataMgr.IsCopyUnderWay && !wndMgr.IsWndExists<Loading>()));
        isBroken = false;
        // No frames run between the repair and this call, so a copy that arrives was sent by
        // quitting.
        game.Quit();
        Assert.Contains("\"wc\":12,", stored);
    }

    [Theory]
    [InlineData(null)] // it takes longer than he waits
    [InlineData(503)]
    [InlineData(503, true)] // and then his disk fails
    public void Progress_from_elsewhere_isn_t_overwritten_while_the_server_can_t_send_it(int? answer, bool isChoiceLost = false)
    {
        var (stored, isInTrouble) = ("{}", false);
        server.Answer = form =>
        {
            if (form["method"] == "savedata") stored = form["params"].Trim('\'');
            // Only loading is in trouble. Saves still get through, so a wrong overwrite would show
            // in the copy and in the count.
            return isInTrouble && form["method"] == "loaddata" ? answer is { } status ? (status, "", "") : null
                : (200, ScriptedServer.Reply(form["method"] == "loaddata" ? stored : "", status: form["action"] == "AppVersion" ? 2 : 1), "");
        };
        var (file, old) = (Path.Combine(folder, "player.data"), Path.Combine(folder, "old"));
        using (var game = Begin())
        {
            Assert.NotNull(game.Until(() => game.Until("map") is not null && Saves > 0 && !dataMgr.IsCopyUnderWay));
            // Stands for a win on another device: the server says 13 while this game has 12, so
            // loading the copy brings up the choice.
            stored = stored.Replace("\"wc\":12,", "\"wc\":13,");
            dataMgr.LoadPlayerServerData();
            Assert.NotNull(game.Until(nameof(PlayerProgressNotify)));
            // Keeps the save file from before the choice, to be put back below as if the choice
            // had never reached the disk.
            File.Copy(file, old);
            var saves = Saves;
            isInTrouble = true;
            Assert.Null(game.Tap("PlayerProgressNotify/ButtonSelect"));
            Assert.NotNull(game.Until(static () => !dataMgr.IsNeedCopareData()));
            game.Frames(60);
            // The game goes on with the 13 wins he chose, and has sent nothing while the server
            // couldn't confirm them.
            Assert.Equal((13, saves), (dataMgr.GetPlayerWin(), Saves));
            dataMgr.OnWinLevel();
            game.Quit();
        }
        if (isChoiceLost) File.Move(old, file, overwrite: true);
        isInTrouble = false;
        using var later = Begin(won: 0);
        Assert.NotNull(later.Until(() => stored.Contains("\"wc\":14,") || dataMgr.IsNeedCopareData()));
        // With the choice on disk the restart sends 14 wins without asking. With the old file
        // back, the game knows nothing of the choice and must ask again.
        Assert.Equal(isChoiceLost, dataMgr.IsNeedCopareData()); // otherwise he has already chosen
    }

    [Theory]
    [InlineData("assign-account")]
    [InlineData("savedata")]
    public void A_server_that_refuses_a_call_isn_t_told_again_and_again_who_has_signed_in(string refused)
    {
        server.Answer = form => (200, form.Path switch
        {
            "/authorize" => """{"user_id":"7","access_token":"moon","expires_in":"9999"}""",
            "/method/users.get" => """{"response":[{"id":7,"first_name":"Clara"}]}""",
            "/method/execute.GetFriends" => "", // so that he is asked for them again
            _ => ScriptedServer.Reply(form["method"] == "loaddata" ? "{}" : "", status: form["action"] == "AppVersion" || refused == form["action"] || refused == form["method"] ? 2 : 1),
        }, "");
        using var game = Begin(won: 5);
        Assert.NotNull(game.Until(() => game.Until("map") is not null && server.Asked.Count > 0 && !dataMgr.IsCopyUnderWay));
        SignIn(game, "Clara");
        Assert.NotNull(game.Until(() => Told > 0));
        game.Frames(60);
        // Taken once the sign-in has settled. The three calls that follow would each be an
        // occasion to repeat the refused one.
        var told = Told;
        for (var i = 0; i < 3; i++)
        {
            dataMgr.StartGetServerJson("top_users_by_star", "'{}'", static (_, _) => { });
            game.Frames(60);
        }
        Assert.Equal(told, Told);
    }

    [Theory]
    [InlineData("request")]
    [InlineData("answer")]
    [InlineData("nothing")] // the player buys while the game asks which progress to go on with
    [InlineData("answer", true)]
    public void Signing_in_leaves_behind_only_what_another_player_has_paid_for(string lost, bool isOwn = false)
    {
        const int anna = 1001, clara = 1002;
        // person is whoever the sign-in page lets in; account is the one the server currently
        // reads and writes. They differ while an assignment is lost.
        var (person, account, isBroken) = (anna, anna, false);
        var copies = new Dictionary<int, string> { [anna] = $$"""{"id":{{anna}}}""" };
        server.Answer = form =>
        {
            if (form.Path == "/authorize") return (200, $$"""{"user_id":"{{person}}","access_token":"{{person}}","expires_in":"9999"}""", "");
            if (form.Path == "/method/users.get") return (200, $$"""{"response":[{"id":{{person}},"first_name":"{{person}}"}]}""", "");
            var (before, saved) = (account, form["params"].Trim('\''));
            if (form["action"] == "assign-account")
            {
                // With "request" the account stays Anna's; with "answer" it becomes Clara's
                // although the game sees a 503. A later repeat then finds nothing to change and
                // isn't told "other".
                if (!isBroken || lost == "answer") account = person;
                return isBroken ? (503, "", "") : (200, ScriptedServer.Reply(account == before ? "" : "other"), "");
            }
            // A copy must end with the id of the current account, such as "id":1002}, or it is
            // refused. This keeps Anna's progress out of Clara's account.
            var isRefused = form["action"] == "AppVersion" || form["method"] == "savedata" && !saved.EndsWith($"\"id\":{account}}}");
            if (form["method"] == "savedata" && !isRefused) copies[account] = saved;
            return (200, ScriptedServer.Reply(form["method"] == "loaddata" ? copies[account] : "", isRefused ? 2 : 1), "");
        };
        using (var game = Begin())
        {
            Assert.NotNull(game.Until(() => game.Until("map") is not null && Saves > 0 && !dataMgr.IsCopyUnderWay));
            // Clara's copy is Anna's with another id and 20 wins, so 20 at the end proves that
            // hers was taken.
            copies[clara] = copies[anna].Replace("\"wc\":12,", "\"wc\":20,").Replace($"{anna}", $"{clara}");
            if (!isOwn)
            {
                SignIn(game, "Anna");
                Assert.NotNull(game.Until(() => Told == 1));
            }
            Buy(game, "before");
            SocialMgr.Instance.Logout();

            var told = Told;
            (person, isBroken) = (clara, lost != "nothing");
            SignIn(game, "Clara");
            // If nothing is lost, the wait goes on until the choice is open, so that the next
            // purchase falls into that time.
            Assert.NotNull(game.Until(() => Told > told && (isBroken || dataMgr.IsNeedCopareData())));
            Buy(game, "since");
            game.Quit();
        }
        isBroken = false;
        using var later = Begin(won: 0);
        Assert.NotNull(later.Until(nameof(PlayerProgress)));
        Assert.Null(later.Tap("PlayerProgress/SelectProgress/Cloud/ButtonFurther"));
        Assert.NotNull(later.Until(static () => !dataMgr.IsNeedCopareData()));
        // Once Anna has signed in, "before" is hers and stays behind. If nobody had, both
        // purchases are the player's own and go along to Clara.
        Assert.Equal((20, isOwn ? "before since" : "since"), (dataMgr.GetPlayerWin(), string.Join(' ', dataMgr.GetDataTable<PlayerPurchaseInfo>().Select(static purchase => purchase.orderid))));

        static void Buy(Session game, string order)
        {
            Assert.False(dataMgr.GiveOrder(StoreSettings.ProductId("pack1"), order, GlobalUtilites.ToUnix(App.Clock.Now)).IsEmpty);
            game.Frames(60);
        }
    }

    static void SignIn(Session game, string name)
    {
        SocialMgr.Instance.Login(SocialSelector.FB);
        Assert.NotNull(game.Until(static () => wndMgr.GetWindowObj<TestSignIn>() is { HasBody: true }));
        var page = wndMgr.GetWindowObj<TestSignIn>();
        // What is typed decides nothing: the scripted answer to "/authorize" settles who has
        // signed in.
        foreach (var field in (ReadOnlySpan<string>)["Name", "Word"]) page?.Part<InputField>(field).Text = name;
        page?.OnSignIn();
    }

    int Told => server.Asked.Count(static form => form["action"] == "assign-account");

    [Theory]
    [InlineData("""{"md":{}}""")]
    [InlineData("""{"md":{"v":0,"pi":[],"ps":[]}}""")]
    [InlineData("""{"md":{"ps":"x"}}""")]
    [InlineData("""{"md":{"ps":[{"wc":99""")]
    [InlineData("<html>")]
    public void A_damaged_copy_on_the_server_is_replaced_by_the_progress_here(string copy)
    {
        // a success of "AppVersion" would mean that there is a newer one to fetch
        server.Answer = form => (200, ScriptedServer.Reply(form["method"] == "loaddata" ? copy : "", status: form["action"] == "AppVersion" ? 2 : 1), "");
        using var game = Begin();
        Assert.NotNull(game.Until("map"));
        Assert.NotNull(game.Until(() => Saves > 0));
        // The cut-off copy mentions 99 wins, so 12 also shows that no part of a damaged copy was
        // taken over.
        Assert.Equal((12, false), (dataMgr.GetPlayerWin(), dataMgr.IsNeedCopareData()));
    }
}
