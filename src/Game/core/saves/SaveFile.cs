using System.Text;

namespace Korva.Utilites;

/// <summary>
/// Replaces a file so that at every moment, also when the program is killed, a whole copy lies on the disk: the new text is
/// written beside the old file and flushed before anything else is touched.
/// </summary>
public static class SaveFile
{
    /// <summary>Where a file that can't be read is set aside, for whoever wants to rescue something from it.</summary>
    public static string GetDamagedPath(string path) => path + ".damaged";

    /// <summary>Makes the old file the backup when <paramref name="keepOld"/> allows it.</summary>
    public static void Replace(string path, string text, bool keepOld = false)
    {
        var draft = path + ".new";
        using (var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        if (keepOld && File.Exists(path)) File.Move(path, FileUtility.GetBackupPath(path), overwrite: true);
        File.Move(draft, path, overwrite: true);
    }

    public static void SetAside(string path) => File.Move(path, GetDamagedPath(path), overwrite: true);
}
