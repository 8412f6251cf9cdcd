// The boards of the best.
public sealed partial class MainPanel
{
    public void OnTop() => NotOpenYet.Tell();
}
