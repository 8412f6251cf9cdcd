using System.Text.RegularExpressions;

namespace Mirelune.Workshop;

/// <summary>What may lie on a card must be seen, and do something.</summary>
static class Cards
{
    public static void Check(Faults faults)
    {
        var rules = string.Join('\n', Directory.EnumerateFiles(Path.Combine(Repository.Root, "src/Game/cardfield"), "*.cs", SearchOption.AllDirectories)
            .Where(static file => Path.GetFileName(file) is not ("CardEnums.cs" or "Badge.cs")).Select(File.ReadAllText));
        foreach (var modifier in Enum.GetValues<CardModifier>().Where(static modifier => modifier != CardModifier.none))
        {
            var name = $"CardModifier.{modifier}";
            if (Badge.Of(modifier) is not { } badge) faults.Add(name, "has no row in Badge.All (cardfield/views/Badge.cs)");
            else if (!File.Exists(Path.Combine(Repository.Content, badge.Template + ".xml"))) faults.Add(name, $"there is no template {badge.Template}.xml");
            if (!Regex.IsMatch(rules, $@"\b{name}\b")) faults.Add(name, "no rule knows it: say in CollectModifier (cardfield/play/GameFieldInfo.Modifiers.cs) what it gives");
        }
    }
}
