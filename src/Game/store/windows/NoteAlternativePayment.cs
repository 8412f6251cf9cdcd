/// <summary>Says that there is another way to pay, and leads to it.</summary>
public sealed class NoteAlternativePayment : BaseWindow
{
    /// <summary>The window to which the player returns.</summary>
    public enum ShowType
    {
        none = -1, store, offer, slot_machine, piggi_bank, offer2, offer3, offer4, briefing_seance_player, joker_store, offer_no_ads,
    }

    ShowType showType = ShowType.none;
    string analyticTypeGeneral = "", analyticTypeDetailed = "";

    /// <summary>Opens what the player has to know of a purchase that couldn't be made.</summary>
    /// <returns>false when there is nothing to say: he has changed his mind, or was told already.</returns>
    public static bool Open(StoreProblemComponent problem, ShowType showType, string analyticTypeGeneral = "", string analyticTypeDetailed = "")
    {
        if (problem.is_xsolla_error) wndMgr.CreateWindow<PaymentError>(WndType.window);
        else if (problem.init_xsolla)
            wndMgr.CreateWindow<NoteAlternativePayment>(WndType.window).SetShowType(showType, analyticTypeGeneral, analyticTypeDetailed);
        return problem.is_xsolla_error || problem.init_xsolla;
    }

    public void SetShowType(ShowType showType, string analyticTypeGeneral, string analyticTypeDetailed) =>
        (this.showType, this.analyticTypeGeneral, this.analyticTypeDetailed) = (showType, analyticTypeGeneral, analyticTypeDetailed);

    public void OnStoreClick()
    {
        wndMgr.CreateWindow<PaymentEmailRequest>(WndType.window).SetData((int)showType, analyticTypeGeneral, analyticTypeDetailed);
        CloseWindow();
    }
}
