using System.Numerics;

namespace Qelmarch.Game;

// The large portrait of a fighter with the name of the skill.
public sealed partial class BattleHud
{
    /// <summary>Degrees by which the band behind the portrait rises.</summary>
    const float SplashSlant = 6;
    /// <summary>Distance of the portrait from the middle of the screen, as a share of its width.</summary>
    const float SplashFace = .25f;
    /// <summary>Distance of the skill's name from the middle of the screen, as a share of its width.</summary>
    const float SplashName = .19f;

    /// <summary>True while a portrait is shown.</summary>
    public bool IsIntroducing => view.anchorSplash.Active;

    static (Sprite? Face, Sprite? Band) SplashOf(SkillInstance skill)
    {
        if (CNetSys.GetItemData(skill.role.resId) is not { halfBody_icon: { Length: > 0 } path }) return default;
        string mood = skill.skillEffect == EffectEnum.E_Hurt ? nameof(Art.Mood.Angry) : nameof(Art.Mood.Happy);
        string direction = skill.role.IsEnemy ? "/left" : "";
        return (Assets.Sprite($"{path}/near/{mood}{direction}"), Assets.Sprite($"{path}/band"));
    }

    /// <summary>Has the portrait painted before it is needed.</summary>
    public static void ExpectSplash(SkillInstance skill)
    {
        (Sprite? face, Sprite? band) = SplashOf(skill);
        face?.Picture.Want();
        band?.Picture.Want();
    }

    /// <summary>Slides the caster's portrait in from its side, and out again.</summary>
    /// <param name="seconds">Real seconds until it is gone.</param>
    public void ShowSplash(SkillInstance skill, float seconds)
    {
        const float InSeconds = .14f, OutSeconds = .12f;
        const float Far = 1000;   // interface units from which portrait and name slide in
        float restSeconds = seconds - InSeconds - OutSeconds;
        (view.splashIcon.Sprite, view.splashBand.Sprite) = SplashOf(skill);
        if (view.splashIcon.Sprite == null) return;
        SceneObject band = view.splashBand.Object;
        view.anchorSplash.StopTweens(withBelow: true);
        view.anchorSplash.Active = true;
        view.splashDesc.Text = skill.row.skill_name;

        float side = skill.role.IsEnemy ? 1 : -1;
        view.splashView.LocalAngle = -side * SplashSlant;
        band.LocalScale = new(-side, 0, 1);
        band.Tween.ScaleTo(new Vector3(-side, 1, 1), InSeconds).With(Ease.OutBack).Then(() =>
            band.Tween.ScaleTo(new Vector3(-side, 0, 1), OutSeconds).After(restSeconds).Then(EndSplash));
        Cross(view.splashIcon.Object, side * Screen.Size.X * SplashFace);
        Cross(view.splashDesc.Object, -side * Screen.Size.X * SplashName);
        view.splashMask.Colour = view.splashMask.Colour.WithAlpha(0);
        view.splashMask.Object.Tween.FadeTo(.6f, InSeconds).Then(() => view.splashMask.Object.Tween.FadeTo(0, OutSeconds).After(restSeconds));

        void Cross(SceneObject thing, float to)
        {
            RectPlace rect = thing.Rect!;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = to + Math.Sign(to) * Far };
            Vector2 there = rect.AnchoredPosition with { X = to };
            thing.Tween.SlideTo(there, InSeconds).With(Ease.OutQuad).Then(() =>
                thing.Tween.SlideTo(there - new Vector2(Math.Sign(to) * 30, 0), restSeconds).Then(() =>
                    thing.Tween.SlideTo(there with { X = to + Math.Sign(to) * Far }, OutSeconds).With(Ease.InQuad)));
        }
    }

    public void EndSplash()
    {
        view.anchorSplash.StopTweens(withBelow: true);
        view.anchorSplash.Active = false;
    }
}
