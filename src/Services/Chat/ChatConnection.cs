using System.Net.WebSockets;
using System.Threading.Channels;

namespace Mirelune.Services;

/// <summary>One player's connection to the chat.</summary>
/// <param name="closing">Cancelled when the server stops.</param>
sealed class ChatConnection(WebSocket socket, CancellationToken closing)
{
    const int LongestFrame = 64 * 1024, MostUnsent = 1 << 20; // bytes

    static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(25), pingTimeout = TimeSpan.FromSeconds(20);

    readonly Channel<byte[]> unsent = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    int unsentLength;
    byte[] buffer = new byte[1024];

    /// <summary>
    /// Goes out after everything that was sent before. A client that doesn't read is cut off, and finds everything when it comes back.
    /// </summary>
    public void Send(byte[] frame)
    {
        if (Interlocked.Add(ref unsentLength, frame.Length) > MostUnsent || !unsent.Writer.TryWrite(frame)) socket.Abort();
    }

    /// <summary>Passes on one frame after the other, until either side ends the connection.</summary>
    /// <param name="take">Awaited before the next frame is read; false ends the connection.</param>
    public async Task Run(Func<Packet, Task<bool>> take)
    {
        Send(Packet.Hello(pingInterval, pingTimeout, LongestFrame));
        var sending = SendAll();
        var pinging = Ping();
        try
        {
            while (await Receive() is { } frame)
            {
                if (Packet.Read(frame) is not { } packet || !await take(packet)) break;
            }
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException) { } // the client is gone
        finally
        {
            unsent.Writer.TryComplete();
            if (await Task.WhenAny(sending, Task.Delay(TimeSpan.FromSeconds(1))) != sending) socket.Abort();
            await Task.WhenAll(sending, pinging);
        }
    }

    /// <returns>Null if the connection has ended, or if the frame is none that we accept.</returns>
    async Task<ReadOnlyMemory<byte>?> Receive()
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing);
        patience.CancelAfter(pingInterval + pingTimeout);
        for (var length = 0; ;)
        {
            if (length == buffer.Length)
            {
                if (length == LongestFrame) return null;
                Array.Resize(ref buffer, length * 2);
            }
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), patience.Token);
            if (part.MessageType != WebSocketMessageType.Text) return null;
            length += part.Count;
            if (part.EndOfMessage) return buffer.AsMemory(0, length);
        }
    }

    async Task SendAll()
    {
        try
        {
            await foreach (var frame in unsent.Reader.ReadAllAsync())
            {
                await socket.SendAsync(frame, WebSocketMessageType.Text, true, CancellationToken.None);
                Interlocked.Add(ref unsentLength, -frame.Length);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        }
        catch (Exception) { socket.Abort(); } // the connection is dead, whatever the reason; this ends the reading, too
    }

    async Task Ping()
    {
        while (await Task.WhenAny(unsent.Reader.Completion, Task.Delay(pingInterval)) != unsent.Reader.Completion) Send(Packet.Ping);
    }
}
