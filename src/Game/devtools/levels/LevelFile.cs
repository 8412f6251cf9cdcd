using System.Globalization;
using System.Security.Cryptography;

/// <summary>Level files by name and number, as the tools read and write them.</summary>
public static class LevelFile
{
    const string Prefix = "gl_";

    public static string GetLevelName(int number) => Prefix + number.ToString(CultureInfo.InvariantCulture).PadLeft(4, '0');

    /// <summary>The number in a level's name, -1 when it has none: 42 for gl_0042.</summary>
    public static int GetLevelIndexByName(string name)
    {
        if (!name.Contains(Prefix)) return -1;

        var digits = name.Split('_')[1].TrimStart('0');
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;
    }

    public static bool TryRead(string path, out GameWrapData data, out string error)
    {
        data = new GameWrapData();
        error = "";
        try
        {
            data.FromJson(LocalSaveData.Open(File.ReadAllText(path)));
            return true;
        }
        catch (Exception damage) when (damage is FormatException or InvalidDataException or IOException or UnauthorizedAccessException or CryptographicException)
        {
            error = damage.Message;
            data = new GameWrapData();
            return false;
        }
    }

    /// <returns>Nothing, or why the file could not be written.</returns>
    public static string Write(GameWrapData data, string path, bool compress = false, bool encrypt = false)
    {
        try
        {
            FileUtility.CreatePath(Path.GetDirectoryName(path) ?? "");
            var error = FileUtility.SaveStrToFile(path, LocalSaveData.Wrap(data.ToJson(), compress, encrypt, 0).ToJson());
            // saves are the player's own, but levels go out with the game
            if (error.Length == 0 && !OperatingSystem.IsWindows()) File.SetUnixFileMode(path, File.GetUnixFileMode(path) | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
            return error;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return failure.Message;
        }
    }
}
