// Teams and their chat.
public sealed partial class MainPanel
{
    Node ChatNotify => field ??= Part("BottomRight/Container/ButtonTeam/Notify");
    EcsFilter<ShowChatNotify> Notices => field ??= World.Filter<ShowChatNotify>();

    public void OnTeam()
    {
        if (IsLeaving) return;
        wndMgr.OnTeam();
        analyticMgr.D2DTeamAction("Open_icon");
    }

    /// <summary>A mark for new messages of the team, which pops up after a delay.</summary>
    void RunChatNotify(float delta)
    {
        if (Notices.First is not { } notice) return;
        if (notice.eneble && (notice.curtmwait += delta) < notice.tmcountwait || notice.eneble == ChatNotify.Active) return;
        ChatNotify.Active = notice.eneble;
        if (notice.eneble) tweenMgr.Scale(ChatNotify, new(0f, 0f, 1f), Vector3.One, notice.tmcountmove, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
    }
}
