/*
 * Writes messages to the table "message" and reads them back through "talk", which adds the
 * replies. Say, Note and the requests for lives or entry all store through Write, which returns
 * the message as Read finds it. Write and Note send nothing: telling the team is up to their
 * callers, as Say does.
 */
using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>What is written in a team.</summary>
partial class Teams
{
    const int MessageLength = 200;

    /// <param name="line">Which of the townspeople's lines it is, so that they don't repeat themselves.</param>
    public Message Say(long account, long room, string text, long at, string? line = null)
    {
        Own(account, room);
        if (text == "") throw new Refusal("The message is empty");
        // Checked refuses a text over the limit and doesn't shorten it.
        var message = Write(account, room, MessageType.Message, Texts.Checked(text, MessageLength), at, line);
        outbox.Tell(Circle(room), "message", message);
        return message;
    }

    /// <summary>A page of a team's talk, for its members: what came before a message, or after it.</summary>
    public List<Message> Page(long account, long room, long message, long count, bool backwards)
    {
        Own(account, room);
        // The given message itself is left out, so a page can continue from the last id received.
        // With ids 1 to 50 and a count of 20, going backwards from 0 gives 50 to 31, and from 31
        // gives 30 to 11. Going forwards, 0 starts at the oldest.
        return backwards
            ? database.All($"SELECT * FROM talk WHERE room_id = {room} AND id < {(message == 0 ? long.MaxValue : message)} ORDER BY id DESC LIMIT {count}", ReadMessage)
            : database.All($"SELECT * FROM talk WHERE room_id = {room} AND id > {message} ORDER BY id LIMIT {count}", ReadMessage);
    }

    Message Read(long message) => database.One($"SELECT * FROM talk WHERE id = {message}", ReadMessage) ?? throw new Refusal("This message does not exist");

    Message Note(long account, long room, string what, long at) => Write(account, room, MessageType.Action, what, at);

    /// <summary>
    /// Selecting from account puts the writer's present name into the row; for an unknown account
    /// nothing is inserted.
    /// </summary>
    Message Write(long account, long room, MessageType type, string content, long at, string? line = null) => Read(database.One($"""
        INSERT INTO message (type_id, user_id, creator_name, room_id, content, created_at, line)
        SELECT {type}, id, name, {room}, {content}, {at}, {line} FROM account WHERE id = {account} RETURNING id
        """, row => row.GetInt64(0)));

    /// <summary>
    /// Reads by position, so the column order of "talk" must stay. Replies are null if nobody has
    /// answered, otherwise "12,40" becomes [12, 40].
    /// </summary>
    static Message ReadMessage(SqliteDataReader row) =>
        new(row.GetInt64(0), (MessageType)row.GetInt32(1), row.GetInt64(2), row.GetString(3), row.GetInt64(4), row.GetString(5), row.GetInt64(6),
            row.IsDBNull(7) ? [] : [.. row.GetString(7).Split(',').Select(long.Parse)], row.GetInt64(8));
}
