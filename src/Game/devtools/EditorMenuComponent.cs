/// <summary>The level editor's menu of one card place.</summary>
public sealed class EditorMenuComponent
{
    /// <summary>The place that the menu is for.</summary>
    public int id;

    /// <summary>Where it stands on the interface canvas.</summary>
    public Vector2 pos;

    public Node? obj;
    public bool created;
}
