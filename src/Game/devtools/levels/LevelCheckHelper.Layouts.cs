using static GameFieldInfo;

// Layout checks over all level files.
public sealed partial class LevelCheckHelper
{
    /// <summary>Levels that may show reward cards, since they teach them. The event's levels join them.</summary>
    static readonly int[] withRewards = [4, 7, 8, 10];

    /// <summary>Early levels whose stock is dealt by hand.</summary>
    static readonly int[] withOwnStock = [1, 2, 3, 4, 5, 6, 7, 8, 10, 11, 12, 13, 14, 15, 19, 20];

    /// <summary>True when no level has an error. A file that can't be read is one, too.</summary>
    public bool CheckAllLevels()
    {
        var exempt = GetTLELevelsData().SelectMany(row => new[] { row.level_name, row.level_name_tips }).Concat(withRewards)
            .Select(LevelFile.GetLevelName).ToHashSet();
        var ownStock = withOwnStock.Select(LevelFile.GetLevelName).ToHashSet();
        return CheckAll(i => CheckItem(i,
            (exempt.Contains(levelsArr[i].levelname) ? 0 : CheckType.card_type) | (ownStock.Contains(levelsArr[i].levelname) ? 0 : CheckType.deck_count)));
    }

    public bool CheckAllLevelsDistance() => CheckAll(CheckItemDistance);

    /// <summary>Only gaps that are too small to see. The distance check above also reports every overlap, and all layouts have those.</summary>
    public bool CheckAllLevelsGaps() => CheckAll(i => CheckItem(i, data =>
    {
        fieldInfo.CreateField(data, FieldMode.edit);
        return fieldInfo.GetDistError() is { Length: > 0 } cards ? [$"между картами недопустимое расстояние [{string.Join(',', cards)}]"] : [];
    }));

    bool CheckAll(Func<int, bool> check)
    {
        var level = CDebug.GetLogLevel();
        CDebug.SetLogLevel(LogLevel.nolog);
        try
        {
            AddMessage("check started!");
            var clean = true;
            for (var i = 0; i < levelsArr.Count; i++) clean &= check(i);
            AddMessage($"check complete count: {levelsArr.Count}");
            return clean;
        }
        finally
        {
            CDebug.SetLogLevel(level);
        }
    }

    public bool CheckItem(int index, CheckType checkType) => CheckItem(index, data => CheckData(data, checkType));

    public bool CheckItemDistance(int index) => CheckItem(index, CheckDataDistance);

    bool CheckItem(int index, Func<GameWrapData, string[]> check)
    {
        levelsArr[index].ischecked = true;
        if (!LoadData(index, out var data)) return false;

        var errors = check(data);
        foreach (var error in errors) AddLevelError(error, index);
        return errors.Length == 0;
    }

    public string[] CheckData(GameWrapData data, CheckType checkType)
    {
        fieldInfo.CreateField(data, FieldMode.edit);
        return fieldInfo.GetFieldErrorsStr(checkType);
    }

    public string[] CheckDataDistance(GameWrapData data)
    {
        fieldInfo.CreateField(data, FieldMode.edit);
        return fieldInfo.GetCheckErrorsString();
    }
}
