namespace Korva.Utilites;
/// <summary>Base of every long-lived service of the game.</summary>
public abstract class BaseMgr { }
