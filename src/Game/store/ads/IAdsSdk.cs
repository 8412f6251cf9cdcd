namespace Korva.Utilites;

/// <summary>Where adverts come from. A unit is a place for adverts of one kind, as the service knows it.</summary>
public interface IAdsSdk
{
    /// <param name="consent">The player's own answer.</param>
    void Initialize(string key, bool consent, IAdsListener listener);

    void Load(string unit);

    bool IsReady(string unit);

    void Show(string unit, string placement, bool muted);
}

/// <summary>What becomes of the adverts. All calls come on the main thread.</summary>
public interface IAdsListener
{
    void OnInitialized();
    void OnLoaded(string unit);
    void OnLoadFailed(string unit, int? code);
    void OnDisplayFailed(string unit, int? code);
    void OnRewardReceived(string unit);
    void OnHidden(string unit);
}
