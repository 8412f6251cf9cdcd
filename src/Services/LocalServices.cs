using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Mirelune.Services;

/// <summary>
/// The outside world on this machine: what the game would ask real servers for, answered within the program. The port is open at
/// once; who asks before everything has started waits for a moment.
/// </summary>
public sealed class LocalServices : IAsyncDisposable, IDisposable
{
    const int Waiting = 128; // connections that are held until the server takes them
    const int LongestRequest = 1 << 20;

    static readonly TimeSpan lastWords = TimeSpan.FromSeconds(1);

    readonly ServiceOptions options;
    readonly Socket door;
    readonly Task<Database?> database;
    readonly Task<WebApplication> server;

    LocalServices(ServiceOptions options)
    {
        this.options = options;
        door = new(options.Door.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        door.Bind(options.Door);
        door.Listen(Waiting);
        database = Task.Run(OpenDatabase);
        server = Task.Run(Open);
    }

    /// <summary>
    /// With what a game needs behind "#": the key and, of an encrypted server, the print of its certificate. Without them when nothing
    /// can be kept here, and so nobody can sign in.
    /// </summary>
    public Uri Address
    {
        get
        {
            var address = $"{(options.Encrypted ? "https" : "http")}://{door.LocalEndPoint}/";
            if (database.GetAwaiter().GetResult() is not { } kept) return new(address);
            return new($"{address}#{Key.Of(kept).Text}{(options.Encrypted ? "." + Certificate.Print(Certificate.Of(kept, options.Clock)) : "")}");
        }
    }

    public static LocalServices Start(ServiceOptions options) => new(options);

    public async ValueTask DisposeAsync()
    {
        var app = await server;
        using (var patience = new CancellationTokenSource(lastWords)) await app.StopAsync(patience.Token);
        await app.DisposeAsync();
        (await database)?.Dispose();
        door.Dispose();
    }

    public void Dispose() => DisposeAsync().AsTask().Wait();

    Database? OpenDatabase()
    {
        try { return Database.Open(options.Data, options.Clock, options.Warn); }
        catch (Exception e) when (options.Game is not null) // a full disk or a file of a newer version must not keep anybody from playing
        {
            options.Warn($"Nothing can be kept on the game server: {e.Message}");
            return null;
        }
    }

    async Task<WebApplication> Open()
    {
        var kept = await database;
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server =>
        {
            server.Limits.MaxRequestBodySize = LongestRequest;
            server.ListenHandle((ulong)door.Handle, way =>
            {
                if (options.Encrypted && kept is not null) way.UseHttps(Certificate.Of(kept, options.Clock));
            });
        });
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        app.Use(Guard);
        // a proxy on this machine may end the encryption, and says who calls
        if (options.Game is null) app.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor | ForwardedHeaders.XForwardedProto });
        app.UseWebSockets();
        app.UseRouting();
        TermsPage.Map(app, alone: options.Game is null);
        if (kept is not null) MapPlayers(app, kept);
        if (options.Game is { } game) MapGame(app, game, kept);
        await app.StartAsync();
        return app;
    }

    /// <summary>All that players share, and so may lie on another machine.</summary>
    void MapPlayers(WebApplication app, Database kept)
    {
        var (clock, log) = (options.Clock, options.Log);
        var accounts = new Accounts(kept, clock);
        var callers = new Callers();
        var chat = new ChatServer(kept, accounts, options);
        chat.Map(app);
        new GameServer(accounts, new(new(kept, chat.Standings), chat.Standings, accounts, options.Data), callers, Key.Of(kept), clock, log).Map(app);
        new Social(kept, accounts, callers, clock, log).Map(app);
    }

    /// <summary>What each game has for itself.</summary>
    void MapGame(WebApplication app, GameFiles game, Database? kept)
    {
        ContentHost.Map(app, Path.Combine(game.Baked, "Bundles", "Android"));
        CountryService.Map(app);
        if (kept is null) return;
        new Payments(kept, Key.Of(kept), Path.Combine(game.Content, "Tables", "Main_Table.csv"), options.Clock, options.Log).Map(app);
        new CrossPromotion(kept, Path.Combine(game.Baked, "pictures")).Map(app);
    }

    /// <summary>A fault in one answer is told to the log, not to whoever asked.</summary>
    async Task Guard(HttpContext context, RequestDelegate next)
    {
        try { await next(context); }
        catch (Exception) when (context.RequestAborted.IsCancellationRequested) { }
        catch (BadHttpRequestException e) when (!context.Response.HasStarted) { context.Response.StatusCode = e.StatusCode; }
        catch (Exception e) when (!context.Response.HasStarted)
        {
            options.Warn($"{context.Request.Path}: {e}");
            context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }

    /// <summary>The program around it decides when to end; by itself the server would take over the system's signals.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
