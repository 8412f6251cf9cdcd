/// <summary>The payment service couldn't take the payment.</summary>
public sealed class PaymentError : BaseWindow;
