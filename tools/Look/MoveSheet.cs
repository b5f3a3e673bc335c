using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Look;

/// <summary>Draws movements of many figures side by side: stiff, floating or too similar ones stand out only there.</summary>
static class MoveSheet
{
    const int Wide = 124, High = 142, Name = 18, MostRows = 8;
    const float Scale = .66f;

    /// <summary>Moments of standing, running and striking, by movement.</summary>
    static readonly (string Move, float[] Moments)[] Columns =
    [
        ("idle", [0]), ("run", [0, .25f]), ("attack1", [.3f, .5f]), ("attack2", [.55f]), ("skill1", [.5f, .62f]), ("skill2", [.52f]),
        ("sit", [0]),
    ];

    /// <summary>Moments at which fighters draw back and strike.</summary>
    static readonly (string Move, float[] Moments)[] Blows =
        [("attack1", [.08f, .16f, .24f, .3f, .4f, .5f]), ("attack2", [.16f, .35f]), ("attack3", [.16f, .32f]), ("skill2", [.2f, .38f])];

    /// <summary>Moments at which fighters are hit, dodge, fall and win.</summary>
    static readonly (string Move, float[] Moments)[] Fates =
        [("hurt", [.12f, .3f]), ("miss", [.4f]), ("dead", [.34f, .5f, .6f, .76f, 1]), ("win", [.2f, .36f, .54f, .76f, 1])];

    /// <summary>Moments at which fighters are thrown, land and get up.</summary>
    static readonly (string Move, float[] Moments)[] Falls =
        [("floatingUp", [.5f, 1]), ("floatingDown", [.5f, 1]), ("hitFall", [.5f]), ("falling", [.3f, .6f, 1]), ("getup", [.3f, .5f, .7f, .85f])];

    static readonly string[] Walks = ["stand_xia", "sit_xia", "sit_you", "sit_youxia", "sit_shang", "run_xia", "run_youxia", "run_you", "run_youshang",
        "run_shang", "collect_you", "mine_you", "jump_xia"];

    public static bool Draw(string kind, string[] ids)
    {
        Figure[] all = Find(ids);
        var columns = kind switch { "moves" => Columns, "blows" => Blows, "falls" => Falls, _ => Fates };
        (string, float)[] shown = kind == "walks" ? [.. Walks.Select(static move => (move, .25f))]
            : [.. columns.SelectMany(static column => column.Moments.Select(moment => (column.Move, moment)))];
        foreach ((int sheet, Figure[] rows) in all.Chunk(MostRows).Index())
        {
            using SKBitmap picture = Paint(rows, shown);
            PngFile.Save(picture, $"{kind}-{ids[0]}-{sheet + 1}.png");
        }
        return true;
    }

    static SKBitmap Paint(Figure[] rows, (string Move, float Moment)[] shown)
    {
        var picture = new SKBitmap(Wide * shown.Length, High * rows.Length);
        using var g = new SKCanvas(picture);
        g.Clear(SKColor.Parse("#D8CFB8"));
        using var font = new SKFont(Fonts.Bold, 15);
        using var ground = new SKPaint { Color = SKColor.Parse("#A99C80") };
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (int row = 0; row < rows.Length; row++)
            for (int i = 0; i < shown.Length; i++)
            {
                (string move, float moment) = shown[i];
                if (rows[row].Clip(move) is not { } clip) continue;
                // Figures larger than a person are drawn smaller, with their feet on the same line.
                float scale = Scale * Math.Min(1, 300 / clip.Room.Height);
                float x = (i + .38f) * Wide, y = row * High + High - Name - 10;
                g.DrawLine(i * Wide, y, (i + 1) * Wide, y, ground);
                g.Save();
                g.Translate(x, y);
                g.Scale(scale);
                clip.Draw(g, moment);
                g.Restore();
                g.DrawText(i == 0 ? $"{rows[row].Id} {rows[row].Name}" : $"{move} {moment}", i * Wide + 4, row * High + High - 6, SKTextAlign.Left,
                    font, ink);
            }
        return picture;
    }

    /// <summary>Draws only the outlines of standing figures. Two that look alike here need another hat or tool.</summary>
    public static bool DrawShapes(string[] ids)
    {
        const int Across = 11, Cell = 132;
        Figure[] all = Find(ids);
        using var picture = new SKBitmap(Cell * Across, (Cell + 14) * ((all.Length + Across - 1) / Across));
        using var g = new SKCanvas(picture);
        g.Clear(SKColor.Parse("#D8CFB8"));
        using var font = new SKFont(Fonts.Bold, 15);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        using var black = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColor.Parse("#221C1A"), SKBlendMode.SrcIn) };
        foreach ((int i, Figure one) in all.Index())
        {
            Animation clip = one.Clip("idle")!;
            g.Save();
            g.Translate((i % Across + .4f) * Cell, i / Across * (Cell + 14) + Cell - 12);
            g.SaveLayer(black);
            g.Scale(.78f * Math.Min(1, 300 / clip.Room.Height));
            clip.Draw(g, 0);
            g.Restore();
            g.Restore();
            g.DrawText($"{one.Id} {one.Name}", i % Across * Cell + 4, i / Across * (Cell + 14) + Cell + 8, SKTextAlign.Left, font, ink);
        }
        PngFile.Save(picture, $"shapes-{ids[0]}.png");
        return true;
    }

    static Figure[] Find(string[] ids)
    {
        Figure[] found = [.. Enumerable.Range(20000, 12000).Select(id => Catalogue.Figure($"{id}")).OfType<Figure>()
            .Where(figure => ids.Any(id => $"{figure.Id}".StartsWith(id, StringComparison.Ordinal)))];
        return found.Length > 0 ? found : throw new FormatException("No figure has such an id.");
    }
}
