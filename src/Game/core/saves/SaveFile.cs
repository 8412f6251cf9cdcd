using System.Text;

namespace Korva.Utilites;

/// <summary>Writes the player's files so that a whole copy lies on the disk at every moment.</summary>
public static class SaveFile
{
    /// <summary>Makes the old file the backup when <paramref name="keepOld"/> allows it.</summary>
    public static void Replace(string path, string text, bool keepOld = false) =>
        App.Files.Replace(path, Encoding.UTF8.GetBytes(text), keepOld ? FileUtility.GetBackupPath(path) : null);
}
