public class TableTellsTests
{
    static TableScene Table() => new(TestField.Play(CardType.c_5, SuitType.heart, TestField.Card(1, CardType.c_k), TestField.Stock(2, CardType.c_j)));

    [Fact]
    public void The_noise_of_falling_cards_ends_with_the_level()
    {
        using var scene = Table();
        var noise = scene.Field.AddViewTable<SoundLoopEventView>();
        scene.Field.CreateGameLose();
        scene.Frames(60);
        Assert.Equal(WwiseName.bomb_falling_cards, Assert.Single(noise.Items.ToArray()).start_name);
        scene.Frames(120);
        Assert.Equal(0, noise.Count);
    }
}
