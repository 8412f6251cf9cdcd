using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Mirelune.Services;

/// <summary>
/// One text frame of Socket.IO, as far as the chat needs it: a digit for the frame, one for the packet, the namespace, then JSON.
/// "42/chat,["get_room",{"id":7}]" asks for team 7.
/// </summary>
readonly record struct Packet(PacketKind Kind, string Namespace, ReadOnlyMemory<byte> Json)
{
    public const string Chat = "/chat";

    const int LongestPlace = 30;

    /// <returns>Null if it is nothing that the game would send.</returns>
    public static Packet? Read(ReadOnlyMemory<byte> frame)
    {
        var text = frame.Span;
        if (text.SequenceEqual("3"u8)) return new(PacketKind.Pong, "", default);
        if (text.Length < 2 || text[0] != '4' || text[1] is not ((byte)'0' or (byte)'1' or (byte)'2')) return null;

        var at = 2;
        var place = "/";
        if (text.Length > at && text[at] == '/')
        {
            var end = text[at..].IndexOf((byte)',');
            if (end < 0) end = text.Length - at;
            if (end > LongestPlace) return null; // the refusal would repeat it
            place = Encoding.UTF8.GetString(text.Slice(at, end));
            at = Math.Min(at + end + 1, text.Length);
        }
        while (at < text.Length && text[at] is >= (byte)'0' and <= (byte)'9') at++; // the id of an acknowledgement; our replies do without
        return new((PacketKind)text[1], place, frame[at..]);
    }

    /// <summary>The first frame of a connection: how often we ping, and how long we wait for the answer.</summary>
    public static byte[] Hello(TimeSpan pingInterval, TimeSpan pingTimeout, int longest) => Join("0"u8, new
    {
        sid = Guid.NewGuid().ToString("N"), upgrades = Array.Empty<string>(),
        pingInterval = (int)pingInterval.TotalMilliseconds, pingTimeout = (int)pingTimeout.TotalMilliseconds, maxPayload = longest,
    });

    public static byte[] Ping { get; } = "2"u8.ToArray();

    /// <summary>Games don't notice when a socket is closed properly, but they do notice this.</summary>
    public static byte[] Goodbye { get; } = "41/chat,"u8.ToArray();

    public static byte[] Welcome() => Join("40/chat,"u8, new { sid = Guid.NewGuid().ToString("N") });

    public static byte[] Refuse(string place, string reason) => Join(Encoding.UTF8.GetBytes($"44{place},"), new { message = reason });

    public static byte[] Event(string name, object? payload) => Join("42/chat,"u8, payload is null ? (object[])[name] : [name, payload]);

    static byte[] Join(ReadOnlySpan<byte> head, object json)
    {
        var frame = new ArrayBufferWriter<byte>();
        frame.Write(head);
        using (var writer = new Utf8JsonWriter(frame)) JsonSerializer.Serialize(writer, json);
        return frame.WrittenSpan.ToArray();
    }
}

enum PacketKind { Connect = '0', Disconnect = '1', Event = '2', Pong = '3' }
