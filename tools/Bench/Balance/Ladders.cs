/*
 * Prints the fights beside the story that a player has come up to. Each kind waits in a queue, and
 * Print, meant to be called again as the player rises, takes from the front what his level covers,
 * lets Trial fight it with the account as it stands and writes a row. Entries taken are gone, so
 * one object serves one player's run.
 */
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// Where one stands above the other: bosses, landings and debtors, each when the player comes to his level, and the hot road now and
/// then, with each number of stars.
/// </summary>
sealed class Ladders
{
    /// <summary>
    /// A first call with level 20 takes 10, 14 and 19 and prints three rows; a second call with 20
    /// prints none.
    /// </summary>
    readonly Queue<uint> hotDays = new([10, 14, 19, 26, 33, 40, 47, 55, 62, 70, 78, 85, 92, 98]);
    readonly Queue<TabBossData> bosses = new(TableResMgr.All<TabBossData>());
    readonly Queue<ResIslandLevelInfo> landings = new(TableResMgr.All<TabIslandLevelData>().Select(row => row.tab_data));
    /// <summary>
    /// Sorted because Reached stops at the first entry above the level. Bosses and landings go in
    /// the order of their tables.
    /// </summary>
    readonly Queue<TabChipBattleData> debts = new(TableResMgr.All<TabChipBattleData>().OrderBy(row => row.data.monster_level));

    /// <summary>Everybody of this level whom he hasn't met yet.</summary>
    public void Print(uint level)
    {
        foreach (uint _ in Reached(hotDays, static day => day))
            Say("hot road", string.Join("  ", TableResMgr.All<TabPurgatoryData>().Select(static row => row.tab_data)
                .Select(static cook => Trial.Of(BattleType.E_FireRoad, cook.monster_id, cook.monster_id, cook.monster_level))));
        // A boss is due at the fair level but fights at the level in his row.
        foreach (TabBossData boss in Reached(bosses, static boss => GameUtil.GetFairLevel(boss.tab_data.level)))
        {
            Trial trial = Trial.Of(BattleType.E_Boss, boss.tab_data.id, boss.tab_data.id, boss.tab_data.level);
            Say("boss", $"loses {trial.Wounds:0.0%} in {trial.Rounds,4:0.0}  {boss.tab_data.id}");
        }
        foreach (ResIslandLevelInfo landing in Reached(landings, static landing => landing.monster_level))
            Say("island", $"{Trial.Of(BattleType.E_HeroTower, landing.id, landing.monster_id, landing.monster_level)}  {landing.id}");
        foreach (TabChipBattleData debt in Reached(debts, static debt => debt.data.monster_level))
            Say("debt", $"{Trial.Of(BattleType.E_HeroChip, debt.data.id, debt.data.monster_id, debt.data.monster_level)}  {debt.data.id}");

        // Dequeues only when a loop asks for the next entry, so leaving a loop early would keep
        // the rest for the next call.
        IEnumerable<T> Reached<T>(Queue<T> steps, Func<T, uint> levelOf)
        {
            while (steps.TryPeek(out T? next) && levelOf(next) <= level) yield return steps.Dequeue();
        }
    }

    static void Say(string where, string what) => Console.WriteLine($"{where,-9} {CNetSys.Instance.accountCS.level,3}  {what}");
}
