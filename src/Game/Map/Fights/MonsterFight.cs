namespace Qelmarch.Game;

/// <summary>A fight with a monster of the map. As it stands, it pays nothing itself, like the fights of tasks.</summary>
public class MonsterFight : BattlePlan
{
    /// <param name="number">Number of the monster on its map; 0 when it doesn't stand there.</param>
    public MonsterFight(BattleType type, uint monster, uint number = 0, uint level = 0) : base(type, monster, level) => instanceId = number;

    protected static MapSceneSys Map => MapSceneSys.Instance;

    protected ResMonsterData? Record => TableResMgr.GetRecordById<ResMonsterData>(Monster);
    protected MonsterType Kind => Record?.monster_type ?? MonsterType.E_NormalMonster;
    protected string MonsterName => Record?.monster_name ?? "";

    /// <summary>Kind of the rewards; null when the fight pays nothing.</summary>
    protected virtual EBattleResultType? Pay => null;
    /// <summary>Heading under which the record of rewards lists the fight.</summary>
    protected virtual string Title => MonsterName;
    /// <summary>Rule by which the beaten monster returns; null when it doesn't.</summary>
    protected virtual PlantKind? Return => PlantKind.TaskMonster;

    internal override void SetRewards()
    {
        if (Pay is { } pay) Account.Winnings.SetBattleDrops(Map.mapid, Monster, pay, Title);
    }

    internal override void Book(BattleResult result)
    {
        if (!result.IsWin) return;
        CountKill();
        if (Return is { } rule) Account.SetPlantSpawn(Map.mapid, Monster, instanceId, rule);
        Map.BookBeaten(Monster, instanceId);
    }

    protected virtual void CountKill()
    {
        if (Kind == MonsterType.E_EliteMonster) Account.TriggerDaily(AchieveEnum.E_Killelite, 1);
        if (Kind != MonsterType.E_BossMonster) Account.TriggerDaily(AchieveEnum.E_Killmonster, 1);
    }
}
