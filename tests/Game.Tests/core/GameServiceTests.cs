/*
 * Covers signing in to the platform's game service and reading the answer of a login page. The
 * first test sends the start event through the real systems and waits for the reply event. The
 * second asks the manager directly and plays the platform's part by calling the bridge's failure
 * callback itself.
 */
using Plugins.NativePlugin;

[Collection("managers")]
public sealed class GameServiceTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();
    readonly EcsSystems systems;

    public GameServiceTests()
    {
        systems = new EcsSystems(game.World).Add(new GameCenterProcessing(game.World));
        systems.Initialize();
    }

    public void Dispose()
    {
        systems.Dispose();
        game.Dispose();
    }

    static NativeBridge Platform
    {
        // The bridge is a node among the lasting ones, so it can be found only after something has
        // opened it.
        get
        {
            NativeBridge.GetStoreId(); // the first call opens the bridge
            return App.Scene.Lasting.Find(nameof(NativeBridge))?.Get<NativeBridge>() ?? throw new InvalidOperationException("There is no bridge.");
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_start_gets_its_answer_whether_the_player_signs_in_or_not(bool allowed)
    {
        game.Data.SetCanGameCenterConnect(allowed);
        // Null equals neither `true` nor `false`, so a reply that never comes fails both cases.
        object? answer = null;
        eventMgr.AddReceiver(null, EventMsgType.GameCenterConnected, (_, data) => answer = data);

        game.Send(EventMsgType.GDPRConfirm);
        // Request and reply are both events that need frames to be delivered, so several are
        // played.
        for (var i = 0; i < 5; i++)
        {
            game.Frame();
            systems.Run();
        }

        Assert.Equal(allowed, answer);
        Assert.Equal(allowed, NativeBridge.IsConnectGameService());
    }

    [Theory]
    [InlineData("network unreachable", true)]
    [InlineData("sign in failed: 12501", false)]
    public void A_player_who_cancels_the_sign_in_is_not_asked_again(string error, bool isAskedAgain)
    {
        game.Data.SetCanGameCenterConnect(true);
        var answers = new List<bool>();
        var (asker, gone) = (new Node("Asker", App.Scene.Root), new Node("Gone", App.Scene.Root));
        var request = gcMgr.InitGameCenter(true, false, asker, answers.Add);
        // While the first request is open, a second one gets the same object back and its callback
        // is dropped.
        Assert.Same(request, gcMgr.InitGameCenter(true, true, gone, _ => Assert.Fail("only the first request counts")));

        Platform.OnGameServiceConnectFailed(error);

        Assert.Equal([false], answers);
        // Both errors answer `false`, but only the text of the second also clears the stored
        // permission to connect.
        Assert.Equal(isAskedAgain, game.Data.IsCanGameCenterConnect());
    }

    [Fact]
    public void A_login_page_without_an_answer_gives_no_pass()
    {
        // The empty `user_id` is passed over for the 7 that follows, and the 9 behind the second
        // "#" is not read. An address without the value gives an empty text, not null.
        const string page = "https://network.example/blank#access_token=abc&user_id=&user_id=7&x#user_id=9";
        Assert.Equal(("abc", "7", ""), (VkontakteSettings.Get(page, "access_token"), VkontakteSettings.Get(page, "user_id"), VkontakteSettings.Get("https://network.example", "user_id")));
    }
}
