/// <summary>Asks where the payment service shall send its receipts, then leads back to what the player wanted to buy.</summary>
public sealed class PaymentEmailRequest : BaseWindow
{
    NoteAlternativePayment.ShowType show_type = NoteAlternativePayment.ShowType.none;
    string analytic_type_general = "", analytic_type_detailed = "";
    bool is_clicked;

    InputField input_field => field ??= Part<InputField>("Body/InputField");
    Node btn_ok_go => field ??= Part("Body/ButtonOk");
    Node btn_f_ok_go => field ??= Part("Body/ButtonOkFake");

    public void SetData(int show_type, string analytic_type_general, string analytic_type_detailed)
    {
        SetShowType(show_type);
        (this.analytic_type_general, this.analytic_type_detailed) = (analytic_type_general, analytic_type_detailed);
    }

    public void SetShowType(int show_type) => this.show_type = (NoteAlternativePayment.ShowType)show_type;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        input_field.Text = dataMgr.GetEmail();
        input_field.Changed += ShowButton;
        ShowButton(input_field.Text);
    }

    void ShowButton(string address) => (btn_ok_go.Active, btn_f_ok_go.Active) = (address.Length > 0, address.Length == 0);

    /// <summary>It asks once, so it wants one of its two answers.</summary>
    public override bool BeforeCloseCheck() => is_clicked;

    public void OnDone()
    {
        if (is_clicked) return;
        is_clicked = true;
        wndMgr.SetAfterAltPaymentWnd(show_type, analytic_type_general, analytic_type_detailed);
        dataMgr.SetXsolla();
        dataMgr.SetEmail(input_field.Text);
        dataMgr.SetEmailShow();
        dataMgr.SaveSettings();
        CloseWindow();
    }

    public void OnSkip() => OnDone();
}
