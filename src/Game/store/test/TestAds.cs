using System.Collections;

namespace Korva.Utilites;

/// <summary>
/// Adverts for testing: each is the page <see cref="TestAdvert"/>. As with real ones there isn't always a video for a reward: once one was watched, the next
/// takes a while to come.
/// </summary>
public sealed class TestAds : IAdsSdk
{
    // One stop in seven is hard, and seven levels take about this long, so a video helps past each such stop once, but not past every lost level.
    public static readonly TimeSpan Restock = TimeSpan.FromMinutes(15);

    const float SearchSeconds = 1f;

    readonly HashSet<string> loaded = [];
    IAdsListener? listener;
    DateTime? soldOut;

    bool IsInStock => soldOut is not { } since || App.Clock.Now - since is var passed && (passed >= Restock || passed < TimeSpan.Zero); // below zero the clock was set back

    public void Initialize(string key, bool consent, IAdsListener listener)
    {
        this.listener = listener;
        App.Routines.InNextFrame(this, listener.OnInitialized);
    }

    public void Load(string unit)
    {
        if (unit == AdsSettings.Rewarded && !IsInStock) App.Routines.Start(this, SearchInVain(unit));
        else App.Routines.InNextFrame(this, () => listener?.OnLoaded(unit));
        loaded.Add(unit); // it comes as soon as there is one
    }

    public bool IsReady(string unit) => loaded.Contains(unit) && (unit != AdsSettings.Rewarded || IsInStock);

    public void Show(string unit, string placement, bool muted)
    {
        loaded.Remove(unit);
        var advert = wndMgr.CreateWindow<TestAdvert>(WndType.top_loading);
        advert.SetRewarded(unit == AdsSettings.Rewarded);
        advert.Ask(choice =>
        {
            if (choice == TestAdvert.Choice.watched)
            {
                soldOut = App.Clock.Now;
                listener?.OnRewardReceived(unit);
            }
            listener?.OnHidden(unit);
        });
    }

    IEnumerator SearchInVain(string unit)
    {
        yield return new Seconds(SearchSeconds);
        listener?.OnLoadFailed(unit, null);
    }
}
