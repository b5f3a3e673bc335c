using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A hero as the lists show him; the growth kind is 1 for attack, 2 for balance, 3 for defence.</summary>
sealed record Member(string Name, int Level, int Stars, int Quality, bool Magic, int Growth, string Title = "") { public bool Fights { get; init; } public Look Look => Heroes.All[Name]; }

/// <summary>Seals, rows and tiles of heroes and their skills.</summary>
static class HeroPieces
{
    static readonly Dictionary<char, string> SealColors = new()
    {
        ['内'] = "#3F7FB5", ['外'] = "#B5533C", ['攻'] = "#B0503E", ['衡'] = "#7F8F57", ['守'] = "#4F7F96", ['阵'] = "#C08A2E", ['倒'] = "#5A524D",
        ['普'] = "#4E9464", ['追'] = "#3F7FB5", ['赋'] = "#8C55A8", ['奥'] = "#D0772E", ['用'] = "#A8402F", ['请'] = "#A8402F",
    };

    /// <summary>One character in a seal: kind of force, growth, skill, in the line-up.</summary>
    public static void Seal(this SKCanvas g, float x, float y, char sign, float size = 28)
    {
        var r = SKRect.Create(x - size / 2, y - size / 2, size, size); using var box = Controls.RoundPath(r, size * .24f);
        g.Shape(box, Ink.Hex(SealColors[sign]), 4, 0); using (var rim = Brushwork.Pen(Ink.GoldHigh.Alpha(.75f), 1.5f)) g.DrawRoundRect(SKRect.Inflate(r, -1.6f, -1.6f), size * .18f, size * .18f, rim);
        g.TextMid(sign.ToString(), x, y, size * .72f, SKColors.White, Align.Centre, Fonts.Bold);
    }

    public static char Force(this Member m) => m.Magic ? '内' : '外';
    public static char Kind(this Member m) => "攻衡守"[m.Growth - 1];

    /// <summary>Force and growth, one above the other, in the corner of a picture.</summary>
    public static void Seals(this SKCanvas g, float x, float y, Member m) { g.Seal(x, y, m.Force(), 34); g.Seal(x, y + 42, m.Kind(), 34); }

    /// <summary>A picture from the head of a page to its foot, for pages that are about one person.</summary>
    public static void HeroBanner(this SKCanvas g, SKRect r, Member m, bool named = true)
    {
        var q = Ink.QualityArea[m.Quality]; using var box = Controls.RoundPath(SKRect.Inflate(r, -5, -5), 16);
        g.Inside(box, () =>
        {
            Hills.Draw(g, r, q, m.Quality * 7 + m.Name.Length, top: .34f); float scale = r.Height / 520 * .97f;
            using (var glow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 8, 8, Ink.Paper.Alpha(.9f)) })
            {
                g.SaveLayer(glow); g.Translate(r.MidX - 184 * scale, r.Bottom - 488 * scale); g.Scale(scale); Portrait.Bust(g, m.Look); g.Restore();
            }
            if (!named) return; var foot = new SKRect(r.Left, r.Bottom - 170, r.Right, r.Bottom); using var dark = Brushwork.Blend(foot, [Ink.Lacquer.Alpha(0), Ink.Lacquer.Alpha(.96f)]); g.DrawRect(foot, dark);
        });
        using (var ink = Brushwork.Pen(Ink.Black, 10)) g.DrawPath(box, ink);
        using (var metal = Brushwork.Blend(r, [Ink.GoldHigh, Ink.Gold, Ink.GoldLow, Ink.Gold, Ink.GoldHigh], slanted: true)) { metal.Style = SKPaintStyle.Stroke; metal.StrokeWidth = 5.4f; g.DrawPath(box, metal); }
        if (!named) return;
        g.TextMid(m.Name, r.MidX, r.Bottom - 108, 50, SKColors.White, Align.Centre, Fonts.Brush, 5); g.TextMid(m.Title, r.MidX, r.Bottom - 66, 24, Ink.GoldHigh, Align.Centre, Fonts.Bold, 4);
        g.Stars(r.MidX, r.Bottom - 32, m.Stars, 27, true); g.Seals(r.Right - 34, r.Top + 36, m);
    }

    /// <summary>A row of a hero list: head with stars, name, level, force, and whether he stands in the line-up. Whoever isn't known yet is grey.</summary>
    public static void HeroRow(this SKCanvas g, SKRect r, Member m, bool chosen = false, bool known = true, bool down = false)
    {
        (chosen ? Pieces.RowSelected : Pieces.Row).Draw(g, r); float head = r.Height - 10;
        void Face() => g.HeadCell(SKRect.Create(r.Left + 5, r.Top + 5, head, head), m.Look, m.Quality, m.Stars);
        if (known && !down) Face(); else g.Grey(Face);
        float x = r.Left + head + 16; bool low = !known;
        g.TextMid(m.Name, x, low ? r.MidY : r.MidY - 15, 25, known ? SKColors.White : Ink.Mist, face: Fonts.Bold);
        if (!low) g.TextMid($"Lv.{m.Level}", x, r.MidY + 17, 20, Ink.PaperShade);
        if (known) g.Seal(r.Right - 22, r.MidY - 15, m.Force()); else g.Grey(() => g.Seal(r.Right - 22, r.MidY - 15, m.Force()));
        if (down) g.Seal(r.Right - 22, r.MidY + 18, '倒'); else if (m.Fights && known) g.Seal(r.Right - 22, r.MidY + 18, '阵');
    }

    /// <summary>A narrow cell with all the same signs, for pages that need the width for something else.</summary>
    public static void HeroTile(this SKCanvas g, float x, float y, Member m, bool chosen = false, bool down = false, float size = 92)
    {
        var r = SKRect.Create(x, y, size, size); if (down) g.Grey(Cell); else Cell();
        void Cell() => g.HeadCell(r, m.Look, m.Quality, m.Stars, 0, chosen);
        g.Text($"Lv.{m.Level}", r.Left + 4, r.Top + 23, 20, SKColors.White, face: Fonts.Bold, outline: 4);
        g.Seal(r.Right - 6, r.Top + 14, m.Force(), 25); if (down) g.Seal(r.Right - 6, r.Top + 42, '倒', 25); else if (m.Fights) g.Seal(r.Right - 6, r.Top + 42, '阵', 25);
        g.TextMid(m.Name, r.MidX, r.Bottom + 15, 21, chosen ? Ink.GoldHigh : Ink.White, Align.Centre, Fonts.Bold, 3);
    }

    /// <summary>A list that scrolls: rows of 86, the last one cut where it goes on.</summary>
    public static void HeroList(this SKCanvas g, SKRect list, Member[] heroes, int chosen, int known = 99, Action<int, SKRect>? more = null, int down = -1)
    {
        Pieces.Inset.Draw(g, list); g.Save(); g.ClipRect(SKRect.Inflate(list, -3, -3));
        for (int i = 0; i < heroes.Length && i * 92 < list.Height; i++)
        {
            var row = SKRect.Create(list.Left + 9, list.Top + 9 + i * 92, list.Width - 18, 84); g.HeroRow(row, heroes[i], i == chosen, i < known, i == down); more?.Invoke(i, row);
        }
        g.Restore(); g.ScrollEdges(SKRect.Create(list.Left + 4, list.Top + 4, list.Width - 14, list.Height - 8), 0, MathF.Min(1, list.Height / 92 / 24));
    }

    /// <summary>A skill: its outline, its kind as a seal, its level. What isn't learnt yet is grey.</summary>
    public static void SkillIcon(this SKCanvas g, float x, float y, float radius, Skill s, bool chosen = false)
    {
        var box = SKRect.Create(x - radius - 8, y - radius - 8, radius * 2 + 16, radius * 2 + 16);
        if (chosen) { g.Glow(x, y, radius * 1.5f, Ink.Hex("#FFC64A").Alpha(.75f)); }
        void Disc()
        {
            var c = Ink.Hex(s.Material); using var path = Brushwork.OvalPath(x, y, radius, radius); g.Shape(path, Ink.LacquerHigh, 6, 0);
            using (var wash = new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(x, y - radius * .3f), radius * 1.2f, [Ink.Mix(c, Ink.LacquerHigh, .45f), Ink.Lacquer], SKShaderTileMode.Clamp) }) g.DrawPath(path, wash);
            using (var rim = Brushwork.Pen(chosen ? Ink.Hex("#FFE08A") : Ink.Gold, chosen ? 4 : 3)) g.DrawCircle(x, y, radius - 1, rim);
            g.Icon(s.Icon, x, y, radius * 1.22f, c, .05f);
        }
        if (s.Level != 0) Disc(); else g.Grey(Disc);
        g.Seal(x - radius * .74f, y - radius * .74f, s.Kind, MathF.Max(25, radius * .66f));
        if (s.Level > 0) g.Text($"+{s.Level}", x + radius * 1.02f, y + radius * .98f, 21, Ink.Hex("#FFD700"), Align.Right, Fonts.Bold, 4);
    }
}

/// <summary>A skill as cells show it; level 0 is not learnt, -1 keeps the level to itself.</summary>
readonly record struct Skill(string Name, char Kind, int Level, string Icon, string Material);
