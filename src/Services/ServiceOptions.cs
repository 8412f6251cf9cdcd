using System.Net;

namespace Mirelune.Services;

/// <summary>Where the services find things, and what surrounds them.</summary>
public sealed record ServiceOptions
{
    /// <summary>The folder that they keep everything in. A services.json there goes before the clock and the chest that are given here.</summary>
    public required string Data { get; init; }

    /// <summary>The files of the game that they run in; none = a server of its own, for the players of others.</summary>
    public GameFiles? Game { get; init; }

    /// <summary>Port 0 = any that is free.</summary>
    public IPEndPoint Door { get; init; } = new(IPAddress.Loopback, 0);

    /// <summary>Nobody on the way can listen. The certificate is made in the first run.</summary>
    public bool Encrypted { get; init; }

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

/// <param name="Content">Tables, texts and levels.</param>
/// <param name="Baked">Pictures and the files of the places.</param>
public sealed record GameFiles(string Content, string Baked);
