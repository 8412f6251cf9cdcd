/// <summary>The panel of a time-limited event.</summary>
public sealed class TLEPanel : BaseConsole;
