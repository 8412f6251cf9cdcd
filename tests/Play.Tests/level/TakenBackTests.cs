using Mirelune.Drive;

public sealed class TakenBackTests
{
    /// <summary>On this table ranks step, badges lie on cards, and a plus card waits below others.</summary>
    const int Won = 96;

    [Fact]
    public void A_move_that_is_taken_back_leaves_no_trace_on_the_table()
    {
        using var game = new LevelGame(won: Won);
        game.Data.SetPlayerItemCount(PlayerItemType.undo, 20);
        for (var move = 0; move < 12; move++)
        {
            var before = Look(game);
            var target = game.Playable() is { } card ? $"card {card.Id}" : "stock";
            game.Play(target);
            Look(game);
            game.Play("GameConsole/Bottom/Container/ButtonUndo");
            Assert.Equal(before, Look(game));
            game.Play(target);
        }
        Assert.Equal(0, game.Errors);
    }

    /// <summary>Every picture on the field and in the row of lights, once nothing moves any more.</summary>
    static string[] Look(LevelGame game)
    {
        Assert.NotNull(game.Session.Until("idle"));
        game.Session.Frames(30);
        var cards = App.Scene.Find("Camera2d/FieldMain")?.All<Sprite>(inactive: false).Select(static sprite => $"{sprite.Picture?.Name} {sprite.Order} {Place(sprite.Node)}");
        var lights = Parts.Find("GameConsole/Top/Container/Combo/Grid")?.All<Image>(inactive: false).Select(static light => $"{light.Picture?.Name} {Place(light.Node)}");
        Assert.True(cards is not null && lights is not null);
        return [.. cards.Concat(lights).Order(StringComparer.Ordinal)];
    }

    static string Place(Node node) => $"at {(int)MathF.Round(node.Position.X)} {(int)MathF.Round(node.Position.Y)}, {node.WorldScale.X:0.0} wide";
}
