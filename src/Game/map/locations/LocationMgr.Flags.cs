/*
 * Holds one flag for each offer and the piggy bank, so that callers can tell what was already
 * shown; the flags are kept in memory only.
 */
namespace Korva.Utilites;

/// <summary>What has opened by itself since the game was started.</summary>
public sealed partial class LocationMgr
{
    public bool is_offer_start_show, is_offer_2_start_show, is_piggi_bank_start_show;

    public void SetOfferStartShow(bool show) => is_offer_start_show = show;

    public bool IsOfferStartShow() => is_offer_start_show;

    public void SetOffer2StartShow(bool show) => is_offer_2_start_show = show;

    public bool IsOffer2StartShow() => is_offer_2_start_show;

    public void SetPiggiBankShow(bool show) => is_piggi_bank_start_show = show;

    public bool IsPiggiBankShow() => is_piggi_bank_start_show;

    public void ResetShowFlag() => is_offer_start_show = is_offer_2_start_show = is_piggi_bank_start_show = false;

    public void WipeDataOnReset()
    {
        // The flags live here and not in dataMgr, so a reset has to clear them as well.
        ResetShowFlag();
        dataMgr.Wipe();
    }
}
