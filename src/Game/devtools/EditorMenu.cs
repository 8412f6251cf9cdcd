/// <summary>A menu that adds a card of the field to the lesson that is being edited. A tap beside the menu closes it.</summary>
public sealed class EditorMenu : Behaviour
{
    protected override void OnStart()
    {
        Node.Part<Button>("Menu/AddToTipsBtn").OnlyOnClick(OnAddTips);
        Get<Button>()?.OnlyOnClick(OnClose);
    }

    void OnAddTips()
    {
        CDebug.Log("EditorMenu: OnAddTips");
        if (wndMgr.GetEditorMenuComponent() is { } menu)
            eventMgr.AddSender(Node, EventMsgType.EditorAddTipsCell, new AddCellInfo(menu.id));
        wndMgr.ClearEditorMenu();
    }

    static void OnClose() => wndMgr.ClearEditorMenu();
}

/// <summary>Asks the lesson that is being edited to take a card.</summary>
public sealed record AddCellInfo(int id);
