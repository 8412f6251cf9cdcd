// The player's coins and those of the piggy bank: numbers that run up to their goal.
public sealed partial class GameConsole
{
    const float CoinsSeconds = 1.5f, PiggySeconds = 2.5f, PiggyFadeSeconds = .35f, PiggyStaySeconds = 3f;

    Node CoinIcon => field ??= Part("Top/Container/Coin/Coin");
    Label CoinsText => field ??= Part<Label>("Top/Container/Coin/Text");
    Label PiggyText => field ??= Part<Label>("Bottom/PiggyCounter/Counter/TextCoins");
    Group PiggyCounter => field ??= Part<Group>("Bottom/PiggyCounter");
    Group CoinsLight => field ??= Part<Group>("Top/Container/Coin/IconGreen");

    int lastPlayerCoins, showPlayerCoins, deltaPlayerCoins; // shown, goal, step of a frame
    int lastPbCoins, showPbCoins, deltaPbCoins;
    bool startShowPlayerCoins, startShowPbCoins;

    void FindCounters()
    {
        PiggyCounter.Node.Active = false;
        FindChest();
    }

    void ResetCounters()
    {
        startShowPlayerCoins = startShowPbCoins = false;
        ShowPlayerCoins(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        showPlayerCoins = lastPlayerCoins;
        PiggyCounter.Node.Active = false;
    }

    public void StartShowPlayerCoins(int endPlayerCoins, float seconds = CoinsSeconds)
    {
        showPlayerCoins = endPlayerCoins;
        deltaPlayerCoins = StepOf(endPlayerCoins - lastPlayerCoins, seconds);
        startShowPlayerCoins = true;
        if (endPlayerCoins > lastPlayerCoins) tweenMgr.CGAlpha(CoinsLight, .9f, 0f, CoinsSeconds, checkObj: true);
    }

    /// <summary>Ends the running up: what the player has is shown at once.</summary>
    public void MoveEndPlayerCoinsText()
    {
        startShowPlayerCoins = false;
        ShowPlayerCoins(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        showPlayerCoins = lastPlayerCoins;
    }

    void RunPlayerCoins()
    {
        if (!startShowPlayerCoins) return;
        if (lastPlayerCoins == showPlayerCoins) startShowPlayerCoins = false;
        else ShowPlayerCoins(Math.Min(lastPlayerCoins + deltaPlayerCoins, showPlayerCoins));
    }

    void ShowPlayerCoins(int coins)
    {
        lastPlayerCoins = coins;
        CoinsText.Text = LocalizationUtility.GetFormatNumber(coins);
    }

    public void StartShowPiggiBankCoins(int startCoins, int endCoins)
    {
        PiggyCounter.Node.Active = true;
        tweenMgr.CGAlpha(PiggyCounter, 0f, 1f, PiggyFadeSeconds, checkObj: true).OnComplete(PiggyCounter, () =>
            tweenMgr.CGAlpha(PiggyCounter, 1f, 0f, PiggyFadeSeconds).SetDelay(PiggyStaySeconds));
        PiggyCounter.Alpha = 0f;

        ShowPiggiBankCoins(startCoins);
        showPbCoins = Math.Min(dataMgr.GetPlayerPiggiBankMaxCoins(), endCoins);
        deltaPbCoins = StepOf(showPbCoins - startCoins, PiggySeconds);
        startShowPbCoins = true;
        BottomMainPt.MoveEndCurrent();
    }

    void RunPiggiBankCoins()
    {
        if (!startShowPbCoins) return;
        if (lastPbCoins == showPbCoins) startShowPbCoins = false;
        else ShowPiggiBankCoins(Math.Min(lastPbCoins + deltaPbCoins, showPbCoins));
    }

    void ShowPiggiBankCoins(int coins)
    {
        lastPbCoins = coins;
        PiggyText.Text = LocalizationUtility.GetFormatNumber(coins);
    }

    /// <summary>Whole steps, so that the number lands on its goal; at least one a frame.</summary>
    static int StepOf(int way, float seconds) => Math.Max(way / FramesOf(seconds), 1);

    static int FramesOf(float seconds) => Math.Max((int)(seconds / App.Clock.SmoothDelta), 1);
}
