namespace Qelmarch.Game;

// Attributes and health at the start of a fight.
public sealed partial class RoleData
{
    /// <summary>Share by which each beaten enemy of the floor weakens a boss of the endless tower.</summary>
    const float EndlessTowerRateOfKill = .05f;
    /// <summary>Lowest share of its attributes that a boss of the endless tower keeps.</summary>
    const float LeastEndlessTowerRate = .5f;
    /// <summary>Share of their attributes that heroes keep after one defeat. Further defeats divide it.</summary>
    const float ShareOfWeakened = .5f;

    internal static RoleData Build(RoleBase role, CSTeamOne entry)
    {
        BattleSetup setup = role.battle.setup;
        HeroAttrSheet basis = role.IsEnemy ? HeroAttrSheet.OfMonster(entry.hero, setup.type) : HeroAttrSheet.Compute(entry.hero);
        var data = new RoleData(role, entry.hero, basis);
        long healthLeft = role.IsEnemy ? data.PrepareEnemy(setup, entry) : data.PrepareHero(setup);
        foreach (WornEffect effect in basis.suitList) role.trigger.LoadSuitConditionBuffs(effect);
        foreach (SealValue seal in basis.entryList) role.trigger.LoadEquipEntryBuffs(seal);
        data.SetHealth(healthLeft);
        return data;
    }

    /// <summary>Adjusts an enemy's attributes to the map or the play mode.</summary>
    /// <returns>Health that an earlier fight has left; 0 when the enemy is unhurt.</returns>
    long PrepareEnemy(BattleSetup setup, CSTeamOne entry)
    {
        CNetSys account = CNetSys.Instance;
        switch (setup.type)
        {
            case BattleType.E_Normal or BattleType.E_Elit:
                attr.ApplyMapRate(setup.mapId, elite: setup.type == BattleType.E_Elit);
                break;
            case BattleType.E_HeroChip:
                attr.ApplyChipBattle(entry.batId);
                break;
            case BattleType.E_HeroTower:
                attr.ApplyIslandLevel(entry.batId);
                break;
            case BattleType.E_Boss:
                return account.GetBossSpawnDataOne(setup.instanceId, role.longId)?.challenge_hp ?? 0;
            case BattleType.E_TaskNpc when entry.taskid != 0:
                attr.ApplyTaskRate(entry.taskid);
                break;
            case BattleType.E_BattleGround:
                attr.ApplyBattleGround();
                return account.GetBattleGroundEnemy(role.longId)?.challenge_hp ?? 0;
            case BattleType.E_Endless:
                bool isBoss = TableResMgr.GetRecordById<ResMonsterData>(entry.batId)?.monster_type == MonsterType.E_BossMonster;
                attr.ApplyEndlessTower(isBoss, isBoss ? Math.Max(1 - EndlessTowerRateOfKill * account.roomCS.kill_num, LeastEndlessTowerRate) : 1);
                break;
        }
        return 0;
    }

    /// <summary>Applies the player's medicines and, after defeats, the weakness of the heroes.</summary>
    /// <returns>Health that an earlier fight has left; 0 when the hero is unhurt.</returns>
    long PrepareHero(BattleSetup setup)
    {
        CNetSys account = CNetSys.Instance;
        foreach (MedicineOneCS taken in account.GetAccountMedicine())
            if (TableResMgr.GetRecordById<ResGoodsMedicineData>(taken.id) is { data.type: not 0 } medicine)
                foreach (MedicineAttr bonus in medicine.attr_list) AddBonus(bonus);
        if (setup.weakness > 0) attr.Scale(ShareOfWeakened / setup.weakness);
        return setup.type == BattleType.E_BattleGround ? PrepareForBattleGround(account.battleGroundCS) : 0;
    }

    /// <summary>Applies the medicines of the run. Those for health heal the hero, up to full health.</summary>
    /// <returns>Health that the hero has in this run.</returns>
    long PrepareForBattleGround(BattleGroundCS run)
    {
        long health = run.heros.Find(hero => hero.id == role.resId)?.hp ?? 0;
        foreach (uint id in run.buffs)
            foreach (MedicineAttr bonus in TableResMgr.GetRecordById<ResGoodsMedicineData>(id)?.attr_list ?? [])
            {
                if (bonus.type == HeroAttrEnum.E_Hp) health += (long)(attr.hp * (bonus.rate * .01f) + bonus.value);
                else AddBonus(bonus);
            }
        return Math.Min(health, attr.hp + attrEx.hp);
    }

    /// <summary>Adds the bonus of a medicine, unless it is one of experience.</summary>
    void AddBonus(MedicineAttr bonus)
    {
        if (bonus.type is not (HeroAttrEnum.E_Exp or HeroAttrEnum.E_ExpRate)) attrEx.AddDerived(attr, bonus.type, bonus.value, bonus.rate);
    }

    /// <param name="left">Health that an earlier fight has left; 0 for full health.</param>
    void SetHealth(long left)
    {
        (attr.maxHp, attrEx.maxHp) = (attr.hp, attrEx.hp);
        mHp = maxHP;
        CurrentMaxhp = mHp;
        if (left > 0)
        {
            if (left > mHp) Log.Warning($"{role.resId} came with {left} of {mHp} life.");
            mHp = (int)Math.Min(left, mHp);
            if (role.battle.setup.type == BattleType.E_Boss) CurrentMaxhp = RoundUpToReward(mHp);
        }
        (LifeBrought, hpRateLast) = (mHp, hpRate);
    }

    /// <summary>Health at which a boss has given its last reward. Damage is counted from there, so that none is given twice.</summary>
    static int RoundUpToReward(int health)
    {
        const long Step = Winnings.BossStep;
        return (int)Math.Min((health + Step - 1) / Step * Step, int.MaxValue);
    }
}
