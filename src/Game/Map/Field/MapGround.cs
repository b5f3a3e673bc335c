using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws all tiles of the painted ground together, so that no seam is seen. Tiles near the screen are painted ahead, the nearest first.</summary>
public sealed class MapGround : Renderer
{
    const int Lowest = -100000;
    const int Tile = Art.Map.Tile;
    /// <summary>Pixels around the screen in which tiles are painted before they are seen.</summary>
    const float Ahead = 900;

    readonly SKPaint paint = new();
    SKColor light = SKColors.White;
    Sprite?[] tiles = [];
    /// <summary>Copies of the tiles in the size in which the window shows them.</summary>
    StillCopy[] copies = [];
    int[] nearest = [];
    float[] distances = [];
    int columns;
    SKRect seen;

    /// <summary>True when all tiles on the screen were there as the ground was last drawn.</summary>
    public bool IsPainted { get; private set; } = true;
    /// <summary>True when the ground covers what lies under it.</summary>
    public bool IsSeen => IsPainted && !seen.IsEmpty;

    /// <param name="now">Ending of the tiles' names after the story has changed the map: see Art.Map.Now.</param>
    public void Show(string map, int columns, int rows, string now)
    {
        Order = Lowest;
        this.columns = columns;
        tiles = [.. Enumerable.Range(0, columns * rows).Select(tile => Assets.Sprite($"maps/{map}", $"{tile}{now}"))];
        copies = [.. tiles.Select(static _ => new StillCopy(softEdges: false))];
        nearest = [.. Enumerable.Range(0, tiles.Length)];
        distances = new float[tiles.Length];
    }

    /// <summary>Paints the tiles that were last on the screen. True when all of them are there.</summary>
    public bool Prepare()
    {
        bool isThere = true;
        for (int tile = 0; tile < tiles.Length; tile++)
            if (tiles[tile] is { } sprite && Place(tile).IntersectsWith(seen)) isThere &= sprite.Picture.Image != null;
        return isThere;
    }

    protected override void Draw(Pen pen)
    {
        if (light != MapSky.OnLand) Light(MapSky.OnLand);
        Matrix3x2 ground = MapLand.PixelsOf(Object);
        pen.Place(ground);
        seen = pen.Canvas.LocalClipBounds;
        SKRect soon = SKRect.Inflate(seen, Ahead, Ahead);
        // A picture in its own size is drawn much faster without smoothing.
        bool isOwnSize = pen.Canvas.TotalMatrix is { ScaleX: 1, ScaleY: 1 };
        IsPainted = true;
        foreach (int tile in FromMiddle())
        {
            SKRect place = Place(tile);
            bool isSeen = place.IntersectsWith(seen);
            if (!isSeen) copies[tile].Forget();
            if (!place.IntersectsWith(soon) || tiles[tile] is not { } sprite) continue;
            if (sprite.Picture.Image is not { } image) IsPainted &= !isSeen;
            else if (isSeen)
            {
                pen.Place(ground);   // the copy before may have moved the canvas
                if (!isOwnSize && StillCopy.IsWorthIt(image, place)) copies[tile].Draw(pen.Canvas, sprite, image, place, paint);
                else pen.Canvas.DrawImage(image, place, isOwnSize ? SKSamplingOptions.Default : Pen.Smooth, paint);
            }
        }
    }

    /// <summary>Multiplies the ground with the colour of the hour.</summary>
    void Light(SKColor now)
    {
        light = now;
        paint.ColorFilter?.Dispose();
        paint.ColorFilter = now == SKColors.White ? null : SKColorFilter.CreateBlendMode(now, SKBlendMode.Modulate);
    }

    SKRect Place(int tile) => SKRect.Create(tile % columns * Tile, tile / columns * Tile, Tile, Tile);

    int[] FromMiddle()
    {
        for (int i = 0; i < nearest.Length; i++)
        {
            float x = (nearest[i] % columns + .5f) * Tile - seen.MidX, y = (nearest[i] / columns + .5f) * Tile - seen.MidY;
            distances[i] = x * x + y * y;
        }
        Array.Sort(distances, nearest);
        return nearest;
    }

    /// <summary>Frees the tiles at once: two maps need more memory than everything else together.</summary>
    protected override void OnDestroyed()
    {
        paint.Dispose();
        foreach (StillCopy copy in copies) copy.Forget();
        foreach (Sprite? tile in tiles) tile?.Picture.Drop();
    }
}
