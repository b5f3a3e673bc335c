/*
 * Turns shares of health and shield into moving bars over a fighter. Begin must come first, as it
 * picks the bar that ShowLife and Follow use. ShowLife and ShowShield start tweens only when a
 * share changes, while Follow moves the whole and makes it throb when health is low.
 */
using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Bar over a fighter with the health, what was just lost of it, and the shield.</summary>
public sealed class UIBloodBarView : BaseUIView
{
    const float FillSeconds = .2f, LostDelay = .25f, LostSeconds = .35f;
    /// <summary>Share of health below which the bar throbs.</summary>
    const float Weak = .25f;
    const float ThrobSeconds = .5f;

    [Bind] public readonly SceneObject ImageHP = null!, ImageShield = null!;
    [Bind]
    public readonly Image ImageLost = null!, ImageSliderHP = null!, ImageSliderHPRed = null!, ImageWeak = null!, ImageSliderShield = null!,
        ImageSkillIcon = null!, ImageWard = null!;

    /// <summary>
    /// Whichever of the two health bars Begin chose; null until then.
    /// </summary>
    Image life = null!;
    /// <summary>
    /// Where the bars are heading, not what they show in mid-tween.
    /// </summary>
    float shownLife, shownShield;

    /// <param name="icon">Icon of the ultimate; null when the fighter has none.</param>
    public void Begin(bool isEnemy, float share, Sprite? icon)
    {
        life = isEnemy ? ImageSliderHPRed : ImageSliderHP;
        ImageSliderHP.Object.Active = !isEnemy;
        ImageSliderHPRed.Object.Active = isEnemy;
        ImageHP.Active = true;
        ImageShield.Active = ImageSkillIcon.Object.Active = ImageWard.Object.Active = false;
        ImageSkillIcon.Sprite = icon;
        (life.Fill, ImageLost.Fill, shownLife) = (share, share, share);
        (ImageSliderShield.Fill, shownShield) = (0, 0);
    }

    public void ShowLife(float share)
    {
        // An unchanged share must not start the tweens again.
        if (share == shownLife) return;
        bool isLess = share < shownLife;
        shownLife = share;
        ImageHP.Active = true;
        life.Object.Tween.FillTo(share, FillSeconds);
        // Healing lifts the lost part at once. After a blow from .8 to .5 it waits .25 s, then
        // shrinks for .35 s. Only then is an empty bar hidden, unless health has risen meanwhile.
        if (!isLess) ImageLost.Fill = share;
        else ImageLost.Object.Tween.FillTo(share, LostSeconds).After(LostDelay).Then(() => { if (shownLife <= 0) ImageHP.Active = false; });
    }

    public void ShowShield(float share)
    {
        if (share == shownShield) return;
        shownShield = share;
        ImageShield.Active = true;
        // Asks again at the end, since a new shield may have come while the old one ran out.
        ImageSliderShield.Object.Tween.FillTo(share, FillSeconds).Then(() => { if (shownShield <= 0) ImageShield.Active = false; });
    }

    public void ShowSkillIcon(bool show) => ImageSkillIcon.Object.Active = show && ImageSkillIcon.Sprite != null;

    /// <summary>Shows the icon of the team skill that the fighter has cast; null hides it.</summary>
    public void ShowWard(Sprite? sign) => (ImageWard.Sprite, ImageWard.Object.Active) = (sign, sign != null);

    public void Follow(Vector2 at)
    {
        RectPlace rect = Object.Rect!;
        // Moves shorter than about .22 units are skipped.
        if (Vector2.DistanceSquared(rect.AnchoredPosition, at) > .05f) rect.AnchoredPosition = at;
        ImageWeak.Object.Active = shownLife is > 0 and < Weak;
        if (!ImageWeak.Object.Active) return;
        // Takes the fill in mid-tween, so that both edges stay together.
        ImageWeak.Fill = life.Fill;
        // Alpha swings between 1 and 255, once every half second.
        ImageWeak.Colour = ImageWeak.Colour.WithAlpha((byte)(128 + 127 * Math.Sin(Clock.SinceStart / ThrobSeconds * Math.Tau)));
    }
}
