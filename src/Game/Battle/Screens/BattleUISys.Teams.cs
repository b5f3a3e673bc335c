namespace Qelmarch.Game;

// Line-ups of both sides.
public sealed partial class BattleUISys
{
    public CSTeam selfTeam { get; private set; } = new();
    public CSTeam enemyTeam { get; private set; } = new();

    static ResMapData? CurrentMap => TableResMgr.GetRecordById<ResMapData>(Account.MapId);

    [Promised]
    public void StartBattle(BattleType type, ResMonsterData monster) => StartBattle(type, monster.data.id, monster, monster.data.task_id, monster.data.level);

    /// <summary>Lays out the enemies of a monster on the map or in a play mode.</summary>
    /// <param name="id">Id of the monster, or of the play mode's stage.</param>
    /// <param name="level">0 takes the level of the map.</param>
    /// <param name="task">0 when the fight belongs to no task.</param>
    public void StartBattle(BattleType type, uint id, ResMonsterData monster, uint task, uint level) =>
        LayOut(BattlePlan.Make(type, id, 0, level), monster, task, level);

    /// <summary>Lays out the enemies of a fight. False when its monster has no record.</summary>
    public bool LayOut(BattlePlan plan)
    {
        if (TableResMgr.GetRecordById<ResMonsterData>(plan.Monster) is not { } monster) return false;
        LayOut(plan, monster, monster.data.task_id, plan.Level != 0 ? plan.Level : monster.data.level);
        return true;
    }

    void LayOut(BattlePlan plan, ResMonsterData monster, uint task, uint level)
    {
        enemyTeam = new();
        if (level == 0) level = CurrentMap?.data.monster_level ?? 1;
        foreach (BattleList enemy in monster.battle_list)
        {
            int star = enemy.star != 0 ? enemy.star : plan.DrawStars();
            Add(enemyTeam, enemy.id, (uint)Math.Max(star, 0), level, plan.Id, task, enemy.pos, enemy.scale, knowsAll: enemy.star == 0);
        }
        foreach (CSTeamOne fighter in enemyTeam.team_hero) fighter.batType = (uint)plan.type;
    }

    /// <summary>Lays out single enemies. The first stands in front, the others at random stations.</summary>
    /// <param name="star">0 gives each enemy the stars of its row.</param>
    [Promised]
    public void StartBattleWithHeroes(uint battleId, IReadOnlyCollection<uint> heroes, uint level, uint star)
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
            id = id,
            taskid = task,
            batId = battleId,
            scale = Math.Max(scale, 1),
            station = station,
            hero = new()
            {
                id = id,
                star = star,
                level = level,
                station = station,
                skill_lst = [.. skills.Select(skill => new SkillDataCS { id = skill, level = 1, used = knowsAll || IsUnlocked(skill, star) })],
            },
        });
    }

    /// <summary>True when the enemy has the stars that a skill needs.</summary>
    static bool IsUnlocked(uint skill, uint star) =>
        TableResMgr.GetRecordById<ResSkillData>(skill)?.data is not { lock_type: LockKind.Star } row || star >= row.lock_limit;
}
