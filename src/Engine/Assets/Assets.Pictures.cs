using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>What is known of a picture before anybody has painted it. Borders are left, top, right, bottom.</summary>
public sealed record PictureRecipe(float Width, float Height, Func<float, SKBitmap> Paint)
{
    public Vector2 Pivot { get; init; } = new(.5f);
    public SKRect Border { get; init; }
    /// <summary>Room for shadow and glow around the box that the picture stands for.</summary>
    public float Bleed { get; init; }
    /// <summary>Painted once for every size of window.</summary>
    public bool HasOneDensity { get; init; }
}

/// <summary>Makes pictures, movements and sounds from what their names say. Any thread may ask.</summary>
public interface IAssetMaker
{
    /// <summary>Changes whenever the same name could give something else.</summary>
    string Version { get; }
    PictureRecipe? Picture(string bundle, string name);
    FilmRecipe? Film(string bundle, string name);
    /// <summary>Makes the sound, on another thread.</summary>
    Func<Samples>? Sound(string bundle, string name) => null;
}

public static partial class Assets
{
    static readonly Dictionary<string, Sprite?> Sprites = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, IClip?> Films = new(StringComparer.OrdinalIgnoreCase);

    public static Sprite? Sprite(string path) => Sprites.TryGetValue(path, out Sprite? known) ? known : Find(path);
    public static Sprite? Sprite(string bundle, string name) => Sprite($"{bundle}/{name}");

    /// <summary>A movement or an effect. It has its length at once and draws nothing until it has been painted.</summary>
    public static IClip? Clip(string path)
    {
        if (Films.TryGetValue(path, out IClip? known)) return known;
        (string bundle, string name) = Split(path);
        return Films[path] = Maker?.Film(bundle, name) is { } recipe ? new Film(bundle, name, recipe) : null;
    }

    static Sprite? Find(string path)
    {
        (string bundle, string name) = Split(path);
        if (Maker?.Picture(bundle, name) is not { } recipe) return Sprites[path] = Missing<Sprite>("picture", path);
        var painted = new PaintedPicture(bundle, name, recipe);
        return Sprites[path] = new(new Picture(recipe.Width, recipe.Height, painted), name)
        {
            Pivot = recipe.Pivot,
            Border = recipe.Border,
            Bleed = recipe.Bleed,
        };
    }
}

/// <summary>The pixels of a picture.</summary>
sealed class PaintedPicture(string bundle, string name, PictureRecipe recipe) : Supply(bundle, name)
{
    public SKImage? Image { get; private set; }

    protected override bool FollowsDensity => !recipe.HasOneDensity;

    protected override (int Bytes, Action Deliver) Make(float density)
    {
        Painting painting = PictureStore.Get($"{Bundle}/{Name}@{density}", () => new(recipe.Paint(density), []));
        return (painting.Bytes, () => { Release(); Image = painting.Upload(); });
    }

    protected override void Release()
    {
        Image?.Dispose();
        Image = null;
    }
}
