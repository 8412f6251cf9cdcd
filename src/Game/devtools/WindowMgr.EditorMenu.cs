namespace Korva.Utilites;

/// <summary>The level editor's menu for one card place. There is one at a time.</summary>
public sealed partial class WindowMgr
{
    /// <param name="id">Of the card place.</param>
    public void CreateEditorMenu(int id, float worldPosX, float worldPosY)
    {
        ClearEditorMenu();
        var place = WorldToUISpace(new(worldPosX, worldPosY, 0f));
        var menu = world.One<EditorMenuComponent>();
        (menu.id, menu.pos) = (id, new(place.X, place.Y));
    }

    public void ClearEditorMenu()
    {
        foreach (var (_, menu) in world.Filter<EditorMenuComponent>())
            if (menu.obj.Exists()) menu.obj.Destroy();
        world.RemoveAll<EditorMenuComponent>();
    }

    public EditorMenuComponent? GetEditorMenuComponent() => world.Filter<EditorMenuComponent>().First;
}
