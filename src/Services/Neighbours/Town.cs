using System.Text.Json;

namespace Mirelune.Services;

/// <summary>Who lives in Mirelune, and all that they ever say.</summary>
sealed record Town(Neighbour[] People, HomeTeam[] Teams, Dictionary<string, Dictionary<string, string[]>> Talk, Dictionary<string, string[][]> Dialogues)
{
    static readonly JsonSerializerOptions names = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    public static Town Mirelune { get; } = Read();

    static Town Read()
    {
        using var file = typeof(Town).Assembly.GetManifestResourceStream("neighbours.json") ?? throw new InvalidOperationException("neighbours.json was not built in.");
        return JsonSerializer.Deserialize<Town>(file, names) ?? throw new InvalidDataException("neighbours.json is empty.");
    }
}

/// <param name="Team">His home team; 0 = none, so he may join a player's, preferably one from his own country.</param>
/// <param name="Stars">What he had when the first player came.</param>
sealed record Neighbour(long Id, string Name, double Stars, double StarsADay, long Team = 0, string Country = "");

sealed record HomeTeam(long Id, string Title, string Description, int Badge, string Country, bool Closed, int MinLevel);
