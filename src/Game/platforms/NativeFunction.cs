using System.Text;

namespace Plugins.NativePlugin;

/// <summary>
/// Calls the platform's own side, outside this program, by name. Where that side has classes, the name is the full path, such as
/// "com.korva.Class.field.method" or "com.korva.Class.&lt;init&gt;" for a new object.
/// </summary>
/// <returns>Text, a number, yes or no, an object, which is a function itself, or nothing.</returns>
public delegate object? NativeFunction(string name, params object[] arguments);

public static class NativeObjects
{
    /// <summary>Calls what returns an object.</summary>
    public static NativeFunction Object(this NativeFunction side, string name, params object[] arguments) =>
        side(name, arguments) as NativeFunction ?? throw new InvalidOperationException($"{name} has returned no object.");

    /// <summary>Each option is set on what the one before has returned.</summary>
    public static NativeFunction With(this NativeFunction builder, params ReadOnlySpan<(string Setter, object Value)> options)
    {
        foreach (var (setter, value) in options) builder = builder.Object(setter, value);
        return builder;
    }
}

/// <summary>Goes along with a call, for a side with classes to answer by.</summary>
/// <param name="type">What it is there.</param>
public sealed class NativeListener(string type, Action<string> heard)
{
    public string Type => type;

    /// <summary>To be called for each of its methods. Failures are logged here and don't reach that side.</summary>
    /// <param name="data">A text, perhaps as UTF-8, or nothing.</param>
    public void Hear(object? data)
    {
        try { heard(data is byte[] text ? Encoding.UTF8.GetString(text) : data as string ?? ""); }
        catch (Exception failure) { App.Log.Exception(failure, type); }
    }
}

/// <summary>What a side without classes answers by: a number for each handler.</summary>
public static class NativeHandles
{
    static readonly Dictionary<nint, Action<string>> pinned = [];
    static nint last;

    /// <summary>For that side to call.</summary>
    public static readonly Action<nint, string, bool> Entry = Invoke;

    public static nint Pin(Action<string> handler)
    {
        pinned[++last] = handler;
        return last;
    }

    /// <param name="handle">0 = nobody wants to know.</param>
    /// <param name="unpin">It won't be called again.</param>
    static void Invoke(nint handle, string data, bool unpin)
    {
        if (handle == 0) return;
        if (!pinned.TryGetValue(handle, out var handler))
        {
            App.Log.Error("Callback not found");
            return;
        }
        if (unpin) pinned.Remove(handle);
        try { handler(data); }
        catch (Exception failure) { App.Log.Exception(failure, "Failed to invoke callback"); }
    }
}
