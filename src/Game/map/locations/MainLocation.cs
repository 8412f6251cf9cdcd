/// <summary>The map of a place, and its table behind the cards.</summary>
public sealed partial class MainLocation : BaseLocation
{
    const string MapLayer = "BackMeta", LevelLayer = "BackCore", daily_quest_bundle = "DailyQuest";

    readonly Dictionary<string, Picture?> DQ_sprite_dic = [];
    int loc_index;
    int shown_index; // the place that is seen
    Node? back_main_tr, back_meta_tr, back_game_tr;
    Atlas? DQ_atlas;

    public override void SetSettings()
    {
        loc_index = dataMgr.GetPlayerLoc();
        shown_index = FindPlaceToShow(loc_index);
        PrepareConsole<MainPanel>(hide: true);
        PrepareConsole<GameConsole>(hide: true);
        CDebug.Log($"start load location=[{GetLocStr()}]");
        AddResInfo(LoadType.StreamingAssets, GetLocStr(), ObjectType.Bundle, typeof(Node));
        AddResInfo(LoadType.StreamingAssets, daily_quest_bundle, ObjectType.Bundle, typeof(Atlas));
    }

    public override void Init()
    {
        back_main_tr = locMgr.GetResInfo(locId, GetLocStr(), ObjectType.Bundle)?.obj as Node;
        if (back_main_tr is not null)
        {
            back_main_tr.SetParent(Node, keepWorld: false);
            back_meta_tr = back_main_tr.Part(MapLayer);
            back_game_tr = back_main_tr.Part(LevelLayer);
            back_game_tr.Active = false;
            PrepareTable();
        }
        ScaleLocation();
        DQ_atlas = locMgr.GetResInfo(locId, daily_quest_bundle, ObjectType.Bundle)?.obj as Atlas;
        init = true;
    }

    public override void ScaleLocation()
    {
        if (back_main_tr.Exists()) back_main_tr.LocalScale = GetCoverScale();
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
        // a lesson has the word until it ends: a dialogue may lead away from what it points at
        if (matchMgr.IsGameStarted() || !wndMgr.IsLessonOpen() && CheckStartAfterPlayDialog() || !locMgr.IsCheckAftrePlay()) return;
        locMgr.GiveMapBack();
    }

    public override void OnUnload()
    {
        wndMgr.GetWindowObj<MainPanel>()?.ClearStarPool();
        if (back_game_tr.Exists()) back_game_tr.Destroy();
    }

    /// <summary>The player sees another place than his own.</summary>
    public bool IsLent => shown_index != loc_index;

    public string GetLocStr() => IsLent ? dataMgr.GetCSVTable<CSVStageData>()[shown_index].bundle_name : dataMgr.GetLocationBundleName();

    /// <summary>The player's own place, or the nearest before it, or one after it: files may still be on their way, or damaged.</summary>
    static int FindPlaceToShow(int own) => Enumerable.Range(0, dataMgr.GetCSVTable<CSVStageData>().Length)
        .OrderBy(place => place > own ? place : own - place).FirstOrDefault(CanBeShown, own);

    static bool CanBeShown(int place)
    {
        if (!downloadMgr.IsLocFilesReadyExistsInfo(place)) return false;
        var name = dataMgr.GetCSVTable<CSVStageData>()[place].bundle_name;
        // what was downloaded has been checked by its sum
        return !downloadMgr.IsBuildInFile(name)
            || App.Resources.Template(LoadMgr.BundleFolder + name) is { } template && template.Has(MapLayer) && template.Has(LevelLayer);
    }

    /// <summary>A picture of the daily quests by its name, or none.</summary>
    public Picture? GetDailyQuestSprite(string name)
    {
        if (name.Length == 0) return null;
        if (!DQ_sprite_dic.TryGetValue(name, out var picture)) DQ_sprite_dic[name] = picture = DQ_atlas?.Find(name);
        return picture;
    }

    /// <summary>The first levels follow each other without the map between them.</summary>
    void StartCoreLevel()
    {
        var show = matchMgr.ShowGame();
        (show.checklife, show.nolevelstart, show.piggy_bank_enable) = (false, true, false);
        show.fast_play_level_num = dataMgr.GetPlayerLevelInfo().level_num;
        _world.Apply();
    }
}
