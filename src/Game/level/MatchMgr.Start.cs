/*
 * Carries a level from request to built field. ShowGame and ShowTLEGame put a ShowGameComponent
 * into the world; a Prepare method then makes the GameComponent with its seed, config and row, and
 * asks dataMgr for the level's file. When the data arrives, the callback checks that its record is
 * still the running one, and OnColmpleteLoadCallback builds the field and moves the request to its
 * next state. The seed and config have to be on the record before the field is created.
 */
namespace Korva.Utilites;

/// <summary>How a level begins: it is requested and prepared from its file, and the field is built.</summary>
public sealed partial class MatchMgr
{
    /// <summary>Asks for the player's next level. The caller sets the bet and the rest on the request.</summary>
    public ShowGameComponent ShowGame() => Show(GameType.game);

    /// <summary>Asks for the event's next level.</summary>
    public ShowGameComponent ShowTLEGame() => Show(GameType.tle);

    /// <summary>
    /// Show calls this before it sets its own type, because GameType.game is written here whatever
    /// was asked for. For the same reason a caller's bet and costs must be set afterwards, or they
    /// are overwritten.
    /// </summary>
    public static void InitShowGameComponent(ShowGameComponent show)
    {
        show.showtype = GameType.game;
        show.state = ShowGameState.checkhappy;
        show.curTime = 0f;
        show.nolevelstart = show.starteditonly = show.is_xbt_tutor = show.piggy_bank_enable = show.is_dealing = false;
        show.coins_spent = show.used_free = show.fast_play_level_num = 0;
        show.show_game_back = show.checklife = true;
        show.play_level_xbt = 1;
        show.game_level_num = -1;
    }

    public void SetShowGameState(ShowGameState state)
    {
        // The time goes back to 0 together with the state, so each state counts its own time.
        // Without a request nothing happens.
        if (showFilter.First is { } show) (show.state, show.curTime) = (state, 0f);
    }

    /// <summary>Makes the record of the player's next level and begins to read its file.</summary>
    /// <returns>The level's row; an empty one while another level runs.</returns>
    public LevelInfo PrepareGame(int levelXbt, bool isPiggiBank, int coinsSpent, int usedFree)
    {
        // Only a GameComponent blocks the start. A waiting ShowGameComponent doesn't, since a
        // level is prepared while its request is still there.
        if (IsGame())
        {
            CDebug.Log("JOURNAL: Prepare Game _startFilter exists!!!!");
            return new();
        }
        world.New<InitGameFieldComponent>();
        var row = dataMgr.GetPlayerLevelInfo();
        CDebug.Log($"extra problem: PrepareGame extra_count={row.extra_count}, fuu={row.fuu}");
        var game = CreateGameCmp(levelXbt, isPiggiBank, row);
        (game.coins_spent, game.used_free) = (coinsSpent, usedFree);
        // The costs are on the record before the file is asked for, so they are there however soon
        // the callback runs.
        dataMgr.StartLoadJsonTable<GameWrapData>(GetLevelPath(row.level_num), data => OnLevelData(game, row.level_num, data));
        return row;
    }

    /// <summary>
    /// Differs from PrepareGame in that the bet is fixed at 1, and there is neither a piggy bank
    /// nor a tutorial field. A file that can't be read is replaced by a reserve level here too.
    /// </summary>
    public LevelInfo PrepareTLEGame(int coinsSpent, int usedFree)
    {
        if (IsGame())
        {
            CDebug.Log("JOURNAL: Prepare Game _startFilter exists!!!!");
            return new();
        }
        world.New<InitGameFieldComponent>();
        var row = dataMgr.GetTLELevelInfo();
        var game = CreateTLEGameCmp(row);
        (game.coins_spent, game.used_free) = (coinsSpent, usedFree);
        dataMgr.StartLoadJsonTable<GameWrapData>(GetLevelPath(row.level_num), data =>
        {
            // The level may have ended, or another may have begun, while the file was read; its
            // data must not touch the new record.
            if (GetGameStart() != game) return;
            OnColmpleteLoadCallback(ShowGameState.check_dialog, game, data ?? GetReservLevelData());
            isDataComplete = true;
        });
        return row;
    }

    public GameComponent EditorPrepareGame(int playLevelNum, int coinsSpent, int usedFree)
    {
        // A running level is handed back as it is, and the arguments are ignored.
        if (GetGameStart() is { } running) return running;

        world.New<InitGameFieldComponent>();
        // The row is made up here instead of coming from the player's progress. Its
        // level_start_count of 2 becomes the config's start_index in CreateGameCmp.
        var game = CreateGameCmp(0, false, new() { level_num = playLevelNum, level_start_count = 2, combo_len = GetEditDefaultCombo() });
        // LevelBooks looks at this flag: such a level is marked as booked at its end, but pays no
        // coins or prizes and sends no win or loss report.
        game.starteditonly = true;
        game.editorlevel = GetLevelName(playLevelNum);
        (game.play_level_num, game.coins_spent, game.used_free) = (playLevelNum, coinsSpent, usedFree);
        dataMgr.StartLoadJsonTable<GameWrapData>(GetLevelPath(playLevelNum), data =>
        {
            // No reserve level steps in here, so a missing file reaches CreateField as null.
            if (GetGameStart() == game) OnColmpleteLoadCallback(ShowGameState.waitgamepanel, game, data);
        });
        return game;
    }

    /// <summary>The record of the running level; without one, a new and empty one.</summary>
    public GameComponent StartGame()
    {
        if (GetGameStart() is { } running) return running;

        var game = world.New<GameComponent>();
        world.New<InitGameFieldComponent>();
        world.Apply();
        return game;
    }

    /// <summary>Builds the field and lets the start go on.</summary>
    public void OnColmpleteLoadCallback(ShowGameState nextStartState, GameComponent gameStart, GameWrapData? data) // sic
    {
        gameStart.fieldinfo.CreateField(data, FieldMode.play);
        // Replaces the row's extra_count, which CreateGame had put there, with the total of the
        // field as built.
        gameStart.level_total_extra = gameStart.fieldinfo.GetTotalLevelExtra();
        DisableActiveEditorType();
        // Comes last, because the start may go on only when the field is there.
        SetShowGameState(nextStartState);
    }

    /// <summary>Plays another level's file in the running level.</summary>
    public void LoadAndStartGame(int levelNum)
    {
        if (GetGameStart() is not { } game) return;

        // Only the number changes: level_info, the config and the counters stay those of the level
        // that was started.
        game.play_level_num = levelNum;
        dataMgr.StartLoadJsonTable<GameWrapData>(GetLevelPath(levelNum), data =>
        {
            if (GetGameStart() != game) return;
            game.fieldinfo.CreateField(data, FieldMode.play);
            game.fieldinfo.ClearViewTables();
            game.fieldinfo.UpdateViewTables();
            StartField();
            DisableActiveEditorType();
            wndMgr.GetWindowObj<GameConsole>()?.EditorGameRestart();
        });
    }

    public static string GetLevelPath(int levelNum) => "Levels/" + GetLevelName(levelNum);

    public static string GetLevelName(int number) => LevelFile.GetLevelName(number);

    public static int GetLevelIndexByName(string filename) => LevelFile.GetLevelIndexByName(filename);

    public static GameWrapData GetReservLevelData() => BuiltInLevels.GetReserve(App.Random);

    /// <summary>
    /// Numbers other than 1 and 2 give an empty object, not null, so a null check doesn't catch
    /// them.
    /// </summary>
    public static GameWrapData GetReservLevelDataTutor(int levelNum) => levelNum is 1 or 2 ? BuiltInLevels.GetTutorial(levelNum) : new();

    void OnLevelData(GameComponent game, int levelNum, GameWrapData? data)
    {
        // the start was called off meanwhile
        if (GetGameStart() != game) return;

        var logic = dataMgr.GetTutorialLogic();
        var level = dataMgr.GetPlayerWinLevel();
        // The first two lessons are played on built-in fields, and the file just read is dropped.
        // As this comes before the null check, a missing file does no harm there.
        if (logic == 0 && level == 1) data = GetReservLevelDataTutor(1);
        else if (logic == 1 && level == 2)
        {
            dataMgr.SetDialogComplete(2);
            data = GetReservLevelDataTutor(2);
        }
        if (data is null)
        {
            App.Log.Error($"get data from reserv: result level_num={levelNum}, path={GetLevelPath(levelNum)}");
            App.Log.Error("RESERVE");
            data = GetReservLevelData();
        }
        OnColmpleteLoadCallback(ShowGameState.check_dialog, game, data);
        isDataComplete = true;
    }

    ShowGameComponent Show(GameType type)
    {
        var show = world.New<ShowGameComponent>();
        InitShowGameComponent(show);
        show.showtype = type;
        world.Apply();
        return show;
    }

    GameComponent CreateGameCmp(int levelXbt, bool isPiggiBank, LevelInfo row)
    {
        var config = GetGameConfig(row);
        config.is_piggy_bank = isPiggiBank;
        config.start_index = row.level_start_count;
        var game = CreateGame(GameType.game, levelXbt, row, config);
        // Noted at the start of the level; GivePrizes adds to the player's piggy bank only after a
        // win.
        game.piggibank_coins = dataMgr.GetPlayerPiggiBankCoins();
        CDebug.Log($"wipe piggui problem: is_piggi_bank={isPiggiBank}"); // sic
        return game;
    }

    GameComponent CreateTLEGameCmp(LevelInfo row) => CreateGame(GameType.tle, 1, row, GetTLEGameConfig(row));

    GameComponent CreateGame(GameType type, int bet, LevelInfo row, GameFieldInfo.Config config)
    {
        var game = world.New<GameComponent>();
        // CreateField runs later, in the load callback, so the seed and the config below are in
        // place by then.
        game.fieldinfo.SetSeed((uint)App.Random.Next());
        game.fieldinfo.CountQuest = dailyQuestMgr.SetDailyQuest;
        game.showtype = type;
        (game.play_level_num, game.play_level_xbt, game.level_total_extra) = (row.level_num, bet, row.extra_count);
        game.fieldinfo.SetConfig(config);
        game.level_info = row;
        world.Apply();
        return game;
    }
}
