/// <summary>How many levels of each type have been played since the type began again.</summary>
sealed class LevelTurns
{
    readonly Dictionary<string, int> turns = [];

    public void Clear() => turns.Clear();

    /// <summary>From here on the type is counted.</summary>
    public int GetPlayerLevelIndexInfo(string levelType)
    {
        turns.TryAdd(levelType, 0);
        return turns[levelType];
    }

    public void ResetPlayerLevelIndexInfo(string levelType)
    {
        if (turns.ContainsKey(levelType)) turns[levelType] = 0;
    }

    /// <summary>Fixed levels are played under types that were never asked for: those don't count.</summary>
    public void AddPlayerLevelIndexInfo(string levelType)
    {
        if (turns.TryGetValue(levelType, out var turn)) turns[levelType] = turn + 1;
    }
}
