using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Where the land is path, water or paving: white inside, grey at the border. It is kept at a quarter of the size, which the blur
/// hides. Any thread may read it.
/// </summary>
sealed class Mask
{
    public const int Coarse = 4;

    readonly int width, height;
    readonly byte[] white;

    public Mask(int landWidth, int landHeight, float blur, Action<SKCanvas, SKPaint> draw)
    {
        (width, height) = (landWidth / Coarse, landHeight / Coarse);
        using var hard = Brushwork.Picture(width, height, g =>
        {
            g.Clear(SKColors.Black);
            g.Scale(1f / Coarse);
            using var pen = Brushwork.Pen(SKColors.White, 10);
            draw(g, pen);
        });
        using var soft = Brushwork.Picture(width, height, g =>
        {
            using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(blur / Coarse, blur / Coarse, SKShaderTileMode.Clamp) };
            g.DrawBitmap(hard, 0, 0, SKSamplingOptions.Default, paint);
        });
        white = new byte[width * height];
        var pixels = soft.GetPixelSpan();
        for (int i = 0; i < white.Length; i++) white[i] = pixels[i * 4];
    }

    /// <summary>Value at a point, from 0 to 1, blended between neighbouring pixels of the mask.</summary>
    public float At(float x, float y)
    {
        float u = Math.Clamp(x / Coarse - .5f, 0, width - 1.01f), v = Math.Clamp(y / Coarse - .5f, 0, height - 1.01f);
        int i = (int)u, j = (int)v, o = j * width + i;
        u -= i;
        v -= j;
        return ((white[o] * (1 - u) + white[o + 1] * u) * (1 - v) + (white[o + width] * (1 - u) + white[o + width + 1] * u) * v) / 255f;
    }

    /// <summary>Value of the nearest pixel of the mask, from 0 to 255.</summary>
    public byte Near(float x, float y) =>
        white[Math.Clamp((int)y / Coarse, 0, height - 1) * width + Math.Clamp((int)x / Coarse, 0, width - 1)];
}
