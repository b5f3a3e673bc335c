/*
 * Builds line-ups and battles for the tests, runs them and turns their state into text. Create
 * gives all fighters their natural strength, Fight also seeds and starts the battle, and Prepare
 * lets a BattlePlan set the fighters and leaves the start to the caller. Finish then ticks a
 * started battle to its end. Random draws go through the shared Chance, so seeding it first fixes
 * the line-ups as well as the battle's seed. The tables must be loaded before anything here is
 * used.
 */
using System.Reflection;
using static Qelmarch.Game.HeroAttrEnum;

namespace Qelmarch.Game.Tests.Battle;

/// <summary>Makes line-ups and fights without a map.</summary>
static class Fighters
{
    /// <summary>Seconds after which a fight must have ended.</summary>
    const float Longest = 2 * BattleSys.LastRound * 300;
    const int Pieces = 6;

    /// <summary>
    /// The tables are read at first use, which lets a test load the game beforehand. The result is
    /// then kept for later tests.
    /// </summary>
    static readonly Lazy<ResHeroData[]> All = new(() => [.. TableResMgr.All<ResHeroData>().Where(row => row.skillList.Count > 0)]);
    /// <summary>
    /// The item type alone isn't enough: an item also needs its record in ResEquipData to be handed
    /// out.
    /// </summary>
    static readonly Lazy<ResItemData[]> Gear = new(() =>
        [.. TableResMgr.All<ResItemData>().Where(item => item.type == ItemType.E_Equip && TableResMgr.GetRecordById<ResEquipData>(item.data.id) != null)]);
    static readonly Lazy<TabEquipEntryData[]> Seals = new(() => [.. TableResMgr.All<TabEquipEntryData>()]);

    /// <summary>
    /// The id must have a row in ResHeroData, or reading its skills throws. The hero knows all
    /// skills of that row, each at the same level and marked as used.
    /// </summary>
    public static CSTeamOne One(uint id, int station, uint level = 20, uint star = 1, uint skillLevel = 1) => new()
    {
        id = id,
        station = station,
        hero = new()
        {
            id = id,
            level = level,
            star = star,
            station = station,
            skill_lst = [.. TableResMgr.GetRecordById<ResHeroData>(id)!.skillList.Select(skill =>
                new SkillDataCS { id = skill, level = skillLevel, used = true })],
        },
    };

    /// <summary>
    /// The position in the list becomes the station: three ids stand at 0, 1 and 2.
    /// </summary>
    public static CSTeam Team(params uint[] ids) => new() { team_hero = [.. ids.Select((id, station) => One(id, station))] };

    public static BattleSys Fight(uint[] ours, uint[] theirs) => Fight(Team(ours), Team(theirs));

    /// <param name="setup">Null for a fight without further settings.</param>
    public static BattleSys Fight(CSTeam ours, CSTeam theirs, IBattleScene? scene = null, BattleSetup? setup = null)
    {
        setup ??= new();
        // Replaces any seed the caller has set. Because it is drawn from Chance, a seeded Chance
        // also settles the course of the battle.
        setup.seed = (ulong)Chance.Whole(0, int.MaxValue);
        // Create may return null; the teams passed to Fight must make a valid battle, or the next
        // line throws.
        BattleSys battle = Create(ours, theirs, scene, setup)!;
        battle.IsAuto = true;
        battle.StartFight();
        return battle;
    }

    /// <summary>Sets up a fight in which all have the strength that is theirs by nature.</summary>
    public static BattleSys? Create(CSTeam ours, CSTeam theirs, IBattleScene? scene = null, BattleSetup? setup = null)
    {
        setup ??= new();
        (setup.blue, setup.red) = (ours, theirs);
        setup.LeaveOutInvalid();
        // The starts have to be in the entries before BattleSys.Create builds the fighters from
        // them. The sides differ only in isEnemy.
        foreach (CSTeamOne one in ours.team_hero) one.start = FighterStart.Of(one.hero, isEnemy: false);
        foreach (CSTeamOne one in theirs.team_hero) one.start = FighterStart.Of(one.hero, isEnemy: true);
        return BattleSys.Create(setup, scene);
    }

    /// <summary>Sets up a fight as the game does, with all that the account and the kind of fight add.</summary>
    public static BattleSys Prepare(BattlePlan plan, CSTeam ours, CSTeam theirs)
    {
        (plan.blue, plan.red) = (ours, theirs);
        // Works on the teams assigned just above. The battle returned isn't started, so a caller
        // that wants to tick it calls StartFight first.
        plan.PrepareFighters();
        return BattleSys.Create(plan)!;
    }

    public static void Finish(BattleSys battle, Action? eachStep = null)
    {
        // A battle that never ends fails the assertion once Longest has passed, instead of hanging
        // the run. eachStep runs after each tick, the last one included.
        while (battle.batState != BattleState.E_Over)
        {
            Assert.True(battle.Now < Longest);
            battle.Tick();
            eachStep?.Invoke();
        }
    }

    /// <summary>A fight of one to nine random heroes on each side; ours wear random equipment.</summary>
    public static BattleSys Random(ulong seed, IBattleScene? scene = null)
    {
        // Must precede the other draws. The same seed repeats them in the same order, so adding or
        // moving a draw in here changes the fights that known seeds give.
        Chance.Seed(seed);
        uint level = (uint)Chance.Whole(1, 100);
        return Fight(RandomTeam(level, geared: true), RandomTeam(level, geared: false), scene);
    }

    /// <summary>Duration, result and each fighter's totals, to compare two fights.</summary>
    public static string Course(BattleSys battle) =>
        string.Join(" ", battle.battleData.Select(one => $"{one.roleId}:{one.damage}/{one.healing}/{one.stateDamage}").Prepend($"{battle.Now} {battle.IsWin}"));

    static CSTeam RandomTeam(uint level, bool geared)
    {
        var stations = Enumerable.Range(0, BattleField.Stations).ToList();
        var team = new CSTeam();
        // The upper bound of Whole is left out, hence the + 1 to allow a full side.
        for (int count = Chance.Whole(1, BattleField.Stations + 1); count > 0; count--)
        {
            int station = Chance.Of(stations);
            // A station is taken out once used, so no two fighters of a team share one.
            stations.Remove(station);
            // Levels vary a little around the common one but end at 100: 98 plus 4 gives 100.
            CSTeamOne one = One(Chance.Of(All.Value).data.id, station, Math.Min(level + (uint)Chance.Whole(0, 5), 100), (uint)Chance.Whole(1, 16),
                (uint)Chance.Whole(1, 11));
            if (geared) Dress(one.hero);
            team.team_hero.Add(one);
        }
        return team;
    }

    /// <summary>Gives a hero random equipment with random seals.</summary>
    static void Dress(HeroOneCS hero)
    {
        for (int i = 0; i < Pieces; i++)
        {
            // The guid is the count of pieces plus one. It stays unique because each piece joins
            // the account's list before the next is made, and nothing here removes any.
            var piece = new ItemOneCs
            {
                guid = CNetSys.Instance.equipCS.array.Count + 1,
                itemId = Chance.Of(Gear.Value).data.id,
                enhance_lv = (uint)Chance.Whole(0, 20)
            };
            hero.arm_lst.Add(piece);
            // The account's entry carries the seals, the hero's piece the enhancement; the shared
            // guid and itemId tie them together. Both seals have their greatest value and may be
            // the same one twice.
            CNetSys.Instance.equipCS.array.Add(new()
            {
                guid = piece.guid,
                itemId = piece.itemId,
                sealList = [.. Enumerable.Range(0, 2).Select(_ => Chance.Of(Seals.Value))
                    .Select(seal => new SealValue { sealId = seal.tab_data.id, sealValue = seal.maxValue })],
            });
        }
    }

    /// <summary>All values that buffs can change, one a line.</summary>
    public static string Values(RoleBase role)
    {
        RoleData data = role.data;
        List<string> all = [$"energy {role.Team.energyRate:0.000}", $"reflects {data.attrEx.reflectRate:0.000}", $"max {data.attrEx.maxHp}",
            $"wall {data.mWall}"];
        // Reflection picks up the public Modifier fields, so a new one appears in the text without
        // a change here.
        foreach (FieldInfo field in typeof(RoleData).GetFields()) if (field.GetValue(data) is Modifier one) all.Add($"{field.Name} {(float)one:0.000}");
        foreach (FieldInfo field in typeof(ERoleState).GetFields()) all.Add($"{field.Name} {field.GetValue(role.hurt.stateNeg)}");
        foreach (HeroAttrEnum attr in Enum.GetValues<HeroAttrEnum>())
        {
            // Up to E_Control an attribute has its own and its added value; for those after it,
            // only the rate is listed.
            if (attr <= E_Control) all.Add($"{attr} {data.attr[attr]} {data.attrEx[attr]}");
            all.Add($"{attr} {data.attrEx.Rate(attr):0.000}");
        }
        foreach (SkillInstance skill in role.skills.mSkillList) all.Add($"{skill.skill_id} {skill.castExRate:0.000} {skill.skillCDTimeEx}");
        // A rest such as -0.00001 prints as -0.000 and would make two equal states differ as text.
        return string.Join('\n', all).Replace("-0.000", "0.000");   // float sums leave tiny rests
    }
}
