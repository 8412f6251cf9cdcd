/*
 * Turns a deed that has fallen due into a message in a team's chat. Do passes Speak the deeds that
 * have no case of their own there; Speak picks a speaker and one of the texts that Lines offers,
 * and posts it through teams.Say together with its key. Lines reads these keys back from the
 * message table, so the stored messages are the only memory of what has been said. Opening a
 * dialogue also plans its other turns as deeds, which CatchUp brings back to Speak one by one.
 */
using System.Text.RegularExpressions;

namespace Mirelune.Services;

/// <summary>What they say: little, nothing twice in a row, and nothing at night.</summary>
partial class Neighbours
{
    /// <summary>
    /// A later turn is stored in About as dialogue * 10 + turn, so 43 is turn 3 of dialogue 4. A
    /// dialogue may therefore have no more than ten turns: an eleventh would be read as the start
    /// of the next dialogue.
    /// </summary>
    const int LinesBetween = 30, TurnsPerDialogue = 10;
    const string Dialogue = "dialogue";

    void Speak(Deed deed)
    {
        var (at, room) = (deed.Due, deed.Room ?? 0);
        var language = teams.Get(room).country_code == "RU" ? "ru" : "en";
        // Stands before the check for night and the dice, so a dialogue that began before one
        // o'clock is still finished. All its turns are posted under one key without the turn, so
        // they rest as one line.
        if (deed is { Kind: DeedKind.Turn, Person: { } next })
        {
            var (dialogue, turn) = Math.DivRem((int)deed.About, TurnsPerDialogue);
            teams.Say(next, room, town.Dialogues[language][dialogue][turn], at, $"{Dialogue}/{dialogue}");
            return;
        }
        // Whatever falls due from 1:00 until 8:00 is dropped, not put off.
        if (SecondOfDay(at) is >= 1 * Hour and < 8 * Hour) return;
        var dice = new Dice(seed, room, at, (long)deed.Kind);
        // Without planned turns max(due) is still one row, holding NULL, which becomes 0 and lets
        // the talk go on. Otherwise the deed, already deleted by Next, is stored again for 20 to
        // 60 seconds after the last turn.
        if (database.One($"SELECT max(due) FROM deed WHERE room = {room} AND kind = {DeedKind.Turn}", row => row.IsDBNull(0) ? 0 : row.GetInt64(0)) is > 0 and var busy)
        {
            Plan(deed with { Due = busy + dice.Between(20, 60) }); // nobody interrupts a dialogue
            return;
        }

        var guest = deed.Kind == DeedKind.Welcome ? Name(deed.About) : null;
        // A person named in the deed speaks only if he is still among those here; otherwise
        // anybody may, except the one it is about, so no newcomer welcomes himself.
        var speakers = At(room).Where(person => deed.Person is { } given ? person == given : person != deed.About).ToList();
        var lines = Lines(deed.Kind, language, room, at, withDialogues: speakers.Count > 1);
        if (speakers.Count == 0 || lines.Count == 0 || guest == "") return;

        var (speaker, line) = (dice.Pick(speakers), dice.Pick(lines));
        teams.Say(speaker, room, line.Text.Replace("{0}", guest ?? LevelOf(speaker)), at, line.Key);
        if (!line.Key.StartsWith(Dialogue, StringComparison.Ordinal)) return;

        speakers.Remove(speaker);
        // The opener has been removed, so the partner is somebody else; Lines offers dialogues
        // only when there are at least two. Turn 0 is already said: odd turns go to the partner,
        // even ones to the opener.
        long[] pair = [speaker, dice.Pick(speakers)];
        for (var turn = 1; turn < town.Dialogues[language][line.Number].Length; turn++)
        {
            at += dice.Between(20, 60);
            Plan(new(at, DeedKind.Turn, room, pair[turn % 2], line.Number * TurnsPerDialogue + turn));
        }
    }

    /// <summary>The lines to choose from: those that were said longest ago, or never. None comes again before the team has heard many others.</summary>
    List<(string Key, int Number, string Text)> Lines(DeedKind occasion, string language, long room, long at, bool withDialogues)
    {
        string[] kinds = occasion switch
        {
            DeedKind.Chat => ["evening", "level", "town"],
            DeedKind.Cheer => ["contest"],
            DeedKind.Greet => ["hello"],
            DeedKind.Welcome => ["welcome"],
            DeedKind.Thank => ["thanks"],
            DeedKind.Gift => ["gift"],
            DeedKind.Overtaken => ["overtaken"],
            DeedKind.Celebrate => ["won"],
            _ => throw new ArgumentOutOfRangeException(nameof(occasion), occasion, null),
        };
        if (occasion is DeedKind.Greet or DeedKind.Overtaken && SaidToday(kinds[0], room, at)) return [];

        var lines = kinds.SelectMany(kind => town.Talk[language][kind].Select((text, i) => (Key: $"{kind}/{i}", i, text)));
        if (occasion == DeedKind.Chat && withDialogues) lines = lines.Concat(town.Dialogues[language].Select((turns, i) => ($"{Dialogue}/{i}", i, turns[0])));
        var said = database.All($"SELECT line, max(id) FROM message WHERE room_id = {room} AND line IS NOT NULL GROUP BY line ORDER BY max(id) DESC", row => (Key: row.GetString(0), At: row.GetInt64(1)));
        // The 30 keys said last, however many messages they took.
        var resting = said.Take(LinesBetween).Select(line => line.Key).ToHashSet();
        var last = said.ToDictionary(line => line.Key, line => line.At);
        // Lines never said share the key 0 and so come first, all together. Once each has been
        // said, the group is the single line with the lowest last id. If all are resting the list
        // is empty, and Speak stays silent.
        return lines.Where(line => !resting.Contains(line.Key)).GroupBy(line => last.GetValueOrDefault(line.Key)).MinBy(lines => lines.Key)?.ToList() ?? [];
    }

    /// <summary>
    /// Looks from midnight up to the deed's own time, not the present, so that catching up late
    /// gives the same result.
    /// </summary>
    bool SaidToday(string kind, long room, long at) => database.One($"""
        SELECT 1 FROM message WHERE room_id = {room} AND created_at BETWEEN {at - SecondOfDay(at)} AND {at} AND line LIKE {kind + "/%"}
        """, _ => true);

    string Name(long account) => database.One($"SELECT name FROM account WHERE id = {account}", row => row.GetString(0)) ?? "";

    /// <summary>Somebody's level, estimated from his stars.</summary>
    string LevelOf(long account) =>
        Math.Clamp(database.One($"SELECT stars FROM account WHERE id = {account}", row => row.GetInt64(0)) * 2 / 7, 9, 244).ToString();

    static bool IsGreeting(string text) => Greeting.IsMatch(text);

    /// <summary>
    /// The word boundaries keep "hi" from matching inside "this".
    /// </summary>
    [GeneratedRegex(@"\b(hello|hi|hey|good (morning|day|afternoon|evening)|привет\w*|здравствуй\w*|доброе утро|добрый (день|вечер)|вечер добрый)\b", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Greeting { get; }
}
