using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>The steps of the role, as the ground under him sounds.</summary>
public sealed class Footsteps : Component
{
    MapAgent agent = null!;
    SoundSource steps = null!;
    Footing ground;

    protected override void OnCreated()
    {
        agent = Get<MapAgent>()!;
        steps = Object.Add(new SoundSource { Loop = true, Enabled = false });
        steps.Clip = AudioManager.Clip(Sounds.StepsOn(ground));
    }

    protected override void OnUpdate()
    {
        if (agent.IsWalking && MapSceneSys.Instance.gridMapMgr?.GroundAt(agent.Position) is { } now && now != ground)
        {
            ground = now;
            steps.Clip = AudioManager.Clip(Sounds.StepsOn(ground));
            if (steps.Enabled) steps.Play();
        }
        if (steps.Enabled != agent.IsWalking) steps.Enabled = agent.IsWalking;
    }
}
