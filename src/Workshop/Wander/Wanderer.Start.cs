using Korva.Utilites;
using Mirelune.Drive;
using Mirelune.Services;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>Beginnings and ends of the game, on one or the other of two devices with the same player.</summary>
sealed partial class Wanderer
{
    const string FirstDevice = "a";
    const string PlaceFiles = "Bundles";
    const float StartSeconds = 60f;

    static readonly TimeSpan grace = TimeSpan.FromSeconds(10); // other threads get enough time, so that a busy machine changes nothing
    static readonly Uri nowhere = new("http://127.0.0.1:9/");

    StartOptions stage = new();
    LocalServices? world;
    string device = FirstDevice;
    bool isAlone = true; // with two devices the player may choose the progress of either

    void Begin(string[] options)
    {
        (stage, var game, var isOnline, _) = Drive.Read(options);
        stage = stage with { Baked = baked };
        Begin(game, isOnline);
        // his earlier wins are added a little later than his data, and would undo whatever he is given before that
        if (Session.Until(() => Game.Screen != "start", StartSeconds) is null && !IsOver) Find("The game never begins.");
    }

    /// <summary>Later places come in files of their own, and nobody may be stuck without them.</summary>
    void SetPlaces(bool areThere)
    {
        var files = Path.Combine(baked, PlaceFiles);
        if (!areThere) Directory.Delete(files);
        else if (!Directory.Exists(files)) Directory.CreateSymbolicLink(files, Path.Combine(Repository.Root, "baked", PlaceFiles));
    }

    /// <summary>A folder that looks like the real one, and that a life can change.</summary>
    static string Link(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var part in Directory.GetDirectories(Path.Combine(Repository.Root, "baked"))) Directory.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(part)), part);
        return folder;
    }

    /// <summary>Ends the game if it still runs, and begins it from what was saved.</summary>
    /// <param name="how">"quit" as a player does, "kill" as a power cut does.</param>
    void BeginAgain(string how, TimeSpan later, bool isOnline, string nextDevice)
    {
        var before = IsOver || !dataMgr.IsDataReady() || Game.Screen != "map" || nextDevice != device ? null : Owned();
        if (before is not null) Purse.Booked = (kind, count) => before[$"{kind}"] += count; // a gift may come in the last frames
        stage = stage with { Clock = App.Clock.Now + later };
        if (how == "quit" && !IsOver && !Session.Quit()) Find("The game does not quit.");
        End();
        Purse.Booked = null;
        isAlone &= nextDevice == device;
        device = nextDevice;
        SetPlaces(true); // at its start the game rightly waits for the place in which the player is
        Begin(new(), isOnline);
        if (before is null || Finding is not null) return;
        var after = Owned();
        foreach (var (kind, count) in before)
            if (after[kind] != count) Find($"After a {how} the player has {after[kind]} {kind}, before it {count}.");
    }

    Dictionary<string, int> Owned() => new(Game.Items ?? new Dictionary<string, int>()) { ["levels won"] = dataMgr.GetPlayerWin() };

    void Begin(GameOptions game, bool isOnline)
    {
        var save = Directory.CreateDirectory(Path.Combine(folder, device)).FullName;
        var player = Path.Combine(save, "preferences.json");
        if (!File.Exists(player)) File.WriteAllText(player, """{"game_service_player":"wanderer"}""");
        App.Log.Sink = Hear;
        session = new(stage with { SaveFolder = save }, () =>
        {
            if (isOnline) world = Drive.World(stage.Seed, Directory.CreateDirectory(Path.Combine(folder, "services")).FullName);
            return GameStart.Begin(game with { Services = world?.Address });
        }) { Grace = grace };
        commands = new(session);
        if (Session.Until(IsDataThere, StartSeconds) is null) Find("The player's data never came.");
        else books.Open();
    }

    /// <summary>It waits for a new player's consent.</summary>
    bool IsDataThere()
    {
        if (!dataMgr.IsDataReady() && IsThere("Loading") && !dataMgr.IsGdprConfirm()) Session.Tap("Loading/ButtonAgree");
        return dataMgr.IsDataReady();
    }

    void End()
    {
        session?.Dispose();
        world?.Dispose();
        world = null;
    }

    /// <summary>The services stay, but cannot be reached.</summary>
    void SetOnline(bool isOnline)
    {
        if (world is not null) ServiceHosts.Embedded = isOnline ? world.Address : nowhere;
    }

    void Hear(LogKind kind, string line)
    {
        if (kind < LogKind.Error) return;
        lock (errors) errors.Add($"{line.ReplaceLineEndings(" ")} (frame {App.Clock.Frame})");
    }

    /// <summary>Gives the player what makes his next minutes hard.</summary>
    void Own(string what, int count)
    {
        switch (what)
        {
            case "piggybank": // so many coins before it is full
                dataMgr.InitPlayerPiggiBank();
                dataMgr.PlayerPiggiBankInfo().coins = Math.Max(dataMgr.GetPlayerPiggiBankMaxCoins() - count, 0);
                break;
            case "rating": dataMgr.SetNoAdsOfferFirstTimeSession(true); break; // the question comes after the next level
            case "late": dataMgr.AddYMError(StoreSettings.ProductId("pack1"), $"late-{count}", dataMgr.GetCurrentUnixTime(), cancelConsume: false); break;
            case "unlearnt": dataMgr.SetCustomTipsNotComplete(count); break;
            case "quests": // all but done
                for (var slot = 1; slot <= 3; slot++)
                    if (dataMgr.GetDailyQuest(slot) && dataMgr.GetDailyQuestCount(slot) > 1) dataMgr.SetDailyQuestCurrentCount(slot, dataMgr.GetDailyQuestCount(slot) - 1);
                break;
            default: dataMgr.SetPlayerItemCount(Enum.Parse<PlayerItemType>(what), count); break;
        }
        dataMgr.SaveData();
        books.Open();
    }
}
