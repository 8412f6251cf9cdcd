/*
 * Checks that saved progress survives damage to the server's database. The tests save through a
 * Device, change services.db or the files beside it, either in a Restart callback or under the
 * running server, and then let a new Device with the same Player load the data again. Where wins
 * are to come back, a restart or a day on the clock has to come between the save and the damage,
 * because that is when services.bak is made. Run executes raw SQL on the file for damage that
 * plain bytes can't produce.
 */
using Microsoft.Data.Sqlite;

namespace Mirelune.Services.Tests;

public sealed class DatabaseTests
{
    [Theory]
    [InlineData(5000)]
    [InlineData(0)]
    [InlineData(0, "PRAGMA journal_mode = WAL")] // copied without its -wal, where everything still was
    [InlineData(null)] // it is gone
    public async Task A_damaged_file_is_replaced_by_the_copy_of_the_last_start(int? length, string commands = "")
    {
        using var town = new Town();
        using var player = new Device(town.Address);
        await player.SignIn();
        await player.Save(wins: 7);
        // This restart puts the 7 wins into services.bak. Without it the damage below would hit
        // the only file that holds them.
        town.Restart();
        town.Restart(() =>
        {
            File.Delete(town.File("services.db"));
            // A null length leaves the file deleted, while 0 writes an empty file, which is a
            // different case for the server.
            if (length is { } bytes) File.WriteAllBytes(town.File("services.db"), new byte[bytes]);
            if (commands != "") Run(town, commands);
        });

        using var next = new Device(town.Address) { Player = player.Player };
        await next.SignIn();

        // A fresh account answers with just its number, such as {"id":1001}, so a 7 shows that the
        // save came back.
        Assert.Contains("7", (await next.Call("loaddata")).Response);
        Assert.Contains("copy", Assert.Single(town.Warnings));
        // A missing file leaves nothing to set aside. The expected name is exact to the second, so
        // its stamp can't come from the real clock.
        Assert.Equal(length is not null, File.Exists(town.File("services.db.damaged-20270105-100000")));
    }

    [Fact]
    public async Task So_is_one_whose_index_does_not_match_its_table()
    {
        using var town = new Town();
        using var player = new Device(town.Address);
        await player.SignIn();
        await player.Save(wins: 7, stars: 20);
        // The copy made here has 20 stars in both table and index. The script below removes the
        // index's schema row, makes SQLite reread the schema, sets 21 in the table alone and puts
        // the row back, so the index still says 20. The temporary table lives only as long as its
        // connection, so all of this must be one batch.
        town.Restart();
        // the stars change while their index is hidden
        town.Restart(() => Run(town, """
            CREATE TEMP TABLE hidden AS SELECT * FROM sqlite_schema WHERE name = 'account_stars';
            PRAGMA writable_schema = ON; DELETE FROM sqlite_schema WHERE name = 'account_stars'; PRAGMA writable_schema = RESET;
            UPDATE account SET stars = 21 WHERE stars = 20;
            PRAGMA writable_schema = ON; INSERT INTO sqlite_schema SELECT * FROM hidden
            """));

        using var next = new Device(town.Address) { Player = player.Player };
        await next.SignIn();
        // A save is refused until the device has loaded the latest data, so without this call the
        // save below could fail for a reason unrelated to the index.
        await next.Call("loaddata");

        Assert.Equal(Device.Ok, (await next.Save(wins: 8, stars: 22)).Status);
        Assert.Contains("copy", Assert.Single(town.Warnings));
    }

    [Fact]
    public async Task A_restored_backup_is_not_spoilt_by_the_wal_file_of_a_killed_server()
    {
        using var town = new Town();
        using var player = new Device(town.Address);
        await player.SignIn();
        await player.Save(wins: 7);
        town.Restart();
        using var later = new Device(town.Address) { Player = player.Player };
        await later.SignIn();
        await later.Call("loaddata");
        // The padding grows from 30,000 to 44,900 characters, about 5.6 million in all, so the
        // -wal file gets plenty of pages.
        for (var i = 0; i < 150; i++) await later.Call("savedata", $$"""{"sw":{"str":{{i}} },"md":{"pad":"{{new string('x', 100 * i + 30_000)}}"} }""");
        // Taken while the server still runs, because SQLite normally deletes the -wal file when
        // the last connection closes.
        File.Copy(town.File("services.db-wal"), town.File("left"));
        town.Restart(() =>
        {
            File.Move(town.File("services.bak"), town.File("services.db"), overwrite: true);
            File.Move(town.File("left"), town.File("services.db-wal"));
        });

        using var next = new Device(town.Address) { Player = player.Player };
        await next.SignIn();

        // The last save above holds 149 and a run of x, so a 7 points to the restored backup.
        Assert.Contains("7", (await next.Call("loaddata")).Response);
        Assert.Contains("-wal", Assert.Single(town.Warnings));
    }

    [Fact]
    public async Task A_server_that_keeps_running_makes_a_copy_each_day()
    {
        using var town = new Town();
        using var player = new Device(town.Address);
        await player.SignIn();
        await player.Save(wins: 7);
        town.Pass(TimeSpan.FromDays(1));
        await player.SignIn();
        // No restart comes between the save and this damage, so a copy made only at start-up would
        // lack the 7.
        town.Restart(() => File.WriteAllBytes(town.File("services.db"), new byte[5000]));

        using var next = new Device(town.Address) { Player = player.Player };
        await next.SignIn();

        Assert.Contains("7", (await next.Call("loaddata")).Response);
    }

    [Fact]
    public async Task A_file_moved_away_while_the_server_runs_does_not_empty_its_copy()
    {
        if (OperatingSystem.IsWindows()) return; // there an open file can't be moved
        using var town = new Town();
        using var player = new Device(town.Address);
        await player.SignIn();
        await player.Save(wins: 7);
        town.Restart();
        using (var other = new Device(town.Address))
        {
            await other.SignIn();
            File.Move(town.File("services.db"), town.File("moved"));
            town.Pass(TimeSpan.FromDays(1));
            await other.SignIn();
        }
        // Nothing was put back in place of the moved file, so the wins must come from
        // services.bak. A daily copy taken from a new, empty services.db would have lost them.
        town.Restart();

        using var next = new Device(town.Address) { Player = player.Player };
        await next.SignIn();

        Assert.Contains("7", (await next.Call("loaddata")).Response);
    }

    [Fact]
    public async Task If_the_copy_is_damaged_too_players_start_afresh_and_the_newest_file_is_kept()
    {
        using var town = new Town();
        using (var before = new Device(town.Address)) await before.SignIn();
        town.Restart(() =>
        {
            File.WriteAllBytes(town.File("services.db"), new byte[5000]);
            // The lengths differ so that the last assertion can tell which of the two files was
            // kept.
            File.WriteAllBytes(town.File("services.bak"), new byte[4000]);
        });

        using var player = new Device(town.Address);
        Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        Assert.All(town.Warnings, static warning => Assert.Contains("damaged", warning));
        Assert.Equal(5000, new FileInfo(town.File("services.db.damaged-20270105-100000")).Length);
    }

    static void Run(Town town, string commands)
    {
        // Without pooling, disposing the connection really closes the file, so the server can then
        // open, move or replace it.
        using var file = new SqliteConnection($"Data Source={town.File("services.db")};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = commands;
        command.ExecuteNonQuery();
    }
}
