using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;

namespace Mirelune.Services;

/// <summary>Keeps other machines from trying one secret after the other.</summary>
sealed class Callers
{
    const int TriesPerMinute = 10;

    readonly PartitionedRateLimiter<IPAddress> tries = PartitionedRateLimiter.Create<IPAddress, IPAddress>(caller => IPAddress.IsLoopback(caller)
        ? RateLimitPartition.GetNoLimiter(caller)
        : RateLimitPartition.GetFixedWindowLimiter(caller, _ => new() { PermitLimit = TriesPerMinute, Window = TimeSpan.FromMinutes(1) }));

    public bool MayTry(HttpContext context)
    {
        using var leave = tries.AttemptAcquire(context.Connection.RemoteIpAddress ?? IPAddress.None);
        return leave.IsAcquired;
    }
}
