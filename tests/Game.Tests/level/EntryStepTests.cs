/// <summary>
/// Runs a level start for a player with 8 levels won and 1000 coins, then collects the tutorial
/// steps sent to analytics in the order in which they were stored: 33 has to come before 34.
/// </summary>
public class EntryStepTests
{
    [Fact]
    public void The_talk_before_a_level_is_reported_before_the_payment_of_its_entry()
    {
        using var game = DataGame.Loaded();
        WorldMgr.InitWorldManagers(game.World);
        Mirelune.Drive.Experience.Give(game.Data, won: 8);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 1000);
        var level = new GameProcessing(game.World);
        matchMgr.ShowGame();
        level.Run();
        game.World.Apply();

        List<object?> steps = [];
        foreach (var (_, told) in game.World.Filter<SenderAnalyticComponent>())
            if (told.type == AnalyticEventType.tutorial) steps.Add(told.param[AnalyticParam.item_id]);
        Assert.Equal([33, 34], steps);
    }
}
