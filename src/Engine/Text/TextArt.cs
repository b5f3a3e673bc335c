/*
 * Turns a finished layout into glyph blobs and picture places, so that drawing needs no new
 * layout. Take copies what it needs out of the layout, grouping letters by colour through Collect;
 * Draw then paints shadow, outline, letters and pictures, in that order. The gradient is made on
 * first use and kept until its colours change or Clear runs. Take begins with Clear, which also
 * frees the native blobs when the label is destroyed.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>A text that has been laid out and can be drawn.</summary>
internal sealed class TextArt
{
    readonly record struct Piece(SKTextBlob Glyphs, SKColor? Colour);
    readonly record struct Inset(Sprite Sprite, SKRect Place);

    /// <summary>Height of the letters above the baseline, as a share of their size.</summary>
    const float Ascent = .86f;

    readonly List<Piece> pieces = [];
    readonly List<Inset> pictures = [];
    SKShader? gradient;
    (SKColor, SKColor) gradientColours;
    float size, top, lineHeight;

    public float Outline, Shadow;
    public SKColor OutlineColour, LowerColour;

    /// <summary>Takes the letters of a layout.</summary>
    public void Take(TextLayout layout, in TextStyle style)
    {
        Clear();
        int count = layout.Letters.Count;
        (size, lineHeight) = (style.Size, layout.LineHeight);
        // The first letter's baseline gives the top of the first line, from which the gradient
        // repeats.
        top = count > 0 ? layout.Letters[0].At.Y - size * Ascent : 0;

        HashSet<SKColor?> colours = [];
        // The first letter of each colour collects all later ones of that colour, so each colour
        // gives one piece. Null, for letters without a colour of their own, counts as a colour
        // here.
        for (int i = 0; i < count; i++)
        {
            Letter letter = layout.Letters[i];
            if (letter.Picture is { } picture) pictures.Add(new(picture, SKRect.Create(letter.At.X, letter.At.Y - size * Ascent, size, size)));
            else if (letter.Glyph.Face != null && colours.Add(letter.Colour)) pieces.Add(new(Collect(layout.Letters, i), letter.Colour));
        }
    }

    /// <summary>All letters of one colour as one blob, with a run for each typeface.</summary>
    SKTextBlob Collect(IReadOnlyList<Letter> letters, int first)
    {
        using var builder = new SKTextBlobBuilder();
        List<ushort> glyphs = [];
        List<SKPoint> places = [];
        SKTypeface? face = null;
        for (int i = first; i < letters.Count; i++)
        {
            Letter letter = letters[i];
            if (letter.Glyph.Face == null || letter.Colour != letters[first].Colour) continue;
            // Must come before face changes, since Finish writes the waiting glyphs with the old
            // face.
            if (face != letter.Glyph.Face) Finish();
            face = letter.Glyph.Face;
            glyphs.Add(letter.Glyph.Id);
            places.Add(new(letter.At.X, letter.At.Y));
        }
        Finish();
        // Not null: the letter at first has a face, so there is at least one run.
        return builder.Build()!;

        void Finish()
        {
            if (glyphs.Count == 0) return;
            builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), Fonts.Sized(face!, size), CollectionsMarshal.AsSpan(places));
            glyphs.Clear();
            places.Clear();
        }
    }

    /// <summary>Draws at the canvas's (0, 0), the upper left corner of the rectangle.</summary>
    public void Draw(Pen pen, SKColor colour)
    {
        if (Shadow > 0)
        {
            SKPaint paint = pen.Paint(SKColors.Black.WithAlpha((byte)(colour.Alpha * .6f)));
            foreach (Piece piece in pieces) pen.Canvas.DrawText(piece.Glyphs, Shadow, Shadow, paint);
        }
        if (Outline > 0)
        {
            // A stroke lies half inside the letter's edge, and the fill drawn later covers that
            // half. Twice the width leaves Outline visible outside.
            SKPaint paint = pen.Stroke(OutlineColour.WithAlpha((byte)(OutlineColour.Alpha * colour.Alpha / 255)), Outline * 2);
            foreach (Piece piece in pieces) pen.Canvas.DrawText(piece.Glyphs, 0, 0, paint);
        }
        foreach (Piece piece in pieces)
        {
            // Both alphas multiply: 128 in a text of 128 gives 64.
            SKPaint paint = pen.Paint(piece.Colour is { } own ? own.Readable(colour).WithAlpha((byte)(own.Alpha * colour.Alpha / 255)) : colour);
            if (LowerColour.Alpha > 0 && piece.Colour == null) paint.Shader = Gradient(colour);
            pen.Canvas.DrawText(piece.Glyphs, 0, 0, paint);
        }
        foreach ((Sprite sprite, SKRect place) in pictures)
        {
            if (sprite.Picture.Image is not { } pixels) continue;
            SpritePainter.Draw(pen.Canvas, sprite, pixels, place, pen.Tint(SKColors.White.WithAlpha(colour.Alpha)));
        }
    }

    /// <summary>Runs from the top to the foot of the letters, in each line anew.</summary>
    SKShader Gradient(SKColor upper)
    {
        (SKColor Upper, SKColor Lower) wanted = (upper.WithAlpha(255), LowerColour);
        if (gradient != null && gradientColours == wanted) return gradient;
        gradient?.Dispose();
        gradientColours = wanted;
        // With size 20 and line height 25 this is 0.8: the colour changes over 20, stays for 5,
        // then starts again with the next line.
        float foot = Math.Min(1, size / lineHeight);
        SKColor[] run = [wanted.Upper, wanted.Lower, wanted.Lower];
        return gradient = SKShader.CreateLinearGradient(new(0, top), new(0, top + lineHeight), run, [0, foot, 1], SKShaderTileMode.Repeat);
    }

    public void Clear()
    {
        foreach (Piece piece in pieces) piece.Glyphs.Dispose();
        pieces.Clear();
        pictures.Clear();
        gradient?.Dispose();
        gradient = null;
    }
}
