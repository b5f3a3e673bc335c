using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>
/// The steps of the role, as the ground under him sounds: soft, none like the one before, and softer the longer nothing changes. Whoever
/// walks for an hour shouldn't hear it.
/// </summary>
public sealed class Footsteps : Component
{
    /// <summary>As long as a foot takes in the picture; the first comes down half way.</summary>
    const float Stride = .32f, First = .16f;
    const int Kinds = 3;
    const float Loud = .62f, Least = .3f;
    /// <summary>So many steps until one has got used to a ground; standing still, that goes as fast as so many steps a second.</summary>
    const float Habit = 26, Forgets = 6;

    MapAgent agent = null!;
    /// <summary>One for each foot: a step may still sound when the next one comes.</summary>
    readonly SoundSource[] feet = new SoundSource[2];
    readonly Random random = new(1);
    Footing ground;
    float next = First, used;
    int count, latest;

    protected override void OnCreated()
    {
        agent = Get<MapAgent>()!;
        for (int i = 0; i < feet.Length; i++) feet[i] = Object.Add(new SoundSource { PlayWhenOn = false });
    }

    protected override void OnUpdate()
    {
        if (!agent.IsWalking)
        {
            (next, used) = (First, Math.Max(0, used - Forgets * Clock.Step));
            return;
        }
        next -= Clock.Step;
        if (next > 0) return;
        next += Stride;
        Step();
    }

    void Step()
    {
        if (MapSceneSys.Instance.gridMapMgr?.GroundAt(agent.Position) is { } now && now != ground) (ground, used) = (now, used / 2);
        latest = (latest + random.Next(1, Kinds)) % Kinds;
        SoundSource foot = feet[count++ % feet.Length];
        foot.Clip = AudioManager.Clip(Sounds.StepsOn(ground) + (uint)latest);
        foot.Volume = Loud * float.Lerp(Least, 1, MathF.Exp(-used++ / Habit)) * Between(.78f, 1) * (count % 2 == 0 ? .88f : 1);
        foot.Pitch = Between(.92f, 1.09f);
        foot.Play();
    }

    float Between(float low, float high) => float.Lerp(low, high, random.NextSingle());
}
