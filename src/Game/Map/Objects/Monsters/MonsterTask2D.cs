namespace Qelmarch.Game;

/// <summary>A monster of the main story. It comes when a talk about it has ended.</summary>
public sealed class MonsterTask2D : Monster2D
{
    /// <summary>Keeps the monster beside the NPC who speaks next.</summary>
    protected override float StrayDistance => .9f;

    protected override string TitleOf(ResMonsterData monster)
    {
        bool isOrdinary = monster.monster_type == MonsterType.E_NormalMonster;
        return GameUtil.GetText(MapTexts.OfTask) + (isOrdinary ? $"{GameUtil.GetText(MapTexts.Ordinary)}\n" : base.TitleOf(monster));
    }

    protected override uint GetLevel(ResMonsterData monster) =>
        TableResMgr.GetRecordById<ResTaskData>(monster.data.task_id) is { } task ? task.tab_data.monster_level : base.GetLevel(monster);

    protected override bool IsPlant() => Map.HadSpawnTask(uid, plantId) && base.IsPlant();

    /// <summary>Called when a talk has ended; brings the monster that belongs to it.</summary>
    public void Hear(NotifyGameSpawn spawn)
    {
        if (Record?.data is not { } monster || monster.task_id != spawn.task_id || monster.dialog_id != spawn.dialog_id) return;
        Map.AddSpawnTask(uid, plantId);
        Respawn();
    }
}
