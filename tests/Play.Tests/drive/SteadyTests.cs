using Mirelune.Drive;
using Mirelune.Services;

/// <summary>The same seed and the same taps make the same run, however quickly other threads and the servers answer.</summary>
public sealed class SteadyTests
{
    [Fact]
    public void Every_run_reaches_the_map_and_the_level_in_the_same_frames()
    {
        var first = Play();
        for (var again = 0; again < 3; again++) Assert.Equal(first, Play());
    }

    [Fact]
    public void A_run_left_behind_by_a_failed_test_fails_no_other_test()
    {
        var saves = Directory.CreateTempSubdirectory("mirelune-");
        new Session(new() { Seed = 5, SaveFolder = saves.FullName, Language = "en" }, new GameOptions { Won = 12 }).Frames(100);
        new MapGame().Dispose();
        saves.Delete(recursive: true);
    }

    static (int? Data, int? Map, int? Level, int Coins) Play()
    {
        var folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
        try
        {
            using var services = LocalServices.Start(new() { Data = folder, Game = new(new Files(folder).Content, new Files(folder).Baked), Seed = 5 });
            using var session = new Session(new() { Seed = 5, SaveFolder = folder, Language = "en", Clock = new(2027, 1, 5, 10, 0, 0) },
                new GameOptions { Won = 12, Services = services.Address }) { Grace = TimeSpan.FromSeconds(10) };
            var data = session.Until(static () => dataMgr.IsDataReady());
            var map = session.Until("MainPanel");
            session.GoToLevel();
            return (data, map, (int)session.Frame, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
