namespace Qelmarch.Game;

/// <summary>A fight with a monster that lives on the map, ordinary or elite.</summary>
sealed class WildFight : MonsterFight
{
    /// <summary>Highest level at which a lost fight doesn't weaken the player.</summary>
    const uint WeakOpenLevel = 40;
    [Ref(typeof(ResMonsterInfo))] static readonly uint[] SecretMapBosses = [30006, 30007, 30008, 30012];

    public WildFight(BattleType type, uint monster, uint number = 0, uint level = 0) : base(type, monster, number, level)
    {
        IsWeakable = Account.accountCS.level > WeakOpenLevel;
        if (IsWeakable) Weakness = Account.GetWeakStacks();
    }

    bool IsElite => type == BattleType.E_Elit;

    public override bool HasTalk => !IsElite;
    protected override EBattleResultType? Pay => IsElite ? EBattleResultType.WorldEliteMonster : EBattleResultType.WorldNormalMonster;
    protected override string Title => MapRow is { } map ? $"{map.name}-{MonsterName}" : MonsterName;
    protected override PlantKind? Return => PlantKind.Monster;

    internal override int DrawStars() => DrawStarsOfMap(IsElite);

    protected override HeroAttrSheet AttributesOf(CSTeamOne enemy)
    {
        HeroAttrSheet sheet = base.AttributesOf(enemy);
        if (MapRow is not { } map) return sheet;
        return IsElite ? sheet.Times(Draw(map.elite_hp), Draw(map.elite_attr)) : sheet.Times(Draw(map.normal_hp), Draw(map.normal_attr));
    }

    protected override void CountKill()
    {
        if (Map.IsHall()) BookCopyMap();
        base.CountKill();
        if (MapSceneSys.HasLeader(Map.mapid) && SecretMapBosses.Contains(Monster)) Account.SetMapEntry_BossClear(Map.mapid);
    }

    /// <summary>A copy map counts as won when its boss is beaten, not when the player only looks in.</summary>
    void BookCopyMap()
    {
        if (TableResMgr.All<TabMapCopyExpData>().Any(map => map.tab_data.map_id == Map.mapid && map.tab_data.boss_id == Monster))
            Account.SetCurrentChallangeCopyMapCompleted(Map.mapid);
    }
}
