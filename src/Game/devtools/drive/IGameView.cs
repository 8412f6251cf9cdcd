using System.Text.Json.Serialization;

namespace Mirelune.Drive;

/// <summary>
/// What a player sees of the game now. The game gives it to <see cref="Session"/>; whatever does not exist yet stays at its
/// default.
/// </summary>
public interface IGameView
{
    /// <summary>The name of what fills the window: "start", "map", "deal" while a level begins, "level", "result" while it ends</summary>
    string Screen { get; }

    /// <summary>True while nothing moves that the player would wait for.</summary>
    bool IsStill { get; }

    /// <summary>The windows from back to front.</summary>
    IReadOnlyList<WindowView> Windows => [];

    /// <summary>What the game waits for, and what that holds back.</summary>
    IReadOnlyList<WaitView> Waits => [];

    /// <summary>What the player owns, by name: "coins", …</summary>
    IReadOnlyDictionary<string, int>? Items => null;

    LevelView? Level => null;

    /// <summary>Where to touch something that is no part of the interface, such as "card 12" or "stock", in pixels of the window.</summary>
    /// <param name="refusal">Why a finger could not touch it now.</param>
    Vector2? Find(string target, out string refusal)
    {
        refusal = $"There is no {target}.";
        return null;
    }
}

/// <param name="Name">The window's class.</param>
/// <param name="IsReady">Open, and it takes touches.</param>
public sealed record WindowView(string Name, string Kind, string State, [property: JsonIgnore] bool IsReady);

/// <param name="Who">Who began it.</param>
/// <param name="Holds">What can't go on before it ends.</param>
/// <param name="IsPlayers">The player ends it: a window to be closed, a lesson to be answered.</param>
public sealed record WaitView(string Name, string Who, string Until, string Holds, float Seconds, bool IsPlayers);

/// <param name="Number">As the player counts: one more than the levels won before.</param>
/// <param name="Result">"win" or "lose"; none while playing.</param>
/// <param name="Hand">Ids, the top one last.</param>
public sealed record LevelView(int Number, string? Result, int Undo, object? Combo, IReadOnlyList<LevelCard> Cards, IReadOnlyList<int> Hand, int Stock);

/// <param name="Place">"field", "hand", "stock" or "gone".</param>
/// <param name="Rank">1 (two) to 13 (ace); 0 = none yet.</param>
/// <param name="X">In canvas units from the lower left of the window, like all places in drive.</param>
/// <param name="Open">Face up with nothing on it.</param>
public sealed record LevelCard(
    int Id, string Place, int Rank, string Suit, string Kind, string Modifier, float X, float Y, float Angle, int Depth, bool Open, bool Playable);
