using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// Whoever uses his ultimate stands before the fight for a moment.
public sealed partial class BattleHud
{
    /// <summary>Degrees by which the band rises, and where on it he and the name are, as parts of the screen from its middle.</summary>
    const float SplashSlant = 6, SplashFace = .25f, SplashName = .19f;

    /// <summary>The name of what no longer holds.</summary>
    static readonly SKColor Undone = new(0x9A, 0x92, 0x8C);

    /// <summary>So long nobody has seen yet that somebody has come between.</summary>
    const double Unnoticed = .35;

    double introduced;

    /// <summary>He himself, with the face that goes with it, and what he appears on.</summary>
    static (Sprite? Face, Sprite? Band) SplashOf(SkillInstance skill)
    {
        if (CNetSys.GetItemData(skill.role.resId) is not { halfBody_icon: { Length: > 0 } who }) return default;
        string mood = skill.skillEffect == EffectEnum.E_Hurt ? nameof(Art.Mood.Angry) : nameof(Art.Mood.Happy);
        return (Assets.Sprite($"{who}/near/{mood}{(skill.role.IsEnemy ? "/left" : "")}"), Assets.Sprite($"{who}/band"));
    }

    /// <summary>He waits for his turn: until then he is painted.</summary>
    public static void ExpectSplash(SkillInstance skill)
    {
        (Sprite? face, Sprite? band) = SplashOf(skill);
        face?.Picture.Want();
        band?.Picture.Want();
    }

    /// <summary>Whoever does it comes in from his side, looks at everybody, and goes. Nothing else is to be seen or touched until then.</summary>
    public void ShowSplash(SkillInstance skill, float seconds) => Appear(skill, skill.row.skill_name, seconds);

    /// <summary>The same, but what he brings is the name of what he has put an end to, and a stamp comes down on it.</summary>
    /// <param name="known">What he is known by.</param>
    public void ShowUndone(SkillInstance ward, SkillInstance known, float seconds)
    {
        const float Lifted = .32f, Falls = .1f, High = 3.5f, Thud = 1.15f;
        if (!Appear(known, ward.role.IsDead ? "人倒招散" : ward.row.skill_name, seconds)) return;   // else nobody knows what has ended it
        SceneObject stamp = view.splashStamp;
        view.anchorSplash.Tween.Run(seconds * Lifted, static _ => { }).Then(() =>
        {
            (stamp.Active, stamp.LocalScale) = (true, new(High, High, 1));
            stamp.Tween.ScaleTo(new Vector3(1), Falls).With(Ease.InQuad).Then(() =>
            {
                view.splashDesc.Colour = Undone;
                view.splashDesc.Object.LocalScale = new(Thud, Thud, 1);
                view.splashDesc.Object.Tween.ScaleTo(new Vector3(1), Falls);
                AudioManager.Instance.PlaySound(Sounds.Hammered);
            });
        });
    }

    bool Appear(SkillInstance skill, string words, float seconds)
    {
        const float In = .14f, Out = .12f, Far = 1000;
        (view.splashIcon.Sprite, view.splashBand.Sprite) = SplashOf(skill);
        if (view.splashIcon.Sprite == null) return false;
        (SceneObject band, SceneObject icon, SceneObject name) = (view.splashBand.Object, view.splashIcon.Object, view.splashDesc.Object);
        view.anchorSplash.StopTweens(withBelow: true);
        (view.anchorSplash.Active, introduced) = (true, Clock.SinceStart);
        (view.splashDesc.Text, view.splashDesc.Colour, view.splashStamp.Active) = (words, SKColors.White, false);

        float side = skill.role.IsEnemy ? 1 : -1;
        view.splashView.LocalAngle = -side * SplashSlant;
        (band.LocalScale, name.LocalScale) = (new(-side, 0, 1), Vector3.One);   // a tap may have ended the last one while a stamp came down
        band.Tween.ScaleTo(new Vector3(-side, 1, 1), In).With(Ease.OutBack).Then(() =>
            band.Tween.ScaleTo(new Vector3(-side, 0, 1), Out).After(seconds - In - Out).Then(() => EndSplash()));
        Cross(icon, side * Screen.Size.X * SplashFace);
        Cross(name, -side * Screen.Size.X * SplashName);
        (view.Around.Alpha, view.Around.BlocksTaps) = (0, false);
        view.splashMask.Colour = view.splashMask.Colour.WithAlpha(0);
        view.splashMask.Object.Tween.FadeTo(.6f, In).Then(() => view.splashMask.Object.Tween.FadeTo(0, Out).After(seconds - In - Out));

        void Cross(SceneObject thing, float to)
        {
            RectPlace rect = thing.Rect!;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = to + Math.Sign(to) * Far };
            Vector2 there = rect.AnchoredPosition with { X = to };
            thing.Tween.SlideTo(there, In).With(Ease.OutQuad).Then(() =>
                thing.Tween.SlideTo(there - new Vector2(Math.Sign(to) * 30, 0), seconds - In - Out).Then(() =>
                    thing.Tween.SlideTo(there with { X = to + Math.Sign(to) * Far }, Out).With(Ease.InQuad)));
        }
        return true;
    }

    /// <summary>Somebody stands before the fight.</summary>
    public bool IsIntroducing => view.anchorSplash.Active;

    bool EndSplash()
    {
        if (!IsIntroducing) return false;
        view.anchorSplash.StopTweens(withBelow: true);
        view.anchorSplash.Active = false;
        (view.Around.Alpha, view.Around.BlocksTaps) = (1, true);
        return true;
    }

    /// <summary>Whoever taps now doesn't mean him: he has only just come between.</summary>
    public bool IsUnnoticed => Clock.SinceStart - introduced < Unnoticed;

    /// <summary>A finger that was on one of ours before somebody appeared means him, though there is nothing left to be hit when it lifts.</summary>
    void HearThrough()
    {
        if (Input.Released(0) && IsIntroducing) heads.Values.FirstOrDefault(static head => head.IsTouched)?.heroUIRoot.Clicked?.Invoke();
    }

    /// <summary>Has seen enough of him; or was about to tap one of ours when he came.</summary>
    /// <returns>It was one of ours.</returns>
    public bool TapSplash()
    {
        EndSplash();
        Vector2 at = Camera.Interface!.ToWorld(Input.Pointer);
        if (heads.Values.FirstOrDefault(head => head.IsAt(at)) is not { } meant || !IsUnnoticed && !meant.CanUse) return false;
        meant.heroUIRoot.Clicked?.Invoke();
        return true;
    }
}
