namespace Qelmarch.Game;

// How he loses and regains life, falls, and perhaps stands up again.
public sealed partial class RoleBase
{
    const float RevivalDelay = 3.5f, StandingUp = .5f;

    double deathTime, revivalTime;

    /// <summary>Out of action. Whoever has a revival left comes back.</summary>
    public bool IsDead { get; private set; }
    /// <summary>Gone for the rest of the fight.</summary>
    public bool IsDeathDone { get; private set; }
    /// <summary>He lies there, and will get up.</summary>
    public bool IsReviving { get; private set; }
    /// <summary>He lies there, whether he gets up or not: nothing hurts or heals him.</summary>
    public bool IsDown => IsDead && revivalTime == 0;

    /// <summary>The only way in which life changes during a fight, also that of whoever gets up again.</summary>
    public void ChangeHp(int delta)
    {
        if (IsDown) return;
        float before = data.hpRateLast;
        data.AddHp(delta);
        float after = data.hpRateLast = data.hpRate;
        if (data.mHp < 1) Die();
        battle.scene.ShowHealth(this);

        trigger.OnRoleTrigger(EBuffTriggerEnum.E_HpChange);
        if (delta < 0)
        {
            trigger.OnRoleTrigger(EBuffTriggerEnum.E_HpLost);
            // What waits for these helps whoever still stands. Who may get up again will need it then.
            if (before >= .5f && after is > 0 and < .5f) trigger.OnRoleTrigger(EBuffTriggerEnum.E_HpDown50);
            if (before >= .2f && after is > 0 and < .2f) trigger.OnRoleTrigger(EBuffTriggerEnum.E_HpDown20);
        }
        else
        {
            if (before <= .5f && after > .5f) trigger.OnRoleTrigger(EBuffTriggerEnum.E_HpUp50);
            if (before <= .2f && after > .2f) trigger.OnRoleTrigger(EBuffTriggerEnum.E_HpUp20);
        }
    }

    public void AddWall(int delta)
    {
        if (delta == 0) return;
        data.AddWall(delta);
        battle.scene.ShowHealth(this);
    }

    void Die()
    {
        (IsDead, revivalTime) = (true, 0);
        if (battle.SelectedTarget == this) battle.SelectTarget(null);
        TimeScale = 1;
        SortingOrder = StandingOrder;
        Play(SkillManager.Dead);
        state.Collapse();
        if (hurt.IsDieToRevive) (IsReviving, deathTime) = (true, battle.Now);
        else FinishDeath();
    }

    void UpdateRevival()
    {
        if (revivalTime > 0 && battle.Now >= revivalTime)
        {
            revivalTime = 0;
            IsDead = false;
            state.WalkHome();
        }
        if (!IsReviving) return;
        if (!hurt.IsDieToRevive)
        {
            IsReviving = false;
            FinishDeath();
        }
        // Once the fight is over nobody waits: what is left of him is what he takes along.
        else if (battle.Now >= deathTime + RevivalDelay || battle.batState == BattleState.E_Result) Revive();
    }

    void Revive()
    {
        IsReviving = false;
        revivalTime = battle.Now + StandingUp;
        Play(SkillManager.Idle, force: true);
        hurt.HurtAdd(Math.Max(hurt.GetReviveRate() * data.maxHP, 1));   // nobody stands there without life
    }

    void FinishDeath()
    {
        if (IsDeathDone) return;
        if (Team.teamSkill?.role == this) battle.EndTeamSkill(camp);
        battle.Announce(EBuffTriggerEnum.E_Die, this);
        IsDeathDone = true;
        buffs.Clean();
        hurt.stateNeg.Clear();
        battle.scene.ShowSkillIcon(this, false);
        battle.scene.ShowDeath(this);
        battle.RemoveActor(this);
        trigger.Clean();
    }
}
