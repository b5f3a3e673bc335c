namespace Qelmarch.Game;

// The fighter's own time, which stops while a chase is on its way.
public sealed partial class RoleBase
{
    public double Time { get; private set; }
    /// <summary>0 while the fighter is frozen, else 1. The figure moves at this speed.</summary>
    public float TimeScale { get; private set; } = 1;
    /// <summary>Name of the movement that is played.</summary>
    public string Clip { get; private set; } = SkillManager.Idle;

    public float Step => BattleSys.Step * TimeScale;

    public void SetFrozen(bool frozen) => TimeScale = frozen ? 0 : 1;

    /// <summary>Plays a movement. Fallen fighters stay down unless `force` is set.</summary>
    /// <param name="replay">True to begin again when the movement is already played.</param>
    public void Play(string clip, bool replay = false, bool force = false)
    {
        if (IsDead && !force) (clip, replay) = (SkillManager.Dead, false);
        if (clip == Clip && !replay) return;
        Clip = clip;
        battle.scene.PlayClip(this, clip);
    }

    /// <summary>Puts the fighter back to the station, idle.</summary>
    public void ResetToStand()
    {
        Position = StandPosition;
        Play(SkillManager.Idle);
        state.Stand();
        TimeScale = 1;
        SortingOrder = StandingOrder;
    }

    public void Update()
    {
        Time += Step;
        state.Update();
        attack.Update();
        UpdateRevival();
    }
}
