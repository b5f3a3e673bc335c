using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Choosing how much of something to give: a slider between two buttons.</summary>
static class Sliders
{
    public static void Amount(this SKCanvas g, float x, float midY, float width, float value)
    {
        g.Button(SKRect.Create(x, midY - 22, 46, 44), "－", ButtonKind.Plain); g.Button(SKRect.Create(x + width - 46, midY - 22, 46, 44), "＋", ButtonKind.Plain);
        g.Slider(x + 70, midY, width - 140, value);
    }

    /// <summary>One material with its own slider. What the others take lowers the most that this one can give.</summary>
    public static void AmountRow(this SKCanvas g, SKRect r, ItemArt item, string name, string gives, int chosen, int most)
    {
        Pieces.Row.Draw(g, r); g.ItemCell(SKRect.Create(r.Left + 9, r.Top + 9, r.Height - 18, r.Height - 18), item);
        float x = r.Left + r.Height + 6, slider = r.Right - 470;
        g.TextMid(name, x, r.MidY - 16, 22, Ink.Quality[item.Quality].Light(.15f), face: Fonts.Bold, outline: 2); g.TextMid(gives, x, r.MidY + 18, 20, chosen > 0 ? Ink.Hex("#8FE06A") : Ink.PaperShade);
        g.Amount(slider, r.MidY, 340, most == 0 ? 0 : chosen / (float)most);
        g.TextMid(chosen.ToString(), r.Right - 64, r.MidY - 15, 28, SKColors.White, Align.Centre, Fonts.Bold); g.TextMid($"最大:{most}", r.Right - 64, r.MidY + 19, 20, Ink.PaperShade, Align.Centre);
    }
}
