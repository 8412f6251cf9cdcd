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

    [Fact]
    public void The_loading_window_speaks_of_no_card_before_its_lesson_is_won()
    {
        using var game = DataGame.Loaded();
        var lessons = new Dictionary<string, int>
        {
            ["wild card"] = 6, ["cups"] = 114, ["Ice"] = 112, ["arrow"] = 203, ["Coloured ice"] = 303, ["sun"] = 316, ["Bombs"] = 404, ["A curtain"] = 503, ["chains"] = 603,
        };
        var untaught = lessons.Keys.ToHashSet();
        for (var won = 1; untaught.Count > 0; won++)
        {
            Assert.DoesNotContain(untaught, ReadTips().Contains);
            var next = game.Data.GetPlayerLevelInfo().level_num;
            untaught.RemoveWhere(word => lessons[word] == next);
            Mirelune.Drive.Experience.Give(game.Data, won);
        }
        game.Data.FinishSalonSeance([]);
        Assert.All(lessons.Keys, word => Assert.Contains(word, ReadTips()));
        Assert.Equal(Enumerable.Range(1, 16), Loading.GetFittingTips());

        static string ReadTips() => string.Join('\n', Loading.GetFittingTips().Select(static tip => LocalizationUtility.Get($"ui_loading_tip_{tip}")));
    }
}
