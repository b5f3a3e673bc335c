using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>The sound of the role's steps on its ground. Steps get softer the longer the ground stays the same.</summary>
public sealed class Footsteps : Component
{
    /// <summary>Seconds from one step to the next, as in the picture.</summary>
    const float StepSeconds = .32f;
    /// <summary>Seconds until the first step.</summary>
    const float FirstStepSeconds = .16f;
    /// <summary>Number of step sounds for each kind of ground.</summary>
    const int SoundsPerGround = 3;
    /// <summary>Volume of the first step on a ground, from 0 to 1.</summary>
    const float FirstVolume = .62f;
    /// <summary>Share of its volume that a step keeps on the longest walk.</summary>
    const float LeastShare = .3f;
    /// <summary>Steps after which about a third is left of what can fade.</summary>
    const float StepsToFade = 26;
    /// <summary>Steps that each second of standing still takes back.</summary>
    const float StepsBackPerSecond = 6;

    MapAgent agent = null!;
    /// <summary>One for each foot: a step may still be heard when the next one comes.</summary>
    readonly SoundSource[] feet = new SoundSource[2];
    readonly Random random = new(1);
    Footing ground;
    /// <summary>Seconds until the next step.</summary>
    float next = FirstStepSeconds;
    /// <summary>Steps on this ground, by which the sound has faded.</summary>
    float stepsHere;
    /// <summary>Number of all steps. The feet take turns.</summary>
    int count;
    /// <summary>Number of the last step's sound, from 0.</summary>
    int lastSound;

    protected override void OnCreated()
    {
        agent = Get<MapAgent>()!;
        for (int i = 0; i < feet.Length; i++) feet[i] = Object.Add(new SoundSource { PlayWhenOn = false });
    }

    protected override void OnUpdate()
    {
        if (!agent.IsWalking)
        {
            next = FirstStepSeconds;
            stepsHere = Math.Max(0, stepsHere - StepsBackPerSecond * Clock.Step);
            return;
        }
        next -= Clock.Step;
        if (next > 0) return;
        next += StepSeconds;
        Step();
    }

    void Step()
    {
        if (MapSceneSys.Instance.gridMapMgr?.GroundAt(agent.Position) is { } now && now != ground)
        {
            ground = now;
            stepsHere /= 2;
        }
        lastSound = (lastSound + random.Next(1, SoundsPerGround)) % SoundsPerGround;   // never the same sound twice
        SoundSource foot = feet[count % feet.Length];
        foot.Clip = AudioManager.Clip(Sounds.StepsOn(ground) + (uint)lastSound);
        float faded = float.Lerp(LeastShare, 1, MathF.Exp(-stepsHere / StepsToFade));
        float ofFoot = count % 2 == 0 ? 1 : .88f;   // one foot treads more softly
        foot.Volume = FirstVolume * faded * Between(.78f, 1) * ofFoot;
        foot.Pitch = Between(.92f, 1.09f);
        foot.Play();
        stepsHere++;
        count++;
    }

    float Between(float low, float high) => float.Lerp(low, high, random.NextSingle());
}
