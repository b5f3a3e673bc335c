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
        Assert.Contains(GameUtil.GetText(Because.NoRingsLeft, 1), Told());
    }

    [Fact]
    public void Once_the_story_is_told_the_ledger_leads_to_who_can_be_asked_in()
    {
        ResHeroData guest = GameUtil.GetHeroList()[^1];
        Account.AddItemOne(ChipOf(guest.data.id), (uint)GameUtil.GetLevelLimitByKind((int)guest.data.star));
        Ledger()[0].Row.Clicked!();
        Assert.Equal(guest.data.id, HeroInfoSys.Instance.nowHeroData?.HeroId);
        Assert.True(Account.CompoundHero(guest.data.id));
    }

    [Fact]
    public void The_ledger_remembers_last_weeks_prize_and_leads_to_a_missing_page_or_to_the_books()
    {
        TabBossData boss = TableResMgr.All<TabBossData>().First();
        uint instance = TaskSys.LandOf(boss) * MapData.Numbers;
        Account.SetBossChallengeCount(instance);
        Account.GetBossSpawnData(instance)!.rank_list.Add(new() { rank_value = CNetSys.BossLife });
        UIWishView[] rows = Ledger();
        Assert.Contains(rows, row => row.Next_Text.Text == $"{boss.boss_name}还留着上周的赏");

        TapBooks(rows);
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.RapidUse));   // where the page is found
        CGameRoot.CloseOverlapState(SystemEnum.RapidUse);

        foreach (var page in TableResMgr.All<ResGoodsCompData>().Single(static book => book.data.id == 84001).MaterialsList) Account.AddItemOne(page.id, 1);
        TaskSys.Instance.Close();
        TapBooks(Ledger());
        Assert.Equal((false, true), (CGameRoot.SystemIsOn(SystemEnum.Task), CGameRoot.SystemIsOn(SystemEnum.Gong)));

        static void TapBooks(UIWishView[] rows) => rows.Single(static row => row.Wish_Text.Text == "看过的红皮书").Row.Clicked!();
    }

    /// <summary>What it says once the story is told.</summary>
    UIWishView[] Ledger()
    {
        TaskCS story = Account.tasklistCS.main_task;
        story.current_task = TableResMgr.All<ResTaskData>().Last(static task => task.type == TaskType.E_Main).tab_data.id;
        story.complete_task_count = (int)story.current_task;
        TaskSys.Open(TaskType.E_Main);
        return [.. UIManager.Instance.GetUI<UITaskPageView>("uitask/uitaskpage")!.WishList.Object.Children.Select(static row => row.Get<UIWishView>()!)];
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
                if (time == 0) Talk.Skip();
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

    /// <summary>The dice man was home for a night. He tells of it for three tasks, and then is as before.</summary>
    [Theory]
    [InlineData(1018, false)]
    [InlineData(1019, true)]
    [InlineData(1021, true)]
    [InlineData(1022, false)]
    public void People_speak_of_what_has_just_happened(uint task, bool isNews)
    {
        TabNPCData keeper = TableResMgr.GetRecordById<TabNPCData>(30305u)!;
        Account.SetCurrentTask(TaskType.E_Main, task, anew: true);
        StorySys.OpenStoryUI(keeper);
        Assert.Equal(isNews, !keeper.dialog.Exists(static line => line.content == Talk.Words));
    }
}
