/// <summary>A panel's coin counter. Coins that were won elsewhere fly to it from the play button and are counted as they land.</summary>
/// <param name="panel">Draws what flies.</param>
/// <param name="coin">The counter with all its parts; it pulses with every coin.</param>
/// <param name="launch">Below the place where they appear.</param>
public sealed class CoinCounter(EcsFilter<CoinsMainPanelComponent> flights, Node panel, Node coin, Node icon, Label text, Node launch)
{
    const float LabelSeconds = .1f, EffectSeconds = 2f, PulseSeconds = .05f;
    const float CatchUpWait = .4f, CatchUpSeconds = .7f; // once the bars are in view
    const float CoinsRise = 400f; // world units

    int shown = -1, from, to;
    float countWait, countSeconds, countTime;
    bool isCounting;

    CoinFlight Coins
    {
        get
        {
            if (field is not null) return field;
            field = new(panel, icon);
            field.Landed += OnCoinLanded;
            return field;
        }
    }

    Vector3 LaunchPlace => launch.Position + new Vector3(0f, CoinsRise, 0f);

    static int All => dataMgr.GetPlayerItemCount(PlayerItemType.coins);

    /// <summary>Shows what the player has, unless coins are still flying or being counted up.</summary>
    public void Show()
    {
        if (flights.IsEmpty && !isCounting) Write(All);
    }

    /// <summary>Coins won while the counter was hidden are counted up now that it is visible. Coins spent meanwhile just disappear.</summary>
    public void CatchUp()
    {
        if (shown >= 0 && shown < All && !isCounting) CountUp(shown, All, CatchUpWait, CatchUpSeconds);
        else Show();
    }

    public void CountUp(int from, int to, float wait, float seconds)
    {
        if (!flights.IsEmpty) return;
        (this.from, this.to, countWait, countSeconds, countTime) = (from, to, wait, Math.Max(seconds, float.Epsilon), 0f);
        isCounting = true;
        Write(from);
    }

    /// <summary>The player goes on, or the counter is hidden: coins in flight arrive at once, and others are counted when it is back.</summary>
    public void Rest()
    {
        isCounting = false;
        if (flights.First is { init: true }) End();
    }

    /// <summary>Prepares the coins of a waiting request; the counter goes back to what it showed before them.</summary>
    public void Start()
    {
        if (flights.First is not { init: false } flight) return;
        isCounting = false;
        Coins.Start(flight.isplaybtn ? LaunchPlace : default);
        flight.coins_start = Math.Max(All - flight.coins, 0);
        Write(flight.coins_start);
        flight.init = true;
    }

    public void Run(float delta)
    {
        if (isCounting) Count(delta);
        if (flights.First is not { init: true } flight) return;
        if (flight.complete)
        {
            End();
            return;
        }
        flight.curtmmove += delta;
        if (flight.curtmmove > LabelSeconds && !flight.isstart_sound) ShowSum(flight);

        Coins.Run(delta);
        if (Coins.IsFlying) return;

        flight.after_move_tw_wait -= delta;
        if (flight.after_move_tw_wait > 0f) return;
        if (flight.activate_custom_tips is >= 0 and var lesson)
        {
            dataMgr.SetCustomTipsActive(lesson);
            wndMgr.OpenTips(lesson);
        }
        End();
    }

    /// <summary>Ends the flight; all its coins are counted.</summary>
    public void End()
    {
        if (flights.First is { isstart_sound: true, complete: false }) soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_stop);
        isCounting = false;
        Coins.Clear();
        wndMgr.ClearCoinsToMainPanel();
        Show();
    }

    void Count(float delta)
    {
        countTime += delta;
        var share = Math.Clamp((countTime - countWait) / countSeconds, 0f, 1f);
        Write(from + (int)((to - from) * (double)share));
        if (share < 1f) return;
        isCounting = false;
        Show(); // it may have changed meanwhile
        Beat();
    }

    void Write(int count)
    {
        if (count == shown) return;
        shown = count;
        text.Text = LocalizationUtility.GetFormatNumber(count);
    }

    void ShowSum(CoinsMainPanelComponent flight)
    {
        flight.isstart_sound = true;
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_start);
        if (Create("FlyCoins_Text") is not { } sum) return;
        if (flight.isplaybtn) sum.Position = LaunchPlace;
        sum.Part<Label>("Icon/Text").Text = $"+{LocalizationUtility.GetFormatNumber(flight.coins)}";
    }

    void OnCoinLanded(int arrived)
    {
        var before = flights.First?.coins_start ?? All;
        Write(before + (int)Math.Ceiling((All - before) * ((double)arrived / CoinFlight.Coins)));
        Beat();
        Create("FlyCoins_Particle")?.Position = icon.Position;
    }

    void Beat()
    {
        Vector3 large = new(1.15f, 1.15f, 1f);
        tweenMgr.Scale(coin, Vector3.One, large, PulseSeconds, checkObj: true).OnComplete(coin, () =>
            tweenMgr.Scale(coin, large, Vector3.One, PulseSeconds, checkObj: true));
    }

    Node? Create(string name)
    {
        var made = App.Resources.Template("Windows/Element/MainPanel/" + name)?.Create(panel);
        made?.Destroy(EffectSeconds);
        return made;
    }
}
