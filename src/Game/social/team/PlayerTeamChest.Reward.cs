// The player's rewards from the chest. Each is his as soon as its stage is opened; the rest only shows it.
public sealed partial class PlayerTeamChest
{
    const float OpeningTime = 2f, FlyTime = .5f, FlyStep = .1f, HideTime = .25f, ChangeTime = .35f; // seconds

    uint rewardContestId;
    int rewardStage; // the one that was opened last
    bool waitShowNextReward;
    List<Node> prizes = [];

    void InitReward()
    {
        rewardContestId = dataMgr.GetFistChestRewardRowId();
        ShowPanels("Players", "ClaimReward");
        Part("ClaimReward/Panel/Item").Active = Part("ClaimReward/PrizeBody").Active = false;
        InitPlayers(rewardContestId);
    }

    bool IsRewardStageExists(int stage) =>
        !dataMgr.IsContestRewardDone(rewardContestId, (uint)stage) && Array.Exists(dataMgr.GetChestRewardRow(rewardContestId), reward => reward.stage == stage);

    /// <summary>Opens the next chest that waits.</summary>
    void GetNextReward()
    {
        do rewardStage++;
        while (rewardStage <= LastStage && !IsRewardStageExists(rewardStage));
        if (rewardStage > LastStage)
        {
            App.Log.Warning($"can't find reward for contest {rewardContestId}");
            return;
        }

        CDebug.LogFormat("PlayerTeamChest reward_stage={0}", rewardStage);
        var goods = dataMgr.AddChestRewardToPlayer(rewardContestId, (uint)rewardStage);
        var prize = Part("ClaimReward/PrizeBody");
        prize.Part<Image>("Chest").Picture = Chest(rewardStage, "_Body");
        prize.Part<Image>("Chest/ChestHat").Picture = Chest(rewardStage, "_Hat");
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
            tweenMgr.Scale(item, new(0f, 0f, 1f), Vector3.One, FlyTime, checkObj: true).SetDelay(delay);
            tweenMgr.Move(item, chest, place, FlyTime, checkObj: true).SetLocal(true).SetEase(Easing.Ease.EaseOutBack).SetDelay(delay);
            delay += FlyStep;
        }
    }

    /// <summary>Opens the next chest, or closes the window when there is none.</summary>
    public void OnRewardClick()
    {
        if (waitShowNextReward) return;
        if (IsRewardStageExists(rewardStage + 1)) ShowNextReward();
        else CloseWindow();
    }

    /// <summary>While there is another chest, closing the window opens that one instead, so that the player misses none.</summary>
    public override bool BeforeCloseCheck()
    {
        if (!canClose || waitShowNextReward) return false;
        if (openAct != OpenAction.get_play_reward || !IsRewardStageExists(rewardStage + 1)) return true;
        ShowNextReward();
        return false;
    }

    void ShowNextReward()
    {
        waitShowNextReward = true;
        InteractableCanvas(false);
        foreach (var shown in prizes.Append(Part("ClaimReward/PrizeBody")))
            tweenMgr.Scale(shown, Vector3.One, Vector3.Zero, HideTime, checkObj: true).SetEase(Easing.Ease.EaseInBack);
        tweenMgr.Wait(ChangeTime, Node, () =>
        {
            GetNextReward();
            waitShowNextReward = false;
            InteractableCanvas(true);
        });
    }
}
