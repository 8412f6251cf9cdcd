/// <summary>Asks where the payment service shall send its receipts, then leads back to what the player wanted to buy.</summary>
public sealed class PaymentEmailRequest : BaseWindow
{
    NoteAlternativePayment.ShowType showType = NoteAlternativePayment.ShowType.none;
    string analyticTypeGeneral = "", analyticTypeDetailed = "";
    bool isClicked;

    InputField InputField => field ??= Part<InputField>("Body/InputField");
    Node BtnOkGo => field ??= Part("Body/ButtonOk");
    Node BtnFOkGo => field ??= Part("Body/ButtonOkFake");

    public void SetData(int showType, string analyticTypeGeneral, string analyticTypeDetailed)
    {
        SetShowType(showType);
        (this.analyticTypeGeneral, this.analyticTypeDetailed) = (analyticTypeGeneral, analyticTypeDetailed);
    }

    /// <summary>
    /// The window travels as a number, since NoteAlternativePayment casts its ShowType to int; both
    /// must mean the same enum.
    /// </summary>
    public void SetShowType(int showType) => this.showType = (NoteAlternativePayment.ShowType)showType;

    public override void Init(bool fistTime)
    {
        // A second run would subscribe ShowButton again and overwrite what the player has typed.
        if (!fistTime) return;
        InputField.Text = dataMgr.GetEmail();
        InputField.Changed += ShowButton;
        // The text was set before the subscription, so the buttons are brought in line by hand
        // once.
        ShowButton(InputField.Text);
    }

    /// <summary>
    /// Exactly one of the two buttons is visible: an empty field shows ButtonOkFake, a single
    /// character is enough for ButtonOk.
    /// </summary>
    void ShowButton(string address) => (BtnOkGo.Active, BtnFOkGo.Active) = (address.Length > 0, address.Length == 0);

    /// <summary>It asks once, so it wants one of its two answers.</summary>
    public override bool BeforeCloseCheck() => isClicked;

    public void OnDone()
    {
        if (isClicked) return;
        // Has to be set before CloseWindow, because BeforeCloseCheck refuses to close without it.
        // It also makes a second tap do nothing.
        isClicked = true;
        wndMgr.SetAfterAltPaymentWnd(showType, analyticTypeGeneral, analyticTypeDetailed);
        dataMgr.SetXsolla();
        dataMgr.SetEmail(InputField.Text);
        dataMgr.SetEmailShow();
        dataMgr.SaveSettings();
        CloseWindow();
    }

    public void OnSkip() => OnDone();
}
