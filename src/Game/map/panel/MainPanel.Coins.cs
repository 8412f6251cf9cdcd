// The coin counter, which also counts up for others.
public sealed partial class MainPanel
{
    const float CountDelay = 2f;

    Label coins_text => field ??= Part<Label>("Top/Container/Panel/Body/Coin/Text");
    CoinCounter coins => field ??= new(_coins, Node, Part("Top/Container/Panel/Body/Coin"), Part("Top/Container/Panel/Body/Coin/Image"), coins_text, Part("Bottom"));
    ShowResData? showdata;
    bool waitshowres, is_counting;

    void CheckCoinsCount()
    {
        if (!waitshowres && !is_counting) coins.Show();
    }

    /// <summary>Counts the coins up without a flight, when somebody has asked for it.</summary>
    void CheckShowResources()
    {
        if (!waitshowres || showdata is not { } data) return;
        waitshowres = false;
        if (data.restype != PlayerItemType.coins) return;
        is_counting = true;
        coins_text.Text = $"{data.from}";
        tweenMgr.NumMove(coins_text, "{0}", data.from, data.to, data.tmMove, checkobj: true).SetDelay(CountDelay)
            .OnComplete(Node, () =>
            {
                is_counting = false;
                CheckCoinsCount();
            });
    }
}
