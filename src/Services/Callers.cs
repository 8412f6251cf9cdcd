using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;

namespace Mirelune.Services;

/// <summary>Keeps other machines from guessing secrets one after the other, and from taking all of the server's time.</summary>
sealed class Callers : IDisposable
{
    const int TriesPerMinute = 10;
    const int Lines = 100, RequestsInARow = 200, RequestsPerSecond = 20; // a whole household may share an address

    readonly PartitionedRateLimiter<IPAddress>
        tries = Others(static caller => RateLimitPartition.GetFixedWindowLimiter(caller, static _ => new() { PermitLimit = TriesPerMinute, Window = TimeSpan.FromMinutes(1) })),
        lines = Others(static caller => RateLimitPartition.GetConcurrencyLimiter(caller, static _ => new() { PermitLimit = Lines })),
        requests = Others(static caller => RateLimitPartition.GetTokenBucketLimiter(caller, static _ => new()
        {
            TokenLimit = RequestsInARow, TokensPerPeriod = RequestsPerSecond, ReplenishmentPeriod = TimeSpan.FromSeconds(1), QueueLimit = Lines,
        }));

    /// <summary>Refuses connections from callers who have too many open: each may take as much memory as the longest request.</summary>
    public async Task Admit(ConnectionContext line, ConnectionDelegate next)
    {
        using var place = lines.AttemptAcquire((line.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None);
        if (place.IsAcquired) await next(line);
    }

    /// <summary>Makes callers who ask too quickly wait, so that others needn't.</summary>
    /// <returns>False if too many of the caller's requests are waiting already.</returns>
    public async Task<bool> Queue(HttpContext context)
    {
        using var turn = await requests.AcquireAsync(Address(context), 1, context.RequestAborted);
        return turn.IsAcquired;
    }

    public bool MayTry(HttpContext context)
    {
        using var leave = tries.AttemptAcquire(Address(context));
        return leave.IsAcquired;
    }

    public void Dispose()
    {
        tries.Dispose();
        lines.Dispose();
        requests.Dispose();
    }

    static IPAddress Address(HttpContext context) => context.Connection.RemoteIpAddress ?? IPAddress.None;

    static PartitionedRateLimiter<IPAddress> Others(Func<IPAddress, RateLimitPartition<IPAddress>> limit) =>
        PartitionedRateLimiter.Create<IPAddress, IPAddress>(caller => IPAddress.IsLoopback(caller) ? RateLimitPartition.GetNoLimiter(caller) : limit(caller));
}
