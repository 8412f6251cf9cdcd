using Mirelune.Art;
using Mirelune.Art.People;

namespace Mirelune.Workshop;

/// <summary>
/// Fills the folder baked/ with everything that is drawn and heard. The build names the state of the sources, and each part
/// leaves a file with that name behind: as long as it lies there, nothing has to be done.
/// </summary>
static class Bake
{
    static readonly Dictionary<string, Action<string>> parts = new()
    {
        ["pictures"] = baked =>
        {
            new PictureBaker(Path.Combine(baked, "pictures")).Run();
            Fonts(Directory.CreateDirectory(Path.Combine(baked, "fonts")).FullName);
            Write(Path.Combine(Directory.CreateDirectory(Path.Combine(baked, "puppets")).FullName, "smudge.json"), Smudge.Puppet.Save);
            ProgramIcon.Save(Path.Combine(baked, "Mirelune.ico"));
        },
        ["sounds"] = baked => SoundBaker.Run(Path.Combine(baked, "sounds")),
    };

    public static int Run(string[] words)
    {
        if (words is [])
            foreach (var name in parts.Keys) Run(name, null);
        else if (words.Length <= 2 && parts.ContainsKey(words[0]))
            Run(words[0], words.ElementAtOrDefault(1));
        else
            throw new UsageException($"bake doesn't know '{string.Join(' ', words)}'.");
        return 0;
    }

    static void Run(string part, string? sources)
    {
        var baked = Directory.CreateDirectory(Path.Combine(Repository.Root, "baked")).FullName;
        using var turn = WaitForTurn(Path.Combine(baked, part + ".lock"));
        var stamp = sources is null ? null : Path.Combine(baked, $"{sources}.{part}");
        if (File.Exists(stamp)) return;     // another build was quicker

        foreach (var old in Directory.EnumerateFiles(baked, "*." + part)) File.Delete(old);
        parts[part](baked);
        if (stamp is not null) File.WriteAllText(stamp, "");
    }

    static FileStream WaitForTurn(string file)
    {
        while (true)
        {
            try { return new(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None); }
            catch (IOException) { Thread.Sleep(100); }
        }
    }

    static void Fonts(string folder)
    {
        Write(Path.Combine(folder, "Titles.font"), Lettering.Titles.Save);
        Write(Path.Combine(folder, "Small.font"), Lettering.Small.Save);
        Write(Path.Combine(folder, "Ranks.font"), Lettering.Ranks.Save);
        Write(Path.Combine(folder, "styles.json"), to => to.Write(Lettering.Styles()));
    }

    static void Write(string file, Action<TextWriter> content)
    {
        using var to = new StreamWriter(file);
        content(to);
    }
}
