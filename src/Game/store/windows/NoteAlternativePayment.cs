/// <summary>Says that there is another way to pay, and leads to it.</summary>
public sealed class NoteAlternativePayment : BaseWindow
{
    /// <summary>The window to which the player returns.</summary>
    public enum ShowType
    {
        none = -1, store, offer, slot_machine, piggi_bank, offer2, offer3, offer4, briefing_seance_player, joker_store, offer_no_ads,
    }

    ShowType show_type = ShowType.none;
    string analytic_type_general = "", analytic_type_detailed = "";

    /// <summary>Opens what the player has to know of a purchase that couldn't be made.</summary>
    /// <returns>false when there is nothing to say: he has changed his mind, or was told already.</returns>
    public static bool Open(StoreProblemComponent problem, ShowType show_type, string analytic_type_general = "", string analytic_type_detailed = "")
    {
        if (problem.is_xsolla_error) wndMgr.CreateWindow<PaymentError>(WndType.window);
        else if (problem.init_xsolla)
            wndMgr.CreateWindow<NoteAlternativePayment>(WndType.window).SetShowType(show_type, analytic_type_general, analytic_type_detailed);
        return problem.is_xsolla_error || problem.init_xsolla;
    }

    public void SetShowType(ShowType show_type, string analytic_type_general, string analytic_type_detailed) =>
        (this.show_type, this.analytic_type_general, this.analytic_type_detailed) = (show_type, analytic_type_general, analytic_type_detailed);

    public void OnStoreClick()
    {
        wndMgr.CreateWindow<PaymentEmailRequest>(WndType.window).SetData((int)show_type, analytic_type_general, analytic_type_detailed);
        CloseWindow();
    }
}
