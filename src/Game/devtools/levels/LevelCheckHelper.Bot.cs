using Korva.Utilites;

// The bot plays every chosen level many times.
public sealed partial class LevelCheckHelper
{
    readonly Lock lockobj = new();
    readonly List<BotActLevelInfo> bot_act_info = [];
    readonly List<int> check_levels_index = [];
    int last_save_backup;
    volatile int total_count;
    volatile int current_count;
    volatile string bot_act_level = "";
    volatile bool is_thread_stopped;

    /// <summary>Games a level.</summary>
    public int bot_result_count = 100;

    /// <summary>A report is also written every so many levels; 0 for never.</summary>
    public int level_report_backup_count = 3;

    public string GetBotCurFile() => bot_act_level;

    public int GetBotTotalCount() => total_count;

    public int GetBotCurrentCount() => current_count;

    public void StopThread() => is_thread_stopped = true;

    public void ClearBotLevels() => check_levels_index.Clear();

    public void AddBotCheckLevel(int index) => check_levels_index.Add(index);

    /// <summary>Without a choice every level is played.</summary>
    public bool IsBotCheckLevel(string level_name) =>
        check_levels_index.Count == 0 || check_levels_index.Exists(n => LevelFile.GetLevelName(n) == level_name);

    void GetTotalBotLevel() => total_count = bot_result_count * levelsarr.Count(l => IsBotCheckLevel(l.levelname));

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
            entry.diff = diff;
            return BotConfig(coins, data.tarr.Length == 0 ? diff : 0);
        },
        (entry, field) =>
        {
            entry.user_chain_length.Add(field.GetRealChainLength());
            entry.level_up_card_count.Add(field.GetRealUpCardCount());
        },
        CheckChainBotBackup);

    void RunBot(
        Action? onComplete,
        Func<BotActLevelInfo, GameWrapData, GameFieldInfo.Config> configure,
        Action<BotActLevelInfo, GameFieldInfo>? record,
        Action backup)
    {
        StartRun();
        last_save_backup = 0;
        bot_act_info.Clear();
        var field = new GameFieldInfo();
        for (var i = 0; i < levelsarr.Count && !is_thread_stopped; i++)
        {
            if (!TryStartLevel(i, out var entry) || !TryLoadForBot(i, out var data)) continue;

            if (record is not null && LevelFile.GetLevelIndexByName(entry.levelname) is var number) entry.level_type = GetLevelsTotalData(number, data).field_info;
            var config = configure(entry, data);
            while (entry.act_result_deck.Count < bot_result_count && PlayLevel(field, config, data, entry))
            {
                record?.Invoke(entry, field);
                current_count++;
            }

            backup();
        }

        lock (lockobj) onComplete?.Invoke();
    }

    void StartRun()
    {
        GetTotalBotLevel();
        is_thread_stopped = false;
        current_count = 0;
    }

    bool TryStartLevel(int index, out BotActLevelInfo entry)
    {
        entry = new BotActLevelInfo { levelname = levelsarr[index].levelname };
        lock (lockobj)
        {
            if (!IsBotCheckLevel(entry.levelname)) return false;

            bot_act_info.Add(entry);
            bot_act_level = entry.levelname;
            return true;
        }
    }

    bool TryLoadForBot(int index, out GameWrapData data)
    {
        if (LoadData(index, out data)) return true;

        App.Log.Error($"can't load data [{levelsarr[index].levelname}]");
        return false;
    }

    /// <summary>One game to its end; false when a stop cuts it short, and then it doesn't count.</summary>
    bool PlayLevel(GameFieldInfo field, GameFieldInfo.Config config, GameWrapData data, BotActLevelInfo entry)
    {
        var wilds = 0;
        var result = BotGame.Play(field, data, config, () => is_thread_stopped, step => wilds += step == BotResult.card_bomb_wild_click ? 1 : 0);
        entry.field_count = field.GetStartFieldCardCount();
        entry.deck_count = field.GetStartDeckCardCount();
        if (result == BotResult.none) return false;

        if (result == BotResult.tap_count_error)
        {
            entry.error_count++;
            entry.error_count_info.Add($"[{string.Join(',', field.GetFieldCards())}]");
        }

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
        if (IsBackupDue()) SaveBotResultToCsv(0, last_save_backup);
    }

    void CheckChainBotBackup()
    {
        if (IsBackupDue()) SaveBotChainResultToCsv(0, last_save_backup);
    }

    bool IsBackupDue()
    {
        if (level_report_backup_count <= 0 || bot_act_info.Count - last_save_backup < level_report_backup_count) return false;

        last_save_backup = bot_act_info.Count;
        return true;
    }
}
