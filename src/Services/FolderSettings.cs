using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirelune.Services;

/// <summary>What can be set in services.json, in the folder where the services keep everything. It overrides the host's options.</summary>
sealed class FolderSettings
{
    const string Name = "services.json";
    const int MostStages = 3; // the game shows no more than that

    static readonly JsonSerializerOptions form = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>What time it was when the file was written; the clock goes on from there, even while nothing runs.</summary>
    public DateTimeOffset? Clock { get; init; }

    /// <summary>What a team can win in a week, the smallest chest first.</summary>
    public Stage[]? Chest { get; init; }

    public sealed record Stage(int Stars, Dictionary<string, int> Rewards);

    /// <returns>The options, changed as the file says.</returns>
    public static ServiceOptions Apply(ServiceOptions options)
    {
        var file = Path.Combine(options.Data, Name);
        if (!File.Exists(file)) return options;
        try
        {
            var settings = JsonSerializer.Deserialize<FolderSettings>(File.ReadAllText(file), form) ?? new();
            if (settings.Clock is { } clock) options = options with { Clock = new ShiftedTime(clock - File.GetLastWriteTimeUtc(file)) };
            return settings.Chest is { } chest ? options with { Chest = Stages(chest) } : options;
        }
        catch (Exception e) when (e is JsonException or InvalidDataException) { throw new InvalidDataException($"{file}: {e.Message}", e); }
    }

    static ChestStage[] Stages(Stage[] chest)
    {
        if (chest.Length is 0 or > MostStages) throw new InvalidDataException($"The chest has 1 to {MostStages} stages.");
        var before = 0;
        foreach (var (stars, rewards) in chest)
        {
            if (stars <= before) throw new InvalidDataException("Each stage of the chest needs more stars than the one before.");
            if (rewards is not { Count: > 0 } || rewards.Values.Any(static quantity => quantity <= 0)) throw new InvalidDataException($"The stage of {stars} stars has no reward.");
            before = stars;
        }
        return [.. chest.Select(static stage => new ChestStage(stage.Stars, [.. stage.Rewards.Select(static reward => (reward.Key, reward.Value))]))];
    }
}
