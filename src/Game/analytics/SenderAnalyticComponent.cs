namespace Korva.Utilites;

/// <summary>One event on its way out; it lives until <see cref="AnalyticProcessing"/> has seen it.</summary>
public sealed class SenderAnalyticComponent
{
    public AnalyticEventType type;

    /// <summary>Boxed values; each is read as the type that was put in.</summary>
    public readonly AnalyticMap param = [];

    /// <summary>The values of the few events that name them as the service wants to read them.</summary>
    public readonly sPoolInfo<FieldInfo> custom_field_pool = new(0);

    /// <param name="type">"int", "double" or "string": how <paramref name="value"/> is read.</param>
    public readonly record struct FieldInfo(string name, string type, object? value);
}

public enum SexType { none, man, woman }
