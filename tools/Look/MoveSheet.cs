using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Look;

/// <summary>Everybody's movements side by side: what is stiff, floats or looks like somebody else shows only there.</summary>
static class MoveSheet
{
    const int Wide = 216, High = 176, Name = 22, MostRows = 9;
    const float Scale = .62f;

    /// <summary>A movement and the moments of it that tell most.</summary>
    static readonly (string Move, float[] Moments)[] Columns =
    [
        ("idle", [0]), ("run", [0, .25f]), ("attack1", [.3f, .5f]), ("attack2", [.35f, .55f]), ("attack3", [.32f, .55f]), ("skill1", [.5f, .62f]),
            ("skill2", [.38f, .52f]),
        ("hurt", [.3f]), ("miss", [.4f]), ("floatingTop", [1]), ("dead", [1]), ("getup", [.6f]), ("win", [.28f, 1]),
    ];

    static readonly string[] Walks = ["stand_xia", "run_xia", "run_youxia", "run_you", "run_youshang", "run_shang", "collect_you", "mine_you", "jump_xia"];

    public static bool Draw(string[] ids, bool onMap)
    {
        Figure[] all = [.. Enumerable.Range(20000, 12000).Select(id => Catalogue.Figure($"{id}")).OfType<Figure>()
            .Where(one => ids.Any(id => $"{one.Id}".StartsWith(id, StringComparison.Ordinal)))];
        (string, float)[] shown = onMap ? [.. Walks.Select(static move => (move, .25f))]
            : [.. Columns.SelectMany(static column => column.Moments.Select(moment => (column.Move, moment)))];
        foreach ((int sheet, Figure[] rows) in all.Chunk(MostRows).Index())
        {
            using SKBitmap picture = Paint(rows, shown);
            PngFile.Save(picture, $"moves-{ids[0]}-{sheet + 1}.png");
        }
        return all.Length > 0;
    }

    static SKBitmap Paint(Figure[] rows, (string Move, float Moment)[] shown)
    {
        var picture = new SKBitmap(Wide * shown.Length * 2 / 3, High * rows.Length);
        using var g = new SKCanvas(picture);
        g.Clear(SKColor.Parse("#D8CFB8"));
        using var font = new SKFont(Fonts.Bold, 15);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (int row = 0; row < rows.Length; row++)
            for (int i = 0; i < shown.Length; i++)
            {
                (string move, float moment) = shown[i];
                if (rows[row].Clip(move) is not { } clip) continue;
                // Whoever is larger than a person is shown smaller, with his feet on the same line.
                float scale = Scale * Math.Min(1, 300 / clip.Room.Height);
                float x = (i + .42f) * Wide * 2 / 3, y = row * High + High - Name - 10;
                g.DrawLine(i * Wide * 2 / 3f, y, (i + 1) * Wide * 2 / 3f, y, new SKPaint { Color = SKColor.Parse("#A99C80") });
                g.Save();
                g.Translate(x, y);
                g.Scale(scale);
                clip.Draw(g, moment);
                g.Restore();
                g.DrawText(i == 0 ? $"{rows[row].Id} {rows[row].Name}" : $"{move} {moment}", i * Wide * 2 / 3f + 4, row * High + High - 6, SKTextAlign.Left,
                    font, ink);
            }
        return picture;
    }
}
