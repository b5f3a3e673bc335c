using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// The painted ground: all tiles in one go, because their edges must meet without a seam. Those that come next are painted before anybody
/// sees them, the nearest first.
/// </summary>
public sealed class MapGround : Renderer
{
    /// <summary>Below everything that stands on it.</summary>
    const int Lowest = -100000;
    const int Tile = Art.Map.Tile;
    /// <summary>Painted ahead so far around the screen, in pixels of the map. At a run that is more than a second.</summary>
    const float Ahead = 900;

    readonly SKPaint paint = new();
    SKColor light = SKColors.White;
    Sprite?[] tiles = [];
    /// <summary>As large as the window shows them.</summary>
    StillCopy[] copies = [];
    int[] nearest = [];
    float[] distances = [];
    int columns;
    SKRect seen;

    /// <summary>Everything on the screen was there when it was last drawn. Who draws nothing waits for nothing.</summary>
    public bool IsPainted { get; private set; } = true;
    /// <summary>Hides whatever lies under it.</summary>
    public bool IsSeen => IsPainted && !seen.IsEmpty;

    /// <param name="now">The story changes some lands: see Art.Map.Now.</param>
    public void Show(string map, int columns, int rows, string now)
    {
        Order = Lowest;
        this.columns = columns;
        tiles = [.. Enumerable.Range(0, columns * rows).Select(tile => Assets.Sprite($"maps/{map}", $"{tile}{now}"))];
        copies = [.. tiles.Select(static _ => new StillCopy(softEdges: false))];
        nearest = [.. Enumerable.Range(0, tiles.Length)];
        distances = new float[tiles.Length];
    }

    /// <summary>Has painted what was on the screen when it was last drawn. True: all of it is there.</summary>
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
        // At its own size a picture is copied as it is, in a fraction of the time.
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
                pen.Place(ground);   // the tile before may have been copied
                if (!isOwnSize && StillCopy.IsWorthIt(image, place)) copies[tile].Draw(pen.Canvas, sprite, image, place, paint);
                else pen.Canvas.DrawImage(image, place, isOwnSize ? SKSamplingOptions.Default : Pen.Smooth, paint);
            }
        }
    }

    /// <summary>Black stays black, and white takes the colour of the hour.</summary>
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

    /// <summary>The next map needs the room: both together are more than all else that the game keeps.</summary>
    protected override void OnDestroyed()
    {
        paint.Dispose();
        foreach (StillCopy copy in copies) copy.Forget();
        foreach (Sprite? tile in tiles) tile?.Picture.Drop();
    }
}
