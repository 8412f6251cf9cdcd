using System.Text.Json;

namespace Mirelune.Services;

/// <summary>What the game server answers; the numbers and names are the game's.</summary>
readonly record struct Reply(int Status, string Response, params string[] Feedback)
{
    public const int Ok = 1;

    public static readonly Reply Nothing = Done("");

    /// <summary>The session has ended or never existed.</summary>
    public static readonly Reply Denied = new(3, "", "You need to sign in first.");

    public static Reply Done(string response) => new(Ok, response);

    public static Reply Failed(string reason) => new(2, "", reason);

    public string ToJson(long timestamp) => JsonSerializer.Serialize(new { status_code = Status, response = Response, feedback = Feedback, timestamp });
}
