namespace Qelmarch.Game;

/// <summary>Somebody whom a dialogue of the main line brings onto the map.</summary>
public sealed class MonsterTask2D : Monster2D
{
    /// <summary>It stays beside the NPC who speaks next.</summary>
    protected override float StrayDistance => .9f;

    protected override string TitleOf(ResMonsterData monster) =>
        "任务-" + (monster.monster_type == MonsterType.E_NormalMonster ? "普通\n" : base.TitleOf(monster));

    protected override uint GetLevel(ResMonsterData monster) =>
        TableResMgr.GetRecordById<ResTaskData>(monster.data.task_id) is { } task ? task.tab_data.monster_level : base.GetLevel(monster);

    protected override bool IsPlant() => Map.HadSpawnTask(uid) && base.IsPlant();

    /// <summary>A dialogue has ended. Was it the one that he comes with?</summary>
    public void Hear(NotifyGameSpawn spawn)
    {
        if (Record?.data is not { } monster || monster.task_id != spawn.task_id || monster.dialog_id != spawn.dialog_id) return;
        Map.AddSpawnTask(uid);
        Respawn();
    }
}
