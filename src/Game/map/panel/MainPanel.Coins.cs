// The coin counter.
public sealed partial class MainPanel
{
    const float CountDelay = 2f;

    CoinCounter Coins => field ??= new(CoinsFilter, Node, Part("Top/Container/Panel/Body/Coin"), Part("Top/Container/Panel/Body/Coin/Image"),
        Part<Label>("Top/Container/Panel/Body/Coin/Text"), Part("Bottom"));
    ShowResData? showData;

    // Coins that come in while the panel is hidden are counted when it is visible again.
    void CheckCoinsCount()
    {
        if (interactiveState == InteractiveState.start && showData is null) Coins.Show();
    }

    /// <summary>Counts the coins up without a flight: as a request says, or to what the player has now.</summary>
    void CheckShowResources()
    {
        if (showData is { restype: PlayerItemType.coins } data) Coins.CountUp(data.from, data.to, CountDelay, data.tmMove);
        else Coins.CatchUp();
        showData = null;
    }
}
