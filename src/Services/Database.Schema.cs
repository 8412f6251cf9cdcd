/*
 * Brings the database file to the layout that the rest of the program expects, whether it is new
 * or was left by an older version. The file's own user_version says where it stands: 0 gets the
 * whole schema at once, a lower version gets the missing steps in order, and a higher one is
 * refused. The constructor runs this inside Change, after the file has been checked and copied, so
 * the steps and the new number are kept together or not at all. A change of layout therefore has
 * to be made twice, in the full schema and as a step.
 */
namespace Mirelune.Services;

sealed partial class Database
{
    /// <summary>
    /// One more than the number of steps in changes, because version 1 is where they start: two
    /// steps lead to 3. Adding a step means raising this too, or files that are already at 3 would
    /// return early and never get it. It must stay above 0, which marks a file without tables; the
    /// constructor makes no copy of such a file, and treats it as damaged if a copy exists.
    /// </summary>
    const int Version = 3;

    /// <summary>
    /// Needs the transaction that Change opens around it. SQLite undoes changes of tables and of
    /// user_version on a rollback like any others, so after a failure the next start finds the old
    /// version and begins again from there.
    /// </summary>
    void SetUp()
    {
        // SQLite keeps this number in the file's header and gives 0 for a file in which nobody has
        // set it, so a new file needs no special test.
        var version = One($"PRAGMA user_version", row => row.GetInt32(0));
        // Not a SqliteException, so Open doesn't take the file for damaged: it stays where it is,
        // no copy replaces it, and the start fails with this message. It comes before anything
        // here is written.
        if (version > Version) throw new InvalidDataException($"services.db was written by a newer version of the program (schema {version}, this one knows {Version}).");
        if (version == Version) return;

        using var schema = connection.CreateCommand();
        schema.CommandText = $"{(version == 0 ? Schema : string.Join(';', changes[(version - 1)..]))}; PRAGMA user_version = {Version}";
        schema.ExecuteNonQuery();
    }

    // what turns each version into the next
    static readonly string[] changes = ["ALTER TABLE pass ADD COLUMN login BLOB", Invitations];

    /// <summary>
    /// Used by both ways to version 3: as the last step for older files and as a part of the full
    /// schema for new ones. Once files of version 3 exist, editing it would change only new files
    /// and those still below 3, so a later change to this table needs a step of its own. The key
    /// lets a person have several hosts, but each pair only once: 5 invited by 7 and by 8 makes two
    /// rows.
    /// </summary>
    const string Invitations = """
        -- who was invited to play, and by whom
        CREATE TABLE invitation (
            person INTEGER NOT NULL REFERENCES person, host INTEGER NOT NULL REFERENCES person,
            PRIMARY KEY (person, host)) STRICT, WITHOUT ROWID
        """;

    // Times are Unix seconds, hashes SHA-256. "room" and the names in its rows are the game's own.
    const string Schema = $"""
        CREATE TABLE meta (name TEXT PRIMARY KEY, value TEXT NOT NULL) STRICT, WITHOUT ROWID;

        CREATE TABLE account (
            id INTEGER PRIMARY KEY, -- townspeople from 1, players from 1001
            name TEXT NOT NULL DEFAULT '',
            stars INTEGER NOT NULL DEFAULT 0,
            place INTEGER NOT NULL DEFAULT 0,
            life_request_time INTEGER NOT NULL DEFAULT 0,
            country_code TEXT NOT NULL DEFAULT '',
            saves INTEGER NOT NULL DEFAULT 0, -- counts what was written to "saved"
            saved TEXT) STRICT;
        CREATE INDEX account_stars ON account (stars);

        -- the secrets that players' devices are known by
        CREATE TABLE login (
            platform INTEGER NOT NULL, user BLOB NOT NULL, account INTEGER NOT NULL REFERENCES account,
            PRIMARY KEY (platform, user)) STRICT, WITHOUT ROWID;

        -- cookies and chat tokens; "session" is the hash of the cookie that a token goes with
        CREATE TABLE pass (
            hash BLOB PRIMARY KEY, session BLOB NOT NULL, account INTEGER NOT NULL REFERENCES account, ends INTEGER NOT NULL,
            seen INTEGER, -- "saves" of the account when this device last read or wrote
            person INTEGER, confirmed INTEGER NOT NULL DEFAULT 0, -- whom the social network has recognised on this device, and when
            login BLOB -- which secret the device has signed in with
            ) STRICT, WITHOUT ROWID;
        CREATE INDEX pass_session ON pass (session);
        CREATE INDEX pass_ends ON pass (ends);

        CREATE TABLE room (
            id INTEGER PRIMARY KEY AUTOINCREMENT, -- never used again, so stars given to a deleted team can't count for another
            title TEXT NOT NULL, title_lower TEXT NOT NULL,
            country_code TEXT NOT NULL DEFAULT '',
            cover_id INTEGER NOT NULL DEFAULT 0,
            owner_id INTEGER NOT NULL REFERENCES account,
            description TEXT NOT NULL DEFAULT '',
            is_private INTEGER NOT NULL DEFAULT 0,
            min_level INTEGER NOT NULL DEFAULT 0,
            max_members INTEGER NOT NULL DEFAULT 30,
            life_accept_count INTEGER NOT NULL DEFAULT 0) STRICT;

        CREATE TABLE member (
            room INTEGER NOT NULL REFERENCES room ON DELETE CASCADE, account INTEGER NOT NULL REFERENCES account,
            rank INTEGER NOT NULL, -- 0 owner, 1 member, 2 guest, 3 dismissed
            PRIMARY KEY (room, account)) STRICT, WITHOUT ROWID;
        CREATE UNIQUE INDEX member_one_team ON member (account) WHERE rank < 3;

        CREATE TABLE message (
            id INTEGER PRIMARY KEY AUTOINCREMENT,
            type_id INTEGER NOT NULL, user_id INTEGER NOT NULL REFERENCES account, creator_name TEXT NOT NULL,
            room_id INTEGER NOT NULL REFERENCES room ON DELETE CASCADE,
            content TEXT NOT NULL, created_at INTEGER NOT NULL, reply_to INTEGER NOT NULL DEFAULT 0,
            line TEXT -- which of the townspeople's lines it is
            ) STRICT;
        CREATE INDEX message_room ON message (room_id, id);
        CREATE INDEX message_line ON message (room_id, line) WHERE line IS NOT NULL;
        CREATE INDEX message_request ON message (user_id) WHERE type_id = 3;

        CREATE TABLE reply (
            message INTEGER NOT NULL REFERENCES message ON DELETE CASCADE, account INTEGER NOT NULL REFERENCES account,
            PRIMARY KEY (message, account)) STRICT, WITHOUT ROWID;

        -- given, but not yet taken; they outlive the team
        CREATE TABLE life (
            id INTEGER PRIMARY KEY AUTOINCREMENT,
            account INTEGER NOT NULL REFERENCES account, giver INTEGER NOT NULL REFERENCES account,
            created_at INTEGER NOT NULL) STRICT;
        CREATE INDEX life_account ON life (account);

        CREATE TABLE score (
            contest INTEGER NOT NULL, room INTEGER NOT NULL, account INTEGER NOT NULL REFERENCES account, score INTEGER NOT NULL,
            PRIMARY KEY (contest, room, account)) STRICT, WITHOUT ROWID;

        CREATE TABLE claim (
            contest INTEGER NOT NULL, stage INTEGER NOT NULL, account INTEGER NOT NULL REFERENCES account,
            PRIMARY KEY (contest, stage, account)) STRICT, WITHOUT ROWID;

        -- what townspeople are going to do
        CREATE TABLE deed (
            id INTEGER PRIMARY KEY AUTOINCREMENT,
            due INTEGER NOT NULL, kind INTEGER NOT NULL, room INTEGER REFERENCES room ON DELETE CASCADE,
            person INTEGER REFERENCES account, about INTEGER NOT NULL) STRICT;
        CREATE INDEX deed_due ON deed (due, id);

        -- rooms, messages and players as the game reads them
        CREATE VIEW team AS SELECT
            id, title, country_code, cover_id, owner_id, description,
            (SELECT count(*) FROM member WHERE room = room.id AND rank < 3) AS members_count, is_private,
            (SELECT coalesce(sum(stars), 0) FROM member JOIN account ON account.id = member.account WHERE member.room = room.id AND rank < 3) AS star,
            min_level, max_members, life_accept_count, title_lower
            FROM room;
        CREATE VIEW talk AS SELECT
            id, type_id, user_id, creator_name, room_id, content, created_at,
            (SELECT group_concat(account) FROM reply WHERE message = message.id) AS replies, reply_to
            FROM message;
        CREATE VIEW top_user AS SELECT
            coalesce(room.title, '') AS title, coalesce(room.id, 0) AS room_id, coalesce(room.cover_id, 0) AS cover_id, account.id, name, stars
            FROM account LEFT JOIN member ON member.account = account.id AND rank < 3 LEFT JOIN room ON room.id = member.room;

        CREATE TABLE person (
            id INTEGER PRIMARY KEY, first_name TEXT NOT NULL, last_name TEXT NOT NULL DEFAULT '',
            name_lower TEXT NOT NULL UNIQUE, salt BLOB NOT NULL, word BLOB NOT NULL, -- the word he chose, derived with the salt
            account INTEGER REFERENCES account -- whom he plays as
            ) STRICT;

        {Invitations};

        CREATE TABLE access (
            hash BLOB PRIMARY KEY, person INTEGER NOT NULL REFERENCES person, ends INTEGER NOT NULL) STRICT, WITHOUT ROWID;

        CREATE TABLE payment (
            id TEXT PRIMARY KEY, device BLOB NOT NULL, item_id TEXT NOT NULL, status TEXT NOT NULL,
            consumed INTEGER NOT NULL DEFAULT 0, created INTEGER NOT NULL) STRICT, WITHOUT ROWID;
        CREATE INDEX payment_device ON payment (device);

        CREATE TABLE banner (
            id INTEGER NOT NULL, device BLOB NOT NULL, impressions INTEGER NOT NULL DEFAULT 0, clicks INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (id, device)) STRICT, WITHOUT ROWID
        """;
}
