namespace Mirelune.Stage;

public sealed partial class Template
{
    Node Build(Node? parent) => new(System.IO.Path.GetFileName(Path), parent);
}
