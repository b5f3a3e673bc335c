using System.Numerics;

namespace Qelmarch.Game;

// The last chief comes as the evening does: first it is dark, and then there is somebody in it.
public sealed partial class BattleScene
{
    /// <summary>Who it is, and what he does with his mouth.</summary>
    [Ref(typeof(ResHeroInfo))] const uint Evening = 22136;
    const string Roar = "attack1";
    /// <summary>Real seconds until there is anything to be seen, and until the others are there again.</summary>
    const float Blind = .7f, Alone = 2.9f;
    /// <summary>How dark it is around him, and how the ground takes his voice.</summary>
    const float Around = .93f, Trembling = .16f, Beat = 75;

    BattleFigure? evening;
    double began;

    /// <summary>Nobody strikes before everybody has seen whom he is up against.</summary>
    public bool IsOpening => evening != null && Clock.SinceStart < began + Alone;

    /// <summary>Before the first round.</summary>
    public void Open()
    {
        evening = figures.Find(static figure => figure.Role.resId == Evening);
        if (evening == null) return;
        (began, ground.IsEvening) = (Clock.SinceStart, true);
        sounds.Play(Sounds.EveningComes);
        Hud?.Veil(Alone, isOver: false);
    }

    /// <returns>How dark it is meanwhile.</returns>
    float Come()
    {
        float since = (float)(Clock.SinceStart - began), left = 1 - since / Alone;
        if (since < Blind) return 1;
        if (!evening!.StandsOut) evening.Play(Roar);
        if (Input.Pressed(0) || since + Clock.RealStep >= Alone)   // whoever taps has seen enough of him
        {
            began -= Alone;
            evening.StandsOut = false;
            evening.Play(SkillManager.Idle);
            return 0;
        }
        evening.StandsOut = true;
        Eye.Stare(evening.Point(E_RolePos.E_Body) + new Vector2(MathF.Sin(since * Beat), MathF.Cos(since * Beat * .8f)) * Trembling * left);
        return Around;
    }
}
