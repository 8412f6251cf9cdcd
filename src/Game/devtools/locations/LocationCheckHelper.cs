/// <summary>
/// Measures the economy of the whole map: one simulated player goes from place to place, and the bot plays each level
/// for him several times. Its averages are what the player earns, and stars buy the pieces of the place's tarot card.
/// A job runs on the calling thread; another thread may watch its progress and stop it.
/// </summary>
public sealed partial class LocationCheckHelper : LocationBot
{
    public struct PlayerData
    {
        public int play_location, play_level_index, play_level_cycle;
        public int taro_count; // opened pieces of the place's card
        public int extra_index; // started levels
        public double coins, stars;
    }

    readonly string tables;
    CSVConstData[] csvconst = [];
    CSVStageLevelData[] csvlevels = [];
    CSVTarotData[] csvtarot = [];
    LocationTables? job_tables;
    LocationTables config_data => job_tables ??= new LocationTables(tables);

    PlayerData player_data;
    int thread_iteration_count;
    volatile int cur_iteration_count;
    volatile int total_thread_count;
    double cur_thread_count;

    public LocationCheckHelper() : this(App.Files.Content, App.Files.Save) { }

    public LocationCheckHelper(string content, string reports) : base(content, reports) => tables = $"{content}/Tables";

    public int GetTotalThreadCount() => total_thread_count;

    public int GetCurrentThreadCount() => (int)Volatile.Read(ref cur_thread_count);

    public int GetCurrentIteration() => cur_iteration_count;

    /// <param name="thread_iteration_count">Games a level.</param>
    public void StartBotThread(int thread_iteration_count, Action? onComplete)
    {
        this.thread_iteration_count = Math.Max(1, thread_iteration_count);
        StartJob();
        PrepareConfigData();
        InitPlayData();
        total_thread_count = Enumerable.Range(0, csvlevels.Length).Sum(GetLocationStarCount);
        for (var i = 0; i < csvlevels.Length && PlayLocation(); i++) { }
        watch_time.Stop();
        SaveReportResult();
        onComplete?.Invoke();
    }

    void PrepareConfigData()
    {
        job_tables = null; // they may have changed since the last job
        csvconst = config_data.Read<CSVConstData>("Tables/Const");
        csvlevels = config_data.Read<CSVStageLevelData>("Tables/Stage/_Levels");
        csvtarot = config_data.Read<CSVTarotData>("Tables/TarotInfo");
    }

    void InitPlayData()
    {
        level_turns.Clear();
        level_tips.Clear();
        result.Clear();
        player_data = default;
        plans = null;
        Volatile.Write(ref cur_thread_count, 0);
    }

    /// <summary>Plays levels until the place's tarot card is complete; false ends the job.</summary>
    bool PlayLocation()
    {
        var pieces = GetLocationTarotCount(player_data.play_location);
        while (player_data.taro_count < pieces)
        {
            if (GetPlayerLevelNumber() is not { } level || !LoadData(level.level_num, out var data)) return false;

            if (level.change_level_type_index) AddPlayerLevelTypeIndex(level.level_num);
            OnWin(level, PlayLevels(level, data));
            if (is_thread_stopped) return false;
        }

        player_data.taro_count = Math.Max(0, player_data.taro_count - pieces);
        player_data.play_level_index = player_data.play_level_cycle = 0;
        player_data.play_location++;
        return true;
    }

    Outcome PlayLevels(Korva.Utilites.LevelInfo level, GameWrapData data)
    {
        var sum = new Outcome();
        var games = 0;
        do
        {
            cur_iteration_count = ++games;
            PlayLevel(data, GetGameConfig(level), level.level_num);
            int extras = fieldinfo.GetUserExtraUseCount(), wilds = fieldinfo.GetUserWildUseCount();
            sum.Coins += fieldinfo.GetUserCoinsCount();
            sum.Stars += fieldinfo.GetUserStarCount();
            sum.DeckCoins += fieldinfo.GetUserEndDeckCoins();
            sum.DeckCards += fieldinfo.GetUserEndDeckCard();
            sum.Extras += extras;
            sum.ExtraCoins += GetExtraCost(extras);
            sum.Wilds += wilds;
            sum.WildCoins += GetWildCost(wilds);
            sum.SameCards += fieldinfo.GetSameCardCount() is { Length: > 0 } same ? same.Average() : 0;
        }
        while (games < thread_iteration_count && !is_thread_stopped);

        return sum.Over(games);
    }
}
