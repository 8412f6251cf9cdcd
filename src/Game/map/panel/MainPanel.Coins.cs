// The coin counter, which also counts up for others.
public sealed partial class MainPanel
{
    const float CountDelay = 2f;

    CoinCounter coins => field ??= new(_coins, Node, Part("Top/Container/Panel/Body/Coin"), Part("Top/Container/Panel/Body/Coin/Image"),
        Part<Label>("Top/Container/Panel/Body/Coin/Text"), Part("Bottom"));
    ShowResData? showdata;

    // What comes in while it is out of sight waits for the player's eyes.
    void CheckCoinsCount()
    {
        if (interactiveState == InteractiveState.start && showdata is null) coins.Show();
    }

    /// <summary>Counts the coins up without a flight: as somebody has asked for it, or to what they have become.</summary>
    void CheckShowResources()
    {
        if (showdata is { restype: PlayerItemType.coins } data) coins.CountUp(data.from, data.to, CountDelay, data.tmMove);
        else coins.CatchUp();
        showdata = null;
    }
}
