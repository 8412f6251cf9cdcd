using System.Reflection;
using System.Text.RegularExpressions;
using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>
/// A quest can only be finished when the code counts it, and a lesson is only learnt when the code starts it. Both are looked up in the game's
/// sources, since no table says so.
/// </summary>
static class Deeds
{
    /// <summary>These files list, draw or hold back quests and lessons, but neither count nor start them.</summary>
    static readonly string[] onlyNamed = ["devtools", "QuestKey.cs", "data/quests", "CustomTipsData.Table.cs"];

    static readonly Lazy<string> sources = new(() => string.Join('\n', GameSources.Files.Where(static file => !onlyNamed.Any(file.Key.Contains)).Select(static file => file.Value)));

    public static void Check(Faults faults)
    {
        CheckQuests(faults);
        CheckLessons(faults);
    }

    static void CheckQuests(Faults faults)
    {
        var names = Constants<string>(typeof(QuestKey));
        var table = TableFile.Get("Tables/DailyQuest");
        foreach (var (key, name) in names)
            if (!table.Column("questdescripions").Contains(key) && !QuestKey.Resting.Contains(key))
                faults.Add("QuestKey.cs", $"no day brings {name}: give it a row in Tables/DailyQuest.csv");
        table.Each("questdescripions", faults, key =>
            !names.TryGetValue(key, out var name) ? $"nothing counts {key}: name it in QuestKey.cs, and count it where the player does it"
            : !IsUsed($@"(?<!== )QuestKey\.{name}") ? $"nothing counts QuestKey.{name}: call CountQuest in the field for what happens to cards, DailyQuestMgr.SetDailyQuest for all else"
            : null);

        // the table's quests, and those of the lesson
        var counts = Enumerable.Range(0, table.Rows.Length).Select(row => (Key: table.Cell(row, "questdescripions"), Count: table.Number(row, "count"))).Concat(
            from done in Enumerable.Range(0, QuestRules.RoundsOfTheLesson)
            from slot in Enumerable.Range(1, QuestRules.Slots)
            select QuestBook.OfLesson(slot, done) into quest
            where quest is not null
            select (quest.QuestDescription, quest.Count));
        foreach (var (key, count) in counts)
            if (count == 1 && Texts.Missing(key + "_one") is { } fault) faults.Add("Localization/Localization", $"{fault}, and a quest asks for one");
    }

    static void CheckLessons(Faults faults)
    {
        var names = Constants<int>(typeof(LessonId));
        var given = new HashSet<int>(LessonId.Retired);
        foreach (var (id, name) in names)
            if (IsUsed($@"(?<!(IsCustomTips\w+|SetCustomTips(Not)?Complete)\()(?<!\bor |\bis )LessonId\.{name}")) Give(id);

        foreach (var (id, name) in names)
            if (!given.Contains(id) && IsBuilt(CustomTipsData.GetTipsData(id)?.wndName))
                faults.Add("LessonId.cs", $"nothing sets off {name}: call WindowMgr.OfferLesson or OpenTips where it is due, or let another lesson lead to it");

        void Give(int id)
        {
            if (id <= 0 || !given.Add(id) || CustomTipsData.GetTipsData(id) is not { } lesson) return;
            Give(lesson.next_id);
            Give(lesson.next_active_id);
            Give(lesson.next_wait_id);
        }
    }

    /// <summary>Whether its window is implemented. Lessons for future windows may wait for them.</summary>
    static bool IsBuilt(string? window) => window is null
        || typeof(LessonId).Assembly.GetType(window)?.GetMethods(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Length > 0;

    /// <summary>Whether the game's sources contain this.</summary>
    public static bool IsUsed(string pattern) => Regex.IsMatch(sources.Value, pattern + @"\b");

    static Dictionary<T, string> Constants<T>(Type list) where T : notnull =>
        list.GetFields().Where(static field => field.IsLiteral).ToDictionary(static field => (T)field.GetRawConstantValue()!, static field => field.Name);
}
