namespace Mirelune.Stage;

public sealed partial class Animator
{
    readonly HashSet<string> triggers = [];
    void Set(string name) => triggers.Add(name);
    void Unset(string name) => triggers.Remove(name);
    void Begin(string clip, float at) { }
    float LengthOf(string clip) => 0f;
}
