/*
 * Keeps records of played levels in a ring of numbered files, reads them back for a replay, and
 * passes edited levels on to be written. The file work is left to DataProcessing through requests
 * in the world, so answers come later. A replay takes two loads, one after the other: first the
 * record of the slot, then the level it names, which is laid out only if the editor still waits
 * for it.
 */
namespace Korva.Utilites;

// The last five played levels can be played again, and the editor writes levels into the content.
partial class DataMgr
{
    public const int UserActSlots = 5;

    uint saveUaIter; // the slot written last; each run begins at the first

    public void SaveUserAct(WrapUserAction record)
    {
        CDebug.Log("SaveUserAct");
        // Runs from 1 to 5 and round again: 0 gives 1, 4 gives 5, and 5 gives 1, which overwrites
        // the oldest record of this run.
        saveUaIter = saveUaIter % UserActSlots + 1;
        var request = world.New<SaveUserActComponent>();
        request.data = record;
        request.iteration = saveUaIter;
    }

    /// <summary>Describes a slot for the list of replays.</summary>
    public void GetUserActInfo(int slot, Action<string> callback) => LoadUserAct(slot, (record, success) =>
        callback(success && record is not null ? $"[{GlobalUtilites.ToDateTime(record.date_time):dd/MM/yyyy HH:mm:ss}]: [{record.level}]" : "[none]"));

    /// <summary>Lays out the level of a slot again, for the editor that waits for it.</summary>
    public void StartLoadUserActData(int slot) => LoadUserAct(slot, OnLoadUserActData);

    public void OnLoadUserActData(WrapUserAction? record, bool success)
    {
        CDebug.LogFormat("Replay: LoadUserActData: OnLoadUserActData success={0}", success);
        if (!success || record is not { level.Length: > 0 }) return;

        var path = "Levels/" + record.level;
        CDebug.LogFormat("Replay: LoadUserActData: StartLoadJsonTable path={0}", path);
        StartLoadJsonTable<GameWrapData>(path, level =>
        {
            CDebug.Log("game start: load callback");
            CDebug.LogFormat("Replay: LoadUserActData: callback load level GameEditorState={0}", matchMgr.GetEditorState());
            // Loading takes a while, and by now the field may be gone or the editor may have left
            // the replay; the level is dropped then.
            if (level is null || matchMgr.GetFieldInfo() is not { } field || matchMgr.GetEditorState() != GameEditorState.loadreplay) return;
            field.CreateField(level, FieldMode.play);
            matchMgr.ReplayGame().level = record.level;
        });
    }

    public void SaveLevel(GameWrapData record, string id)
    {
        // Checked here so that the refusal is logged, as DataProcessing drops such a request
        // silently. The id "../x" would end beside the Levels folder, so its path is null.
        if (GetLevelLocalPath(id) is null)
        {
            App.Log.Error($"A level can't be called \"{id}\".");
            return;
        }
        CDebug.LogFormat("save level data levelindex={0}", id);
        var request = world.New<SaveLevelComponent>();
        request.data = record;
        request.levelid = id;
    }

    public static string? GetLevelLocalPath(LocType type, string name) => SavePath.Level($"{type}/{name}");
    public static string? GetLevelLocalPath(string id) => SavePath.Level(id);

    void LoadUserAct(int slot, Action<WrapUserAction?, bool> callback)
    {
        CDebug.LogFormat("Replay: LoadUserActData: start iteration={0}", slot);
        var request = world.New<LoadUserActComponent>();
        request.iteration = slot;
        // The caller chose the slot itself, so the number in the answer is dropped.
        request.callback = (record, _, success) => callback(record, success);
    }
}
