/// <summary>The level's panel: counters, combos, boosters.</summary>
public sealed partial class GameConsole : BaseConsole
{
    public GameFieldInfo? fieldinfo;

    /// <summary>Where the wild booster's button stands in the world. The hand and the stock lie at its height.</summary>
    public Vector2 GetWildWorldPos() => new(0f, -640f);

    /// <summary>Brings the bars back to where they come in from, before a new level.</summary>
    public void UnBlockPanelTweenTop() { }

    public void EditorGameRestart() { }
}
