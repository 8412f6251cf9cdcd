public class BadgeTests
{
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
        foreach (var view in new MoveView?[] { scene.View.GetCardView(id), badge }) view?.SetDepth(100);
        var face = scene.Card(id).All<Sprite>().Max(static sprite => sprite.Order);
        Assert.All(node.All<Sprite>(), sprite => Assert.True(sprite.Order > face, $"{template}.xml: {sprite.Node.Name} lies below its card: its order must be 3 or more."));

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
}
