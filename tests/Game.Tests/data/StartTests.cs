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
}
