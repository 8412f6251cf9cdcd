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
    CSVConstData[] csvConst = [];
    CSVStageLevelData[] csvLevels = [];
    CSVTarotData[] csvTarot = [];
    LocationTables? jobTables;
    LocationTables ConfigData => jobTables ??= new LocationTables(tables);

    PlayerData playerData;
    int threadIterationCount;
    volatile int curIterationCount;
    volatile int totalThreadCount;
    double curThreadCount;

    public LocationCheckHelper() : this(App.Files.Content, App.Files.Save) { }

    public LocationCheckHelper(string content, string reports) : base(content, reports) => tables = $"{content}/Tables";

    public int GetTotalThreadCount() => totalThreadCount;

    public int GetCurrentThreadCount() => (int)Volatile.Read(ref curThreadCount);

    public int GetCurrentIteration() => curIterationCount;

    /// <param name="threadIterationCount">Games a level.</param>
    public void StartBotThread(int threadIterationCount, Action? onComplete)
    {
        this.threadIterationCount = Math.Max(1, threadIterationCount);
        StartJob();
        PrepareConfigData();
        InitPlayData();
        totalThreadCount = Enumerable.Range(0, csvLevels.Length).Sum(GetLocationStarCount);
        for (var i = 0; i < csvLevels.Length && PlayLocation(); i++) { }
        watchTime.Stop();
        SaveReportResult();
        onComplete?.Invoke();
    }

    void PrepareConfigData()
    {
        jobTables = null; // they may have changed since the last job
        csvConst = ConfigData.Read<CSVConstData>("Tables/Const");
        csvLevels = ConfigData.Read<CSVStageLevelData>("Tables/Stage/_Levels");
        csvTarot = ConfigData.Read<CSVTarotData>("Tables/TarotInfo");
    }

    void InitPlayData()
    {
        levelTurns.Clear();
        levelTips.Clear();
        result.Clear();
        playerData = default;
        plans = null;
        Volatile.Write(ref curThreadCount, 0);
    }

    /// <summary>Plays levels until the place's tarot card is complete; false ends the job.</summary>
    bool PlayLocation()
    {
        var pieces = GetLocationTarotCount(playerData.play_location);
        while (playerData.taro_count < pieces)
        {
            if (GetPlayerLevelNumber() is not { } level || !LoadData(level.level_num, out var data)) return false;

            if (level.change_level_type_index) AddPlayerLevelTypeIndex(level.level_num);
            OnWin(level, PlayLevels(level, data));
            if (isThreadStopped) return false;
        }

        playerData.taro_count = Math.Max(0, playerData.taro_count - pieces);
        playerData.play_level_index = playerData.play_level_cycle = 0;
        playerData.play_location++;
        return true;
    }

    Outcome PlayLevels(Korva.Utilites.LevelInfo level, GameWrapData data)
    {
        var sum = new Outcome();
        var games = 0;
        do
        {
            curIterationCount = ++games;
            PlayLevel(data, GetGameConfig(level), level.level_num);
            int extras = fieldInfo.GetUserExtraUseCount(), wilds = fieldInfo.GetUserWildUseCount();
            sum.Coins += fieldInfo.GetUserCoinsCount();
            sum.Stars += fieldInfo.GetUserStarCount();
            sum.DeckCoins += fieldInfo.GetUserEndDeckCoins();
            sum.DeckCards += fieldInfo.GetUserEndDeckCard();
            sum.Extras += extras;
            sum.ExtraCoins += GetExtraCost(extras);
            sum.Wilds += wilds;
            sum.WildCoins += GetWildCost(wilds);
            sum.SameCards += fieldInfo.GetSameCardCount() is { Length: > 0 } same ? same.Average() : 0;
        }
        while (games < threadIterationCount && !isThreadStopped);

        return sum.Over(games);
    }
}
