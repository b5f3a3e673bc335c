/*
 * Checks the ways to get heroes and items: free and paid draws, tavern guests and the lists that
 * rewards are rolled from. Most tests give the account an exact sum, make the call and compare
 * what is left with the price. Two others only read the game's tables, through MainStory and
 * DuelsOf, to make sure that luck can't hand out heroes or boss chips that the main story still
 * needs.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class RecruitTests : AccountFixture
{
    [Fact]
    public void Single_draw_is_free_once_a_day()
    {
        Game.Begin();
        ulong price = (ulong)GameUtil.GetControlValInt(PriceValues.GoldForDraw);
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        // The free draw is used and there is no gold, so the result is an empty list.
        Assert.Empty(Account.Draw(ECoinType.Gold, 1));
        Account.AddMoney(ECoinType.Gold, price);
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        // Nothing is left of exactly one price, so the second draw was paid and the first one was
        // free.
        Assert.Equal(0ul, Account.accountCS.coin);
        // draws for diamonds have a wait of their own
        Assert.Single(Account.Draw(ECoinType.Diamond, 1));

        PlatformTime.Set(PlatformTime.Now.AddHours(25));
        Assert.Single(Account.Draw(ECoinType.Gold, 1));
        Assert.Empty(Account.Draw(ECoinType.Gold, 1));
        // Two free draws with gold and one with diamonds leave two records, so the list grows by
        // coin and not by draw.
        Assert.Equal(2, Account.enrollRefreshCS.list.Count);
    }

    [Fact]
    public void All_heroes_but_those_of_the_main_story_can_be_drawn()
    {
        // Collects the heroes kept for the story: the main hero, the rewards of its tasks and, in
        // the loop below, those fought in its duels.
        HashSet<uint> needed = [CNetSys.MainHero, .. MainStory.SelectMany(static task => task.reward).Select(static gift => gift.id)];
        foreach (ResMonsterData duel in MainStory.SelectMany(DuelsOf))
            needed.UnionWith(duel.battle_list.Select(static enemy => enemy.id).Append(duel.data.model_id));
        IEnumerable<ResHeroData> heroes = TableResMgr.All<ResHeroData>().Where(static hero => hero.is_hero);
        // The comparison demands exactly one of the two: a hero of the story that can be drawn
        // fails, and so does another hero that can't. The name tells which row of the table is
        // wrong.
        Assert.All(heroes, hero => Assert.True(CNetSys.GetItemData(hero.data.id)!.data.siphon != needed.Contains(hero.data.id), hero.hero_name));
    }

    [Fact]
    public void Chips_of_a_boss_drop_only_on_maps_that_open_after_the_last_duel()
    {
        List<string> early = [];
        HashSet<uint> toCome = [];
        // Goes through the story backwards, so that toCome holds the chips of the duels of this
        // task and of those after it when the maps of the task are checked.
        foreach (ResTaskData task in MainStory.OrderByDescending(static task => task.tab_data.order))
        {
            toCome.UnionWith(DuelsOf(task).Select(static duel => ChipOf(duel.data.model_id)).Where(static chip => chip != 0));
            foreach (int map in task.lock_mapid)
            {
                IEnumerable<ResMonsterData> carriers = MonstersOn((uint)map).Where(monster => ChipsOf(monster).Any(toCome.Contains));
                // Names are collected over all tasks, so a failure lists every monster that drops
                // a chip too early.
                early.AddRange(carriers.Select(static monster => monster.monster_name));
            }
        }
        Assert.Empty(early);

        // Which monsters stand on a map comes from the places in the art catalogue; the table only
        // gives the name of the map.
        static IEnumerable<ResMonsterData> MonstersOn(uint map) => Art.Catalogue.Map(TableResMgr.GetRecordById<ResMapData>(map)!.map_name)!.Places
            .Where(static place => place.Role == "monster").Select(static place => TableResMgr.GetRecordById<ResMonsterData>((uint)place.Id)!);

        // A drop group without a row in the table counts as empty.
        static IEnumerable<uint> ChipsOf(ResMonsterData monster) => monster.drops
            .SelectMany(static group => TableResMgr.GetRecordById<ResDropData>(group.id)?.drop ?? []).Select(static item => item.id);
    }

    static IEnumerable<ResTaskData> MainStory => TableResMgr.All<ResTaskData>().Where(static task => task.type == TaskType.E_Main);

    /// <summary>
    /// Only for this type of task are the ids of the goals looked up as monsters, so other tasks
    /// have no duels.
    /// </summary>
    static IEnumerable<ResMonsterData> DuelsOf(ResTaskData task) => task.task_type != TaskTgtType.E_NpcBattle ? []
        : task.condition.Select(static goal => TableResMgr.GetRecordById<ResMonsterData>(goal.id)!);

    [Theory]
    [InlineData(ECoinType.Gold)]
    [InlineData(ECoinType.Diamond)]
    public void Tavern_hero_joins_once_for_the_price(ECoinType coin)
    {
        ResHeroData guest = TableResMgr.All<ResHeroData>().First(hero => PriceOf(hero) > 0 && !hero.is_main);
        Account.AddMoney(coin, PriceOf(guest) - 1);
        Assert.False(Account.InviteGuest(guest, coin));
        // Together with the first sum this makes twice the price. The second invitation could be
        // paid, so it is refused because the hero has already joined.
        Account.AddMoney(coin, PriceOf(guest) + 1);
        Assert.Equal((true, false), (Account.InviteGuest(guest, coin), Account.InviteGuest(guest, coin)));
        Assert.Equal((true, PriceOf(guest)), (Account.IsContainHero(guest.data.id), Account.GetMoney(coin)));

        ulong PriceOf(ResHeroData hero) => coin == ECoinType.Gold ? hero.data.pub_gold : hero.data.pub_diamond;
    }

    [Theory]
    [InlineData(ECoinType.Gold, 40_000)]
    [InlineData(ECoinType.Diamond, 40)]
    public void Other_guests_get_dearer_with_each_draw_of_the_day(ECoinType coin, ulong price)
    {
        Account.pubCS.refresh_count = 2;
        // One coin too few is refused, and one more then suffices, so the refusal has taken
        // nothing.
        Account.AddMoney(coin, price - 1);
        Assert.False(Account.CallOtherGuests(coin));
        Account.AddMoney(coin, 1);
        Assert.True(Account.CallOtherGuests(coin));
        Assert.Equal(0ul, Account.GetMoney(coin));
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
        // Ten draws for diamonds end with a hero, so the last item is the one to look at.
        if (currency == ECoinType.Diamond) Assert.Equal(ItemType.E_Hero, drawn[^1].Type);
        // Heroes are looked up in the account and other items counted. The count may be higher
        // than that of one drawn item, since the same item can be drawn twice.
        foreach (BagItem item in drawn)
            Assert.True(item.Type == ItemType.E_Hero ? Account.IsContainHero(item.TableId) : Have(item.TableId) >= item.Count, item.DisplayName);
    }

    [Fact]
    public void Every_list_of_draws_gives_allowed_items()
    {
        // Lists of recruiting have small numbers, those of boxes the numbers of the boxes.
        uint[] ids = [1, 2, 3, 4, 101, 102, 103, 104, .. TableResMgr.All<ResItemData>().Select(item => item.data.id)];
        // Many items are not boxes and have no list, so their ids are left out.
        foreach (uint list in ids.Where(id => TableResMgr.GetRecordById<ResGoodsCardData>(id) != null))
        {
            // Each list is rolled 200 times to reach rare rows too, and each roll must give one
            // item that has a count and isn't locked.
            List<BagItem> rolled = EnrollSys.RollRewards(Enumerable.Repeat(list, 200));
            Assert.Equal(200, rolled.Count);
            Assert.All(rolled, item => Assert.False(item.Count == 0 || GameUtil.IsItemLocked(item.TableId)));
        }
        // An unknown list gives no items and doesn't throw.
        Assert.Empty(EnrollSys.RollRewards([999999]));
    }
}
