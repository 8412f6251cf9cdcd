// The piggy bank: its button is there only for so long.
public sealed partial class MainPanel
{
    Node btn_piggi => field ??= Part("TopLeft/Container/Grid/ButtonPiggyBank");
    Node piggi_min => field ??= btn_piggi.Part("Button/Icon_min");
    Node piggi_filled => field ??= btn_piggi.Part("Button/Icon_filled");
    Node piggi_full => field ??= btn_piggi.Part("Button/Icon_full");
    Particles piggi_particles => field ??= btn_piggi.Part<Particles>("Button/Full_particles");
    Slider piggi_progress => field ??= btn_piggi.Part<Slider>("Button/Progress");
    Label piggi_time => field ??= btn_piggi.Part<Label>("Button/Timer/Text");

    public void OnPiggiBank() => OpenForPlayer<PiggiBank>()?.SetData(open_by_player: true); // sic

    void StartPiggiBank()
    {
        var config = dataMgr.GetCurrentPiggiBankConfig();
        var coins = dataMgr.GetPlayerPiggiBankCoins();
        piggi_progress.Value = config.max_coins > 0 ? (float)coins / config.max_coins : 1f;
        piggi_min.Active = coins < config.min_enabled_to_buy;
        piggi_full.Active = coins >= config.max_coins;
        piggi_filled.Active = !piggi_min.Active && !piggi_full.Active;
        Glint(piggi_particles, piggi_full.Active);
        btn_piggi.Active = !dataMgr.IsPlayerPiggiBankBuy() && dataMgr.GetPlayerPiggiBankEndDeltaTime() > 0;
        ArrangeOffers();
        if (!btn_piggi.Active) GiveLastChance();
    }

    /// <summary>Its time ran out while there was enough in it: it says goodbye, once.</summary>
    void GiveLastChance()
    {
        if (matchMgr.IsGameStarted() || dataMgr.IsPlayerPiggiBankBuy() || !dataMgr.IsPlayerPiggiBankEnabledToBuy() || dataMgr.IsPlayerPiggiBankLastChanceShow()) return;
        if (!locMgr.TakeTurnToAsk()) return;
        locMgr.SetPiggiBankShow(true);
        var open = wndMgr.GetWindowObj<PiggiBank>();
        (open ?? wndMgr.CreateWindow<PiggiBank>(WndType.window)).ShowLastChance(open is not null);
        dataMgr.SetPlayerPiggiBankShowedLastChance(true);
        dataMgr.SaveData();
    }

    void CheckPiggiBank()
    {
        if (!btn_piggi.Active) return;
        var time = dataMgr.GetPlayerPiggiBankEndDeltaTime();
        if (time > 0) piggi_time.Text = LocalizationUtility.GetClockText(time);
        else StartPiggiBank();
    }
}
