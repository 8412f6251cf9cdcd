/*
 * Remembers which lessons and level mechanics the player was taught, in one record per lesson id
 * and one per GameFieldModifier. A level type is read as parts joined by underscores, and a part
 * that is exactly the name of a modifier counts as a mechanic. GetTipsLevel gathers the untaught
 * mechanics of a type, and GetTipsLevelNum goes through them in order until one has a lesson
 * level. The lesson activated last is kept apart, in the general info, and goes back to 0 when
 * that lesson is completed.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    public PlayerCustomTipsInfo GetCustomTips(int id) => records.Row<PlayerCustomTipsInfo, int>(
        id, static (row, key) => row.tipsid == key, static (row, key) => row.tipsid = key);

    public bool IsCustomTipsActive(int id) => GetCustomTips(id).active;
    public bool IsCustomTipsComplete(int id) => GetCustomTips(id).complete;
    public int GetCustomTipsLastActiveId() => GetPlayerGeneralInfo().last_active_tips;

    /// <summary>
    /// Besides the lesson's own flag this moves the pointer to the last active lesson;
    /// SetCustomTipsActiveNoLastActive leaves the pointer alone.
    /// </summary>
    public void SetCustomTipsActive(int id)
    {
        SetCustomTipsActiveNoLastActive(id);
        GetPlayerGeneralInfo().last_active_tips = id;
    }

    public void SetCustomTipsActiveNoLastActive(int id) => GetCustomTips(id).active = true;

    public void SetCustomTipsComplete(int id)
    {
        GetCustomTips(id).complete = true;
        // Another lesson may have become active since, and its pointer must survive: with 8 active
        // last, completing 7 leaves 8 in place. The active flag of the completed lesson stays set.
        if (GetCustomTipsLastActiveId() == id) GetPlayerGeneralInfo().last_active_tips = 0;
    }

    public void SetCustomTipsNotComplete(int id) => GetCustomTips(id).complete = false;

    public PlayerLevelTipsInfo GetLevelTipsTips(GameFieldModifier modifier) => records.Row<PlayerLevelTipsInfo, int>(
        (int)modifier, static (row, key) => row.field_modifier == key, static (row, key) => row.field_modifier = key);

    public bool IsLevelTipsComplete(GameFieldModifier modifier) => GetLevelTipsTips(modifier).complete;
    public void SetLevelTipsComplete(GameFieldModifier modifier) => GetLevelTipsTips(modifier).complete = true;

    /// <summary>Whether a level of this type has a mechanic that the player wasn't taught yet.</summary>
    public bool IsTipsLevelExists(string type, out GameFieldModifier modifier)
    {
        modifier = GameFieldModifier.regular;
        foreach (var part in type.Split('_', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!TryReadModifier(part, out var named)) continue;

            // Set before the check, so a false result still hands out the last mechanic named in
            // the type, a taught one, or regular if the type names none.
            modifier = named;
            if (!IsLevelTipsComplete(named)) return true;
        }
        return false;
    }

    public GameFieldModifier[] GetTipsLevel(string type)
    {
        // Keeps the order of the type's parts; a mechanic named twice is listed twice.
        var untaught = new List<GameFieldModifier>();
        foreach (var part in type.Split('_', StringSplitOptions.RemoveEmptyEntries))
            if (TryReadModifier(part, out var modifier) && !IsLevelTipsComplete(modifier)) untaught.Add(modifier);
        return [.. untaught];
    }

    /// <summary>
    /// A level id that isn't in the table gives an empty array.
    /// </summary>
    public GameFieldModifier[] GetTipsLevel(int level) => GetLevelTotalInfo(level, out var row) ? GetTipsLevel(row.field_info) : [];

    /// <summary>The lesson for the first untaught mechanic of a level type that has one.</summary>
    public bool GetTipsLevelNum(string type, out int level, out GameFieldModifier modifier)
    {
        level = 0;
        modifier = GameFieldModifier.regular;
        if (type is "" or Regular or "tutorial") return false;

        foreach (var untaught in GetTipsLevel(type))
        {
            // Stays set when no lesson is found, so after a false result the modifier can be an
            // untaught mechanic while level is 0.
            modifier = untaught;
            var lesson = Array.Find(GetCSVTable<CSVLevelsTotalData>(), row => row.tips == untaught && !row.field_info.Contains("tle"));
            if (lesson is null) continue;

            level = lesson.id;
            return true;
        }
        return false;
    }

    /// <summary>
    /// True if any of the names occurs somewhere inside the text, not only when they are equal.
    /// </summary>
    public bool IsValExists(string[] names, string text) => Array.Exists(names, text.Contains);

    // numbers would parse too, but a type names its mechanics
    static bool TryReadModifier(string name, out GameFieldModifier modifier) =>
        Enum.TryParse(name, out modifier) && modifier.ToString() == name;
}
