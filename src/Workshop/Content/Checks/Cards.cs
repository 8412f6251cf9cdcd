using System.Text.RegularExpressions;
using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Every kind of card, and what may lie on one, must be seen and do something.</summary>
static class Cards
{
    const string Atlas = "AtlasField";

    /// <summary>The editor offers them, no level has them.</summary>
    static readonly CardType[] resting = [CardType.wild_black, CardType.wild_red];

    static readonly Lazy<string> rules = new(static () => string.Join('\n', Directory
        .EnumerateFiles(Path.Combine(Repository.Root, "src/CardField"), "*.cs", SearchOption.AllDirectories)
        .Where(static file => Path.GetFileName(file) is not ("CardEnums.cs" or "Badge.cs")).Select(File.ReadAllText)));

    public static void Check(Faults faults)
    {
        foreach (var kind in Enum.GetValues<CardType>().Where(static kind => kind != CardType.none && !CardRules.IsRank(kind)).Except(resting))
            CheckKind(kind, $"CardType.{kind}", faults);
        foreach (var modifier in Enum.GetValues<CardModifier>().Where(static modifier => modifier != CardModifier.none))
            CheckModifier(modifier, $"CardModifier.{modifier}", faults);
    }

    /// <summary>Needs baked pictures and a run that has started.</summary>
    public static void CheckFaces(Faults faults)
    {
        foreach (var kind in Enum.GetValues<CardType>())
            foreach (var suit in Enum.GetValues<SuitType>())
                if (MatchMgr.GetCardSpriteName(kind, suit) is { Length: > 0 } face && App.Resources.Atlas(Atlas)?.Find(face) is null)
                    faults.Add($"CardType.{kind}", $"there is no picture {Atlas}/{face}: draw and name it in Art/Pictures/FieldPictures.cs");
        foreach (var badge in Badge.All)
            if (badge.Picture.Length > 0 && App.Resources.Atlas(Atlas)?.Find(badge.Picture) is null)
                faults.Add($"CardModifier.{badge.Modifiers[0]}", $"there is no picture {Atlas}/{badge.Picture}: draw and name it in Art/Cards/Badges.cs");
    }

    // Cards that act by themselves have templates of their own.
    static void CheckKind(CardType kind, string name, Faults faults)
    {
        if (CardTable.IsNotTapCard(kind)) return;
        if (MatchMgr.GetCardSpriteName(kind, SuitType.heart).Length == 0) faults.Add(name, "has no face: name its picture in GetCardSpriteName (level/MatchMgr.Sprites.cs)");
        if (!HasRule(name)) faults.Add(name, "no rule knows it: say in IsPutCard_2 (CardField/cards/CardTable.MoveRule.cs) what it may follow, or in IsNotTapCard that it acts by itself");
    }

    static void CheckModifier(CardModifier modifier, string name, Faults faults)
    {
        if (Badge.Of(modifier) is not { } badge) faults.Add(name, "has no row in Badge.All (CardField/cards/Badge.cs)");
        else if (!File.Exists(Path.Combine(Repository.Content, badge.Template + ".xml"))) faults.Add(name, $"there is no template {badge.Template}.xml");
        if (!HasRule(name)) faults.Add(name, "no rule knows it: say in CollectModifier (CardField/play/GameFieldInfo.Modifiers.cs) what it gives");
    }

    static bool HasRule(string name) => Regex.IsMatch(rules.Value, $@"\b{name}\b");
}
