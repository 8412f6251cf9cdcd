/// <summary>What both location tools share: a field of their own, and the bot that plays a level on it to its end.</summary>
public abstract class LocationBot
{
    protected const string Regular = LocationTables.Regular;
    protected const string Tutorial = nameof(GameFieldModifier.tutorial);

    protected readonly GameFieldInfo fieldInfo = new();
    protected readonly System.Diagnostics.Stopwatch watchTime = new(); // counts on from job to job
    protected volatile bool isThreadStopped;

    readonly string levels;
    readonly string reports;

    protected LocationBot(string content, string reports)
    {
        levels = $"{content}/Levels";
        this.reports = reports;
    }

    /// <summary>The games of the last job, and those in which the player had to buy cards.</summary>
    public int Games { get; private set; }
    public int StuckGames { get; private set; }

    public void StopThread() => isThreadStopped = true;

    protected void StartJob()
    {
        isThreadStopped = false;
        Games = StuckGames = 0;
        watchTime.Start();
    }

    protected bool LoadData(int levelNum, out GameWrapData data)
    {
        var path = $"{levels}/{LevelFile.GetLevelName(levelNum)}.json";
        if (LevelFile.TryRead(path, out data, out var error)) return true;

        App.Log.Error($"can't parse data path [{path}] error={error}");
        return false;
    }

    /// <summary>False when the bot got stuck.</summary>
    protected bool PlayLevel(GameWrapData data, GameFieldInfo.Config config, int levelNum)
    {
        var result = BotGame.Play(fieldInfo, data, config, () => isThreadStopped);
        Games++;
        if (fieldInfo.GetUserExtraUseCount() > 0) StuckGames++;
        if (result != BotResult.tap_count_error) return true;

        App.Log.Error($"tap error level id: {levelNum}");
        return false;
    }

    /// <summary>The switches of the first three levels are fixed; every other level takes its values from the record.</summary>
    protected static GameFieldInfo.Config LevelConfig(LevelInfo level)
    {
        var lesson = level.level_num <= 3;
        var config = new GameFieldInfo.Config
        {
            coins_modifier = level.coins_card_modifier,
            coins_level_reward = level.reward_level,
            coins_combo_jackpot_gold = level.coins_jackpot_1,
            coins_jackpot_1 = level.coins_jackpot_1,
            coins_jackpot_2 = level.coins_jackpot_2,
            coins_jackpot_3 = level.coins_jackpot_3,
            perk_proportion_arr = [],
            combo_enabled = true,
            wild_enabled = !lesson,
            undo_enabled = level.level_num > 2,
            extra_enabled = !lesson,
            undo_tips_enabled = !lesson,
            undo_tips_enabled_infinity = level.level_num == 3,
            total_level_extra = level.extra_count,
            fuu = level.fuu,
            bot_no_editor_view = true,
            combo_len = level.level_num < 3 ? [] : level.level_num == 3 ? MatchMgr.GetComboInfo([4, 5]) : level.combo_len,
        };
        if (lesson) return config;

        config.jackpot_size = level.jackpot_size;
        config.coins_count = level.coins_count;
        config.wild_count = level.wild_count;
        config.plus_count = level.plus_count;
        config.star_limit = level.star_limit;
        config.level_plan = level.level_plan;
        return config;
    }

    protected void SaveReport(string name, string header, IEnumerable<string> lines)
    {
        var path = $"{reports}/Bot/{name}";
        FileUtility.CreatePath($"{reports}/Bot");
        FileUtility.SaveStrToFile(path, string.Join("\r\n", [watchTime.Elapsed.ToString(), header, .. lines]));
        App.Log.Trace($"save bot file to: {path}");
    }
}
