/// <summary>Shows a great prize on top of everything for a moment, and closes by itself.</summary>
public sealed class Jackpot : BaseWindow
{
    public const float Seconds = 2f;

    const float ShrinkSeconds = .2f, CoinsAfter = .7f;

    int userCoins;
    bool readyToClose;

    public void SetUserCoins(int coins) => userCoins = coins;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part<Label>("Center/Coin/Text").Text = $"+{LocalizationUtility.GetFormatNumber(userCoins)}";
        CoinsShow();
        tweenMgr.Wait(Seconds - ShrinkSeconds, Node, () => tweenMgr.Scale(Body, Vector3.One, new(0f, 0f, 1f), ShrinkSeconds));
        tweenMgr.Wait(Seconds, Node, () =>
        {
            readyToClose = true;
            CloseWindow();
        });
    }

    public override bool BeforeCloseCheck() => readyToClose;

    /// <summary>In a level its coins fly to the chest.</summary>
    void CoinsShow()
    {
        var place = wndMgr.WorldToUISpace(Part("Center/Coin/Text").Position);
        matchMgr.GetFieldInfo()?.CreateComboCoinsWnd(new(place.X, place.Y), CoinsAfter);
    }
}
