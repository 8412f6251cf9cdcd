/// <summary>Takes one picture of a level, without the console's windows, when the frame is ready.</summary>
public sealed class Screenshot : Behaviour, ILateUpdate
{
    string levelName = "", notify = "";
    bool isEditor;

    /// <summary>Told the notice, or what went wrong.</summary>
    public Action<string>? OnDone { get; set; }

    static string Folder => Path.Combine(App.Files.Save, "Screenshots");

    public void SetLevelName(string name) => (levelName, notify) = (name, name + " uploaded!");

    /// <param name="flag">Whether the level is being edited. Pictures of it in play have a file name of their own.</param>
    public void SetIsEditor(bool flag) => isEditor = flag;

    public void LateUpdate()
    {
        Node.Destroy();
        var console = App.Scene.Lasting.GetBelow<Gui>();
        console?.Enabled = false;
        using var picture = App.Screen.Shoot();
        console?.Enabled = true;

        // the name may have been typed, and must not lead anywhere
        var file = string.Join('_', levelName.Split(['/', '\\', .. Path.GetInvalidFileNameChars()])) + (isEditor ? ".png" : " played.png");
        try
        {
            Directory.CreateDirectory(Folder);
            picture.Save(Path.Combine(Folder, file));
            CDebug.Log(notify);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { App.Log.Error(notify = $"{file} is not saved: {failure.Message}"); }
        OnDone?.Invoke(notify);
    }
}
