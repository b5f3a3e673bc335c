using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>How strong the enemies of the modes are, and what a win there pays. Pay is counted in ordinary fights of the level.</summary>
static class Modes
{
    public static void Write(TableSet tables, Curve curve)
    {
        Challenges(tables);
        Island(tables);
        Halls(tables);
        Fog(tables);
        Purgatory(tables, curve);
        Tower(tables, curve);
    }

    static (uint Exp, uint Gold) Pay(uint level, double expFights, double goldFights) =>
        (Curve.Neat(Curve.FightExp((int)level) * expFights), Curve.Neat(Curve.FightGold((int)level) * goldFights));

    /// <summary>One goes there to learn, also when the next hall is still a long way off. Whoever has little else finds coins there as well.</summary>
    static void Halls(TableSet tables)
    {
        (int Level, double Fights)[] lessons = [(40, 12), (80, 18)], coins = [(20, 12), (80, 5)];
        foreach (ResMapCopyExpInfo row in tables.Rows<ResMapCopyExpInfo>())
            (row.exp, row.gold) = Pay(row.level, Math.Max(Curve.Between(lessons, (int)row.level), lessons[0].Fights), Curve.Between(coins, (int)row.level));
    }

    /// <summary>
    /// Whoever only follows the line should win these too: their pieces make his heroes grow. Coins are a trifle beside
    /// them: who has beaten everybody sweeps more than a hundred wins a day.
    /// </summary>
    static void Challenges(TableSet tables)
    {
        (int, double)[] share = [(10, .4), (40, .12), (55, .08), (100, .08)];
        foreach (ResChipBattleInfo row in tables.Rows<ResChipBattleInfo>())
        {
            row.gold = Pay(row.monster_level, 0, Curve.Between(share, (int)row.monster_level)).Gold;
            (row.normal_hp_rate, row.normal_rate) = row.monster_level switch
            {
                < 18 => ("0.5;0.6", "0.6;0.7"),
                < 20 => ("0.55;0.65", "0.65;0.75"),
                < 38 => ("0.7;0.8", "0.65;0.75"),
                < 50 => ("0.65;0.75", "0.6;0.68"),
                < 60 => ("0.85;0.95", "0.64;0.71"),
                < 62 => ("0.9;1", "0.5;0.56"),   // the kite masters hit everybody at once
                _ => ("0.75;0.85", "0.52;0.6"),
            };
        }
    }

    /// <summary>
    /// What those on the island's upper landings have of the life and of the might that their level promises. Each is weighed with the team of an
    /// evening: whoever looks whom he has before him wins within seven rounds, and a team that fights by itself hardly ever. The first five are for
    /// somebody who has just seen the end of the story, those up to the 70th for his first three or four evenings after it, each of the last ten for
    /// another evening: for the goose at the top one has bought all that there is.
    /// </summary>
    static readonly (double Life, double Might)[] Heroes =
    [
        (2.97, .76), (2.23, .89), (1.13, 1.13), (3.04, .72), (3.62, .9),
        (2.08, 1.6), (3.33, 1.57), (2.77, 1.6), (1.4, 1.55), (1.5, 1.45),
        (3.6, 1.9), (2.4, 1.9), (6.76, 1.9), (6.61, 1.9), (6.64, 2),
        (2.79, 2), (5.34, 2.1), (3.01, 2.03), (6.45, 2.1), (6.5, 1.75),
        (6.8, 2.1), (7, 2.1), (6.15, 2.19), (3.8, 2.4), (5.27, 2.4),
        (5.22, 2.16), (5.17, 2.4), (5.85, 2.4), (4.47, 2.4), (4.11, 2.3),
        (7.94, 2.5), (9.61, 2.6), (10.5, 2.44), (15.14, 2.7), (20.31, 2.8),
        (18.98, 2.8), (26.23, 2.9), (23.12, 3), (30.83, 3.1), (20.13, 3.2),
    ];

    /// <summary>
    /// Landings go through the regions one after another; every fifth is held by their elite and has a box behind it. The boxes pay, once:
    /// the landings are swept again each day. The upper third is held by heroes, for those who have nothing left to fear on any road: it begins as
    /// a fair fight for whoever has just seen the end of the story, and ends two weeks later, with stars beyond the usual. They keep their coins together:
    /// each fifth has a purse that one notices. Each teaches an eighth of a level, once, and leaves something to grow by.
    /// </summary>
    static void Island(TableSet tables)
    {
        const uint Walked = 40;
        const int StarsOfHeroes = 10;
        const double ElitePay = 1.6, OneGooseAgainstFour = 1.9, PurseOfHeroes = 2.5, LessonOfHeroes = 8;
        (int, double)[] shareOfCoins = [(10, 1.2), (60, 1), (90, .15), (100, .15)];
        foreach (ResIslandLevelInfo row in tables.Rows<ResIslandLevelInfo>())
        {
            bool elite = row.id % 5 == 0;
            double pay = elite ? ElitePay : 1;
            (row.exp, row.gold) = Pay(row.monster_level, pay, pay * Curve.Between(shareOfCoins, (int)row.monster_level));
            if (row.id > Walked)
            {
                row.gold = elite ? Curve.Neat(Curve.FightGold((int)row.monster_level) * PurseOfHeroes) : 0;
                (row.normal_hp, row.normal_attr) = ((float, float))Heroes[row.id - Walked - 1];
                row.normal_star = StarsOfHeroes;
                continue;
            }
            Region region = Region.All[((int)row.id * 3 + 9) / 10 - 1];
            Factors strength = elite ? region.Elite : region.Normal;
            bool holdsGift = row.id is 20 or 30 or Walked;
            row.normal_hp = (float)Math.Round(region.Number == 1 ? OneGooseAgainstFour : strength.Life * (holdsGift ? 1.3 : 1), 2);
            row.normal_attr = (float)Math.Round(strength.Might * Harder(row.id, elite) * (holdsGift ? 1.08 : 1), 2);
            row.normal_star = (region.Number <= 11 ? 1 : 2) + (elite ? 1 : 0);
        }
        // Whoever climbs has boxes, and what he has swept, behind him.
        static double Harder(uint landing, bool elite) => .95 + (elite ? .27 : .4) * landing / 57;

        Dictionary<uint, uint> levels = tables.Rows<ResIslandLevelInfo>().ToDictionary(row => row.id, row => row.monster_level);
        foreach (ResIslandBoxInfo box in tables.Rows<ResIslandBoxInfo>())
            (box.exp, box.gold) = Pay(levels[box.id], box.id > Walked ? LessonOfHeroes : 3, box.id % 5 == 0 ? 8 : 0);
    }

    /// <summary>
    /// Wounds are carried from floor to floor, so it begins below the level that lets one in. A team that has just come
    /// wins two or three floors. Whoever has seen the end of the story is let through to the fourteenth, where they have been waiting for him, and
    /// wins some four more; on other evenings he begins where he has come to. The last ones want more than levels.
    /// </summary>
    static void Fog(TableSet tables)
    {
        (int, double)[] level = [(1, 25), (6, 54), (13, 82), (14, 88), (25, 100)];
        (int, double)[] strength = [(25, .42), (47, .51), (54, .6), (66, .8), (82, 1), (88, 3), (91, 4.2), (94, 5.6), (98, 8.5), (100, 12)],
            fights = [(25, 6), (54, 2), (100, 1)];
        foreach (ResBattleGroundInfo row in tables.Rows<ResBattleGroundInfo>())
        {
            row.battle_level = (uint)Curve.Between(level, (int)row.id);
            row.hp_rate = row.attr_rate = (float)Math.Round(Curve.Between(strength, (int)row.battle_level), 2);
            (row.exp, row.gold) = Pay(row.battle_level, 3, Curve.Between(fights, (int)row.battle_level));
        }
    }

    /// <summary>
    /// The masters fight with all their strength, no factor softens them, and their stars make them stronger still. So each
    /// floor takes the enemy level that is as strong as a share of what stands at the player's level.
    /// </summary>
    static void Purgatory(TableSet tables, Curve curve)
    {
        (uint Player, double Share)[] floors = [(10, .5), (22, .7), (34, .85), (47, 1.05), (65, 1.5), (88, 4.8), (100, 4.4)];
        foreach (ResPurgatoryInfo row in tables.Rows<ResPurgatoryInfo>())
        {
            (row.fair_level, double share) = floors[row.id - 1];
            double stars = 1.08 + .06 * (row.normal_star - 1), wanted = curve.Power((int)row.fair_level) * share / stars;
            row.monster_level = curve.LevelWith(wanted);
            (row.exp, row.gold) = Pay(row.fair_level, 3, 3);
        }
    }

    /// <summary>
    /// Nobody's life is softened in the tower, so each floor takes the enemy level that is as strong as a share of what stands at the player's.
    /// The heart demon loses a twentieth for each stray thought that was beaten before: fair after about five, soft after ten. The first
    /// eight floors rise with the story, and whoever has seen its end begins above them. On the last ones whoever hurries past the thoughts wants
    /// people who have grown beyond the story.
    /// </summary>
    static void Tower(TableSet tables, Curve curve)
    {
        const int LastOutgrown = 8;
        const uint FirstStray = 511000;
        const double Patience = 1.15;   // whoever stands beside the demon has a trick, and it should live to show it
        (int, double)[] player = [(1, 57), (4, 73), (8, 88), (9, 96), (20, 100)], share = [(1, .84), (8, .84), (9, 2.7), (10, 3.1), (12, 4.7), (20, 16)],
            demon = [(1, 1.15), (8, 1.2), (9, 1.2), (20, 1.2)];
        foreach (ResMonsterInfo thought in tables.Rows<ResMonsterInfo>().Where(static row => row.id is > 510000 and < 520000))
        {
            int floor = (int)thought.id % 1000;
            double wanted = Curve.Between(share, floor) * curve.Power((int)Curve.Between(player, floor));
            if (floor > LastOutgrown && thought.id < FirstStray) wanted *= Patience;
            thought.level = curve.LevelWith(wanted);
        }
        foreach (ResEndlessTowerInfo row in tables.Rows<ResEndlessTowerInfo>())
        {
            row.m_def = row.m_attr = row.m_dam = .7f;
            row.b_attr = row.b_dam = (float)Math.Round(Curve.Between(demon, (int)row.layer), 2);
            row.b_def = 1.05f;
        }
    }
}
