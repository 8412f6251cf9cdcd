/// <summary>Coins that the game's makers have sent. They are the player's by the time he sees them.</summary>
public sealed class Gift : BaseWindow
{
    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        RewardCell.Fill(Part("Profit/Grid/Item (1)"), PlayerItemType.coins, dataMgr.GetGiftCount());
        dataMgr.SetGift();
        dataMgr.SaveData();
    }

    [Sample("Windows/Prefabs/Gift")]
    public static void Show(Node window) => RewardCell.Fill(window.Part("Profit/Grid/Item (1)"), PlayerItemType.coins, 1000);
}
