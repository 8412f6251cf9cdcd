using System.Collections.Concurrent;
using System.Diagnostics;

namespace Mirelune.Stage;

public sealed partial class Files
{
    const int Tries = 5, Pause = 100; // milliseconds

    readonly ConcurrentDictionary<string, string> unwritten = [];
    readonly ConcurrentDictionary<string, bool> held = []; // unreadable files that couldn't be set aside yet

    /// <summary>
    /// Some of the player's files could not be written and have not been since. Their writers try again, and the player should be told.
    /// </summary>
    public bool IsAnyUnwritten => !unwritten.IsEmpty;

    /// <summary>
    /// Replaces a file so that at every moment, also when the program is killed, a whole copy lies on the disk: the new one is written
    /// beside the old one and flushed before anything else is touched. Throws when that fails. Any thread may call it.
    /// </summary>
    /// <param name="backup">Where the old file goes; none = it is not kept.</param>
    /// <param name="isShared">Every account on this machine may read it, unlike the player's files.</param>
    public void Replace(string path, ReadOnlySpan<byte> content, string? backup = null, bool isShared = false)
    {
        try
        {
            if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
            var draft = path + ".new";
            try { Write(draft, content, isShared); }
            catch
            {
                GiveUp(draft); // half of it would only fill the disk further
                throw;
            }
            // in one step: a kill between two would leave only the old copy
            Patiently(() =>
            {
                if (held.TryRemove(path, out _) && File.Exists(path)) SetAside(path);
                if (backup is not null && File.Exists(path)) File.Replace(draft, path, backup, ignoreMetadataErrors: true);
                else File.Move(draft, path, overwrite: true);
                return unwritten.TryRemove(path, out _);
            });
        }
        catch (Exception e)
        {
            unwritten[path] = e.Message;
            throw;
        }
    }

    static void Write(string path, ReadOnlySpan<byte> content, bool isShared)
    {
        using var file = isShared ? File.Create(path) : Open(path, FileMode.Create, FileShare.None);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Opens a file to write. Only its owner may read a new one: anybody who reads a player's id can play as him.</summary>
    public static FileStream Open(string path, FileMode mode, FileShare share)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write, Share = share };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(path, options);
    }

    /// <summary>Reads or replaces what another program may be holding: a virus scanner or a copying backup lets go after a moment.</summary>
    public static T Patiently<T>(Func<T> work)
    {
        for (var tries = 1; ; tries++)
        {
            try { return work(); }
            catch (Exception e) when (tries < Tries && e is UnauthorizedAccessException or IOException and not (FileNotFoundException or DirectoryNotFoundException)) { Thread.Sleep(Pause); }
        }
    }

    /// <summary>
    /// Moves an unreadable file aside, so that something can still be rescued from it. Throws when that fails, as on Windows while another program
    /// has the file open. Nothing replaces the file until it has been moved.
    /// </summary>
    public void SetAside(string path)
    {
        held[path] = true;
        File.Move(path, path + ".damaged", overwrite: true);
        held.TryRemove(path, out _);
    }

    /// <summary>Deletes a file that is of no use any more. One that can't be deleted stays.</summary>
    public static void GiveUp(string path)
    {
        try { File.Delete(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Keeps other games out of the save folder until it is disposed; none when one is playing there.</summary>
    /// <param name="patience">A game that was closed a moment ago may still be saving.</param>
    public IDisposable? Claim(TimeSpan patience = default)
    {
        var began = Stopwatch.GetTimestamp();
        IDisposable? place;
        while ((place = TryClaim()) is null && Stopwatch.GetElapsedTime(began) < patience) Thread.Sleep(Pause);
        return place;
    }

    IDisposable? TryClaim()
    {
        var mark = Path.Combine(Save, "playing");
        try
        {
            Directory.CreateDirectory(Save);
            return new FileStream(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception e) when (e is UnauthorizedAccessException or IOException) { } // another game holds it, or it isn't ours to write
        try { return new FileStream(mark, FileMode.Open, FileAccess.Read, FileShare.None); }
        catch (IOException) when (File.Exists(mark)) { return null; }
        // a folder that can't be written to holds nothing that two games could spoil
        catch (Exception e) when (e is UnauthorizedAccessException or IOException) { return Stream.Null; }
    }
}
