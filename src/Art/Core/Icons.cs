/*
 * Draws a named icon in one of two ways: a drawing made in code, or an outline kept as SVG path
 * text in one packed file. Icon asks Things first and falls back to Read, which parses an outline
 * when it is first needed and keeps it for later calls. The index of the file is read once, when
 * the class is initialised; the file is opened again for an outline that is not yet parsed.
 */
using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Draws an icon by name at any size: a thing drawn here, or a bought one-colour outline.</summary>
static class Icons
{
    /// <summary>
    /// Must stay above Places: static fields are set in textual order, and ReadPlaces opens this
    /// path.
    /// </summary>
    static readonly string Book = Assets.Find("outlines.bin");
    /// <summary>Place of each outline in the file.</summary>
    static readonly Dictionary<string, (int From, int Length)> Places = ReadPlaces();
    /// <summary>
    /// These paths are shared between calls, so a user must copy them before a transform and must
    /// not dispose them.
    /// </summary>
    static readonly ConcurrentDictionary<string, (SKPath Outline, SKPath Solid)> Parsed = [];

    public static bool Has(string name) => Things.Find(name) != null || Places.ContainsKey(name);

    static (SKPath Outline, SKPath Solid) Read(string name)
    {
        if (Parsed.TryGetValue(name, out var known)) return known;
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
        // The file begins with the byte length of its index. Adding the 4 bytes of that number
        // gives the start of the outlines: a length of 100 makes it 104, and an entry with offset
        // 0 lies there.
        int first = book.ReadInt32() + sizeof(int);
        Dictionary<string, (int From, int Length)> places = [];
        while (book.BaseStream.Position < first) places[book.ReadString()] = (first + book.ReadInt32(), book.ReadInt32());
        return places;
    }

    /// <summary>Draws an icon. Things drawn here have colours of their own; outlines are cut from one material.</summary>
    public static void Icon(this SKCanvas g, string name, float x, float y, float size, SKColor material)
    {
        if (Things.Find(name) is { } thing)
        {
            Things.Draw(g, name, thing, x, y, size, material);
            return;
        }
        var (outline, filled) = Read(name);
        var bounds = outline.TightBounds;
        // The longer side becomes size: bounds of 100 by 50 at size 20 give a scale of .2 and an
        // icon of 20 by 10, whose middle Placed moves to x, y.
        float scale = size / MathF.Max(bounds.Width, bounds.Height);
        SKPath Placed(SKPath p)
        {
            var copy = new SKPath(p);
            copy.Transform(SKMatrix.CreateScaleTranslation(scale, scale, x - bounds.MidX * scale, y - bounds.MidY * scale));
            return copy;
        }
        using var path = Placed(outline);
        using var solid = Placed(filled);
        g.Shape(solid, material.Dark(.5f), size * .06f, 0);
        using var wash = Brushwork.Wash(material.Dark(.3f));
        g.DrawPath(path, wash);
        g.Inside(path, () =>
        {
            wash.Color = material.Light(.1f);
            g.Translate(-size * .022f, -size * .026f);
            // The lighter copy lies a little up and to the left, so the dark wash stays visible as
            // a rim at the lower right.
            g.DrawPath(path, wash);
        });
    }

    /// <summary>The outline without its holes: a hollow bottle would look like a scratch.</summary>
    static SKPath WithoutHoles(SKPath path)
    {
        using var contour = new SKPathBuilder();
        using var steps = path.CreateRawIterator();
        var p = new SKPoint[4];
        SKPathVerb verb;
        var union = new SKPath();
        // Adds the finished contour to the union. A hole lies within its outer contour, so the
        // union swallows it. The first Move finds nothing collected and adds nothing.
        void End()
        {
            using var part = contour.Detach();
            if (!part.IsEmpty) union.Op(part, SKPathOp.Union, union);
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
        // No Move follows the last contour, so it is added here.
        End();
        return union;
    }
}
