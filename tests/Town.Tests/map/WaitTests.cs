/// <summary>What should end a wait may fail. The wait is then logged and ended, so that the player can go on.</summary>
public sealed class WaitTests
{
    /// <summary>
    /// The key is the name under which the game lists the wait, and the action starts that wait
    /// without the event that would end it. A new entry is tested by itself, but its key must match
    /// the listed name exactly.
    /// </summary>
    static readonly Dictionary<string, Action> lost = new()
    {
        ["coins"] = static () => wndMgr.CreateCoinsToMainPanel(100),
        ["play button"] = static () => wndMgr.PrepareMainPanelBtn(13),
        ["main screen"] = static () => wndMgr.SetNoInteractiveMainPanel(),
        ["stars"] = static () => wndMgr.CreateStarToMainPanel(2, 0, 0f),
        ["level's end"] = static () => locMgr.SetCheckAfterPlay().result = ExitGameResult.win,
        ["journey"] = static () => WorldMgr.GetWorld().One<SalonLocComponent>(),
        ["sleeping place"] = static () => eventMgr.AddSender(null, EventMsgType.EndLocationInteractive),
        ["asked panel or lesson"] = static () => wndMgr.CreateWindow<Options>(WndType.none),
        ["start"] = static () => wndMgr.CreateWaitLoading(),
        ["tap on a tarot piece"] = static () => wndMgr.AddWaitActTips(LessonId.TarotPiece),
    };

    public static TheoryData<string> Lost => [.. lost.Keys];

    [Theory]
    [MemberData(nameof(Lost))]
    public void A_wait_in_vain_ends_by_itself_and_a_level_can_be_played(string name)
    {
        using var game = new MapGame(won: 12);
        game.Session.Frames(60);
        lost[name]();
        game.Session.Frames(3);
        // Exactly this one wait may stand, which is why the map had 60 frames to finish its own.
        Assert.Equal([name], Standing());

        game.Session.Frames(360);
        Assert.Equal([], Standing());
        // The one error is the log entry of the wait that was given up. The level played
        // afterwards must not add another.
        Assert.Equal(1, game.Errors);
        Assert.Null(game.Session.GoToLevel());
        Assert.Equal(1, game.Errors);

        string[] Standing() => [.. game.Session.Game.Waits.Select(static wait => wait.Name)];
    }

    [Fact]
    public void What_the_player_reads_waits_for_him()
    {
        using var game = new MapGame(won: 12);
        game.Windows.CreateWindow<Options>(WndType.window);
        game.Session.Frames(600);
        // A wait for the player himself is marked by IsPlayers and may grow old without being
        // ended or logged.
        Assert.Contains(game.Session.Game.Waits, static wait => wait is { Who: nameof(Options), IsPlayers: true, Seconds: > 8f });
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_wait_is_not_given_up_while_an_advert_covers_the_screen()
    {
        using var game = new MapGame(won: 24);
        game.Places.CreateSwitchToNextStageLocation();
        // Starts a second wait beside the journey, and the advert then covers both.
        game.Windows.CreateStarToMainPanel(2, 0, 0f);
        Assert.True(adsMgr.ShowInterstitial("test"));
        Assert.NotNull(game.Session.Until(nameof(TestAdvert)));
        // Longer than the 360 frames after which a lost wait is ended above, so time under the
        // advert can't have counted.
        game.Session.Frames(600);
        Assert.Null(game.Session.Tap("TestAdvert/ButtonX"));
        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<ChangeNight>, 3f));
        Assert.Null(game.Session.GoToMap());
        Assert.Equal((false, 0), (game.Windows.IsStarsToMainPanel(), game.Errors));
    }
}
