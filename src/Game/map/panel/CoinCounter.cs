/// <summary>A panel's coins. What was won elsewhere flies to them from the play button, and they are counted as they land.</summary>
/// <param name="panel">Draws what flies.</param>
/// <param name="coin">The counter with all its parts; it beats with every coin.</param>
/// <param name="launch">Below the place where they appear.</param>
public sealed class CoinCounter(EcsFilter<CoinsMainPanelComponent> flights, Node panel, Node coin, Node icon, Label text, Node launch)
{
    const float LabelSeconds = .1f, EffectSeconds = 2f, PulseSeconds = .05f;
    const float CoinsRise = 400f; // world units

    CoinFlight coins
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

    /// <summary>While coins fly the counter is theirs.</summary>
    public void Show()
    {
        if (flights.IsEmpty) text.Text = LocalizationUtility.GetFormatNumber(All);
    }

    /// <summary>Lays the coins of a waiting request ready; the counter goes back to what it was before them.</summary>
    public void Start()
    {
        if (flights.First is not { init: false } flight) return;
        coins.Start(flight.isplaybtn ? LaunchPlace : default);
        flight.coins_start = Math.Max(All - flight.coins, 0);
        text.Text = LocalizationUtility.GetFormatNumber(flight.coins_start);
        flight.init = true;
    }

    public void Run(float delta)
    {
        if (flights.First is not { init: true } flight) return;
        if (flight.complete)
        {
            End();
            return;
        }
        flight.curtmmove += delta;
        if (flight.curtmmove > LabelSeconds && !flight.isstart_sound) ShowSum(flight);

        coins.Run(delta);
        if (coins.IsFlying) return;

        flight.after_move_tw_wait -= delta;
        if (flight.after_move_tw_wait > 0f) return;
        if (flight.activate_custom_tips is >= 0 and var lesson)
        {
            dataMgr.SetCustomTipsActive(lesson);
            wndMgr.OpenTips(lesson);
        }
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_stop);
        End();
    }

    /// <summary>Whatever still flies is gone, and its coins are counted.</summary>
    public void End()
    {
        coins.Clear();
        wndMgr.ClearCoinsToMainPanel();
        Show();
    }

    void ShowSum(CoinsMainPanelComponent flight)
    {
        flight.isstart_sound = true;
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_start);
        if (Create("FlyCoins_Text") is not { } sum) return;
        if (flight.isplaybtn) sum.Position = LaunchPlace;
        sum.Part<Label>("Icon/Text").Text = $"+{flight.coins}";
    }

    void OnCoinLanded(int arrived)
    {
        var before = flights.First?.coins_start ?? All;
        text.Text = LocalizationUtility.GetFormatNumber(before + (int)Math.Ceiling((All - before) * ((double)arrived / CoinFlight.Coins)));

        Vector3 large = new(1.15f, 1.15f, 1f);
        tweenMgr.Scale(coin, Vector3.One, large, PulseSeconds, checkobj: true);
        tweenMgr.Scale(coin, large, Vector3.One, PulseSeconds, checkobj: true).SetDelay(PulseSeconds);
        Create("FlyCoins_Particle")?.Position = icon.Position;
    }

    Node? Create(string name)
    {
        var made = App.Resources.Template("Windows/Element/MainPanel/" + name)?.Create(panel);
        made?.Destroy(EffectSeconds);
        return made;
    }
}
