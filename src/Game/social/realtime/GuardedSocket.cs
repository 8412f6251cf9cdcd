/*
 * Adds up the parts of each incoming message and throws once their sum passes the limit.
 */
using System.Net.WebSockets;
using Microsoft.Extensions.Logging;
using SocketIOClient.Protocol.WebSocket;

namespace RealtimePlugin;

/// <summary>Hangs up on a server that sends a message without end.</summary>
sealed class GuardedSocket(ILogger<SystemClientWebSocket> logger, WebSocketOptions options) : SystemClientWebSocket(logger, options), IWebSocketClient
{
    const int LongestMessage = 1 << 20; // bytes

    int length;

    /// <summary>
    /// Hides the base method instead of overriding it; calls through IWebSocketClient arrive here
    /// because the class lists that interface again.
    /// </summary>
    public new async Task<WebSocketReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken)
    {
        var part = await base.ReceiveAsync(buffer, cancellationToken);
        length += part.Count;
        // Exactly 1048576 bytes still pass; parts of 600000 and 500000 throw at the second.
        if (length > LongestMessage) throw new WebSocketException($"A message is longer than {LongestMessage} bytes");
        if (part.EndOfMessage) length = 0;
        return part;
    }
}
