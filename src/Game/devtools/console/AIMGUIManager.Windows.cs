/*
 * Fills the console with its windows, actions, keys and the panel of figures beside the game.
 * RegisterDeveloperWindows hangs many of the methods below on them as callbacks: some fill a box
 * with rows, others start or change a game. What needs a game goes through WithLevel, which runs
 * it at once or has TryLevel deal a level and WhenDealt wait for it. The panel is apart from that:
 * Update calls RunGamePanel to refresh its figures.
 */
namespace AIMGUI;

/// <summary>What a developer finds in the console.</summary>
public sealed partial class AIMGUIManager
{
    const int MostWins = 2000;

    AIMGUIEditConsole? editor;

    /// <summary>
    /// Each call appends to the lists, so a second one would double the windows, actions and panel.
    /// The order here is the order of the buttons in the main window.
    /// </summary>
    public void RegisterDeveloperWindows()
    {
        editor = AddWindow<AIMGUIEditConsole>();
        AddWindow<AIMGUITableView>().SetParams("Table's View", static window =>
        {
            window.SetServerTable(ReadServerTable(), isLocalCache: !dataMgr.HasServerTables);
            window.OnStartWnd();
        });
        AddWindow<AIMGUIBotConsole>();
        AddWindow<PlayerResourcesBox>();
        AddWindow<WaitsBox>();
        var levels = AddWindow<AIMGUILevelsSelectBox>();
        levels.SetParams("Play level", ListLevels);
        levels.SetIndexLoadAction(TryLevel);
        var progress = AddWindow<AIMGUILocMoveToLevel>();
        progress.SetParams("Progress to level", ListLevels);
        progress.SetIndexLoadAction(WinUpTo);
        AddWindow<AIMGUIDataBox>().SetParams("Replays", ListReplays);
        AddWindow<AIMGUIDataBox>().SetParams("Card edits", ListEdits);
        AddWindow<AIMGUIAssistDataBox>();
        var slots = AddWindow<AIMGUISlotBotBox>();
        slots.SetParams("Slot bot", null);
        slots.SetIndexLoadAction(spins => CountSlotRewards(slots, spins));
        slots.SetResetAction(slots.ClearData);
        AddWindow<AIMGUISlotConfigBox>().SetParams("Slot reels", static box => box.SetConfig(locMgr.GetCurrentLocObj<SlotLocation>()?.config ?? default));
        AddWindow<AIMGUIVibrationTest>().name = "Vibration";
        var advert = AddWindow<AIMGUIAdsWindowInfo>();
        advert.name = "Adverts";
        // The wrapper is given the former Sdk. On its call the window takes the unit and
        // placement, and opens only if a part of the console is open already, so an advert doesn't
        // wake a closed console.
        adsMgr.Sdk = new AnnouncedAds(adsMgr.Sdk, (unit, placement) => (advert.info, advert.enabled) = ($"{unit}, {placement}", IsOpen));
        AddWindow<AIMGUICancelPlayerProgress>().name = "Server configuration";
        key_mgr_wnd = AddWindow<AIMGUICustomDataBox>();
        key_mgr_wnd.SetParams("Keys", OnAIMGUIKeyMgrWnd);

        CreateAction("Level Editor", EditLevel);
        CreateAction("Complete level", CompleteLevel);
        CreateAction("Banners", static () => wndMgr.ShowWndIfNotExists<CrossLinkExample>(WndType.window, out _));
        CreateAction("Finish quests", static () => OnMap(static panel => panel.CompleteQuest()));
        CreateAction("Clear quests", static () => OnMap(static panel => panel.RemoveQuest()));
        CreateAction("Offer cheaper levels", static () => OnMap(static panel => panel.CreateOffer()));
        CreateAction("Redraw stars", static () => OnMap(static panel => panel.OnAIMGUICheckLevelStar()));
        CreateAction("Free card of the day", static () => wndMgr.GetWindowObj<BriefingSeancePlayer>()?.DEBUG());
        CreateAction("Time x2", static () => ChangeTime(2f));
        CreateAction("Time /2", static () => ChangeTime(.5f));

        AddKeys();
        // Has to follow AddKeys: a stored entry is dropped if its action isn't registered yet.
        GetKeyCodeFromConfig();
        CreateGamePanel();
    }

    static void OnMap(Action<MainPanel> deed)
    {
        if (wndMgr.GetWindowObj<MainPanel>() is { Interactive: InteractiveState.start } panel) deed(panel);
    }

    /// <summary>
    /// Switches the window over. Opening closes the other listed windows and the main window; a
    /// window that isn't in_list can't be opened this way.
    /// </summary>
    public void ShowWindow(IAIMGUIWindow? window)
    {
        if (window is null) return;
        if (window.enabled) window.enabled = false;
        else EnableWindowByIndex(windows.IndexOf(window));
    }

    public void HideAll()
    {
        editor?.Hide();
        HideAllWindows();
        HideMainWindow();
        foreach (var container in containers) container.enabled = false;
    }

    /// <summary>On the map a level is dealt first.</summary>
    public void EditLevel()
    {
        HideMainWindow();
        if (editor is { enabled: true }) editor.Hide();
        else WithLevel(() => editor?.Show());
    }

    /// <summary>
    /// If TryLevel turns the request down, because there is neither a game nor the map, then is
    /// never called.
    /// </summary>
    void WithLevel(Action then)
    {
        if (matchMgr.IsGame()) then();
        else TryLevel(dataMgr.GetPlayerLevelInfo().level_num, () =>
        {
            then();
            Enabled = true; // it may have fallen asleep while the cards were dealt
        });
    }

    void TryLevel(int level) => TryLevel(level, null);

    // All levels before it count as won, with what they teach and give. There is no way back.
    static void WinUpTo(int level)
    {
        // Read before the wins are given, as these may move the player on; the location is
        // switched only if the place has changed.
        var place = dataMgr.GetPlayerLoc();
        // One less than the chosen level: 5 passes 4, while 3000 is cut to 2000 and passes 1999.
        Mirelune.Drive.Experience.Give(dataMgr, Math.Min(level, MostWins) - 1);
        if (dataMgr.GetPlayerLoc() != place) locMgr.CreateSwitchToNextStageLocation();
        locMgr.CreateUpdatePlayerWin();
        if (wndMgr.GetWindowObj<MainPanel>() is { HasBody: true } panel) panel.InitStageProgress();
        HideAllWindows();
    }

    // A level that is only tried changes nothing of the player's progress. It is laid on the map's table, so it can't begin in other places.
    void TryLevel(int level, Action? then)
    {
        if (!matchMgr.IsGame() && locMgr.GetCurrentLocObj<MainLocation>() is null) return;
        HideAllWindows();
        if (matchMgr.IsGame()) matchMgr.LoadAndStartGame(level);
        else
        {
            var show = matchMgr.ShowGame();
            (show.starteditonly, show.checklife, show.fast_play_level_num) = (true, false, level);
        }
        if (then is not null) App.Routines.Start(this, WhenDealt(then));
    }

    /// <summary>
    /// Looks again in each frame until the show has ended and a game exists. There is no time
    /// limit.
    /// </summary>
    static System.Collections.IEnumerator WhenDealt(Action then)
    {
        while (matchMgr.IsGameShowInProgress() || !matchMgr.IsGame()) yield return null;
        then();
    }

    static void ListLevels(AIMGUICustomDataBox box)
    {
        box.ClearData();
        box.SetColumns([new("Level", 100f), new("Type", 300f), new("Cards", 300f)]);
        foreach (var row in dataMgr.GetCSVTable<CSVLevelsTotalData>()) box.AddData([new($"{row.id}"), new(row.field_info), new(row.card_info)]);
    }

    // The levels that were tried last; a click lets one be played again.
    void ListReplays(AIMGUIDataBox box)
    {
        // Turns a row back into its slot, as empty slots get no row: with slot 1 empty and slot 2
        // filled, row 0 is slot 2.
        List<int> slots = [];
        box.ClearData();
        box.SetColumns([new("Played", 400f)]);
        box.SetRowAction(row =>
        {
            box.enabled = false;
            WithLevel(() => editor?.Replay(slots[row]));
        });
        for (var slot = 1; slot <= DataMgr.UserActSlots; slot++)
        {
            // A copy for each round: the callbacks would share the loop variable, and one that is
            // called later would read a number already counted on.
            var number = slot;
            dataMgr.GetUserActInfo(slot, text =>
            {
                if (text.EndsWith("[]") || text == "[none]") return; // nothing was saved there, or a level without a name
                slots.Add(number);
                box.AddData([text]);
            });
        }
    }

    // The newest first.
    static void ListEdits(AIMGUIDataBox box)
    {
        box.ClearData();
        box.SetColumns([new("Card", 80f), new("Edit", 140f), new("X", 100f), new("Y", 100f), new("Angle", 100f), new("Layer", 80f)]);
        // Without a game there are no rows. Enumerable.Reverse gives a new sequence and leaves the
        // field's own list in its order.
        foreach (var edit in Enumerable.Reverse(matchMgr.GetFieldInfo()?.GetEditActions() ?? []))
            box.AddData([edit.card_id, edit.act_type, edit.x, edit.y, edit.angle, edit.depth]);
    }

    // The machine follows a table: what it will give is known without a spin.
    static void CountSlotRewards(AIMGUISlotBotBox box, int spins)
    {
        var rows = dataMgr.GetSlotRewardOrder();
        // No rows would mean a remainder by zero, and no spins a share of nothing; the box then
        // keeps what it showed.
        if (rows.Length == 0 || spins <= 0) return;
        var first = Math.Max(dataMgr.GetPlayerSlotInfo().reward_index, 0);
        box.ClearData();
        box.SetColumns([new("Reward", 200f), new("Times", 100f), new("Share", 100f)]);
        // The table starts again after its last row: with 3 rows, a first index of 2 and 4 spins,
        // rows 2, 0, 1 and 2 are counted. If only row 2 holds its reward, that one comes to 2
        // times and 50.0 %.
        foreach (var reward in Enumerable.Range(first, spins).CountBy(spin => rows[spin % rows.Length].xbet1).OrderByDescending(static reward => reward.Value))
            box.AddData([new($"{reward.Key}"), new($"{reward.Value}"), new($"{100f * reward.Value / spins:0.0} %")]);
    }

    static CSVMain[]? ReadServerTable()
    {
        if (!File.Exists(SavePath.MainTable)) return null;
        var sync = new SyncData();
        try
        {
            // LocalSaveData opens the file's text, which is then read as JSON; its mval holds the
            // table as base64. Damage that shows as one of the exceptions below gives null, like a
            // missing file.
            sync.FromJson(LocalSaveData.Open(File.ReadAllText(SavePath.MainTable)));
            return CSVUtillity.GetCSVArray<CSVMain>(sync.mval.DecodeFromBase64());
        }
        catch (Exception damage) when (damage is IOException or FormatException or InvalidDataException)
        {
            App.Log.Error($"The server's tables can't be read: {damage.Message}");
            return null;
        }
    }

    // ---- the panel beside the game ----

    void CreateGamePanel()
    {
        // GetAssistentConteiner finds the panel by this very name, so both have to change
        // together. A note's index is also its row in the panel.
        var panel = CreateContainer("Assistent Info"); // sic
        for (var i = 0; i < notes.Length; i++) panel.Add(i, notes[i].Name);
    }

    static readonly (string Name, Func<int> Value)[] notes =
    [
        ("place", static () => dataMgr.GetPlayerLoc()),
        ("levels won", static () => dataMgr.GetPlayerWin()),
        ("level", static () => matchMgr.GetGameStart()?.play_level_num ?? 0),
        ("cards on the table", static () => matchMgr.GetFieldInfo()?.GetFieldCardCount() ?? 0),
        ("cards in the stock", static () => matchMgr.GetFieldInfo()?.GetDeckCardCount() ?? 0),
        ("stars", static () => matchMgr.GetFieldInfo()?.GetUserStarCount() ?? 0),
    ];

    void RunGamePanel()
    {
        // The figures are read only while the panel is switched on.
        if (GetAssistentConteiner() is not AIMGUIContainer { enabled: true } panel) return;
        for (var i = 0; i < notes.Length; i++) panel.UpdateVal(i, notes[i].Value());
    }
}
