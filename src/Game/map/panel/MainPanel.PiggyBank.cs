// The piggy bank: its button is there only for so long.
public sealed partial class MainPanel
{
    Node PiggyButton => field ??= Part("TopLeft/Container/Grid/ButtonPiggyBank");
    Node PiggyMin => field ??= PiggyButton.Part("Button/Icon_min");
    Node PiggyFilled => field ??= PiggyButton.Part("Button/Icon_filled");
    Node PiggyFull => field ??= PiggyButton.Part("Button/Icon_full");
    Particles PiggyParticles => field ??= PiggyButton.Part<Particles>("Button/Full_particles");
    Slider PiggyProgress => field ??= PiggyButton.Part<Slider>("Button/Progress");
    Label PiggyTime => field ??= PiggyButton.Part<Label>("Button/Timer/Text");

    public void OnPiggiBank() => OpenForPlayer<PiggiBank>()?.SetData(openByPlayer: true); // sic

    void StartPiggiBank()
    {
        var config = dataMgr.GetCurrentPiggiBankConfig();
        var coins = dataMgr.GetPlayerPiggiBankCoins();
        PiggyProgress.Value = config.max_coins > 0 ? (float)coins / config.max_coins : 1f;
        PiggyMin.Active = coins < config.min_enabled_to_buy;
        PiggyFull.Active = coins >= config.max_coins;
        PiggyFilled.Active = !PiggyMin.Active && !PiggyFull.Active;
        Glint(PiggyParticles, PiggyFull.Active);
        PiggyButton.Active = !dataMgr.IsPlayerPiggiBankBuy() && dataMgr.GetPlayerPiggiBankEndDeltaTime() > 0;
        ArrangeOffers();
        if (!PiggyButton.Active) GiveLastChance();
    }

    /// <summary>When its time has run out with enough in it to be bought, it is offered one last time.</summary>
    void GiveLastChance()
    {
        if (matchMgr.IsGameStarted() || dataMgr.IsPlayerPiggiBankBuy() || !dataMgr.IsPlayerPiggiBankEnabledToBuy() || dataMgr.IsPlayerPiggiBankLastChanceShow()) return;
        locMgr.SetPiggiBankShow(true);
        var open = wndMgr.GetWindowObj<PiggiBank>();
        (open ?? wndMgr.CreateWindow<PiggiBank>(WndType.window)).ShowLastChance(open is not null);
        dataMgr.SetPlayerPiggiBankShowedLastChance(true);
        dataMgr.SaveData();
    }

    void CheckPiggiBank()
    {
        if (!PiggyButton.Active) return;
        var time = dataMgr.GetPlayerPiggiBankEndDeltaTime();
        if (time > 0) PiggyTime.Text = LocalizationUtility.GetTimeLabel(time);
        else StartPiggiBank();
    }
}
