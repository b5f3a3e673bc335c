using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Lists what the player owns and has done. Two equal lists show that nothing was lost and nothing was given twice.</summary>
static class Belongings
{
    public static string List()
    {
        CNetSys account = CNetSys.Instance;
        return string.Join('\n',
        [
            $"level {account.accountCS.level} {account.accountCS.exp}", $"coins {account.accountCS.coin}", $"diamonds {account.accountCS.diamond}",
            .. Goals(account.tasklistCS.main_task), .. Goals(account.tasklistCS.reward_task),
            .. account.bagCS.array.Select(static thing => $"thing {thing.itemId} x{thing.num} +{thing.enhance_lv}"),
            .. account.heroDataCS.heros.Select(static hero => $"hero {hero.id} {hero.level} {hero.exp} {hero.star} at {hero.station} wears {Worn(hero)}"),
        ]);
    }

    static string Worn(HeroOneCS hero) => string.Join(' ', hero.arm_lst.Select(static piece => $"{piece.itemId}+{piece.enhance_lv}"));

    static IEnumerable<string> Goals(TaskCS line) =>
        [$"task {line.current_task}", .. line.schedule.Select(static goal => $"beaten {goal.id} {goal.have_count}/{goal.count}")];
}
