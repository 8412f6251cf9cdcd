namespace Korva.Utilites.ThreadJob;

/// <summary>Reads a text of the content for the job behind it in the queue. A missing one reads as empty.</summary>
sealed class ReadTextJobItem(string path, Action<string> take) : JobItem
{
    public override void DoWork() => take(App.Resources.Text(path) ?? "");
}
