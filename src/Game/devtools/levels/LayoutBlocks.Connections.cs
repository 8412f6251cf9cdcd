/*
 * Names blocks and lines from the overlaps of the field's tappable cards, without lifting any.
 * Each such card is stored with its nearest neighbours above and below; the records are then
 * walked from the top down and named by how many cards lie on each side. Finds are gathered in a
 * BlockList, which GetBlocksByUpCard also uses, together with the connection records and the line
 * label.
 */
using static GameFieldInfo;

// Blocks and lines as the overlaps alone show them, without playing.
public static partial class LayoutBlocks
{
    const int LongestLine = 101;

    public static List<CardConnection> GetCardConnectios(this CardTable field) // sic
    {
        var connections = new List<CardConnection>();
        foreach (var card in field.cardArr.Items.ToArray())
        {
            // Cards skipped here can still appear as neighbours of others, so a neighbour may have
            // no record of its own.
            if (card.place != StartCardPlace.field || CardTable.IsNotTapCard(card.card)) continue;
            connections.Add(new CardConnection { card = card, top_connections = field.GetTopConnection(card), bottom_connections = field.GetBottomConnection(card) });
        }

        return connections;
    }

    public static Cell[] GetTopConnection(this CardTable field, Cell card)
    {
        var above = field.GetPile(card).Where(c => c.depth > card.depth).ToArray();
        // GetPile sorts by rising depth, so the first card above sets the nearest layer: overlaps
        // at depths 6, 6 and 8 over a card at 5 give the two at 6. With nothing above, the test
        // never runs and above[0] isn't read.
        return Array.FindAll(above, c => c.depth == above[0].depth);
    }

    public static Cell[] GetBottomConnection(this CardTable field, Cell card)
    {
        var below = field.GetPile(card).Where(c => c.depth < card.depth).ToArray();
        return Array.FindAll(below, c => c.depth == below[^1].depth);
    }

    static int GetConnection(List<CardConnection> pool, Cell card) => pool.FindIndex(c => c.card == card);

    public static void GetBlocksByConnections(this CardTable field, out string[] outArr, out string[] outIndexArr)
    {
        var connections = field.GetCardConnectios().OrderByDescending(c => c.card.depth).ToList();
        var blocks = new BlockList();
        var ready = new HashSet<Cell>();
        // Open cards go first, so a line is measured from its top end; the second loop takes what
        // no find has claimed yet.
        foreach (var start in connections.Where(c => c.top_connections.Length == 0)) SetConnection(start);
        foreach (var other in connections)
            if (!ready.Contains(other.card)) SetConnection(other);
        // Only the labels are sorted, and lines of different lengths share the code L, so the two
        // arrays don't match by position.
        blocks.Labels.Sort(StringComparer.Ordinal);
        outArr = [.. blocks.Labels];
        outIndexArr = [.. blocks.Codes];

        void SetConnection(CardConnection record)
        {
            var below = record.bottom_connections;
            if (below.Length == 0) return;

            if (below.Length > 1)
            {
                blocks.Add($"Блок 1-{below.Length}", $"B{below.Length}");
                ready.Add(record.card);
                ready.UnionWith(below);
                return;
            }

            var index = GetConnection(connections, below[0]);
            // The card below is of a kind that GetCardConnectios leaves out.
            if (index < 0) return;

            var above = connections[index].top_connections;
            if (above.Length > 1)
            {
                blocks.Add($"Блок {above.Length}-1", $"BL({above.Length}/1)");
                ready.Add(below[0]);
                ready.UnionWith(above);
            }
            else if (above.Length == 1)
            {
                var line = new List<Cell> { below[0] };
                var length = field.GetLineLength(connections, below[0], line);
                if (length < 1) return;

                blocks.Add(LineLabel(length + 1), "L");
                ready.UnionWith(line);
            }
        }
    }

    /// <summary>
    /// Padding to two places keeps the ordinal sort numeric: a space sorts before a digit, so 3
    /// comes before 10.
    /// </summary>
    static string LineLabel(int length) => $"Линия {length,2}";

    static int GetLineLength(this CardTable field, List<CardConnection> connections, Cell start, List<Cell> line)
    {
        var card = start;
        for (var length = 0; length < LongestLine; length++)
        {
            var index = GetConnection(connections, card);
            if (index < 0) return length;

            var record = connections[index];
            if (record.top_connections.Length != 1 || record.bottom_connections.Length != 1)
            {
                return record.top_connections.Length == 1 && record.bottom_connections.Length == 0 ? length + 1 : length;
            }

            card = record.bottom_connections[0];
            line.Add(card);
        }

        field.LogError?.Invoke("line length error");
        return LongestLine;
    }

    /// <summary>Each label and each code once, in the order found.</summary>
    sealed class BlockList
    {
        public List<string> Labels { get; } = [];
        public List<string> Codes { get; } = [];
        public Dictionary<string, int> Totals { get; } = [];

        public void Add(string label, string code)
        {
            if (!Labels.Contains(label)) Labels.Add(label);
            if (!Codes.Contains(code)) Codes.Add(code);
            var key = $"{label} Количество";
            // Counts repeated finds too, unlike the two lists.
            Totals[key] = Totals.GetValueOrDefault(key) + 1;
        }
    }
}
