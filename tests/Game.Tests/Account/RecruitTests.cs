namespace Qelmarch.Game.Tests.Account;

public sealed class RecruitTests : AccountFixture
{
    [Fact]
    public void One_draw_a_day_is_free()
    {
        Game.Begin();
        ulong price = (ulong)GameUtil.GetControlValInt(Prices.GoldForDraw);
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        Assert.Empty(Account.Draw(ECoinType.Gold, 1));
        Account.AddMoney(ECoinType.Gold, price);
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        Assert.Equal(0ul, Account.accountCS.coin);
        // Diamonds wait on their own.
        Assert.Single(Account.Draw(ECoinType.Diamond, 1));

        PlatformTime.Set(PlatformTime.Now.AddHours(25));
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        Assert.Empty(Account.Draw(ECoinType.Gold, 1));
        Assert.Equal(2, Account.enrollRefreshCS.list.Count);
    }

    [Theory, InlineData(ECoinType.Gold), InlineData(ECoinType.Diamond)]
    public void The_first_guest_is_a_person(ECoinType money)
    {
        const int Players = 20;
        Account.AddMoney(money, (ulong)GameUtil.GetControlVal(CNetSys.GetDrawPriceId(money, 1)) * Players);
        for (int i = 0; i < Players; i++)
        {
            Assert.Equal(ItemType.E_Hero, Assert.Single(Account.Draw(money, 1)).Type);
            Account.enrollRefreshCS.list.Clear();
        }
    }

    [Fact]
    public void Whoever_pays_for_rare_guests_one_by_one_meets_somebody_first_and_every_tenth_time()
    {
        Account.SetCurrentTask(TaskType.E_Main, 1045);   // most of them live further along the road
        Account.Draw(ECoinType.Diamond, 1);
        Account.AddMoney(ECoinType.Diamond, (ulong)GameUtil.GetControlValInt(Prices.DiamondsForDraw) * 21);
        for (int i = 0; i < 21; i++)
        {
            int known = Account.heroDataCS.heros.Count;
            Account.Draw(ECoinType.Diamond, 1);
            if (i % 10 == 0) Assert.Equal(known + 1, Account.heroDataCS.heros.Count);
        }
    }

    [Fact]
    public void Ten_rare_guests_bring_somebody_new_while_anybody_is_left()
    {
        Account.AddMoney(ECoinType.Diamond, (ulong)GameUtil.GetControlValInt(Prices.DiamondsForTenDraws) * 100);
        List<uint> Great() => [.. Account.heroDataCS.heros.Select(static hero => hero.id).Where(CNetSys.IsGreat)];
        for (int i = 0; i < 10; i++) Account.Draw(ECoinType.Diamond, 10);
        Assert.True(Great().Count <= 1);   // one great name is enough for a beginner
        Account.SetCurrentTask(TaskType.E_Main, 1045);   // most of them live further along the road
        Account.ImproveLevel(CNetSys.MainHero, 60);
        while (Account.GreatGuestsDue > 0)
        {
            int had = Great().Count;
            Account.Draw(ECoinType.Diamond, 10);
            Assert.Equal(had + 1, Great().Count);
        }

        ResHeroData[] guests = [.. GameUtil.GetHeroList().Where(hero => hero.data.star > 1 && Account.CanBeGuest(hero)
            && CNetSys.GetItemData(hero.data.id)!.data.siphon && !Activity7DaySys.Promises(hero.data.id))];
        while (guests.Any(guest => !Account.IsContainHero(guest.data.id)))
        {
            int before = Account.heroDataCS.heros.Count;
            List<BagItem> drawn = Account.Draw(ECoinType.Diamond, 10);
            Assert.True(Account.heroDataCS.heros.Count > before);
            Assert.DoesNotContain(drawn.SkipLast(1), card => card.TableId == drawn[^1].TableId);
        }
    }

    /// <summary>While there are any left; then each ten has notes for somebody of the team.</summary>
    [Theory, InlineData(1002), InlineData(1035), InlineData(1099)]
    public void A_hundred_regulars_keep_the_promise_of_ten_tens_and_cost_less(uint task)
    {
        ulong tens = 10 * (ulong)GameUtil.GetControlVal(Prices.GoldForTenDraws), price = (ulong)GameUtil.GetControlVal(Prices.GoldForHundredDraws);
        Assert.True(price < tens);
        Account.SetCurrentTask(TaskType.E_Main, task);
        Account.ImproveLevel(CNetSys.MainHero, 30);
        ResHeroData[] regulars = [.. GameUtil.GetHeroList().Where(hero => hero.data.star is 1 or 2 && Account.CanBeGuest(hero)
            && CNetSys.GetItemData(hero.data.id)!.data.siphon && !Activity7DaySys.Promises(hero.data.id))];
        int Left() => regulars.Count(hero => !Account.IsContainHero(hero.data.id));
        HeroOneCS[] team = [Main, Join(Companion)];
        for (int left = Left(), times = 0; times < 4; times++, left = Left())
        {
            HashSet<uint> known = [.. Account.heroDataCS.heros.Select(static hero => hero.id)];
            Account.AddMoney(ECoinType.Gold, price);
            List<BagItem> drawn = Account.Draw(ECoinType.Gold, 100);
            Assert.True(left - Left() >= Math.Min(left, 10), $"{left} were left, {left - Left()} came");
            if (left == 0) Assert.All(drawn.Chunk(10), ten => Assert.Contains(ten[^1].TableId, team.Select(static hero => hero.id)));
        }
    }

    [Fact]
    public void What_guests_bring_is_worth_it_at_the_level_of_the_player()
    {
        const uint RareGuest = 2, Soup = 150004, Rice = 150005;
        Account.ImproveLevel(CNetSys.MainHero, 97);
        HeroOneCS friend = Join(Companion);
        (friend.level, friend.star) = (95, 6);
        List<BagItem> brought = EnrollSys.RollRewards(Enumerable.Repeat(RareGuest, 300));
        Assert.All(brought, static item => Assert.Equal(item.Type == ItemType.E_Equip, item.Count == 1));
        Assert.Contains(brought, static item => item.TableId == Rice);
        Assert.DoesNotContain(brought, static item => item.TableId == Soup);

        // There is only one of each thing that somebody has left behind.
        uint[] left = [.. brought.Where(static item => item.Type == ItemType.E_Equip).Select(static item => item.TableId)];
        Assert.Equal(left.Distinct(), left);
        Account.AddItemOne(left[0], 1);
        Assert.DoesNotContain(EnrollSys.RollRewards(Enumerable.Repeat(RareGuest, 300)), item => item.TableId == left[0]);

        uint guest = brought.First(item => item.Type == ItemType.E_Hero && !Account.IsContainHero(item.TableId)).TableId;
        Account.AddHeros(guest, 1);
        Assert.Equal((95u, 6u), (Account.GetHero(guest)!.level, Account.GetHero(guest)!.star));

        friend.star = CNetSys.UsualStars + 3;   // only those can have as many who have gone further than he has
        guest = brought.First(item => item.Type == ItemType.E_Hero && !Account.IsContainHero(item.TableId)).TableId;
        Account.AddHeros(guest, 1);
        Assert.Equal(CNetSys.UsualStars, Account.GetHero(guest)!.star);
    }

    [Fact]
    public void Whoever_the_story_still_needs_comes_neither_by_luck_nor_for_chips()
    {
        const uint Recruiting = 1002, Persons = 3, Collector = 20055;
        // The last task in which somebody is fought, or joins by himself.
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
    public void A_guest_of_the_tavern_joins_once_and_for_his_price()
    {
        ResHeroData guest = TableResMgr.All<ResHeroData>().First(static hero => hero.data.pub_gold > 0 && !hero.is_main);
        Account.AddMoney(ECoinType.Gold, guest.data.pub_gold - 1);
        Assert.False(Account.InviteGuest(guest, ECoinType.Gold));
        Account.AddMoney(ECoinType.Gold, guest.data.pub_gold + 1);
        Assert.Equal((true, false), (Account.InviteGuest(guest, ECoinType.Gold), Account.InviteGuest(guest, ECoinType.Gold)));
        Assert.Equal((true, guest.data.pub_gold), (Account.IsContainHero(guest.data.id), (uint)Account.accountCS.coin));
    }

    [Theory]
    [InlineData(ECoinType.Gold, 10, Prices.GoldForTenDraws)]
    [InlineData(ECoinType.Gold, 100, Prices.GoldForHundredDraws)]
    [InlineData(ECoinType.Diamond, 10, Prices.DiamondsForTenDraws)]
    public void What_is_paid_for_arrives(ECoinType currency, int count, uint priceId)
    {
        ulong price = (ulong)GameUtil.GetControlValInt(priceId);
        Account.AddMoney(currency, price - 1);
        Assert.Empty(Account.Draw(currency, count));
        Account.AddMoney(currency, 1);
        List<BagItem> drawn = Account.Draw(currency, count);
        Assert.Equal((count, 0ul), (drawn.Count, Account.GetMoney(currency)));
        Assert.All(drawn.Chunk(10), static ten => Assert.Contains(ten, static item => item.Type == ItemType.E_Hero || item.SubType == ItemType.E_HeroChip));
        foreach (BagItem item in drawn)
            Assert.True(item.Type == ItemType.E_Hero ? Account.IsContainHero(item.TableId) : Have(item.TableId) >= item.Count, item.DisplayName);
    }

    [Fact]
    public void Every_card_gives_something_and_only_what_it_may()
    {
        foreach (ResGoodsCardData card in TableResMgr.All<ResGoodsCardData>())
        {
            List<BagItem> rolled = EnrollSys.RollRewards(Enumerable.Repeat(card.data.id, 200));
            Assert.Equal(200, rolled.Count);
            Assert.All(rolled, item => Assert.False(item.Count == 0 || GameUtil.IsItemLocked(item.TableId)));
        }
        Assert.Empty(EnrollSys.RollRewards([999999]));
    }
}
