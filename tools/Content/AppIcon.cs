using System.Buffers.Binary;
using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Content;

/// <summary>What Windows shows for the program: the goose, painted for each size it may ask for.</summary>
static class AppIcon
{
    const int HeadBytes = 6, EntryBytes = 16;
    static readonly int[] Sizes = [16, 24, 32, 48, 64, 128, 256];

    public static void Write(string file)
    {
        Picture goose = Catalogue.Picture("uis/headicon/22001")!;
        byte[][] pictures = [.. Sizes.Select(size => Paint(goose, size))];
        var head = new byte[HeadBytes + EntryBytes * Sizes.Length];
        head[2] = 1;   // an icon, not a pointer
        head[4] = (byte)Sizes.Length;
        int at = head.Length;
        for (int i = 0; i < Sizes.Length; i++)
        {
            Span<byte> entry = head.AsSpan(HeadBytes + EntryBytes * i);
            entry[0] = entry[1] = (byte)Sizes[i];   // 0 stands for 256
            entry[4] = 1;   // planes
            entry[6] = 32;   // bits of a pixel
            BinaryPrimitives.WriteInt32LittleEndian(entry[8..], pictures[i].Length);
            BinaryPrimitives.WriteInt32LittleEndian(entry[12..], at);
            at += pictures[i].Length;
        }
        File.WriteAllBytes(file, [.. head, .. pictures.SelectMany(static picture => picture)]);
    }

    static byte[] Paint(Picture goose, int size)
    {
        using SKBitmap painted = goose.Paint((float)size / goose.Width), exact = painted.Resize(new SKSizeI(size, size), SKSamplingOptions.Default);
        return exact.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
