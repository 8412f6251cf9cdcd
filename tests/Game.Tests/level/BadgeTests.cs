/// <summary>
/// Checks the badges that modifiers put on cards: that each can be seen above its card, leaves
/// together with it, and looks right after moves are taken back. The tests build a small field with
/// TestField, play it through scene.Field and let scene.Frames pass between moves, because the
/// views only catch up as frames run. Badges are found through GetCardModPool by the id of their
/// card.
/// </summary>
public class BadgeTests
{
    /// <summary>
    /// Taken from the enum itself, so a newly added modifier is tested without a change here and
    /// fails until it has a row and a template.
    /// </summary>
    public static TheoryData<CardModifier> All => [.. Enum.GetValues<CardModifier>().Where(static modifier => modifier != CardModifier.none)];

    [Theory]
    [MemberData(nameof(All))]
    public void What_lies_on_a_card_shows_itself_and_leaves_with_it(CardModifier modifier)
    {
        const int id = 1;
        var card = TestField.Card(id, CardType.c_6, SuitType.heart, modifier);
        using var scene = new TableScene(TestField.Play(CardType.c_5, SuitType.heart, card, TestField.Card(5, CardType.c_k), TestField.Stock(6, CardType.c_j), TestField.Stock(7, CardType.c_j)));
        var template = Badge.Of(modifier)?.Template ?? throw new InvalidOperationException($"CardModifier.{modifier} has no row in Badge.All (CardField/cards/Badge.cs).");
        Assert.True(App.Resources.Template(template) is not null, $"CardModifier.{modifier}: there is no template {template}.xml.");

        var badge = Assert.Single(scene.View.GetCardModPool(id).Items.ToArray());
        var node = badge.tr ?? throw new InvalidOperationException("It has no object.");
        Assert.True(node.GetBelow<Sprite>() is not null, $"{template}.xml shows nothing.");
        // Card and badge get the same depth, so the sprite orders compared below differ only by
        // what the templates give them.
        foreach (var view in new MoveView?[] { scene.View.GetCardView(id), badge }) view?.SetDepth(100);
        var face = scene.Card(id).All<Sprite>().Max(static sprite => sprite.Order);
        Assert.All(node.All<Sprite>(), sprite => Assert.True(sprite.Order > face, $"{template}.xml: {sprite.Node.Name} lies below its card: its order must be 3 or more."));

        // Each round puts a wild card on the hand, so that rank and suit don't stand in the way,
        // and then taps. One round is enough for a card without a lock; twelve leave room for
        // those that need several hits.
        for (var move = 0; move < 12 && !scene.Field.Find(id).inHand; move++) // a lock takes some cards
        {
            if (!scene.Field.Find(id).is_open) scene.Field.Draw(); // the next move opens a curtain
            scene.Field.AddWildCard();
            scene.Frames(60);
            scene.Field.OnCardTap(id);
            scene.Frames(150);
        }
        Assert.True(scene.Field.Find(id).inHand, "it can't be played");
        Assert.True(!badge.active && !node.Exists(), $"The badge of CardModifier.{modifier} stays on the table when its card has left.");
        Assert.Empty(scene.Errors);
    }

    [Fact]
    public void A_badge_comes_back_as_tilted_as_its_card_even_if_that_was_just_shaking_in_the_hand()
    {
        var card = TestField.Card(1, CardType.c_6, SuitType.heart, CardModifier.coins);
        // The tilt has to differ from 0, because a card in the hand lies straight and a badge that
        // kept that angle would otherwise pass.
        card.a = 30;
        using var scene = new TableScene(TestField.Play(CardType.c_5, SuitType.heart, card, TestField.Card(5, CardType.c_k), TestField.Stock(6, CardType.c_j)));
        scene.Field.OnCardTap(1);
        scene.Frames(60);
        // The card is already in the hand, so this tap plays nothing; the undo comes six frames
        // later, before the movement it causes has ended.
        scene.Field.OnCardTap(1);
        scene.Frames(6);
        scene.Field.CardPlayUndo();
        scene.Frames(90);
        Assert.Equal(30f, Assert.Single(scene.View.GetCardModPool(1).Items.ToArray()).tr?.LocalAngle ?? 0f, .01f);
    }

    [Fact]
    public void A_bomb_that_was_played_and_taken_back_looks_as_before_when_its_alarm_is_taken_back_too()
    {
        // The stock holds exactly this many cards, so the loop below draws all of them and the
        // last undo takes back only the fifth draw.
        const int movesToTheAlarm = 5;
        var stock = Enumerable.Range(6, movesToTheAlarm).Select(static id => TestField.Stock(id, CardType.c_j));
        var bomb = TestField.Card(1, CardType.c_6, SuitType.heart, CardModifier.bomb_7);
        using var scene = new TableScene(TestField.Play(CardType.c_5, SuitType.heart, [bomb, TestField.Card(5, CardType.c_k), .. stock]));
        scene.Field.OnCardTap(1);
        scene.Frames(60);
        scene.Field.CardPlayUndo();
        for (var move = 0; move < movesToTheAlarm; move++)
        {
            scene.Frames(60);
            scene.Field.Draw();
        }
        scene.Frames(60);
        scene.Field.CardPlayUndo();
        scene.Frames(90);
        // A missing layer gives null, which is not white and fails as well.
        Assert.Equal(Color.White, Assert.Single(scene.View.GetCardModPool(1).Items.ToArray()).Layer("Body")?.Color);
    }
}
