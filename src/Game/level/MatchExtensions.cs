public static class MatchExtensions
{
    public const string BackName = "Back01";

    /// <summary>What the place shows behind the cards.</summary>
    public static string GetBackName(this GameComponent game)
    {
        _ = game; // all levels of a place share one table
        return BackName;
    }
}
