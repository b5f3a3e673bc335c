namespace Qelmarch.Game.Tests.Ui;

public sealed class NewDayTests
{
    /// <summary>Pages that look different each time they open.</summary>
    static readonly SystemEnum[] Changing = [SystemEnum.Adventure, SystemEnum.Progress];
    /// <summary>Shows a hero only if the page of all heroes has opened it.</summary>
    const SystemEnum PartOfHeroes = SystemEnum.HeroUp;
    /// <summary>Pages with tips and rewards, which come and go by themselves.</summary>
    static readonly string[] Passing = ["uimessagetip", "uigamestationpage"];

    [Fact]
    public void Open_pages_are_refreshed_at_midnight()
    {
        SystemEnum[] pages = [.. SystemSweepTests.Pages.Select(static row => row.Data).Except([.. Changing, PartOfHeroes])];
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
            string[] refreshed = [.. Shown()];
            CGameRoot.SwitchStateSingleton(SystemEnum.MainHeroInfo);
            SystemSweepTests.Home(game);
            SystemSweepTests.Open(game, page);
            string[] reopened = [.. Shown()];
            wrong.AddRange(reopened.Except(refreshed).Select(line => $"{page} lacks {line}"));
            wrong.AddRange(refreshed.Except(reopened).Select(line => $"{page} still has {line}"));
            PlatformTime.Set(PlatformTime.Now.Date.AddHours(20));
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));

        // When the bag opens for the first time, new items come first. The second time would show another order.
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

    /// <summary>Uses up most of what a new day gives, and leaves some rewards to be taken.</summary>
    internal static void UseUp(CNetSys account)
    {
        account.TakeWeekSign();
        account.UpdateShopDiscount(free: true);
        account.SetPubData(TableResMgr.All<ResHeroData>().Skip(3).Take(5));
        foreach (ResAchieveData goal in TableResMgr.All<ResAchieveData>()) account.TriggerDaily(goal.type, (ulong)goal.data.need_num);
        foreach (AdType advert in Enum.GetValues<AdType>()) account.ResetLastAdNum(advert, 0);
        foreach (ChipBattleOneCs battle in account.shopRefreshCS.chipBat_lst)
        {
            battle.chance = battle.refresh = 0;
            battle.over = 1;
        }
        account.shopRefreshCS.heroIsland_lst = new() { topLevel = 5, currentLevel = 5 };
        account.copyMapCS.exp_times = 3;
        account.copyMapCS.buy_times = 2;
        account.purgatoryCs.currentMap = 4;
        account.purgatoryCs.freeRefresh = account.purgatoryCs.lastRefreshNum = 0;
        account.tasklistCS.reward_task.today_count = 15;
        account.tasklistCS.reward_task.complete_task_count = 1;
        account.battleGroundCS.free = account.roomCS.free = 1;
        account.growUpWelfCS.offline_treasure_day_last_minutes = 0;
    }

    /// <summary>A line for every visible object: its path, text, picture, and whether it can be used.</summary>
    internal static IEnumerable<string> Shown() => UIManager.Instance.uiRoot.Children.Where(static page => !Passing.Contains(page.Name)).SelectMany(Shown);

    static IEnumerable<string> Shown(SceneObject thing)
    {
        if (!thing.Active) return [];
        string itself = $"{thing.Name} {thing.Get<Label>()?.Text} {thing.Get<Image>()?.Sprite?.Name} {thing.Get<Control>()?.Interactable}";
        return thing.Children.SelectMany(Shown).Select(line => $"{thing.Name}/{line}").Prepend(itself);
    }
}
