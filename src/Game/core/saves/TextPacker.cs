using System.Buffers.Binary;
using System.Text;
using K4os.Compression.LZ4;

namespace Korva.Utilites;

/// <summary>Compresses a text into Base64. The packed bytes begin with the length of the unpacked ones.</summary>
public static class TextPacker
{
    const int HeaderSize = sizeof(int);
    const int BestRatio = 255; // of the format: a block can't unpack to more than this many times its size

    public static string Pack(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        if (bytes.Length == 0) throw new InvalidDataException("nothing to compress");

        var packed = new byte[HeaderSize + LZ4Codec.MaximumOutputSize(bytes.Length)];
        BinaryPrimitives.WriteInt32LittleEndian(packed, bytes.Length);
        var size = LZ4Codec.Encode(bytes, packed.AsSpan(HeaderSize), LZ4Level.L03_HC);
        if (size < 1) throw new InvalidDataException("compression failed");
        return Convert.ToBase64String(packed, 0, HeaderSize + size);
    }

    public static string Unpack(string packedText)
    {
        var packed = Convert.FromBase64String(packedText);
        if (packed.Length <= HeaderSize) throw new InvalidDataException("compressed data is too short");

        // a damaged length must not make us ask for gigabytes
        var length = BinaryPrimitives.ReadInt32LittleEndian(packed);
        if (length < 1 || length > (long)BestRatio * packed.Length) throw new InvalidDataException("compressed data is damaged");

        var bytes = new byte[length];
        if (LZ4Codec.Decode(packed.AsSpan(HeaderSize), bytes) != length) throw new InvalidDataException("compressed data is damaged");
        return Encoding.UTF8.GetString(bytes);
    }
}
