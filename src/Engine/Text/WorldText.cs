using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>A text in the world. Its middle stands on the object's place.</summary>
public sealed class WorldText : Renderer
{
    const int NotLaidOut = -1;
    readonly TextArt art = new();
    string text = "", font = "";
    float size = 30;
    /// <summary>Version of the fonts with which the text was laid out.</summary>
    int fonts = NotLaidOut;

    [Setting] public string Text { get => text; set => Set(ref text, value ?? ""); }
    [Setting] public string Font { get => font; set => Set(ref font, value); }
    /// <summary>In hundredths of the world's unit, like sprites.</summary>
    [Setting] public float Size { get => size; set => Set(ref size, value); }
    [Setting] public SKColor Colour = SKColors.White;
    [Setting] public float Outline { get => art.Outline; set => art.Outline = value; }
    [Setting] public SKColor OutlineColour { get => art.OutlineColour; set => art.OutlineColour = value; }
    /// <summary>The letters change from their own colour at the top to this one at the foot; transparent for no change.</summary>
    [Setting] public SKColor LowerColour { get => art.LowerColour; set => art.LowerColour = value; }
    /// <summary>How far the letters lean to the right, as a share of their height.</summary>
    [Setting] public float Slant;

    public WorldText() => art.OutlineColour = new(0x22, 0x1C, 0x1A);

    protected internal override void Draw(Pen pen)
    {
        if (text.Length == 0 || Colour.Alpha == 0) return;
        if (fonts != Fonts.Version)
        {
            fonts = Fonts.Version;
            var style = new TextStyle(font, size);
            TextLayout layout = TextLayout.Shared.Read(text, style);
            layout.Break(float.PositiveInfinity);
            layout.Place(Vector2.Zero, Align.Centre);
            art.Take(layout, style);
        }
        Group.LayAllOver(Object, pen);
        pen.Place(new Matrix3x2(.01f, 0, -.01f * Slant, -.01f, 0, 0) * Object.World2D);
        art.Draw(pen, Colour);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        fonts = NotLaidOut;
    }

    protected internal override void OnDestroyed() => art.Clear();
}
