using Mirelune.Sound;
using OggVorbisEncoder;

namespace Mirelune.Workshop;

/// <summary>Ogg Vorbis files, a tenth as large as WAV.</summary>
static class Ogg
{
    /// <summary>Samples at the start that decoders skip.</summary>
    const int Lead = 1024;

    const float Quality = .5f; // 0 to 1

    public static void Write(string path, Clip clip, bool loop)
    {
        // a loop is led in by its own end, so that its seam is coded like any other moment
        var padded = new Clip();
        if (loop) padded.Add(clip, Lead - clip.Length);
        padded.Add(clip, Lead);

        var info = VorbisInfo.InitVariableBitRate(2, Clip.Rate, Quality);
        var stream = new OggStream(1);
        using var file = File.Create(path);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(true);

        var state = ProcessingState.Create(info);
        for (int at = 0; at < padded.Length; at += Lead)
        {
            int n = Math.Min(Lead, padded.Length - at);
            state.WriteData([padded.Left.Slice(at, n).ToArray(), padded.Right.Slice(at, n).ToArray()], n);
            if (at + n == padded.Length) state.WriteEndOfStream();
            while (!stream.Finished && state.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                Flush(false);
            }
        }
        Flush(true);

        void Flush(bool all)
        {
            while (stream.PageOut(out var page, all))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
