using System.Text.Json;

namespace Mirelune.Stage;

/// <summary>Small values by name that outlive the run. They are written by <see cref="Save"/>.</summary>
public sealed class Preferences
{
    readonly Files? files;
    readonly string path = "";
    readonly Dictionary<string, string> values = [];

    public Preferences(Files? files)
    {
        this.files = files;
        if (files is null) return;
        path = Path.Combine(files.Save, "preferences.json");
        try { values = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? []; }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { App.Log.Warning($"Preferences start anew: {e.Message}"); }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) => int.TryParse(GetText(key), out var number) ? number : otherwise;

    public float GetFloat(string key, float otherwise = 0f) => float.TryParse(GetText(key), out var number) ? number : otherwise;

    public void Set(string key, string value) => values[key] = value;

    public void Set(string key, int value) => values[key] = value.ToString();

    public void Set(string key, float value) => values[key] = value.ToString("R");

    public void Remove(string key) => values.Remove(key);

    /// <returns>false when they could not be written. They stay as they are here, and the next call tries again.</returns>
    public bool Save()
    {
        try
        {
            files?.Replace(path, JsonSerializer.SerializeToUtf8Bytes(values));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"Preferences were not written: {e.Message}");
            return false;
        }
    }
}
