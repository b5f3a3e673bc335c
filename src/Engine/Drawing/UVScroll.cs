/*
 * Cuts a sheet into a grid of cells once, then picks one by game time in each update, so the
 * picture stands still when that does.
 */
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Plays the cells of a sheet one after the other, on an image of the interface or a sprite of the world.</summary>
public sealed class UVScroll : Component
{
    Sprite? sheet;
    Sprite[] cells = [];

    /// <summary>Cells a second.</summary>
    [Setting] public float Speed = 5;
    /// <summary>
    /// Read only when a sheet is cut, so a later change waits for another sheet.
    /// </summary>
    [Setting] public int Columns = 4, Rows = 4;

    protected internal override void OnUpdate()
    {
        var image = Object.Graphic as Image;
        SpriteRenderer? renderer = image == null ? Get<SpriteRenderer>() : null;
        Sprite? shown = image?.Sprite ?? renderer?.Sprite;
        if (shown == null) return;
        // A renderer gives back the cell written below as its sprite; without the search, that
        // cell would be cut up as a new sheet.
        if (sheet != shown && Array.IndexOf(cells, shown) < 0)
        {
            sheet = shown;
            Cut(shown);
        }
        // With speed 5 and 16 cells, 3.5 seconds give 17, which wraps to cell 1.
        Sprite cell = cells[(int)(Clock.Now * Speed) % cells.Length];
        if (image != null) image.Override = cell;
        else renderer!.Sprite = cell;
    }

    void Cut(Sprite from)
    {
        (float width, float height) = (from.Part.Width / Columns, from.Part.Height / Rows);
        cells = [.. Enumerable.Range(0, Columns * Rows).Select(i => new Sprite(from.Picture, from.Name)
        {
            Part = SKRect.Create(from.Part.Left + i % Columns * width, from.Part.Top + i / Columns * height, width, height),
            Pivot = from.Pivot,
            UnitsPerWorld = from.UnitsPerWorld,
        })];
    }
}
