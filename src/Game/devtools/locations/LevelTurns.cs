/// <summary>How far the levels of each type have been turned through.</summary>
sealed class LevelTurns
{
    readonly Dictionary<string, int> turns = [];

    public void Clear() => turns.Clear();

    /// <summary>From here on the type is counted.</summary>
    public int GetPlayerLevelIndexInfo(string level_type)
    {
        turns.TryAdd(level_type, 0);
        return turns[level_type];
    }

    public void ResetPlayerLevelIndexInfo(string level_type)
    {
        if (turns.ContainsKey(level_type)) turns[level_type] = 0;
    }

    /// <summary>Fixed levels are played under types that were never asked for: those don't count.</summary>
    public void AddPlayerLevelIndexInfo(string level_type)
    {
        if (turns.TryGetValue(level_type, out var turn)) turns[level_type] = turn + 1;
    }
}
