using System.Text;

namespace Korva.Utilites;

/// <summary>The player's files: replaced whole, with a copy before it, or set aside.</summary>
public static class SaveFile
{
    /// <summary>Where a file that can't be read is set aside, for whoever wants to rescue something from it.</summary>
    public static string GetDamagedPath(string path) => path + ".damaged";

    /// <summary>Makes the old file the backup when <paramref name="keepOld"/> allows it.</summary>
    public static void Replace(string path, string text, bool keepOld = false) =>
        App.Files.Replace(path, Encoding.UTF8.GetBytes(text), keepOld ? FileUtility.GetBackupPath(path) : null);

    public static void SetAside(string path) => File.Move(path, GetDamagedPath(path), overwrite: true);
}
