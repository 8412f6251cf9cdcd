using Plugins.BillingPlugin;
using RealtimePlugin;
using Yoomoney;

namespace Plugins.NativePlugin;

/// <summary>A phone whose own side has classes.</summary>
/// <param name="activity">The page of the phone that the game is drawn on.</param>
/// <param name="id">The app's own id, under which some classes are.</param>
/// <param name="portal">The store of builds that are sold through a portal.</param>
public sealed class AndroidPhone(NativeFunction phone, NativeFunction activity, string id, IPortalStore? portal = null) : OtherPlatform
{
    const string Notifications = "android.permission.POST_NOTIFICATIONS";
    const int Granted = 0, RequestCode = 1;

    public override NativePlugin CreatePlugin(string gameObjectName) => new NativePluginAndroid(gameObjectName, phone, portal);

    public override SocketClient CreateSocket(string nsp) => new SocketClientAndroid(nsp, phone);

    public override IBillingClient CreateBilling() => new AndroidBillingClient(phone);

    /// <summary>The form has to be opened on the phone's own thread.</summary>
    public override IPaymentForm CreatePaymentForm() => new NativePaymentForm(order => activity("runOnUiThread",
        new NativeListener("java.lang.Runnable", _ => phone(id + ".yoomoney.YoomoneyTokenizeActivity.Tokenize", [activity, .. order]))));

    public override string AdvertisingId
    {
        get
        {
            if (field.Length > 0) return field;
            try { field = phone.Object("com.google.android.gms.ads.identifier.AdvertisingIdClient.getAdvertisingIdInfo", activity)("getId") as string ?? ""; }
            catch (Exception failure) { App.Log.Trace($"no advertising id: {failure.Message}"); } // whatever that side throws
            return field;
        }
    } = "";

    public override void RequestNotificationPermission()
    {
        try
        {
            if (activity("checkSelfPermission", Notifications) is not Granted) activity("requestPermissions", new[] { Notifications }, RequestCode);
        }
        catch (Exception failure) { App.Log.Trace($"nobody could be asked about reminders: {failure.Message}"); } // whatever that side throws
    }
}
