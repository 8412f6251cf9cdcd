using Korva.WrapContent;
using RealtimePlugin;
using static Korva.Utilites.Outside;

// The team's chat. ChatMgr makes a new list with each change, so the page only compares it with the one that it shows.
public sealed partial class PlayerTeam
{
    const int LimitMsgLength = 200, ChatDelta = 4, UnknownHeight = 180, InboxLimit = 20;
    const uint MsgCount = 25;

    static string draft = ""; // what the player had written when the window closed
    static uint draftTeam; // and for which team

    Chat.Message[] talk = [];
    int[] chatHeightArr = [];
    string sending = "";
    bool writesOn;
    double lastTimeCheck;

    WrapScroll ChatScroll => field ??= Part<WrapScroll>("Chat/Scroll View");
    InputField ChatInput => field ??= Part<InputField>("Chat/InputField");
    Label Ruler => field ??= Part<Label>("Chat/Scroll View/Content/Row/MessageMy/back/TextMess"); // of the row that the others are copied from; it never shows

    void PrepareChat()
    {
        Fill<PTChatListItem, Chat.Message>(ChatScroll, () => talk, static (row, said) => row.SetItemData(said));
        ChatScroll.onHeightItem = index => index < chatHeightArr.Length ? chatHeightArr[index] : UnknownHeight;
        ChatScroll.onPull = atTop =>
        {
            if (atTop && !chatMgr.IsAllMessages() && !chatMgr.IsMessangesQueryWait() && chatMgr.GetTopMessageId() is not 0 and var oldest) chatMgr.GetMessages(oldest, MsgCount);
        };
        ChatInput.Limit = LimitMsgLength;
        ChatInput.Text = draft;
        ChatInput.Submitted += _ =>
        {
            OnChatKeyboard();
            writesOn = true;
        };
    }

    void InitMyTeamChat()
    {
        var wasOpen = selTab == Tabs.chat && Part("Chat").Active;
        PayFirstJoin();
        Open("Chat", Tabs.chat, "players_t21");
        if (draftTeam != dataMgr.GetPlayerTeamId()) ChatInput.Text = "";
        draftTeam = dataMgr.GetPlayerTeamId();
        InitRequestLifeBtn();
        if (wasOpen) FollowTalk();
        else
        {
            SetTalk(chatMgr.GetMessageArr(), 0);
            ChatScroll.ReInit(talk.Length, 0, UnknownHeight);
            ChatScroll.ToEnd();
            ClearChatNotify();
        }
    }

    void RunTalk()
    {
        if (SinceStart - lastTimeCheck > 1f) InitRequestLifeBtn();
        if (selTab != Tabs.chat) return;
        FollowTalk();
        if (writesOn) // after Enter the player can go on typing
        {
            writesOn = false;
            ChatInput.Focus();
        }
    }

    /// <summary>Shows new messages. The list scrolls to them when the player is at its end, and stays where he reads older ones.</summary>
    void FollowTalk()
    {
        var now = chatMgr.GetMessageArr();
        if (now == talk) return;
        var follows = talk.Length == 0 || ChatScroll.IsAtEnd;
        var older = talk is [var first, ..] ? Math.Max(Array.IndexOf(now, first), 0) : 0;
        var isNew = now.Length - older > talk.Length;
        SetTalk(now, older);
        ChatScroll.Grow(now.Length, older);
        if (follows) ChatScroll.ToEnd();
        if (follows && isNew && ChatScroll.RowOf(now.Length - 1) is { } row)
            tweenMgr.Scale(row, new(.3f, .3f, 1f), Vector3.One, .35f, checkObj: true);
        ClearChatNotify();
    }

    /// <param name="older">How many older messages have come in front of those that are measured already.</param>
    void SetTalk(Chat.Message[] now, int older)
    {
        var heights = new int[now.Length];
        for (var i = 0; i < now.Length; i++)
        {
            var known = i - older;
            heights[i] = known >= 0 && known < talk.Length && talk[known] == now[i] ? chatHeightArr[known] : GetMessageHeight(now[i]);
        }
        (talk, chatHeightArr) = (now, heights);
        Part("Chat/Empty").Active = now.Length == 0;
    }

    int GetMessageHeight(Chat.Message message)
    {
        if (message.type_id == Chat.MessageType.Message) Ruler.Text = message.content;
        return GetHeight(message, Ruler.LineCount, message.user_id == chatMgr.GetMeAccountId());
    }

    public static int GetHeight(Chat.Message message, int lines, bool isMine) => ChatDelta + (message.type_id, message.content) switch
    {
        (Chat.MessageType.Message, _) => (int)MathF.Ceiling(lines * 50f * 1.4f) + 12 + (int)MathF.Ceiling((lines + 2) * .8f) + 116,
        (Chat.MessageType.UserRequest, Chat.MESSAGE_USER_REQUESTED) => 200,
        (Chat.MessageType.LifeRequest, Chat.MESSAGE_LIFE_REQUESTED) => isMine ? 240 : 278,
        _ => 164,
    };

    static void ClearChatNotify()
    {
        if (chatMgr.GetLastMsgId() is not 0 and var last) dataMgr.SetLastMsgId(last);
        wndMgr.ShowChatNotify(false, 0f, 0f);
    }

    // ---- writing ----

    /// <summary>Sends what is written. It stays in the field until the server has it.</summary>
    public void OnChatKeyboard()
    {
        var text = ChatInput.Text.Trim();
        if (text.Length == 0 || World.Any<ChatSendMessageComponent>()) return;
        CDebug.LogFormat("PlayerTeam: SendMessage str={0}", text);
        sending = text;
        chatMgr.SendMessage(text);
    }

    void OnSent()
    {
        if (!chatMgr.HasFailed(ChatResult.sendmessage) && ChatInput.Text.Trim() == sending) ChatInput.Text = "";
    }

    // ---- tickets ----

    void InitRequestLifeBtn()
    {
        lastTimeCheck = SinceStart;
        var wait = chatMgr.GetNetxtTimeLifeReques();
        Show(Part("Chat/ButtonRequest"), wait);
        if (!chatMgr.IsJoinedTeam()) wait = 0; // without a team, the button on the empty page of tickets leads to the list of teams
        Show(Part("Gifts/NoGifts/ButtonRequest"), wait);
        Part<Label>("Gifts/NoGifts/Text").Key = wait > 0 ? "ui_team_chat_myask" : "ui_team_nogifts";

        static void Show(Node button, int wait)
        {
            (button.Part("Enable").Active, button.Part("DisableTimer").Active) = (wait <= 0, wait > 0);
            if (wait > 0) button.Part<Label>("DisableTimer/TextTimer").Text = LocalizationUtility.GetTimeLabel(wait);
        }
    }

    public void OnLifeRequest()
    {
        if (chatMgr.GetNetxtTimeLifeReques() > 0 || World.Any<ChatSendLifeRequest>()) return;
        if (chatMgr.GetLifeMessages().Length < InboxLimit) chatMgr.SendLifeRequest();
        else ShowNote("Team_InboxIsFull", TeamAct.inbox_isfull);
    }

    /// <summary>From the empty page of tickets to where they can be asked for.</summary>
    public void OnLifeRequestAlone()
    {
        if (selTab == Tabs.getlife) InitMyTeamChat();
        else OnTeamsClick();
    }
}
