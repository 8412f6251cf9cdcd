using System.Security.Cryptography;
using System.Text.Json;

namespace Mirelune.Stage;

/// <summary>
/// Small values by name that outlive the run. They are written by <see cref="Save"/>, in two copies: some of them, such as the key to an
/// account, exist nowhere else.
/// </summary>
public sealed class Preferences
{
    /// <summary>One wrong letter in an id would be another account. A file without a sum is taken as it is.</summary>
    const string SumKey = "checksum";

    readonly Files? files;
    readonly string path = "", copy = "";
    readonly Dictionary<string, string> values = [];

    public Preferences(Files? files)
    {
        this.files = files;
        if (files is null) return;
        path = Path.Combine(files.Save, "preferences.json");
        copy = Path.ChangeExtension(path, ".bak");
        values = Read(path) ?? Read(copy) ?? [];
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key) => values.GetValueOrDefault(key, "");

    public int GetInt(string key) => int.TryParse(GetText(key), out var number) ? number : 0;

    public void Set(string key, string value) => values[key] = value;

    public void Set(string key, int value) => values[key] = value.ToString();

    /// <returns>false when they could not be written. They stay as they are here, and the next call tries again.</returns>
    public bool Save()
    {
        try
        {
            if (files is null) return true;
            var content = JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, string>(values) { [SumKey] = Sum(values) });
            files.Replace(path, content);
            files.Replace(copy, content);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"Preferences were not written: {e.Message}");
            return false;
        }
    }

    static string Sum(Dictionary<string, string> values) => Convert.ToHexString(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(values)), 0, 4);

    // A file that can't be read is moved aside instead of replaced: it may be intact, and only locked for now.
    Dictionary<string, string>? Read(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            var read = JsonSerializer.Deserialize<Dictionary<string, string?>>(Files.Patiently(() => File.ReadAllBytes(file)));
            var whole = read?.ToDictionary(static entry => entry.Key, static entry => entry.Value ?? throw new JsonException($"{entry.Key} has no value"))
                ?? throw new JsonException("there is nothing in it");
            return !whole.Remove(SumKey, out var sum) || sum == Sum(whole) ? whole : throw new JsonException("it was changed by something else");
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"{file} is set aside: {e.Message}");
            try { files?.SetAside(file); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
            return null;
        }
    }
}
