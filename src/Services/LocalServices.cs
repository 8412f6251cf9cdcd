using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Routing;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using HttpProtocols = Microsoft.AspNetCore.Server.Kestrel.Core.HttpProtocols;

namespace Mirelune.Services;

/// <summary>
/// Answers within the program what the game would ask real servers. It starts while the game does: the port opens first, and requests
/// that come early wait until the rest is ready.
/// </summary>
public sealed class LocalServices : IAsyncDisposable, IDisposable
{
    const int Waiting = 128; // connections that wait for the server to accept them
    const int LongestRequest = 1 << 20;

    static readonly TimeSpan lastWords = TimeSpan.FromSeconds(1);

    readonly ServiceOptions options;
    readonly Callers callers = new();
    readonly Task<Socket> door;
    readonly Task<Database?> database;
    readonly Task<Key> key;
    readonly Task<WebApplication> server;

    LocalServices(ServiceOptions options)
    {
        this.options = options = options with { Warn = new Complaints(options.Warn).Tell };
        door = Task.Run(OpenDoor);
        database = Task.Run(OpenDatabase);
        // a game in the same program is given the key at each start, so it can be a new one and needn't come from the database
        key = Task.Run(async () => options.Game is null && await database is { } kept ? Key.Of(kept) : Key.New());
        server = Task.Run(Open);
    }

    /// <summary>What a game needs to know follows the "#": the key and, if the server is encrypted, the fingerprint of its certificate.</summary>
    public Uri Address => new($"{(options.Encrypted ? "https" : "http")}://{Known(door).LocalEndPoint}/#{Known(key).Text}{Print}");

    string Print => options.Encrypted ? "." + Certificate.Print(OwnCertificate) : "";

    X509Certificate2 OwnCertificate => Certificate.Of(Known(database) ?? throw new InvalidOperationException("Only a server of its own is encrypted."), options.Clock);

    public static LocalServices Start(ServiceOptions options)
    {
        try { return new(FolderSettings.Apply(options)); }
        catch (Exception e) when (options.Game is not null && e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            options.Warn(e.Message);
            return new(options);
        }
    }

    public async ValueTask DisposeAsync()
    {
        var app = await server;
        using (var patience = new CancellationTokenSource(lastWords)) await app.StopAsync(patience.Token);
        await app.DisposeAsync();
        callers.Dispose();
        (await database)?.Dispose();
        (await door).Dispose();
    }

    public void Dispose() => DisposeAsync().AsTask().Wait();

    static T Known<T>(Task<T> soon) => soon.GetAwaiter().GetResult();

    Socket OpenDoor()
    {
        var socket = new Socket(options.Door.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(options.Door);
        socket.Listen(Waiting);
        return socket;
    }

    Database? OpenDatabase()
    {
        try { return Database.Open(options.Data, options.Clock, options.Warn); }
        catch (Exception e) when (options.Game is not null)
        {
            TellNothingKept(e);
            return null;
        }
    }

    /// <summary>A full disk or a file from a newer version must not keep anybody from playing: whatever needs no database still works.</summary>
    void TellNothingKept(Exception e) => options.Warn($"Nothing can be kept on the game server: {e.Message}");

    async Task<WebApplication> Open()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server =>
        {
            server.Limits.MaxRequestBodySize = LongestRequest;
            server.ListenHandle((ulong)Known(door).Handle, way =>
            {
                way.Use(next => line => callers.Admit(line, next));
                way.Protocols = HttpProtocols.Http1; // one request at a time on each connection
                if (options.Encrypted) way.UseHttps(OwnCertificate);
            });
        });
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        app.Use(Guard);
        // a proxy on this machine may do the encryption; its headers name the caller
        if (options.Game is null) app.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor | ForwardedHeaders.XForwardedProto });
        app.Use(async (context, next) =>
        {
            if (await callers.Queue(context)) await next(context);
            else context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
        });
        app.UseWebSockets();
        app.UseRouting();
        TermsPage.Map(app, alone: options.Game is null);
        var (kept, secret) = (await database, await key);
        if (options.Game is { } game) MapGame(app, game, kept, secret);
        try
        {
            if (kept is not null) MapPlayers(app, kept, secret);
        }
        catch (SqliteException e) when (options.Game is not null) { TellNothingKept(e); }
        await app.StartAsync();
        return app;
    }

    /// <summary>What players share, and what may therefore run on another machine.</summary>
    void MapPlayers(WebApplication app, Database kept, Key secret)
    {
        var (clock, log) = (options.Clock, options.Log);
        var accounts = new Accounts(kept, clock);
        var chat = new ChatServer(kept, accounts, options);
        chat.Map(app);
        new GameServer(accounts, new(new(kept, chat.Standings), chat.Standings, accounts, options.Data), callers, secret, clock, log).Map(app);
        new Social(kept, accounts, callers, clock, log).Map(app);
    }

    /// <summary>What each game runs for itself.</summary>
    void MapGame(WebApplication app, GameFiles game, Database? kept, Key secret)
    {
        ContentHost.Map(app, Path.Combine(game.Baked, "Bundles", "Android"));
        CountryService.Map(app);
        if (kept is null) return;
        new Payments(kept, secret, Path.Combine(game.Content, "Tables", "Main_Table.csv"), options.Clock, options.Log).Map(app);
        new CrossPromotion(kept, Path.Combine(game.Baked, "pictures")).Map(app);
    }

    /// <summary>A fault goes to the log, not to the caller.</summary>
    async Task Guard(HttpContext context, RequestDelegate next)
    {
        try { await next(context); }
        catch (Exception) when (context.RequestAborted.IsCancellationRequested) { }
        catch (BadHttpRequestException e) when (!context.Response.HasStarted) { context.Response.StatusCode = e.StatusCode; }
        catch (Exception e) when (!context.Response.HasStarted)
        {
            // some addresses contain a key, so only their pattern is logged
            options.Warn($"{(context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText ?? context.Request.Path}: {Complaints.Of(e)}");
            context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }

    /// <summary>The surrounding program decides when to stop; by default the server would handle the system's signals itself.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
