/*
 * Drives a chat connection through plain functions, for the iPhone's library and the browser's
 * page alike. The constructor sends the settings as one JSON text, and the base class then works
 * through Call and Handler.
 */
using System.Text.Json;
using Plugins.NativePlugin;

namespace RealtimePlugin;

/// <summary>The chat's connection on an iPhone and in a browser. The names in quotes are those of the other side.</summary>
public sealed class SocketClientIOS : SocketClientOutside
{
    readonly NativeFunction side;

    public SocketClientIOS(string nsp, NativeFunction side, bool forceNew) : base(nsp)
    {
        this.side = side;
        var settings = RealtimePluginSettings.Instance;
        // The member names of this anonymous type become the JSON keys as they are written, so
        // renaming one changes what the other side receives. forceNew comes from the parameter,
        // not the settings: the browser always passes true.
        side("_initialize", JsonSerializer.Serialize(new
        {
            debugging = settings._debugging, forceNew, nsp, reconnectAttempts = settings._reconnectAttempts, reconnects = settings._reconnects,
            reconnectWait = settings._reconnectWait, url = RealtimePluginSettings.BaseUrl, path = settings._socketPath, clientVersion = PluginVersion,
        }), NativeHandles.Entry);
    }

    /// <summary>
    /// Turns the base class's names into the other side's: "Connected" becomes "_connected", with
    /// nsp as the first argument to tell connections apart.
    /// </summary>
    protected override object? Call(string method, params object[] arguments) => side("_" + method.ToLowerInvariant(), [nsp, .. arguments]);

    protected override object Handler(Action<string> callback) => NativeHandles.Pin(callback);
}
