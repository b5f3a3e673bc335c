namespace Qelmarch.Game.Tests.Ui;

public sealed class NewDayTests
{
    /// <summary>Pages that show something else each time.</summary>
    static readonly SystemEnum[] Restless = [SystemEnum.Adventure, SystemEnum.Progress];
    /// <summary>Shows a hero only if the page of all heroes has opened it.</summary>
    const SystemEnum PartOfHeroes = SystemEnum.HeroUp;
    static readonly string[] PassingBy = ["uimessagetip", "uigamestationpage"];

    [Fact]
    public void Open_pages_are_refreshed_at_midnight()
    {
        SystemEnum[] pages = [.. SystemSweepTests.Pages.Select(static row => row.Data).Except([.. Restless, PartOfHeroes])];
        using TestGame game = new TestGame("2030-05-05 20:00:00").Load();
        game.Begin();
        SystemSweepTests.Enrich(game.Account);
        List<string> wrong = [];
        foreach (SystemEnum page in pages)
        {
            UseUp(game.Account);
            SystemSweepTests.Home(game);
            if (page == SystemEnum.Bag) ClearBagDot();
            SystemSweepTests.Open(game, page);
            PlatformTime.Set(PlatformTime.Now.Date.AddDays(1));
            game.Run(1);
            string[] seen = [.. Shown()];
            CGameRoot.SwitchStateSingleton(SystemEnum.MainHeroInfo);
            SystemSweepTests.Home(game);
            SystemSweepTests.Open(game, page);
            string[] there = [.. Shown()];
            wrong.AddRange(there.Except(seen).Select(line => $"{page} lacks {line}"));
            wrong.AddRange(seen.Except(there).Select(line => $"{page} still has {line}"));
            PlatformTime.Set(PlatformTime.Now.Date.AddHours(20));
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));

        // Only the first look into the bag begins with what has just come.
        void ClearBagDot()
        {
            SystemSweepTests.Open(game, SystemEnum.Bag);
            SystemSweepTests.Home(game);
        }
    }

    [Fact]
    public void Festival_tabs_come_and_go_on_the_open_page()
    {
        using TestGame game = new TestGame("2030-01-21 20:00:00").Load();
        game.Begin();
        SystemSweepTests.Open(game, SystemEnum.Welfare);
        UIWelfarePageView page = UIManager.Instance.GetUI<UIWelfarePageView>("uiwelfare/uiwelfarepage")!;
        (bool, bool, bool) Tabs() => (page.Tabs.Active, page.Tab07_Toggle.Object.Active, page.Tab08_Toggle.Object.Active);
        Assert.Equal((false, false, false), Tabs());
        Turn(new(2030, 1, 22));
        Assert.Equal((true, true, true), Tabs());
        page.Tab08_Toggle.IsOn = true;
        Assert.True(page.Swaps.Object.Active);
        Turn(new(2030, 2, 16));
        Assert.Equal((false, false, false), Tabs());
        Assert.True(page.Sign.Object.Active && !page.Swaps.Object.Active);

        void Turn(DateTime day)
        {
            PlatformTime.Set(day);
            game.Run(.1);
        }
    }

    /// <summary>Nothing is left of the day, and some of what it gives still waits.</summary>
    internal static void UseUp(CNetSys account)
    {
        account.TakeWeekSign();
        account.UpdateShopDiscount(free: true);
        account.SetPubData(TableResMgr.All<ResHeroData>().Skip(3).Take(5));
        foreach (ResAchieveData goal in TableResMgr.All<ResAchieveData>()) account.TriggerDaily(goal.type, (ulong)goal.data.need_num);
        foreach (AdType advert in Enum.GetValues<AdType>()) account.ResetLastAdNum(advert, 0);
        foreach (ChipBattleOneCs battle in account.shopRefreshCS.chipBat_lst) (battle.chance, battle.refresh, battle.over) = (0, 0, 1);
        account.shopRefreshCS.heroIsland_lst = new() { topLevel = 5, currentLevel = 5 };
        (account.copyMapCS.exp_times, account.copyMapCS.buy_times) = (3, 2);
        (account.purgatoryCs.currentMap, account.purgatoryCs.freeRefresh, account.purgatoryCs.lastRefreshNum) = (4, 0, 0);
        (account.tasklistCS.reward_task.today_count, account.tasklistCS.reward_task.complete_task_count) = (15, 1);
        (account.battleGroundCS.free, account.roomCS.free, account.growUpWelfCS.offline_treasure_day_last_minutes) = (1, 1, 0);
    }

    internal static IEnumerable<string> Shown() => UIManager.Instance.uiRoot.Children.Where(static page => !PassingBy.Contains(page.Name)).SelectMany(Shown);

    static IEnumerable<string> Shown(SceneObject thing)
    {
        if (!thing.Active) return [];
        string itself = $"{thing.Name} {thing.Get<Label>()?.Text} {thing.Get<Image>()?.Sprite?.Name} {thing.Get<Control>()?.Interactable}";
        return thing.Children.SelectMany(Shown).Select(line => $"{thing.Name}/{line}").Prepend(itself);
    }
}
