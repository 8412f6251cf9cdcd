/// <summary>
/// Works on the source files of the levels: checks their layouts, lets the bot play them and writes the tables that
/// depend on them. Every run does its work on the calling thread; another thread may watch its progress and stop it.
/// </summary>
public sealed partial class LevelCheckHelper
{
    public enum MsgType { error, info }

    public sealed class HelperLevelInfo
    {
        public string levelname = "";
        public bool ischecked;
    }

    public sealed class MsgInfo(MsgType msgType, string msg, string levelName = "")
    {
        public string msg = msg;
        public string levelname = levelName;
        public bool isshow;
        public MsgType msgtype = msgType;
    }

    readonly string pathToLevels;
    readonly string pathToTables;
    readonly string botReportPath;
    readonly GameFieldInfo fieldInfo = new();
    readonly List<HelperLevelInfo> levelsArr = [];
    readonly List<MsgInfo> errorArr = [];

    public LevelCheckHelper() : this(App.Files.Content, App.Files.Save) { }

    /// <param name="content">The folder with the folders "Levels" and "Tables".</param>
    /// <param name="reports">Reports go below it.</param>
    public LevelCheckHelper(string content, string reports)
    {
        pathToLevels = $"{content}/Levels";
        pathToTables = $"{content}/Tables";
        botReportPath = reports;
        fieldInfo.SetConfig(new GameFieldInfo.Config { perk_proportion_arr = [], combo_len = [], bot_no_editor_view = true, start_index = 2 });
        GetLevelsInfo();
    }

    /// <summary>Lists the level files by name: the order decides in which order the game turns through the levels of a type.</summary>
    public void GetLevelsInfo()
    {
        levelsArr.Clear();
        if (!Directory.Exists(pathToLevels))
        {
            AddMessage($"LevelCheckHelper: directory [{pathToLevels}] not exists");
            return;
        }

        foreach (var file in Directory.GetFiles(pathToLevels).Order(StringComparer.Ordinal))
        {
            var ext = Path.GetExtension(file);
            if (ext == ".json") levelsArr.Add(new HelperLevelInfo { levelname = Path.GetFileNameWithoutExtension(file) });
            else if (ext != ".meta") AddError($"file not json path={pathToLevels}, file={file}, ext={ext}");
        }
    }

    public string GetPath(HelperLevelInfo levelInfo) => $"{pathToLevels}/{levelInfo.levelname}.json";

    public bool LoadData(int index, out GameWrapData data)
    {
        data = new GameWrapData();
        if (index < 0 || index >= levelsArr.Count) return false;

        var path = GetPath(levelsArr[index]);
        if (LevelFile.TryRead(path, out data, out var error)) return true;

        AddError($"can't parse data path [{path}] error={error}");
        return false;
    }

    /// <returns>Nothing, or why the file could not be written.</returns>
    public string SaveData(GameWrapData data, string path, bool compres, bool encrypt) => LevelFile.Write(data, path, compres, encrypt);

    public T[] GetCSVData<T>(string name) where T : new() =>
        CSVUtillity.GetCSVArray<T>(FileUtility.ReadAllStrFromFile($"{pathToTables}/{name}.csv"));

    public IReadOnlyList<MsgInfo> GetMsgArr() => errorArr;

    public void AddMessage(string msg)
    {
        errorArr.Add(new MsgInfo(MsgType.info, msg));
        App.Log.Trace(msg);
    }

    public void AddError(string err)
    {
        errorArr.Add(new MsgInfo(MsgType.error, err));
        App.Log.Error(err);
    }

    public void AddLevelError(string err, int index)
    {
        var level = levelsArr[index];
        var msg = $"number:{index + 1} {err}";
        errorArr.Add(new MsgInfo(MsgType.error, msg, level.levelname));
        App.Log.Error($"field error: path=[{GetPath(level)}] err={msg}");
    }
}
