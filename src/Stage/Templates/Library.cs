namespace Mirelune.Stage;

/// <summary>
/// Reads one template and whatever it uses: styles and parts from the styles file, other templates by their path. What comes
/// out has no <c>style</c> and no <c>use</c> left in it.
/// </summary>
sealed class Library
{
    const int Deepest = 16;     // templates within templates

    static readonly Dictionary<string, Entry> noParameters = [];
    static readonly string[] shown = ["picture", "text", "key"];

    readonly Dictionary<string, TemplateFile> files = [];

    public List<string> Errors { get; } = [];

    /// <summary>Whether a file that was read has changed since.</summary>
    public bool IsOutdated => files.Values.Any(static file => file.IsOutdated);

    public static bool Has(string path) => App.Resources.Arrived(path) is not null || File.Exists(TemplateFile.Of(path));

    /// <summary>A template on its own: its parameters have their defaults.</summary>
    public Element? Read(string path) => Load(path) is { } root ? Resolve(root.With(noParameters, []), 0) : null;

    Element? Load(string path)
    {
        if (files.TryGetValue(path, out var known)) return known.Root;
        var file = files[path] = path == Template.StylesPath ? App.Resources.Styles : TemplateFile.Read(path);
        if (file.Error is { } error) Errors.Add(error);
        return file.Root;
    }

    Element? Resolve(Element element, int depth)
    {
        while (element.Kind == "use")
        {
            if (++depth > Deepest)
            {
                Errors.Add($"{element.Place}: uses itself.");
                return null;
            }
            if (Used(element) is not { } used) return null;
            element = used;
        }
        if (element.Attributes.Remove("style", out var style)) AddStyle(element, style, depth);

        for (var i = element.Children.Count - 1; i >= 0; i--)
            if (Resolve(element.Children[i], depth) is { } child) element.Children[i] = child;
            else element.Children.RemoveAt(i);
        return element;
    }

    // Attributes of a use are parameters where the used tree asks for them, and go to its root otherwise.
    Element? Used(Element use)
    {
        if (use["template"] is not { } name)
        {
            Errors.Add($"{use.Place}: use needs a template.");
            return null;
        }
        if ((Part(name) ?? (Has(name) ? Load(name) : null)) is not { } source)
        {
            Errors.Add($"{use.Place}: no part and no template \"{name}\".");
            return null;
        }
        HashSet<string> taken = new(StringComparer.OrdinalIgnoreCase) { "template" };
        var copy = source.With(use.Attributes, taken);
        foreach (var (attribute, entry) in use.Attributes)
            if (!taken.Contains(attribute)) copy.Attributes[attribute] = entry;
        CheckShown(use, source, copy);
        copy.Children.AddRange(use.Children);
        return copy;
    }

    // A picture or a text that depends on a missing parameter would be a white square or an empty line.
    void CheckShown(Element use, Element source, Element copy)
    {
        if (source.Kind != "use" && !shown.Any(copy.Attributes.ContainsKey) && shown.Select(name => source[name]).OfType<string>().ToArray() is { Length: > 0 } asked)
            Errors.Add($"{use.Place}: gives no {string.Join(" or ", asked)}, without which {source.Place} shows nothing.");
        for (var i = 0; i < source.Children.Count; i++) CheckShown(use, source.Children[i], copy.Children[i]);
    }

    void AddStyle(Element element, in Entry names, int depth)
    {
        foreach (var name in names.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (Named(name, style: true) is not { } style)
            {
                Errors.Add($"{names.Place}: no style \"{name}\".");
                continue;
            }
            foreach (var (attribute, entry) in style.Attributes)
                if (attribute is not ("name" or "style")) element.Attributes.TryAdd(attribute, entry);
            if (depth < Deepest && style.Attributes.TryGetValue("style", out var basis)) AddStyle(element, basis, depth + 1);
        }
    }

    Element? Part(string name) => Named(name, style: false);

    Element? Named(string name, bool style)
    {
        if (!Has(Template.StylesPath) || Load(Template.StylesPath) is not { } styles) return null;
        foreach (var element in styles.Children)
            if (element.Kind == "style" == style && element["name"] == name) return element;
        return null;
    }
}
