/// <summary>What tools see of settings.</summary>
public interface IContentSettings
{
    /// <summary>The file's name without its extension.</summary>
    string Name { get; }

    Type Record { get; }
}

/// <summary>Settings that lie in the content as one small file. What is missing or damaged there keeps its defaults.</summary>
public sealed class ContentSettings<T>(string name) : IContentSettings where T : BaseData, new()
{
    T? value;
    Scene? run;

    public string Name => name;

    public Type Record => typeof(T);

    /// <summary>Read once in each run.</summary>
    public T Value
    {
        get
        {
            if (value is null || run != App.Scene) (value, run) = (Read(), App.Scene);
            return value;
        }
    }

    T Read()
    {
        var settings = new T();
        try
        {
            if (App.Resources.Text(name) is { } text) settings.FromJson(text);
        }
        catch (RecordJsonException failure)
        {
            App.Log.Error($"{name}: {failure.Message}");
        }
        return settings;
    }
}
