using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws all tiles of the painted ground together, so that no seam is seen. Tiles near the screen are painted ahead, the nearest first.</summary>
public sealed class MapGround : Renderer
{
    /// <summary>Drawing order of the ground: under everything else on a map.</summary>
    const int Lowest = -100000;
    const int Tile = Art.Map.Tile;
    /// <summary>Pixels around the screen in which tiles are painted before they are seen.</summary>
    const float Ahead = 900;

    readonly SKPaint paint = new();
    /// <summary>Colour with which the ground is multiplied.</summary>
    SKColor light = SKColors.White;
    /// <summary>Tiles row by row; null for those without a picture.</summary>
    Sprite?[] tiles = [];
    /// <summary>Copies of the tiles in the size in which the window shows them.</summary>
    StillCopy[] copies = [];
    /// <summary>Numbers of the tiles, ordered by their distance from the middle of the screen.</summary>
    int[] nearest = [];
    /// <summary>Squares of the distances of the tiles in `nearest`.</summary>
    float[] distances = [];
    int columns;
    /// <summary>Part of the map that was last on the screen, in pixels of the map.</summary>
    SKRect seen;

    /// <summary>True when all tiles on the screen were there as the ground was last drawn.</summary>
    public bool IsPainted { get; private set; } = true;
    /// <summary>True when the ground covers what lies under it.</summary>
    public bool IsSeen => IsPainted && !seen.IsEmpty;

    /// <param name="ending">Ending of the tiles' names after the story has changed the map: see Art.Map.Now.</param>
    public void Show(string map, int columns, int rows, string ending)
    {
        Order = Lowest;
        this.columns = columns;
        tiles = [.. Enumerable.Range(0, columns * rows).Select(tile => Assets.Sprite($"maps/{map}", $"{tile}{ending}"))];
        copies = [.. tiles.Select(static _ => new StillCopy(softEdges: false))];
        nearest = [.. Enumerable.Range(0, tiles.Length)];
        distances = new float[tiles.Length];
    }

    /// <summary>Paints the tiles that were last on the screen. True when all of them are there.</summary>
    public bool Prepare()
    {
        bool isPainted = true;
        for (int tile = 0; tile < tiles.Length; tile++)
        {
            if (tiles[tile] is not { } sprite || !PlaceOf(tile).IntersectsWith(seen)) continue;
            if (sprite.Picture.Image == null) isPainted = false;   // asking for the image has it painted
        }
        return isPainted;
    }

    protected override void Draw(Pen pen)
    {
        if (light != MapSky.OnLand) SetLight(MapSky.OnLand);
        Matrix3x2 ground = MapLand.PixelsOf(Object);
        pen.Place(ground);
        seen = pen.Canvas.LocalClipBounds;
        SKRect soon = SKRect.Inflate(seen, Ahead, Ahead);
        // A picture in its own size is drawn much faster without smoothing.
        bool isOwnSize = pen.Canvas.TotalMatrix is { ScaleX: 1, ScaleY: 1 };
        IsPainted = true;
        SortByDistance();
        foreach (int tile in nearest)
        {
            SKRect place = PlaceOf(tile);
            bool isSeen = place.IntersectsWith(seen);
            if (!isSeen) copies[tile].Forget();
            if (!place.IntersectsWith(soon) || tiles[tile] is not { } sprite) continue;
            SKImage? image = sprite.Picture.Image;   // asking for the image has it painted
            if (!isSeen) continue;
            if (image == null)
            {
                IsPainted = false;
                continue;
            }
            pen.Place(ground);   // the copy before may have moved the canvas
            if (!isOwnSize && StillCopy.IsWorthIt(image, place)) copies[tile].Draw(pen.Canvas, sprite, image, place, paint);
            else pen.Canvas.DrawImage(image, place, isOwnSize ? SKSamplingOptions.Default : Pen.Smooth, paint);
        }
    }

    /// <summary>Multiplies the ground with the colour of the hour.</summary>
    void SetLight(SKColor now)
    {
        light = now;
        paint.ColorFilter?.Dispose();
        paint.ColorFilter = now == SKColors.White ? null : SKColorFilter.CreateBlendMode(now, SKBlendMode.Modulate);
    }

    /// <summary>Where a tile lies, in pixels of the map.</summary>
    SKRect PlaceOf(int tile) => SKRect.Create(tile % columns * Tile, tile / columns * Tile, Tile, Tile);

    /// <summary>Sorts the tiles by their distance from the middle of the screen.</summary>
    void SortByDistance()
    {
        for (int i = 0; i < nearest.Length; i++)
        {
            SKRect place = PlaceOf(nearest[i]);
            float x = place.MidX - seen.MidX, y = place.MidY - seen.MidY;
            distances[i] = x * x + y * y;
        }
        Array.Sort(distances, nearest);
    }

    /// <summary>Frees the tiles at once: two maps need more memory than everything else together.</summary>
    protected override void OnDestroyed()
    {
        paint.Dispose();
        foreach (StillCopy copy in copies) copy.Forget();
        foreach (Sprite? tile in tiles) tile?.Picture.Drop();
    }
}
