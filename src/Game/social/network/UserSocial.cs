using System.Collections;

namespace Korva.Social;

/// <summary>A person in the social network.</summary>
public sealed class UserSocial(string id, string fullName, string avatarUrl = "")
{
    const int LargestPhoto = 1 << 20; // bytes

    Routine? fetching;

    public string id { get; } = id;
    public string fullName { get; } = fullName;
    public string avatarUrl { get; } = avatarUrl;

    /// <summary>His photo, once it has arrived.</summary>
    public Picture? avatar { get; private set; }

    static string Folder => Path.Combine(App.Files.Save, "Photos");

    /// <summary>
    /// Hands over his photo, or nothing when there is none: at once when it needn't be fetched. It is fetched only once, however many callers ask
    /// meanwhile.
    /// </summary>
    public IEnumerator GetPhoto(Action<Picture?> callback)
    {
        if (avatar is null && avatarUrl.Length > 0)
        {
            fetching ??= App.Routines.Start(SocialMgr.Instance, Fetch());
            yield return fetching;
        }
        callback(avatar);
    }

    public override string ToString() => $"{id} {fullName} {avatarUrl}";

    /// <summary>Deletes the photos of earlier runs: they and their addresses may have changed.</summary>
    public static void ForgetPhotos()
    {
        try
        {
            if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { App.Log.Warning($"old photos stay: {failure.Message}"); }
    }

    IEnumerator Fetch()
    {
        // the address comes from outside, so it is only followed where nobody can listen in
        if (!Uri.TryCreate(avatarUrl, UriKind.Absolute, out var address) || !GameHost.IsPrivate(address)) yield break;
        var file = Path.Combine(Folder, Backend.MD5Sum(avatarUrl));
        using var request = App.Web.Download(avatarUrl, file, LargestPhoto);
        yield return request;
        avatar = request.Error.Length == 0 ? App.Resources.Photo(file) : null;
        if (avatar is null) App.Log.Warning($"GetPhoto: {request.Error}\n{avatarUrl}");
    }
}
