using System.Net;

namespace Mirelune.Services;

/// <summary>Where the services keep their files, and how they run.</summary>
public sealed record ServiceOptions
{
    /// <summary>The folder where they keep everything. A services.json in it overrides the clock and the chest given here.</summary>
    public required string Data { get; init; }

    /// <summary>The files of the game that they run in; null for a separate server, which friends share.</summary>
    public GameFiles? Game { get; init; }

    /// <summary>Port 0 = any that is free.</summary>
    public IPEndPoint Door { get; init; } = new(IPAddress.Loopback, 0);

    /// <summary>Uses TLS, with a certificate that is made on the first run.</summary>
    public bool Encrypted { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The same seed gives the same neighbours. If null, one is chosen on the first run and kept.</summary>
    public int? Seed { get; init; }

    /// <summary>What a team can win in a week.</summary>
    public IReadOnlyList<ChestStage> Chest { get; init; } = ChestStage.Usual;

    /// <summary>Called on any thread with each request and its outcome, but never with what players write or with their secrets.</summary>
    public Action<string> Log { get; init; } = static _ => { };

    /// <summary>Called on any thread with problems that somebody should look into.</summary>
    public Action<string> Warn { get; init; } = static line => Console.Error.WriteLine(line);
}

/// <param name="Content">Tables, texts and levels.</param>
/// <param name="Baked">Pictures and the files of the places.</param>
public sealed record GameFiles(string Content, string Baked);
