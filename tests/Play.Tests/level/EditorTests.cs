/// <summary>A level is edited in the middle of play, tried, and then played on.</summary>
public sealed class EditorTests
{
    [Fact]
    public void A_changed_level_is_tried_changed_again_and_played_on_as_it_was_left()
    {
        using var game = new LevelGame();
        var cards = game.Level.Cards.Count(static card => card.Place == "field");
        game.Match.EnableEditor(true, isAmgui: false);
        game.Session.Frames(30);
        Assert.Equal(GameEditorState.edit, game.Match.GetEditorState());
        var moved = game.Level.Cards.First(static card => card.Place == "field").Id;
        Push(moved, 35f);
        var place = game.Field.GetCard(moved)!.x;

        game.Match.OnPlay(7);
        game.Session.Frames(60);
        Assert.Equal(GameEditorState.play, game.Match.GetEditorState());
        PlayOne();

        game.Match.OnEdit();
        game.Session.Frames(30);
        Assert.Equal(cards, game.Level.Cards.Count(static card => card.Place == "field"));
        Assert.Equal(place, game.Field.GetCard(moved)!.x);

        game.Match.EnableEditor(false, isAmgui: false);
        game.Session.Frames(60);
        Assert.False(game.Match.IsEditor());
        Assert.Equal(place, game.Field.GetCard(moved)!.x);
        PlayOne();
        Assert.Equal(0, game.Errors);

        void Push(int card, float way) => game.Field.GetCard(card)!.x += way;

        void PlayOne()
        {
            while (game.Playable() is null) game.Play("stock");
            var hand = game.Level.Hand.Count;
            game.Play($"card {game.Playable()!.Id}");
            game.Session.Frames(60);
            Assert.Equal(hand + 1, game.Level.Hand.Count);
        }
    }

    [Theory]
    [InlineData("gl_0007", GameEditorState.replay)]
    [InlineData("gl_9999", GameEditorState.loadreplay)] // deleted meanwhile: the cards on the table stay
    public void A_level_that_was_tried_can_be_laid_out_again(string level, GameEditorState state)
    {
        using var game = new LevelGame();
        game.Match.SaveFieldInfoUserAct(game.Field, level);
        game.Match.SetEditorState(GameEditorState.loadreplay, false);
        var before = Places();

        game.Data.StartLoadUserActData(1);
        game.Session.Until(() => game.Match.GetEditorState() == GameEditorState.replay, 2f);

        Assert.Equal(state, game.Match.GetEditorState());
        Assert.Equal(state == GameEditorState.loadreplay, before.SequenceEqual(Places()));

        float?[] Places() => [.. game.Level.Cards.Where(static card => card.Place == "field").Select(card => game.Field.GetCard(card.Id)?.x)];
    }
}
