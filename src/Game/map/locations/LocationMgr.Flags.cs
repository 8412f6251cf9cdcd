namespace Korva.Utilites;

/// <summary>What has opened by itself since the game was started.</summary>
public sealed partial class LocationMgr
{
    public bool is_offer_start_show, is_offer_2_start_show, is_piggi_bank_start_show;

    bool hasAsked = true;

    /// <summary>
    /// After each won level one window that sells or asks something may open by itself; none does before the first level of a run or after a lost
    /// one. The others wait for a later turn.
    /// </summary>
    /// <returns>Whether it is this window's turn, which is used up by that.</returns>
    public bool TakeTurnToAsk()
    {
        if (hasAsked) return false;
        return hasAsked = true;
    }

    /// <summary>A level is over.</summary>
    public void RenewTurnToAsk(bool won) => hasAsked = !won;

    public void SetOfferStartShow(bool show) => is_offer_start_show = show;

    public bool IsOfferStartShow() => is_offer_start_show;

    public void SetOffer2StartShow(bool show) => is_offer_2_start_show = show;

    public bool IsOffer2StartShow() => is_offer_2_start_show;

    public void SetPiggiBankShow(bool show) => is_piggi_bank_start_show = show;

    public bool IsPiggiBankShow() => is_piggi_bank_start_show;

    public void ResetShowFlag() => is_offer_start_show = is_offer_2_start_show = is_piggi_bank_start_show = false;

    public void WipeDataOnReset()
    {
        ResetShowFlag();
        dataMgr.Wipe();
    }
}
