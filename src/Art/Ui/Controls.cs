using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Controls put together from the stretching pieces. All text is centred on the box by its optical middle.</summary>
static class Controls
{
    public static void Button(this SKCanvas g, SKRect r, string text, ButtonKind kind = ButtonKind.Main, ButtonState state = ButtonState.Normal)
    {
        Pieces.Button(kind, state).Draw(g, r);
        g.TextMid(text, r.MidX, r.MidY + (state == ButtonState.Pressed ? 1.5f : 0), MathF.Min(25, r.Height * .5f), state == ButtonState.Disabled ? Ink.Mist : SKColors.White, Align.Centre, Fonts.Bold, 3);
    }

    public static void Tab(this SKCanvas g, SKRect r, string text, bool on, bool dot = false)
    {
        (on ? Pieces.TabSelected : Pieces.Tab).Draw(g, r);
        g.TextMid(text, r.MidX, r.MidY, 24, on ? SKColors.White : Ink.PaperShade, Align.Centre, Fonts.Bold, on ? 3 : 0);
        if (dot) g.RedDot(r.Right - 6, r.Top + 6);
    }

    /// <summary>A column of tabs beside a page; the chosen one steps towards the content.</summary>
    public static void SideTabs(this SKCanvas g, float x, float y, float width, string[] names, int chosen, int dots = 0, float height = 58, float gap = 12)
    {
        for (int i = 0; i < names.Length; i++)
            g.Tab(SKRect.Create(x, y + i * (height + gap), width + (i == chosen ? 6 : 0), height), names[i], i == chosen, (dots >> i & 1) == 1);
    }

    public static void TopTabs(this SKCanvas g, float x, float y, float width, string[] names, int chosen, int dots = 0, float height = 46, float gap = 10)
    { for (int i = 0; i < names.Length; i++) g.Tab(SKRect.Create(x + i * (width + gap), y, width, height), names[i], i == chosen, (dots >> i & 1) == 1); }

    public static void Toggle(this SKCanvas g, float x, float y, bool on)
    {
        var r = SKRect.Create(x, y - 15, 62, 30);
        using (var path = RoundPath(r, 15)) g.Shape(path, on ? Ink.Hex("#5F8A58") : Ink.Slate, 4, 0);
        g.Oval(on ? r.Right - 15 : r.Left + 15, y, 12, 12, Ink.GoldHigh, 3, 2);
    }

    public static void Check(this SKCanvas g, float x, float y, bool on)
    {
        Pieces.Field.Draw(g, SKRect.Create(x, y - 16, 32, 32));
        if (on)
        {
            g.Line($"M{x + 7} {y}L{x + 14} {y + 8}L{x + 27} {y - 12}", Ink.Black, 8);
            g.Line($"M{x + 7} {y}L{x + 14} {y + 8}L{x + 27} {y - 12}", Ink.Hex("#8FD06A"), 4.6f);
        }
    }

    public static void Bar(this SKCanvas g, SKRect r, float value, SKColor c, string? text = null)
    {
        float round = r.Height / 2;
        using (var back = RoundPath(r, round)) g.Shape(back, Ink.Hex("#3E3430"), 5, 0);
        if (value > 0)
        {
            var full = SKRect.Create(r.Left, r.Top, MathF.Max(r.Height, r.Width * MathF.Min(1, value)), r.Height);
            using var liquid = Brushwork.Blend(full, [c.Light(.5f), c, c.Dark(.35f)]); g.DrawRoundRect(full, round, round, liquid);
        }
        if (text != null) g.TextMid(text, r.MidX, r.MidY, MathF.Max(20, r.Height * .8f), SKColors.White, Align.Centre, Fonts.Bold, 4);
    }

    public static void Slider(this SKCanvas g, float x, float y, float width, float value)
    {
        g.Bar(SKRect.Create(x, y - 5, width, 10), value, Ink.Gold); g.Oval(x + width * value, y, 14, 14, Ink.GoldHigh, 4, 3);
        g.Dot(x + width * value, y, 5, 5, Ink.Cinnabar);
    }

    public static void Field(this SKCanvas g, SKRect r, string text, bool focused = false, bool empty = false)
    {
        (focused ? Pieces.FieldFocused : Pieces.Field).Draw(g, r);
        float width = g.TextMid(text, r.Left + 16, r.MidY, 22, empty ? Ink.Stone : SKColors.White);
        if (focused) g.Line($"M{r.Left + 19 + (empty ? 0 : width)} {r.MidY - 12}v24", Ink.GoldHigh, 2);
    }

    /// <summary>How many: minus, number, plus, most.</summary>
    public static void Stepper(this SKCanvas g, float x, float y, string number)
    {
        g.Button(SKRect.Create(x, y - 22, 46, 44), "－", ButtonKind.Plain); g.Field(SKRect.Create(x + 54, y - 22, 84, 44), "");
        g.TextMid(number, x + 96, y, 24, SKColors.White, Align.Centre); g.Button(SKRect.Create(x + 146, y - 22, 46, 44), "＋", ButtonKind.Plain);
    }

    /// <summary>Fades the end of a list that goes on, and shows how far it is scrolled.</summary>
    public static void ScrollEdges(this SKCanvas g, SKRect list, float from, float to)
    {
        void Fade(float top, float bottom, bool up)
        {
            var r = new SKRect(list.Left, top, list.Right, bottom);
            using var p = Brushwork.Blend(r, up ? [Ink.LacquerLow, Ink.LacquerLow.Alpha(0)] : [Ink.LacquerLow.Alpha(0), Ink.LacquerLow]); g.DrawRect(r, p);
        }
        if (from > 0) Fade(list.Top, list.Top + 26, true);
        if (to < 1) Fade(list.Bottom - 26, list.Bottom, false);
        float x = list.Right + 8;
        g.Line($"M{x} {list.Top + 4}V{list.Bottom - 4}", Ink.Black.Alpha(.7f), 6);
        g.Line($"M{x} {list.Top + 4 + (list.Height - 8) * from}V{list.Top + 4 + (list.Height - 8) * to}", Ink.Gold, 5);
    }

    public static void RedDot(this SKCanvas g, float x, float y)
    {
        g.Oval(x, y, 8.5f, 8.5f, Ink.Hex("#DE3A2E"), 3.4f, 2); g.Dot(x - 2.5f, y - 3, 2.4f, 1.8f, SKColors.White.Alpha(.8f));
    }

    public static SKPath RoundPath(SKRect r, float round) { using var b = new SKPathBuilder(); b.AddRoundRect(r, round, round); return b.Detach(); }
}
