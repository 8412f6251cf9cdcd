/*
 * Runs checks on the current level or on all of them and lists what they find. Each button pairs a
 * run over all levels with the check of one field that belongs to it. The second is needed again
 * when a row of the long list is clicked: Open loads that level, repeats the check there and
 * selects the cards at fault. isAllErrors says which of the two lists is drawn.
 */
using static GameFieldInfo;

namespace AIMGUI;

/// <summary>The page of the checks: the same that the workshop runs over all levels. A fault's cards are marked on the field.</summary>
public sealed partial class AIMGUIEditConsole
{
    readonly AIMGUIListView currentErrorsListView = new();
    readonly AIMGUICustomList allErrorsListView = new();
    bool isAllErrors;

    void InitErrorLists()
    {
        currentErrorsListView.SetFontSize(12);
        currentErrorsListView.SetColumns([new("Error", 205f)]);
        allErrorsListView.SetFontSize(12);
        allErrorsListView.SetColumns([new("...", 25f, ColumnType.action), new("error", 180f)]);
        AddWidget(currentErrorsListView);
        AddWidget(allErrorsListView);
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
        if (isAllErrors) allErrorsListView.Draw(place.X, place.Y, place.Width, place.Height);
        else currentErrorsListView.Draw(place.X, place.Y, place.Width, place.Height);
    }

    /// <summary>
    /// An empty text in clean means that no row is added when nothing is found.
    /// </summary>
    void CheckCurrent(Func<GameFieldInfo, ErrorInfo[]> check, string clean)
    {
        if (FieldInfo is not { } field) return;
        SetTipsDataToField();
        var errors = check(field);
        CDebug.LogFormat("error: error count={0}", errors.Length);
        isAllErrors = false;
        currentErrorsListView.ClearData();
        foreach (var error in errors) currentErrorsListView.AddData([error.msg]);
        if (errors.Length == 0 && clean.Length > 0) currentErrorsListView.AddData([clean]);
        // Runs without errors too, which clears the selection. Cards are not made unique: errors
        // with cards 3, 5 and 5, 8 give 3, 5, 5, 8.
        MarkCards([.. errors.SelectMany(static error => error.cards)]);
    }

    void CheckAll(Func<LevelCheckHelper, bool> run, Func<GameFieldInfo, ErrorInfo[]> check)
    {
        var tool = new LevelCheckHelper();
        // The returned bool is not used; the rows come from the messages that the run leaves in
        // tool.
        run(tool);
        isAllErrors = true;
        allErrorsListView.ClearData();
        // A row can be clicked if it is an error and names a level. Other messages get an "i"
        // without an action.
        foreach (var found in tool.GetMsgArr())
            allErrorsListView.AddData(found.msgtype == LevelCheckHelper.MsgType.error && found.levelname.Length > 0
                ? [new(">", (_, _) => Open(found.levelname, check)), new(found.msg)]
                : [new("i"), new(found.msg)]);
    }

    void Open(string level, Func<GameFieldInfo, ErrorInfo[]> check)
    {
        levelNumStr = $"{MatchMgr.GetLevelIndexByName(level)}";
        // The cards exist once the level is loaded, so the check waits for the callback. Loading
        // clears the list of the current level but not this one, so the next row can be clicked
        // afterwards.
        OnLoad(() =>
        {
            if (FieldInfo is { } field) MarkCards([.. check(field).SelectMany(static error => error.cards)]);
        });
    }

    static void MarkCards(int[] cards)
    {
        if (FieldInfo is not { } field) return;
        field.ClearCardSelected();
        field.AddSelectCard(cards);
        field.ShowSelected();
    }
}
