using System.Reflection;

namespace Mirelune.Stage;

/// <summary>
/// Marks a static method that gets a new copy of a template and fills it as it might look in the game, for the workshop's
/// gallery. It stands with the class that works with the template; a second state is a second method.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SampleAttribute(string template, string state = "") : Attribute
{
    public string Template => template;

    public string State => state;

    public static IEnumerable<(SampleAttribute Sample, Action<Node> Fill)> All(Assembly of) =>
        from type in of.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        from sample in method.GetCustomAttributes<SampleAttribute>()
        select (sample, method.CreateDelegate<Action<Node>>());
}
