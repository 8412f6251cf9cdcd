[Collection("managers")]
public class StartTests
{
    [Fact]
    public void A_new_player_finds_all_content_and_no_complaint()
    {
        using var game = DataGame.Loaded();

        Assert.Empty(game.Errors);
        Assert.Equal(1, game.Data.GetPlayerLevelInfo().level_num);
        Assert.Equal(8, game.Data.GetLocationCount());
    }

    [Fact]
    public void A_place_whose_levels_are_missing_is_still_played()
    {
        using var game = new DataGame();
        var main = MainTableUtillity.GetMainTable($"{App.Files.Content}/Tables/Main_Table.csv").Where(table => table.path != "Tables/Stage/L002").ToArray();
        game.Data.RegisterTables(MainTables.Main, main, MainTables.Parse(main));

        game.Data.SetPlayerPlayLoc(1);

        Assert.False(game.Data.IsEndPlacementSwitchToNext());
        Assert.True(game.Data.GetLevelInfo().level_table_id > 0);
    }
}
