using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A strip of land from dawn at the left to night at the right, 1286 x 214.</summary>
static class DayStrip
{
    public static void Draw(SKCanvas g)
    {
        var r = new SKRect(0, 0, 1286, 214);
        using var frame = Controls.RoundPath(SKRect.Inflate(r, -3, -3), 12);
        g.Shape(frame, Ink.Lacquer, 6, 0);
        g.Inside(frame, () =>
        {
            Hills.Draw(g, r, Ink.Hex("#8FA8B4"), 17, 3, .12f, false);
            SKColor[] hours = [Ink.Hex("#FFC49A"), Ink.Hex("#E8F2F0"), SKColors.White, Ink.Hex("#FFE9B0"), Ink.Hex("#F09A6E"),
                Ink.Hex("#5E4A84"), Ink.Hex("#20264A")];
            using (var light = new SKPaint
            {
                BlendMode = SKBlendMode.Multiply,
                Shader = SKShader.CreateLinearGradient(new(r.Left, 0), new(r.Right, 0), hours, SKShaderTileMode.Clamp)
            })
                g.DrawRect(r, light);
            var sky = new Random(3);
            for (int i = 0; i < 40; i++)
            {
                float x = r.Right - MathF.Pow(sky.Between(0, 1), 1.6f) * 330, y = r.Top + sky.Between(4, 74);
                g.Dot(x, y, 1.6f, 1.6f, SKColors.White.Alpha(.85f));
            }
            g.Shade(new(r.Left, r.Bottom - 96, r.Right, r.Bottom), 0, .72f);
        });
        using var rim = Brushwork.Pen(Ink.Gold, 2.6f);
        g.DrawPath(frame, rim);
    }
}
