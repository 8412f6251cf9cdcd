// Tables that are generated from the level files, and never edited by hand.
public sealed partial class LevelCheckHelper
{
    const string LevelsTotal = "LevelsTotal";
    const string TotalHeader = "id,field_info,card_info,tips";
    const string PlacementHeader =
        "id,parent_placement,extra_count,level_name,level_type,combo_len,star_limit,jackpot,coins,chips,cardplus,wild,crescent";

    public CSVPlacementData[] GetTLELevelsData() => GetCSVData<CSVPlacementData>("TLE1_Levels");

    static bool IsEventLevel(int levelNum, CSVPlacementData[] lteLevels) => Array.Exists(lteLevels, row => row.level_name == levelNum);

    /// <summary>The types of all levels that have a number, in file order.</summary>
    public CSVLevelsTotalData[] GetLevelsData()
    {
        var tleLevels = GetTLELevelsData();
        return [.. NumberedLevels().Select(level =>
        {
            var row = GetLevelsTotalData(level.Number, level.Data);
            if (!IsEventLevel(level.Number, tleLevels)) return row;

            row.field_info = $"{TLEType.tle}_{row.field_info}";
            row.tips = GameFieldModifier.regular;
            return row;
        })];
    }

    IEnumerable<(int Number, GameWrapData Data)> NumberedLevels()
    {
        for (var i = 0; i < levelsArr.Count; i++)
        {
            var number = LevelFile.GetLevelIndexByName(levelsArr[i].levelname);
            if (number > 0 && TryLoadForBot(i, out var data)) yield return (number, data);
        }
    }

    /// <summary>Writes the types of all levels, the list of types, the placements behind the last stage, and a report.</summary>
    /// <exception cref="InvalidOperationException">There are no levels: a wrong folder must not empty the tables.</exception>
    public void CreateLevelsTotalData()
    {
        var data = GetLevelsData();
        if (data.Length == 0) throw new InvalidOperationException($"no levels found in [{pathToLevels}]; the tables stay as they are");

        SaveLevelsTotalData(data);
        CreateTotalLevelsReport(data);
        CreateCyclePlaycementData();
    }

    public void SaveLevelsTotalData(CSVLevelsTotalData[] data)
    {
        SaveReport($"{pathToTables}/{LevelsTotal}.csv", data
            .Select(row => $"{row.id},{row.field_info},{row.card_info},{(row.tips == GameFieldModifier.regular ? "" : row.tips)}")
            .Prepend(TotalHeader));

        var types = $"{pathToTables}/Stage/_LevelsType.csv";
        SaveReport(types, data.Select(row => row.field_info).Distinct().Order(StringComparer.Ordinal));
        CDebug.LogFormat("save levels type info to [{0}]", types);
    }

    /// <summary>After one level was edited.</summary>
    /// <exception cref="InvalidOperationException">The saved table can't be read, and writing would lose it.</exception>
    public void UpdateLevelsTotalData(int levelNum, GameWrapData levelData)
    {
        var saved = GetCSVData<CSVLevelsTotalData>(LevelsTotal);
        if (saved.Length == 0 && File.Exists($"{pathToTables}/{LevelsTotal}.csv")) throw new InvalidOperationException("the saved level table can't be read");

        CSVLevelsTotalData[] data = [.. saved.Where(row => row.id != levelNum), GetLevelsTotalData(levelNum, levelData)];
        Array.Sort(data, (a, b) => a.id.CompareTo(b.id));
        SaveLevelsTotalData(data);
        CreateTotalLevelsReport(data);
    }

    /// <summary>Nothing when the saved table fits the level files, else the first difference.</summary>
    public string GetLevelsTotalMatchResult()
    {
        var data = GetLevelsData();
        var saved = GetCSVData<CSVLevelsTotalData>(LevelsTotal);
        if (data.Length != saved.Length) return $"file row count not match current rows={data.Length}, save rows={saved.Length}";

        foreach (var row in data)
        {
            var other = Array.Find(saved, s => s.id == row.id);
            if (other is null) return $"can't find file id={row.id}";
            if (other.field_info != row.field_info || other.card_info != row.card_info) return $"file id={row.id} not match";
        }

        return "";
    }

    /// <summary>What the game plays over and over once the last stage is done: every ordinary fixed level after the first stage.</summary>
    public CSVPlacementData[] GetCyclePlaycementData()
    {
        var lessons = GetCSVData<CSVLevelsTotalData>(LevelsTotal).ToLookup(row => row.id, row => row.card_info.Split('_').Contains("tutorial"));
        var result = new List<CSVPlacementData>();
        var stages = GetCSVData<CSVStageData>("Stage/_Stages");
        for (var i = 1; i < stages.Length; i++)
        {
            foreach (var placement in GetCSVData<CSVPlacementData>($"Stage/{stages[i].level_table}"))
            {
                if (placement.level_type.Length == 0) placement.level_type = nameof(GameFieldModifier.regular);
                if (placement.level_type.Contains("tutorial") || !lessons.Contains(placement.level_name) || lessons[placement.level_name].Any(lesson => lesson)) continue;

                placement.parent_placement = i;
                result.Add(placement);
            }
        }

        return [.. result];
    }

    public void CreateCyclePlaycementData() => SaveCyclePlacementData(GetCyclePlaycementData());

    public void SaveCyclePlacementData(CSVPlacementData[] data) => SaveReport($"{pathToTables}/EndPlacement.csv", data
        .Select(p => $"{p.id},{p.parent_placement},{p.extra_count},{p.level_name},{p.level_type},\"{p.combo_len}\",{p.star_limit},{p.jackpot},{p.coins},{p.chips},{p.cardplus},{p.wild},{p.crescent}")
        .Prepend(PlacementHeader));
}
