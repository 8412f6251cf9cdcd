/*
 * Finds blocks and lines by lifting open cards one after another and watching which cards turn
 * over. GetBlocksByUpCard records the overlaps first, then PlayOut passes over the field until it
 * is empty, and TakeBlock names what each ordinary card opens. Every lift is followed by
 * FindTurnedCards, since that reports all changes since its last call. GetMechanics is separate:
 * it only reads the cards' kinds, modifiers and changers.
 */
using static GameFieldInfo;

/// <summary>Blocks and lines of a layout, found by playing the field out; the field has to be built again afterwards.</summary>
public static partial class LayoutBlocks
{
    const int MostPasses = 201;

    /// <returns>An error text, or nothing.</returns>
    public static string GetBlocksByUpCard(this CardTable field, out string[] outArr, out Dictionary<string, int> outTotal, out string[] outIndexArr)
    {
        var blocks = new BlockList();
        // Has to come before PlayOut: the records describe the full layout, and TakeBlock looks up
        // in them what a card once covered.
        var connections = field.GetCardConnectios();
        foreach (var record in connections)
            if (record.top_connections.Length + record.bottom_connections.Length == 0) blocks.Add(" Одиночные открытые карты", "S");
        var error = field.PlayOut(connections, blocks);
        outArr = [.. blocks.Labels];
        outTotal = blocks.Totals;
        outIndexArr = [.. blocks.Codes];
        return error;
    }

    static string PlayOut(this CardTable field, List<CardConnection> connections, BlockList blocks)
    {
        var error = "";
        for (var pass = 0; field.IsGameFieldCardExists(); pass++)
        {
            // The blocks found so far are still handed out along with this error.
            if (pass == MostPasses) return "GetBlocksByUpCard total error";

            // A copy, as cards are lifted during the loop; those already gone fail the IsFieldCard
            // test.
            foreach (var card in field.cardArr.Items.ToArray())
            {
                if (!card.is_up || !field.IsFieldCard(card)) continue;

                if (LayoutGroups.IsUldaSelfUp(card.card))
                {
                    field.LiftCard(card);
                    // The result is dropped on purpose: cards opened by this lift would otherwise
                    // be credited to the next card that TakeBlock takes.
                    field.FindTurnedCards();
                }
                else if (field.LiftPair(card)) field.FindTurnedCards();
                else if (!field.TakeBlock(card, connections, blocks)) error = "GetBlocksByUpCard line error";
            }
        }

        return error;
    }

    /// <summary>Takes an ordinary card and notes what it opens: several cards make a block, single ones a line.</summary>
    static bool TakeBlock(this CardTable field, Cell card, List<CardConnection> connections, BlockList blocks)
    {
        var opened = field.Take(card).Where(c => !CardTable.IsNotTapCard(c.card)).ToArray();
        if (opened.Length > 1)
        {
            blocks.Add($"Блок 1-{opened.Length}", $"B{opened.Length}");
            return true;
        }

        if (opened.Length == 0)
        {
            var index = GetConnection(connections, card);
            // The card covered others but opened none, for example because another card still lies
            // on them. A card with nothing beneath it gets no entry.
            if (index >= 0 && connections[index].bottom_connections.Length > 0) blocks.Add("Блок 1-0", "B0");
            return true;
        }

        var length = 1;
        do
        {
            length++;
            // If A opens B, B opens C and C opens nothing, length goes from 1 to 2 to 3. When the
            // last card opens several, they stay on the field for PlayOut to take.
            opened = field.Take(opened[0]);
        }
        while (opened.Length == 1 && length <= LongestLine);

        blocks.Add(LineLabel(length), "L");
        // Still exactly one opened card means that the length limit ended the loop, not the line
        // itself.
        return opened.Length != 1;
    }

    static Cell[] Take(this CardTable field, Cell card)
    {
        field.LiftCard(card);
        return field.FindTurnedCards();
    }

    /// <summary>The mechanics that the field brings, in text order.</summary>
    public static List<string> GetMechanics(this CardTable field, out int plusCardCount)
    {
        plusCardCount = 0;
        var names = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var card in field.cardArr.Items)
        {
            if (card.place != StartCardPlace.field) continue;

            if (CardRules.GetPlusCardCount(card.card) > 0) plusCardCount++;
            names.Add(MechanicOf(card.card));
            names.Add(Badge.Of(card.modifier)?.Mechanic ?? "");
            if (card.changer == CardChanger.surprice) names.Add("surprice");
        }

        // Cards and badges without a mechanic were entered as empty text.
        names.Remove("");
        return [.. names];
    }

    /// <summary>
    /// The order of the arms matters: jackpots, suns, moons and suits get their shared names before
    /// the comparison with plus_9 gives later enum values their own.
    /// </summary>
    static string MechanicOf(CardType card) => card switch
    {
        CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3 => "jackpot",
        CardType.sun or CardType.moon => "pair",
        CardType.suit => "suit",
        > CardType.plus_9 => $"{card}",
        _ => CardRules.GetPlusCardCount(card) > 0 ? "plus" : "",
    };
}
