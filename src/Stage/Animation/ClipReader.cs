using System.Xml;
using System.Xml.Linq;

namespace Mirelune.Stage;

/// <summary>Reads the clips of an animation file; Animations/DemoCard.xml tells how one is written.</summary>
sealed class ClipReader(string file)
{
    readonly List<Slot> slots = [];

    public static ClipSet? Read(string path)
    {
        var file = TemplateFile.Of(path);
        try { return new ClipReader(path + ".xml").Read(XDocument.Load(file, LoadOptions.SetLineInfo)); }
        catch (IOException) { App.Log.Error($"No animation at \"{path}\"."); }
        catch (XmlException e) { App.Log.Error($"{path}.xml:{e.LineNumber}: {e.Message}"); }
        return null;
    }

    ClipSet? Read(XDocument document)
    {
        if (document.Root is not { } root) return null;
        var clips = Element.Read(root, file).Children.Select(ReadClip).ToArray();
        return new(clips, [.. slots]);
    }

    AnimationClip ReadClip(Element element)
    {
        List<Track> tracks = [];
        List<Call> calls = [];
        foreach (var part in element.Children)
            if (part.Kind == "call") calls.Add(new(Number(part, "at"), part["name"] ?? "", part["text"] ?? ""));
            else if (!Enum.TryParse<Trait>(part.Kind, ignoreCase: true, out var trait)) Complain(part, $"nothing is called \"{part.Kind}\"");
            else if (ReadKeys(part, trait) is { Length: > 0 } keys) tracks.Add(new(SlotOf(part["part"] ?? "", trait), keys));

        return new()
        {
            Name = element["name"] ?? "",
            Length = element["length"] is null ? tracks.Max(static t => (float?)t.Keys[^1].Time) ?? 0f : Number(element, "length"),
            Loops = Plain.Bool(element["loop"] ?? "no") ?? false,
            Pace = Number(element, "pace"),
            Trigger = element["trigger"] ?? "",
            From = element["from"]?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [],
            Waits = Plain.Bool(element["waits"] ?? "no") ?? false,
            Then = element["then"] ?? "",
            Tracks = [.. tracks],
            Calls = [.. calls.OrderBy(static c => c.Time)],
        };
    }

    int SlotOf(string part, Trait trait)
    {
        var slot = new Slot(part, trait);
        if (!slots.Contains(slot)) slots.Add(slot);
        return slots.IndexOf(slot);
    }

    AnimationKey[] ReadKeys(Element element, Trait trait)
    {
        List<AnimationKey> keys = [];
        foreach (var text in (element["keys"] ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).ToList();
            var ease = Ease.Linear;
            if (words.Count > 2 && char.IsLetter(words[^1][0]) && Enum.TryParse(words[^1], ignoreCase: true, out ease)) words.RemoveAt(words.Count - 1);
            if (!Plain.TryRead(typeof(float), words[0], out var time) || words.Count < 2 || !Add(keys, (float)time!, words, trait, ease, element))
                Complain(element, $"\"{text}\" is not a key");
        }
        return [.. keys];
    }

    static bool Add(List<AnimationKey> keys, float time, List<string> words, Trait trait, Ease ease, Element element)
    {
        if (trait == Trait.Picture)
        {
            var step = element["step"] is { } given && Plain.TryRead(typeof(float), given, out var seconds) ? (float)seconds! : 0f;
            foreach (var name in Series(words[1]))
            {
                keys.Add(new(time, default, Ease.Hold, App.Resources.Picture(name)));
                time += step;
            }
            return true;
        }
        if (trait == Trait.Color)
        {
            if (!Color.TryParse(words[1], out var c)) return false;
            keys.Add(new(time, new(c.R, c.G, c.B, c.A), ease, null));
            return true;
        }
        if (trait == Trait.Active)
        {
            if (Plain.Bool(words[1]) is not { } on) return false;
            keys.Add(new(time, new(on ? 1f : 0f), Ease.Hold, null));
            return true;
        }
        Span<float> n = stackalloc float[4];
        if (!Plain.TryNumbers(string.Join(' ', words.Skip(1)), n, out var count)) return false;
        // one number scales both width and height
        if (trait == Trait.Scale && count == 1) n[1] = n[0];
        keys.Add(new(time, new(n), ease, null));
        return true;
    }

    // "Atlas/Coin_01..16" names sixteen pictures.
    internal static IEnumerable<string> Series(string name)
    {
        var dots = name.IndexOf("..", StringComparison.Ordinal);
        if (dots < 0 || !int.TryParse(name[(dots + 2)..], out var last)) return [name];
        var digits = dots;
        while (digits > 0 && char.IsAsciiDigit(name[digits - 1])) digits--;
        var first = int.Parse(name[digits..dots]);
        return Enumerable.Range(first, Math.Max(0, last - first + 1)).Select(i => name[..digits] + i.ToString($"D{dots - digits}"));
    }

    float Number(Element element, string attribute)
    {
        if (Plain.TryRead(typeof(float), element[attribute] ?? "0", out var number)) return (float)number!;
        Complain(element, $"{attribute} cannot be \"{element[attribute]}\"");
        return 0f;
    }

    static void Complain(Element element, string text) => App.Log.Error($"{element.Place}: {text}.");
}
