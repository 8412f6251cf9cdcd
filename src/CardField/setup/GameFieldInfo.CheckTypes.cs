// The results of the layout checks.
public sealed partial class GameFieldInfo
{
    public struct ErrorInfo
    {
        public int[] cards; // the cards that the error names
        public string msg;
    }

    [Flags]
    public enum CheckType
    {
        none = 0,
        card_type = 1,
        deck_count = 2,
    }

    public struct CardConnection
    {
        public Cell card;
        public Cell[] top_connections; // what lies directly on it
        public Cell[] bottom_connections; // what it lies directly on
    }
}
