using SkiaSharp;

namespace Qelmarch.Game;

public enum starEnum { Hero, Equip }

/// <summary>A row of stars. When there are more than fit, better stars replace those from the left.</summary>
public sealed class StarLayoutHelper : Component
{
    static readonly string[] HeroStars = ["uis/uiatlas/xing", "uis/uiatlas/xing3", "uis/uiatlas5/xing4"];
    static readonly string[] EquipStars = ["uis/uiatlas/xing1", "uis/uiatlas/xing2", "uis/uiatlas5/xing5"];

    static readonly SKColor Unlit = new(0x78, 0x70, 0x6C);

    Image[]? stars;
    /// <summary>The star that the last rise has brought; null when there is none.</summary>
    SceneObject? newest;

    [Setting] public starEnum Kind;

    /// <param name="max">How many stars fit into the row.</param>
    public void BindDataSource(int count, int max, bool gray = false)
    {
        stars ??= [.. Object.Children.Select(child => child.Get<Image>()).OfType<Image>()];
        string[] sprites = Kind == starEnum.Hero ? HeroStars : EquipStars;
        // Up to `max` stars are all of the first kind. Each one more turns a star into the second kind, then into the third.
        int tier = count > 2 * max ? 1 : 0;
        int better = count - (tier + 1) * max;
        for (int i = 0; i < stars.Length; i++)
        {
            stars[i].Object.Active = i < count;
            if (i >= count) continue;
            stars[i].Sprite = Assets.Sprite(sprites[i < better ? tier + 1 : tier]);
            stars[i].Colour = gray ? Unlit : SKColors.White;
        }
        int last = count > 0 && max > 0 ? (count - 1) % max : stars.Length;
        newest = last < stars.Length ? stars[last].Object : null;
    }

    /// <summary>Lets the newest star fall into its place.</summary>
    public void Stamp()
    {
        const float Large = 8, Seconds = .4f;
        if (newest is not { } star) return;
        star.StopTweens();
        star.LocalScale = new(Large);
        Group light = star.GetOrAdd<Group>();
        light.Alpha = 0;
        star.Tween.FadeTo(1, Seconds / 2);
        star.Tween.ScaleTo(1, Seconds).With(Ease.InCubic).Then(() => UICommonSys.Sparkle(star, default, new(-26, 8), new(26, 8)));
    }
}
