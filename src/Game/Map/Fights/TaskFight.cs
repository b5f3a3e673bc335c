namespace Qelmarch.Game;

/// <summary>A fight that a task of the main story asks for. The task pays for it.</summary>
sealed class TaskFight(uint monster, uint number = 0, uint level = 0) : MonsterFight(BattleType.E_TaskNpc, monster, number, level)
{
    public override bool HasChief => true;
    public override bool HasTalk => true;
    public override int UnpaidText => FightTexts.PaidLater;

    internal override int DrawStars() => DrawStarsOfMap(isElite: true);

    protected override HeroAttrSheet AttributesOf(CSTeamOne enemy)
    {
        HeroAttrSheet sheet = base.AttributesOf(enemy);
        return TableResMgr.GetRecordById<ResTaskData>(enemy.taskid) is { } task ? sheet.Times(Draw(task.hp_rate), Draw(task.attr_rate)) : sheet;
    }
}
