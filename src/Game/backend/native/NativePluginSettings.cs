/*
 * Holds the values that differ from store to store as the fields of one object, which the static
 * properties read and write through Instance. BaseUrl and AppLinkTemplate don't pass on a single
 * field: they choose among several by the environment and the Android store.
 */
namespace Plugins.NativePlugin;

/// <summary>What differs between the stores that the game is built for. A build writes its own values into the content file of this name.</summary>
public sealed class NativePluginSettings : BaseData
{
    /// <summary>
    /// Staging comes first and so is the zero value: a settings object whose environment was not
    /// set makes BaseUrl return stagingUrl.
    /// </summary>
    public enum EnvironmentType { Staging, Production }

    /// <summary>
    /// The class name is also the content name, so renaming the class changes which content is
    /// looked up.
    /// </summary>
    static readonly ContentSettings<NativePluginSettings> settings = new(nameof(NativePluginSettings));

    // the fields are the keys of the file
    public bool checkAppUpdate, isGdprConfirmDialog, isDebug;
    public string appLinkGooglePlayTemplate = "", appLinkHuaweiTemplate = "", appLinkTemplate = "";
    public string adSlotId = "testx9dtjwj8hp", vkId = "", vkScope = "", iTunesAppId = "", wsaProductId = "";
    public NativePlugin.StoreType androidStore = NativePlugin.StoreType.GooglePlay, iOSStore = NativePlugin.StoreType.AppleAppStore;
    public EnvironmentType environment;
    public string stagingUrl = "", productionUrl = "";

    static NativePluginSettings Instance => settings.Value;

    /// <summary>
    /// The setters here and below change only the object in memory; nothing in this class writes
    /// the content file.
    /// </summary>
    public static bool CheckAppUpdate { get => Instance.checkAppUpdate; set => Instance.checkAppUpdate = value; }
    public static bool IsGdprConfirmDialog { get => Instance.isGdprConfirmDialog; set => Instance.isGdprConfirmDialog = value; }
    public static bool IsDebug { get => Instance.isDebug; set => Instance.isDebug = value; }
    public static NativePlugin.StoreType AndroidStore { get => Instance.androidStore; set => Instance.androidStore = value; }
    public static NativePlugin.StoreType IOSStore { get => Instance.iOSStore; set => Instance.iOSStore = value; }
    public static EnvironmentType Environment { get => Instance.environment; set => Instance.environment = value; }
    public static string AdSlotId { get => Instance.adSlotId; set => Instance.adSlotId = value; }
    public static string VkId { get => Instance.vkId; set => Instance.vkId = value; }
    public static string VkScope { get => Instance.vkScope; set => Instance.vkScope = value; }
    public static string ITunesAppId { get => Instance.iTunesAppId; set => Instance.iTunesAppId = value; }
    public static string WsaProductId { get => Instance.wsaProductId; set => Instance.wsaProductId = value; }

    /// <summary>
    /// Chosen anew at each read, so a change of Environment takes effect at the next one.
    /// </summary>
    public static string BaseUrl => Environment == EnvironmentType.Production ? Instance.productionUrl : Instance.stagingUrl;

    /// <summary>The page that players share. It follows the store, whatever was set.</summary>
    public static string AppLinkTemplate
    {
        // Only AndroidStore decides, and IOSStore is not consulted: each value other than
        // HuaweiAppGallery gets the Google Play template.
        get => AndroidStore == NativePlugin.StoreType.HuaweiAppGallery ? Instance.appLinkHuaweiTemplate : Instance.appLinkGooglePlayTemplate;
        set => Instance.appLinkTemplate = value;
    }
}
