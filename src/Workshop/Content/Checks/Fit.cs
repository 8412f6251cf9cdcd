/*
 * Measures the localized texts in the labels that show them, and reports those that would shrink
 * below a readable height or take more lines than their balloon has. Check loads one language
 * after another into LocalizationUtility, and TooLong and TooHigh read their texts from there, so
 * the loading must come first in each round. Both return null for a text that fits.
 */
using System.Text.RegularExpressions;
using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>A line that is too long for its place is drawn smaller, and beyond some point nobody can read it.</summary>
static class Fit
{
    const float LeastHeight = 32f; // of a line: 16 pixels in a window of 1280 x 800
    const int MostLines = 4, MostTold = 3; // in the cat's balloon, and in a dialogue's, where the invitation to tap stands below

    public static void Check(Faults faults)
    {
        var texts = App.Resources.Text(LocalizationUtility.GetLoadPath()) ?? "";
        // The first column holds the keys, the others are languages. Reverse makes the first
        // language the last one loaded.
        foreach (var language in TableFile.Get("Localization/Localization").Header.Skip(1).Reverse())
        {
            LocalizationUtility.GetSingleLangDictonary(language, texts);
            foreach (var path in TemplateReview.Paths())
                foreach (var label in App.Resources.Template(path)?.Create().All<Label>() ?? [])
                    if (label.Key.Length > 0 && TooLong(label, label.Key) is { } fault) faults.Add(path + ".xml", $"{label.Node.Path}: {fault}");

            if (App.Resources.Template("Windows/Element/TipsSpeech")?.Create().Part<Label>("baloon/Text") is { } speech)
                TableFile.Get("Localization/Localization").Each("KEY", faults, key => key.StartsWith("tip") ? TooHigh(speech, key, MostLines) : null);
            if (App.Resources.Template("Windows/Prefabs/Baloon")?.Create().Part<Label>("Bottom/Back/Text") is { } told)
                TableFile.Get("Localization/Localization").Each("KEY", faults, key => Regex.IsMatch(key, @"^d\d+_r") ? TooHigh(told, key, MostTold) : null);

            // This continue ends the round for the language, so a check added below it is skipped
            // when the sheet is missing.
            if (App.Resources.Template("Windows/Element/DailyQuest")?.Create() is not { } sheet) continue;
            var quests = TableFile.Get("Tables/DailyQuest");
            quests.Each("questtype", faults, key => TooLong(sheet.Part<Label>("Body/QuestText"), key));
            quests.Each("questdescripions", faults, key => TooLong(sheet.Part<Label>("Body/QuestDescriptionsText"), key));
        }
    }

    static string? TooHigh(Label speech, string key, int most)
    {
        var text = LocalizationUtility.Get(key);
        // Rounding absorbs small differences in the measured height: 198 units at a line height of
        // 40 give 4.95, so 5 lines.
        var lines = MathF.Round(speech.Measure(text, speech.Node.Rect?.Width ?? 0f).Y / speech.LineHeight);
        return lines <= most ? null : $"\"{text}\" is too long for its balloon: it takes {lines} lines, and {most} have room. Say it shorter";
    }

    static string? TooLong(Label label, string key)
    {
        var (text, room) = (LocalizationUtility.Get(key), label.Node.Rect?.Width ?? 0f);
        var size = label.Measure(text);
        // A line that is too wide shrinks in proportion: 40 units high and 400 wide, it is 30 high
        // in a room of 300 and fails, but 32 in a room of 320 and passes. Labels that wrap or have
        // no width are passed over.
        return label.Wraps || room <= 0f || size.X <= room || size.Y * room / size.X >= LeastHeight ? null
            : $"\"{text}\" is too long and would be too small to read: it needs {size.X:0} units and has {room:0}. Say it shorter";
    }
}
