/// <summary>All stories of the salon are told.</summary>
public sealed class SalonClose : BaseWindow;
