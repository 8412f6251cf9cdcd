/// <summary>How a layout hangs together: heaps of cards, and how they open layer by layer.</summary>
public static class LayoutGroups
{
    /// <summary>The cards of the level in heaps: whatever is connected by overlaps.</summary>
    public static Cell[][] GetCardGroups(this CardTable field)
    {
        var groups = new List<List<Cell>>();
        foreach (var card in field.cardArr.Items)
        {
            if (card.place != StartCardPlace.field || GetGroupCardIndex(groups, card.card_id) >= 0) continue;

            groups.Add([card]);
            field.AddToGroupRecursive(groups, groups.Count - 1, field.GetIntersectCardsNewPool(card));
        }

        return [.. groups.Select(g => g.ToArray())];
    }

    static void AddToGroupRecursive(this CardTable field, List<List<Cell>> groups, int mainIndex, cPoolInfo<Cell> mainPool)
    {
        foreach (var card in mainPool.Items)
        {
            if (GetGroupCardIndex(groups, card.card_id) >= 0) continue;

            groups[mainIndex].Add(card);
            field.AddToGroupRecursive(groups, mainIndex, field.GetIntersectCardsNewPool(card));
        }
    }

    static int GetGroupCardIndex(List<List<Cell>> groups, int cardId) => groups.FindIndex(g => g.Exists(c => c.card_id == cardId));

    /// <summary>The overlapping cards in a list that later searches leave alone.</summary>
    static cPoolInfo<Cell> GetIntersectCardsNewPool(this CardTable field, Cell checkCard)
    {
        var pool = new cPoolInfo<Cell>();
        foreach (var card in field.GetIntersectCards(checkCard).Items) pool.AddItem(card);
        return pool;
    }

    public static int GetCardGroupsCount(Cell[][] groups) => groups.Count(g => g.Length > 1);

    public static int GetCardSingleGroupsCount(Cell[][] groups) => groups.Count(g => g.Length == 1);

    /// <summary>The number of layers of each heap.</summary>
    public static int[] GetGroupDepth(Cell[][] groups) =>
        [.. groups.Where(g => g.Length > 1).Select(g => g.Select(c => c.depth).Distinct().Count())];

    /// <summary>How many cards are open at first, after the first layer is gone, and in the last two layers; -1 for layers that don't exist.</summary>
    public static void GetUldaDepthParam(this CardTable field, out int openCardCount, out int openSecondCardCount, out int beforeEndDepthCardCount, out int maxDepthCardCount)
    {
        var limit = field.GetFieldCardCount() + 1;
        var counts = new List<int> { field.GetUldaDepthUpCardCount() };
        for (var pass = 0; field.GetFieldCardCount() > 0; pass++)
        {
            field.RemoveUldaUpCards();
            var open = field.GetUldaDepthUpCardCount();
            if (open == 0) break;

            counts.Add(open);
            if (pass > limit) field.LogError?.Invoke("GetUldaDepthParam while error");
        }

        openCardCount = counts[0];
        openSecondCardCount = counts.Count > 1 ? counts[1] : -1;
        beforeEndDepthCardCount = counts.Count == 3 ? counts[2] : counts.Count > 3 ? counts[^2] : -1;
        maxDepthCardCount = counts.Count > 3 ? counts[^1] : -1;
    }

    public static int GetUldaDepthUpCardCount(this CardTable field) => field.GetFieldCards(c => c.is_up).Length;

    static Cell[] GetFieldCards(this CardTable field, Func<Cell, bool> match)
    {
        var cards = new List<Cell>();
        foreach (var card in field.cardArr.Items)
            if (field.IsFieldCard(card) && match(card)) cards.Add(card);
        return [.. cards];
    }

    public static int[] GetFieldCards(this CardTable field) => Array.ConvertAll(field.GetFieldCards(_ => true), c => c.card_id);

    /// <summary>Takes the open layer away, and with it the cards that leave by themselves.</summary>
    static void RemoveUldaUpCards(this CardTable field)
    {
        foreach (var card in field.GetFieldCards(c => c.is_up)) field.LiftCard(card);

        for (var lifted = true; lifted;)
        {
            lifted = false;
            field.FindTurnedCards();
            foreach (var card in field.GetFieldCards(c => c.is_up))
            {
                if (IsUldaSelfUp(card.card))
                {
                    field.LiftCard(card);
                    lifted = true;
                }
                else if (field.LiftPair(card)) lifted = true;
            }
        }
    }

    internal static void LiftCard(this CardTable field, Cell card) => field.PutOnHand(card);

    /// <summary>A sun or moon leaves with its nearest partner, if one lies open.</summary>
    internal static bool LiftPair(this CardTable field, Cell card)
    {
        if (card.wait_act || card.card is not (CardType.sun or CardType.moon)) return false;
        if (field.GetCardPair(card.card == CardType.sun ? CardType.moon : CardType.sun, card.x, card.y) is not { } partner) return false;

        card.wait_act = partner.wait_act = true;
        field.LiftCard(card);
        field.LiftCard(partner);
        return true;
    }

    /// <summary>The cards that have turned face up or down since the last look.</summary>
    internal static Cell[] FindTurnedCards(this CardTable field)
    {
        var turned = field.CheckFieldCardsUp();
        var cards = turned.Items.ToArray();
        field.cardPool.Recycle(turned);
        return cards;
    }

    /// <summary>Kinds that leave the field as soon as they are open. Suns and moons need each other.</summary>
    internal static bool IsUldaSelfUp(CardType cardType) =>
        CardTable.IsNotTapCard(cardType) && cardType is not (CardType.sun or CardType.moon);
}
