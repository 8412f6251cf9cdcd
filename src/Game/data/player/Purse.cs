namespace Korva.Utilites;

/// <summary>What the player owns in numbers, coins first. Nothing here saves: callers do.</summary>
public sealed class Purse(PlayerTables records, Action<PlayerItemType> changed)
{
    /// <summary>Hears of every change, negative when something is taken; for tools that look for gifts given twice.</summary>
    public static Action<PlayerItemType, int>? Booked { get; set; }

    public PlayerItemInfo Of(PlayerItemType type) => records.Row<PlayerItemInfo, int>(
        (int)type, static (row, key) => row.playerType == key, static (row, key) => row.playerType = key);

    public void Add(PlayerItemType type, int count, bool refresh = true)
    {
        if (count < 0) App.Log.Error($"PlayerData: AddPlayerItem count for {type} < 0");

        var row = Of(type);
        row.count = Math.Max(Sum(row.count, count), 0);
        row.total_get = Sum(row.total_get, count);
        if (count != 0) Booked?.Invoke(type, count);
        if (refresh) changed(type);
    }

    public void Add(IEnumerable<KeyValuePair<PlayerItemType, int>> goods)
    {
        foreach (var (type, count) in goods)
            if (type != PlayerItemType.none && count > 0) Add(type, count);
    }

    /// <summary>Takes what is there, and never more.</summary>
    public void Remove(PlayerItemType type, int count, bool refresh = true)
    {
        if (count < 0) App.Log.Error($"PlayerData: RemovePlayerItem count for {type} < 0");

        var row = Of(type);
        var taken = Math.Min(count, row.count);
        row.count = Sum(row.count, -(long)taken);
        row.total_spend = Sum(row.total_spend, taken);
        if (taken != 0) Booked?.Invoke(type, -taken);
        if (refresh) changed(type);
    }

    /// <summary>A purse that would overflow stays full instead of losing everything.</summary>
    public static int Sum(long a, long b) => (int)Math.Clamp(a + b, int.MinValue, int.MaxValue);
}
