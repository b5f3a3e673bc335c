using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Tasks;

public sealed class BountyTests : AccountFixture
{
    const uint Giver = 30104;

    [Fact]
    public void A_ring_of_bounties_is_taken_done_and_paid_one_by_one()
    {
        for (int place = 1; place <= CNetSys.RingLength; place++)
        {
            Assert.False(TaskSys.TryNpcTask(TaskType.E_Reward, Giver));
            TaskSys.AskForBounty();
            Talk.ToTheEnd();
            Assert.True(CGameRoot.SystemIsOn(SystemEnum.Task));
            CGameRoot.CloseOverlapState(SystemEnum.Task);

            ResTaskData task = TaskSys.GetTaskByType(TaskType.E_Reward)!;
            Assert.False(TaskSys.TryNpcTask(TaskType.E_Reward, Giver) || TaskSys.CompleteTask(task.tab_data.id) || TaskSys.GetRewardTask());
            foreach (Condition goal in task.condition) TaskSys.Instance.TryAddCondition(goal.id);
            ulong coins = Account.accountCS.coin;
            Assert.True(TaskSys.TryNpcTask(TaskType.E_Reward, Giver));
            Talk.ToTheEnd();
            Assert.True(Account.accountCS.coin > coins);
            Assert.False(TaskSys.CompleteTask(task.tab_data.id));
        }
        // On the first day of the story there is one ring, and he says so.
        Assert.False(TaskSys.GetRewardTask());
        Assert.Contains(GameUtil.GetText(RefusalTexts.NoRingsLeft, 1), Told());
    }

    [Fact]
    public void Whoever_skips_a_talk_hears_its_end_and_can_walk_away_from_what_it_offers()
    {
        const uint GooseSpeaks = 100101;
        uint served = 0;
        StorySys.OpenStoryUI(GooseSpeaks, _ => served++);
        Talk.Skip();
        Assert.True(Talk.IsOpen);
        Talk.Leave();
        Assert.Equal((0u, false), (served, Talk.IsOpen));

        StorySys.OpenStoryUI(TableResMgr.All<TabNPCData>().First(static npc => npc is { npc_type: NPCType.E_ShopOneNpc, dialog.Count: > 0 }), _ => served++);
        Talk.Leave();
        Assert.Equal((0u, false), (served, Talk.IsOpen));
    }

    [Fact]
    public void Whoever_walks_away_from_a_chief_or_loses_to_him_can_challenge_him_again()
    {
        foreach (ResTaskData task in TableResMgr.All<ResTaskData>().Where(static task => task is { type: TaskType.E_Main, task_type: TaskTgtType.E_NpcBattle }))
        {
            Account.SetCurrentTask(TaskType.E_Main, task.tab_data.id, anew: true);
            for (int time = 0; time < 2; time++)
            {
                Assert.True(TaskSys.TryNpcTask(TaskType.E_Main, task.tab_data.end_npc_id), task.task_name);
                Talk.Skip();
                Talk.Leave();
            }
        }
    }

    [Fact]
    public void Everybody_ends_what_he_says()
    {
        int after = 0;
        TabNPCData shop = TableResMgr.All<TabNPCData>().First(npc => npc is { npc_type: NPCType.E_ShopOneNpc, dialog.Count: > 0 });
        StorySys.OpenStoryUI(shop, _ => after++);
        Talk.ToTheEnd();
        StorySys.OpenStoryUI(new TabNPCData(new()), _ => after++);   // has nothing to say
        StorySys.OpenStoryUI(1, _ => after++);   // there is no such line
        Assert.Equal((3, false), (after, Talk.IsOpen));
    }
}
