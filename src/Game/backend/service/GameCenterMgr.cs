using Plugins.NativePlugin;

namespace Korva.Utilites;

/// <summary>Signs the player in to the platform's game service, and reports his achievements.</summary>
public sealed class GameCenterMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<InitGCComponent> init = world.Filter<InitGCComponent>();

    /// <summary>Signs in or out. If a request is still under way, returns that one.</summary>
    /// <param name="callback">Told whether the player is signed in, as long as <paramref name="callbackGo"/> exists.</param>
    public InitGCComponent InitGameCenter(bool connect, bool showLockScreen, Node? callbackGo, Action<bool>? callback)
    {
        if (init.First is { } there) return there;

        var request = world.New<InitGCComponent>();
        (request.connect, request.showLockScreen) = (connect, showLockScreen);
        (request.callback, request.callbackgo, request.callback_check_go) = (callback, callbackGo, callbackGo is not null);
        world.Apply();
        App.Log.Trace("$$$ InitGameCenter");
        return request;
    }

    public AchievGCComponent InitAchiewComponent(string achievId) // sic
    {
        CDebug.Log($"GAME_SERVICE: mgr send unlock achievement achievId={achievId}");
        var request = world.New<AchievGCComponent>();
        request.achievId = achievId;
        return request;
    }

    /// <summary>Each place that is finished is an achievement.</summary>
    public void AchievOnLocComplete(int locIndex)
    {
        if (locIndex is < 0 or > 8) return;
        var achievement = (AchievType)(locIndex + 1);
        SenAchiev(achievement);
        dataMgr.SetPlayerAchiev(achievement);
    }

    public void SenAchiev(AchievType achievType) // sic
    {
        if (achievType != AchievType.none && dataMgr.GetAchiewId(achievType) is { Length: > 0 } id) InitAchiewComponent(id);
    }

    /// <summary>Reports all of the player's achievements again.</summary>
    public void ChackAllPlayerAchievSended() // sic
    {
        var all = dataMgr.GetDataTable<PlayerAchievInfo>();
        CDebug.Log($"GAME_SERVICE: ChackAllPlayerAchievSended table={all.Length}");
        foreach (var held in all) SenAchiev((AchievType)held.achievId);
    }

    public bool IsConnect() => NativeBridge.IsConnectGameService();
}
