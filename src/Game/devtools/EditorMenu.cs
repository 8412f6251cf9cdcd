/// <summary>Offers a card place of the field to the lesson that is being edited. A tap beside it closes it.</summary>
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
        var wndMgr = WorldModelLocator.Need<WindowMgr>();
        if (wndMgr.GetEditorMenuComponent() is { } menu)
            WorldModelLocator.Need<EventMgr>().AddSender(Node, EventMsgType.EditorAddTipsCell, new AddCellInfo(menu.id));
        wndMgr.ClearEditorMenu();
    }

    static void OnClose() => WorldModelLocator.Need<WindowMgr>().ClearEditorMenu();
}

/// <summary>Asks the lesson that is being edited to take a card.</summary>
public sealed record AddCellInfo(int id);
