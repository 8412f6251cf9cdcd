namespace Mirelune.Stage;

/// <summary>
/// A description of a node tree, read from one text file; see the workshop's gallery for what each looks like. An element is a
/// node, its name the kind; attributes place it and fill in its behaviours.
/// </summary>
public sealed class Template
{
    /// <summary>The file of the styles and parts that all templates share. It explains how templates are written.</summary>
    public const string StylesPath = "Styles";

    readonly Library library;
    readonly Blueprint? blueprint;

    Template(string path)
    {
        Path = path;
        library = new();
        if (library.Read(path) is { } root) blueprint = new Compiler(library.Errors).Compile(root);
    }

    public string Path { get; }

    /// <summary>What is wrong with the template, each with file and line. The rest of it is built all the same.</summary>
    public IReadOnlyList<string> Errors => library.Errors;

    /// <summary>The file could not be read at all.</summary>
    public bool IsEmpty => blueprint is null;

    /// <summary>Whether a part of this name lies right below the root.</summary>
    public bool Has(string part) => blueprint?.Children.Exists(child => child.Name == part) == true;

    /// <summary>A new tree under the parent, placed as the template says.</summary>
    public Node Create(Node? parent = null)
    {
        var node = blueprint?.Build() ?? new Node(System.IO.Path.GetFileName(Path));
        if (parent is not null) node.SetParent(parent, keepWorld: false);
        return node;
    }

    /// <summary>Makes a behaviour known to templates, under its own name.</summary>
    public static void Register<T>() where T : Behaviour, new() => Vocabulary.Register<T>();

    /// <summary>Gives a much used member of a registered behaviour an attribute of its own, such as click="close".</summary>
    public static void Shorten(string attribute, string behaviour, string member) => Vocabulary.Shorten(attribute, behaviour, member);

    /// <summary>Reads a template; nothing when there is no such file.</summary>
    internal static Template? Read(string path)
    {
        if (!Library.Has(path))
        {
            App.Log.Error($"No template at \"{path}\".");
            return null;
        }
        var template = new Template(path);
        foreach (var error in template.Errors) App.Log.Error(error);
        return template;
    }

    /// <summary>Whether a file that this template was read from has changed since.</summary>
    internal bool IsOutdated => library.IsOutdated;
}
