using static AIMGUI.KeyAction;

namespace AIMGUI;

/// <summary>What a developer finds in the console, with its keys.</summary>
public sealed partial class AIMGUIManager
{
    const int MostWins = 2000;
    const float Fastest = 8f, Slowest = .125f;

    readonly Dictionary<KeyAction, Action> deeds = [];
    AIMGUIEditConsole? editor;

    public void RegisterDeveloperWindows()
    {
        editor = AddWindow<AIMGUIEditConsole>();
        AddWindow<AIMGUITableView>().SetParams("Table's View", static window =>
        {
            window.SetServerTable(ReadServerTable(), is_local_cashe: true);
            window.OnStartWnd();
        });
        AddWindow<AIMGUIBotConsole>();
        AddWindow<PlayerResourcesBox>();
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
        adsMgr.Sdk = new AnnouncedAds(adsMgr.Sdk, (unit, placement) => (advert.info, advert.enabled) = ($"{unit}, {placement}", IsOpen));
        AddWindow<AIMGUICancelPlayerProgress>().name = "Server configuration";
        key_mgr_wnd = AddWindow<AIMGUICustomDataBox>();
        key_mgr_wnd.SetParams("Keys", OnAIMGUIKeyMgrWnd);

        CreateAction("Level Editor", EditLevel);
        CreateAction("Complete level", CompleteLevel);
        CreateAction("Banners", static () => wndMgr.ShowWndIfNotExists<CrossLinkExample>(WndType.window, out _));
        CreateAction("Time x2", static () => ChangeTime(2f));
        CreateAction("Time /2", static () => ChangeTime(.5f));

        AddKeys();
        GetKeyCodeFromConfig();
        CreateGamePanel();
    }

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
        Mirelune.Drive.Experience.Give(dataMgr, Math.Min(level, MostWins) - 1);
        locMgr.CreateUpdatePlayerWin();
        if (wndMgr.GetWindowObj<MainPanel>() is { HasBody: true } panel) panel.InitStageProgress();
        HideAllWindows();
    }

    // A level that is only tried changes nothing of the player's progress.
    void TryLevel(int level, Action? then)
    {
        HideAllWindows();
        if (matchMgr.IsGame()) matchMgr.LoadAndStartGame(level);
        else
        {
            var show = matchMgr.ShowGame();
            (show.starteditonly, show.checklife, show.fast_play_level_num) = (true, false, level);
        }
        if (then is not null) App.Routines.Start(this, WhenDealt(then));
    }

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
        foreach (var edit in Enumerable.Reverse(matchMgr.GetFieldInfo()?.GetEditActions() ?? []))
            box.AddData([edit.card_id, edit.act_type, edit.x, edit.y, edit.angle, edit.depth]);
    }

    // The machine follows a table: what it will give is known without a spin.
    static void CountSlotRewards(AIMGUISlotBotBox box, int spins)
    {
        var rows = dataMgr.GetSlotRewardOrder();
        if (rows.Length == 0 || spins <= 0) return;
        var first = Math.Max(dataMgr.GetPlayerSlotInfo().reward_index, 0);
        box.ClearData();
        box.SetColumns([new("Reward", 200f), new("Times", 100f), new("Share", 100f)]);
        foreach (var reward in Enumerable.Range(first, spins).CountBy(spin => rows[spin % rows.Length].xbet1).OrderByDescending(static reward => reward.Value))
            box.AddData([new($"{reward.Key}"), new($"{reward.Value}"), new($"{100f * reward.Value / spins:0.0} %")]);
    }

    static CSVMain[]? ReadServerTable()
    {
        if (!File.Exists(SavePath.MainTable)) return null;
        var sync = new SyncData();
        try
        {
            sync.FromJson(LocalSaveData.Open(File.ReadAllText(SavePath.MainTable)));
            return CSVUtillity.GetCSVArray<CSVMain>(sync.mval.DecodeFromBase64());
        }
        catch (Exception damage) when (damage is IOException or FormatException or InvalidDataException)
        {
            App.Log.Error($"The server's tables can't be read: {damage.Message}");
            return null;
        }
    }

    static void CompleteLevel() => matchMgr.GetFieldInfo()?.SetEditLevelComplete();

    static void ChangeTime(float by) => App.Clock.Scale = Math.Clamp(App.Clock.Scale * by, Slowest, Fastest);

    void AddKeys()
    {
        Edit(editor_undo, "Undo an edit", Key.Control, Key.Z, static field => field.EditorUndo());
        Edit(editor_redo, "Redo an edit", Key.Control, Key.Z, static field => field.EditorRedo(), Key.Shift);
        Edit(editor_copy_selected, "Copy what is chosen", Key.Control, Key.C, static field => field.CopySelectedLocal());
        Edit(editor_del_selected, "Delete what is chosen", 0, Key.Delete, static field => field.RemoveSelectedCards());
        Edit(card_depth_up, "A layer up", 0, Key.PageUp, static field => field.SetCardDepthUp());
        Edit(card_depth_down, "A layer down", 0, Key.PageDown, static field => field.SetCardDepthDown());
        Edit(card_depth_change, "Outlines over all cards", 0, Key.Tab, static field => field.SetSelectedDepthChange());
        Add(card_descretness_up, "A step up", 0, Key.Up, static () => EditorTouches.Nudge(0f, 1f));
        Add(card_descretness_down, "A step down", 0, Key.Down, static () => EditorTouches.Nudge(0f, -1f));
        Add(card_descretness_left, "A step to the left", 0, Key.Left, static () => EditorTouches.Nudge(-1f, 0f));
        Add(card_descretness_rigth, "A step to the right", 0, Key.Right, static () => EditorTouches.Nudge(1f, 0f));

        Modify(cardmod_none, Key.D0, CardModifier.none);
        Modify(cardmod_ice, Key.D1, CardModifier.ice);
        Modify(cardmod_coins, Key.D2, CardModifier.coins);
        Modify(cardmod_card_up, Key.D3, CardModifier.c_up);
        Modify(cardmod_card_down, Key.D4, CardModifier.c_down);
        Modify(cardmod_color_ice, Key.D5, CardModifier.color_ice);
        Modify(cardmod_color_ice_black, Key.D6, CardModifier.color_ice_black);
        Modify(cardmod_color_ice_red, Key.D7, CardModifier.color_ice_red);
        Modify(cardmod_bomb9, Key.D8, CardModifier.bomb_9);
        Modify(card_curtain, Key.D9, CardModifier.curtain);
        Make(card_rabbit, Key.S, CardType.sun);
        Make(card_carrot, Key.M, CardType.moon);
        Make(card_suit, Key.U, CardType.suit);
        Make(card_plus_2, Key.Equals, CardType.plus_2);
        Make(card_plus_3, Key.Minus, CardType.plus_3);

        Add(editor_screenshot, "Picture of the level", Key.Control, Key.P, () => editor?.TakePicture());
        Add(editor_level_next, "Next level", Key.Control, Key.Right, () => editor?.LoadLevelNext());
        Add(editor_level_prev, "Previous level", Key.Control, Key.Left, () => editor?.LoadLevelPrevious());
        Add(game_undo, "Undo a move", Key.Control, Key.Backspace, static () => matchMgr.GetFieldInfo()?.CardPlayUndo());
        Add(game_level_complete, "Complete the level", Key.Control, Key.W, CompleteLevel);
        Add(time_scale_up, "Time x2", Key.Control, Key.Equals, static () => ChangeTime(2f));
        Add(time_scale_down, "Time /2", Key.Control, Key.Minus, static () => ChangeTime(.5f));

        void Modify(KeyAction action, Key key, CardModifier modifier) =>
            Add(action, $"Lay {modifier} on the card", Key.Alt, key, () => EditorTouches.SetEditorCardMod(modifier));

        void Make(KeyAction action, Key key, CardType type) =>
            Add(action, $"Make the card a {type}", Key.Alt, key, () => EditorTouches.SetEditorCardType(type));

        void Edit(KeyAction action, string label, Key held, Key down, Action<GameFieldInfo> edit, Key alsoHeld = 0) =>
            Add(action, label, held, down, () => EditorTouches.WithField(edit), alsoHeld);

        void Add(KeyAction action, string label, Key held, Key down, Action deed, Key alsoHeld = 0)
        {
            AddKeyCodeInfo(action, label, held, alsoHeld, down);
            deeds[action] = deed;
        }
    }

    void RunKeys()
    {
        foreach (var (action, deed) in deeds)
        {
            if (!GetActKeyCodeAndClear(action)) continue;
            deed();
            return;
        }
    }

    // ---- the panel beside the game ----

    void CreateGamePanel()
    {
        var panel = CreateContainer("Assistent Info"); // sic: given name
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
        if (GetAssistentConteiner() is not AIMGUIContainer { enabled: true } panel) return;
        for (var i = 0; i < notes.Length; i++) panel.UpdateVal(i, notes[i].Value());
    }
}
