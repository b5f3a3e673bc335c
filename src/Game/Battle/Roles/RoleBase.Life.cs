namespace Qelmarch.Game;

// Health, death and revival.
public sealed partial class RoleBase
{
    /// <summary>Seconds for which a fallen fighter lies before a revival.</summary>
    const float RevivalDelay = 3.5f;
    /// <summary>Seconds that a revived fighter needs to stand up.</summary>
    const float StandingUp = .5f;

    double deathTime;
    /// <summary>Time at which a revived fighter stands again; 0 when no revival is under way.</summary>
    double standsAt;

    /// <summary>True from the moment at which health is 0 until a revival ends.</summary>
    public bool IsDead { get; private set; }
    /// <summary>True when the fighter has fallen for good.</summary>
    public bool IsDeathDone { get; private set; }
    /// <summary>True while a fallen fighter waits for a revival.</summary>
    public bool IsReviving { get; private set; }
    /// <summary>True while the fighter is down: health can't change.</summary>
    public bool IsDown => IsDead && standsAt == 0;

    /// <summary>Changes health and fires the moments that belong to it. All changes during a fight go through here.</summary>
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
            // These moments help a fighter who survives. A fatal hit doesn't fire them, so that they are left after a revival.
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
        IsDead = true;
        standsAt = 0;
        if (battle.SelectedTarget == this) battle.SelectTarget(null);
        TimeScale = 1;
        SortingOrder = StandingOrder;
        Play(SkillManager.Dead);
        state.Collapse();
        if (!hurt.IsDieToRevive)
        {
            FinishDeath();
            return;
        }
        IsReviving = true;
        deathTime = battle.Now;
    }

    void UpdateRevival()
    {
        if (standsAt > 0 && battle.Now >= standsAt)
        {
            standsAt = 0;
            IsDead = false;
            state.WalkHome();
        }
        if (!IsReviving) return;
        if (!hurt.IsDieToRevive)
        {
            IsReviving = false;
            FinishDeath();
        }
        // After the end of the fight revivals happen at once, because the remaining health is kept in some modes.
        else if (battle.Now >= deathTime + RevivalDelay || battle.batState == BattleState.E_Result) Revive();
    }

    void Revive()
    {
        IsReviving = false;
        standsAt = battle.Now + StandingUp;
        Play(SkillManager.Idle, force: true);
        hurt.HurtAdd(Math.Max(hurt.GetReviveRate() * data.maxHP, 1));   // a revival by 0 percent would leave a standing fighter without health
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
