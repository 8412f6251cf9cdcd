namespace Korva.Utilites;

/// <summary>The level editor's menu for one card place. There is one at a time.</summary>
public sealed partial class WindowMgr
{
    /// <param name="id">Of the card place.</param>
    public void CreateEditorMenu(int id, float world_pos_x, float world_pos_y)
    {
        ClearEditorMenu();
        var place = WorldToUISpace(new(world_pos_x, world_pos_y, 0f));
        var menu = _world.One<EditorMenuComponent>();
        (menu.id, menu.pos) = (id, new(place.X, place.Y));
    }

    public void ClearEditorMenu()
    {
        foreach (var (_, menu) in _world.Filter<EditorMenuComponent>())
            if (menu.obj.Exists()) menu.obj.Destroy();
        _world.RemoveAll<EditorMenuComponent>();
    }

    public EditorMenuComponent? GetEditorMenuComponent() => _world.Filter<EditorMenuComponent>().First;
}
