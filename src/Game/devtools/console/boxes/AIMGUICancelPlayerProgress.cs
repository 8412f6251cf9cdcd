namespace AIMGUI;

/// <summary>
/// Asks whether to play on without what the game server has sent: its tables, and its copy of the player's progress if that waits for a
/// choice. The game gets no touches until it is answered.
/// </summary>
public sealed class AIMGUICancelPlayerProgress : AIMGUIBaseBox<AIMGUICancelPlayerProgress>
{
    protected override void DrawBody()
    {
        Gui.Box(base_rect, name, TitleStyle);
        var (style, button) = (GuiStyle.Label with { FontSize = 18f }, GuiStyle.Button with { FontSize = 14f });
        Gui.Text(new(base_rect.X + 10f, base_rect.Y + 25f, base_rect.Width - 15f, 40f), "Хотите отменить загрузку конфига с сервера?", style);
        if (Gui.Button(new(base_rect.Width / 2f - 202f, 85f, 200f, 60f), "Вернуться к окну выбора", button))
        {
            enabled = false;
            AIMGUIManager.Instance.ShowMainWindow();
        }
        if (Gui.Button(new(base_rect.Width / 2f, 85f, 200f, 60f), "Играть локальный прогресс", button))
        {
            enabled = false;
            PlayLocal();
        }
    }

    static void PlayLocal()
    {
        dataMgr.UseOwnTables();
        // the window of that choice has to end with it
        if (wndMgr.GetWindowObj<PlayerProgress>() is { HasBody: true } choice) choice.OnLocalSelect();
    }
}
