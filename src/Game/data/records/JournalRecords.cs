// Notes on how a level was played, for a journal of problems. Nothing writes or shows one yet.

public sealed class PlayerJournalData : BaseData<PlayerJournalData>
{
    /// <summary>
    /// Starts as an empty array, as the other arrays and strings here do, so a fresh record can be
    /// read without a null check. The setter keeps the caller's own array, not a copy.
    /// </summary>
    public string[] scr = []; public string[] screens { get => scr; set => scr = value; }
    public string lscr = "";
    public int pr; public int player_progress { get => pr; set => pr = value; }
    public string ln = ""; public string level_name { get => ln; set => ln = value; }
    /// <summary>
    /// Holds item types as plain numbers, with player_resources as the typed view of them.
    /// amount_resources is a separate array, and nothing here keeps the two equally long.
    /// </summary>
    public int[] res = [];
    public int[] ar = []; public int[] amount_resources { get => ar; set => ar = value; }
    public string lt = ""; public string level_tips_key { get => lt; set => lt = value; }
    public string[] wlk = []; public string[] windows_localization_keys { get => wlk; set => wlk = value; }
    public string tlk = ""; public string task_localization_key { get => tlk; set => tlk = value; }
    public int tsc; public int task_scorecount { get => tsc; set => tsc = value; }
    public int diff; public int level_difficult { get => diff; set => diff = value; }
    public int ass; public int level_assist { get => ass; set => ass = value; }
    public int lr; public int level_lose_rate { get => lr; set => lr = value; }
    public string aw = ""; public string level_anim_win { get => aw; set => aw = value; }
    public int fh; public int level_fine_happy { get => fh; set => fh = value; }

    public PlayerItemType[] player_resources
    {
        // Builds a new array on each read, so changing an element of the result leaves res as it
        // was: change the array, then assign it back.
        get => Array.ConvertAll(res, item => (PlayerItemType)item);
        // Null throws ArgumentNullException here, while the plain setters above accept it.
        set => res = Array.ConvertAll(value, item => (int)item);
    }
}

/// <summary>
/// Derives from the plain BaseData, so PlayerTables can hold it, but PlayerTables.Copy, which needs
/// a BaseData&lt;T&gt;, doesn't accept it.
/// </summary>
public sealed class WrapJournal : BaseData
{
    public PlayerJournalData[] jd = [];
    public int tmp_screen_id, tmp_player_progress;
    public string tmp_level_screen = "";
    public string[] tmp_screen = [], tmp_loc_keys = [];

    /// <summary>
    /// Replaces the screen set before, whereas the two methods below append.
    /// </summary>
    public void AddLevelScreen(string screen) => tmp_level_screen = screen;
    public void AddTmpScreen(string screen) => tmp_screen = ArrayTool.AddToArray(tmp_screen, screen);
    public void AddTmpLocalizKey(string key) => tmp_loc_keys = ArrayTool.AddToArray(tmp_loc_keys, key);

    public void ClearTmp()
    {
        // Both fields get one empty array. It has no elements to change, and each Add method
        // assigns its result to its own field, so they part at the first addition. jd and the two
        // tmp numbers are kept.
        tmp_screen = tmp_loc_keys = [];
        tmp_level_screen = "";
    }
}

public sealed class PlayerEntityTaskInfo : BaseData<PlayerEntityTaskInfo>
{
    public int lc; public int location { get => lc; set => lc = value; }
    public int ie; public int initentity { get => ie; set => ie = value; }
    /// <summary>
    /// Zero is false and any other number true. A stored 2 reads as true and becomes 1 once true is
    /// assigned.
    /// </summary>
    public int cmp; public bool complete { get => cmp != 0; set => cmp = value ? 1 : 0; }
    public int ml; public bool ismainlist { get => ml != 0; set => ml = value ? 1 : 0; }
    public int num; public int indexnum { get => num; set => num = value; }
    public int inf; public bool isnotify { get => inf != 0; set => inf = value ? 1 : 0; }
}
