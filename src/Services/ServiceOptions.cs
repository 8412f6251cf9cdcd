namespace Mirelune.Services;

/// <summary>Where the services find things, and what surrounds them.</summary>
public sealed record ServiceOptions
{
    /// <summary>The folder that they keep everything in.</summary>
    public required string Data { get; init; }

    /// <summary>The game's content, for the prices of goods.</summary>
    public required string Content { get; init; }

    /// <summary>What the workshop has baked, to be handed out. A server that stands alone may do without it.</summary>
    public required string Baked { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The same seed makes the same neighbours; none = one is drawn in the first run and kept.</summary>
    public int? Seed { get; init; }

    /// <summary>What a team can win in a week.</summary>
    public IReadOnlyList<ChestStage> Chest { get; init; } = ChestStage.Usual;

    /// <summary>Is told, on any thread, what was asked and how it went, never what players send or are known by.</summary>
    public Action<string> Log { get; init; } = static _ => { };

    /// <summary>Is told, on any thread, what somebody should look after.</summary>
    public Action<string> Warn { get; init; } = static line => Console.Error.WriteLine(line);
}
