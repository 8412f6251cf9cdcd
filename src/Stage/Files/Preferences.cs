using System.Text.Json;

namespace Mirelune.Stage;

/// <summary>Small values by name that outlive the run. They are written by <see cref="Save"/>.</summary>
public sealed class Preferences
{
    readonly string? path;
    readonly Dictionary<string, string> values = [];

    public Preferences(Files? files)
    {
        if (files is null) return;
        path = Path.Combine(files.Save, "preferences.json");
        if (!File.Exists(path)) return;
        try { values = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? []; }
        catch (Exception e) when (e is JsonException or IOException) { App.Log.Warning($"Preferences start anew: {e.Message}"); }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) => int.TryParse(GetText(key), out var number) ? number : otherwise;

    public float GetFloat(string key, float otherwise = 0f) => float.TryParse(GetText(key), out var number) ? number : otherwise;

    public void Set(string key, string value) => values[key] = value;

    public void Set(string key, int value) => values[key] = value.ToString();

    public void Set(string key, float value) => values[key] = value.ToString("R");

    public void Remove(string key) => values.Remove(key);

    public void Save()
    {
        if (path is null) return;
        if (Path.GetDirectoryName(path) is { } folder) Directory.CreateDirectory(folder);
        var draft = path + ".new";
        using (var file = File.Create(draft))
        {
            JsonSerializer.Serialize(file, values);
            file.Flush(flushToDisk: true); // a power cut must not leave an empty file: the player's id is in it
        }
        File.Move(draft, path, overwrite: true);
    }
}
