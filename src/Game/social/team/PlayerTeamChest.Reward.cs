using RealtimePlugin;

// What the player's part in the chest has earned. Each stage is his as soon as it is opened; the rest only shows it.
public sealed partial class PlayerTeamChest
{
    const float OpeningTime = 2f, FlyTime = .5f, FlyStep = .1f, HideTime = .25f, ChangeTime = .35f; // seconds

    uint reward_contest_id;
    int reward_stage; // the one that was opened last
    bool wait_show_next_reward;
    List<Node> prizes = [];

    void InitReward()
    {
        reward_contest_id = dataMgr.GetFistChestRewardRowId();
        contest_row = dataMgr.GetStageRowById(reward_contest_id);
        ShowPanels("Players", "ClaimReward");
        Part("ClaimReward/Panel/Item").Active = Part("ClaimReward/PrizeBody").Active = false;
        InitPlayers(reward_contest_id);
    }

    bool IsRewardStageExists(int stage) =>
        !dataMgr.IsContestRewardDone(reward_contest_id, (uint)stage) && Array.Exists(dataMgr.GetChestRewardRow(reward_contest_id), reward => reward.stage == stage);

    /// <summary>Opens the next chest that waits.</summary>
    void GetNextReward()
    {
        do reward_stage++;
        while (reward_stage <= LastStage && !IsRewardStageExists(reward_stage));
        if (reward_stage > LastStage)
        {
            App.Log.Warning($"can't find reward for contest {reward_contest_id}");
            return;
        }

        CDebug.LogFormat("PlayerTeamChest reward_stage={0}", reward_stage);
        var goods = dataMgr.AddChestRewardToPlayer(reward_contest_id, (uint)reward_stage);
        var prize = Part("ClaimReward/PrizeBody");
        prize.Part<Image>("Chest").Picture = Chest(reward_stage, "_Body");
        prize.Part<Image>("Chest/ChestHat").Picture = Chest(reward_stage, "_Hat");
        prize.Part("Particles").Active = false;
        (prize.Active, prize.LocalScale) = (true, Vector3.One);
        prize.GetOrAdd<Animator>().Play("SurpricePrize"); // sic
        tweenMgr.Wait(OpeningTime, Node, () => prize.Part("Particles").Active = true);
        ShowGoods(goods, prize);
    }

    void ShowGoods(Dictionary<PlayerItemType, int> goods, Node prize)
    {
        foreach (var old in prizes) old.Destroy();
        prizes = RewardCell.Row(Part("ClaimReward/Panel/Item"), goods);
        var delay = OpeningTime;
        foreach (var item in prizes)
        {
            var place = item.LocalPosition;
            var chest = new Vector3(item.Parent!.ToLocal(new(prize.Position.X, prize.Position.Y)), 0f);
            item.LocalScale = new(0f, 0f, 1f);
            tweenMgr.Scale(item, new(0f, 0f, 1f), Vector3.One, FlyTime, checkobj: true).SetDelay(delay);
            tweenMgr.Move(item, chest, place, FlyTime, checkobj: true).SetLocal(true).SetEase(Easing.Ease.EaseOutBack).SetDelay(delay);
            delay += FlyStep;
        }
    }

    /// <summary>The next chest, or the way out when there is none.</summary>
    public void OnRewardClick()
    {
        if (wait_show_next_reward) return;
        if (IsRewardStageExists(reward_stage + 1)) ShowNextReward();
        else CloseWindow();
    }

    /// <summary>Nobody leaves a chest behind: the way out leads past the next one.</summary>
    public override bool BeforeCloseCheck()
    {
        if (!canClose || wait_show_next_reward) return false;
        if (open_act != OpenAction.get_play_reward || !IsRewardStageExists(reward_stage + 1)) return true;
        ShowNextReward();
        return false;
    }

    void ShowNextReward()
    {
        wait_show_next_reward = true;
        InteractableCanvas(false);
        foreach (var shown in prizes.Append(Part("ClaimReward/PrizeBody")))
            tweenMgr.Scale(shown, Vector3.One, Vector3.Zero, HideTime, checkobj: true).SetEase(Easing.Ease.EaseInBack);
        tweenMgr.Wait(ChangeTime, Node, () =>
        {
            GetNextReward();
            wait_show_next_reward = false;
            InteractableCanvas(true);
        });
    }
}
