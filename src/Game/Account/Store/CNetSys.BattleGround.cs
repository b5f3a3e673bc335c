namespace Qelmarch.Game;

// A run through the battleground, floor by floor. Both sides keep the health that they have lost.
public sealed partial class CNetSys
{
    /// <summary>Value of `effect_times` of medicines that work for one fight.</summary>
    const uint OneFight = 1;
    [Ref(typeof(ResItemInfo))] const uint BattleGroundTicket = 2100023;
    /// <summary>Control value with the free runs of a day.</summary>
    [Ref(typeof(ResControlValInfo))] internal const uint FreeTrips = 9005;

    /// <summary>True when a free run is left today.</summary>
    public bool IsBattleGroundFree() => battleGroundCS.free < Value(FreeTrips);

    /// <summary>True when a free run or a ticket is left; otherwise a tip says that tickets are missing.</summary>
    internal bool CanPayForBattleGround() => IsBattleGroundFree() || HasTicket(BattleGroundTicket);

    /// <summary>Takes a ticket for a run, unless one of today's free runs is left.</summary>
    public bool PayForBattleGround() => IsBattleGroundFree() || PayWith(BattleGroundTicket);

    /// <summary>True when a hero of the line-up has health left.</summary>
    public bool CheckBattleGround() => battleGroundCS.heros.Exists(hero => hero is { is_battle: true, hp: > 0 });

    /// <summary>Health of an enemy who was hurt in a lost fight; null for others.</summary>
    public BossSpawnDataOneCS? GetBattleGroundEnemy(ulong longId) => battleGroundCS.enemies.Find(enemy => enemy.long_id == longId);

    /// <summary>Starts a run on the first floor.</summary>
    public void EnterBattleGround()
    {
        ExitBattleGround();
        battleGroundCS.free++;
    }

    /// <summary>Ends the run, with its roster and its buffs.</summary>
    public void ExitBattleGround()
    {
        battleGroundCS.level = 1;
        battleGroundCS.enemies.Clear();
        battleGroundCS.heros.Clear();
        battleGroundCS.buffs.Clear();
        LocalSave(SaveRequestId.E_BattleGroundCS);
    }

    /// <summary>Marks the heroes of the line-up as having fought: they stay on the roster of this run, and keep their health.</summary>
    public void BattleGroundFight()
    {
        foreach (BattleGroundHeroOneCS member in battleGroundCS.heros)
        {
            if (!member.is_battle || member.had_battle || GetHero(member.id) is not { } hero) continue;
            member.had_battle = true;
            member.hp = HeroAttrSheet.Compute(hero).hp;   // growth and equipment may have changed it since the hero joined
        }
        LocalSave(SaveRequestId.E_BattleGroundCS);
    }

    /// <summary>Records a won floor and goes on to the next.</summary>
    public void SetBattleGroundWin(IEnumerable<FighterState> team)
    {
        battleGroundCS.level_max = Math.Max(battleGroundCS.level_max, battleGroundCS.level);
        battleGroundCS.level++;
        battleGroundCS.enemies.Clear();
        EndBattleGroundFight(team);
    }

    /// <summary>Records a lost fight: the floor can be tried again, against enemies who keep their wounds.</summary>
    public void SetBattleGroundLose(IEnumerable<FighterState> team, IEnumerable<FighterState> enemies)
    {
        foreach (FighterState enemy in enemies) HealthOf(battleGroundCS.enemies, enemy.LongId).challenge_hp = enemy.Hp;
        // When both sides have fallen, one enemy keeps 1 health, so that the floor can still be won.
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
        TryRemoveBattleGroundBuff();
    }

    /// <summary>Ends the buffs that work for one fight.</summary>
    public void TryRemoveBattleGroundBuff()
    {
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
