// Coins that were won elsewhere fly from the play button to the counter, which counts them as they land.
public sealed partial class MainPanel
{
    const int FlyingCoins = 20, CoinFrames = 16;
    const float CoinDelay = .1f, CoinMoveSeconds = 1f, CoinScaleSeconds = .15f, CoinFrameSeconds = .04f, LabelSeconds = .1f, EffectSeconds = 2f,
        CountDelay = 2f, PulseSeconds = .05f;
    const float CoinsRise = 400f, CoinsScatter = 150f; // world units

    sealed class CoinsMoveInfo
    {
        public required Node tr;
        public required Image img;
        public bool active = true, init;
        public int coins_index;
        public float curtmcoins, tmwait, curtmwait, curtmmove, curtmscale, start_scale;
        public Vector3 start_pos;
    }

    readonly List<CoinsMoveInfo> coins_pool = [];
    ShowResData? showdata;
    bool waitshowres;
    int complete_coins_couint; // sic: given name

    /// <summary>Lays the coins of a waiting request ready; the counter goes back to what it was before them.</summary>
    void CheckCoinsMainPanel()
    {
        if (_coins.First is not { init: false } flight) return;
        DestroyCoins();
        complete_coins_couint = 0;
        for (var k = 0; k < FlyingCoins; k++) coins_pool.Add(NewCoin(k, flight.isplaybtn));
        flight.coins_start = Math.Max(dataMgr.GetPlayerItemCount(PlayerItemType.coins) - flight.coins, 0);
        coins_text.Text = LocalizationUtility.GetFormatNumber(flight.coins_start);
        flight.init = true;
    }

    CoinsMoveInfo NewCoin(int k, bool fromButton)
    {
        var coin = CreateElement("FlyCoins_Coin") ?? new Node("Coin", Node);
        coin.Active = false;
        var angle = App.Random.NextSingle() * MathF.Tau;
        var scatter = App.Random.NextSingle() * CoinsScatter * new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0f);
        return new()
        {
            tr = coin, img = coin.GetOrAdd<Image>(), coins_index = App.Random.Next(1, CoinFrames), tmwait = CoinDelay * k,
            start_scale = .3f + App.Random.NextSingle() * .2f, start_pos = fromButton ? LaunchPlace + scatter : default,
        };
    }

    Vector3 LaunchPlace => Part("Bottom").Position + new Vector3(0f, CoinsRise, 0f);

    void RunCoinsMainPanel(float delta)
    {
        if (_coins.First is not { init: true } flight) return;
        if (flight.complete)
        {
            DestroyCoins();
            EndCoins();
            return;
        }
        flight.curtmmove += delta;
        if (flight.curtmmove > LabelSeconds && !flight.isstart_sound) ShowSum(flight);

        var busy = false;
        foreach (var coin in coins_pool) busy |= coin.active && MoveCoin(coin, flight, delta);
        if (busy) return;

        flight.after_move_tw_wait -= delta;
        if (flight.after_move_tw_wait > 0f) return;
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

    /// <returns>true while the coin is on its way.</returns>
    bool MoveCoin(CoinsMoveInfo coin, CoinsMainPanelComponent flight, float delta)
    {
        coin.curtmwait += delta;
        if (coin.curtmwait < coin.tmwait) return true;
        if (!coin.init)
        {
            coin.init = coin.tr.Active = true;
            coin.tr.Position = coin.start_pos;
            ShowCoinFrame(coin);
        }
        coin.curtmcoins += delta;
        if (coin.curtmcoins > CoinFrameSeconds)
        {
            coin.curtmcoins = 0f;
            coin.coins_index = coin.coins_index % CoinFrames + 1;
            ShowCoinFrame(coin);
        }
        if (coin.curtmscale < CoinScaleSeconds)
        {
            coin.curtmscale += delta;
            var scale = float.Lerp(coin.start_scale, 1f, Math.Clamp(coin.curtmscale / CoinScaleSeconds, 0f, 1f));
            coin.tr.LocalScale = new(scale, scale, 1f);
            return true;
        }
        coin.curtmmove += delta;
        if (coin.curtmmove < CoinMoveSeconds)
        {
            coin.tr.Position = coin.start_pos + (coin_icon.Position - coin.start_pos) * Easing.EaseInBack(coin.curtmmove / CoinMoveSeconds);
            return true;
        }
        Land(coin, flight);
        return false;
    }

    void Land(CoinsMoveInfo coin, CoinsMainPanelComponent flight)
    {
        complete_coins_couint++;
        var all = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
        var shown = complete_coins_couint >= coins_pool.Count ? all
            : (int)MathF.Ceiling(flight.coins_start + (all - flight.coins_start) * ((float)complete_coins_couint / coins_pool.Count));
        coins_text.Text = LocalizationUtility.GetFormatNumber(shown);

        Vector3 large = new(1.15f, 1.15f, 1f);
        tweenMgr.Scale(coin_tr, Vector3.One, large, PulseSeconds, checkobj: true);
        tweenMgr.Scale(coin_tr, large, Vector3.One, PulseSeconds, checkobj: true).SetDelay(PulseSeconds);
        Sparkle(coin_icon);
        coin.tr.Destroy();
        coin.active = false;
    }

    void ShowCoinFrame(CoinsMoveInfo coin)
    {
        var name = WindowMgr.GetCoinsSpriteName(coin.coins_index);
        if (wndMgr.GetSpriteCoinsAnim(name) is { } frame) coin.img.Picture = frame;
        else App.Log.Error($"cant get sprite by name [{name}]");
    }

    void EndCoins()
    {
        wndMgr.ClearCoinsToMainPanel();
        CheckCoinsCount();
    }

    void DestroyCoins()
    {
        foreach (var coin in coins_pool)
            if (coin.tr.Exists()) coin.tr.Destroy();
        coins_pool.Clear();
    }

    void ClearCoinsPool()
    {
        DestroyCoins();
        wndMgr.ClearCoinsToMainPanel();
    }

    /// <summary>Counts the coins up without a flight, when somebody has asked for it.</summary>
    void CheckShowResources()
    {
        if (!waitshowres || showdata is not { } data) return;
        waitshowres = false;
        if (data.restype != PlayerItemType.coins) return;
        coins_text.Text = $"{data.from}";
        tweenMgr.NumMove(coins_text, "{0}", data.from, data.to, data.tmMove, checkobj: true).SetDelay(CountDelay)
            .OnComplete(Node, CheckCoinsCount);
    }

    Node? CreateElement(string name) => App.Resources.Template("Windows/Element/MainPanel/" + name)?.Create(Node);

    void Sparkle(Node on)
    {
        if (CreateElement("FlyCoins_Particle") is not { } effect) return;
        effect.Position = on.Position;
        effect.Destroy(EffectSeconds);
    }
}
