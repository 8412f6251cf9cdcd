/// <summary>The result of a won level.</summary>
public sealed class LevelComplete : BaseWindow;
