/*
 * Starts a server and two games with dotnet and plays a team's first evening through them. The
 * test holds no game state: Player writes one command per line to a game's input and reads one
 * line of JSON back, so commands and answers must stay in step. Program wraps a process and keeps
 * its pipes from blocking it. GoTheRoad is the whole story in order, as each step builds on what
 * the other player has done, and it is repeated with fresh programs and folders when a level is
 * lost.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Mirelune.Services.Tests;

/// <summary>A team from its beginning to its first reward, played by two games and a friends' server, each a program of its own.</summary>
public sealed class TwoGamesTests : IDisposable
{
    const int Stars = 3, Coins = 777; // of the small chest; players who give some after it was filled get the same
    const string Window = "PlayerTeam/";

    /// <summary>
    /// Swaps the test project's folder for Workshop's and keeps the rest of the path, so both
    /// programs come from a build with the same configuration and framework as the tests.
    /// </summary>
    static readonly string programs = AppContext.BaseDirectory.Replace(Path.Combine("tests", "Services.Tests"), Path.Combine("src", "Workshop"));

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("mirelune-two-games-");
    /// <summary>
    /// Every program started, including those of lost evenings, which go on running until Dispose.
    /// The count also names the players' save folders.
    /// </summary>
    readonly List<Program> running = [];

    public void Dispose()
    {
        // The programs have to be gone before the folder is deleted, as they work in it.
        foreach (var program in running) program.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void Two_players_create_a_team_talk_help_each_other_and_win_a_chest()
    {
        const int evenings = 5;

        // Any stops at the first evening that succeeds. A lost level only leads to the next
        // evening, while a failed assertion ends the test at once.
        Assert.True(Enumerable.Range(1, evenings).Any(evening => GoTheRoad(folder.CreateSubdirectory($"{evening}").FullName)), "Nobody wins a level.");
    }

    /// <returns>false when a level was lost: the cards are dealt anew each time, and these players take the first that fits.</returns>
    bool GoTheRoad(string data)
    {
        // Written before the server starts, so that it finds its clock and chests. The second
        // chest needs 600 stars, far more than one level each can bring, so only the small one can
        // be won.
        File.WriteAllText(Path.Combine(data, "services.json"), $$"""
            { "clock": "2027-01-05T10:00", "chest": [{ "stars": {{Stars}}, "rewards": { "coins": {{Coins}}, "wild": 1 } }, { "stars": 600, "rewards": { "undo": 1 } }] }
            """);
        var server = Start("Mirelune.Services.dll", "--port", "0", "--data", data);
        // Lines before the address are skipped. Hear throws if the server ends or stays silent, so
        // this can't loop forever.
        var address = "";
        while (address == "") address = server.Hear().Split("--services ") is [_, var told] ? told.Trim() : "";
        server.StopListening();
        var (anna, ben) = (Play(address), Play(address));

        anna.Go("MainPanel/ButtonTeam", Window + "ButtonsSet1/ButtonCreate");
        anna.Write("EnterName/InputField", "Anna");
        anna.Go(Window + "EnterName/ButtonSave");
        anna.Write("CreateTeam/Name/InputField", "Night owls");
        anna.Write("CreateTeam/Description/InputField", "Hoo");
        anna.Go(Window + "CreateTeam/ButtonCreate");
        // The chat field appears once Anna is in her new team. Without this wait Ben might search
        // before the team exists.
        anna.Do($"wait {Window}Chat/InputField");

        ben.Go("MainPanel/ButtonTeam", Window + "ButtonsSet1/ButtonTeams");
        ben.Write("EnterName/InputField", "Ben");
        ben.Do("key Enter"); // does the same as the button
        // Part of the name in lower case, to show that the search needs neither the whole name nor
        // its capitals.
        ben.Write("Teams/Search/InputField", "night ow");
        ben.Go(Window + "Teams/Search/ButtonSearch");
        ben.See(Window + "Teams", "Night owls", "1/30");
        ben.Go(Window + "ButtonViewTeam", Window + "TeamInfo/Grid/ButtonJoin");

        ben.Write("Chat/InputField", "Good evening");
        ben.Go(Window + "Chat/ButtonSend");
        anna.See(Window + "Chat", "Ben", "Good evening");
        anna.Write("Chat/InputField", "Come in");
        anna.Go(Window + "Chat/ButtonSend");
        ben.See(Window + "Chat", "Anna", "Come in");

        // Counted before the request, so that the check below sees just what this help brings: one
        // "free" for Ben, who asked, and 50 coins for Anna, who gave it.
        var (free, coins) = (ben.Has("free"), anna.Has("coins"));
        ben.Go(Window + "Chat/ButtonRequest/Enable");
        anna.Go(Window + "RequestHappy/ButtonHelp");
        anna.See(Window + "Chat", "1/5");
        ben.Go(Window + "ButtonsSet2/ButtonGifts", Window + "Gifts/ButtonGet");
        ben.See(Window + "Gifts", "You’ve asked for tickets"); // nothing is left to take
        Assert.Equal((free + 1, coins + 50), (ben.Has("free"), anna.Has("coins")));

        Player[] team = [anna, ben];
        // Both win their level before either chest is opened, so the stars of both have been
        // earned by then.
        foreach (var player in team)
        {
            player.Go(Window + "ButtonX");
            if (!player.WinLevel()) return false;
        }
        foreach (var player in team)
        {
            player.Reach("PlayerTeamChest/ClaimReward/ButtonReward");
            player.Go("PlayerTeamChest/ClaimReward/ButtonReward");
            // Leaves time for the reward to arrive and for a chest window to open again, which
            // would mean that the chest is offered twice.
            player.Do("frames 600");
            Assert.DoesNotContain("PlayerTeamChest", player.Windows());
            // With 1000 coins after the level there must be 1777 now, and exactly one "wild". A
            // reward paid twice would show here.
            Assert.Equal((player.Purse + Coins, 1), (player.Has("coins"), player.Has("wild")));
            Assert.Equal(0, player.Do("state").GetProperty("errors").GetInt32());
        }
        return true;
    }

    /// <summary>
    /// The folder's name is worked out before Start adds the program: after the server the count is
    /// 1, so the players get player-1 and player-2, and a second evening goes on with player-4 and
    /// player-5.
    /// </summary>
    Player Play(string address) =>
        new(Start("workshop.dll", "drive", "--won", "9", "--clock", "2027-01-05T10:00", "--services", address, "--save", folder.CreateSubdirectory($"player-{running.Count}").FullName));

    Program Start(string name, params string[] words)
    {
        var program = new Program([Path.Combine(programs, name), .. words]);
        running.Add(program);
        return program;
    }

    sealed class Program : IDisposable
    {
        static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

        readonly Process process;

        public Program(string[] words)
        {
            process = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true })!;
            // Error output is read and thrown away, since a full pipe would stop the program.
            process.ErrorDataReceived += static (_, _) => { };
            process.BeginErrorReadLine();
        }

        public void Say(string line) => process.StandardInput.WriteLine(line);

        /// <summary>
        /// Blocks until a line comes. It throws after two minutes of silence, and also when the
        /// output has ended, so a dead program can't hang the test.
        /// </summary>
        public string Hear() => process.StandardOutput.ReadLineAsync().WaitAsync(patience).Result ?? throw new EndOfStreamException("The program has ended.");

        /// <summary>The program keeps writing, and would stop if nobody read it.</summary>
        public void StopListening() => _ = process.StandardOutput.BaseStream.CopyToAsync(Stream.Null);

        public void Dispose()
        {
            process.Kill();
            // Waits for the real end, as the test's folder is deleted next.
            process.WaitForExit();
            process.Dispose();
        }
    }

    /// <summary>A player who sends his commands to "drive".</summary>
    sealed class Player(Program game)
    {
        /// <summary>Coins when the last level was won.</summary>
        public int Purse { get; private set; }

        /// <summary>
        /// For commands that must succeed; an error in the answer fails the test and names the
        /// command. Where an error is an expected answer, Try is used instead.
        /// </summary>
        public JsonElement Do(string line)
        {
            var answer = Try(line);
            Assert.False(answer.TryGetProperty("error", out var error), $"{line}: {error}");
            return answer;
        }

        /// <summary>Taps one after the other, each as soon as it can be tapped.</summary>
        public void Go(params string[] parts)
        {
            // Waiting first matters because windows open over several frames or only after the
            // server has answered.
            foreach (var part in parts)
            {
                Do("wait " + part);
                Do("tap " + part);
            }
        }

        /// <summary>
        /// The tap puts the cursor into the field, which "type" then writes to. Fields are named
        /// without the window, which is added here.
        /// </summary>
        public void Write(string field, string text)
        {
            Go(Window + field);
            Do("type " + text);
        }

        /// <summary>Waits until all of these texts are shown there.</summary>
        public void See(string part, params string[] texts)
        {
            var began = Stopwatch.StartNew();
            while (true)
            {
                var answer = Try("tree " + part);
                // A text has to be the whole text of some part: "1/30" isn't found in "1/30
                // members". If the part isn't there yet, the set is empty and the search goes on.
                var shown = answer.TryGetProperty("parts", out var parts) ? parts.EnumerateArray().Select(static part => part.TryGetProperty("text", out var text) ? text.GetString() : null).ToHashSet() : [];
                if (texts.All(shown.Contains)) return;
                Assert.True(began.Elapsed.TotalSeconds < 60, $"{part} shows {string.Join(" | ", shown)}");
                Try("wait nothing .05"); // lets some frames pass
            }
        }

        public int Has(string item) => Do("state").GetProperty("items").GetProperty(item).GetInt32();

        /// <summary>Waits for a part, and closes the windows that open by themselves before it.</summary>
        public void Reach(string part)
        {
            // Up to 60 rounds of half a second. Each closes at most one window and looks again, as
            // another may lie beneath it.
            for (var i = 0; i < 60; i++)
            {
                if (!Try($"wait {part} .5").TryGetProperty("error", out _)) return;
                // A window that the wanted path begins with is left open, or Escape would close
                // the very window that is being waited for.
                if (Windows().Any(window => !part.StartsWith(window, StringComparison.Ordinal))) Do("key Escape");
            }
            Assert.Fail($"{part} didn't come: {Do("state")}");
        }

        public bool WinLevel()
        {
            Reach("MainPanel/ButtonPlay");
            Go("MainPanel/ButtonPlay", "Briefing/ButtonPlay");
            Do("until level");
            if (!PlayCards()) return false;
            Do("until LevelComplete");
            Do("until idle");
            // Read after the level's own coins have been counted and before the map, where the
            // chest can add more.
            Purse = Has("coins");
            Go("LevelComplete/ButtonNext");
            Do("until map");
            return true;
        }

        /// <returns>false when no card fits any more.</returns>
        bool PlayCards()
        {
            // The limit ends a game that makes no progress, which then counts as lost.
            for (var i = 0; i < 200; i++)
            {
                var state = Do("state");
                // The level can be over before its result is read. That counts as won here, and
                // the wait for LevelComplete in WinLevel fails if it wasn't.
                if (!state.TryGetProperty("level", out var level) || state.GetProperty("screen").GetString() == "result") return true;
                if (level.TryGetProperty("result", out var result)) return result.GetString() == "win";
                // When no card is playable, FirstOrDefault returns an empty JsonElement, whose
                // kind is Undefined.
                var fitting = level.GetProperty("cards").EnumerateArray().FirstOrDefault(static card => card.GetProperty("playable").GetBoolean());
                // A refused tap is no failure: the state is read anew in the next round and the
                // choice is made again.
                if (fitting.ValueKind != JsonValueKind.Undefined) Try($"tap card {fitting.GetProperty("id")}");
                else if (level.GetProperty("stock").GetInt32() > 0) Try("tap stock");
                else return false;
                Try("until idle 5");
            }
            return false;
        }

        /// <summary>
        /// Only windows and dialogs that are fully shown, so one that is still opening or already
        /// closing isn't sent an Escape.
        /// </summary>
        public IEnumerable<string> Windows() =>
            from window in Do("state").GetProperty("windows").EnumerateArray()
            where window.GetProperty("kind").GetString() is "window" or "dialog" && window.GetProperty("state").GetString() == "show"
            select window.GetProperty("name").GetString()!;

        JsonElement Try(string line)
        {
            game.Say(line);
            return JsonSerializer.Deserialize<JsonElement>(game.Hear());
        }
    }
}
