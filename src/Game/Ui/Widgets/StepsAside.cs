namespace Qelmarch.Game;

/// <summary>Fades away while people talk, fall silent or, at the end of the story, eat, and comes back afterwards: the picture is theirs.</summary>
public sealed class StepsAside : Component
{
    const float Seconds = .25f;

    /// <summary>And while the name of a place just entered is written across the land.</summary>
    [Setting] public bool ForPlaces;

    Group group = null!;

    protected override void OnCreated() => group = Object.GetOrAdd<Group>();

    protected override void OnUpdate()
    {
        bool isAside = CGameRoot.SystemIsOn(SystemEnum.Story) || CGameRoot.SystemIsOn(SystemEnum.Silence) || CGameRoot.SystemIsOn(SystemEnum.Feast)
            || ForPlaces && GameStationSys.Instance.ShowsPlace;
        group.Alpha = Math.Clamp(group.Alpha + (isAside ? -Clock.Step : Clock.Step) / Seconds, 0, 1);
    }
}
