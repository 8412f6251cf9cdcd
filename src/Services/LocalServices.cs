using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Mirelune.Services;

/// <summary>
/// The outside world on this machine: what the game would ask real servers for, answered within the program and reachable from
/// nowhere else. The port is open at once; who asks before everything has started waits for a moment.
/// </summary>
public sealed class LocalServices : IAsyncDisposable, IDisposable
{
    const int Waiting = 128; // connections that are held until the server takes them
    const int LongestRequest = 1 << 20;

    readonly ServiceOptions options;
    readonly Socket door = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly Task<Database?> database;
    readonly Task<WebApplication> server;

    LocalServices(ServiceOptions options)
    {
        this.options = options;
        door.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        door.Listen(Waiting);
        database = Task.Run(OpenDatabase);
        server = Task.Run(Open);
    }

    /// <summary>With the key that the game needs behind "#"; without one when nothing can be kept here, and so nobody can sign in.</summary>
    public Uri Address => new($"http://{door.LocalEndPoint}{(database.Result is { } kept ? "/#" + Key.Of(kept).Text : "")}");

    public static LocalServices Start(ServiceOptions options) => new(options);

    public async ValueTask DisposeAsync()
    {
        await (await server).DisposeAsync();
        (await database)?.Dispose();
        door.Dispose();
    }

    public void Dispose() => DisposeAsync().AsTask().Wait();

    Database? OpenDatabase()
    {
        try { return Database.Open(options.Data, options.Clock, options.Warn); }
        catch (Exception e) // a full disk or a file of a newer version must not keep anybody from playing
        {
            options.Warn($"Nothing can be kept on the game server: {e.Message}");
            return null;
        }
    }

    async Task<WebApplication> Open()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server =>
        {
            server.Limits.MaxRequestBodySize = LongestRequest;
            server.ListenHandle((ulong)door.Handle);
        });
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        app.Use(Guard);
        app.UseWebSockets();
        app.UseRouting();
        ContentHost.Map(app, Path.Combine(options.Baked, "Bundles", "Android"));
        CountryService.Map(app);
        TermsPage.Map(app);
        if (await database is { } kept) MapPlayers(app, kept);
        await app.StartAsync();
        return app;
    }

    /// <summary>All that knows players.</summary>
    void MapPlayers(WebApplication app, Database kept)
    {
        var key = Key.Of(kept);
        var accounts = new Accounts(kept, options.Clock);
        new GameServer(accounts, key, options.Clock, options.Log).Map(app);
        new ChatServer(kept, accounts, options).Map(app);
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
