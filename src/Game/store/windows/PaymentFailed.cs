/// <summary>A payment came to nothing.</summary>
public sealed class PaymentFailed : BaseWindow;
