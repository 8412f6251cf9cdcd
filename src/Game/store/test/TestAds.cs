namespace Korva.Utilites;

/// <summary>Adverts that sell nothing: each is the page <see cref="TestAdvert"/>.</summary>
public sealed class TestAds : IAdsSdk
{
    readonly HashSet<string> loaded = [];
    IAdsListener? listener;

    public void Initialize(string key, bool consent, IAdsListener listener)
    {
        this.listener = listener;
        App.Routines.InNextFrame(this, listener.OnInitialized);
    }

    public void Load(string unit) => App.Routines.InNextFrame(this, () =>
    {
        loaded.Add(unit);
        listener?.OnLoaded(unit);
    });

    public bool IsReady(string unit) => loaded.Contains(unit);

    public void Show(string unit, string placement, bool muted)
    {
        loaded.Remove(unit);
        var advert = wndMgr.CreateWindow<TestAdvert>(WndType.top_loading);
        advert.SetRewarded(unit == AdsSettings.Rewarded);
        advert.Ask(choice =>
        {
            if (choice == TestAdvert.Choice.watched) listener?.OnRewardReceived(unit);
            listener?.OnHidden(unit);
        });
    }
}
