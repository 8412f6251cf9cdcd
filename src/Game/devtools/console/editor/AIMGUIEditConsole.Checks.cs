using static GameFieldInfo;

namespace AIMGUI;

/// <summary>The page of the checks: the same that the workshop runs over all levels. A fault's cards are marked on the field.</summary>
public sealed partial class AIMGUIEditConsole
{
    readonly AIMGUIListView current_errors_listview = new();
    readonly AIMGUICustomList all_errors_listview = new();
    bool is_all_errors;

    void InitErrorLists()
    {
        current_errors_listview.SetFontSize(12);
        current_errors_listview.SetColumns([new("Error", 205f)]);
        all_errors_listview.SetFontSize(12);
        all_errors_listview.SetColumns([new("...", 25f, ColumnType.action), new("error", 180f)]);
        AddWidget(current_errors_listview);
        AddWidget(all_errors_listview);
    }

    void DrawCheckArea()
    {
        Gui.Space(5f);
        Gui.BeginRow();
        if (Gui.Button("Check All")) CheckAll(static tool => tool.CheckAllLevels(), static field => field.GetFieldErrors(CheckType.card_type));
        if (Gui.Button("Check Current")) CheckCurrent(static field => field.GetFieldErrors(CheckType.card_type), "Ошибок не найдено");
        Gui.EndGroup();
        Gui.BeginRow();
        if (Gui.Button("Dist All")) CheckAll(static tool => tool.CheckAllLevelsDistance(), static field => field.GetCheckErrors());
        if (Gui.Button("Dist Current")) CheckCurrent(static field => field.GetCheckErrors(), "");
        Gui.EndGroup();

        var place = Gui.Place(0f, 440f);
        if (is_all_errors) all_errors_listview.Draw(place.X, place.Y, place.Width, place.Height);
        else current_errors_listview.Draw(place.X, place.Y, place.Width, place.Height);
    }

    void CheckCurrent(Func<GameFieldInfo, ErrorInfo[]> check, string clean)
    {
        if (fieldinfo is not { } field) return;
        SetTipsDataToField();
        var errors = check(field);
        CDebug.LogFormat("error: error count={0}", errors.Length);
        is_all_errors = false;
        current_errors_listview.ClearData();
        foreach (var error in errors) current_errors_listview.AddData([error.msg]);
        if (errors.Length == 0 && clean.Length > 0) current_errors_listview.AddData([clean]);
        MarkCards([.. errors.SelectMany(static error => error.cards)]);
    }

    void CheckAll(Func<LevelCheckHelper, bool> run, Func<GameFieldInfo, ErrorInfo[]> check)
    {
        var tool = new LevelCheckHelper();
        run(tool);
        is_all_errors = true;
        all_errors_listview.ClearData();
        foreach (var found in tool.GetMsgArr())
            all_errors_listview.AddData(found.msgtype == LevelCheckHelper.MsgType.error && found.levelname.Length > 0
                ? [new(">", (_, _) => Open(found.levelname, check)), new(found.msg)]
                : [new("i"), new(found.msg)]);
    }

    void Open(string level, Func<GameFieldInfo, ErrorInfo[]> check)
    {
        level_num_str = $"{MatchMgr.GetLevelIndexByName(level)}";
        OnLoad(() =>
        {
            if (fieldinfo is { } field) MarkCards([.. check(field).SelectMany(static error => error.cards)]);
        });
    }

    static void MarkCards(int[] cards)
    {
        if (fieldinfo is not { } field) return;
        field.ClearCardSelected();
        field.AddSelectCard(cards);
        field.ShowSelected();
    }
}
