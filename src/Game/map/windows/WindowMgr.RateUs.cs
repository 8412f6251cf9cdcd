using Plugins.NativePlugin;

namespace Korva.Utilites;

/// <summary>Asks the player what he thinks of the game.</summary>
public sealed partial class WindowMgr
{
    const float ReviewEnd = .15f; // seconds

    /// <summary>Opens the game's page in its store.</summary>
    public static void SendRateUsQuery()
    {
        if (!Uri.TryCreate(ServiceHosts.Store, UriKind.Absolute, out _)) return;
        App.Log.Trace($"SendRateUsQuery: {ServiceHosts.Store}");
        GlobalUtilites.OpenPage(ServiceHosts.Store);
    }

    /// <summary>Lets the platform ask for a review.</summary>
    /// <param name="tmWait">Seconds until then; all touches are held back meanwhile.</param>
    public void ShowRateUsNative(float tmWait)
    {
        CDebug.Log("rateus: start show rateus");
        var cover = CreateWindow<LockScreen>(WndType.lockscreen);
        tweenMgr.Wait(tmWait, cover, RequestReview);
    }

    // A review that could not be asked for is no vote: the player may be asked another time.
    void RequestReview()
    {
        try
        {
            CDebug.Log($"rateus: native result={NativeBridge.RequestReview()}");
            dataMgr.SetRateUsVote();
            tweenMgr.Wait(ReviewEnd, null, CloseWindow<LockScreen>);
        }
        catch (Exception failure)
        {
            CDebug.Log($"rateus: native error [{failure.Message}]");
            CloseWindow<LockScreen>();
        }
        dataMgr.SetRateUsShow();
        dataMgr.SaveData();
    }
}
