using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Mirelune.Services;

/// <summary>
/// The outside world on this machine: what the game would ask real servers for, answered within the program and reachable from
/// nowhere else. The address is known at once; who asks before everything has started waits for a moment.
/// </summary>
public sealed class LocalServices : IAsyncDisposable, IDisposable
{
    const int Waiting = 128; // connections that are held until the server takes them

    readonly Socket door = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly Task<WebApplication> server;

    /// <param name="bundles">The folder of the files that the content host hands out.</param>
    LocalServices(string bundles)
    {
        door.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        door.Listen(Waiting);
        Address = new($"http://{door.LocalEndPoint}");
        server = Task.Run(() => Open(bundles));
    }

    public Uri Address { get; }

    public static LocalServices Start(string bundles) => new(bundles);

    public async ValueTask DisposeAsync()
    {
        await (await server).DisposeAsync();
        door.Dispose();
    }

    public void Dispose() => DisposeAsync().AsTask().Wait();

    async Task<WebApplication> Open(string bundles)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server => server.ListenHandle((ulong)door.Handle));
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        app.UseRouting();
        ContentHost.Map(app, bundles);
        CountryService.Map(app);
        TermsPage.Map(app);
        await app.StartAsync();
        return app;
    }

    /// <summary>The program around it decides when to end; by itself the server would take over the system's signals.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
