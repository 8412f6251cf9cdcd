/// <summary>The loading window: what start-up waits for, as one bar.</summary>
public sealed class Loading : BaseWindow;
