using System.Text;

namespace Korva.Utilites;

/// <summary>Writes files so that a whole copy lies on the disk at every moment.</summary>
public static class SaveFile
{
    /// <summary>For the player's files, which only he may read. Makes the old file the backup when <paramref name="keepOld"/> allows it.</summary>
    public static void Replace(string path, string text, bool keepOld = false) =>
        App.Files.Replace(path, Encoding.UTF8.GetBytes(text), keepOld ? FileUtility.GetBackupPath(path) : null);

    /// <summary>For levels and tables, which every account on this machine may read.</summary>
    public static void ReplaceContent(string path, string text) => App.Files.Replace(path, Encoding.UTF8.GetBytes(text), isShared: true);
}
