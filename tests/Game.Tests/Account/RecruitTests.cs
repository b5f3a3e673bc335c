namespace Qelmarch.Game.Tests.Account;

public sealed class RecruitTests : AccountFixture
{
    [Fact]
    public void Single_draw_is_free_once_a_day()
    {
        Game.Begin();
        ulong price = (ulong)GameUtil.GetControlValInt(PriceValues.GoldForDraw);
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        Assert.Empty(Account.Draw(ECoinType.Gold, 1));
        Account.AddMoney(ECoinType.Gold, price);
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        Assert.Equal(0ul, Account.accountCS.coin);
        // draws for diamonds have a wait of their own
        Assert.Single(Account.Draw(ECoinType.Diamond, 1));

        PlatformTime.Set(PlatformTime.Now.AddHours(25));
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        Assert.Empty(Account.Draw(ECoinType.Gold, 1));
        Assert.Equal(2, Account.enrollRefreshCS.list.Count);
    }

    [Fact]
    public void Heroes_whom_the_story_needs_cant_be_drawn_or_called()
    {
        const uint Recruiting = 1002, Persons = 3, Collector = 20055;
        // the last task in which the hero is fought, or joins by the story
        Dictionary<uint, uint> needed = [];
        HashSet<uint> joined = [];
        ResTaskData[] story =
        [
            .. TableResMgr.All<ResTaskData>().Where(static task => task.type == TaskType.E_Main).OrderBy(static task => task.tab_data.order),
        ];
        foreach (ResTaskData task in story)
        {
            IEnumerable<uint> foes = task.condition.Select(static goal => TableResMgr.GetRecordById<ResMonsterData>(goal.id)).OfType<ResMonsterData>()
                .SelectMany(static foe => foe.battle_list).Select(static unit => unit.id);
            uint[] gifts = [.. task.reward.Select(static gift => gift.id)];
            foreach (uint who in foes.Concat(gifts).Where(who => !joined.Contains(who))) needed[who] = task.tab_data.order;
            joined.UnionWith(gifts);
        }
        Assert.True(needed.ContainsKey(Collector));

        foreach (ResTaskData task in story.SkipWhile(static task => task.tab_data.id != Recruiting))
        {
            Account.SetCurrentTask(TaskType.E_Main, task.tab_data.id);
            uint[] guests = [.. EnrollSys.RollRewards(Enumerable.Repeat(Persons, 300)).Select(static guest => guest.TableId).Distinct()];
            Assert.DoesNotContain(guests, guest => needed.GetValueOrDefault(guest) >= task.tab_data.order);
            Assert.True(guests.Length > 0, task.tab_data.name);
        }

        Account.AddItemOne(ChipOf(Collector), 100);
        Assert.True(Account.CompoundHero(Collector));
        Account.heroDataCS.heros.RemoveAll(static hero => hero.id == Collector);
        Account.SetCurrentTask(TaskType.E_Main, Recruiting);
        uint chips = Have(ChipOf(Collector));
        Assert.False(Account.CompoundHero(Collector));
        Assert.Equal(chips, Have(ChipOf(Collector)));
    }

    [Fact]
    public void Tavern_hero_joins_once_for_the_price()
    {
        ResHeroData guest = TableResMgr.All<ResHeroData>().First(static hero => hero.data.pub_gold > 0 && !hero.is_main);
        Account.AddMoney(ECoinType.Gold, guest.data.pub_gold - 1);
        Assert.False(Account.InviteGuest(guest, ECoinType.Gold));
        Account.AddMoney(ECoinType.Gold, guest.data.pub_gold + 1);
        Assert.Equal((true, false), (Account.InviteGuest(guest, ECoinType.Gold), Account.InviteGuest(guest, ECoinType.Gold)));
        Assert.Equal((true, guest.data.pub_gold), (Account.IsContainHero(guest.data.id), (uint)Account.accountCS.coin));
    }

    [Theory]
    [InlineData(ECoinType.Gold, 10, PriceValues.GoldForTenDraws)]
    [InlineData(ECoinType.Gold, 100, PriceValues.GoldForHundredDraws)]
    [InlineData(ECoinType.Diamond, 10, PriceValues.DiamondsForTenDraws)]
    public void Paid_draws_are_added(ECoinType currency, int count, uint priceId)
    {
        ulong price = (ulong)GameUtil.GetControlValInt(priceId);
        Account.AddMoney(currency, price - 1);
        Assert.Empty(Account.Draw(currency, count));
        Account.AddMoney(currency, 1);
        List<BagItem> drawn = Account.Draw(currency, count);
        Assert.Equal((count, 0ul), (drawn.Count, Account.GetMoney(currency)));
        foreach (BagItem item in drawn)
            Assert.True(item.Type == ItemType.E_Hero ? Account.IsContainHero(item.TableId) : Have(item.TableId) >= item.Count, item.DisplayName);
    }

    [Fact]
    public void Every_list_of_draws_gives_allowed_items()
    {
        // Lists of recruiting have small numbers, those of boxes the numbers of the boxes.
        uint[] ids = [1, 2, 3, 4, 101, 102, 103, 104, .. TableResMgr.All<ResItemData>().Select(item => item.data.id)];
        foreach (uint list in ids.Where(id => TableResMgr.GetRecordById<ResGoodsCardData>(id) != null))
        {
            List<BagItem> rolled = EnrollSys.RollRewards(Enumerable.Repeat(list, 200));
            Assert.Equal(200, rolled.Count);
            Assert.All(rolled, item => Assert.False(item.Count == 0 || GameUtil.IsItemLocked(item.TableId)));
        }
        Assert.Empty(EnrollSys.RollRewards([999999]));
    }
}
