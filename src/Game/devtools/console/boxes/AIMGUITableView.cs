/*
 * Lists the game's tables and shows the rows of a chosen one as text, above the server's rows if
 * there are any. OnStartWnd turns each table into strings by reflection, so the views show a
 * snapshot of that moment. SetServerTable therefore has to come before OnStartWnd for the server's
 * rows to be in it. ViewTable builds the two lists of one table, LeaveTable takes them out again,
 * and drawType tells DrawBody which of the two views to draw.
 */
using System.Globalization;
using System.Reflection;

namespace AIMGUI;

/// <summary>The game's tables as it has read them, each beside the server's copy.</summary>
public sealed class AIMGUITableView : AIMGUIBaseBox<AIMGUITableView>
{
    enum DrawType { main, table_view }

    /// <summary>
    /// Each row in local_values and server_values has one text for each of fields_names, in the
    /// same order.
    /// </summary>
    sealed record TableInfo(string label, string path, Type stype, bool is_sync, string[] fields_names, string[][] local_values, string[][] server_values);

    readonly List<TableInfo> tableInfo = [];
    readonly AIMGUICustomList mainLv = new();
    /// <summary>
    /// Never null, so LeaveTable can run before a table was viewed; removing a list that isn't
    /// among the widgets does nothing.
    /// </summary>
    AIMGUICustomList tableLocalLv = new(), tableServerLv = new();
    CSVMain[]? serverTable;
    bool isLocalCache;
    DrawType drawType;
    string curTablePath = "";

    /// <summary>
    /// Called from the base constructor. That works because C# runs this class's field initializers
    /// first, so mainLv exists already; anything set in a constructor body here would come too
    /// late.
    /// </summary>
    public override void OnWndInit()
    {
        name = "Table's View";
        mainLv.SetFontSize(18);
        mainLv.SetColumns([new("...", 60f, ColumnType.action), new("Имя", 250f), new("Sync", 80f)]);
        AddWidget(mainLv);
    }

    /// <param name="serverTable">none = the server hasn't answered.</param>
    public void SetServerTable(CSVMain[]? serverTable, bool isLocalCache) => (this.serverTable, this.isLocalCache) = (serverTable, isLocalCache);

    /// <summary>
    /// Goes back to the main list before the data is rebuilt, so no open table outlives the rows it
    /// was made from.
    /// </summary>
    public void OnStartWnd()
    {
        LeaveTable();
        CreateTableInfo();
    }

    void CreateTableInfo()
    {
        tableInfo.Clear();
        // The last argument is only shown in the Sync column; the server's rows are looked up
        // whatever it says.
        AddTableInfo<CSVConstData>("Константы", "Tables/Const", true);
        // The row type follows from the rows handed in, and these are used instead of asking
        // dataMgr for the path.
        AddTableInfo("Магазин", dataMgr.GetDataPath(), true, dataMgr.GetStoreStageData()); // its packs are read when they are shown
        AddTableInfo<CSVSlotData>("Слот-Магазин", "Tables/SlotMachine/Slot_Store", true);
        AddTableInfo<CSVSlotRewardOrder>("Слот-Награды", "Tables/SlotMachine/Slot_Reward", true);
        AddTableInfo<CSVDailyBonusData>("ДейлиБонус", "Tables/DailyBonus", true);
        AddTableInfo<CSVDailyQuestReward>("ДейлиКвестРевард", "Tables/DailyQuestReward", true);
        AddTableInfo<CSVDailyQuestData>("DailyQuest", "Tables/DailyQuest", true);
        AddTableInfo<CSVStageData>("Stage's", "Tables/Stage/_Stages", true);
        AddTableInfo<CSVStageLevelData>("Stage's-Level's", "Tables/Stage/_Levels", true);
        AddTableInfo<CSVLevelsTotalData>("Level's Total", "Tables/LevelsTotal", false);
        AddTableInfo<CSVTarotData>("Taro", "Tables/TarotInfo", true);
        AddTableInfo<CSVDownloadData>("Download", "Tables/Download", false);
        AddTableInfo<CSVOffer2Manager>("Offer2 Manager", "Tables/Offer2/Offer2Manager", true);
        AddTableInfo<CSVOffer3Manager>("Offer3 Manager", "Tables/Offer3/Offer3Manager", true);
        AddTableInfo<CSVOffer4>("Offer4", "Tables/Offer4/Offer4", true);
        AddTableInfo<CSVOffer4Manager>("Offer4 Manager", "Tables/Offer4/Offer4Manager", true);
        AddTableInfo<CSVOfferCardDay>("Карта Дня ", "Tables/DailyCard/DailyCard_offer", true);
        // One table for each stage. Stages that share a path get a single entry, since
        // AddTableInfo skips what it already has.
        foreach (var stage in dataMgr.GetCSVTable<CSVStageData>()) AddTableInfo<CSVPlacementData>(MainTables.OfStage(stage), MainTables.OfStage(stage), true);

        mainLv.ClearData();
        // The row that is clicked serves as the index into tableInfo, so both lists must keep the
        // same order.
        foreach (var info in tableInfo) mainLv.AddData([new("->", (row, _) => ViewTable(row)), new(info.label), new($"{info.is_sync}")]);
    }

    void AddTableInfo<T>(string label, string path, bool isSync, T[]? rows = null) where T : new()
    {
        // Path and row type together make a table unique; the same path may be listed again with
        // another type.
        if (tableInfo.Exists(info => info.path == path && info.stype == typeof(T))) return;
        // Private fields count too, but not those that a base class declares private. The one
        // array gives both the names and the values, so columns and cells can't drift apart.
        var fields = typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        T[] server = IsServerTableExists() ? MainTableUtillity.GetDataFomCSVMain<T>(path, serverTable ?? []) : [];
        tableInfo.Add(new(label, path, typeof(T), isSync, Array.ConvertAll(fields, static field => field.Name),
            Array.ConvertAll(rows ?? dataMgr.GetCSVTable<T>(path), ToTexts), Array.ConvertAll(server, ToTexts)));

        string[] ToTexts(T row) => Array.ConvertAll(fields, field => ToText(field.GetValue(row)));
    }

    /// <summary>
    /// Arrays become one text, nested ones too: 1 and 2 give "1, 2". Null gives an empty text, and
    /// numbers keep the point in any culture.
    /// </summary>
    static string ToText(object? value) => value is Array list ? string.Join(", ", list.Cast<object?>().Select(ToText)) : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    bool IsServerTableExists() => serverTable is { Length: > 0 };

    /// <summary>
    /// Expects the previous table's lists to have been removed by LeaveTable, because it only
    /// replaces the fields. An index outside the list is ignored.
    /// </summary>
    public void ViewTable(int index)
    {
        if (index < 0 || index >= tableInfo.Count) return;
        var info = tableInfo[index];
        curTablePath = $"[{info.path}] Текущие:";
        // Shares the window's width among the columns, but gives each at least 100: on a width of
        // 808 four fields get 202 each, and twenty get 100 and run past the edge. The inner Max
        // avoids a division by zero for a type without fields.
        var width = MathF.Max(100f, base_rect.Width / Math.Max(info.fields_names.Length, 1));
        ColumnInfo[] columns = Array.ConvertAll(info.fields_names, name => new ColumnInfo(name, width));
        tableLocalLv = Fill(info.local_values);
        tableServerLv = Fill(info.server_values);
        drawType = DrawType.table_view;

        AIMGUICustomList Fill(string[][] rows)
        {
            var list = new AIMGUICustomList();
            list.SetFontSize(16);
            list.SetColumns(columns);
            foreach (var row in rows)
            {
                // A row is empty only if its type has no fields.
                if (row.Length > 0) list.AddData(Array.ConvertAll(row, static text => new CellInfo(text)));
                else CDebug.LogFormat("table view problem: data length is 0 for index={0}", index);
            }
            // As a widget the list gets its updates from the window; drawing it is left to
            // OnDrawTable.
            AddWidget(list);
            return list;
        }
    }

    void LeaveTable()
    {
        drawType = DrawType.main;
        RemoveWidget(tableLocalLv);
        RemoveWidget(tableServerLv);
    }

    protected override void DrawBody()
    {
        if (drawType == DrawType.main) OnDrawMain();
        else OnDrawTable();
    }

    void OnDrawMain()
    {
        DrawHeader();
        var version = GlobalUtilites.AppVersion;
        // Null and empty are told apart before isLocalCache is looked at, so the flag matters only
        // when there are rows.
        var status = serverTable switch
        {
            null => $"версия: {version}, нет ответа сервера",
            [] => $"версия: {version}, конфиг пуст",
            _ when isLocalCache => $"версия: {version}, локальный кеш",
            _ => $"версия: {version}, подгрузка конфига завершена",
        };
        Gui.Text(new(base_rect.X + 10f, 40f, base_rect.Width - 5f, 30f), status, GuiStyle.Label with { FontSize = 16f });
        mainLv.Draw(base_rect.X + 5f, base_rect.Y + 52f, base_rect.Width - 10f, base_rect.Height - 57f);
    }

    void OnDrawTable()
    {
        Gui.Box(base_rect, name, TitleStyle);
        // LeaveTable drops the lists from the widgets but not from the fields, so the rest of this
        // pass can still draw them.
        if (Gui.Button(new(base_rect.X + 5f, base_rect.Y + 5f, 30f, 30f), "<-"))
            LeaveTable();
        if (Gui.Button(new(base_rect.X + base_rect.Width - 35f, base_rect.Y + 5f, 30f, 30f), "X")) enabled = false;
        var labelStyle = GuiStyle.Label with { FontSize = 15f };
        Gui.Text(new(base_rect.X + 10f, 55f, base_rect.Width - 5f, 25f), curTablePath, labelStyle);

        const float top = 63f;
        var (x, y, width) = (base_rect.X + 5f, base_rect.Y + top, base_rect.Width - 10f);
        // Without server rows the local list takes the whole height.
        if (!IsServerTableExists())
        {
            tableLocalLv.Draw(x, y, width, base_rect.Height - 10f - top);
            return;
        }
        // Two lists and the 25 high label between them: at a height of 420 each list gets 160.25,
        // which leaves 11.5 at the bottom.
        var half = (base_rect.Height - top - 36.5f) / 2f;
        tableLocalLv.Draw(x, y, width, half);
        Gui.Text(new(base_rect.X + 10f, y + half, width, 25f), "Сервер:", labelStyle);
        // Both lists are drawn before their positions are matched; if both report a scroll, the
        // local one leads.
        tableServerLv.Draw(x, y + half + 25f, width, half);
        // row beside row
        if (tableLocalLv.IsScrolled()) tableServerLv.SetScrollPos(tableLocalLv.GetScrollPos());
        else if (tableServerLv.IsScrolled()) tableLocalLv.SetScrollPos(tableServerLv.GetScrollPos());
    }
}
