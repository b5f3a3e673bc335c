using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A long explanation over a page, and the way to a neighbour.</summary>
static class Layers
{
    /// <summary>The answer to a question mark: one long text, a line for each "^" or line break, what stands before a colon in gold.</summary>
    public static void Help(this SKCanvas g, string title, string text)
    {
        g.Veil(); string[] lines = text.Split('^', '\n');
        float rows = lines.Sum(l => MathF.Ceiling(Lettering.Width(l, 23) / 640)), height = 118 + rows * 34 + lines.Length * 8;
        var r = SKRect.Create(307, 375 - height / 2, 720, height); g.Window(r, title); float y = r.Top + 78;
        foreach (string line in lines)
        {
            int colon = line.IndexOf('：');
            float last = g.Paragraph(line, r.Left + 40, y, 644, 23, Ink.White, 1.48f);
            if (colon is > 0 and < 12) g.Text(line[..(colon + 1)], r.Left + 40, y, 23, Ink.GoldHigh);
            y = last + 42;
        }
    }

    /// <summary>To the next one: people, floors, pages of a book.</summary>
    public static void Turn(this SKCanvas g, float x, float y, bool left)
    {
        float s = left ? -1 : 1; g.Oval(x, y, 24, 24, Ink.Lacquer, 5, 0); using (var rim = Brushwork.Pen(Ink.Gold, 2.4f)) g.DrawCircle(x, y, 23, rim);
        foreach (var (c, w) in ((SKColor, float)[])[(Ink.Black, 9), (Ink.GoldHigh, 5)]) g.Line($"M{x - 5 * s} {y - 11}L{x + 7 * s} {y}L{x - 5 * s} {y + 11}", c, w);
    }
}
