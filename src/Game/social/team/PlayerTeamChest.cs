using Korva.WrapContent;
using RealtimePlugin;
using static Korva.Utilites.Outside;

/// <summary>The chest that a team fills with the stars of its members: who has given how many, how full it is, and what is in it for the player.</summary>
public sealed partial class PlayerTeamChest : BaseWindow
{
    /// <summary>The stage that is being filled, one that is full, or the rewards that the player hasn't taken yet.</summary>
    public enum OpenAction { play_contest, completed_contest, get_play_reward }

    const int LastStage = 3;
    const float TimerTime = .5f; // seconds

    static readonly string[] panels = ["Players", "Process", "ClaimReward", "Finish", "Gears"];

    EcsFilter<GetChestTopComplete> Tops => field ??= World.Filter<GetChestTopComplete>();
    OpenAction openAct;
    Chat.StageRow contestRow = new();
    Chat.User[] members = []; // as they were when it opened: a member who leaves keeps his share
    Chat.ChestRow[] chestRows = [];
    double lastTmTimer;

    /// <summary>To be set before it opens.</summary>
    public void SetOpenAction(OpenAction act) => openAct = act;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        CDebug.LogFormat("PlayerTeamChest: Init open_act={0}", openAct);
        World.RemoveAll<GetChestTopComplete>();
        members = chatMgr.IsJoinedTeam() ? chatMgr.GetUsersArr() : [new() { id = chatMgr.GetMeAccountId(), first_name = chatMgr.GetMeAccountName() }];
        PlayerTeam.Fill<TeamChestListItem, Chat.User>(Part<WrapScroll>("Players/Scroll View"), () => members, (row, user) => row.SetItemData(Of(user), user.first_name));
        Part("ButtonTournament").Active = openAct != OpenAction.get_play_reward && dataMgr.GetCurrentGroupmentContestId() != 0;

        if (openAct == OpenAction.get_play_reward)
        {
            InitReward();
            return;
        }
        contestRow = openAct == OpenAction.play_contest ? dataMgr.GetTeamChestStageRowUncomplete() : dataMgr.GetTeamChestStageRowCompleted();
        ShowPanels("Gears");
    }

    protected override void OnAfterActive() => tweenMgr.Wait(tmShow, Node, () =>
    {
        if (openAct != OpenAction.get_play_reward) dataMgr.StartChestTopById(contestRow.contest_id);
        else if (rewardStage == 0) GetNextReward();
    });

    protected override void OnUpdate()
    {
        if (rewardStage > LastStage) CloseWindow(); // another device has taken it meanwhile
        if (openAct != OpenAction.get_play_reward && !dataMgr.IsCurrentContestExists(contestRow.contest_id)) CloseWindow(); // its week is over, perhaps already when it opened
        if (!Tops.IsEmpty) // also after a failure: then it shows what is known
        {
            World.RemoveAll<GetChestTopComplete>();
            if (openAct != OpenAction.get_play_reward) ShowContest();
        }
        if (SinceStart - lastTmTimer < TimerTime) return;
        lastTmTimer = SinceStart;
        Part<Label>("Process/Timer/Text").Text = LocalizationUtility.GetTimeLabel(dataMgr.GetTeamChestTimeLeft());
    }

    public void OnTournament() => SetPreviousWnd<PlayerTeamTournament>();

    void ShowContest()
    {
        if (openAct == OpenAction.completed_contest) ShowPanels("Players", "Finish");
        else
        {
            ShowPanels("Players", "Process");
            InitProgress();
        }
        InitPlayers(contestRow.contest_id);
    }

    void ShowPanels(params ReadOnlySpan<string> shown)
    {
        foreach (var name in panels) Part(name).Active = shown.Contains(name);
    }

    void InitPlayers(uint contest)
    {
        chestRows = dataMgr.GetChestRows(contest);
        Part<WrapScroll>("Players/Scroll View").ReInit(members.Length, 0, 169);
    }

    Chat.ChestRow Of(Chat.User user) => Array.Find(chestRows, row => row.user_id == user.id) ?? new() { user_id = user.id };

    /// <summary>Everybody's stars count, including those of members who have left.</summary>
    void InitProgress()
    {
        var total = dataMgr.GetChestRows(contestRow.contest_id).Sum(static row => (long)row.score);
        var slider = Part<Slider>("Process/Slider");
        slider.Value = contestRow.range == 0 ? 0f : (float)total / contestRow.range;
        slider.Node.Part<Label>("Text").Text = $"{total}/{contestRow.range}";

        var stage = (int)contestRow.stage;
        if (stage is < 1 or > LastStage)
        {
            CDebug.Log("PlayerTeamChest: can't find chest stage");
            return;
        }
        Part<Image>("Process/Chests/Cheast1").Picture = Chest(stage);
        var isLast = !ShowNext("Process/Chests/Cheast3", stage + 2);
        ShowNext("Process/Chests/Cheast2", stage + 1);
        if (isLast) Part("Process/Chests/Cheast2").LocalPosition = Part("Process/Chests/Cheast2").LocalPosition with { X = 0f }; // the only one stands in the middle
    }

    /// <returns>Whether the contest has this stage.</returns>
    bool ShowNext(string part, int stage)
    {
        var (next, row) = (Part(part), dataMgr.GetTeamChestStageRow((uint)stage));
        next.Active = row.range > 0 && stage <= LastStage;
        if (!next.Active) return false;
        next.Part<Image>("Cheast").Picture = Chest(stage);
        next.Part<Label>("Count/Text").Text = LocalizationUtility.GetFormatNumber((int)row.range);
        return true;
    }

    static Picture? Chest(int stage, string part = "") => wndMgr.GetSpriteCompressCashe($"UI_Chest{stage}{part}");
}

/// <summary>A member and what he has given to the chest.</summary>
public sealed class TeamChestListItem : WrapScrollItem
{
    public void SetItemData(Chat.ChestRow row, string name)
    {
        var player = Node.Part("ItemPlayer");
        PlayerTeam.ShowOwn(player.Part<Image>("back"), player.Part<Image>("back/backCup"), row.user_id == chatMgr.GetMeAccountId());
        player.Part<Label>("TextPosition").Text = $"{index + 1}";
        player.Part<Label>("Grid/TextName").Text = name;
        PlayerTeam.ShowLeader(player.Part("Grid"), row.user_id);
        player.Part<Label>("TextScore").Text = LocalizationUtility.GetFormatNumber((int)row.score);
    }
}
