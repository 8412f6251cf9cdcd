/*
 * Keeps the list of key combinations, finds the one that is pressed and lets a developer change
 * and store them. RunGetKeyCode leaves the found action in actInfo, the code it is meant for takes
 * it with GetActKeyCodeAndClear, and RunClearKeyCode drops it if nobody does within a few frames.
 * Rows of the key list follow the order of keyCodeInfo, so row i edits combination i. Stored keys
 * are laid over the registered ones, so registration has to come first.
 */
namespace AIMGUI;

/// <summary>Key combinations: found once a frame, carried out by the part that they are for, and changed in a list of their own.</summary>
public sealed partial class AIMGUIManager
{
    const int LastPass = 4;

    readonly sPoolInfo<KeyCodeInfo> keyCodeInfo = new();
    readonly sPoolInfo<KeyActionInfo> actInfo = new();

    /// <summary>The list in which they are changed.</summary>
    public AIMGUICustomDataBox? key_mgr_wnd;

    /// <summary>What is pressed now becomes a new combination, and must do nothing else.</summary>
    public bool IsTakingKeys => key_mgr_wnd is { enabled: true, IsTakingKeys: true };

    static string KeyFile => Path.Combine(App.Files.Save, "keymanager.cfg");

    /// <param name="upCode">The key that goes down.</param>
    public void AddKeyCodeInfo(KeyAction index, string label, Key pressCode1, Key pressCode2, Key upCode) =>
        keyCodeInfo.AddItem(new((int)pressCode1, (int)pressCode2, (int)upCode, label, (int)index));

    public void RunGetKeyCode()
    {
        var input = App.Input;
        if (input.Held.Count == 0) return;
        foreach (ref readonly var info in keyCodeInfo.Items)
        {
            if (info.press_key_code_1 != 0)
            {
                if (!input.IsHeld((Key)info.press_key_code_1)) continue;
                if (info.press_key_code_2 != 0 && !input.IsHeld((Key)info.press_key_code_2)) continue;
            }
            // Without a down key a combination never fires, so clearing its text in the list
            // switches the action off.
            if (info.down_key_code == 0 || !input.WasPressed((Key)info.down_key_code)) continue;
            // Only the last match of the frame stays, and it also drives out an older action that
            // nothing has taken yet.
            actInfo.Clear();
            actInfo.AddItem(new(info.index, 0));
        }
    }

    /// <summary>Forgets actions that nothing has carried out for some frames.</summary>
    public void RunClearKeyCode()
    {
        // An action is already counted in the frame in which it was found, so it goes in the third
        // frame after that one. Running backwards keeps a removal from disturbing the items still
        // to be visited.
        for (var i = actInfo.Count - 1; i >= 0; i--)
            if (++actInfo.GetByRefItem(i).frame_count >= LastPass) actInfo.RemoveItem(i);
    }

    /// <summary>
    /// True once for each noted press: asking removes the entry, so a second asker gets false.
    /// </summary>
    public bool GetActKeyCodeAndClear(KeyAction index)
    {
        for (var i = actInfo.Count - 1; i >= 0; i--)
        {
            if (actInfo.GetItem(i).index != (int)index) continue;
            actInfo.RemoveItem(i);
            return true;
        }
        return false;
    }

    public void ClearKeyActInfoByIndex(KeyAction index)
    {
        while (GetActKeyCodeAndClear(index)) { }
    }

    public int GetKeyCodeArrayIndex(KeyAction index)
    {
        for (var i = 0; i < keyCodeInfo.Count; i++)
            if (keyCodeInfo.GetItem(i).index == (int)index) return i;
        return -1;
    }

    public void OnAIMGUIKeyMgrWnd(AIMGUICustomDataBox box)
    {
        box.ClearData();
        box.SetColumns([new("Key", 350f, ColumnType.key_edit_text), new("Label", 300f, ColumnType.text)]);
        // An edit in any row saves the whole of column 0, not just that row.
        foreach (ref readonly var info in keyCodeInfo.Items)
            box.AddData([new(GetText(info), (_, _) => OnSaveKeyList(box, 0)), new(info.label)]);
    }

    static string GetText(in KeyCodeInfo info) => info switch
    {
        { press_key_code_1: 0, down_key_code: 0 } => "",
        { press_key_code_1: 0 } => $"{(Key)info.down_key_code}",
        { press_key_code_2: not 0, down_key_code: not 0 } => $"{(Key)info.press_key_code_1}+{(Key)info.press_key_code_2}+{(Key)info.down_key_code}",
        { press_key_code_2: 0, down_key_code: not 0 } => $"{(Key)info.press_key_code_1}+{(Key)info.down_key_code}",
        _ => "",
    };

    public void OnSaveKeyList(AIMGUICustomDataBox wnd, int col)
    {
        var texts = wnd.GetListColumnValues(col);
        for (var i = 0; i < texts.Length && i < keyCodeInfo.Count; i++)
        {
            ref var info = ref keyCodeInfo.GetByRefItem(i);
            // The last name is the key that goes down: Control+Z becomes (Control, 0, Z). An empty
            // text splits into one empty name and gives three zeros; four names or more leave the
            // combination as it was.
            int[] keys = [.. (texts[i] ?? "").Split('+').Select(GetKeyCodeByName)];
            (info.press_key_code_1, info.press_key_code_2, info.down_key_code) = keys switch
            {
                [var first, var second, var down] => (first, second, down),
                [var first, var down] => (first, 0, down),
                [var down] => (0, 0, down),
                _ => (info.press_key_code_1, info.press_key_code_2, info.down_key_code),
            };
        }
        var file = new KeyActionCfgFile
        {
            Items = Array.ConvertAll(keyCodeInfo.GetArray(), static info => new KeyActionCfg
            {
                press_key_code_1 = info.press_key_code_1, press_key_code_2 = info.press_key_code_2,
                down_key_code = info.down_key_code, act = (KeyAction)info.index,
            }),
        };
        FileUtility.CreatePath(App.Files.Save);
        FileUtility.SaveStrToFile(KeyFile, file.ToJson());
    }

    /// <summary>
    /// Names must match in case. A text that begins with a digit is turned down, because TryParse
    /// would take it as a number; an empty one fails the parse before name[0] is read.
    /// </summary>
    static int GetKeyCodeByName(string name) => Enum.TryParse<Key>(name, out var key) && Enum.IsDefined(key) && !char.IsAsciiDigit(name[0]) ? (int)key : 0;

    /// <summary>Gives the combinations the keys that were stored for them.</summary>
    public void GetKeyCodeFromConfig()
    {
        var text = FileUtility.ReadAllStrFromFile(KeyFile);
        if (text.Length == 0) return;
        var file = new KeyActionCfgFile();
        try { file.FromJson(text); }
        catch (Exception damage) when (damage is FormatException or InvalidDataException)
        {
            App.Log.Error($"[{KeyFile}] can't be read: {damage.Message}");
            return;
        }
        foreach (var stored in file.Items)
        {
            // Entries are matched by action and not by place, so the file's order doesn't matter
            // and an action that isn't registered is passed over.
            if (GetKeyCodeArrayIndex(stored.act) is not (>= 0 and var place)) continue;
            ref var info = ref keyCodeInfo.GetByRefItem(place);
            (info.press_key_code_1, info.press_key_code_2, info.down_key_code) = (stored.press_key_code_1, stored.press_key_code_2, stored.down_key_code);
        }
    }
}
