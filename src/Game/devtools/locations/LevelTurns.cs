/// <summary>How far the levels of each type have been turned through.</summary>
sealed class LevelTurns
{
    readonly Dictionary<string, int> turns = [];

    public void Clear() => turns.Clear();

    public int GetPlayerLevelIndexInfo(string level_type) => turns.GetValueOrDefault(level_type);

    public void ResetPlayerLevelIndexInfo(string level_type) => turns[level_type] = 0;

    public void AddPlayerLevelIndexInfo(string level_type) => turns[level_type] = turns.GetValueOrDefault(level_type) + 1;
}
