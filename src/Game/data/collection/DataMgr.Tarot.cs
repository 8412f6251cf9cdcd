/*
 * Hands questions about the tarot collection on to TarotBook, which keeps the rules and pays the
 * rewards, and adds the lesson mark and the saving. SetTarotStarCount writes a piece directly,
 * past the book's checks and rewards, and doesn't save.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>Uncovers the next piece of a card, gives its reward and saves. False without enough stars, or when the card isn't open yet.</summary>
    public bool UncoverTarotPeace(int cardIndex, out int peaceIndex, out Dictionary<PlayerItemType, int> goods)
    {
        // After a refusal goods is empty, but peaceIndex may already name the missing piece, for
        // instance one that is too dear; it is -1 for an unknown or finished card.
        if (!tarot.TryUncover(cardIndex, out peaceIndex, out goods)) return false;

        SetCustomTipsComplete(LessonId.StarsWaitBefore);
        SaveData();
        return true;
    }

    public int GetTarotCardCount() => tables.Get<CSVTarotData>().Length;
    public CSVTarotData? GetTarotInfo(int cardIndex) => tables.TryGetRow<CSVTarotData>(cardIndex, out var row) ? row : null;

    public PlayerTarotData GetTarotData(int cardIndex, int peaceIndex) => tarot.Of(cardIndex, peaceIndex);
    public int GetTarotStarCount(int cardIndex, int peaceIndex) => GetTarotData(cardIndex, peaceIndex).star_count;
    public void SetTarotStarCount(int count, int cardIndex, int peaceIndex) => GetTarotData(cardIndex, peaceIndex).star_count = count;

    public int GetTarotTotalStar() => tarot.SpentStars;
    public int GetPlayerStarTarotDelta() => tarot.FreeStars;
    public int GetCurStagePeaceTarotStarCount() => tarot.NextCost;
    /// <summary>
    /// Speaks of the whole collection: NextCost is 0 only when no card lacks a priced piece.
    /// </summary>
    public bool IsTarotCardComplete() => tarot.NextCost == 0;

    /// <summary>Of the card that belongs to the player's place.</summary>
    public void GetStagePeaceTarotStarInfo(out int[] costs, out int[] counts) => tarot.GetPieces(GetPlayerLoc(), out costs, out counts);

    public int GetLastCardOpenPeaceAnalyticNum()
    {
        GetStagePeaceTarotStarInfo(out _, out var counts);
        // Counts of 3, 5, 0 give index 1 and so 2; with nothing uncovered, -1 becomes 0. Pieces
        // without a price aren't in the array and don't count.
        return Array.FindLastIndex(counts, count => count > 0) + 1;
    }

    public void SetStarAfterReward(int count) => GetPlayerGeneralInfo().star_after_reward = count;
    public int GetStarAfterReward() => GetPlayerGeneralInfo().star_after_reward;
}
