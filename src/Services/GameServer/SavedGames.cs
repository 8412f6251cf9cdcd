using System.Text;
using System.Text.Json;

namespace Mirelune.Services;

/// <summary>
/// The copy of a player's progress that follows him from device to device. A device that hasn't seen the latest copy may not
/// overwrite it: it has to load first, and then the player decides.
/// </summary>
sealed class SavedGames(Database database, Standings standings)
{
    const int MostStars = 10_000_000; // nobody wins as many, and the sum of a whole team is still a number that games can read

    // named as the game sends them: the record itself, and what others may see of it
    sealed record Sent(JsonElement md, Shown? sw, long id);

    sealed record Shown(string? pn, int lc, int str);

    /// <returns>The copy. A new player has none, which tells the game that it may save.</returns>
    public string Load(long account, byte[] device) => database.Change(() =>
    {
        database.Run($"UPDATE pass SET seen = (SELECT saves FROM account WHERE id = {account}) WHERE hash = {device}");
        return database.One($"SELECT saved FROM account WHERE id = {account} AND saved IS NOT NULL", row => row.GetString(0)) is { } saved
            ? $$"""{"md":{{saved}},"gf":0,"id":{{account}}}"""
            : $$"""{"id":{{account}}}""";
    });

    /// <returns>False if another device has saved since this one last loaded or saved, or if the device has moved to another account meanwhile.</returns>
    public bool Save(long account, byte[] device, string parameters)
    {
        var sent = JsonSerializer.Deserialize<Sent>(parameters);
        if (sent is not { md.ValueKind: JsonValueKind.Object, sw: { } shown }) throw new JsonException("The saved game is not complete.");
        if (sent.id != 0 && sent.id != account) return false;
        var saved = sent.md.GetRawText().Replace("&", @"\u0026"); // the game would take "&quot;" in a team's name for the end of a text

        return database.Change(() =>
        {
            var (before, stars) = (database.One($"SELECT stars FROM account WHERE id = {account}", row => row.GetInt64(0)), Math.Clamp(shown.str, 0, MostStars));
            if (database.Run($"""
                UPDATE account SET saved = {saved}, saves = saves + 1, place = {shown.lc}, stars = {stars}
                WHERE id = {account} AND (saves = 0 OR saves = (SELECT seen FROM pass WHERE hash = {device}))
                """) == 0) return false;
            database.Run($"UPDATE pass SET seen = (SELECT saves FROM account WHERE id = {account}) WHERE hash = {device}");
            if (Name(shown.pn) is { } name) standings.Rename(account, name);
            if (stars != before) standings.StarsChanged(account, before, stars);
            return true;
        });
    }

    static string? Name(string? sent)
    {
        Span<byte> bytes = stackalloc byte[256];
        return Convert.TryFromBase64String(sent ?? "", bytes, out var length) ? Encoding.UTF8.GetString(bytes[..length]) : null;
    }
}
