/*
 * Maps the kind of offer noted before the payment choice to its window and opens that window
 * again. The local Ask does the opening and leaves an active window alone; a kind without a case
 * opens nothing.
 */
namespace Korva.Utilites;

public sealed partial class WindowMgr
{
    /// <summary>Leads back to what the player wanted to buy before he chose the payment service.</summary>
    public void SetAfterAltPaymentWnd(NoteAlternativePayment.ShowType showType, string analyticTypeGeneral, string analyticTypeDetailed)
    {
        switch (showType)
        {
            // Only a store created here gets the analytic values; one already active keeps its
            // own.
            case NoteAlternativePayment.ShowType.store: Ask<Store>()?.SetAnalyticInfo(analyticTypeGeneral, analyticTypeDetailed, 0); break;
            case NoteAlternativePayment.ShowType.offer: Ask<Offer1>(); break;
            case NoteAlternativePayment.ShowType.offer2: Ask<Offer2>(); break;
            case NoteAlternativePayment.ShowType.offer3: Ask<Offer3>(); break;
            case NoteAlternativePayment.ShowType.offer4: Ask<Offer4>(); break;
            // The game isn't created anew: its buy click is repeated if its window exists, and
            // otherwise nothing happens.
            case NoteAlternativePayment.ShowType.slot_machine: GetWindowObj<SlotMachineGame>()?.ExternalClickBuy(); break;
            case NoteAlternativePayment.ShowType.piggi_bank: Ask<PiggiBank>(); break;
            case NoteAlternativePayment.ShowType.briefing_seance_player: Ask<BriefingSeancePlayer>(); break;
            case NoteAlternativePayment.ShowType.joker_store: Ask<JokerStore>(); break;
            case NoteAlternativePayment.ShowType.offer_no_ads: Ask<OfferNoAds>(); break;
        }

        // Null means that the window is active already, so callers must use ?. on the result.
        T? Ask<T>() where T : BaseWindow, new() => IsActWndExists<T>() ? null : CreateWindow<T>(WndType.window);
    }
}
