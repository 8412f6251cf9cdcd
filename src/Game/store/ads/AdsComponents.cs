// An advert request is an entity; the two markers beside its record show how far it is.

/// <summary>Waits for the advert system.</summary>
public sealed class WaitAdsComponent;

/// <summary>Done, or loaded and ready to be shown.</summary>
public sealed class CompleteAdsComponent;

public sealed class AdsInitComponent
{
    /// <summary>Runs waited: the service starts after the first pictures.</summary>
    public int frame_wait;
}

public sealed class BannerComponent
{
    /// <summary>Shown or hidden at least once.</summary>
    public bool is_load_show;
}

public sealed class RewardedVideoComponent;

public sealed class InterstitialComponent;

public sealed class ShowVideoComponent
{
    /// <summary>Real seconds since start; a request that waits too long has failed.</summary>
    public double start_time;

    public string placement = "";
}

public sealed class ShowInterstitialComponent
{
    public string placement = "";
}

public sealed class ShowBannerComponent
{
    public bool show;

    /// <summary>The banner's place goes back to the screen.</summary>
    public bool disable;
}

/// <summary>How the last advert ended.</summary>
public sealed class AdsResultComplete
{
    public bool is_reward;
    public bool is_dismissed;
    public bool failed_load;
    public bool failed_show;
    public int error_code;
    public double tm_complete;
}
