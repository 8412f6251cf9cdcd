namespace Korva.Utilites;

/// <summary>Boosters that come to the player.</summary>
public sealed partial class AnalyticMgr
{
    public void D2DBonusGet(int location, int placement, int level, PlayerItemType booster, string Source_Type, string IAP_ID, int amount,
        int xbet, int player_balance) { }

    public void WildFistBuy() { } // sic, as those below: given names

    public void UndoFistBuy() { }

    public void ExtraFistBuy() { }
}
