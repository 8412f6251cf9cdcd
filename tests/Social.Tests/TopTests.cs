/*
 * Opens the leaderboard window as a player would, by tapping buttons in a running game, and checks
 * the rows and panels it shows. One test starts local services with a fresh player, the other cuts
 * off a `Town` server and brings it back. Both reach the window through `Top`, which is null until
 * it exists, so waits compare with `true`. Note the opposite results: `Session.Until` gives a
 * non-null value on success, while `Tap` gives null.
 */
using Mirelune.Drive;
using Mirelune.Services;
using Town = Mirelune.Services.Tests.Town;

/// <summary>The leaderboards, against the real services.</summary>
public sealed class TopTests
{
    [Fact]
    public void The_best_come_first_and_a_row_leads_to_its_team_and_back()
    {
        // Holds both the services' data and the player's save. The `using` variables inside the
        // `try` are disposed before `finally` deletes it.
        var folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
        try
        {
            using var services = LocalServices.Start(new() { Data = Path.Combine(folder, "services"), Game = new(new Files(folder).Content, new Files(folder).Baked) });
            using var session = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "player"), Language = "en" }, new GameOptions { Won = 5, Services = services.Address });
            Assert.NotNull(session.Until("map"));
            Assert.NotNull(session.Until(static () => BackendMgr.HadConnection && wndMgr.GetActiveWndType() == WndType.none));
            session.Frames(60);
            Assert.Null(session.Tap("MainPanel/MainPanel/BottomRight/Container/ButtonTop"));
            Assert.NotNull(session.Until(static () => Top?.Part("Players").Active == true));
            session.Frames(5);

            // Sorted by `Index`, so the check doesn't depend on the order in which the rows are
            // found. A missing window gives an empty array, which fails the length check.
            var rows = Top?.Part("Players").All<TopListItem>().Where(static row => row.Node.Active).OrderBy(static row => row.Index).ToArray() ?? [];
            // Only digits are kept, so a score written as 1,250 parses as 1250.
            var scores = rows.Select(static row => int.Parse(string.Concat(row.Node.Part<Label>("back/backCup/score").Text.Where(char.IsDigit)))).ToArray();
            Assert.True(rows.Length > 4);
            Assert.Equal(scores.OrderDescending(), scores);

            // Selecting the row comes first: it brings up the team button clicked next.
            rows[0].Node.Part<BaseButton>("back").OnClick();
            session.Frames(2);
            rows[0].Node.Part<BaseButton>("buttonViewTeam").OnClick();
            Assert.NotNull(session.Until(static () => Top?.Part("TeamInfo").Active == true));
            Assert.NotEmpty(Top?.Part<Label>("TeamInfo/TextNameTeam").Text ?? "");
            // The tap is repeated until it gets through, which is when it returns null.
            Assert.NotNull(session.Until(() => session.Tap("PlayerTop/PlayerTop/TeamInfo/ButtonBack") is null));
            Assert.True(Top?.Part("Players").Active);

            // the player is in the list, even before teams are unlocked
            Top?.OnTeamsClick();
            Top?.OnPlayersClick();
            // This test sets no player name, so the player's own row is recognised by the
            // localised text for a nameless user.
            var noName = LocalizationUtility.Get("nonameUser");
            Assert.NotNull(session.Until(() => Top?.Part("Players").All<TopListItem>().Any(row => row.Node.Active && row.Node.Part<Label>("fullName").Text == noName) == true));
            Assert.Equal(0, session.Errors);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Fact]
    public void Without_the_server_the_reason_stays_and_the_leaderboards_open_once_it_answers()
    {
        using var game = new MapGame();
        using var town = new Town();
        ServiceHosts.Embedded = town.Address;
        // The callback runs while the server is away, so the window can't load and the reason must
        // appear.
        town.Restart(() =>
        {
            TapTop();
            Assert.NotNull(game.Session.Until(static () => wndMgr.GetWindowObj<NoInternet>()?.Part("NoServer").Active == true));
            // Another 300 frames show that the message stays until the player dismisses it.
            game.Session.Frames(300);
            Assert.True(wndMgr.GetWindowObj<NoInternet>()?.Part("NoServer").Active);
            Assert.NotNull(game.Session.Until(() => game.Session.Tap("NoInternet/ButtonContinue") is null));
            // The map must be free again, or the next tap on the leaderboard button would not get
            // through.
            Assert.NotNull(game.Session.Until(() => game.IsFree));
        });
        // The game needs the address again after the restart; the same tap must now open the list.
        ServiceHosts.Embedded = town.Address;
        TapTop();
        Assert.NotNull(game.Session.Until(static () => Top is { Interactive: InteractiveState.start } && Top.Part("Players").Active));

        // a team's stars stay visible beside the button to it
        Top?.OnTeamsClick();
        game.Session.Frames(5);
        var team = Top?.Part("Teams").All<TopListItem>().First(static row => row.Node.Active).Node;
        team?.Part<BaseButton>("back").OnClick();
        game.Session.Frames(2);
        Assert.Equal((true, true), (team?.Part("buttonViewTeam").Active, team?.Part("back/backCup").Active));

        // before teams are unlocked the player reads why he can't join
        dataMgr.GetPlayerGeneralInfo().ischatstarted = false;
        // A hand-made team is enough, since the refusal depends on the flag cleared above.
        // Checking both parts tells this reason from the one for a missing list.
        Top?.OnTeamInfoClick(new() { id = 1, title = "Owls", max_members = 30 });
        Top?.OnJoinClick();
        Assert.Equal((true, false), (Top?.Part("NotAvailable/NoTeams").Active, Top?.Part("NotAvailable/NoList").Active));
        // Cleared before the `using` variables close in reverse order, the server ahead of the
        // game.
        ServiceHosts.Embedded = null;

        void TapTop()
        {
            game.Session.Frames(60); // the panel moves
            Assert.Null(game.Session.Tap("MainPanel/MainPanel/BottomRight/Container/ButtonTop"));
        }
    }

    /// <summary>
    /// Looked up on each read, so it follows the window as it opens and closes.
    /// </summary>
    static PlayerTop? Top => wndMgr.GetWindowObj<PlayerTop>();
}
