/// <summary>The map of a place, and its table behind the cards.</summary>
public sealed partial class MainLocation : BaseLocation
{
    const string MapLayer = "BackMeta", LevelLayer = "BackCore", DailyQuestBundle = "DailyQuest";

    readonly Dictionary<string, Picture?> dqSpriteDic = [];
    int locIndex;
    int shownIndex; // the place that is seen
    Node? backMainTr, backMetaTr, backGameTr;
    Atlas? dqAtlas;

    public override void SetSettings()
    {
        locIndex = dataMgr.GetPlayerLoc();
        shownIndex = FindPlaceToShow(locIndex);
        PrepareConsole<MainPanel>(hide: true);
        PrepareConsole<GameConsole>(hide: true);
        CDebug.Log($"start load location=[{GetLocStr()}]");
        AddResInfo(LoadType.StreamingAssets, GetLocStr(), ObjectType.Bundle, typeof(Node));
        AddResInfo(LoadType.StreamingAssets, DailyQuestBundle, ObjectType.Bundle, typeof(Atlas));
    }

    public override void Init()
    {
        backMainTr = locMgr.GetResInfo(locId, GetLocStr(), ObjectType.Bundle)?.obj as Node;
        if (backMainTr is not null)
        {
            backMainTr.SetParent(Node, keepWorld: false);
            backMetaTr = backMainTr.Part(MapLayer);
            backGameTr = backMainTr.Part(LevelLayer);
            backGameTr.Active = false;
            PrepareTable();
        }
        ScaleLocation();
        dqAtlas = locMgr.GetResInfo(locId, DailyQuestBundle, ObjectType.Bundle)?.obj as Atlas;
        init = true;
    }

    public override void ScaleLocation()
    {
        if (backMainTr.Exists()) backMainTr.LocalScale = GetCoverScale();
    }

    public override void AfterStart()
    {
        if (dataMgr.IsCoreGameplay()) StartCoreLevel();
        var ambience = dataMgr.GetLocationAmbience();
        soundMgr.SendWwiseEvent(ambience == WwiseName.none ? WwiseName.ambience_nolocation : ambience, 0);
    }

    public override void ShowPanel()
    {
        wndMgr.ShowWindow<MainPanel>();
        ShowDefaultWindows();
    }

    public override void OnStartInteractive()
    {
        if (matchMgr.IsGameStarted() || MayTellOfLevel && CheckStartAfterPlayDialog() || !locMgr.IsCheckAftrePlay()) return;
        locMgr.GiveMapBack();
    }

    public override void OnUnload()
    {
        wndMgr.GetWindowObj<MainPanel>()?.ClearStarPool();
        if (backGameTr.Exists()) backGameTr.Destroy();
    }

    /// <summary>The player is shown a place that isn't his own.</summary>
    public bool IsLent => shownIndex != locIndex;

    public string GetLocStr() => IsLent ? dataMgr.GetCSVTable<CSVStageData>()[shownIndex].bundle_name : dataMgr.GetLocationBundleName();

    /// <summary>The player's own place, or the nearest before it, or one after it: files may still be on their way, or damaged.</summary>
    static int FindPlaceToShow(int own) => Enumerable.Range(0, dataMgr.GetCSVTable<CSVStageData>().Length)
        .OrderBy(place => place > own ? place : own - place).FirstOrDefault(CanBeShown, own);

    static bool CanBeShown(int place)
    {
        if (!downloadMgr.IsLocFilesReadyExistsInfo(place)) return false;
        var name = dataMgr.GetCSVTable<CSVStageData>()[place].bundle_name;
        // downloads have been verified by their checksum
        return !downloadMgr.IsBuildInFile(name)
            || App.Resources.Template(LoadMgr.BundleFolder + name) is { } template && template.Has(MapLayer) && template.Has(LevelLayer);
    }

    /// <summary>A picture of the daily quests by its name, or none.</summary>
    public Picture? GetDailyQuestSprite(string name)
    {
        if (name.Length == 0) return null;
        if (!dqSpriteDic.TryGetValue(name, out var picture)) dqSpriteDic[name] = picture = dqAtlas?.Find(name);
        return picture;
    }

    /// <summary>The first levels follow each other without the map between them.</summary>
    void StartCoreLevel()
    {
        var show = matchMgr.ShowGame();
        (show.checklife, show.nolevelstart, show.piggy_bank_enable) = (false, true, false);
        show.fast_play_level_num = dataMgr.GetPlayerLevelInfo().level_num;
        World.Apply();
    }
}
