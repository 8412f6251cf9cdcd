using System.Xml;
using System.Xml.Linq;

namespace Mirelune.Stage;

/// <summary>What an attribute says, and where it was written: styles and used templates mix the lines of several files.</summary>
readonly record struct Entry(string Text, string File, int Line)
{
    public string Place => $"{File}:{Line}";
}

/// <summary>
/// An element of a template file. Capitals matter in its kind, since only behaviours begin with one, but not in the names of its attributes.
/// </summary>
sealed class Element(string kind, string file, int line)
{
    public string Kind { get; } = kind;

    public string Place => $"{file}:{line}";

    public Dictionary<string, Entry> Attributes { get; } = new(StringComparer.OrdinalIgnoreCase);

    public List<Element> Children { get; } = [];

    public string? this[string attribute] => Attributes.TryGetValue(attribute, out var entry) ? entry.Text : null;

    public static Element Read(XElement from, string file)
    {
        var element = new Element(from.Name.LocalName, file, Line(from));
        foreach (var attribute in from.Attributes())
            if (!attribute.IsNamespaceDeclaration && attribute.Name.Namespace == XNamespace.None)
                element.Attributes[attribute.Name.LocalName] = new(attribute.Value, file, Line(attribute));
        foreach (var child in from.Elements()) element.Children.Add(Read(child, file));
        return element;

        static int Line(IXmlLineInfo info) => info.LineNumber;
    }

    /// <summary>
    /// A copy in which <c>$name</c> stands for the parameter of that name and <c>$name:other</c> falls back to the other text.
    /// An attribute whose parameter is missing is left out. "$2.99" is a price.
    /// </summary>
    public Element With(IReadOnlyDictionary<string, Entry> parameters, HashSet<string> taken)
    {
        var copy = new Element(Kind, file, line);
        foreach (var (name, entry) in Attributes)
        {
            if (entry.Text is not ['$', >= 'a' and <= 'z', ..]) { copy.Attributes[name] = entry; continue; }
            var colon = entry.Text.IndexOf(':');
            var parameter = colon < 0 ? entry.Text[1..] : entry.Text[1..colon];
            taken.Add(parameter);
            if (parameters.TryGetValue(parameter, out var given)) copy.Attributes[name] = given;
            else if (colon >= 0) copy.Attributes[name] = entry with { Text = entry.Text[(colon + 1)..] };
        }
        foreach (var child in Children) copy.Children.Add(child.With(parameters, taken));
        return copy;
    }
}
