using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Mirelune.Services;

/// <summary>
/// Where players meet. Requests are handled one after the other: each is carried out, written and answered before the others are told,
/// so that everybody hears everything in the same order.
/// </summary>
sealed class ChatServer
{
    const string SignInFirst = "You need to sign in first";
    const int LongestName = 30;

    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    readonly Database database;
    readonly Accounts accounts;
    readonly ServiceOptions options;
    readonly Outbox outbox = new();
    readonly Neighbours neighbours;
    readonly Requests requests;

    readonly Lock order = new();
    readonly Dictionary<long, Guest> present = [];
    Timer? ticking; // while anybody is here

    /// <summary>
    /// A player who is connected, or was a moment ago. The limits hold for all of his connections together, also for those that he opens one after the
    /// other.
    /// </summary>
    sealed class Guest
    {
        public List<ChatConnection> Lines { get; } = [];

        public Pace Requests { get; } = new(10, second / 10);

        public Pace Messages { get; } = new(3, second);

        public bool IsForgotten => Lines.Count == 0 && Requests.IsAtRest && Messages.IsAtRest;
    }

    public ChatServer(Database database, Accounts accounts, ServiceOptions options)
    {
        (this.database, this.accounts, this.options) = (database, accounts, options);
        var teams = new Teams(database, outbox);
        var contests = new Contests(database, outbox, options.Chest);
        neighbours = new(database, teams, contests, outbox, Town.Mirelune, options.Clock, options.Seed, options.Warn);
        requests = new(teams, contests, neighbours, outbox, IsHere);
        Standings = new(database, teams, contests, neighbours, options.Clock);
        database.Change(neighbours.MoveIn);
    }

    public Standings Standings { get; }

    public void Map(IEndpointRouteBuilder app)
    {
        var closing = app.ServiceProvider.GetRequiredService<IHostApplicationLifetime>().ApplicationStopping;
        app.Map("/socket/", context => Accept(context, closing));
    }

    async Task Accept(HttpContext context, CancellationToken closing)
    {
        if (!context.WebSockets.IsWebSocketRequest) throw new BadHttpRequestException("This address takes WebSockets.");
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new ChatConnection(socket, closing);
        var (account, token, guest) = (0L, "", new Guest());
        try { await connection.Run(Take); }
        finally { if (account != 0) Leave(account, connection); }

        async Task<bool> Take(Packet packet)
        {
            await Task.Delay(guest.Requests.Next());
            switch (packet.Kind)
            {
                case PacketKind.Pong: return true;
                case PacketKind.Connect when packet.Namespace != Packet.Chat:
                    connection.Send(Packet.Refuse(packet.Namespace, "Invalid namespace"));
                    return true;
                case PacketKind.Connect when account == 0:
                    token = Token(packet.Json);
                    account = accounts.ByChatToken(token) ?? 0;
                    if (account == 0) connection.Send(Packet.Refuse(Packet.Chat, SignInFirst));
                    else guest = Enter(account, connection);
                    return account != 0;
                case PacketKind.Event when account != 0 && Request(packet.Json) is var (request, ask):
                    if (request is "send_message" or "join_room" or "leave_room") await Task.Delay(guest.Messages.Next()); // each adds a line to the talk
                    if (accounts.ByChatToken(token, isConnected: true) != account) // signed out, or moved to another account
                    {
                        connection.Send(Packet.Event(request, new { error = SignInFirst }));
                        connection.Send(Packet.Goodbye);
                        return false;
                    }
                    Answer(account, connection, request, ask);
                    return true;
                default: return false;
            }
        }
    }

    /// <summary>A request's name and parameters: ["get_room",{"id":7}].</summary>
    static (string Name, JsonElement Ask)? Request(ReadOnlyMemory<byte> json)
    {
        if (Parse<JsonElement[]>(json) is not [var first, ..] parts || Texts.Read(first) is not { Length: <= LongestName } name) return null;
        if (!name.All(IsNameLetter)) return null; // it goes into the log
        return (name, parts.Length > 1 ? parts[1] : default);
    }

    static string Token(ReadOnlyMemory<byte> json) => Texts.Read(Texts.Field(Parse<JsonElement>(json), "token")) ?? "";

    Guest Enter(long account, ChatConnection connection)
    {
        Guest? guest;
        lock (order)
        {
            KeepUp(); // he will load what happened before; only what happens from now on is sent
            foreach (var (gone, _) in present.Where(static entry => entry.Value.IsForgotten)) present.Remove(gone);
            if (!present.TryGetValue(account, out guest)) present[account] = guest = new();
            guest.Lines.Add(connection);
            connection.Send(Packet.Welcome());
            ticking ??= new(_ => Tick(), null, second, second);
        }
        options.Log($"connected {account}");
        return guest;
    }

    void Leave(long account, ChatConnection connection)
    {
        lock (order)
        {
            present[account].Lines.Remove(connection);
            if (!present.Keys.Any(IsHere))
            {
                ticking?.Dispose();
                ticking = null;
            }
        }
        options.Log($"disconnected {account}");
    }

    bool IsHere(long account) => present.TryGetValue(account, out var guest) && guest.Lines.Count > 0;

    void Tick()
    {
        lock (order)
            if (ticking is not null) KeepUp();
    }

    void KeepUp()
    {
        try { Tell(Change(() => neighbours.CatchUp(options.Clock.Now())), null); }
        catch (Exception e) { options.Warn($"The neighbours are held up: {Complaints.Of(e)}"); } // players can do without them
    }

    void Answer(long account, ChatConnection connection, string name, JsonElement ask)
    {
        var outcome = "done";
        lock (order)
        {
            object? reply = null;
            List<Push> news = [];
            KeepUp();
            try { news = Change(() => reply = requests.Answer(account, name, ask, options.Clock.Now())); }
            catch (Refusal refusal) { reply = new { error = outcome = refusal.Message }; }
            catch (Exception e)
            {
                options.Warn($"{name}: {Complaints.Of(e)}");
                reply = new { error = outcome = "The server could not do it" };
            }
            connection.Send(Packet.Event(name, reply));
            Tell(news, connection);
        }
        options.Log($"{name} {account} {outcome}");
    }

    /// <returns>The news to send, now that the change is written.</returns>
    List<Push> Change(Action work) => database.Change(() =>
    {
        outbox.During(work);
        return outbox.Take();
    });

    void Tell(List<Push> news, ChatConnection? caller)
    {
        foreach (var push in news)
        {
            var lines = push.Accounts.SelectMany(account => present.GetValueOrDefault(account)?.Lines ?? []).Where(line => push.EvenCaller || line != caller).ToList();
            if (lines.Count == 0) continue;
            var frame = Packet.Event(push.Name, push.Payload);
            foreach (var line in lines) line.Send(frame);
        }
    }

    static bool IsNameLetter(char letter) => char.IsAsciiLetterLower(letter) || letter == '_';

    static T? Parse<T>(ReadOnlyMemory<byte> json)
    {
        try { return JsonSerializer.Deserialize<T>(json.Span); }
        catch (JsonException) { return default; }
    }
}
