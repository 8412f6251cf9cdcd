namespace Korva.Utilites;

// Stars are never taken away: what the collection has cost is the sum of the stars put into its pieces.
partial class DataMgr
{
    public PlayerTarotData GetTarotData(int card_index, int peace_index) => records.Row<PlayerTarotData, (int Card, int Peace)>(
        (card_index, peace_index),
        static (row, key) => row.card_index == key.Card && row.peace_index == key.Peace,
        static (row, key) => (row.card_index, row.peace_index) = key);

    public int GetTarotStarCount(int card_index, int peace_index) => GetTarotData(card_index, peace_index).star_count;
    public void SetTarotStarCount(int count, int card_index, int peace_index) => GetTarotData(card_index, peace_index).star_count = count;

    public int GetTarotTotalStar()
    {
        var sum = 0;
        foreach (var row in GetDataTable<PlayerTarotData>()) sum += row.star_count;
        return sum;
    }

    /// <summary>Stars still free to spend.</summary>
    public int GetPlayerStarTarotDelta() => Math.Max(GetPlayerItemCount(PlayerItemType.star) - GetTarotTotalStar(), 0);

    /// <summary>The price of the next piece; 0 when all are there.</summary>
    public int GetCurStagePeaceTarotStarCount()
    {
        var cards = GetCSVTable<CSVTarotData>();
        for (var card = 0; card < cards.Length; card++)
            if (FindMissingPeace(card, cards[card].Costs) is { } cost) return cost;
        return 0;
    }

    public bool IsTarotCardComplete() => GetCurStagePeaceTarotStarCount() == 0;

    /// <summary>The pieces of the card that belongs to the player's place: their prices, and the stars in them.</summary>
    public void GetStagePeaceTarotStarInfo(out int[] costs, out int[] counts)
    {
        var cards = GetCSVTable<CSVTarotData>();
        var card = GetPlayerLoc();
        var all = card >= 0 && card < cards.Length ? cards[card].Costs : [];
        var peaces = Enumerable.Range(0, all.Length).Where(peace => all[peace] > 0).ToArray();
        costs = Array.ConvertAll(peaces, peace => all[peace]);
        counts = Array.ConvertAll(peaces, peace => GetTarotStarCount(card, peace));
    }

    public int GetLastCardOpenPeaceAnalyticNum()
    {
        GetStagePeaceTarotStarInfo(out _, out var counts);
        return Array.FindLastIndex(counts, count => count > 0) + 1;
    }

    public void SetStarAfterReward(int count) => GetPlayerGeneralInfo().star_after_reward = count;
    public int GetStarAfterReward() => GetPlayerGeneralInfo().star_after_reward;

    int? FindMissingPeace(int card, int[] costs)
    {
        for (var peace = 0; peace < costs.Length; peace++)
            if (costs[peace] > 0 && GetTarotStarCount(card, peace) < 1) return costs[peace];
        return null;
    }
}
