namespace Mirelune.Stage;

/// <summary>Turns elements into blueprints and reports every mistake with its file and line.</summary>
sealed class Compiler(List<string> errors)
{
    public Blueprint? Compile(Element element, bool inFlat = false)
    {
        if (Vocabulary.FindKind(element.Kind) is not { } kind)
        {
            errors.Add($"{element.Place}: no element \"{element.Kind}\" is known.");
            return null;
        }
        var placement = new Placement { Flat = kind.Flat || kind.Behaviours.Length == 0 && (inFlat || element.Attributes.Keys.Any(Placement.MakesFlat)) };
        var active = element["active"] is not { } on || (Plain.Bool(on) ?? Complain(element.Attributes["active"], "active"));
        var blueprint = new Blueprint(element["name"] ?? element.Kind, active, placement);
        foreach (var type in kind.Behaviours) Add(blueprint, Vocabulary.NameOf(type));
        foreach (var (attribute, text) in kind.Preset) Set(blueprint, attribute, new(text, element.Place, 0));
        Suit(element, blueprint, placement);

        foreach (var (attribute, entry) in element.Attributes)
            if (attribute.ToLowerInvariant() is "name" or "active") continue;
            else if (!Placement.Owns(attribute) || IsItsOwn(kind, attribute)) Set(blueprint, attribute, entry);
            else if (!placement.Set(attribute, entry.Text)) Complain(entry, attribute);

        foreach (var child in element.Children)
            if (Vocabulary.TryFind(child.Kind, out _)) Set(Add(blueprint, child.Kind), child);
            else if (Compile(child, placement.Flat) is { } part) blueprint.Children.Add(part);
        return blueprint;
    }

    // What stands in the world has no rectangle: the size of particles and the width of a line are members of their own.
    static bool IsItsOwn(Vocabulary.Kind kind, string attribute) =>
        !kind.Flat && kind.Behaviours is [{ } type, ..] && Members.Of(type).Find(attribute) is not null;

    // Defaults that follow from other attributes: pictures give the size, and the alignment of a text gives its pivot.
    static void Suit(Element element, Blueprint blueprint, Placement placement)
    {
        switch (element.Kind)
        {
            case "image" or "button" or "toggle" when element.Attributes.TryGetValue("picture", out var picture):
                placement.Picture = picture;
                break;
            case "button" or "toggle" or "slider" or "scroll" or "input" when element["picture"] is null && element["color"] is null:
                // nothing to see, but touches find it
                blueprint.Parts[0].Values.Add((Member(typeof(Image), "Color"), static () => Color.Clear));
                break;
            case "text":
                placement.PivotTo(
                    element["align"]?.ToLowerInvariant() switch { "left" => 0f, "right" => 1f, _ => .5f },
                    element["valign"]?.ToLowerInvariant() switch { "top" => 1f, "bottom" => 0f, _ => .5f });
                if (element["width"] is not null) blueprint.Parts[0].Values.Add((Member(typeof(Label), "Wraps"), static () => true));
                break;
        }
    }

    static Member Member(Type type, string name) => Members.Of(type).Find(name) ?? throw new MissingMemberException(type.Name, name);

    // "picture", "BaseButton.index", or a shorthand that the game has registered
    void Set(Blueprint blueprint, string attribute, in Entry entry)
    {
        var dot = attribute.IndexOf('.');
        var meant = dot > 0 ? (Behaviour: attribute[..dot], Member: attribute[(dot + 1)..]) : default;
        if (dot > 0 || Vocabulary.TryShorthand(attribute, out meant))
        {
            if (Vocabulary.TryFind(meant.Behaviour, out _)) Set(Add(blueprint, meant.Behaviour), meant.Member, entry);
            else errors.Add($"{entry.Place}: no behaviour \"{meant.Behaviour}\" is known.");
            return;
        }
        var name = Vocabulary.MemberName(attribute);
        foreach (var part in blueprint.Parts)
            if (Members.Of(part.Type).Find(name) is not null) { Set(part, name, entry); return; }
        errors.Add($"{entry.Place}: unknown attribute \"{attribute}\".");
    }

    void Set(Blueprint.Part part, Element element)
    {
        foreach (var (name, entry) in element.Attributes) Set(part, name, entry);
        foreach (var list in element.Children.GroupBy(c => c.Kind))
            if (Members.Of(part.Type).Find(list.Key) is { } member && Plain.ItemOf(member.Type) is { } item && Members.IsRecord(item))
            {
                var records = list.Select(record => Record(item, record)).ToList();
                part.Values.Add((member, () => Plain.MakeList(member.Type, item, records.ConvertAll(static make => make()))));
            }
            else errors.Add($"{list.First().Place}: {part.Type.Name} has no list \"{list.Key}\".");
    }

    void Set(Blueprint.Part part, string name, Entry entry)
    {
        if (Members.Of(part.Type).Find(name) is not { } member)
        {
            errors.Add($"{entry.Place}: {part.Type.Name} has no \"{name}\".");
            return;
        }
        part.Values.RemoveAll(v => v.Member == member);
        if (Members.IsLink(member.Type)) part.Links.Add((member, entry.Text, entry));
        else if (member.Type == typeof(Picture)) part.Values.Add((member, () => App.Resources.Picture(entry)));
        else if (!Plain.TryRead(member.Type, entry.Text, out var value)) Complain(entry, name);
        else if (Plain.ItemOf(member.Type) is null) part.Values.Add((member, () => value));
        else part.Values.Add((member, () => Plain.TryRead(member.Type, entry.Text, out var list) ? list : null));
    }

    static Blueprint.Part Add(Blueprint blueprint, string behaviour)
    {
        if (!Vocabulary.TryFind(behaviour, out var found)) throw new KeyNotFoundException(behaviour);
        if (blueprint.Parts.Find(p => p.Type == found.Type) is { } there) return there;
        var part = new Blueprint.Part(found.Type, found.New);
        blueprint.Parts.Add(part);
        return part;
    }

    Func<object> Record(Type type, Element element)
    {
        List<(Member Member, object? Value)> values = [];
        foreach (var (name, entry) in element.Attributes)
            if (Members.Of(type).Find(name) is not { } member) errors.Add($"{entry.Place}: {type.Name} has no \"{name}\".");
            else if (Plain.TryRead(member.Type, entry.Text, out var value)) values.Add((member, value));
            else Complain(entry, name);
        return () =>
        {
            var record = Members.Of(type).New();
            foreach (var (member, value) in values) member.Set(record, value);
            return record;
        };
    }

    bool Complain(in Entry entry, string attribute)
    {
        errors.Add($"{entry.Place}: {attribute} cannot be \"{entry.Text}\".");
        return true;
    }
}
