using System.Reflection;
using System.Text.RegularExpressions;

/// <summary>
/// Windows and their templates are written apart; here they are held against each other: templates, parts and methods that one side asks for
/// and the other doesn't have.
/// </summary>
public static partial class WindowReview
{
    static readonly Lazy<string[]> Sources = new(static () =>
        [.. Directory.EnumerateFiles(Path.Combine(App.Files.Content, "../src/Game"), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText)]);

    static readonly Lazy<string> Code = new(static () => string.Join('\n', Sources.Value));
    static readonly Lazy<string> Templates = new(static () =>
        string.Join('\n', Directory.EnumerateFiles(App.Files.Content, "*.xml", SearchOption.AllDirectories).Select(File.ReadAllText)));

    [GeneratedRegex("""(?<![\w.])(?:Body\.)?Part(?:<(\w+)>)?\("([^"]+)"\)""")]
    private static partial Regex AskedPart { get; }

    [GeneratedRegex("""\b(?:Template|GetResourse(?:<Template>)?)\("([^"{]+)"\)""")]
    private static partial Regex AskedTemplate { get; }

    public static IEnumerable<Type> Windows => typeof(BaseWindow).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(BaseWindow)) && !t.IsAbstract);

    /// <summary>One line for each fault of all windows, and for each template that the code names and nobody has written.</summary>
    public static IEnumerable<string> Complaints() =>
        Windows.SelectMany(Complaints).Concat(
            from Match asked in AskedTemplate.Matches(Code.Value)
            where !IsWritten(asked.Groups[1].Value)
            select $"{asked.Value} asks for a template that isn't there");

    /// <summary>One line for each fault of this window.</summary>
    public static List<string> Complaints(Type window)
    {
        var named = Sources.Value.Select(s => Regex.Match(s, $@"(?:CreateWindow|PrepareConsole)<{window.Name}>\([^)]*""(\w+)""")).FirstOrDefault(static m => m.Success);
        // a family shares the template whose name its own names begin with
        var path = WindowMgr.GetWndResPath(named?.Groups[1].Value ?? (window.Name.StartsWith(nameof(ChangeNight)) ? nameof(ChangeNight) : window.Name));
        if (!IsWritten(path) || App.Resources.Template(path)?.Create() is not { } tree) return [$"{window.Name} has no template {path}.xml"];

        List<string> faults = [];
        for (var type = window; type is not null && type != typeof(BaseWindow); type = type.BaseType)
            foreach (var source in Sources.Value.Where(s => Regex.IsMatch(s, $@"class {type.Name}\b")))
                foreach (Match asked in AskedPart.Matches(source))
                    if (!Has(tree.Find(asked.Groups[2].Value), asked.Groups[1].Value)) faults.Add($"{window.Name} asks for {asked.Value}, which {path}.xml doesn't have");
        foreach (var button in tree.All<BaseButton>())
            if (button.clickActionType == BaseButton.ClickActionType.none) faults.Add($"{path}.xml: {button.Node.Path} says no click");
            else if (button.messName.Length > 0 && WindowMethods.Find(window, button.messName) is null)
                faults.Add($"{path}.xml: {button.Node.Path} calls {button.messName}, which {window.Name} doesn't have");
        foreach (var button in tree.All<Button>())
            if (button.Get<BaseButton>() is null && !IsNamedInCode(button.Node.Name))
                faults.Add($"{path}.xml: {button.Node.Path} does nothing: it has no click, and no code asks for it");
        foreach (var method in window.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            if (IsForButton(method) && !Templates.Value.Contains($"\"{method.Name}\"") && Regex.Count(Code.Value, $@"\b{method.Name}\b") == 1)
                faults.Add($"{window.Name}.{method.Name} waits for a button: no template calls it");
        return faults;
    }

    static bool IsWritten(string template) => File.Exists(Path.Combine(App.Files.Content, template + ".xml"));

    static bool IsForButton(MethodInfo method) => method.Name.StartsWith("On") && !method.IsVirtual && method.ReturnType == typeof(void);

    // some are numbered by the code
    static bool IsNamedInCode(string button) => Regex.IsMatch(Code.Value, $@"[""/]{Regex.Escape(button.TrimEnd([.. "0123456789)"]))}[""/{{]");

    static bool Has(Node? part, string behaviour) => part is not null && (behaviour.Length == 0 || part.Behaviours.Any(b =>
    {
        var type = b.GetType();
        while (type is not null && type.Name != behaviour) type = type.BaseType;
        return type is not null;
    }));
}
