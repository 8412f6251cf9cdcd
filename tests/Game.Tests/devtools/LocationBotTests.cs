/// <summary>
/// Runs the level-walking bot tool on content folders made under a temporary directory and checks
/// the CSV reports it leaves there. A test builds its tool over a copy of the game's levels and
/// tables or over a tiny hand-written set, calls StartBotThread and reads the lines back through
/// Report. xUnit makes a new instance for each test, so no two share a folder, and Dispose deletes
/// it with all its contents.
/// </summary>
public sealed class LocationBotTests : IDisposable
{
    readonly string reports = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(reports, recursive: true);

    // The tool packs the tables anew; those of the game are read by others meanwhile.
    LocationCheckHelper Tool()
    {
        var (game, own) = (new Mirelune.Stage.Files(null).Content, Directory.CreateDirectory($"{reports}/content").FullName);
        foreach (var file in (string[])[.. Directory.GetFiles($"{game}/Levels"), .. Directory.GetFiles($"{game}/Tables", "*.csv", SearchOption.AllDirectories)])
        {
            // Cutting off the length of the game path keeps the leading separator:
            // "/g/Content/Levels/a.json" under "/g/Content" becomes "/Levels/a.json", which is
            // then appended to the new root.
            var copy = own + file[game.Length..];
            Directory.CreateDirectory(Path.GetDirectoryName(copy) ?? own);
            File.Copy(file, copy);
        }
        return new(own, reports);
    }

    /// <summary>
    /// Columns are found by index after a plain split, so a comma inside a value would shift those
    /// behind it.
    /// </summary>
    string[][] Report(string name) => [.. File.ReadAllLines($"{reports}/Bot/{name}").Skip(2).Select(line => line.Split(','))];

    [Fact]
    public void One_player_gets_through_all_places_of_the_map()
    {
        var tool = Tool();
        tool.StartBotThread(1, null);
        var lines = Report("bot_location.csv");

        Assert.Equal(8, lines.Select(l => l[0]).Distinct().Count());
        Assert.Equal(["1", "2", "3"], lines.Take(3).Select(l => l[2]));
        Assert.All(lines.Take(3), l => Assert.Equal("0", l[9])); // the first lessons are free
        // a place's card pays once for each of its pieces
        foreach (var place in lines.GroupBy(l => l[0])) Assert.InRange(place.Count(l => l[13] != "0"), 1, 5);
        // a lesson about a mechanic comes once
        Assert.All(lines.Where(l => l[16] == "main" && l[11] == "100").GroupBy(l => (l[0], l[1], l[3])), g => Assert.Single(g));
    }

    [Fact]
    public void Fixed_lessons_do_not_use_up_the_lessons_that_come_by_turn()
    {
        var content = Directory.CreateDirectory($"{reports}/content").FullName;
        Directory.CreateDirectory($"{content}/Levels");
        Directory.CreateDirectory($"{content}/Tables/Stage");
        foreach (var level in (string[])["gl_0001", "gl_0002", "gl_0003"])
            File.Copy($"{new Mirelune.Stage.Files(null).Content}/Levels/{level}.json", $"{content}/Levels/{level}.json");
        File.WriteAllText($"{content}/Tables/Stage/_Stages.csv", "bundle_name,level_table\nLoc01,L001\n");
        // A level_name of 0 leaves the choice to the turn: rows 1 and 3 fix levels 3 and 2, and
        // the expected report fills rows 2 and 4 with 1 and 3.
        File.WriteAllText($"{content}/Tables/Stage/L001.csv", "id,level_name,level_type\n1,3,\n2,0,tutorial\n3,2,\n4,0,tutorial\n");
        File.WriteAllText($"{content}/Tables/Stage/Extra.csv", "id,cycle,extra_count,fuu\n1,0,0,0\n");

        new LocationsLevelsCheckHelper(content, reports).StartBotThread(1, null);
        // asked for first at the second placement; the turn passes with it and with the fixed one after it
        Assert.Equal(["3", "1", "2", "3"], Report("bot_location_line_extra.csv").Select(line => line[2]));
    }

    [Fact]
    public async Task A_stopped_run_still_writes_its_report()
    {
        var tool = Tool();
        // StartBotThread returns only when the walk is over, so it needs a task of its own to be
        // stopped from here.
        var walk = Task.Run(() => tool.StartBotThread(50, null));
        Assert.True(SpinWait.SpinUntil(() => tool.GetCurrentThreadCount() > 2, 30_000));
        tool.StopThread();
        await walk.WaitAsync(TimeSpan.FromSeconds(30));
        Assert.NotEmpty(Report("bot_location.csv"));
    }
}
