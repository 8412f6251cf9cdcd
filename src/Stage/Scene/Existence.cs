using System.Diagnostics.CodeAnalysis;

namespace Mirelune.Stage;

/// <summary>The one test for "is it still there": a destroyed object counts as missing, just as null does.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this Node? node) => node is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Behaviour? behaviour) => behaviour is { IsDestroyed: false };

    /// <summary>For owners of any kind: nodes and behaviours by their life, everything else by not being null.</summary>
    public static bool IsThere([NotNullWhen(true)] object? owner) => owner switch
    {
        null => false,
        Node node => !node.IsDestroyed,
        Behaviour behaviour => !behaviour.IsDestroyed,
        _ => true,
    };
}
