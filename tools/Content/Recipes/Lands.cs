using Qelmarch.Art;
using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>Maps and whoever walks on them: strength, pay and leavings by region.</summary>
static class Lands
{
    /// <summary>Nobody has to meet an elite: who does has been warned, and is paid for it.</summary>
    const double ElitePay = 4;
    static readonly (int Level, double More)[] Danger = [(14, 1), (24, 1.2), (29, 1.45), (34, 1.5), (46, 1.95), (52, 2.25), (84, 2.1)];
    /// <summary>A hunt of the story is short, and brings as much as so many fights on the roads around it.</summary>
    const double WorthOfAHunt = 4.5;
    /// <summary>Whoever strays before his first task must be able to win.</summary>
    const uint Newcomers = 1;
    /// <summary>By the third region a traveller has five friends. Who meets them on the road falls soon, and strikes hard until then.</summary>
    const int WithFriends = 3;
    static readonly Factors Fleeting = new(.7, 1.3);
    /// <summary>Later on five friends who go on where another has struck would be done before anybody over there has moved.</summary>
    const int WellRehearsed = 7;
    static Factors Steadfast(Region region) => new(1.25 + .06 * (region.Number - WellRehearsed), 1.1);
    /// <summary>Nobody pays for a key to meet those whom he meets on the road.</summary>
    static readonly Factors Locked = new(1.5, 1.35), LockedLeader = new(1.8, 1.6);
    /// <summary>The last locked place waits for those who have seen the end of the story, and who strike there whom they are told to.</summary>
    static readonly Factors LastLocked = new(2.6, 2.1);

    /// <summary>Cellars, caves and sealed maps where a region's people are at home.</summary>
    static readonly Dictionary<uint, int> LikeRegion = new()
    {
        [112001] = 1, [112002] = 2, [112003] = 3, [112004] = 5, [112005] = 9, [112006] = 11, [112007] = 15, [112008] = 18,
        [111119] = 11, [111120] = 13, [111132] = 15, [111125] = 18, [111137] = 15,
    };

    /// <summary>By the end of the story a team is done with them in one round, and finds the next ones by itself: nobody gets rich in his sleep.</summary>
    static readonly (int Level, double Share)[] OnTheRoad = [(50, 1), (60, 1), (84, .25), (100, .25)];

    public static void Write(TableSet tables)
    {
        foreach (ResMapInfo map in tables.Rows<ResMapInfo>())
        {
            if (Catalogue.Map(map.map_name) is { } drawn) map.colume = (uint)drawn.Columns;
            if (Region.All.FirstOrDefault(region => region.Map == map.id) is { } home) Settle(map, home);
            else if (LikeRegion.TryGetValue(map.id, out int number))
            {
                Region like = Region.All[number - 1];
                Factors key = number == Region.All.Count ? LastLocked : LockedLeader;
                Weigh(map, map.map_type == MapTypeEnum.E_ExploreMap ? like with { Normal = like.Normal.Times(Locked), Elite = like.Elite.Times(key) } : like);
            }
        }

        Dictionary<uint, int> levels = tables.Rows<ResMapInfo>().ToDictionary(map => map.id, map => (int)map.level);
        foreach (ResMonsterInfo monster in tables.Rows<ResMonsterInfo>())
        {
            Region? home = monster.id is >= 120100 and < 132000 ? Region.All[(int)monster.id / 100 % 100 - 1] : null;
            if (home != null) monster.drop_id = Leavings(monster, home);
            if ((home?.Level ?? PayLevel(monster, levels)) is not (> 0 and int level)) continue;
            double worth = monster.monster_type switch
            {
                MonsterType.E_EliteMonster => ElitePay,
                MonsterType.E_BossMonster when Bosses.Ten.ContainsKey(monster.id) => Bosses.Worth,
                _ when IsOfTheStory(monster) => ShareOfHunt(tables, monster),
                _ => 1,
            };
            monster.exp = (uint)Math.Round((10 + 2 * level) * worth * Lesson(monster.id));
            double found = home != null && monster.id < 130000 && !IsOfTheStory(monster) ? Curve.Between(OnTheRoad, level) : Treasure(monster.id);
            monster.gold = (uint)Math.Round((20 + 5 * level) * worth * found);
        }
    }

    /// <summary>
    /// Three treasure maps of a kind make one of the next, which has to hold more than all three, and yet no more than a few tasks bring. Leaders of
    /// sealed places and the heart demon, whom the tower has once on each floor, are harder to come by than anybody on the road; stray thoughts come by
    /// the dozen.
    /// </summary>
    static double Treasure(uint monster) => monster switch
    {
        110061 or 110064 => .7,
        110062 => 1.4,
        > 1200 and <= 1207 => 2,
        <= 1210 and > 1207 => .5,   // anybody gets something out of the last ones, who stand still for a week
        110063 or 110065 => 2.8,
        30006 or 30007 or 30008 or 30012 => 8,
        > 510000 and < 511000 => 5,
        > 511000 and < 520000 => 2.5,
        _ => 1,
    };

    /// <summary>
    /// Whoever climbs beyond the story has long outgrown the tower's maps, which teach him a tenth: a heart demon there is worth some fights on the road.
    /// </summary>
    static double Lesson(uint monster) => monster switch
    {
        > 510008 and < 511000 => 120,
        > 511008 and < 520000 => 30,
        _ => 1,
    };

    static bool IsOfTheStory(ResMonsterInfo monster) => monster.monster_type_task == TaskMonsterType.E_MainMonster;

    /// <summary>Pay counts heads.</summary>
    static double ShareOfHunt(TableSet tables, ResMonsterInfo monster)
    {
        IEnumerable<ResMonsterInfo> all = tables.Rows<ResMonsterInfo>();
        int usual = all.First(one => one.id == monster.id / 100 * 100 + 1).battle_list.Count;
        return WorthOfAHunt * usual / all.Where(one => one.task_id == monster.task_id).Sum(static one => one.battle_list.Count);
    }

    static void Settle(ResMapInfo map, Region region)
    {
        map.level = (uint)region.Level;
        map.monster_level = region == Region.All[0] ? Newcomers : (uint)region.Arrival;
        double danger = region.Level <= Danger[^1].Level ? Curve.Between(Danger, region.Level) : 1;
        Region met = region with { Elite = region.Elite.Times(new(danger, danger)) };
        Weigh(map, region.Number < WithFriends ? met
            : met with { Normal = region.Normal.Times(region.Number < WellRehearsed ? Fleeting : Steadfast(region)) });
        Harvest harvest = region.Harvest;
        map.herb_drop = $"{harvest.Food};1;40#{harvest.OtherFood};1;15#{harvest.Herb};1;33#{harvest.OtherHerb};1;12";
        map.mine_drop = $"{harvest.Ore};1;70#{harvest.OtherOre};1;30";
        map.real_drop = $"{region.Group(1)};1;18#{region.Group(2)};1;14#{region.Group(3)};1;{region.Clothes}";
    }

    static void Weigh(ResMapInfo map, Region region)
    {
        map.normal_hp = Curve.Around(region.Normal.Life, .07);
        map.elite_hp = Curve.Around(region.Elite.Life, .07);
        map.normal_attr = Curve.Around(region.Normal.Might, .05);
        map.elite_attr = Curve.Around(region.Elite.Might, .05);
    }

    /// <summary>
    /// Who walks about leaves a book now and then, an elite also equipment and pieces; who is wanted keeps books at home, and whom the story brings has
    /// whatever one finds around there.
    /// </summary>
    static string Leavings(ResMonsterInfo monster, Region region) =>
        monster.id >= 130000 ? $"{region.Books};1;30"
        : IsOfTheStory(monster) ? $"{region.Group(1)};1;18#{region.Group(2)};1;14#{region.Group(3)};1;{region.Clothes}#{region.Books};1;30"
        : monster.monster_type == MonsterType.E_EliteMonster ? $"{region.Chips};1;100"
        : $"{region.Books};1;15";

    /// <summary>The level by which somebody pays who belongs to no region; 0: only the task or the mode pays.</summary>
    static int PayLevel(ResMonsterInfo monster, Dictionary<uint, int> levels) => monster.id switch
    {
        _ when Bosses.Ten.TryGetValue(monster.id, out var boss) => boss.Level,
        10442 => 60,
        30006 => levels[111119],
        30007 => levels[111120],
        30008 => levels[111132],
        30012 => levels[111125],
        110060 => 30,
        > 110060 and <= 110065 => 45,
        > 110065 and <= 110070 => 24,
        >= 510000 and < 520000 => 58 + 2 * (int)(monster.id % 1000),
        _ => 0,
    };
}
