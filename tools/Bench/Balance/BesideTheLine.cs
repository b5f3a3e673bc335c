/*
 * Follows the main line with a plain player and, as his level rises, tries him in four other play
 * modes. Print keeps a queue of opponents for each mode, and its local function Ask runs after
 * every task, taking those from the front whose level has been reached. Measure reports wins,
 * rounds and life left, while MeetBoss reports how much life a boss lost. The account's heroes
 * carry over from task to task, so the results depend on the seed.
 */
using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// The same plain player in the play modes that have a ladder: how often he wins there, of twenty fights, in how many rounds, and how much life was left. Guardians
/// and bosses are met at their own level; the hot road at some levels, with each number of stars. A further
/// number gives him other luck, and so other companions.
/// </summary>
static class BesideTheLine
{
    const int Fights = 20;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "modes", ..]) return false;
        Print(args.Length > 2 ? ulong.Parse(args[2], CultureInfo.InvariantCulture) : 1);
        return true;
    }

    static void Print(ulong seed)
    {
        var player = new PlainPlayer();
        // Set before the line is followed, so that its draws come from the given seed.
        Chance.Seed(seed);
        Queue<uint> levels = new([12, 19, 26, 33, 40, 47, 55, 62, 70, 78, 85, 92, 98]);
        Queue<TabBossData> bosses = new(TableResMgr.All<TabBossData>());
        Queue<ResIslandLevelInfo> landings = new(TableResMgr.All<TabIslandLevelData>().Select(row => row.tab_data));
        // Sorted because Ask looks only at the front of the queue: an easy fight behind a hard one
        // would have to wait for it.
        Queue<TabChipBattleData> debts = new(TableResMgr.All<TabChipBattleData>().OrderBy(row => row.data.monster_level));
        foreach (ResTaskData _ in player.FollowTheLine()) Ask();
        // What is still queued after the last task is met at the level that the player ended with.
        // The highest uint lets every level check pass, while the printed level stays the real
        // one.
        Ask(toTheTop: true);

        void Ask(bool toTheTop = false)
        {
            uint level = toTheTop ? uint.MaxValue : CNetSys.Instance.accountCS.level;
            // One entry at a time, unlike the loops below. A rise from 18 to 27 passes both 19 and
            // 26: the first is printed now, the second after the next task.
            if (levels.TryPeek(out uint next) && next <= level)
            {
                levels.Dequeue();
                Console.WriteLine($"hot road  {CNetSys.Instance.accountCS.level,3}  {string.Join("  ", TableResMgr.All<TabPurgatoryData>().Select(row => Measure(BattleType.E_FireRoad, row.tab_data.monster_id, row.tab_data.monster_id, row.tab_data.monster_level)))}");
            }
            // The fair level decides when the boss is due, but the fight itself uses the level in
            // its row.
            while (bosses.TryPeek(out TabBossData? boss) && GameUtil.GetFairLevel(boss.tab_data.level) <= level)
            {
                bosses.Dequeue();
                (double wounds, double rounds) = MeetBoss(boss);
                Console.WriteLine($"boss      {CNetSys.Instance.accountCS.level,3}  loses {wounds:0.0%} in {rounds,4:0.0}  {boss.tab_data.id}");
            }
            while (landings.TryPeek(out ResIslandLevelInfo? landing) && landing.monster_level <= level)
            {
                landings.Dequeue();
                Console.WriteLine($"island    {CNetSys.Instance.accountCS.level,3}  {Measure(BattleType.E_HeroTower, landing.id, landing.monster_id, landing.monster_level)}  {landing.id}");
            }
            while (debts.TryPeek(out TabChipBattleData? debt) && debt.data.monster_level <= level)
            {
                debts.Dequeue();
                Console.WriteLine($"debt      {CNetSys.Instance.accountCS.level,3}  {Measure(BattleType.E_HeroChip, debt.data.id, debt.data.monster_id, debt.data.monster_level)}  {debt.data.id}");
            }
        }
    }

    /// <summary>
    /// Counts no wins, only the share of life lost, averaged over the enemy's roles and then over
    /// the fights: two roles that lose 10% and 30% make 20% for that fight.
    /// </summary>
    static (double Wounds, double Rounds) MeetBoss(TabBossData boss)
    {
        double wounds = 0, rounds = 0;
        for (int i = 0; i < Fights; i++)
        {
            BattleSys battle = MainLine.Play(BattleType.E_Boss, boss.tab_data.id, TableResMgr.GetRecordById<ResMonsterData>(boss.tab_data.id)!, boss.tab_data.level, i);
            wounds += battle.GetTeam(CampType.E_RED).roles.Average(static role => (double)role.data.subHpRate);
            rounds += battle.Round;
        }
        return (wounds / Fights, rounds / Fights);
    }

    /// <summary>
    /// Lost fights count towards rounds and life as well. With 15 wins, 90 rounds and a life sum of
    /// 12, it gives 15 in 4.5 with 60%. Rounds are whole numbers, so without the cast 90 / 20 would
    /// become 4.
    /// </summary>
    static string Measure(BattleType type, uint id, uint monster, uint level)
    {
        int wins = 0, rounds = 0;
        double life = 0;
        for (int i = 0; i < Fights; i++)
        {
            BattleSys battle = MainLine.Play(type, id, TableResMgr.GetRecordById<ResMonsterData>(monster)!, level, i);
            if (battle.IsWin) wins++;
            rounds += battle.Round;
            life += battle.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate);
        }
        return $"{wins,2} in {(double)rounds / Fights,4:0.0} {life / Fights,4:0%}";
    }
}
