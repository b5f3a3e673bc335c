namespace Qelmarch.Game;

/// <summary>Fades its page out while people talk.</summary>
public sealed class StepsAside : Component
{
    const float FadeSeconds = .25f;

    Group group = null!;

    protected override void OnCreated() => group = Object.GetOrAdd<Group>();

    protected override void OnUpdate()
    {
        bool isAside = CGameRoot.SystemIsOn(SystemEnum.Story);
        group.BlocksTaps = !isAside;
        group.Alpha = Math.Clamp(group.Alpha + (isAside ? -Clock.Step : Clock.Step) / FadeSeconds, 0, 1);
    }
}
