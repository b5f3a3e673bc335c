using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Timeline of the casts' events, such as hits and effects.</summary>
public sealed class SkillEvtMgr(BattleSys battle)
{
    readonly List<SkillEvtBase> events = [];
    readonly List<SkillEvtBase> running = [];

    public void Add(SkillEvtBase entry, float delay)
    {
        entry.Due = battle.Now + delay;
        events.Add(entry);
    }

    /// <summary>Runs all events, the newest first. Events that they add begin in the next step.</summary>
    public void Update()
    {
        running.Clear();
        running.AddRange(events);
        for (int i = running.Count - 1; i >= 0; i--)
        {
            SkillEvtBase entry = running[i];
            if (entry.Update(battle.Now)) continue;
            events.Remove(entry);
            entry.End();
        }
    }
}

/// <summary>Event of a cast. It begins when it is due, and ends after its duration.</summary>
public abstract class SkillEvtBase(SkillInstance skill)
{
    bool started;

    protected SkillInstance Skill => skill;
    protected RoleBase Role => skill.role;
    /// <summary>Seconds between the steps in which the event begins and ends.</summary>
    protected virtual float Duration => 0;
    /// <summary>True when an interrupted cast ends the event at once.</summary>
    protected virtual bool CanInterrupt => true;

    /// <summary>Time of the fight at which the event begins.</summary>
    internal double Due { get; set; }

    /// <summary>False when the event is over.</summary>
    internal bool Update(double now)
    {
        if (CanInterrupt && skill.Interrupted) return false;
        if (now < Due) return true;
        if (!started)
        {
            started = true;
            Start();
            return true;
        }
        if (now > Due + Duration) return false;
        Move((float)(now - Due));
        return true;
    }

    protected virtual void Start() { }
    protected virtual void Move(float elapsed) { }
    internal virtual void End() { }
}

/// <summary>Visible effect. It goes on when the cast is interrupted.</summary>
sealed class SkillEvtFx(SkillInstance skill, uint effectId, Vector2? at, bool follow) : SkillEvtBase(skill)
{
    protected override bool CanInterrupt => false;

    protected override void Start() => Role.battle.scene.ShowEffect(Role, effectId, at, follow);
}

/// <summary>Runs through the enemies, to the place behind the first target's row.</summary>
sealed class SkillEvtFlush(SkillInstance skill) : SkillEvtBase(skill)
{
    public const float Seconds = .3f;
    /// <summary>Distance behind the rear column at which the run ends, in fight units.</summary>
    const float Behind = 1;

    readonly Vector2 to = BattleField.PlaceAt(skill.role.OtherCamp, column: 2, BattleField.Row(skill.skillTargets[0].station))
        - new Vector2(BattleField.Back(skill.role.camp) * Behind, 0);

    Vector2 from;

    protected override float Duration => Seconds;

    protected override void Start() => from = Role.Position;
    protected override void Move(float elapsed) => Role.Position = Vector2.Lerp(from, to, Math.Min(elapsed / Seconds, 1));
    internal override void End() => Role.Position = to;
}
