namespace Qelmarch.Game;

// Damage and healing of a hit. The order of the factors matters.
sealed partial class SkillEvtHit
{
    [Ref(typeof(ResGameResInfo))] internal const uint UsualHit = 11100002;

    /// <param name="share">Share of the damage or healing that the target gets.</param>
    void AttachDamage(RoleBase target, float share = 1)
    {
        if (Skill.skillEffect == EffectEnum.E_Hurt) Hurt(target, share);
        else if (Skill.skillEffect == EffectEnum.E_Cure) Cure(target, share);
    }

    /// <summary>Factor of the damage and healing, from the skill and the caster's buffs.</summary>
    float Ratio => Skill.ratio * (1 + Skill.skillType switch
    {
        SkillTypeEnum.E_Normal => Role.data.NormalAtkRatioPercent,
        SkillTypeEnum.E_Esoteric => Role.data.EsoAtkRatioPercent,
        SkillTypeEnum.E_Chase => Role.data.ChaseAtkRatioPercent,
        _ => 0,
    });

    void Hurt(RoleBase target, float share)
    {
        Fire(target, EBuffTriggerEnum.E_HitTgt, EBuffTriggerEnum.E_BeHit);
        Battle.Announce(EBuffTriggerEnum.E_BeHit, target);
        if (Skill.skillType == SkillTypeEnum.E_Normal) target.trigger.OnRoleTrigger(EBuffTriggerEnum.E_BeNormalHit);

        FeatureEnum force = Skill.Force;
        if (!Reaches(target, force)) return;
        float factor = FireMoments(target);
        float crit = 1;
        bool finishes = false;
        float damage;
        if (Row.kill_value >= 1) damage = target.data.maxHP * (Row.kill_value * .01f) + target.data.mWall;
        else
        {
            crit = CritFactor(target.data.attrBattle.critResist);
            finishes = UseUpFinish(target, force);
            damage = ComputeDamage(target, force, factor * crit, share);
            if (crit > 1) Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_CritTgt);
            damage *= 1 - target.data.attrBattle.damTakenCut * .01f;
        }
        if (target.IsDead)   // a buff that came with this hit has already felled the target
        {
            CountHit(target);
            return;
        }

        if (Row.slay_value > 0 && target.data.mHp * 100L <= (long)Row.slay_value * target.data.maxHP) finishes = true;
        // A float rounds the health of bosses. The next higher one leaves none of it.
        if (finishes) damage = MathF.BitIncrement((float)target.data.mHp + target.data.mWall) + 1;
        ShowHit(target, finishes);

        Battle.Record(Role).damage += (long)damage;
        int dealt = target.hurt.HurtDamage(damage, Skill, crit > 1);
        if (target.IsDead) ShowKill(target);
        if (crit > 1) Battle.Record(Role).critDamage += (long)(dealt - dealt / crit);
        StealLife(dealt);
        Reflect(target, dealt);
        target.state.React(ERoleOneState.Hurt, SkillManager.Hurt);
        CountHit(target);
    }

    /// <summary>Fires the moments of a defeat when the hit has felled its target, and counts the hit for the side.</summary>
    void CountHit(RoleBase target)
    {
        if (target.IsDead)
        {
            Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_KillTgt);
            if (Skill.skillType == SkillTypeEnum.E_Normal) Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_KillTgtNormal);
        }
        Battle.AddCombo(Role.camp, Skill.IsCombo ? (int)Row.combo_count : 1);
    }

    /// <summary>Tells the target of the force that hits it. False when the target is immune to that force.</summary>
    bool Reaches(RoleBase target, FeatureEnum force)
    {
        if (force == FeatureEnum.E_Magic) target.trigger.OnRoleTrigger(EBuffTriggerEnum.E_BeMagicHit);
        if (force == FeatureEnum.E_Power) target.trigger.OnRoleTrigger(EBuffTriggerEnum.E_BePowerHit);
        return !target.hurt.IsImmuneTo(force);
    }

    /// <summary>Fires the moments of a hit.</summary>
    /// <returns>Factor of the damage of normal attacks; 1 for other skills.</returns>
    float FireMoments(RoleBase target)
    {
        float factor = 1;
        if (Skill.skillType == SkillTypeEnum.E_Chase) target.trigger.OnRoleTrigger(EBuffTriggerEnum.E_BeHitChase);
        if (Skill.skillType == SkillTypeEnum.E_Normal)
        {
            Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_HurtTgtNormal);
            factor += Role.data.NormalAtkDamEx;
            FireForStates(target, EBuffTriggerEnum.E_NormalBleeding, EBuffTriggerEnum.E_NormalPoisoning, EBuffTriggerEnum.E_NormalBurning);
        }
        Fire(target, EBuffTriggerEnum.E_HurtTgt, EBuffTriggerEnum.E_BeHurt);
        FireForStates(target, EBuffTriggerEnum.E_HurtBleeding, EBuffTriggerEnum.E_HurtPoisoning, EBuffTriggerEnum.E_HurtBurning);
        return factor;
    }

    void Fire(RoleBase target, EBuffTriggerEnum mine, EBuffTriggerEnum theirs)
    {
        Role.trigger.OnRoleTrigger(mine);
        target.trigger.OnRoleTrigger(theirs);
    }

    void FireForStates(RoleBase target, EBuffTriggerEnum bleeds, EBuffTriggerEnum poisoned, EBuffTriggerEnum burns)
    {
        if (target.IsBleeding) Role.trigger.OnRoleTrigger(bleeds);
        if (target.IsPoisoned) Role.trigger.OnRoleTrigger(poisoned);
        if (target.IsBurning) Role.trigger.OnRoleTrigger(burns);
    }

    /// <summary>Factor of a crit; 1 when the hit isn't one.</summary>
    float CritFactor(float resist)
    {
        HeroAttrSheet sheet = Role.data.attrBattle;
        FRoleTriggerOne once = Role.hurt.roleOne;
        if (!Calculator.JudgeAttackIsCrit(Battle.Luck, sheet.crit, Row.crit_rate + sheet.critRateEx, resist))
        {
            if (!once.mustcrit) return 1;
            once.mustcrit = false;
        }
        return Calculator.CalCritDamg(sheet.critDam);
    }

    float ComputeDamage(RoleBase target, FeatureEnum force, float factor, float share)
    {
        RoleData mine = Role.data, theirs = target.data;
        factor *= Battle.DamageRate(Role);
        factor *= ForceFactor(target, force);
        FRoleTriggerOne once = target.hurt.roleOne;
        factor *= More(once.damEx);
        once.damEx = 0;
        factor *= Skill.SkillComboDagRate;
        if (mine.DotDamEx > 0 && target.buffs.GetDotCount(null) > 0) factor *= 1 + mine.DotDamEx;
        if (mine.BurningDamEx > 0 && target.buffs.Checkbuff(BuffIds.Burning)) factor *= 1 + mine.BurningDamEx;
        factor *= 1 + theirs.SubHpExBe * theirs.subHpRate;

        HeroAttrSheet from = mine.attrBattle, to = theirs.attrBattle;
        factor *= share * theirs.DamageResist;
        float trueDamage = from.trueDamage;
        if (mine.TrueDamEx > 0) trueDamage += factor * mine.TrueDamEx * Roll(100);
        Modifier penetration = force == FeatureEnum.E_Power ? mine.defPenetration : mine.mdefPenetration;
        float basic = factor * (1 + from.damBonus * .01f) * Roll(penetration);
        return Calculator.CalFinalDamg(target.resId, basic, trueDamage, to.damReduce, to.damReduceMax);

        // Damage by chance. The percentage is the part of the target's defence that doesn't count.
        float Roll(float ignoredDefence) =>
            Calculator.CalSkillDamg(Battle.Luck, force, from, to, (int)mine.hero.level, (int)theirs.hero.level, Ratio, ignoredDefence);
    }

    /// <summary>Factor of both fighters for a force. Uses up the buffs that raise the next hit by it.</summary>
    float ForceFactor(RoleBase target, FeatureEnum force)
    {
        RoleData mine = Role.data, theirs = target.data;
        FRoleTriggerOne once = target.hurt.roleOne;
        float factor = 1;
        switch (force)
        {
            case FeatureEnum.E_Magic:
                factor *= (1 + mine.matkDamageEx) * (1 + theirs.matkDamageExBe) * More(once.matkDamEx);
                factor *= 1 + mine.NegDamEx * target.buffs.GetNegTypeCount(Role);
                once.matkDamEx = 0;
                break;
            case FeatureEnum.E_Power:
                factor *= (1 + mine.atkDamageEx) * (1 + theirs.atkDamageExBe) * More(once.atkDamEx);
                once.atkDamEx = 0;
                break;
        }
        return factor;
    }

    static float More(float share) => 1 + Math.Max(share, 0);

    /// <summary>True when a buff lets this hit fell the target. Uses up the buffs that wait for a hit by that force.</summary>
    bool UseUpFinish(RoleBase target, FeatureEnum force)
    {
        FRoleTriggerOne once = target.hurt.roleOne;
        bool finishes = false;
        if (force == FeatureEnum.E_Magic)
        {
            bool hasAllTastes = target.buffs.GetNegTypeCount(Role) == BuffIds.Tastes.Length;
            finishes = once.matk_kill || hasAllTastes && Role.buffs.FindBuffById(BuffIds.FinishesTasted) != null;
            once.matk_kill = false;
        }
        else if (force == FeatureEnum.E_Power)
        {
            finishes = once.atk_kill;
            once.atk_kill = false;
        }
        return finishes;
    }

    void StealLife(int dealt)
    {
        if (Role.hurt.stateNeg.forbid2hp >= 1 || Role.IsDead) return;
        float rate = Role.data.attack2hp + Role.data.attrBattle.eatBlood * .01f;
        if (rate <= 0) return;
        int missing = Role.data.subHp;
        int gain = Role.hurt.HurtAdd(Calculator.CalDamToHp(dealt, rate) * Role.data.atk2HpRate);
        Battle.Record(Role).lifeSteal += gain;
        Role.trigger.OnRoleTrigger(EBuffTriggerEnum.E_SuckBloodMore, gain - missing);
    }

    /// <summary>Throws part of the damage back at the attacker, at most as much as the target has health left.</summary>
    void Reflect(RoleBase target, int dealt)
    {
        float rate = target.data.attrBattle.reflectRate;
        if (rate <= 0 || Role.IsDead) return;
        Battle.Record(target).damage += Role.hurt.HurtDamage(Math.Min(rate * dealt, target.data.mHp), null);
    }

    void Cure(RoleBase target, float share)
    {
        target.trigger.OnRoleTrigger(EBuffTriggerEnum.E_BeCure);
        if (Role.hurt.stateNeg.forbidcure < 1)
        {
            float crit = CritFactor(0);
            float life = Skill.SkillComboDagRate * crit * Battle.DamageRate(Role) * (1 + target.data.cureExBe) * share
                * Calculator.CalAddBlood(Battle.Luck, Role.data.attrBattle.magAttack, Ratio);
            Battle.Record(Role).healing += target.hurt.HurtAdd(life, crit > 1);
        }
        if (Row.hit_fxId != 0) Battle.scene.ShowEffect(target, Row.hit_fxId, follow: true);
    }

    void ShowHit(RoleBase target, bool finishes)
    {
        ResSkillInfo row = Row.data;
        if (finishes && row.slay_fx != 0) Battle.scene.ShowEffect(target, row.slay_fx, holdFlip: true);
        else if (!finishes) Battle.scene.ShowEffect(target, row.hit_fx == 0 ? UsualHit : row.hit_fx, follow: true);
        uint sound = finishes ? row.slay_clip : row.hit_clip;
        if (sound != 0) Battle.scene.PlaySound(sound);
    }

    void ShowKill(RoleBase target)
    {
        if (Row.data.kill_fx != 0) Battle.scene.ShowEffect(target, Row.data.kill_fx, holdFlip: true);
        if (Row.data.kill_clip != 0) Battle.scene.PlaySound(Row.data.kill_clip);
    }
}
