/// <summary>The main screen over the map.</summary>
public sealed partial class MainPanel : BaseConsole
{
    public void BlockAllPanelOnCameraMoveTop() { }

    public void UnBlockAndRemovePanel() { }

    /// <summary>Everything that another place or another level changes.</summary>
    public void RefreshForPlace() { }
}
