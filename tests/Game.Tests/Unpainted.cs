using SkiaSharp;

namespace Qelmarch.Game.Tests;

/// <summary>Everything has the size and the length that players see, but is never painted, which saves seconds.</summary>
sealed class Unpainted(IAssetMaker real) : IAssetMaker
{
    public string Version => real.Version;
    public PictureRecipe? Picture(string bundle, string name) =>
        real.Picture(bundle, name) is { } picture ? picture with { Paint = static _ => Blank() } : null;
    public FilmRecipe? Film(string bundle, string name) => real.Film(bundle, name) is { } film ? film with { Paint = static _ => (Blank(), []) } : null;
    public Func<Samples>? Sound(string bundle, string name) => real.Sound(bundle, name);
    public Func<bool, SoundStream>? Tune(string bundle, string name) => real.Tune(bundle, name);

    static SKBitmap Blank() => new(1, 1);
}
