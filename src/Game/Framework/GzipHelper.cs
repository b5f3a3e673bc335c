using System.IO.Compression;

namespace Qelmarch.Game;

/// <summary>Compresses data for scripts.</summary>
[OpenToScripts]
public static class GzipHelper
{
    /// <summary>An empty text, compressed. The library would write no bytes at all.</summary>
    static readonly byte[] PackedNothing = [0x1f, 0x8b, 8, 0, 0, 0, 0, 0, 0, 255, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    [Promised]
    public static byte[] GzipCompress(byte[] bytes)
    {
        if (bytes.Length == 0) return [.. PackedNothing];
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal)) gzip.Write(bytes);
        return packed.ToArray();
    }

    /// <summary>Throws when the data was cut off. The library would return a shorter text.</summary>
    [Promised]
    public static byte[] GzipDecompress(byte[] packed)
    {
        if (packed.Length < PackedNothing.Length) throw new InvalidDataException("The stream is cut.");
        var bytes = new MemoryStream();
        using (var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress)) gzip.CopyTo(bytes);
        if (BitConverter.ToUInt32(packed, packed.Length - 4) != (uint)bytes.Length) throw new InvalidDataException("The stream is cut.");
        return bytes.ToArray();
    }
}
