// Teams and their chat.
public sealed partial class MainPanel
{
    Node chat_notify => field ??= Part("BottomRight/Container/ButtonTeam/Notify");
    EcsFilter<ShowChatNotify> _notices => field ??= _world.Filter<ShowChatNotify>();

    public void OnTeam()
    {
        if (IsLeaving) return;
        wndMgr.OnTeam();
        analyticMgr.D2DTeamAction("Open_icon");
    }

    /// <summary>A mark tells that the team has said something new; it pops up after its moment.</summary>
    void RunChatNotify(float delta)
    {
        if (_notices.First is not { } notice) return;
        if (notice.eneble && (notice.curtmwait += delta) < notice.tmcountwait || notice.eneble == chat_notify.Active) return;
        chat_notify.Active = notice.eneble;
        if (notice.eneble) tweenMgr.Scale(chat_notify, new(0f, 0f, 1f), Vector3.One, notice.tmcountmove, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
    }
}
