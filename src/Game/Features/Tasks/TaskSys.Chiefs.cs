namespace Qelmarch.Game;

// How strong the chiefs of the main line come. Whoever grows beside it, or knows how to fight, would otherwise never see what they can do.
public sealed partial class TaskSys
{
    const int FameOfEase = 58, FameLost = 20, PartLost = 4;
    /// <summary>A fight that has asked something lasts so long and leaves so much of the team's life; a round more weighs as much as some life less.</summary>
    const int UsualRounds = 7;
    const double LifeLeft = .6, LifeOfRound = .04;
    /// <summary>Nobody talks about what happened at the porridge shed.</summary>
    [Ref(typeof(ResTaskInfo))] const uint FirstTalkedOf = 1009;

    /// <summary>A team that comes ahead of the story finds somebody who has heard of it. But half of what it has grown stays its own.</summary>
    public static uint LevelOfChief(ResTaskData task)
    {
        uint level = task.tab_data.monster_level, team = Math.Min(Account.GetMinLvInTeam(), Account.accountCS.level);
        return team > level ? (level + team) / 2 : level;
    }

    /// <summary>The easier one of them has fallen, the better the next is prepared. Whoever has beaten the team takes it less seriously.</summary>
    public static void SpreadWord(BattleSys fight)
    {
        if (fight.Outcome == BattleEnd.Fled) return;   // or one could run until they are weak
        if (GetTaskByType(TaskType.E_Main) is not { task_type: TaskTgtType.E_NpcBattle, tab_data.id: >= FirstTalkedOf } task
            || Ward.Behind(task.condition[0].id) == null) return;
        double left = fight.GetTeam(CampType.E_BLUE).roles.Average(static role => role.data.hpRate);
        double ease = left - LifeLeft + (UsualRounds - fight.Round) * LifeOfRound;
        Account.AddFame(fight.IsWin ? (int)Math.Round(ease * FameOfEase) : -Math.Max(FameLost, Account.tasklistCS.fame / PartLost), fight.IsWin);
    }
}
