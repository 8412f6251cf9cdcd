// Settings, and a new beginning.
public sealed partial class MainPanel
{
    public void OnOptions() => NotOpenYet.Tell();

    public void OnWipe() => NotOpenYet.Tell();
}
