namespace Mirelune.Services.Tests;

/// <summary>The real services in a folder of their own, with a clock that the test moves.</summary>
sealed class Town : TimeProvider, IDisposable
{
    readonly bool alone;
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("mirelune-services-");
    DateTimeOffset now = new(2027, 1, 5, 10, 0, 0, TimeSpan.Zero); // a Tuesday
    LocalServices services;

    /// <param name="alone">Without a game beside it: a server that friends share.</param>
    public Town(bool alone = false)
    {
        this.alone = alone;
        Directory.CreateDirectory(File("Tables"));
        Directory.CreateDirectory(File("pictures"));
        services = Start();
    }

    public Uri Address => services.Address;

    /// <summary>The warnings of the services.</summary>
    public List<string> Warnings { get; } = [];

    public List<string> Log { get; } = [];

    public string File(string name) => Path.Combine(folder.FullName, name);

    public override DateTimeOffset GetUtcNow() => now;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public void Pass(TimeSpan time) => now += time;

    /// <param name="between">What happens to the folder while nothing runs.</param>
    public void Restart(Action? between = null)
    {
        services.Dispose();
        between?.Invoke();
        services = Start();
    }

    public void Dispose()
    {
        services.Dispose();
        folder.Delete(recursive: true);
    }

    void Tell(string line)
    {
        lock (Log) Log.Add(line);
    }

    LocalServices Start() => LocalServices.Start(new()
    {
        Data = folder.FullName, Game = alone ? null : new(folder.FullName, folder.FullName), Encrypted = alone, Clock = this, Seed = 7, Warn = Warnings.Add, Log = Tell,
    });
}
