using System.Security.Cryptography;
using System.Text;

namespace Korva.Utilites;

/// <summary>Whole text files, backups, checksums and directories. Every path is a full path built by the caller.</summary>
public static class FileUtility
{
    static readonly UTF8Encoding withoutMark = new(false);
    static readonly UTF8Encoding withMark = new(true);

    public static string ReadAllStrFromFile(string path)
    {
        if (IsMissing(path)) return "";

        using var reader = OpenForReading(path);
        return reader.ReadToEnd();
    }

    /// <summary>Lines count from 0; a line that the file does not have reads as empty text.</summary>
    public static string ReadLineStrFromFile(string path, int line)
    {
        if (IsMissing(path) || line < 0) return "";

        using var reader = OpenForReading(path);
        var text = reader.ReadLine();
        for (; line > 0 && text is not null; line--) text = reader.ReadLine();
        return text ?? "";
    }

    /// <summary>Returns the error message of a failed write, or empty text. A file that can't be opened throws.</summary>
    public static string SaveStrToFile(string path, string text) => SaveStrToFile(path, text, withoutMark);

    /// <summary>The same with a byte-order mark, for programs that need one to read the text right.</summary>
    public static string SaveStrToFileBom(string path, string text) => SaveStrToFile(path, text, withMark);

    public static string SaveStrToFile(string path, string text, Encoding encoding)
    {
        var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read);
        try
        {
            using (file)
            {
                file.Write(encoding.Preamble);
                file.Write(encoding.GetBytes(text));
            }
            return "";
        }
        catch (Exception failure)
        {
            var message = $"write file path: [{path}], error: [{failure}]";
            App.Log.Error(message);
            return message;
        }
    }

    /// <summary>True only when this call made the directory.</summary>
    public static bool CreatePath(string dir)
    {
        if (Directory.Exists(dir)) return false;
        try
        {
            Directory.CreateDirectory(dir);
            App.Log.Trace($"Players directory [{dir}] created");
            return true;
        }
        catch (IOException failure)
        {
            App.Log.Error($"can't create dir [{dir}] =>error: {failure.Message}");
            return false;
        }
    }

    public static bool IsFileExists(string path) => File.Exists(path);

    /// <summary>The backup lies beside its file, under the same name with its own extension.</summary>
    public static string GetBackupPath(string path) =>
        $"{Path.GetDirectoryName(path)}/{Path.GetFileNameWithoutExtension(path)}{GetBackupFileExt()}";

    public static string GetBackupFileExt() => ".bak";

    /// <summary>32 upper-case hexadecimal digits; empty text for a missing file.</summary>
    public static string GetMD5Checksum(string path)
    {
        if (!File.Exists(path)) return "";

        using var file = File.OpenRead(path);
        return Convert.ToHexString(MD5.HashData(file));
    }

    public static string GetMD5Checksum(byte[] bytes) => Convert.ToHexString(MD5.HashData(bytes));

    public static long GetFileLength(string path) => new FileInfo(path).Length;

    /// <summary>Bare names, in the order of the file system.</summary>
    public static string[] GetDirectories(string dir) =>
        Directory.Exists(dir) ? Array.ConvertAll(new DirectoryInfo(dir).GetDirectories(), found => found.Name) : [];

    public static void RemoveDirectory(string dir) => Directory.Delete(dir, recursive: true);

    static bool IsMissing(string path)
    {
        if (File.Exists(path)) return false;
        App.Log.Trace($"File doesn't exist: [{path}]");
        return true;
    }

    static StreamReader OpenForReading(string path) =>
        new(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite), withoutMark, detectEncodingFromByteOrderMarks: true);
}
