// The piggy bank: its button is there only for so long.
public sealed partial class MainPanel
{
    Node BtnPiggi => field ??= Part("TopLeft/Container/Grid/ButtonPiggyBank");
    Node PiggiMin => field ??= BtnPiggi.Part("Button/Icon_min");
    Node PiggiFilled => field ??= BtnPiggi.Part("Button/Icon_filled");
    Node PiggiFull => field ??= BtnPiggi.Part("Button/Icon_full");
    Particles PiggiParticles => field ??= BtnPiggi.Part<Particles>("Button/Full_particles");
    Slider PiggiProgress => field ??= BtnPiggi.Part<Slider>("Button/Progress");
    Label PiggiTime => field ??= BtnPiggi.Part<Label>("Button/Timer/Text");

    public void OnPiggiBank() => OpenForPlayer<PiggiBank>()?.SetData(openByPlayer: true); // sic

    void StartPiggiBank()
    {
        var config = dataMgr.GetCurrentPiggiBankConfig();
        var coins = dataMgr.GetPlayerPiggiBankCoins();
        PiggiProgress.Value = config.max_coins > 0 ? (float)coins / config.max_coins : 1f;
        PiggiMin.Active = coins < config.min_enabled_to_buy;
        PiggiFull.Active = coins >= config.max_coins;
        PiggiFilled.Active = !PiggiMin.Active && !PiggiFull.Active;
        Glint(PiggiParticles, PiggiFull.Active);
        BtnPiggi.Active = !dataMgr.IsPlayerPiggiBankBuy() && dataMgr.GetPlayerPiggiBankEndDeltaTime() > 0;
        ArrangeOffers();
        if (!BtnPiggi.Active) GiveLastChance();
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
        if (!BtnPiggi.Active) return;
        var time = dataMgr.GetPlayerPiggiBankEndDeltaTime();
        if (time > 0) PiggiTime.Text = LocalizationUtility.GetClockText(time);
        else StartPiggiBank();
    }
}
