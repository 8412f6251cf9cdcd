using Plugins.BillingPlugin;
using Plugins.NativePlugin;
using RealtimePlugin;
using Yoomoney;

/// <summary>
/// What a phone or a browser does differently. A program for one sets <see cref="Own"/>; what that doesn't override works as on a computer, which uses nothing
/// of this folder.
/// </summary>
public abstract class OtherPlatform
{
    /// <summary>To be set before the game starts.</summary>
    public static OtherPlatform? Own { get; set; }

    public abstract NativePlugin CreatePlugin(string gameObjectName);

    public abstract SocketClient CreateSocket(string nsp);

    public abstract IBillingClient CreateBilling();

    public virtual IPaymentForm? CreatePaymentForm() => null;

    /// <summary>The id by which adverts recognise the device.</summary>
    public virtual string AdvertisingId => "";

    /// <summary>Asks the player whether the game may remind him while it is closed. Called at every start.</summary>
    public virtual void RequestNotificationPermission() { }

    /// <summary>For the platform's side, which answers by the names of an object and its method. To be called on the main thread.</summary>
    public static void Send(string gameObjectName, string method, string data)
    {
        try
        {
            if (App.Scene.Lasting.Find(gameObjectName)?.Get<Behaviour>() is not { } receiver || !WindowMethods.Call(receiver, method, data))
                App.Log.Error($"{gameObjectName} has no method \"{method}\"");
        }
        catch (Exception failure) { App.Log.Exception(failure, method); }
    }
}

/// <summary>A phone whose own side is a library.</summary>
public sealed class IosPhone(NativeFunction library) : OtherPlatform
{
    public override NativePlugin CreatePlugin(string gameObjectName) => new NativePluginIOS(gameObjectName, library);
    public override SocketClient CreateSocket(string nsp) => new SocketClientIOS(nsp, library, RealtimePluginSettings.Instance._forceNew);
    public override IBillingClient CreateBilling() => new IosBillingClient(library);
    public override IPaymentForm CreatePaymentForm() => new NativePaymentForm(order => library("CallSwiftMethod", order));
}

/// <param name="isVk">The page around the game is one of the social network.</param>
public sealed class Browser(NativeFunction page, bool isVk) : OtherPlatform
{
    public override NativePlugin CreatePlugin(string gameObjectName) => new NativePluginWebGL(gameObjectName, page, isVk);
    public override SocketClient CreateSocket(string nsp) => new SocketClientIOS(nsp, page, forceNew: true);
    public override IBillingClient CreateBilling() => new WebGlBillingClient();
}
