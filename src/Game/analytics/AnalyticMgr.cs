global using AnalyticMap = System.Collections.Generic.Dictionary<Korva.Utilites.AnalyticParam, object?>;

namespace Korva.Utilites;

/// <summary>
/// Turns what happens in the game into events for those who watch how it is played: one call for each kind, from anywhere, at
/// any time. Nothing is sent here.
/// </summary>
public sealed partial class AnalyticMgr(EcsWorld world) : BaseMgr(world)
{
    /// <summary>A new event without values. The caller adds them in the same frame.</summary>
    public AnalyticMap CreateAnalyticAct(AnalyticEventType analyticType) => Create(analyticType).param;

    /// <summary>The same for an event whose values carry the service's own names.</summary>
    public sPoolInfo<SenderAnalyticComponent.FieldInfo> CreateAnalyticActPool(AnalyticEventType analyticType) =>
        Create(analyticType).custom_field_pool;

    /// <summary>The player agrees: the services may start.</summary>
    public AnalyticMap InitAnalytics() => CreateAnalyticAct(AnalyticEventType.init);

    public void AppError(string msg) => Send(AnalyticEventType.app_error, msg);

    SenderAnalyticComponent Create(AnalyticEventType type)
    {
        var made = world.New<SenderAnalyticComponent>();
        made.type = type;
        return made;
    }

    /// <summary>An event with numbered values. Their order and their types are what the receiving side reads.</summary>
    AnalyticMap Send(AnalyticEventType type, params ReadOnlySpan<object?> values)
    {
        var map = CreateAnalyticAct(type);
        for (var i = 0; i < values.Length; i++) map.Add(AnalyticParam.item_value + i, values[i]);
        return map;
    }

    /// <summary>An event whose values have names of their own.</summary>
    AnalyticMap SendNamed(AnalyticEventType type, params ReadOnlySpan<(AnalyticParam Name, object? Value)> values)
    {
        var map = CreateAnalyticAct(type);
        foreach (var (name, value) in values) map.Add(name, value);
        return map;
    }
}
