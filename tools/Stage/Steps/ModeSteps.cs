/*
 * Opens pages that a player reaches by walking up to something on the map, by giving their systems
 * the data directly inside `Session.Do`.
 */
using Qelmarch.Game;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>Pages that somebody on the map opens.</summary>
static class ModeSteps
{
    [Step("boss ID [INSTANCE]", "what one sees who walks up to a boss of the week")]
    static void Boss(Session game, uint id, uint instance = 1) => game.Do(() =>
    {
        ResMonsterData boss = TableResMgr.GetRecordById<ResMonsterData>(id) ?? throw new StepException($"There is no monster {id}");
        // The level comes from the `TabBossData` record with the same id, or from the monster's
        // own record when there is none. `SetBossData` returns false for a monster it refuses.
        if (!BossSys.SetBossData(boss, instance, TableResMgr.GetRecordById<TabBossData>(id)?.tab_data.level ?? boss.data.level))
            throw new StepException($"{id} is no boss");
    });

    [Step("stranger Beggar|Dice", "what one sees who walks up to somebody on the road")]
    static void Stranger(Session game, AdventureKind kind) => game.Do(() => AdventureSys.Open(kind, "路人"));

    [Step("explore MAP", "the door of a sealed place")]
    static void Explore(Session game, uint map) => game.Do(() => ExploreSys.OpenSys(map));
}
