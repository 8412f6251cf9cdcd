using System.Reflection;
using System.Text.RegularExpressions;

/// <summary>Windows and their templates are written apart; here they are held against each other.</summary>
public sealed partial class WindowPartsTests
{
    static readonly Lazy<string[]> Sources = new(static () =>
        [.. Directory.EnumerateFiles(Path.Combine(App.Files.Content, "../src/Game"), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText)]);

    static readonly Lazy<string> Code = new(static () => string.Join('\n', Sources.Value));
    static readonly Lazy<string> Templates = new(static () =>
        string.Join('\n', Directory.EnumerateFiles(App.Files.Content, "*.xml", SearchOption.AllDirectories).Select(File.ReadAllText)));

    public static TheoryData<string> Windows => [.. typeof(BaseWindow).Assembly.GetTypes()
        .Where(static t => t.IsSubclassOf(typeof(BaseWindow)) && !t.IsAbstract).Select(static t => t.FullName ?? t.Name)];

    [GeneratedRegex("""(?<![\w.])(?:Body\.)?Part(?:<(\w+)>)?\("([^"]+)"\)""")]
    private static partial Regex AskedPart { get; }

    [Theory]
    [MemberData(nameof(Windows))]
    public void A_window_has_a_template_with_every_part_that_it_asks_for(string window)
    {
        Loop.Start(new() { Headless = true });
        GameVocabulary.Register();
        var type = typeof(BaseWindow).Assembly.GetType(window, throwOnError: true) ?? typeof(BaseWindow);
        var named = Sources.Value.Select(s => Regex.Match(s, $@"(?:CreateWindow|PrepareConsole)<{type.Name}>\([^)]*""(\w+)""")).FirstOrDefault(static m => m.Success);
        // a family shares the template whose name its own names begin with
        var path = WindowMgr.GetWndResPath(named?.Groups[1].Value ?? (type.Name.StartsWith(nameof(ChangeNight)) ? nameof(ChangeNight) : type.Name));
        Assert.True(File.Exists(Path.Combine(App.Files.Content, path + ".xml")), $"no template {path}");
        var tree = App.Resources.Template(path)?.Create() ?? new Node();

        List<string> missing = [];
        for (var t = type; t is not null && t != typeof(BaseWindow); t = t.BaseType)
            foreach (var source in Sources.Value.Where(s => Regex.IsMatch(s, $@"class {t.Name}\b")))
                foreach (Match asked in AskedPart.Matches(source))
                    if (!Has(tree.Find(asked.Groups[2].Value), asked.Groups[1].Value)) missing.Add(asked.Value);
        foreach (var button in tree.All<BaseButton>())
            if (button.messName.Length > 0 && type.GetMethod(button.messName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is null)
                missing.Add($"{button.Node.Path} calls {button.messName}, which {type.Name} doesn't have");
        foreach (var button in tree.All<Button>())
            if (button.Get<BaseButton>() is null or { clickActionType: BaseButton.ClickActionType.none } && !IsNamedInCode(button.Node.Name))
                missing.Add($"{button.Node.Path} does nothing: its template gives no click, and no code asks for it");
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            if (IsForButton(method) && !Templates.Value.Contains($"\"{method.Name}\"") && Regex.Count(Code.Value, $@"\b{method.Name}\b") == 1)
                missing.Add($"{method.Name} waits for a button: no template calls it");
        Assert.True(missing.Count == 0, $"{path}.xml and {type.Name}:\n{string.Join('\n', missing)}");
    }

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
