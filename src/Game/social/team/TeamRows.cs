/*
 * Fills the rows for teams, members and given tickets. A row can be filled again for somebody
 * else, so SetItemData sets the state anew and handlers read the current userId or index when they
 * run. The member rows share ShowMember, which must run before anything that compares userId. Rows
 * with a delete button talk to each other by an event, so that opening one closes the rest.
 */
using Korva.WrapContent;
using RealtimePlugin;

/// <summary>A team in the list of teams.</summary>
public sealed class PTRoomListItem : WrapScrollItem
{
    /// <summary>
    /// The index counts from zero, so the first row shows 1.
    /// </summary>
    public void SetItemData(Chat.Room room, Action? callback)
    {
        Node.Part<Label>("TextPosition").Text = $"{index + 1}";
        Node.Part<Label>("TextNameTeam").Text = room.title;
        Node.Part<Label>("TextScore").Text = $"{room.members_count}/{room.max_members}";
        Node.Part<Image>("Badge").Picture = PlayerTeam.GetBadge(room.cover_id);
        Node.Part("Closed").Active = room.is_private;
        Node.Part<BaseButton>("ButtonViewTeam").SetCallback(callback);
    }
}

/// <summary>A member with his place and stars.</summary>
public abstract class TeamMemberItem : WrapScrollItem
{
    /// <summary>
    /// Remembered because taps and events come after the row was filled and must concern the member
    /// it shows then.
    /// </summary>
    protected uint userId;

    /// <summary>
    /// The label of the name is passed in, as the derived rows keep it under different paths. The
    /// place is the row's index, so the list has to be in order of place already.
    /// </summary>
    protected void ShowMember(Chat.User user, Label name)
    {
        userId = user.id;
        name.Text = user.first_name;
        var back = Node.Part("TeamMember/back");
        back.Part<Label>("backCup/TextScore").Text = LocalizationUtility.GetFormatNumber(user.star);
        PlayerTeam.ShowPlace(back.Part<Label>("TextPosition"), back.Part<Image>("PosImage"), index);
        PlayerTeam.ShowOwn(back.Part<Image>(""), back.Part<Image>("backCup"), user.id == chatMgr.GetMeAccountId());
    }
}

/// <summary>A member whom the leader may send away: a tap shows the button for it, in one row at a time.</summary>
public sealed class PTUserListItem : TeamMemberItem
{
    const float Time = .3f;

    Node Delete => field ??= Node.Part("ButtonDelete");
    /// <summary>
    /// Tells OnDestroy, too, whether there is a receiver to remove.
    /// </summary>
    bool isBound;

    public void SetItemData(Chat.User user)
    {
        Bind();
        // Hidden at once and without a tween: the button may still be open from the member shown
        // before.
        Delete.Active = false;
        ShowMember(user, Node.Part<Label>("Grid/TextName"));
        PlayerTeam.ShowLeader(Node.Part("Grid"), user.id);
    }

    void Bind()
    {
        // Without this check each refill would add one more event receiver.
        if (isBound) return;
        isBound = true;
        Node.GetOrAdd<BaseButton>().SetCallback(OnEnableDeleteBtn);
        Delete.GetOrAdd<BaseButton>().SetCallback(OnLeaveUser);
        // The event carries the id of the member whose button has opened. If that is 7, the row of
        // 9 closes its button and the row of 7 ignores its own message.
        eventMgr.AddReceiver(Node, EventMsgType.OnPTDelBtnEnable, (_, user) =>
        {
            if (user is uint id && id != userId) EnableDisBtn(false);
        });
    }

    protected override void OnDestroy()
    {
        if (isBound) eventMgr.RemoveReceiver(Node);
    }

    void OnEnableDeleteBtn()
    {
        // Only the leader gets the button, and not on his own row. A second tap closes it again.
        if (chatMgr.IsMeRoomOwner() && userId != chatMgr.GetMeAccountId()) EnableDisBtn(!Delete.Active);
    }

    /// <summary>
    /// Opening grows the button and tells the other rows. Closing shrinks it and deactivates it at
    /// the end of the tween; a button already hidden is left alone, so the event starts no tweens
    /// in rows that were closed.
    /// </summary>
    void EnableDisBtn(bool enable)
    {
        if (enable)
        {
            Delete.Active = true;
            tweenMgr.Scale(Delete, new(0f, 0f, 1f), Vector3.One, Time, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
            eventMgr.AddSender(Node, EventMsgType.OnPTDelBtnEnable, userId);
        }
        else if (Delete.Active)
            tweenMgr.Scale(Delete, Vector3.One, new(0f, 0f, 1f), Time, checkObj: true).SetEase(Easing.Ease.EaseInBack).OnComplete(Delete, () => Delete.Active = false);
    }

    void OnLeaveUser()
    {
        EnableDisBtn(false);
        // The receiver gets the row's index, not the user's id.
        eventMgr.AddSender(Node, EventMsgType.ChatUserDissmis, index); // sic
    }
}

/// <summary>A member who may lead the team next.</summary>
public sealed class PTUserLeaveListItem : TeamMemberItem
{
    /// <summary>
    /// The latest tween of the check mark, by which a refill can tell whether it is still growing.
    /// </summary>
    uint tweenId;

    public void SetItemData(Chat.User user, uint selectedId, Action<uint> onSelect)
    {
        ShowMember(user, Node.Part<Label>("TextName"));
        var check = Node.Part("Check");
        // A refill during the tween leaves the mark alone; setting its full size then would
        // disturb the animation.
        if (selectedId != userId) check.Active = false;
        else if (!tweenMgr.IsTweenExists(tweenId)) (check.Active, check.LocalScale) = (true, Vector3.One);
        Node.GetOrAdd<BaseButton>().SetCallback(() =>
        {
            check.Active = true;
            // Stored before onSelect, because the caller may refill the rows from there, and the
            // refill looks at tweenId.
            tweenId = tweenMgr.Scale(check, new(.25f, .25f, 1f), Vector3.One, .35f, checkObj: true).SetEase(Easing.Ease.EaseOutBack).id;
            onSelect(userId);
        });
    }
}

/// <summary>A ticket that somebody has given, to be taken once.</summary>
public sealed class PTLifeListItem : WrapScrollItem
{
    public void SetItemData(Chat.Message msg)
    {
        Node.Part<Label>("TextName").Text = msg.creator_name;
        var button = Node.Part<BaseButton>("ButtonGet");
        button.SetCallback(() =>
        {
            // Read at the tap and not when the row is filled, since scrolling moves the button.
            // Taps are ignored while another ticket is still being taken.
            var place = button.Node.Position;
            if (!chatMgr.IsWaitConsumeLife()) chatMgr.ConsumeLife(place.X, place.Y, msg.id);
        });
    }
}
