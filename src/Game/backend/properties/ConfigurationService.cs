using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MPVSDK;

/// <summary>
/// The service that tunes a running game. For now its answers are a content file, and come a frame later, like those of a server.
/// </summary>
public static class ServerProperties
{
    public static void Get(string gameId, string storeId, Action<Dictionary<string, string>, bool> callback) =>
        ConfigurationFile.Answer(file => callback(file?.Properties ?? [], file is null));
}

/// <summary>Products that the service has put on sale.</summary>
public static class Promo
{
    public sealed record Request(string gameID, string port, string gameVer, string provider, Action<List<Item>?> userCB);

    public sealed record Item(string id, string text);

    public static void Get(Request request) => ConfigurationFile.Answer(file => request.userCB(file?.Promotions));
}

sealed record ConfigurationFile(Dictionary<string, string> Properties, List<Promo.Item> Promotions)
{
    // one number without its quotes must not cost all the others
    sealed class AnyText : JsonConverter<string>
    {
        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => JsonElement.ParseValue(ref reader).ToString();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }

    static readonly JsonSerializerOptions lenient = new() { PropertyNameCaseInsensitive = true, Converters = { new AnyText() } };

    public static void Answer(Action<ConfigurationFile?> take) => App.Routines.Start(take, Steps(take));

    static IEnumerator Steps(Action<ConfigurationFile?> take)
    {
        yield return null;
        take(Read(App.Resources.Text("ServerProperties") ?? ""));
    }

    internal static ConfigurationFile? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<ConfigurationFile>(text, lenient);
        }
        catch (JsonException failure)
        {
            App.Log.Error($"ServerProperties: {failure.Message}");
            return null;
        }
    }
}
