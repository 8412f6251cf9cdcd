/// <summary>
/// Refuses level files that no field could be built from. Whoever reads a level treats a refused one like a missing
/// one, so the player gets a reserve level instead of a stuck game.
/// </summary>
static class LevelRecordCheck
{
    /// <exception cref="RecordJsonException">Names the card and what is wrong with it.</exception>
    public static void Verify(CellData[] cards)
    {
        if (!Array.Exists(cards, c => c.pl == StartCardPlace.field)) throw new RecordJsonException("the level has no field cards");

        var ids = new HashSet<int>(cards.Length);
        for (var i = 0; i < cards.Length; i++)
        {
            var card = cards[i];
            if (card.id < 1) throw new RecordJsonException($"card at place {i + 1}: its id {card.id} is below 1");
            if (!ids.Add(card.id)) throw new RecordJsonException($"card {card.id}: another card has the same id");
            if (FindFault(card) is { } fault) throw new RecordJsonException($"card {card.id}: {fault}");
        }
    }

    static string? FindFault(CellData card)
    {
        if (!Enum.IsDefined(card.pl)) return $"unknown place {card.pl}";
        if (!Enum.IsDefined(card.c)) return $"unknown kind {card.c}";
        if (!Enum.IsDefined(card.m)) return $"unknown modifier {card.m}";
        if (!Enum.IsDefined(card.ch)) return $"unknown cover {card.ch}";
        if (!Enum.IsDefined(card.s) || card.s == SuitType.disabled) return $"unknown suit {card.s}";
        foreach (var suit in (ReadOnlySpan<SuitType>)[card.ms, card.ms1, card.ms2, card.ms3])
            if (!Enum.IsDefined(suit)) return $"unknown lock suit {suit}";
        return float.IsFinite(card.x + card.y + card.a) ? null : "it lies nowhere";
    }
}
