namespace Mirelune.Workshop.Levels;

/// <summary>What the event's levels bring besides their layout.</summary>
public static class EventPlan
{
    /// <summary>The last prediction closes the fair, whatever the number of levels.</summary>
    const int LastPrediction = 30;

    static readonly int[] talismanLevels = [5, 11, 16, 22];

    /// <summary>Parts of a type that don't name a mechanic.</summary>
    static readonly string[] plain = ["tle", "tutorial", "regular"];

    public static bool RaisesTalisman(int id) => talismanLevels.Contains(id);

    public static string Prediction(EventSlot slot, int count) => $"tle_prediction_{(slot.Id == count ? LastPrediction : slot.Id)}";

    /// <summary>The mechanic that the event has not shown before, if any.</summary>
    public static string? News(string type, IEnumerable<EventSlot> earlier)
    {
        var known = earlier.SelectMany(e => e.Type.Split('_')).Concat(plain).ToHashSet();
        return type.Split('_').FirstOrDefault(t => !known.Contains(t));
    }

    public static PlacedTip[] Explain(string mechanic) =>
        [new(new Tip($"tip_{mechanic}_1"), []), new(new Tip($"tip_{mechanic}_2"), [])];
}
