/*
 * Turns the name of a request into calls on Teams and Contests, and returns the object for the
 * reply or null. Where Neighbours must hear of the outcome, a local function first lets Teams or
 * Contests decide, so a Refusal there ends the request before Neighbours is called. These
 * functions share the caller, the JSON and the time given to Answer. Small readers fetch the
 * fields and throw a Refusal for a missing or wrong one; as arguments are evaluated before the
 * call, the called method has then changed nothing.
 */
using System.Text.Json;

namespace Mirelune.Services;

/// <summary>What a player can ask the chat for. Who asks is known from his connection, whatever the request says.</summary>
/// <param name="isHere">Whether a player is connected.</param>
sealed class Requests(Teams teams, Contests contests, Neighbours neighbours, Outbox outbox, Func<long, bool> isHere)
{
    const int LongestPage = 100;

    /// <returns>What the reply carries, if anything.</returns>
    public object? Answer(long me, string name, JsonElement ask, long now)
    {
        switch (name)
        {
            case "set_username": teams.Rename(me, Text("first_name")); return null;
            case "get_user": return Self();
            // Without a team the list holds just the caller's own profile, so it is never empty.
            case "get_users": return teams.Of(me) is { } team ? teams.Members(me, team.id) : [teams.Profile(me, now)];

            case "get_rooms": return teams.List(me, Number("lastItem"), PageLength(), Text("wildcard"), Text("countryCode"));
            case "get_room": return teams.Get(Number("id"));
            case "get_user_rooms": return OwnRooms();
            case "get_room_members": return teams.Members(me, Number("roomId"));
            case "create_room": return Found();
            case "update_room": return teams.Edit(me, Number("id"), Text("description"), Badge(), Flag("is_private"));

            case "join_room": return Join();
            case "leave_room": teams.Leave(me, Number("roomId"), now); return null;
            case "set_owner_room": teams.HandOver(me, Number("roomId"), Number("userId")); return null;
            case "dismiss_user": return teams.Dismiss(me, Number("roomId"), Number("userId"), now);
            case "send_user_request": return Knock();
            case "accept_user_request": return LetIn();
            case "reject_user_request": return TurnAway();

            case "get_messages": return teams.Page(me, Number("roomId"), Number("lastItem"), PageLength(), Flag("orderDesc"));
            case "send_message": return Write();

            case "send_life_request": return AskForLives();
            case "accept_life_request": return GiveLife();
            case "get_life_messages": return teams.Lives(me);
            case "delete_life_messages": return teams.DeclineLives(me, Number("userId"));
            // Here replyTo is the id of a life, as get_life_messages lists it; for
            // accept_life_request it is the id of the request message.
            case "consume_life": teams.TakeLife(me, Number("replyTo")); return null;

            case "update_contest_score" or "update_chest_score": Report(); return null;
            case "revoke_contest_reward": return contests.Claim(Number("contestId"), Number("stage"), me, OwnRoom(), now);

            default: throw new Refusal("This is not possible here");
        }

        UserProfile Self()
        {
            // Brings the rejections that came while he was away; TurnAway handles the case that he
            // is connected.
            teams.TellRefusals(me);
            return teams.Profile(me, now);
        }

        Room[] OwnRooms()
        {
            if (teams.Of(me) is not { } own) return [];
            // The caller is the sole addressee, hence evenCaller.
            outbox.Tell([me], "contest_started", contests.Stages(own.id, now), evenCaller: true);
            return [own];
        }

        Room Found()
        {
            var room = teams.Create(me, Text("title"), Text("description"), Badge(), Flag("is_private"));
            neighbours.Founded(room.id, now);
            TellOtherDevices(room.id);
            return room;
        }

        Room Join()
        {
            var room = teams.Join(me, Number("roomId"), now);
            neighbours.Joined(room.id, me, now);
            TellOtherDevices(room.id);
            return room;
        }

        // they treat it as if he had been let in
        void TellOtherDevices(long room) =>
            outbox.Tell([me], "user_accepted", new Message(0, MessageType.UserRequest, me, "", room, "user_requested", now, [me], 0));

        Message Knock()
        {
            var request = teams.Knock(me, Number("roomId"), now);
            // Teams.Knock returns the older request if one is still open. After a knock at 1000,
            // another at 1060 gets the request with created_at 1000, which differs from now, so
            // Neighbours isn't told of it again.
            if (request.created_at == now) neighbours.Knocked(request.room_id, request.id, now);
            return request;
        }

        Message LetIn()
        {
            var request = teams.LetIn(me, Number("replyTo"));
            // The one who joins is the author of the request; me is the owner who let him in.
            neighbours.Joined(request.room_id, request.user_id, now);
            return request;
        }

        Message TurnAway()
        {
            var request = teams.TurnAway(me, Number("replyTo"));
            // TellRefusals deletes the request once it is told, so it is called only if the player
            // is connected. Otherwise the rejected request stays stored until his next get_user.
            // The reply is unaffected, since request was read before.
            if (isHere(request.user_id)) teams.TellRefusals(request.user_id);
            return request;
        }

        Message Write()
        {
            var message = teams.Say(me, Number("roomId"), Text("message"), now);
            neighbours.Heard(message);
            return message;
        }

        Message AskForLives()
        {
            var request = teams.AskForLives(me, Number("roomId"), now);
            neighbours.Asked(request);
            return request;
        }

        Message GiveLife()
        {
            var request = teams.GiveLife(me, Number("replyTo"), now);
            neighbours.Helped(request, now);
            return request;
        }

        void Report()
        {
            // Checked before the score is reported, so a player outside this team can't add points
            // to it.
            var room = OwnRoom();
            if (contests.Report(Number("contestId"), me, room, Number("score"), now)) neighbours.StageReached(room, now);
        }

        // The room in the request counts only if it is the caller's present team; anything else,
        // including a team that dismissed him, is a Refusal.
        long OwnRoom() => teams.Own(me, Number("roomId")).id;

        // 0 becomes 1 and 500 becomes 100, but a missing perPage is refused by Number.
        long PageLength() => Math.Clamp(Number("perPage"), 1, LongestPage);

        // Limited before the cast, because Number allows values up to 4294967295, which an int
        // can't hold: 70000 becomes 65535.
        int Badge() => (int)Math.Min(Number("cover_id"), ushort.MaxValue);

        // Accepts whole numbers from 0 to 4294967295. A missing field, -1, 1.5 or a number in
        // quotes is refused, so the methods called never get a negative id or score from here.
        long Number(string field) => Field(field) is { ValueKind: JsonValueKind.Number } value && value.TryGetUInt32(out var number)
            ? number
            : throw new Refusal($"{field} must be a number");

        string Text(string field) => Texts.Read(Field(field)) ?? throw new Refusal($"{field} must be a text");

        // A missing flag is refused, not taken as false, and so are 0, 1 and "true".
        bool Flag(string field) => Field(field) is { ValueKind: JsonValueKind.True or JsonValueKind.False } value
            ? value.GetBoolean()
            : throw new Refusal($"{field} must be true or false");

        JsonElement Field(string field) => Texts.Field(ask, field);
    }
}
