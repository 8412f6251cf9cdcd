using System.Reflection;

namespace Korva.Utilites;

/// <summary>
/// Calls methods by name, for templates and for a platform's own side, see <see cref="OtherPlatform.Send"/>. A name in a template only ever reaches the class
/// of the window that the button stands in.
/// </summary>
static class WindowMethods
{
    static readonly Dictionary<(Type, string), MethodInfo?> known = [];

    /// <summary>Calls the window's method with what it takes: nothing, the button's node, a number or a text. False when there is none.</summary>
    public static bool Call(Behaviour window, string name, object? argument)
    {
        if (Find(window.GetType(), name) is not { } method) return false;
        method.Invoke(window, method.GetParameters().Length == 0 ? null : [argument]);
        return true;
    }

    public static MethodInfo? Find(Type window, string name)
    {
        if (known.TryGetValue((window, name), out var method)) return method;
        for (var type = window; type is not null && type != typeof(Behaviour) && method is null; type = type.BaseType)
            method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
        return known[(window, name)] = method;
    }
}
