/*
 * Checks that a player's id outlives damaged preferences and stays out of what the game writes or
 * mails. Both tests use one StoreGame, restart it in place and read the id through NativeBridge.
 * The second also replaces the static log level and sink, and has to put them back for whichever
 * test runs next.
 */
using Plugins.NativePlugin;

/// <summary>The player's id is the key to his account: he keeps it whatever happens to a file, and nobody else ever reads it.</summary>
public sealed class AccountTests : IDisposable
{
    readonly StoreGame game = new(services: true);

    static string Id => NativeBridge.playerGameService.id;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_player_who_loses_his_preferences_keeps_his_account()
    {
        var id = Id;
        dataMgr.SaveData();
        game.Session.Frames(30);
        // A lone brace is broken JSON in whichever preferences file the pattern finds, so the
        // restarted game can't read the id from them.
        foreach (var file in Directory.GetFiles(App.Files.Save, "preferences.*")) File.WriteAllText(file, "{");

        game.Restart();

        Assert.Equal(id, Id);
    }

    [Fact]
    public void No_mail_statistics_or_log_holds_the_players_id()
    {
        var (least, sink) = (App.Log.Least, App.Log.Sink);
        List<string> lines = [];
        (App.Log.Least, App.Log.Sink) = (LogKind.Trace, (_, line) => { lock (lines) lines.Add(line); });
        try
        {
            game.Restart();
            var (id, files) = (Id, App.Files.Save);
            wndMgr.CreateWindow<PaymentDeferred>(WndType.window).SetData(StoreGame.Product, "1", 0, cancelConsume: true);
            Assert.NotNull(game.Session.Until(nameof(PaymentDeferred)));
            lines.Add(GlobalUtilites.CollectUserInfo("emailsupportbody"));
            // The masked form has to be there, or the later search for the full id would also pass
            // on an empty text.
            Assert.Contains(NativeBridge.Masked(id), lines[^1]);
            game.Session.Quit();
            var told = File.ReadAllText(Assert.Single(Directory.GetFiles(files, "*.jsonl")));

            Assert.Contains(NativeBridge.Masked(id), told);
            Assert.DoesNotContain(id, told);
            lock (lines) Assert.DoesNotContain(lines, line => line.Contains(id));
        }
        finally { (App.Log.Least, App.Log.Sink) = (least, sink); }
    }
}
