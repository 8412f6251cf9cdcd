namespace Korva.Utilites;

/// <summary>Where each saved record lies.</summary>
static class SavePath
{
    public static string Player => Of("player");
    public static string Settings => Of("settings");
    public static string External => Of("external");
    public static string MainTable => Of("mtsync");
    public static string ServerCopy => Of("servercopy");

    public static string UserAct(int slot) => Path.Combine(App.Files.Save, "UserAct", $"useract_{slot}.data");

    /// <summary>Levels belong to the content. An id may name a subfolder; null when it leads out of the levels' folder.</summary>
    public static string? Level(string id)
    {
        var folder = Path.GetFullPath(Path.Combine(App.Files.Content, "Levels")) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(Path.Combine(folder, id + ".json"));
        return path.StartsWith(folder, StringComparison.Ordinal) ? path : null;
    }

    static string Of(string name) => Path.Combine(App.Files.Save, name + ".data");
}
