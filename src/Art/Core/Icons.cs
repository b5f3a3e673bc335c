using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>One-colour outlines by name, drawn as if cut from a material: ink rim, light from the upper left, bevelled edge.</summary>
static class Icons
{
    static readonly string Book = Assets.Find("outlines.bin");
    /// <summary>Where each outline stands in the file.</summary>
    static readonly Dictionary<string, (int From, int Length)> Places = ReadPlaces();
    static readonly ConcurrentDictionary<string, (SKPath Outline, SKPath Solid)> Parsed = [];

    public static bool Has(string name) => OwnOutlines.All.ContainsKey(name) || Places.ContainsKey(name);

    static (SKPath Outline, SKPath Solid) Read(string name)
    {
        if (Parsed.TryGetValue(name, out var known)) return known;
        if (OwnOutlines.All.TryGetValue(name, out string? drawn))
        {
            var own = SKPath.ParseSvgPathData(drawn)!;
            own.FillType = SKPathFillType.EvenOdd;
            return Parsed[name] = (own, WithoutHoles(own));
        }
        var (from, length) = Places[name];
        var text = new byte[length];
        using (var book = File.OpenRead(Book))
        {
            book.Position = from;
            book.ReadExactly(text);
        }
        var outline = SKPath.ParseSvgPathData(Encoding.ASCII.GetString(text))!;
        return Parsed[name] = (outline, WithoutHoles(outline));
    }

    static Dictionary<string, (int From, int Length)> ReadPlaces()
    {
        using var book = new BinaryReader(File.OpenRead(Book));
        int first = book.ReadInt32() + sizeof(int);
        Dictionary<string, (int From, int Length)> places = [];
        while (book.BaseStream.Position < first) places[book.ReadString()] = (first + book.ReadInt32(), book.ReadInt32());
        return places;
    }

    public static void Icon(this SKCanvas g, string name, float x, float y, float size, SKColor material, float rim = .045f)
    {
        var (outline, filled) = Read(name);
        var bounds = outline.TightBounds;
        float scale = size / MathF.Max(bounds.Width, bounds.Height);
        SKPath Placed(SKPath p)
        {
            var copy = new SKPath(p);
            copy.Transform(SKMatrix.CreateScaleTranslation(scale, scale, x - bounds.MidX * scale, y - bounds.MidY * scale));
            return copy;
        }
        using var path = Placed(outline);
        using var solid = Placed(filled);
        var box = SKRect.Create(x - size / 2, y - size / 2, size, size);

        using (var shadow = Brushwork.Wash(SKColors.Black.Alpha(.55f)))
        {
            shadow.ImageFilter = SKImageFilter.CreateBlur(size * .025f, size * .025f);
            g.At(size * .02f, size * .045f, () => g.DrawPath(path, shadow));
        }
        using (var ink = Brushwork.Pen(Ink.Black, size * rim * 2)) g.DrawPath(path, ink);
        using (var deep = Brushwork.Wash(material.Dark(.76f))) g.DrawPath(solid, deep);
        using (var body = Brushwork.Blend(box, [material.Light(.75f), material.Light(.15f), material.Dark(.2f), material.Dark(.5f)],
            [0, .4f, .7f, 1], slanted: true))
            g.DrawPath(path, body);
        g.Inside(path, () =>
        {
            using var edge = Brushwork.Pen(SKColors.White.Alpha(.55f), size * .022f);
            g.Translate(size * .008f, size * .011f);
            g.DrawPath(path, edge);
            g.Translate(-size * .018f, -size * .024f);
            edge.Color = material.Dark(.75f).Alpha(.6f);
            g.DrawPath(path, edge);
        });
    }

    /// <summary>The union of the contours: many outlines are hollow, and a hollow bottle reads as a scratch.</summary>
    static SKPath WithoutHoles(SKPath path)
    {
        using var all = new SKPathBuilder();
        using var contour = new SKPathBuilder();
        using var steps = path.CreateRawIterator();
        var p = new SKPoint[4];
        SKPathVerb verb;
        var union = new SKPath();
        void End()
        {
            using var one = contour.Detach();
            if (!one.IsEmpty) union.Op(one, SKPathOp.Union, union);
        }
        while ((verb = steps.Next(p)) != SKPathVerb.Done)
            switch (verb)
            {
                case SKPathVerb.Move:
                    End();
                    contour.MoveTo(p[0]);
                    break;
                case SKPathVerb.Line: contour.LineTo(p[1]); break;
                case SKPathVerb.Quad: contour.QuadTo(p[1], p[2]); break;
                case SKPathVerb.Conic: contour.ConicTo(p[1], p[2], steps.ConicWeight()); break;
                case SKPathVerb.Cubic: contour.CubicTo(p[1], p[2], p[3]); break;
                case SKPathVerb.Close: contour.Close(); break;
            }
        End();
        return union;
    }
}
