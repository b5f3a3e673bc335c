namespace Qelmarch.Game;

// Line-ups of both sides.
public sealed partial class BattleUISys
{
    const int WoodenStars = 10, YearMonsterStars = 6, LeastPurgatoryStars = 3;

    public CSTeam selfTeam { get; private set; } = new();
    public CSTeam enemyTeam { get; private set; } = new();

    static ResMapData? CurrentMap => TableResMgr.GetRecordById<ResMapData>(Account.MapId);

    [Promised]
    public void StartBattle(BattleType type, ResMonsterData monster) => StartBattle(type, monster.data.id, monster, monster.data.task_id, monster.data.level);

    /// <summary>Lays out the enemies of a monster on the map or in a play mode.</summary>
    /// <param name="id">Id of the monster, or of the play mode's stage.</param>
    /// <param name="level">0 takes the level of the map.</param>
    /// <param name="task">0 when the fight belongs to no task.</param>
    public void StartBattle(BattleType type, uint id, ResMonsterData monster, uint task, uint level)
    {
        enemyTeam = new();
        if (level == 0) level = CurrentMap?.data.monster_level ?? 1;
        foreach (BattleList enemy in monster.battle_list)
        {
            int star = enemy.star != 0 ? enemy.star : StarsOf(type, id);
            Add(enemyTeam, enemy.id, (uint)Math.Max(star, 0), level, id, task, enemy.pos, enemy.scale, knowsAll: enemy.star == 0);
        }
        foreach (CSTeamOne fighter in enemyTeam.team_hero) fighter.batType = (uint)type;
    }

    /// <summary>Lays out single enemies. The first stands in front, the others at random stations.</summary>
    /// <param name="star">0 gives each enemy the stars of its row.</param>
    [Promised] public void StartBattleWithHeroes(uint battleId, IReadOnlyCollection<uint> heroes, uint level, uint star)
    {
        enemyTeam = new();
        foreach (uint hero in heroes) Add(enemyTeam, hero, star, level, battleId, 0, enemyTeam.team_hero.Count == 0 ? 0 : -1, 1);
    }

    /// <summary>Sets up the player's line-up.</summary>
    public void BuildSelfTeam()
    {
        selfTeam = new();
        foreach (HeroOneCS hero in Account.heroDataCS.heros)
            if (Account.GetHeroBattleState(hero.id))
                selfTeam.team_hero.Add(new() { id = hero.id, hero = hero, station = Account.GetHeroStation(hero.id) });
    }

    /// <summary>Numbers the fighters, so that wounds are kept.</summary>
    static void NumberFighters(BattleSetup setup)
    {
        foreach (CSTeamOne hero in setup.blue.team_hero) hero.longId = CSTeamOne.LongIdOf(false, setup.instanceId, hero.station);
        foreach (CSTeamOne enemy in setup.red.team_hero) enemy.longId = CSTeamOne.LongIdOf(true, setup.instanceId, enemy.station);
    }

    /// <summary>Leaves out enemies that were beaten in an earlier fight.</summary>
    static void RemoveBeaten(BattleSetup setup)
    {
        if (setup.type == BattleType.E_BattleGround)
            setup.red.team_hero.RemoveAll(static enemy => Account.GetBattleGroundEnemy(enemy.longId)?.challenge_hp == 0);
        if (setup.type == BattleType.E_Boss)
            setup.red.team_hero.RemoveAll(enemy => Account.GetBossSpawnDataOne(setup.instanceId, enemy.longId)?.challenge_hp == 0);
    }

    /// <param name="knowsAll">True when skills don't have to be unlocked by stars.</param>
    static void Add(CSTeam team, uint id, uint star, uint level, uint battleId, uint task, int station, int scale, bool knowsAll = false)
    {
        if (TableResMgr.GetRecordById<ResHeroData>(id) is not { } row)
        {
            Log.Warning($"Nobody knows {id}, who was to fight in {battleId}.");
            return;
        }
        int[] free = [.. Enumerable.Range(0, BattleField.Stations).Where(place => !team.team_hero.Exists(fighter => fighter.station == place))];
        if (free.Length == 0)
        {
            Log.Warning($"There is no room for {id} in {battleId}.");
            return;
        }
        if (!free.Contains(station)) station = Chance.Of(free);
        if (star == 0) star = row.data.star;
        List<uint> skills = id == ResHeroData.MainHero ? AppHelper.GetmainRole_Skilllist() : row.skillList;   // the main hero's double gets random skills
        team.team_hero.Add(new()
        {
            id = id, taskid = task, batId = battleId, scale = Math.Max(scale, 1), station = station,
            hero = new()
            {
                id = id, star = star, level = level, station = station,
                skill_lst = [.. skills.Select(skill => new SkillDataCS { id = skill, level = 1, used = knowsAll || IsUnlocked(skill, star) })],
            },
        });
    }

    /// <summary>True when the enemy has the stars that a skill needs.</summary>
    static bool IsUnlocked(uint skill, uint star) =>
        TableResMgr.GetRecordById<ResSkillData>(skill)?.data is not { lock_type: LockKind.Star } row || star >= row.lock_limit;

    /// <summary>Stars of the enemies of a fight; 0 gives each enemy the stars of its row.</summary>
    static int StarsOf(BattleType type, uint id)
    {
        ResMapData? map = CurrentMap;
        return type switch
        {
            BattleType.E_Normal or BattleType.E_Boss => Between(map?.normal_star),
            BattleType.E_Elit or BattleType.E_TaskNpc => Between(map?.elite_star),
            BattleType.E_HeroTower => TableResMgr.GetRecordById<TabIslandLevelData>(id)?.normal_star ?? 0,
            BattleType.E_FireRoad => StarsInPurgatory(id % 10),
            BattleType.E_Deadman => WoodenStars,
            BattleType.E_YearMonster => YearMonsterStars,
            BattleType.E_Endless => StarsInEndlessTower(id),
            _ => 0,
        };

        static int Between(List<int>? stars) => stars is [var low, var high, ..] ? Chance.Whole(low, high + 1) : 0;
    }

    static int StarsInPurgatory(uint stage)
    {
        int stars = (int?)TableResMgr.GetRecordById<TabPurgatoryData>(stage)?.tab_data.normal_star ?? 0;
        return Math.Max(stars, LeastPurgatoryStars);
    }

    static int StarsInEndlessTower(uint monster)
    {
        if (AppHelper.GetEndlessTowerTable(Account.roomCS.layer)?.data is not { } floor) return 0;
        bool isBoss = TableResMgr.GetRecordById<ResMonsterData>(monster)?.monster_type == MonsterType.E_BossMonster;
        return (int)(isBoss ? floor.b_star : floor.m_star);
    }
}
