// The player's coins and those of the piggy bank: numbers that run up to their goal.
public sealed partial class GameConsole
{
    const float CoinsSeconds = 1.5f, PiggySeconds = 2.5f, PiggyFadeSeconds = .35f, PiggyStaySeconds = 3f;

    Node coin_icon => field ??= Part("Top/Container/Coin/Coin");
    Label coins_text => field ??= Part<Label>("Top/Container/Coin/Text");
    Label pb_text => field ??= Part<Label>("Bottom/PiggyCounter/Counter/TextCoins");
    Group pb_cg => field ??= Part<Group>("Bottom/PiggyCounter");
    Group coins_light => field ??= Part<Group>("Top/Container/Coin/IconGreen");

    int last_player_coins, show_player_coins, delta_player_coins; // shown, goal, step of a frame
    int last_pb_coins, show_pb_coins, delta_pb_coins;
    bool start_show_player_coins, start_show_pb_coins;

    void FindCounters()
    {
        pb_cg.Node.Active = false;
        FindChest();
    }

    void ResetCounters()
    {
        start_show_player_coins = start_show_pb_coins = false;
        ShowPlayerCoins(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        show_player_coins = last_player_coins;
        pb_cg.Node.Active = false;
    }

    public void StartShowPlayerCoins(int end_player_coins, float seconds = CoinsSeconds)
    {
        show_player_coins = end_player_coins;
        delta_player_coins = StepOf(end_player_coins - last_player_coins, seconds);
        start_show_player_coins = true;
        if (end_player_coins > last_player_coins) tweenMgr.CGAlpha(coins_light, .9f, 0f, CoinsSeconds, checkobj: true);
    }

    /// <summary>Ends the running up: what the player has is shown at once.</summary>
    public void MoveEndPlayerCoinsText()
    {
        start_show_player_coins = false;
        ShowPlayerCoins(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        show_player_coins = last_player_coins;
    }

    void RunPlayerCoins()
    {
        if (!start_show_player_coins) return;
        if (last_player_coins == show_player_coins) start_show_player_coins = false;
        else ShowPlayerCoins(Math.Min(last_player_coins + delta_player_coins, show_player_coins));
    }

    void ShowPlayerCoins(int coins)
    {
        last_player_coins = coins;
        coins_text.Text = LocalizationUtility.GetFormatNumber(coins);
    }

    public void StartShowPiggiBankCoins(int start_coins, int end_coins)
    {
        pb_cg.Node.Active = true;
        tweenMgr.CGAlpha(pb_cg, 0f, 1f, PiggyFadeSeconds, checkobj: true).OnComplete(pb_cg, () =>
            tweenMgr.CGAlpha(pb_cg, 1f, 0f, PiggyFadeSeconds).SetDelay(PiggyStaySeconds));
        pb_cg.Alpha = 0f;

        ShowPiggiBankCoins(start_coins);
        show_pb_coins = Math.Min(dataMgr.GetPlayerPiggiBankMaxCoins(), end_coins);
        delta_pb_coins = StepOf(show_pb_coins - start_coins, PiggySeconds);
        start_show_pb_coins = true;
        bottom_main_pt.MoveEndCurrent();
    }

    void RunPiggiBankCoins()
    {
        if (!start_show_pb_coins) return;
        if (last_pb_coins == show_pb_coins) start_show_pb_coins = false;
        else ShowPiggiBankCoins(Math.Min(last_pb_coins + delta_pb_coins, show_pb_coins));
    }

    void ShowPiggiBankCoins(int coins)
    {
        last_pb_coins = coins;
        pb_text.Text = LocalizationUtility.GetFormatNumber(coins);
    }

    /// <summary>Whole steps, so that the number lands on its goal; at least one a frame.</summary>
    static int StepOf(int way, float seconds) => Math.Max(way / FramesOf(seconds), 1);

    static int FramesOf(float seconds) => Math.Max((int)(seconds / App.Clock.SmoothDelta), 1);
}
