using Plugins.NativePlugin;

namespace Korva.Utilites;

public enum AnalyticType { google, appsflyer, dev2dev, yandex, gsp, adjust, tenjin }

public enum AnalyticInitState { wait, init, error, disable }

/// <summary>
/// The services that are told how the game is played. None starts before the player agrees. Even then nothing is sent: all reports go into a statistics file
/// on his own computer.
/// </summary>
public sealed class AnalyticServices(StatisticsFile file)
{
    readonly Dictionary<AnalyticType, AnalyticInitState> analyticStates = new()
    {
        [AnalyticType.google] = AnalyticInitState.wait,
        [AnalyticType.appsflyer] = AnalyticInitState.wait,
        [AnalyticType.dev2dev] = AnalyticInitState.wait,
        [AnalyticType.yandex] = AnalyticInitState.disable,
        [AnalyticType.gsp] = AnalyticInitState.wait,
        [AnalyticType.tenjin] = AnalyticInitState.wait,
    };

    /// <summary>The player has agreed. Which services there are depends on the store that the game comes from.</summary>
    public void InitAnalytic()
    {
        var store = NativePluginSettings.AndroidStore;
        Start(AnalyticType.google);
        Start(AnalyticType.appsflyer);
        Start(AnalyticType.dev2dev, store is NativePlugin.StoreType.GooglePlay or NativePlugin.StoreType.AmazonAppStore);
        Start(AnalyticType.gsp, store == NativePlugin.StoreType.GooglePlay);
        Start(AnalyticType.tenjin);
    }

    public bool IsAnalyticReady(AnalyticType type) => analyticStates.GetValueOrDefault(type) == AnalyticInitState.init;

    /// <summary>Nothing is kept for a service that hasn't started.</summary>
    public void Send(AnalyticType to, string name, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        if (IsAnalyticReady(to)) file.Add(to.ToString(), name, values);
    }

    void Start(AnalyticType type, bool isInStore = true)
    {
        if (analyticStates[type] == AnalyticInitState.wait) analyticStates[type] = isInStore ? AnalyticInitState.init : AnalyticInitState.disable;
    }
}
