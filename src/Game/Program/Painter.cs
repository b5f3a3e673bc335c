using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>Hands the engine what the painter and the synthesiser know by name.</summary>
sealed class Painter : IAssetMaker
{
    public string Version => Catalogue.Version;

    public PictureRecipe? Picture(string bundle, string name)
    {
        if (Catalogue.Picture(Catalogue.Join(bundle, name)) is not { } picture) return null;
        return new(picture.Width, picture.Height, picture.Paint)
        {
            Border = picture.Border,
            Bleed = picture.Bleed,
            Pivot = new(picture.Pivot.X, 1 - picture.Pivot.Y),
            HasOneDensity = picture.HasOneDensity,
        };
    }

    /// <summary>"fxs/fire" is an effect, "models/hero20001/run_you" somebody's movement.</summary>
    public FilmRecipe? Film(string bundle, string name)
    {
        if ((Catalogue.Figure(bundle)?.Clip(name) ?? Catalogue.Effect(name)) is not { } animation) return null;
        return new(animation.Seconds, animation.Loops, density =>
        {
            Sheet sheet = animation.Paint(density);
            return (sheet.Picture, [.. sheet.Frames.Select(frame => new Moment(frame.Area, frame.Offset))]);
        });
    }

    public Func<Samples>? Sound(string bundle, string name)
    {
        if (Catalogue.Sound(name) is not { } record) return null;
        return () => new(record().Samples, Recording.Rate);
    }
}
