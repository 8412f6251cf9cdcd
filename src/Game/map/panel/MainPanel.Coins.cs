// The coin counter, which also counts up for others.
public sealed partial class MainPanel
{
    const float CountDelay = 2f;

    CoinCounter Coins => field ??= new(CoinsFilter, Node, Part("Top/Container/Panel/Body/Coin"), Part("Top/Container/Panel/Body/Coin/Image"),
        Part<Label>("Top/Container/Panel/Body/Coin/Text"), Part("Bottom"));
    ShowResData? showData;

    // What comes in while it is out of sight waits for the player's eyes.
    void CheckCoinsCount()
    {
        if (interactiveState == InteractiveState.start && showData is null) Coins.Show();
    }

    /// <summary>Counts the coins up without a flight: as somebody has asked for it, or to what they have become.</summary>
    void CheckShowResources()
    {
        if (showData is { restype: PlayerItemType.coins } data) Coins.CountUp(data.from, data.to, CountDelay, data.tmMove);
        else Coins.CatchUp();
        showData = null;
    }
}
