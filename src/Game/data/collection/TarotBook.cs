namespace Korva.Utilites;

/// <summary>
/// The collection of tarot cards, uncovered piece by piece. Stars never leave the purse; those put into pieces only count as spent.
/// </summary>
public sealed class TarotBook(PlayerTables records, GameTables tables, Purse purse)
{
    CSVTarotData[] Cards => tables.Get<CSVTarotData>();

    public PlayerTarotData Of(int card, int piece) => records.Row<PlayerTarotData, (int Card, int Piece)>(
        (card, piece),
        static (row, key) => row.card_index == key.Card && row.peace_index == key.Piece,
        static (row, key) => (row.card_index, row.peace_index) = key);

    public int SpentStars
    {
        get
        {
            var sum = 0;
            foreach (var row in records.Get<PlayerTarotData>()) sum += row.star_count;
            return sum;
        }
    }

    public int FreeStars => Math.Max(purse.Of(PlayerItemType.star).count - SpentStars, 0);

    /// <summary>The price of the next piece; 0 when all are there.</summary>
    public int NextCost
    {
        get
        {
            var cards = Cards;
            for (var card = 0; card < cards.Length; card++)
                if (FindMissing(card, cards[card].Costs) is >= 0 and var piece) return cards[card].Costs[piece];
            return 0;
        }
    }

    /// <summary>Uncovers the next piece of a card for its stars. The last one brings the reward for the whole card.</summary>
    /// <param name="piece">Counted from 0.</param>
    public bool TryUncover(int card, out int piece, out Dictionary<PlayerItemType, int> goods)
    {
        (piece, goods) = (-1, []);
        if (!tables.TryGetRow<CSVTarotData>(card, out var row)) return false;

        piece = FindMissing(card, row.Costs);
        if (piece < 0 || row.Costs[piece] > FreeStars || !IsOpen(card)) return false;

        Of(card, piece).star_count = row.Costs[piece];
        goods = FindMissing(card, row.Costs) < 0 ? row.CardReward : new() { [PlayerItemType.coins] = row.PieceRewards[piece] };
        purse.Add(goods);
        return true;
    }

    /// <summary>The pieces of a card: their prices, and the stars in them.</summary>
    public void GetPieces(int card, out int[] costs, out int[] counts)
    {
        var all = tables.TryGetRow<CSVTarotData>(card, out var row) ? row.Costs : [];
        var pieces = Enumerable.Range(0, all.Length).Where(piece => all[piece] > 0).ToArray();
        costs = Array.ConvertAll(pieces, piece => all[piece]);
        counts = Array.ConvertAll(pieces, piece => Of(card, piece).star_count);
    }

    /// <summary>A card can be uncovered when all before it are.</summary>
    bool IsOpen(int card)
    {
        var cards = Cards;
        for (var before = 0; before < card; before++)
            if (FindMissing(before, cards[before].Costs) >= 0) return false;
        return true;
    }

    int FindMissing(int card, int[] costs)
    {
        for (var piece = 0; piece < costs.Length; piece++)
            if (costs[piece] > 0 && Of(card, piece).star_count < 1) return piece;
        return -1;
    }
}
