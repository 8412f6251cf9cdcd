using Korva.Social;
using Plugins.NativePlugin;

namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>Came with the last login to the game server, and opens the chat. Must never be logged or saved.</summary>
    public string server_token = "";

    public string GetServerToken() => server_token;

    /// <summary>Signs in to the game server as the player of the platform's game service.</summary>
    public void LoginDBServer(Action<bool> callback)
    {
        var player = NativeBridge.playerGameService.id;
        // whoever runs a friend's server could act as the player on all others with it
        if (ServiceHosts.Chosen is { } chosen && !serverCopy.Info.knowsPlayer) player = chosen.IdOf(player);
        CDebug.Log($"LOAD FROM SERVER player_id={NativeBridge.Masked(player)}");
        BackendMgr.Login((int)(GlobalUtilites.IsIOS ? BackendMgr.SocialPlatform.GC : BackendMgr.SocialPlatform.GPG), player,
            (token, time) =>
            {
                CDebug.Log($"db login success {time}");
                SetServerTime(time);
                server_token = token;
                callback(true);
                SocialMgr.Instance.AskAgain();
            },
            (feedback, time) =>
            {
                CDebug.Log($"db login fail {string.Join(' ', feedback)}, {time}");
                // the game goes on without the server, and the player would wait for his friends in vain
                if (ServiceHosts.Chosen is { } friends) App.Log.Warning($"Not connected to {friends.Address}: {string.Join(' ', feedback)}");
                callback(false);
            });
    }

    /// <summary>Asks the game server, and signs in first when that is needed.</summary>
    /// <param name="callback">Gets the answer, or none and false. Not called if its owner no longer exists by then.</param>
    public void StartGetServerJson(string method, string parameters, Action<string?, bool> callback, Node? owner = null)
    {
        if (!NativeBridge.IsConnectGameService()) Answer(null);
        else if (BackendMgr.IsConnected) Ask();
        else LoginDBServer(success =>
        {
            if (success) Ask();
            else Answer(null);
        });

        void Ask() => BackendMgr.Call(method, parameters, (response, time) =>
        {
            SetServerTime(time);
            Answer(response);
        }, (feedback, _) =>
        {
            CDebug.Log($"GetServerJson fail {string.Join(' ', feedback)}, {method}");
            Answer(null);
        });

        void Answer(string? response)
        {
            if (owner is null || owner.Exists()) callback(response, response is not null);
        }
    }
}
