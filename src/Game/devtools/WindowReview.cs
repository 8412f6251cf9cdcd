using System.Reflection;
using System.Text.RegularExpressions;

/// <summary>
/// Compares windows with their templates, and names templates, parts and methods that one side asks for and the other doesn't have, and
/// windows that nobody opens.
/// </summary>
public static partial class WindowReview
{
    /// <summary>Complete, but nothing in the game opens them yet.</summary>
    static readonly Type[] waiting = [typeof(LevelCompleteStars), typeof(PaymentFailed), typeof(SalonSeanceCard), typeof(SlotDisactive)];

    [GeneratedRegex("""(?<![\w.])(?:Body\.)?(?:Part|GetWidget)(?:<(\w+)>)?\("([^"]+)"\)""")]
    private static partial Regex AskedPart { get; }

    [GeneratedRegex(@"\b(\w+)>")]
    private static partial Regex NamedType { get; }

    public static IEnumerable<Type> Windows => typeof(BaseWindow).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(BaseWindow)) && !t.IsAbstract);

    /// <summary>One line for each fault of all windows, and for each template that nobody uses.</summary>
    public static IEnumerable<string> Complaints()
    {
        var owned = Windows.Select(PathOf).ToHashSet();
        return Windows.SelectMany(Complaints).Concat(
            from path in TemplateReview.Paths()
            where !owned.Contains(path) && !IsUsed(path)
            select $"{path}.xml is used by nobody: a window needs a class of this name, a part a template or code that asks for it");
    }

    /// <summary>One line for each fault of this window.</summary>
    public static List<string> Complaints(Type window)
    {
        var path = PathOf(window);
        if (!GameSources.IsTemplate(path) || App.Resources.Template(path)?.Create() is not { } tree) return [$"{window.Name} has no template {path}.xml"];

        var code = CodeOf(window);
        var parts = CodeOfParts(code).ToList();
        var users = code.Concat(parts).Concat(CodeOfParts(parts)).ToHashSet();
        List<string> faults = [];
        if (!waiting.Contains(window) && !GameSources.Files.Values.Except(code).Any(s => Regex.IsMatch(s, $@"\b{window.Name}\b")))
            faults.Add($"nobody opens {window.Name}: call wndMgr.CreateWindow<{window.Name}>(WndType.window) where it is due");
        foreach (var asked in code.SelectMany(static s => AskedPart.Matches(s)))
            if (!Has(tree.Find(asked.Groups[2].Value), asked.Groups[1].Value)) faults.Add($"{window.Name} asks for {asked.Value}, which {path}.xml doesn't have");
        foreach (var button in tree.All<BaseButton>())
            if (Fault(button, window) is { } fault) faults.Add($"{path}.xml: {button.Node.Path} {fault}");
        foreach (var button in tree.All<Button>())
            if (button.Get<BaseButton>() is null && !IsNamed(button.Node.Name, users))
                faults.Add($"{path}.xml: {button.Node.Path} does nothing: it has no click, and the window's code doesn't ask for it");
        foreach (var label in tree.All<Label>())
            if (label.Key.Length == 0 && label.Text.Any(char.IsLetter) && !IsFilled(label, users))
                faults.Add($"{path}.xml: {label.Node.Path} shows every player \"{label.Text}\": give it a key, or fill it in {window.Name}.Init");
        foreach (var method in window.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            if (IsForButton(method) && !GameSources.Templates.Contains($"\"{method.Name}\"") && Regex.Count(GameSources.All, $@"\b{method.Name}\b") == 1)
                faults.Add($"{window.Name}.{method.Name} waits for a button: no template calls it");
        return faults;
    }

    // the code adds names to some folders, such as "Windows/ToolTips/"; a window's template is asked for by its class
    static bool IsUsed(string path) => GameSources.All.Contains($"\"{path}\"") || GameSources.Templates.Contains($"template=\"{path}\"")
        || !path.StartsWith(WindowMgr.GetWndResPath("")) && path.LastIndexOf('/') is > 0 and var end && Regex.IsMatch(GameSources.All, $@"""{path[..end]}/\w*[""{{]");

    static string PathOf(Type window)
    {
        var named = Regex.Match(GameSources.All, $@"(?:CreateWindow|PrepareConsole)<{window.Name}>\([^)]*""(\w+)""");
        // a family shares the template whose name its own names begin with
        return WindowMgr.GetWndResPath(named.Success ? named.Groups[1].Value : window.Name.StartsWith(nameof(ChangeNight)) ? nameof(ChangeNight) : window.Name);
    }

    static List<string> CodeOf(Type window)
    {
        List<string> code = [];
        for (var type = window; type is not null && type != typeof(BaseWindow); type = type.BaseType) code.AddRange(GameSources.Of(type.Name));
        return code;
    }

    /// <summary>The code of what a window puts on its parts, such as its lists and their rows.</summary>
    static IEnumerable<string> CodeOfParts(IEnumerable<string> code) =>
        code.SelectMany(static s => NamedType.Matches(s)).Select(static named => named.Groups[1].Value).Distinct()
            .Except(Windows.Select(static w => w.Name)).SelectMany(GameSources.Of);

    static string? Fault(BaseButton button, Type window) => button.clickActionType switch
    {
        BaseButton.ClickActionType.none => "says no click",
        BaseButton.ClickActionType.sendmes or BaseButton.ClickActionType.sendmeswobj or BaseButton.ClickActionType.sendint =>
            button.messName.Length == 0 ? $"doesn't say what it calls: write calls=\"OnSomething\", a public method of {window.Name}"
            : WindowMethods.Find(window, button.messName) is null ? $"calls {button.messName}, which {window.Name} doesn't have"
            : null,
        _ => null,
    };

    static bool IsForButton(MethodInfo method) => method.Name.StartsWith("On") && !method.IsVirtual && method.ReturnType == typeof(void);

    // some are numbered by the code
    static bool IsNamed(string button, HashSet<string> code) => code.Any(s => Regex.IsMatch(s, $@"[""/]{Regex.Escape(button.TrimEnd([.. "0123456789)"]))}[""/{{]"));

    // code that fills a button's caption names the button
    static bool IsFilled(Label label, HashSet<string> code)
    {
        var name = (label.Node.Parent?.Get<Button>()?.Node ?? label.Node).Name;
        return code.Any(s => Regex.IsMatch(s, $@"[""/]{Regex.Escape(name)}[""/]"));
    }

    static bool Has(Node? part, string behaviour) => part is not null && (behaviour.Length == 0 || part.Behaviours.Any(b =>
    {
        var type = b.GetType();
        while (type is not null && type.Name != behaviour) type = type.BaseType;
        return type is not null;
    }));
}
