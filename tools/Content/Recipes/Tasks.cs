using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>What the main line pays, and how strong the people are whom it sends one to fight.</summary>
static class Tasks
{
    const uint FirstFightId = 140000;

    public static void Write(TableSet tables)
    {
        Dictionary<uint, ResMonsterInfo> monsters = tables.Rows<ResMonsterInfo>().ToDictionary(monster => monster.id);
        foreach (ResTaskInfo task in tables.Rows<ResTaskInfo>().Where(task => (TaskType)task.type == TaskType.E_Main))
        {
            // The first chapter teaches, and whoever learns gets on quickly.
            bool teaches = task.rewardtask_count == 1;
            task.exp = Curve.Neat(Curve.LevelNeed((int)task.level) * (teaches ? 1 : .35));
            if (task.id != 1003) task.gold = Curve.Neat(5 * Curve.FightGold((int)task.level));
            if ((TaskTgtType)task.task_type == TaskTgtType.E_NpcBattle) Oppose(task, monsters[FirstFightId + task.id]);
        }
    }

    /// <summary>Heroes have a fifth less life than their attributes promise; the last fight of a chapter is one to remember.</summary>
    static void Oppose(ResTaskInfo task, ResMonsterInfo foes)
    {
        Factors usual = Region.All.First(region => region.Map == task.end_scene_id).Normal;
        double heroes = foes.battle_list.Count(foe => foe.id < 21000) / (double)foes.battle_list.Count;
        bool last = (MonsterType)foes.monster_type == MonsterType.E_EliteMonster;
        task.normal_hp_rate = Curve.Around(usual.Life * (1 - .2 * heroes) * (last ? 1.25 : 1), .07);
        task.normal_rate = Curve.Around(usual.Might * (last ? 1.15 : 1), .07);
    }
}
