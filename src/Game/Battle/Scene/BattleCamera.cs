namespace Qelmarch.Game;

/// <summary>Looks at the fight, and trembles when the ground does.</summary>
public sealed class BattleCamera : Component
{
    /// <summary>Of the interface, for each unit of the fight.</summary>
    public const float Unit = 100;
    const float HalfHeight = 3.75f, Rate = .3f, BeatSeconds = 1 / 30f;
    const int Beats = 5, Depth = 20;

    float beat = Beats, strength = 1;

    public Camera Camera { get; private set; } = null!;

    protected override void OnCreated() => Camera = Object.Add(new Camera { Layers = [BattleGround.Layer], HalfHeight = HalfHeight, Depth = Depth });

    /// <summary>To one side and the other, less each time. During a tremor it begins anew.</summary>
    public void Shake(float strength = 1)
    {
        (beat, this.strength) = (0, strength);
    }

    protected override void OnUpdate()
    {
        if (beat >= Beats || Clock.Scale == 0) return;
        beat += Clock.RealStep / BeatSeconds;
        float left = Math.Max(1 - beat / Beats, 0), way = Rate * strength * left;
        Object.LocalPosition = new((int)beat % 2 == 0 ? way : -way, way * .4f, 0);
    }
}
