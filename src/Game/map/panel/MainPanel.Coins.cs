// The coin counter. Coins that were won elsewhere fly to it from the play button, and it counts them as they land.
public sealed partial class MainPanel
{
    const float LabelSeconds = .1f, EffectSeconds = 2f, CountDelay = 2f, PulseSeconds = .05f;
    const float CoinsRise = 400f; // world units

    Node coin_tr => field ??= Part("Top/Container/Panel/Body/Coin");
    Node coin_icon => field ??= Part("Top/Container/Panel/Body/Coin/Image");
    Label coins_text => field ??= Part<Label>("Top/Container/Panel/Body/Coin/Text");
    CoinFlight coins_pool => field ??= new(Node, coin_icon);
    ShowResData? showdata;
    bool waitshowres, is_counting;

    /// <summary>While coins fly or are counted up, the counter is theirs.</summary>
    void CheckCoinsCount()
    {
        if (_coins.IsEmpty && !waitshowres && !is_counting) coins_text.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
    }

    /// <summary>Lays the coins of a waiting request ready; the counter goes back to what it was before them.</summary>
    void CheckCoinsMainPanel()
    {
        if (_coins.First is not { init: false } flight) return;
        coins_pool.Start(flight.isplaybtn ? LaunchPlace : default);
        flight.coins_start = Math.Max(dataMgr.GetPlayerItemCount(PlayerItemType.coins) - flight.coins, 0);
        coins_text.Text = LocalizationUtility.GetFormatNumber(flight.coins_start);
        flight.init = true;
    }

    Vector3 LaunchPlace => Part("Bottom").Position + new Vector3(0f, CoinsRise, 0f);

    void RunCoinsMainPanel(float delta)
    {
        if (_coins.First is not { init: true } flight) return;
        if (flight.complete)
        {
            coins_pool.Clear();
            EndCoins();
            return;
        }
        flight.curtmmove += delta;
        if (flight.curtmmove > LabelSeconds && !flight.isstart_sound) ShowSum(flight);

        coins_pool.Run(delta);
        if (coins_pool.IsFlying) return;

        flight.after_move_tw_wait -= delta;
        if (flight.after_move_tw_wait > 0f) return;
        if (flight.activate_custom_tips is >= 0 and var lesson)
        {
            dataMgr.SetCustomTipsActive(lesson);
            wndMgr.OpenTips(lesson);
        }
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_stop);
        EndCoins();
    }

    void ShowSum(CoinsMainPanelComponent flight)
    {
        flight.isstart_sound = true;
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_start);
        if (CreateElement("FlyCoins_Text") is not { } sum) return;
        if (flight.isplaybtn) sum.Position = LaunchPlace;
        sum.Part<Label>("Icon/Text").Text = $"+{flight.coins}";
        sum.Destroy(EffectSeconds);
    }

    void OnCoinLanded(int arrived)
    {
        var all = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
        var before = _coins.First?.coins_start ?? all;
        coins_text.Text = LocalizationUtility.GetFormatNumber(before + (int)Math.Ceiling((all - before) * ((double)arrived / CoinFlight.Coins)));

        Vector3 large = new(1.15f, 1.15f, 1f);
        tweenMgr.Scale(coin_tr, Vector3.One, large, PulseSeconds, checkobj: true);
        tweenMgr.Scale(coin_tr, large, Vector3.One, PulseSeconds, checkobj: true).SetDelay(PulseSeconds);
        Sparkle(coin_icon);
    }

    void EndCoins()
    {
        wndMgr.ClearCoinsToMainPanel();
        CheckCoinsCount();
    }

    void ClearCoinsPool()
    {
        coins_pool.Clear();
        wndMgr.ClearCoinsToMainPanel();
    }

    /// <summary>Counts the coins up without a flight, when somebody has asked for it.</summary>
    void CheckShowResources()
    {
        if (!waitshowres || showdata is not { } data) return;
        waitshowres = false;
        if (data.restype != PlayerItemType.coins) return;
        is_counting = true;
        coins_text.Text = $"{data.from}";
        tweenMgr.NumMove(coins_text, "{0}", data.from, data.to, data.tmMove, checkobj: true).SetDelay(CountDelay)
            .OnComplete(Node, () =>
            {
                is_counting = false;
                CheckCoinsCount();
            });
    }
}
