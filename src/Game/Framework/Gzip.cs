using System.IO.Compression;

namespace Qelmarch.Game;

public static class Gzip
{
    /// <summary>A stream without content.</summary>
    const int Smallest = 20;

    public static byte[] Compress(byte[] bytes)
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal)) gzip.Write(bytes);
        byte[] all = packed.ToArray();
        return all.Length > 0 ? all : [.. emptyStream];
    }

    /// <summary>A stream that was cut is an error; the library takes it for a shorter text.</summary>
    public static byte[] Decompress(byte[] packed)
    {
        if (packed.Length < Smallest) throw new InvalidDataException("The stream is cut.");
        var bytes = new MemoryStream();
        using (var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress)) gzip.CopyTo(bytes);
        if (BitConverter.ToUInt32(packed, packed.Length - 4) != (uint)bytes.Length) throw new InvalidDataException("The stream is cut.");
        return bytes.ToArray();
    }

    /// <summary>The library writes nothing at all for nothing.</summary>
    static readonly byte[] emptyStream = [0x1f, 0x8b, 8, 0, 0, 0, 0, 0, 0, 255, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0];
}
