using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>The sound of the role's steps on its ground. Steps get softer the longer the ground stays the same.</summary>
public sealed class Footsteps : Component
{
    /// <summary>Seconds from one step to the next, as in the picture.</summary>
    const float StepSeconds = .32f;
    /// <summary>Seconds until the first step.</summary>
    const float FirstStepSeconds = .16f;
    const int Kinds = 3;
    const float Loud = .62f, Least = .3f;
    /// <summary>Steps after which the sound is about a third as loud.</summary>
    const float StepsToFade = 26;
    /// <summary>Steps that each second of standing still takes back.</summary>
    const float StepsBackPerSecond = 6;

    MapAgent agent = null!;
    /// <summary>One for each foot: a step may still be heard when the next one comes.</summary>
    readonly SoundSource[] feet = new SoundSource[2];
    readonly Random random = new(1);
    Footing ground;
    float next = FirstStepSeconds, used;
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
            (next, used) = (FirstStepSeconds, Math.Max(0, used - StepsBackPerSecond * Clock.Step));
            return;
        }
        next -= Clock.Step;
        if (next > 0) return;
        next += StepSeconds;
        Step();
    }

    void Step()
    {
        if (MapSceneSys.Instance.gridMapMgr?.GroundAt(agent.Position) is { } now && now != ground) (ground, used) = (now, used / 2);
        latest = (latest + random.Next(1, Kinds)) % Kinds;
        SoundSource foot = feet[count++ % feet.Length];
        foot.Clip = AudioManager.Clip(Sounds.StepsOn(ground) + (uint)latest);
        foot.Volume = Loud * float.Lerp(Least, 1, MathF.Exp(-used++ / StepsToFade)) * Between(.78f, 1) * (count % 2 == 0 ? .88f : 1);
        foot.Pitch = Between(.92f, 1.09f);
        foot.Play();
    }

    float Between(float low, float high) => float.Lerp(low, high, random.NextSingle());
}
