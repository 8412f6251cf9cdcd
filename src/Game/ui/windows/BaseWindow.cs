/// <summary>Behaviour of a window, whatever its kind.</summary>
public abstract partial class BaseWindow : Behaviour;
