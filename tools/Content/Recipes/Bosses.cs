using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>The bosses of the week, who keep their wounds until Monday: how strong each is, and what a beating pays.</summary>
static class Bosses
{
    /// <summary>
    /// For which level each is made, how hard he strikes and how thick his skin is: a plain team of that level falls after ten rounds, a strong one
    /// soon after. The last ones are still there on another evening when somebody comes who has seen the end of the story.
    /// </summary>
    public static readonly Dictionary<uint, (int Level, double Attack, double Skin)> Ten = new()
    {
        [1201] = (30, 1.66, .2), [1202] = (36, 1.39, .2), [1203] = (42, 1.32, .2), [1204] = (48, 1.18, 1), [1205] = (54, 1.15, 2.5),
        [1206] = (62, 1.3, 2.5), [1207] = (70, 1.35, 2.5), [1208] = (76, 1.35, 3), [1209] = (86, 5, .6), [1210] = (100, 4, 1.3),
    };

    /// <summary>Each part of his life that is struck off pays like so many who stand on a road.</summary>
    public const double Worth = 15;

    /// <summary>From the whole of him down to a taste, in ordinary fights of his level.</summary>
    static readonly int[] Fights = [90, 60, 45, 25, 12, 3];

    /// <summary>Anybody gets something out of the last ones, who are there for a week: one comes for what they hold, not to be rich after a fight.</summary>
    static readonly (int, double)[] ShareOfCoins = [(62, 1), (86, .2), (100, .2)];

    public static void Write(TableSet tables, Curve curve)
    {
        Dictionary<uint, ResMonsterAttrInfo> strengths = tables.Rows<ResMonsterAttrInfo>().ToDictionary(row => row.id);
        ILookup<uint, ResBossRankInfo> ranks = tables.Rows<ResBossRankInfo>().ToLookup(row => row.boss_id);
        foreach (ResBossInfo boss in tables.Rows<ResBossInfo>())
        {
            (int level, double attack, double skin) = Ten[boss.id];
            Fighters.Strengthen(strengths[boss.level], curve, level, attack, skin);
            strengths[boss.level].hp = CNetSys.BossLife;
            double fight = Curve.FightGold(level) * Curve.Between(ShareOfCoins, level);
            foreach (ResBossRankInfo row in ranks[boss.id]) row.gold = Curve.Neat(fight * Fights[row.rank - 1]);
        }
    }
}
