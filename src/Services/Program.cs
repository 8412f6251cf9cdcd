/*
 * Runs the services as a console program until it is told to stop. Read turns the arguments into
 * options; then the folder is claimed, the services are started in it, and the addresses for the
 * players are printed. The main thread sleeps on an event that the signal handlers set, and
 * leaving the try block closes everything in reverse order. The exit code is 0 after a normal stop
 * or --help, 2 for wrong arguments and 1 when the port, the folder or the disk fails.
 */
using System.Globalization;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using Mirelune.Services;

const string usage = """
    Mirelune.Services [--port 7777] [--data FOLDER] [--lan] [--clock 2027-01-05T10:00]

    A game server for friends. It answers only this machine or, with --lan, the whole network, encrypted. Behind a proxy that encrypts,
    players use the proxy's address instead of this machine's. Whoever switches to another name of the proxy, or has played there before
    --lan was added, begins as a newcomer.

    What it finds in its folder:
      services.json    another time and other rewards in the teams' chest, smallest first; every part is optional:
                       { "clock": "2027-01-05T10:00", "chest": [{ "stars": 100, "rewards": { "coins": 300, "undo": 1 } }] }
      Main_Table.csv   tables that replace the game's own: change some of To_Resources/Tables, build, and take the file that the build has packed there.
                       The store's packs, the welcome offer, the salon and the levels themselves stay the game's own. A table with a fault is left out, and
                       the log of each player's game names it. Most faults are found before that by: dotnet run --project src/Workshop -- check tables
      services.bak     a daily copy of everything it keeps: back up this file. Put it alone into a new folder, and the server goes on from there
    """;

// Printed when only this machine is served, and also with --lan if no network address is found.
const string own = "127.0.0.1";

// Comes before Read, which doesn't know the word and would refuse it.
if (args.Contains("--help"))
{
    Console.WriteLine(usage);
    return 0;
}
if (Read(args) is not { } options)
{
    Console.Error.WriteLine(usage);
    return 2;
}

// Declared before the two registrations and so disposed after them, because their handler uses it.
using var end = new ManualResetEventSlim();
using var stop = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
try
{
    Directory.CreateDirectory(options.Data);
    // Taken before anything is opened in the folder, and given back only after the services have
    // been disposed, so two servers never overlap there.
    using var claim = Claim(options.Data);
    await using var services = LocalServices.Start(options);
    var address = services.Address;
    Console.WriteLine($"Everything is kept in {options.Data}. To join, players write this after the game's name, in a terminal or in a shortcut's target:");
    // With --lan the server listens on all addresses at once, which is nothing a player could
    // connect to. So each real address of this machine is put in its place, while scheme and port
    // stay.
    foreach (var host in options.Encrypted ? Hosts().DefaultIfEmpty(own) : [own]) Console.WriteLine($"  --services {new UriBuilder(address) { Host = host }.Uri}");
    end.Wait();
}
catch (SocketException e)
{
    Console.Error.WriteLine($"Port {options.Door.Port} cannot be opened: {e.Message}. Perhaps the server is already running; a second one needs a --port and a --data of its own.");
    return 1;
}
catch (SqliteException e)
{
    Console.Error.WriteLine($"Nothing can be kept in {options.Data}, its disk may be full: {e.Message}");
    return 1;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
{
    // The message alone has to tell the user enough, which is why Claim words its own. Exceptions
    // of other kinds are not caught and end the program with their full trace.
    Console.Error.WriteLine(e.Message);
    return 1;
}
return 0;

void End(PosixSignalContext signal)
{
    // Without this the system's default action would end the process at once, and the services
    // would not be closed.
    signal.Cancel = true;
    end.Set();
}

// Players on two servers with one folder would share a team but not get each other's messages.
static FileStream Claim(string folder)
{
    // The open handle is the lock, not the file: one left behind by a crash keeps nobody out. The
    // caller must hold the stream for as long as the server runs.
    try { return new(Path.Combine(folder, "services.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
    catch (IOException e) { throw new IOException($"Another server is running in {folder}, or nothing can be written there: {e.Message}", e); }
}

// Gives null for an unknown word and for a missing or unreadable value, and the program then
// prints its usage. If an option is repeated, the last one wins.
static ServiceOptions? Read(string[] words)
{
    // DoNotVerify returns the path even if the folder doesn't exist yet; otherwise it would be
    // empty, and the data would land in the current directory.
    var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
    var options = new ServiceOptions
    {
        Data = Path.Combine(home, "Mirelune.Services"),
        Door = new(IPAddress.Loopback, 7777),
        Log = new Journal(Console.Out).Tell,
        Warn = new Journal(Console.Out).Tell, // a separate one, so that no warning is dropped however much is logged
    };
    for (var i = 0; i < words.Length; i++)
    {
        // After the last word the value is empty, which none of the options that need one accept.
        var value = i + 1 < words.Length ? words[i + 1] : "";
        switch (words[i])
        {
            // Takes no value, so continue skips the extra step at the end of the loop that the
            // other options need.
            case "--lan": options = options with { Encrypted = true }; continue;
            case "--port" when ushort.TryParse(value, out var port): options = options with { Door = new(IPAddress.Loopback, port) }; break;
            case "--data" when value != "": options = options with { Data = value }; break;
            // Only the distance from the present is kept: a time one hour ahead gives a shift of
            // one hour.
            case "--clock" when DateTime.TryParse(value, CultureInfo.InvariantCulture, out var clock): options = options with { Clock = new ShiftedTime(clock - DateTime.Now) }; break;
            default: return null;
        }
        i++;
    }
    // Decided after the loop, so that --port keeps its number whether it stands before or after
    // --lan.
    return options.Encrypted ? options with { Door = new(IPAddress.Any, options.Door.Port) } : options;
}

// The addresses at which other machines in the network reach this one.
static IEnumerable<string> Hosts() =>
    from network in NetworkInterface.GetAllNetworkInterfaces()
    where network.OperationalStatus == OperationalStatus.Up && network.NetworkInterfaceType != NetworkInterfaceType.Loopback
    from address in network.GetIPProperties().UnicastAddresses
    where address.Address.AddressFamily == AddressFamily.InterNetwork
    select address.Address.ToString();
