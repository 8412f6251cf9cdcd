/// <summary>Asks whether the player really wants to give up the level. The hand and the stock make room for the question.</summary>
public sealed class LevelQuit : BaseWindow
{
    GameFieldInfo? fieldInfo;
    bool isExit;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        fieldInfo = matchMgr.GetFieldInfo();
        fieldInfo?.MoveHandDeckCardDown();
    }

    /// <summary>Giving up is a loss, and ends like any other.</summary>
    public void OnGameExit()
    {
        if (isExit) return;
        isExit = true;
        fieldInfo?.CreateGameLose();
        if (wndMgr.GetWindowObj<GameConsole>() is { HasBody: true } console)
        {
            console.MoveToEndBefoLevelComplete();
            console.MoveToEndTop();
        }
        CloseWindow();
    }

    protected override void OnClose()
    {
        eventMgr.AddSender(Node, EventMsgType.GameConsoleHideOptions);
        base.OnClose();
        if (!isExit) fieldInfo?.MoveHandDeckCardUp();
    }
}
