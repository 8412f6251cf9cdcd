namespace Korva.Utilites;

/// <summary>Keeps every touch away while something is waited for.</summary>
public sealed class LockScreen : BaseWindow;
