namespace Korva.Utilites.ThreadJob;

/// <summary>A table that waits for its text, whatever its rows are.</summary>
public class BaseCSVTableJobItem : JobItem
{
    public string text = "";

    public override void DoWork() { }
}

/// <summary>Turns a table's text into row records.</summary>
public sealed class ParseCSVTableJobItem<T> : BaseCSVTableJobItem where T : new()
{
    public Action<T[]>? callback;
    public T[] data = [];
    public double startTime;
    public bool success;

    public override void Init() => startTime = App.Clock.Real;

    public override void DoWork() => data = CSVUtillity.GetCSVArray<T>(text);

    public override void OnFinished()
    {
        CDebug.Log("ParseCSVTableJobItem OnFinished");
        callback?.Invoke(data);
        callback = null;
    }
}
