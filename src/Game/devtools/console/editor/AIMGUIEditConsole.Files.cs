/*
 * Loads, saves and pictures levels by the text in the window, which GetLevelFileName turns into a
 * file name. OnLoad starts reading and does the rest in a callback, which puts the data on the
 * field, resets the editor and refreshes the window before it calls the caller's action.
 * SaveToFile works in the edit state only: it listens for the end of the write, starts it, then
 * updates the totals of numbered levels. Results and failures are told through message or Refuse.
 */
namespace AIMGUI;

/// <summary>Level files: a number stands for one of the game's levels, any other name for a trial.</summary>
public sealed partial class AIMGUIEditConsole
{
    /// <summary>
    /// So "12" asks MatchMgr for the name of level 12, while "abc" becomes "Test/abc".
    /// </summary>
    static string GetLevelFileName(string text) => int.TryParse(text, out var number) ? MatchMgr.GetLevelName(number) : $"Test/{text}";

    int GetEditLevelNum() => GetInt(levelNumStr);

    public void OnLoad() => OnLoad(null);

    public void OnLoad(Action? afterLoad)
    {
        if (levelNumStr.Length == 0)
        {
            Refuse("level id not set");
            return;
        }
        // Both are kept for the callback, since the text field may hold something else when the
        // data arrives.
        var (text, path) = (levelNumStr, GetLevelFileName(levelNumStr));
        if (DataMgr.GetLevelLocalPath(path) is null)
        {
            Refuse($"A level can't be called \"{text}\".");
            return;
        }
        if (matchMgr.GetGameStart() is not { } game) return;
        game.starteditonly = true;
        message = "";
        dataMgr.StartLoadJsonTable<GameWrapData>("Levels/" + path, data =>
        {
            // The window may have been closed or another game begun in the meantime; the data is
            // dropped then.
            if (!enabled || matchMgr.GetGameStart() != game) return;
            CDebug.LogFormat("load level file complete: path={0}", path);
            if (data is null) message = $"{path} can't be read: an empty field instead";
            game.fieldinfo.CreateField(data, FieldMode.play);
            if (data is null) game.fieldinfo.CreateEmptyField();
            (game.play_level_num, game.level_total_extra) = (GetInt(text), 0);
            CDebug.LogFormat("extra problem: PrepareGame gameStart.level_total_extra={0}, ---aimgui", 0);
            matchMgr.SetEditorState(GameEditorState.reset, false);
            game.fieldinfo.ClearEditActions();
            RefreshFieldData();
            // Puts back the text that was loaded, in case the field was edited meanwhile.
            // afterLoad runs even if the file could not be read.
            if (data is not null) levelNumStr = text;
            afterLoad?.Invoke();
        });
    }

    public void LoadLevelNext() => Step(1);

    public void LoadLevelPrevious() => Step(-1);

    void Step(int delta)
    {
        if (AddLevelNum(delta)) OnLoad();
    }

    public bool AddLevelNum(int delta)
    {
        if (levelNumStr.Length == 0 || !int.TryParse(levelNumStr, out var number))
        {
            Refuse(levelNumStr.Length == 0 ? "level id not set" : $"level num {levelNumStr} is not number");
            return false;
        }
        // Levels begin at 1, so a step back from 1 does nothing and gives no message.
        if (number + delta <= 0) return false;
        levelNumStr = $"{number + delta}";
        return true;
    }

    public void OnSave() => SaveToFile(levelNumStr);

    public void OnSaveAs() => SaveToFile(saveAsFilename);

    void SaveToFile(string text)
    {
        if (matchMgr.GetEditorState() != GameEditorState.edit || FieldInfo is not { } field)
        {
            Refuse("can't save with non edit state");
            return;
        }
        if (text.Length == 0)
        {
            Refuse("level id not set");
            return;
        }
        var name = GetLevelFileName(text);
        if (DataMgr.GetLevelLocalPath(name) is not { } path)
        {
            Refuse($"A level can't be called \"{text}\".");
            return;
        }
        SetTipsDataToField();
        var data = field.GetData();
        // The receiver has to be there before the write starts, or its end could be missed.
        TellWhenSaved(name, path);
        dataMgr.SaveLevel(data, name);
        UpdateTotals(text, data);
    }

    /// <summary>To look at many levels at once, or to show one.</summary>
    public void TakePicture()
    {
        if (!enabled) return;
        if (levelNumStr.Length == 0) Refuse("level id not set");
        else EditorTouches.UploadScreenshot(GetLevelFileName(levelNumStr), told => message = told);
    }

    // The file is written by another thread, which may find the disk full.
    void TellWhenSaved(string name, string path)
    {
        message = "";
        ReceiverEventComponent? receiver = null;
        // The variable is declared first because the lambda needs it to remove itself.
        receiver = eventMgr.AddReceiver(null, EventMsgType.LocalSaveComplete, (sender, saved) =>
        {
            // The event comes for other files as well; the receiver stays until its own path is
            // named.
            if (saved as string != path) return;
            if (receiver is not null) eventMgr.RemoveReceiver(receiver);
            // Reading the file back is what decides between the two messages. A text that was put
            // into message since the save began, such as a failure, is not overwritten.
            var written = LevelFile.TryRead(path, out var _, out var error);
            if (message.Length == 0) message = written ? $"{name} is saved" : $"{name} is not saved: {error}";
        });
    }

    // The tables know levels by their numbers; a trial has none.
    void UpdateTotals(string text, GameWrapData data)
    {
        if (!int.TryParse(text, out var number) || number <= 0) return;
        try
        {
            // If this throws one of the failures caught below, the number is not added to
            // LevelsByHand. The write of the level itself has been started by then.
            new LevelCheckHelper().UpdateLevelsTotalData(number, data);
            LevelsByHand.Add(App.Files.Content, number);
        }
        catch (Exception failure) when (failure is InvalidOperationException or IOException or UnauthorizedAccessException) { Refuse(failure.Message); }
    }
}
