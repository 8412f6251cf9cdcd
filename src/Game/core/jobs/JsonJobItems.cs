namespace Korva.Utilites.ThreadJob;

/// <summary>A JSON job that waits for its text or its queue, whatever its record is.</summary>
public class BaseJsonDataJobItem : JobItem
{
    public string text = "";

    public override void DoWork() { }
}

/// <summary>What the JSON jobs share: one record in or out, and null as the answer when they fail.</summary>
public abstract class JsonJobItem<T, TResult> : BaseJsonDataJobItem where T : BaseData where TResult : class
{
    public Action<TResult?>? callback;
    public T? data;
    public double startTime;
    public bool success;
    public string error = "";

    protected abstract TResult? Result { get; }

    protected abstract void Convert();

    public override void Init() => startTime = App.Clock.Real;

    public override void DoWork()
    {
        try
        {
            Convert();
        }
        catch (Exception failure)
        {
            error = failure.Message;
        }
    }

    public override void OnFinished()
    {
        if (error.Length > 0)
        {
            App.Log.Error($"ParseJsonDataJobItem type={typeof(T).FullName} cant parse msg=[{error}]");
            callback?.Invoke(null);
            return;
        }
        callback?.Invoke(Result);
        callback = null;
    }

    protected void FailWhenEmpty()
    {
        if (text.Length == 0) throw new InvalidDataException("text is empty");
    }
}

/// <summary>Reads a data file of the game, such as a level: a record in the envelope of the save files, never encrypted.</summary>
public sealed class ParseJsonDataJobItem<T> : JsonJobItem<T, T> where T : BaseData, new()
{
    protected override T? Result => data;

    protected override void Convert()
    {
        FailWhenEmpty();
        var envelope = new LocalSaveData();
        envelope.FromJson(text);
        data = new T();
        data.FromJson(envelope.Unpack());
    }
}

/// <summary>Reads a record that the game server sent.</summary>
public sealed class ParseJsonServerJobItem<T> : JsonJobItem<T, T> where T : BaseData, new()
{
    protected override T? Result => data;

    protected override void Convert()
    {
        FailWhenEmpty();
        data = new T();
        data.FromJson(text);
    }
}

/// <summary>Writes a record for the game server.</summary>
public sealed class ToJsonServerJobItem<T> : JsonJobItem<T, string> where T : BaseData
{
    protected override string Result => text;

    protected override void Convert() => text = data?.ToJson() ?? throw new InvalidDataException("there is no record");
}
