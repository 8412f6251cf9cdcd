using System.Text;

namespace Korva.Utilites;

/// <summary>The player's files: replaced whole, with a copy before it.</summary>
public static class SaveFile
{
    /// <summary>Makes the old file the backup when <paramref name="keepOld"/> allows it.</summary>
    public static void Replace(string path, string text, bool keepOld = false) =>
        App.Files.Replace(path, Encoding.UTF8.GetBytes(text), keepOld ? FileUtility.GetBackupPath(path) : null);
}
