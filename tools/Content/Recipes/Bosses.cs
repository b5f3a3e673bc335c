using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>The bosses of the week, who keep their wounds until Monday: how strong each is, and what a beating pays.</summary>
static class Bosses
{
    /// <summary>For which level each is made, and how hard he strikes: a plain team of that level falls after twelve rounds.</summary>
    static readonly (int Level, double Attack)[] Ten =
        [(30, 1.66), (36, 1.39), (42, 1.32), (48, 1.18), (54, 1.15), (62, 1.04), (70, 1), (76, .95), (86, .87), (100, .52)];

    const double ThinSkin = .2;

    /// <summary>From the whole of him down to a taste, in ordinary fights of his level.</summary>
    static readonly int[] Fights = [180, 120, 90, 50, 24, 6];

    public static void Write(TableSet tables, Curve curve)
    {
        Dictionary<uint, ResMonsterAttrInfo> strengths = tables.Rows<ResMonsterAttrInfo>().ToDictionary(row => row.id);
        ILookup<uint, ResBossRankInfo> ranks = tables.Rows<ResBossRankInfo>().ToLookup(row => row.boss_id);
        foreach ((ResBossInfo boss, (int level, double attack)) in tables.Rows<ResBossInfo>().Zip(Ten))
        {
            Fighters.Strengthen(strengths[boss.level], curve, level, attack, ThinSkin);
            strengths[boss.level].hp = CNetSys.BossLife;
            foreach (ResBossRankInfo row in ranks[boss.id]) row.gold = Curve.Neat(Curve.FightGold(level) * Fights[row.rank - 1]);
        }
    }
}
