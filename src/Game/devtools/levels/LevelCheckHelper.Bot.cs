// The bot plays every chosen level many times.
public sealed partial class LevelCheckHelper
{
    /// <summary>
    /// Guards adding an entry together with the name of the current level, and is held while the
    /// completion callback runs.
    /// </summary>
    readonly Lock lockObj = new();
    readonly List<BotActLevelInfo> botActInfo = [];
    readonly List<int> checkLevelsIndex = [];
    /// <summary>
    /// The number of entries in botActInfo when the last report was written.
    /// </summary>
    int lastSaveBackup;
    /// <summary>
    /// The volatile fields let another thread follow the progress and ask for a stop during a run.
    /// </summary>
    volatile int totalCount;
    volatile int currentCount;
    volatile string botActLevel = "";
    volatile bool isThreadStopped;

    /// <summary>Games a level.</summary>
    public int bot_result_count = 100;

    /// <summary>A report is also written every so many levels; 0 for never.</summary>
    public int level_report_backup_count = 3;

    public string GetBotCurFile() => botActLevel;

    public int GetBotTotalCount() => totalCount;

    public int GetBotCurrentCount() => currentCount;

    public void StopThread() => isThreadStopped = true;

    /// <summary>
    /// With the list empty, the next run plays every level.
    /// </summary>
    public void ClearBotLevels() => checkLevelsIndex.Clear();

    /// <summary>
    /// The number is turned into a name by LevelFile and compared as such; it is not a position in
    /// levelsArr.
    /// </summary>
    public void AddBotCheckLevel(int index) => checkLevelsIndex.Add(index);

    /// <summary>Without a choice every level is played.</summary>
    public bool IsBotCheckLevel(string levelName) =>
        checkLevelsIndex.Count == 0 || checkLevelsIndex.Exists(n => LevelFile.GetLevelName(n) == levelName);

    /// <summary>
    /// Chosen levels that later fail to load are included, so the current count can end below this
    /// total.
    /// </summary>
    void GetTotalBotLevel() => totalCount = bot_result_count * levelsArr.Count(l => IsBotCheckLevel(l.levelname));

    static GameFieldInfo.Config BotConfig(int extras, int diff = 0)
    {
        var config = BotGame.PlainConfig;
        config.total_level_extra = extras;
        config.diff = diff;
        return config;
    }

    /// <summary>Counts the cards that the bot needs for each level.</summary>
    public void StartBotActThread(Action? onComplete, int coins) => RunBot(onComplete, (_, _) => BotConfig(coins), null, CheckBotBackup);

    /// <summary>Notes the runs and the opened cards, too. The field makes its stock by a share of the field cards.</summary>
    public void StartBotChainActThread(Action? onComplete, int diff, int coins) => RunBot(
        onComplete,
        (entry, data) =>
        {
            // The report entry keeps diff in any case, but the config gets it only when data.tarr
            // is empty.
            entry.diff = diff;
            return BotConfig(coins, data.tarr.Length == 0 ? diff : 0);
        },
        (entry, field) =>
        {
            // Called once after each counted game, so these lists stay in step with the act_result
            // lists.
            entry.user_chain_length.Add(field.GetRealChainLength());
            entry.level_up_card_count.Add(field.GetRealUpCardCount());
        },
        CheckChainBotBackup);

    /// <summary>
    /// Plays the chosen levels in turn on the calling thread and returns when they are done or
    /// stopped. configure runs once for each loaded level, record after each counted game and
    /// backup after each level played.
    /// </summary>
    void RunBot(
        Action? onComplete,
        Func<BotActLevelInfo, GameWrapData, GameFieldInfo.Config> configure,
        Action<BotActLevelInfo, GameFieldInfo>? record,
        Action backup)
    {
        StartRun();
        lastSaveBackup = 0;
        botActInfo.Clear();
        var field = new GameFieldInfo();
        for (var i = 0; i < levelsArr.Count && !isThreadStopped; i++)
        {
            // The entry is added before loading, so a level that can't be loaded stays in the
            // results without games.
            if (!TryStartLevel(i, out var entry) || !TryLoadForBot(i, out var data)) continue;

            if (record is not null && LevelFile.GetLevelIndexByName(entry.levelname) is var number) entry.level_type = GetLevelsTotalData(number, data).field_info;
            var config = configure(entry, data);
            // The deck list grows by one for each counted game and so serves as the game counter;
            // a stop ends the loop early.
            while (entry.act_result_deck.Count < bot_result_count && PlayLevel(field, config, data, entry))
            {
                record?.Invoke(entry, field);
                currentCount++;
            }

            backup();
        }

        // Also runs after a stop, so the callback can't take a full set of games for granted.
        lock (lockObj) onComplete?.Invoke();
    }

    void StartRun()
    {
        GetTotalBotLevel();
        // Clears an earlier stop, so StopThread only affects a run that has already started.
        isThreadStopped = false;
        currentCount = 0;
    }

    bool TryStartLevel(int index, out BotActLevelInfo entry)
    {
        entry = new BotActLevelInfo { levelname = levelsArr[index].levelname };
        lock (lockObj)
        {
            if (!IsBotCheckLevel(entry.levelname)) return false;

            botActInfo.Add(entry);
            botActLevel = entry.levelname;
            return true;
        }
    }

    bool TryLoadForBot(int index, out GameWrapData data)
    {
        if (LoadData(index, out data)) return true;

        App.Log.Error($"can't load data [{levelsArr[index].levelname}]");
        return false;
    }

    /// <summary>One game to its end; false when a stop cuts it short, and then it doesn't count.</summary>
    bool PlayLevel(GameFieldInfo field, GameFieldInfo.Config config, GameWrapData data, BotActLevelInfo entry)
    {
        var wilds = 0;
        var result = BotGame.Play(field, data, config, () => isThreadStopped, step => wilds += step == BotResult.card_bomb_wild_click ? 1 : 0);
        // Set before the stop test, so even a level stopped in its first game has its card counts.
        entry.field_count = field.GetStartFieldCardCount();
        entry.deck_count = field.GetStartDeckCardCount();
        if (result == BotResult.none) return false;

        if (result == BotResult.tap_count_error)
        {
            entry.error_count++;
            // Notes the ids of the cards left on the field; the game still counts below.
            entry.error_count_info.Add($"[{string.Join(',', field.GetFieldCards())}]");
        }

        // Each list gets one value a game, so equal positions in them belong to the same game.
        entry.act_result_deck.Add(field.GetUsedDeckCardCount());
        entry.act_result_star.Add(field.GetUserStarCount());
        entry.act_result_combo_card.Add(field.GetBotComboCardCount());
        entry.act_result_combo_wild_card.Add(field.GetBotComboWildCardCount());
        entry.act_result_field_card.Add(field.GetBotFiledCardCount());
        entry.act_result_field_wild_card.Add(field.GetBotFiledWildCardCount());
        entry.act_result_wild.Add(wilds);
        return true;
    }

    void CheckBotBackup()
    {
        // IsBackupDue has already moved lastSaveBackup to the current number of entries when it is
        // passed on here.
        if (IsBackupDue()) SaveBotResultToCsv(0, lastSaveBackup);
    }

    void CheckChainBotBackup()
    {
        if (IsBackupDue()) SaveBotChainResultToCsv(0, lastSaveBackup);
    }

    bool IsBackupDue()
    {
        // Compares a difference instead of testing for multiples, as levels that fail to load add
        // entries without coming here. With a step of 3 and the third level failing, the report
        // follows after the fourth.
        if (level_report_backup_count <= 0 || botActInfo.Count - lastSaveBackup < level_report_backup_count) return false;

        lastSaveBackup = botActInfo.Count;
        return true;
    }
}
