/*
 * Tests the ways to make equipment stronger: enhancing it for gold, feeding it other pieces to
 * raise its trait, passing on or changing that trait, and washing its qualities. Most tests give
 * the account an exact amount of gold and items with Pay, show that a call is refused while
 * something is short or not allowed, then let it succeed and compare the records and what is left.
 * Two tests work the workshop's tabs instead.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class EquipGrowthTests : AccountFixture
{
    const uint Plain = 42010, Purple = 43040, Orange = 45050, Mouthwash = 90027, Soap = 90028, Deed = 90030;

    /// <summary>Gold for the first level of a plain piece, and by how much each next one is dearer.</summary>
    static uint First => CNetSys.GetEquiAttrData(Plain)!.data.coinbase;
    static uint More => CNetSys.GetEquiAttrData(Plain)!.data.coinup;

    [Fact]
    public void Enhancing_always_succeeds_at_first_and_stops_at_the_last_level()
    {
        ItemOneCs piece = Add(Plain);
        Pay(First - 1);
        Assert.False(Account.EnhanceEquip(piece.guid, 0));
        // Pay sets the balance and doesn't add to it: one enhancement for First leaves 0, although
        // First - 1 was there before.
        Pay(First);
        Assert.True(Account.EnhanceEquip(piece.guid, 0));
        Assert.Equal((1u, 0ul), (piece.enhance_lv, Account.accountCS.coin));

        Pay(1_000_000);
        ulong spent = 0;
        while (piece.enhance_lv < 12)
        {
            // The price goes by the level before the try, so it is added before the call can raise
            // enhance_lv. From level 1 it is First + More, from level 11 First + 11 * More.
            spent += First + More * piece.enhance_lv;
            Assert.True(Account.EnhanceEquip(piece.guid, 0));
        }
        // Gold is left, so the refusal comes from level 12 being the last. The next check shows
        // that it costs nothing.
        Assert.False(Account.EnhanceEquip(piece.guid, 0));
        Assert.Equal(1_000_000 - spent, Account.accountCS.coin);
    }

    /// <summary>
    /// The chance falls by 5 a level and stops at 0: level 11 gives 100 - 55 = 45, while level 30
    /// would give -50.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(1, 95)]
    [InlineData(11, 45)]
    [InlineData(30, 0)]
    public void Enhancing_gets_harder_with_each_level(uint level, int percent) => Assert.Equal(percent, CNetSys.EnhanceChance(level, 0));

    /// <summary>
    /// A plain piece is worth 10. In the fourth row 50 of them give 500: 60, 120 and 240 pay for
    /// three levels and 80 stay. From level 2 on, the id is the level times 100 plus the trait, so
    /// trait 3 at level 10 is 1003.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, 1, 3, 0, 10, 0)]
    [InlineData(3, 0, 50, 1, 3, 1, 0, 0)]          // the trait is its own first level
    [InlineData(3, 1, 110, 1, 203, 2, 0, 0)]
    [InlineData(3, 0, 0, 50, 303, 3, 80, 0)]       // 500: three levels at once
    [InlineData(903, 9, 4290, 5, 1003, 10, 0, 4)]  // nothing is eaten beyond the top
    [InlineData(1003, 10, 0, 1, 1003, 10, 0, 1)]
    public void Eaten_pieces_raise_the_trait(uint trait, uint level, uint exp, int count, uint newTrait, uint newLevel, uint newExp, uint left)
    {
        EquippedItem target = Piece(Orange);
        EquipOneCs equip = target.Item.EquipRecord!;
        (equip.eatID, equip.eatLevel, equip.eatExp) = (trait, level, exp);
        BagItem[] food = [.. Enumerable.Range(0, count).Select(_ => new BagItem(Add(Plain)))];
        food[0].ItemRecord!.enhance_lv = 3;
        Assert.Equal(level < 10, Account.TunshiEquip(target, food));
        Assert.Equal((newTrait, newLevel, newExp), (equip.eatID, equip.eatLevel, equip.eatExp));
        // The gold spent on an eaten piece comes back: First, First + More and First + 2 * More
        // for its three levels. In the fifth row only one of five pieces is eaten, and the refund
        // shows that it is the enhanced one at the front.
        Assert.Equal((left, level < 10 ? 3 * First + 3 * More : 0ul), (Have(Plain), Account.accountCS.coin));
    }

    [Fact]
    public void Feeding_refuses_the_piece_itself_and_locked_or_worn_ones()
    {
        EquippedItem target = Piece(Orange);
        BagItem locked = new(Add(Purple)), worn = new(Add(Plain)), food = new(Add(Plain));
        Account.LockEquip(locked.Guid);
        Main.level = 20;
        Account.PutOnEquip(CNetSys.MainHero, worn.ItemRecord);
        uint before = target.Item.EquipRecord!.eatExp;
        // One locked or worn piece refuses the whole meal, even beside a good one. An empty meal,
        // the target alone and an item that isn't equipment are refused, too.
        BagItem[][] refused = [[], [target.Item], [food, locked], [food, worn], [new(Mouthwash, 1)]];
        Assert.All(refused, meal => Assert.False(Account.TunshiEquip(target, meal)));
        Assert.Equal(before, target.Item.EquipRecord.eatExp);
        // A piece listed twice counts once, and the target is passed over when there is other
        // food: 10 is gained and the target still exists.
        Assert.True(Account.TunshiEquip(target, [food, food, target.Item]));
        Assert.Equal((before + 10, 1u), (target.Item.EquipRecord.eatExp, Have(Orange)));
    }

    [Fact]
    public void Quality_can_be_chosen_again_for_the_next_feeding()
    {
        Account.ImproveLevel(CNetSys.MainHero, 90);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, Add(Orange)));
        EquipSys.OpenSys(ETabType.Equip_Tunshi);
        UIDevourTabView tab = UIManager.Instance.uiRoot.GetBelow<UIDevourTabView>()!;
        // Qualities count from 1, the toggles from 0.
        int colour = CNetSys.GetItemData(Plain)!.quality - 1;
        // The second round matters: the same tab, used once and opened again, must take the toggle
        // and feed the new piece.
        for (int meal = 0; meal < 2; meal++)
        {
            Account.AddItemOne(Plain, 1);
            Game.Run(.1);
            EquipSys.Instance.Close();
            EquipSys.OpenSys(ETabType.Equip_Tunshi);
            tab.Qualities.AllBelow<Toggle>()[colour].IsOn = true;
            tab.TunshiBtn_Button.Clicked!();
            Assert.Equal(0u, Have(Plain));
        }
    }

    [Fact]
    public void Open_workshop_can_be_sent_to_another_tab()
    {
        EquipSys.OpenSys(ETabType.Equip_Tunshi);
        // Opened without closing the first tab, which stays in the scene but must become inactive.
        EquipSys.OpenSys(ETabType.Equip_Jade);
        SceneObject pages = UIManager.Instance.uiRoot;
        Assert.True(pages.GetBelow<UIJadeTabView>()?.Object.Active);
        Assert.False(pages.GetBelow<UIDevourTabView>()!.Object.Active);
    }

    [Fact]
    public void Trait_can_be_passed_on()
    {
        EquippedItem giver = Piece(Orange), heir = Piece(Orange);
        EquipOneCs from = giver.Item.EquipRecord!, to = heir.Item.EquipRecord!;
        // The price is 200,000 gold and two deeds. Each is tried one short while the other is
        // enough.
        Pay(199_999, [new(Deed, 2)]);
        Assert.False(Account.InheritEquip(giver, heir));
        (from.eatID, from.eatLevel, from.eatExp) = (203, 2, 7);
        Assert.False(Account.InheritEquip(giver, heir));
        Pay(200_000, [new(Deed, 1)]);
        Assert.False(Account.InheritEquip(giver, heir));
        Pay(200_000, [new(Deed, 2)]);
        // Gold and deeds suffice here, so the refusal is for giver and heir being the same piece.
        Assert.False(Account.InheritEquip(giver, giver));
        Assert.True(Account.InheritEquip(giver, heir));
        Assert.Equal((203u, 2u, 7u), (to.eatID, to.eatLevel, to.eatExp));
        Assert.Equal((0u, 0u, 0u, 0ul), (from.eatLevel, from.eatExp, Have(Deed), Account.accountCS.coin));
        // The giver keeps a trait, but one of the first level, whose ids run from 1 to 10.
        Assert.InRange(from.eatID, 1u, 10u);
    }

    [Fact]
    public void Trait_changes_only_on_worn_equipment()
    {
        EquippedItem piece = Piece(Orange);
        EquipOneCs equip = piece.Item.EquipRecord!;
        (equip.eatID, equip.eatLevel) = (203, 2);
        Pay(0, [new(Mouthwash, 3)]);
        // There is enough mouthwash, but the piece isn't worn.
        Assert.False(Account.ChangeTunshiAttr(piece));
        Main.level = 85;
        Account.PutOnEquip(CNetSys.MainHero, piece.Item.ItemRecord);
        var worn = new EquippedItem(piece.Item.ItemRecord, CNetSys.MainHero);
        Assert.True(Account.ChangeTunshiAttr(worn));
        // The first change used two of three mouthwashes, and the one left doesn't pay for
        // another.
        Assert.False(Account.ChangeTunshiAttr(worn));
        // The level and the hundreds of the id stay at 2, so only the kind of trait can change.
        Assert.Equal((1u, 2u, 2u), (Have(Mouthwash), equip.eatLevel, equip.eatID / 100));
    }

    [Fact]
    public void Washed_qualities_wait_until_they_are_taken()
    {
        EquippedItem piece = Piece(Purple);
        EquipOneCs equip = piece.Item.EquipRecord!;
        List<uint> old = equip.qualityList;
        // A wash costs 20,000 gold and one soap. Here the soap is missing, next a single coin.
        Pay(20_000);
        Assert.False(Account.WashEquip(piece));
        Pay(19_999, [new(Soap, 1)]);
        Assert.False(Account.WashEquip(piece));
        // No wash has succeeded yet, so nothing waits to be taken.
        Assert.False(Account.SwapWashAttr(piece));
        Pay(20_000, [new(Soap, 1)]);
        Assert.True(Account.WashEquip(piece));
        Assert.Equal("#40, #1, #3, #5, #14, #40, save AccountDataCS, save ItemCs, save EquipCs, save DailyCS", Told());
        // Gold and soap are used up by now, so this wash costs neither.
        Assert.True(Account.WashEquipByAd(piece));
        List<uint> pending = equip.qualityList_swap;
        Assert.Same(old, equip.qualityList);
        Assert.True(Account.SwapWashAttr(piece));
        Assert.Equal(pending, equip.qualityList);
        // Taking the pending qualities uses them up.
        Assert.False(Account.SwapWashAttr(piece));
    }

    [Fact]
    public void Batch_of_washes_changes_nothing_until_a_result_is_chosen()
    {
        EquippedItem piece = Piece(Purple), simple = Piece(Plain);
        Pay(1_000_000, [new(Soap, 49)]);
        Assert.Null(Account.WashBatchEquips(piece));
        // Fifty washes at 20,000 gold and one soap each use up exactly this.
        Pay(1_000_000, [new(Soap, 50)]);
        Assert.Null(Account.WashBatchEquips(simple));
        Assert.Equal((50u, 1_000_000ul), (Have(Soap), Account.accountCS.coin));
        List<RefineCandidate> results = Account.WashBatchEquips(piece)!;
        Assert.Equal((50, 0u, 0ul), (results.Count, Have(Soap), Account.accountCS.coin));
        Assert.Equal(results[7].Before, piece.Item.EquipRecord!.qualityList);
        // The results are only returned, not kept as pending qualities, so the caller has to hand
        // the chosen one back.
        Assert.Empty(piece.Item.EquipRecord.qualityList_swap);
        Assert.False(Account.SwapBatchWashAttr(piece, []));
        Assert.True(Account.SwapBatchWashAttr(piece, results[7].Qualities));
        Assert.Equal(results[7].Qualities, piece.Item.EquipRecord.qualityList);
    }
}
