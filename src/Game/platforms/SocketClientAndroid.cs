/*
 * Keeps a chat connection through the Java side of the phone. The constructor fills an options
 * object and starts the bridge with it; after that the base class does its work through Call and
 * Handler alone. The constructor must have run first, as it sets the phone and starts what Call
 * relies on.
 */
using Plugins.NativePlugin;

namespace RealtimePlugin;

/// <summary>The chat's connection on an Android phone. The names in quotes are those of the app's own side there.</summary>
public sealed class SocketClientAndroid : SocketClientOutside
{
    const string PackageName = "com.korva.realtimeplugin.";

    readonly NativeFunction phone;

    public SocketClientAndroid(string nsp, NativeFunction phone) : base(nsp)
    {
        this.phone = phone;
        var settings = RealtimePluginSettings.Instance;
        var options = phone.Object(PackageName + "Options.getInstance").With(
            ("setDebugging", settings._debugging), ("setNsp", nsp), ("setUrl", RealtimePluginSettings.BaseUrl), ("setPath", settings._socketPath),
            ("setReconnects", settings._reconnects), ("setForceNew", settings._forceNew), ("setReconnectAttempts", settings._reconnectAttempts),
            ("setReconnectWait", settings._reconnectWait), ("setClientVersion", PluginVersion));
        // This listener only writes messages to the trace log. Those that the chat waits for come
        // through the listeners made by Handler.
        phone.Object(PackageName + "SocketBridge.getInstance")("Init", options, new NativeListener(PackageName + "MessageHandler", static data => App.Log.Trace("ON MESSAGE: " + data)));
    }

    /// <summary>
    /// The socket is looked up by its nsp at each call, so no reference to it is held here. The
    /// method name goes through unchanged, capital included.
    /// </summary>
    protected override object? Call(string method, params object[] arguments) => phone.Object(PackageName + "SocketBridge.getSocket", nsp)(method, arguments);

    protected override object Handler(Action<string> callback) => new NativeListener(PackageName + "CallbackHandler", callback);
}
