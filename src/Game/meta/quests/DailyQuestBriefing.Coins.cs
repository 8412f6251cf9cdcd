// The coins that a quest pays fly to the counter, which counts them as they land.
public sealed partial class DailyQuestBriefing
{
    readonly List<CoinFlight> coinsArr = [];
    int coming; // coins that the player has, but the counter doesn't show yet

    void Pay(Vector3 from, int coins)
    {
        var flight = new CoinFlight(Body, Part("Coin/Icon")) { Delay = .05f, Time = .85f };
        flight.Landed += arrived =>
        {
            coming -= coins * arrived / CoinFlight.Coins - coins * (arrived - 1) / CoinFlight.Coins;
            ShowCoins();
        };
        if (coinsArr.Count == 0) soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_start);
        flight.Start(from);
        coinsArr.Add(flight);
    }

    void RunCoins(float delta)
    {
        if (coinsArr.Count == 0) return;
        foreach (var flight in coinsArr) flight.Run(delta);
        if (coinsArr.RemoveAll(static flight => !flight.IsFlying) > 0 && coinsArr.Count == 0)
            soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_stop);
    }

    void ShowCoins() => Part<Label>("Coin/Text").Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerItemCount(PlayerItemType.coins) - coming);
}
