/*
 * Draws one row of the team chat by showing at most one of seven child groups and hiding the
 * others. SetItemData is the way in: it keeps the message, lets GetGroup turn its type and content
 * into a group name, and passes that group to the method that fills it. The button callbacks run
 * later and read the kept message at the moment of the press.
 */
using Korva.WrapContent;
using RealtimePlugin;

/// <summary>An entry of the team's chat: a message, a member who came or left, or a request to join or for tickets.</summary>
public sealed class PTChatListItem : WrapScrollItem
{
    const int HelpersAtMost = 5;
    const float Margin = 60f, LeastWidth = 420f, Shadow = 31f; // canvas units

    /// <summary>
    /// These are names of child nodes. GetGroup must return one of them or an empty string, because
    /// SetItemData hides a group only if it is listed here.
    /// </summary>
    static readonly string[] groups = ["Message", "MessageMy", "PlayerJoin", "PlayerLeave", "RequestJoin", "RequestHappy", "RequestHappyMy"];

    Chat.Message msg = new();

    public void SetItemData(Chat.Message msg)
    {
        this.msg = msg;
        var isMine = msg.user_id == chatMgr.GetMeAccountId();
        var group = GetGroup(msg, isMine);
        foreach (var name in groups) Node.Part(name).Active = name == group;
        // A type or content that GetGroup doesn't know leaves the row blank: the loop above has
        // already hidden all groups.
        if (group.Length == 0) return;
        var shown = Node.Part(group);
        switch (group)
        {
            case "Message" or "MessageMy": ShowText(shown.Part("back"), msg, isMine); break;
            case "RequestHappy" or "RequestHappyMy": ShowHelp(shown, isMine); break;
            case "RequestJoin": ShowKnock(shown, isMine); break;
            default: shown.Part<Label>("TextName").Text = msg.creator_name; break;
        }
    }

    static string GetGroup(Chat.Message msg, bool isMine) => (msg.type_id, msg.content) switch
    {
        (Chat.MessageType.Message, _) => isMine ? "MessageMy" : "Message",
        (Chat.MessageType.Action, "user_joined") => "PlayerJoin",
        (Chat.MessageType.Action, "user_leaved" or "user_dismissed") => "PlayerLeave",
        (Chat.MessageType.UserRequest, Chat.MESSAGE_USER_REQUESTED) => "RequestJoin",
        (Chat.MessageType.LifeRequest, Chat.MESSAGE_LIFE_REQUESTED) => isMine ? "RequestHappyMy" : "RequestHappy",
        _ => "",
    };

    /// <summary>A bubble is as wide as what is said in it.</summary>
    static void ShowText(Node back, Chat.Message msg, bool isMine)
    {
        var (name, text) = (back.Part<Label>("TextName"), back.Part<Label>("TextMess"));
        if (!isMine) name.Text = msg.creator_name;
        text.Text = msg.content;
        // The wider of text and name decides. A text 300.2 wide gives 301 + 120 = 421; one of 200
        // gives 320 and is raised to 420.
        var width = Math.Max(MathF.Ceiling(Math.Max(text.TextSize.X, name.TextSize.X)) + 2f * Margin, LeastWidth);
        var rect = back.MakeRect();
        (rect.SizeDelta, rect.AnchoredPosition) = (new(width, Shadow), rect.AnchoredPosition with { X = isMine ? -width / 2f : width / 2f });
    }

    void ShowHelp(Node shown, bool isMine)
    {
        var slider = shown.Part<Slider>("TeamHelp");
        // Without the cast this would be a division of integers, and two helpers of five would
        // give 0 instead of 0.4.
        slider.Value = (float)msg.replies.Length / HelpersAtMost;
        slider.Node.Part<Label>("Text").Text = $"{msg.replies.Length}/{HelpersAtMost}";
        if (isMine) return;
        shown.Part<Label>("TextName").Text = msg.creator_name;
        var button = shown.Part<BaseButton>("ButtonHelp");
        button.SetCallback(OnRequestLife);
        (button.Node.Part("Enable").Active, button.Node.Part("Disable").Active) = (CanHelp, !CanHelp);
    }

    void ShowKnock(Node shown, bool isMine)
    {
        shown.Part<Label>("TextName").Text = msg.creator_name;
        var (yes, no) = (shown.Part<BaseButton>("ButtonYes"), shown.Part<BaseButton>("ButtonNo"));
        // Only the room's owner may answer, not to a request of his own, and only while nobody has
        // replied.
        yes.Node.Active = no.Node.Active = !isMine && chatMgr.IsMeRoomOwner() && msg.replies.Length == 0;
        yes.SetCallback(() => chatMgr.SendUserRequestAnswer(msg.id, true));
        no.SetCallback(() => chatMgr.SendUserRequestAnswer(msg.id, false));
    }

    bool CanHelp => msg.replies.Length < HelpersAtMost && !msg.replies.Contains(chatMgr.GetMeAccountId());

    void OnRequestLife()
    {
        // The callback stays on the button even when its disabled look is shown, so the press is
        // checked again.
        if (!CanHelp) return;
        CDebug.LogFormat("OnRequestLife msg.id={0}", msg.id);
        var place = Node.Part("RequestHappy/ButtonHelp").Position;
        chatMgr.SendLifeRequestAnswer(msg.id, place.X, place.Y);
    }
}
