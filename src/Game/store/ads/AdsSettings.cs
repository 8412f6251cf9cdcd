/// <summary>How the advert service knows this build.</summary>
public static class AdsSettings
{
    sealed class Units : BaseData
    {
        public string sdk_key = "", rewarded = "", interstitial = "";
    }

    static readonly ContentSettings<Units> settings = new(nameof(AdsSettings));

    public static string Key => settings.Value.sdk_key;
    /// <summary>
    /// AdsProcessing takes an answer as the video's if its unit equals this, and otherwise as the
    /// interstitial's, so the two must differ.
    /// </summary>
    public static string Rewarded => settings.Value.rewarded;
    public static string Interstitial => settings.Value.interstitial;
}
