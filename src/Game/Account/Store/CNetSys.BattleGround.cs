namespace Qelmarch.Game.Account;

// A run through the battleground, floor by floor. Wounds stay, on both sides.
public sealed partial class CNetSys
{
    /// <summary>Some medicines work for one fight only.</summary>
    const uint OneFight = 1;
    const uint FogTicket = 2100023;
    [Ref(typeof(ResControlValInfo))] internal const uint FreeTrips = 9005;

    public bool IsBattleGroundFree() => battleGroundCS.free < Value(FreeTrips);

    /// <summary>The first trips of a day cost nothing.</summary>
    public bool PayForBattleGround() => IsBattleGroundFree() || PayWith(FogTicket);

    /// <summary>Somebody of the picked team can still stand.</summary>
    public bool CheckBattleGround() => battleGroundCS.heros.Exists(hero => hero is { is_battle: true, hp: > 0 });

    /// <summary>Nothing when the floor's enemies are unhurt.</summary>
    public BossSpawnDataOneCS? GetBattleGroundEnemy(ulong longId) => battleGroundCS.enemies.Find(enemy => enemy.long_id == longId);

    public void EnterBattleGround()
    {
        ExitBattleGround();
        battleGroundCS.free++;
    }

    public void ExitBattleGround()
    {
        battleGroundCS.level = 1;
        battleGroundCS.enemies.Clear();
        battleGroundCS.heros.Clear();
        battleGroundCS.buffs.Clear();
        LocalSave(SaveRequestId.E_BattleGroundCS);
    }

    /// <summary>Whoever goes into a fight belongs to the run from now on.</summary>
    public void BattleGroundFight()
    {
        foreach (BattleGroundHeroOneCS hero in battleGroundCS.heros) hero.had_battle |= hero.is_battle;
        LocalSave(SaveRequestId.E_BattleGroundCS);
    }

    public void SetBattleGroundWin(IEnumerable<FighterState> team)
    {
        battleGroundCS.level_max = Math.Max(battleGroundCS.level_max, battleGroundCS.level);
        battleGroundCS.level++;
        battleGroundCS.enemies.Clear();
        EndBattleGroundFight(team);
    }

    public void SetBattleGroundLose(IEnumerable<FighterState> team, IEnumerable<FighterState> enemies)
    {
        foreach (FighterState enemy in enemies) WoundsOf(battleGroundCS.enemies, enemy.LongId).challenge_hp = enemy.Hp;
        // Both sides fell together. Somebody has to wait for the next try, if only with his last breath.
        if (battleGroundCS.enemies is [.., var last] && !battleGroundCS.enemies.Exists(static enemy => enemy.challenge_hp > 0)) last.challenge_hp = 1;
        EndBattleGroundFight(team);
    }

    public void AddBattleGroundBuff(uint medicineId)
    {
        battleGroundCS.buffs.Add(medicineId);
        TellBattleGroundBuffs();
    }

    void EndBattleGroundFight(IEnumerable<FighterState> team)
    {
        foreach (FighterState fighter in team)
            if (GetBattleGroundHero(fighter.Id) is { } hero) hero.hp = fighter.Hp;
        LocalSave(SaveRequestId.E_BattleGroundCS);
        int ended = battleGroundCS.buffs.RemoveAll(id => TableResMgr.GetRecordById<ResGoodsMedicineData>(id)?.data.effect_times == OneFight);
        if (ended > 0) TellBattleGroundBuffs();
    }

    void ResetBattleGroundFree()
    {
        battleGroundCS.free = 0;
        battleGroundCS.totalDayAd = 0;
        battleGroundCS.dayAdTake.Clear();
        LocalSave(SaveRequestId.E_BattleGroundCS);
    }

    static void TellBattleGroundBuffs()
    {
        LocalSave(SaveRequestId.E_BattleGroundCS);
        Notify.Event.Fire(GameMsgID.E_BuffUpdate);
    }
}
