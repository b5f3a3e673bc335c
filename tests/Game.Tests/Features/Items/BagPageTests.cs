/*
 * Tests the bag window and the windows around it: the buttons for each kind of item, quick use,
 * item descriptions and the red marks on the tabs. Some tests ask BagSys or ItemSections directly,
 * others open the real page, press its buttons and let game time pass with Game.Run. The
 * descriptions compare an item with what the main hero wears, so those tests dress him first.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class BagPageTests : AccountFixture
{
    [Theory]
    [InlineData(43040u, "use sell")]
    [InlineData(150003u, "use sell")]
    [InlineData(2100021u, "use sell")]
    [InlineData(300001u, "use break")]
    [InlineData(510003u, "use break")]
    [InlineData(2150001u, "use join")]
    [InlineData(2150003u, "use sell")]
    [InlineData(90026u, "sell")]
    [InlineData(60001u, "sell")]
    [InlineData(2100043u, "")]   // items of the story have no price
    [InlineData(2100028u, "")]
    [InlineData(41530u, "use")]
    public void Items_have_the_buttons_of_their_kind(uint item, string buttons)
    {
        (bool use, bool join, bool sell, bool breakUp) = BagSys.ActionsOf(new(item, 1));
        // Joins the names of the buttons shown, always in the order use, join, sell, break, so
        // that one string describes the case.
        Assert.Equal(buttons,
            string.Join(" ", new[] { use ? "use" : "", join ? "join" : "", sell ? "sell" : "", breakUp ? "break" : "" }.Where(name => name != "")));
    }

    [Theory]
    [InlineData(180001u, 200)]
    [InlineData(CNetSys.XiuLianEgg, 350)]   // as many as the hero's true qi has room for
    public void Quick_use_offers_many_pieces_at_once(uint item, int most)
    {
        Account.AddItemOne(item, 350);
        Game.Run(.1);
        RapidUseSys.Open(new(item, 1), showActions: true);
        UIManager.Instance.GetUI<UIRapidUsePageView>("uiplayer/uirapidusepage")!.UseBtn_Button.Clicked!();
        // Of the 350 pieces in the bag the first item offers 200 at once, the eggs all 350.
        Assert.Equal(most, UIManager.Instance.GetUI<UIBatchUseView>("uimessagetip/uibatchuse")!.Select_Slider.Max);
    }

    [Fact]
    public void Double_click_uses_no_other_item_than_the_chosen_one()
    {
        // One piece of each, so the chosen item is used up by the first click and the other could
        // move into its place.
        const uint Tea = 190005, Ginseng = 180004;
        Game.Begin();
        Game.Run(1);
        foreach (uint item in (uint[])[Tea, Ginseng]) Account.AddItemOne(item, 1);
        CGameRoot.OverlapState(SystemEnum.Bag);
        Game.Run(.5);
        UIBagPageView page = UIManager.Instance.GetUI<UIBagPageView>("uibag/uibagpage")!;
        // Both items must lie on the open tab, or the second click would have nothing else to hit.
        page.Tabs.AllBelow<TabTypeBtn>().Find(static tab => tab.Type == ETabType.Bag_Consume)!.SetState(true);
        Game.Run(.5);
        DoubleClick(page.StrengthBtn_Button.Object);
        // Two pieces less one leaves one; a second click that also counted would leave none.
        Assert.Equal(1u, Have(Tea) + Have(Ginseng));
    }

    [Fact]
    public void Description_compares_equipment_with_the_worn_piece()
    {
        Main.level = 90;
        // Two pieces of the same item, so after their attributes are cleared the enhancement makes
        // the difference.
        ItemOneCs worn = Add(43040), better = Add(43040);
        foreach (ItemOneCs piece in (ItemOneCs[])[worn, better]) Account.GetEquipOneCs(piece.guid)!.qualityList = [];   // random attributes
        Account.PutOnEquip(CNetSys.MainHero, worn);
        better.enhance_lv = 2;
        HeroEntry hero = MainPlayerSys.Instance.GetMainHeroEntry()!;
        // The numbers stand in the first section. Each call builds it anew and so sees later
        // changes to the worn piece.
        string Values(BagItem item) => ItemSections.Of(item, hero)[0].Text;
        Assert.Contains("↑+", Values(new(better)));
        Assert.DoesNotContain("↑", Values(new(Add(43040))));
        worn.enhance_lv = 3;
        Assert.Contains("↓-", Values(new(Add(43020))));
        // An item without a record gives no sections at all.
        Assert.Empty(ItemSections.Of(new BagItem(1, 1), hero));
    }

    [Fact]
    public void Description_compares_the_sum_of_a_jade_attribute_with_several_lines()
    {
        const uint Jade = 510004;
        Main.level = 90;
        // The worn jade has one line of 150, the new one three of 100. Summed, that is 300 - 150 =
        // +150; compared line by line, each 100 would look like a loss, hence the check for "↓"
        // below.
        Account.PutOnEquip(CNetSys.MainHero, Make(150));
        string text = ItemSections.Of(new(Make(100, 100, 100)), MainPlayerSys.Instance.GetMainHeroEntry())[0].Text;
        Assert.Contains("↑+150", text);
        Assert.DoesNotContain("↓", text);

        ItemOneCs Make(params float[] values)
        {
            ItemOneCs jade = Add(Jade);
            // All lines get the same attribute, because just equal attributes can add up.
            uint attack = TableResMgr.All<ResJadeAttrData>().First().data.id;
            Account.GetEquipOneCs(jade.guid)!.jade_attr_list = [.. values.Select(value => new SealValue { sealId = attack, sealValue = value })];
            return jade;
        }
    }

    [Fact]
    public void Description_hides_effects_that_need_a_higher_level()
    {
        ItemOneCs duskfang = Add(300001);
        // Without a hero the text has no comparison, and each call reads the present enhancement
        // level.
        string Text() => ItemSections.Of(new(duskfang), null)[0].Text;
        Assert.DoesNotContain("+0%", Text());
        duskfang.enhance_lv = 1;
        Assert.Contains("外功+0.4%", Text());
    }

    [Theory]
    [InlineData(60001u, ETabType.Bag_Book)]
    [InlineData(90026u, ETabType.Bag_Material)]
    [InlineData(520001u, ETabType.Bag_JadeGem)]   // jade chips lie among the materials, but mark the jades
    public void New_item_marks_its_tab_until_the_player_looks(uint item, ETabType tab)
    {
        // The page must be open before its tab buttons can be found. The list of buttons is used
        // again after closing and reopening, so the page has to keep the same buttons.
        CGameRoot.OverlapState(SystemEnum.Bag);
        List<TabTypeBtn> buttons = UIManager.Instance.GetUI<UIBagPageView>("uibag/uibagpage")!.Tabs.AllBelow<TabTypeBtn>();
        ETabType[] Marked() => [.. buttons.Where(static button => button.Red!.Active).Select(static button => button.Type)];
        void GetNew()
        {
            // The mark is raised by hand here, then a moment passes so that the page can show it.
            BagSys.Instance.RaiseRedDot(new(Add(item)));
            Game.Run(.1);
        }
        GetNew();
        Assert.Equal([tab], Marked());
        // Removes the new item while its tab still has the mark, so reopening has to drop a mark
        // that points to nothing.
        Account.ReduceItemOne(item, 1);
        CGameRoot.CloseOverlapState(SystemEnum.Bag);
        CGameRoot.OverlapState(SystemEnum.Bag);
        Assert.Empty(Marked());   // nothing new is left there
        GetNew();
        Assert.Equal([tab], Marked());
        // Sends the notice of a chosen tab, as if the player had looked; this time the item is
        // still in the bag and the mark must go all the same.
        Notify.Event.Fire(GameMsgID.E_GroupTab, new GameNotify { intContent = (int)tab });
        Assert.Empty(Marked());
    }
}
