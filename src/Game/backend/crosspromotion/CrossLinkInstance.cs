/*
 * Loads a list of banners from the promotion server, stores their files on disk and posts counts
 * of views and clicks back. CrossLink sets gameID and providerID, then calls Initialize, which
 * starts Load as a routine. Load fetches the files of one banner after the other, and a banner
 * appears in Ready once its frames are cut. Views are counted in the preferences until a report
 * succeeds, so they outlast a restart.
 */
using System.Collections;
using System.Text.Json;

/// <summary>
/// Fetches the banners of other games, keeps them for later starts, and reports how often they were seen and followed. There is one in each run.
/// </summary>
public sealed class CrossLinkInstance : Behaviour
{
    /// <summary>A banner, and how often it was shown.</summary>
    public sealed class Banner
    {
        public string id = "", xml = "", atlas = "", atlas_hash = "", target = "";
        public AnimationParams? animation;
        /// <summary>
        /// Filled last in Fetch, after animation, so a banner in Ready has both.
        /// </summary>
        public Picture[] frames = [];
        public int impressions; // not reported yet

        public string Counter => "impressions_" + id;
    }

    /// <summary>
    /// This constant hides System.IO.Path within the class, which is why FileOf writes that name in
    /// full.
    /// </summary>
    const string Path = "/external/api/crosspromo/", ListKey = "jsonFile", DeviceKey = "crosspromo_device";
    const int LargestFile = 8 << 20; // bytes

    public static CrossLinkInstance? instance { get; private set; }

    public string gameID = "331", providerID = "629";

    string deviceID = "";
    List<Banner> banners = [];

    /// <summary>Those that can be shown.</summary>
    public IReadOnlyList<Banner> Ready => banners.FindAll(static banner => banner.frames.Length > 0);

    public void Initialize()
    {
        instance = this;
        // A random id is made on the first run and read back on later ones, so the server sees the
        // same device each time.
        if (!App.Preferences.Has(DeviceKey)) App.Preferences.Set(DeviceKey, Guid.NewGuid().ToString("N"));
        deviceID = App.Preferences.GetText(DeviceKey);
        App.Routines.Start(this, Load());
    }

    /// <summary>Counts that a banner is shown. Several times are reported at once.</summary>
    public void CountImpression(Banner banner)
    {
        banner.impressions++;
        Keep(banner);
        // The fifth view sends the first report. If that fails, the count stays and the sixth view
        // tries again with 6.
        if (banner.impressions > 4) App.Routines.Start(this, SendStatistic(banner, clicks: 0));
    }

    /// <summary>
    /// The report also carries the views that are still waiting, so a click can clear them.
    /// </summary>
    public void CountClick(Banner banner) => App.Routines.Start(this, SendStatistic(banner, clicks: 1));

    protected override void OnDestroy() => instance = null;

    IEnumerator Load()
    {
        using var request = App.Web.Get($"{ServiceHosts.Promotion}{Path}get?game_id={gameID}&provider_id={providerID}&device_id={deviceID}");
        yield return request;
        // without a connection the last list is used
        var list = request.Error.Length == 0 && Read(request.Text) is { Count: > 0 } fresh ? fresh : Read(App.Preferences.GetText(ListKey));
        foreach (var banner in list)
        {
            banner.impressions = App.Preferences.GetInt(banner.Counter);
            // Views left over from an earlier run are reported now, without waiting for new ones.
            if (banner.impressions > 0) App.Routines.Start(this, SendStatistic(banner, clicks: 0));
            yield return App.Routines.Start(this, Fetch(banner));
            // Set inside the loop so that the first banner can be shown while the others still
            // load; Ready leaves out those without frames. An empty list never gets here.
            banners = list;
        }
        // After a failed request its text is no list, so the stored one must stay for the next
        // start.
        if (request.Error.Length > 0) yield break;
        App.Preferences.Set(ListKey, request.Text);
        App.Preferences.Save();
    }

    /// <summary>Anything but a list of banners counts as an empty one.</summary>
    static List<Banner> Read(string json)
    {
        // Broken JSON raises JsonException; a root that is no array, or an entry that is no
        // object, raises InvalidOperationException. One such entry empties the whole list.
        try
        {
            using var list = JsonDocument.Parse(json);
            return [.. list.RootElement.EnumerateArray().Select(static entry => new Banner
            {
                id = Text(entry, "id"), xml = Text(entry, "xml"), atlas = Text(entry, "atlas"), atlas_hash = Text(entry, "atlas_hash"), target = Text(entry, "target"),
            })];
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException) { return []; }

        // Numbers are taken as text, so an id of 12 becomes "12". A missing property becomes
        // empty.
        static string Text(JsonElement entry, string name) => entry.TryGetProperty(name, out var value) ? value.ToString() : "";
    }

    IEnumerator Fetch(Banner banner)
    {
        // the hash names the version of both files
        var (description, sheet) = (FileOf(banner.xml, banner.atlas_hash), FileOf(banner.atlas, banner.atlas_hash));
        yield return App.Routines.Start(this, Fetch(banner.xml, description));
        yield return App.Routines.Start(this, Fetch(banner.atlas, sheet));
        // The downloads don't tell whether they succeeded, so the files themselves are checked. If
        // one is missing or unreadable, the banner keeps no frames and is never shown.
        if (!File.Exists(description) || !File.Exists(sheet) || AnimationParams.Read(File.ReadAllText(description)) is not { } animation) yield break;
        banner.animation = animation;
        banner.frames = App.Resources.Frames(sheet, animation.width, animation.height, animation.framesX, animation.framesY);
    }

    /// <summary>
    /// A new hash gives another file name and so a new download; with the same hash the file on
    /// disk is used again.
    /// </summary>
    static string FileOf(string address, string version) => System.IO.Path.Combine(App.Files.Save, "Banners", Backend.MD5Sum($"{address} {version}"));

    static IEnumerator Fetch(string address, string file)
    {
        if (File.Exists(file) || !Uri.TryCreate(address, UriKind.Absolute, out var from) || !GameHost.IsPrivate(from)) yield break;
        // The download goes to a draft and is renamed only when complete. A broken one therefore
        // never passes the File.Exists check above.
        var draft = file + ".part";
        using var request = App.Web.Download(address, draft, LargestFile);
        yield return request;
        if (request.Error.Length == 0) File.Move(draft, file, overwrite: true);
    }

    IEnumerator SendStatistic(Banner banner, int clicks)
    {
        // The count is noted before the request, because views may be added while it runs: with 5
        // reported and 2 more since, 7 - 5 leaves 2.
        var reported = banner.impressions;
        List<KeyValuePair<string, string>> form = [new("banner_id", banner.id), new("game_id", gameID)];
        if (clicks > 0) form.Add(new("clicks", $"{clicks}"));
        form.Add(new("impressions", $"{reported}"));
        form.Add(new("device_id", deviceID));
        using var request = App.Web.Post($"{ServiceHosts.Promotion}{Path}stats?", new FormUrlEncodedContent(form));
        yield return request;
        // On failure the count stays as it is and goes out with the next report or at the next
        // start.
        if (request.Error.Length > 0)
        {
            CDebug.Log(request.Error);
            yield break;
        }
        // Reports can overlap: if one with 5 and one with 6 both succeed, the first leaves 1 and
        // the second would leave -5, so the result is held at 0.
        banner.impressions = Math.Max(banner.impressions - reported, 0); // it may have been shown meanwhile
        Keep(banner);
    }

    static void Keep(Banner banner)
    {
        App.Preferences.Set(banner.Counter, banner.impressions);
        App.Preferences.Save();
    }
}
