namespace Qelmarch.Game;

// His own time, which stands still while somebody chases him.
public sealed partial class RoleBase
{
    public double Time { get; private set; }
    /// <summary>0 while he is frozen. His figure moves at this speed too.</summary>
    public float TimeScale { get; private set; } = 1;
    /// <summary>What the clip in play is called.</summary>
    public string Clip { get; private set; } = SkillManager.Idle;

    public float Step => BattleSys.Step * TimeScale;

    public void SetFrozen(bool frozen) => TimeScale = frozen ? 0 : 1;

    /// <summary>The dead stay down, unless they are raised.</summary>
    /// <param name="replay">From its beginning, even if it is in play.</param>
    public void Play(string clip, bool replay = false, bool force = false)
    {
        if (IsDead && !force) (clip, replay) = (SkillManager.Dead, false);
        if (clip == Clip && !replay) return;
        Clip = clip;
        battle.scene.PlayClip(this, clip);
    }

    /// <summary>Back to his place, ready for whatever comes.</summary>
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
