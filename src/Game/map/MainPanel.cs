/// <summary>The main screen over the map.</summary>
public sealed class MainPanel : BaseConsole
{
    public void BlockAllPanelOnCameraMoveTop() { }

    public void UnBlockAndRemovePanel() { }
}
