/// <summary>What the level editor does to the interface: its menu opens, and the level's panel makes room.</summary>
sealed class EditorPlaces(EcsWorld world)
{
    readonly EcsFilter<EditorMenuComponent> menus = world.Filter<EditorMenuComponent>();
    readonly EcsFilter<GameEditorPosComponent> moves = world.Filter<GameEditorPosComponent>();
    readonly EcsFilter<GameEditorComponent> editors = world.Filter<GameEditorComponent>();

    public void Run()
    {
        if (menus.First is { created: false } menu) Open(menu);
        // The console may not have its body yet; the request then stays unmarked, and a later Run
        // tries it again.
        if (moves.First is { is_game_console_pos: false } move && wndMgr.GetWindowObj<GameConsole>() is { HasBody: true } console) MakeRoom(move, console);
    }

    void Open(EditorMenuComponent menu)
    {
        // Marked before the checks, so a missing canvas or template isn't tried again, and obj
        // stays null.
        menu.created = true;
        if (wndMgr.GetCameraCmp()?.canvas is not { } canvas || App.Resources.Template("Windows/Prefabs/EditorMenu") is not { } template) return;
        menu.obj = template.Create(canvas.Node);
        // The root fills the canvas, so a tap beside the menu reaches its button, which closes it.
        menu.obj.MakeRect().Fill();
        menu.obj.Child(0).MakeRect().AnchoredPosition = menu.pos;
    }

    void MakeRoom(GameEditorPosComponent move, GameConsole console)
    {
        // is_show_tips wins over is_hide_tips; with neither set, it goes left only while no
        // GameEditorComponent exists.
        var left = move.is_show_tips || !move.is_hide_tips && editors.IsEmpty;
        console.Body.MakeRect().AnchoredPosition += new Vector2((left ? -1f : 1f) * move.editor_delta_game_console_x, 0f);
        // The shift adds to the present position, so a second pass would move the panel twice.
        move.is_game_console_pos = true;
    }
}
