using System.Globalization;
using System.Reflection;

namespace AIMGUI;

/// <summary>The game's tables as it has read them, each beside the server's copy.</summary>
public sealed class AIMGUITableView : AIMGUIBaseBox<AIMGUITableView>
{
    enum DrawType { main, table_view }

    sealed record TableInfo(string label, string path, Type stype, bool is_sync, string[] fields_names, string[][] local_values, string[][] server_values);

    readonly List<TableInfo> table_info = [];
    readonly AIMGUICustomList main_lv = new();
    AIMGUICustomList table_local_lv = new(), table_server_lv = new();
    CSVMain[]? server_table;
    bool is_local_cashe; // sic
    DrawType draw_type;
    string cur_table_path = "";

    public override void OnWndInit()
    {
        name = "Table's View";
        main_lv.SetFontSize(18);
        main_lv.SetColumns([new("...", 60f, ColumnType.action), new("Имя", 250f), new("Sync", 80f)]);
        AddWidget(main_lv);
    }

    /// <param name="server_table">none = the server hasn't answered.</param>
    public void SetServerTable(CSVMain[]? server_table, bool is_local_cashe) => (this.server_table, this.is_local_cashe) = (server_table, is_local_cashe);

    public void OnStartWnd()
    {
        LeaveTable();
        CreateTableInfo();
    }

    void CreateTableInfo()
    {
        table_info.Clear();
        AddTableInfo<CSVConstData>("Константы", "Tables/Const", true);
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
        foreach (var stage in dataMgr.GetCSVTable<CSVStageData>()) AddTableInfo<CSVPlacementData>(MainTables.OfStage(stage), MainTables.OfStage(stage), true);

        main_lv.ClearData();
        foreach (var info in table_info) main_lv.AddData([new("->", (row, _) => ViewTable(row)), new(info.label), new($"{info.is_sync}")]);
    }

    void AddTableInfo<T>(string label, string path, bool is_sync, T[]? rows = null) where T : new()
    {
        if (table_info.Exists(info => info.path == path && info.stype == typeof(T))) return;
        var fields = typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        T[] server = IsServerTableExists() ? MainTableUtillity.GetDataFomCSVMain<T>(path, server_table ?? []) : [];
        table_info.Add(new(label, path, typeof(T), is_sync, Array.ConvertAll(fields, static field => field.Name),
            Array.ConvertAll(rows ?? dataMgr.GetCSVTable<T>(path), ToTexts), Array.ConvertAll(server, ToTexts)));

        string[] ToTexts(T row) => Array.ConvertAll(fields, field => ToText(field.GetValue(row)));
    }

    static string ToText(object? value) => value is Array list ? string.Join(", ", list.Cast<object?>().Select(ToText)) : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    bool IsServerTableExists() => server_table is { Length: > 0 };

    public void ViewTable(int index)
    {
        if (index < 0 || index >= table_info.Count) return;
        var info = table_info[index];
        cur_table_path = $"[{info.path}] Текущие:";
        var width = MathF.Max(100f, base_rect.Width / Math.Max(info.fields_names.Length, 1));
        ColumnInfo[] columns = Array.ConvertAll(info.fields_names, name => new ColumnInfo(name, width));
        table_local_lv = Fill(info.local_values);
        table_server_lv = Fill(info.server_values);
        draw_type = DrawType.table_view;

        AIMGUICustomList Fill(string[][] rows)
        {
            var list = new AIMGUICustomList();
            list.SetFontSize(16);
            list.SetColumns(columns);
            foreach (var row in rows)
            {
                if (row.Length > 0) list.AddData(Array.ConvertAll(row, static text => new CellInfo(text)));
                else CDebug.LogFormat("table view problem: data length is 0 for index={0}", index);
            }
            AddWidget(list);
            return list;
        }
    }

    void LeaveTable()
    {
        draw_type = DrawType.main;
        RemoveWidget(table_local_lv);
        RemoveWidget(table_server_lv);
    }

    protected override void DrawBody()
    {
        if (draw_type == DrawType.main) OnDrawMain();
        else OnDrawTable();
    }

    void OnDrawMain()
    {
        DrawHeader();
        var version = GlobalUtilites.AppVersion;
        var status = server_table switch
        {
            null => $"версия: {version}, нет ответа сервера",
            [] => $"версия: {version}, конфиг пуст",
            _ when is_local_cashe => $"версия: {version}, локальный кеш",
            _ => $"версия: {version}, подгрузка конфига завершена",
        };
        Gui.Text(new(base_rect.X + 10f, 40f, base_rect.Width - 5f, 30f), status, GuiStyle.Label with { FontSize = 16f });
        main_lv.Draw(base_rect.X + 5f, base_rect.Y + 52f, base_rect.Width - 10f, base_rect.Height - 57f);
    }

    void OnDrawTable()
    {
        Gui.Box(base_rect, name, TitleStyle);
        if (Gui.Button(new(base_rect.X + 5f, base_rect.Y + 5f, 30f, 30f), "<-"))
            LeaveTable();
        if (Gui.Button(new(base_rect.X + base_rect.Width - 35f, base_rect.Y + 5f, 30f, 30f), "X")) enabled = false;
        var label_style = GuiStyle.Label with { FontSize = 15f };
        Gui.Text(new(base_rect.X + 10f, 55f, base_rect.Width - 5f, 25f), cur_table_path, label_style);

        const float top = 63f;
        var (x, y, width) = (base_rect.X + 5f, base_rect.Y + top, base_rect.Width - 10f);
        if (!IsServerTableExists())
        {
            table_local_lv.Draw(x, y, width, base_rect.Height - 10f - top);
            return;
        }
        var half = (base_rect.Height - top - 36.5f) / 2f;
        table_local_lv.Draw(x, y, width, half);
        Gui.Text(new(base_rect.X + 10f, y + half, width, 25f), "Сервер:", label_style);
        table_server_lv.Draw(x, y + half + 25f, width, half);
        // row beside row
        if (table_local_lv.IsScrolled()) table_server_lv.SetScrollPos(table_local_lv.GetScrollPos());
        else if (table_server_lv.IsScrolled()) table_local_lv.SetScrollPos(table_server_lv.GetScrollPos());
    }
}
