namespace Qelmarch.Game;

// Attributes and health at the start of a fight.
public sealed partial class RoleData
{
    /// <summary>Share by which each beaten enemy of the floor weakens a boss of the endless tower.</summary>
    const float EndlessTowerRateOfKill = .05f;
    /// <summary>Lowest share of its attributes that a boss of the endless tower keeps.</summary>
    const float LeastEndlessTowerRate = .5f;

    internal static RoleData Build(RoleBase role, CSTeamOne entry)
    {
        BattleSetup setup = role.battle.setup;
        HeroAttrSheet basis = role.IsEnemy ? HeroAttrSheet.OfMonster(entry.hero, setup.type) : HeroAttrSheet.Compute(entry.hero);
        var data = new RoleData(role, entry.hero, basis);
        long wounds = role.IsEnemy ? data.ComeAsEnemy(setup, entry) : data.ComeFromAccount(setup);
        foreach (WornEffect effect in basis.suitList) role.trigger.LoadSuitConditionBuffs(effect);
        foreach (SealValue seal in basis.entryList) role.trigger.LoadEquipEntryBuffs(seal);
        data.Begin(wounds);
        return data;
    }

    /// <returns>Health that an earlier fight has left; 0 when the fighter is unhurt.</returns>
    long ComeAsEnemy(BattleSetup setup, CSTeamOne entry)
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

    long ComeFromAccount(BattleSetup setup)
    {
        CNetSys account = CNetSys.Instance;
        foreach (MedicineOneCS taken in account.GetAccountMedicine())
            if (TableResMgr.GetRecordById<ResGoodsMedicineData>(taken.id) is { data.type: not 0 } medicine)
                foreach (MedicineAttr one in medicine.attr_list.Where(Works)) attrEx.AddDerived(attr, one.type, one.value, one.rate);
        if (setup.weakness > 0) attr.Scale(.5f / setup.weakness);
        if (setup.type != BattleType.E_BattleGround) return 0;

        long life = account.battleGroundCS.heros.Find(hero => hero.id == role.resId)?.hp ?? 0;
        foreach (uint id in account.battleGroundCS.buffs)
            foreach (MedicineAttr one in TableResMgr.GetRecordById<ResGoodsMedicineData>(id)?.attr_list ?? [])
                if (one.type == HeroAttrEnum.E_Hp) life += (long)(attr.hp * (one.rate * .01f) + one.value);
                else if (Works(one)) attrEx.AddDerived(attr, one.type, one.value, one.rate);
        return Math.Min(life, attr.hp + attrEx.hp);   // medicines can't heal beyond full health
    }

    static bool Works(MedicineAttr one) => one.type is not (HeroAttrEnum.E_Exp or HeroAttrEnum.E_ExpRate);

    void Begin(long wounds)
    {
        const long Step = Winnings.BossStep;
        (attr.maxHp, attrEx.maxHp) = (attr.hp, attrEx.hp);
        mHp = maxHP;
        CurrentMaxhp = mHp;
        if (wounds > 0)
        {
            if (wounds > mHp) Log.Warning($"{role.resId} came with {wounds} of {mHp} life.");
            mHp = (int)Math.Min(wounds, mHp);
            if (role.battle.setup.type == BattleType.E_Boss) CurrentMaxhp = (int)Math.Min((mHp + Step - 1) / Step * Step, int.MaxValue);
        }
        (LifeBrought, hpRateLast) = (mHp, hpRate);
    }
}
