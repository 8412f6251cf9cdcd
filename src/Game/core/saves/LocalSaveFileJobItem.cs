namespace Korva.Utilites.ThreadJob;

/// <summary>Writes one record into its save file and tells everybody when done, whether it worked or not.</summary>
public sealed class LocalSaveFileJobItem : JobItem
{
    public string path = "";
    public bool compres; // sic
    public bool encrypt;
    public uint saveiter;

    /// <summary>Belongs to the job from now on: nobody may change it while the job runs.</summary>
    public required BaseData data;

    /// <summary>The record belongs to the game, as a level does, and not to the player.</summary>
    public bool isContent;

    public bool dobackup;
    public bool createpath;
    public string datastr = "";
    public string error = "";

    public string GetBackupPath() => FileUtility.GetBackupPath(path);

    public override void DoWork()
    {
        error = "";
        try
        {
            datastr = LocalSaveData.Wrap(data.ToJson(), compres, encrypt, saveiter).ToJson();
            if (IsAborted) return;

            createpath = FileUtility.CreatePath(Path.GetDirectoryName(path) ?? "");
            if (IsAborted) return;

            if (isContent) SaveFile.ReplaceContent(path, datastr);
            else SaveFile.Replace(path, datastr, keepOld: dobackup && !IsWorseThanBackup());
        }
        catch (Exception failure)
        {
            error = failure.Message;
        }
    }

    public override void OnFinished()
    {
        eventMgr.AddSender(null, EventMsgType.LocalSaveComplete, path);
        if (error.Length == 0) return;

        // the text itself may hold the player's address, so its length has to do
        App.Log.Error($"[SaveFileJobItem] save: path[{path}] compressed[{compres}] data=[{datastr.Length} characters] error=[{error}]");
    }

    /// <summary>A file that was damaged on the disk must not push out the good copy before it.</summary>
    bool IsWorseThanBackup() => File.Exists(path) && !IsReadable(path) && IsReadable(GetBackupPath());

    bool IsReadable(string file)
    {
        try
        {
            if (!File.Exists(file) || Activator.CreateInstance(data.GetType()) is not BaseData probe) return false;

            probe.FromJson(LocalSaveData.Open(Files.Patiently(() => FileUtility.ReadAllStrFromFile(file))));
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }
}
