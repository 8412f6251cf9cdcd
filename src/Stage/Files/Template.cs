namespace Mirelune.Stage;

/// <summary>A description of a node tree, read from one text file; see the workshop's gallery for what each looks like.</summary>
public sealed partial class Template
{
    public required string Path { get; init; }

    /// <summary>A new tree under the parent, placed as the template says.</summary>
    public Node Create(Node? parent = null) => Build(parent);
}
