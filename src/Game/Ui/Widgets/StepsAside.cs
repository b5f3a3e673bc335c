using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Fades away while people talk or, at the end of the story, eat, and comes back afterwards: the picture is theirs.</summary>
public sealed class StepsAside : Component
{
    const float Seconds = .25f;

    /// <summary>And while the name of a place just entered is written across the land.</summary>
    [Setting] public bool ForPlaces;

    /// <summary>And while whoever is to be met stands behind it: he can be tapped then.</summary>
    [Setting] public bool ForGoal;

    Group group = null!;

    protected override void OnCreated() => group = Object.GetOrAdd<Group>();

    protected override void OnUpdate()
    {
        bool isAside = CGameRoot.SystemIsOn(SystemEnum.Story)
            || ForPlaces && GameStationSys.Instance.ShowsPlace || ForGoal && HidesGoal();
        group.BlocksTaps = !isAside;
        group.Alpha = Math.Clamp(group.Alpha + (isAside ? -Clock.Step : Clock.Step) / Seconds, 0, 1);
    }

    bool HidesGoal()
    {
        const float Step = .5f, Tall = 1.5f;
        if (TaskSigns.Goal is not { HadPlant: true } goal || CameraFollow.theCamera is not { } eye) return false;
        for (float height = 0; height <= Tall; height += Step)
        {
            Vector2 seen = Camera.Interface!.ToWorld(eye.ToScreen(goal.Position + new Vector2(0, height)));
            for (int i = 0; i < Object.Children.Count; i++) if (Object.Children[i] is { Active: true, Rect: { } strip } && strip.Contains(seen)) return true;
        }
        return false;
    }
}
