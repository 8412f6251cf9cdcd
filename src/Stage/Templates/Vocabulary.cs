/*
 * Holds the tables by which names in templates are looked up: kinds of elements with their
 * behaviours and preset attributes, behaviours with their makers, and two sorts of attribute
 * names. The kinds are fixed, while Register and Shorten add to the behaviours and shorthands. One
 * sort of name only swaps a word for a member's name; the other also says which behaviour the
 * member belongs to.
 */
namespace Mirelune.Stage;

/// <summary>The words of template files: kinds of elements, behaviours and shorter names of attributes.</summary>
static class Vocabulary
{
    /// <param name="Flat">Has a rectangle; the others stand in the world at their own size.</param>
    public sealed record Kind(string Name, bool Flat, Type[] Behaviours, params (string Attribute, string Text)[] Preset);

    /// <summary>
    /// Names are matched with their case, unlike the attributes below. A name given twice would
    /// throw in ToDictionary when the class is first used.
    /// </summary>
    static readonly Dictionary<string, Kind> kinds = new Kind[]
    {
        new("node", false, []),
        new("sprite", false, [typeof(Sprite)]),
        new("line", false, [typeof(Line)]),
        new("figure", false, [typeof(Figure)]),
        new("particles", false, [typeof(Particles)]),
        new("water", true, [typeof(Water)]),
        new("image", true, [typeof(Image)]),
        new("text", true, [typeof(Label)]),
        new("button", true, [typeof(Image), typeof(Button)], ("takesTouches", "yes")),
        new("toggle", true, [typeof(Image), typeof(Toggle)], ("takesTouches", "yes")),
        new("dropdown", true, [typeof(Image), typeof(Dropdown)], ("takesTouches", "yes")),
        new("slider", true, [typeof(Image), typeof(Slider)], ("takesTouches", "yes")),
        new("input", true, [typeof(Image), typeof(InputField)], ("takesTouches", "yes")),
        new("scroll", true, [typeof(Image), typeof(Clip), typeof(ScrollArea)], ("takesTouches", "yes")),
        new("group", true, [typeof(Group)]),
        new("canvas", true, [typeof(Canvas)]),
        new("clip", true, [typeof(Clip)]),
        new("row", true, [typeof(Arranger)], ("flow", "row")),
        new("column", true, [typeof(Arranger)], ("flow", "column")),
        new("grid", true, [typeof(Arranger)], ("flow", "grid")),
    }.ToDictionary(k => k.Name);

    /// <summary>
    /// The key is the bare type name, matched with its case; the function makes a new instance at
    /// each call.
    /// </summary>
    static readonly Dictionary<string, (Type Type, Func<Behaviour> New)> behaviours = [];

    // "size" and "style" of an element are its rectangle and its named style, so those of the letters have names of their own.
    static readonly Dictionary<string, string> shorter = new(StringComparer.OrdinalIgnoreCase)
    {
        ["taps"] = "takesTouches", ["font"] = "size", ["cap"] = "size", ["letters"] = "style", ["valign"] = "anchor",
    };

    /// <summary>
    /// Filled only through Shorten; a later entry for the same attribute, in whatever case,
    /// replaces the earlier one.
    /// </summary>
    static readonly Dictionary<string, (string Behaviour, string Member)> shorthands = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Runs after the field initialisers, so the dictionaries exist, and before any outside call to
    /// Register, so a behaviour registered later under one of these names takes its place.
    /// </summary>
    static Vocabulary()
    {
        Register<Sprite>();
        Register<Image>();
        Register<Label>();
        Register<Line>();
        Register<Button>();
        Register<Toggle>();
        Register<Dropdown>();
        Register<Slider>();
        Register<InputField>();
        Register<ScrollArea>();
        Register<Group>();
        Register<Canvas>();
        Register<Clip>();
        Register<Animator>();
        Register<Figure>();
        Register<Particles>();
        Register<Water>();
        Register<PointerTrigger>();
        Register<Arranger>();
    }

    public static Kind? FindKind(string name) => kinds.GetValueOrDefault(name);

    /// <summary>
    /// Two types of the same name in different namespaces share one entry, and the last one
    /// registered holds it.
    /// </summary>
    public static void Register<T>() where T : Behaviour, new() =>
        behaviours[typeof(T).Name] = (typeof(T), static () => new T());

    public static bool TryFind(string name, out (Type Type, Func<Behaviour> New) behaviour) => behaviours.TryGetValue(name, out behaviour);

    /// <summary>
    /// Searches by type and throws when the behaviour is not registered, so ask only for types that
    /// are.
    /// </summary>
    public static string NameOf(Type behaviour) => behaviours.First(b => b.Value.Type == behaviour).Key;

    public static void Shorten(string attribute, string behaviour, string member) => shorthands[attribute] = (behaviour, member);

    public static bool TryShorthand(string attribute, out (string Behaviour, string Member) meant) => shorthands.TryGetValue(attribute, out meant);

    /// <summary>
    /// "font" and "cap" both become "size", in any case of letters; a word without an entry comes
    /// back unchanged.
    /// </summary>
    public static string MemberName(string attribute) => shorter.GetValueOrDefault(attribute, attribute);
}
