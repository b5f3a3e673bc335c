/*
 * Tests a worn blade that eats whetstones until it is full and then gains a level for medicine.
 * The constructor runs before each test, so each one starts with a level 40 hero wearing a fresh
 * blade. Most tests call the account directly, while two also go through the workshop tab.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class DuskfangTests : AccountFixture
{
    const uint Blade = 300001, Whetstone = 90026, Medicine = 90033;

    readonly EquippedItem worn;

    ItemOneCs Fang => worn.Item.ItemRecord!;

    public DuskfangTests()
    {
        Main.level = 40;
        ItemOneCs piece = Add(Blade);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, piece));
        worn = new(piece, CNetSys.MainHero);
        // Reads away the messages that putting on the blade has caused.
        Told();
    }

    [Fact]
    public void Duskfang_eats_until_it_is_full_and_keeps_the_surplus()
    {
        // Refused because no whetstone is owned yet.
        Assert.False(Account.TemperDuskfang(worn, DuskfangFood.Whetstone));
        Pay(0, [new(Whetstone, 1000), new(Medicine, 100)]);
        // Medicine alone isn't enough while the blade isn't full.
        Assert.False(Account.LevelUpDuskfang(worn));
        uint bites = 0;
        while (Account.TemperDuskfang(worn, DuskfangFood.Whetstone)) bites++;
        Assert.Equal(1000 - bites, Have(Whetstone));
        Assert.True(CNetSys.IsDuskfangFull(worn.Item));

        // Surplus and price are taken before the level changes, as both are worked out from the
        // blade as it is now.
        int tooMuch = Fang.enhance_exp - (int)CNetSys.DuskfangNeed(worn.Item);
        uint price = CNetSys.DuskfangMedicine(worn.Item);
        Assert.True(Account.LevelUpDuskfang(worn));
        Assert.Equal((1u, tooMuch, 100 - price), (Fang.enhance_lv, Fang.enhance_exp, Have(Medicine)));
    }

    [Theory]
    [InlineData(9, 1)]
    [InlineData(10, 2)]
    [InlineData(39, 4)]
    public void Duskfang_needs_more_medicine_every_ten_levels(uint level, uint medicines)
    {
        // The rows fit level / 10 + 1: 9 gives 1, 10 gives 2, 39 gives 4.
        Fang.enhance_lv = level;
        Assert.Equal(medicines, CNetSys.DuskfangMedicine(worn.Item));
    }

    [Fact]
    public void Held_button_feeds_the_Duskfang_until_it_is_full()
    {
        Pay(0, [new(Whetstone, 100)]);
        EquipSys.OpenSys(ETabType.Equip_Yaodao);
        var page = UIManager.Instance.GetUI<UIEquipPageView>("uibag/uiequippage")!;
        UIEventListener button = UIEventListener.Get(page.Workshop.AllBelow<UIDuskfangTabView>().Single().YaodaoBtn1.Object);
        // A press released at once feeds nothing, and neither does one held for only .9, so all
        // 100 whetstones are still there.
        button.onDown!(null!);
        Assert.True(Lua.Run("EquipSys.OnPressUp()", "test"));
        Game.Run(2);
        button.onDown!(null!);
        Game.Run(.9);
        Assert.Equal(100u, Have(Whetstone));
        Game.Run(2);
        Assert.True(CNetSys.IsDuskfangFull(worn.Item));
    }

    [Fact]
    public void Duskfang_stops_at_the_level_of_its_hero()
    {
        (Fang.enhance_lv, Fang.enhance_exp) = (40, 1_000_000);
        // Experience and medicine are plentiful, so only the hero's level 40 can stop the blade.
        Pay(0, [new(Medicine, 1000)]);
        Assert.False(Account.LevelUpDuskfang(worn));
        Assert.Equal(1000u, Have(Medicine));
        // This blade lies in the bag, with 0 for its hero, and isn't fed.
        Assert.False(Account.TemperDuskfang(new(Add(Blade), 0), DuskfangFood.Advert));
    }

    [Fact]
    public void Duskfang_eats_nothing_more_at_its_last_level()
    {
        Fang.enhance_lv = worn.Item.EquipData!.Top;
        Pay(0, [new(Whetstone, 1)]);
        Assert.False(Account.TemperDuskfang(worn, DuskfangFood.Whetstone));
        Assert.Equal(1u, Have(Whetstone));
        EquipSys.OpenSys(ETabType.Equip_Yaodao);
        UIDuskfangTabView tab = UIManager.Instance.GetUI<UIEquipPageView>("uibag/uiequippage")!.Workshop.AllBelow<UIDuskfangTabView>().Single();
        Assert.Equal(GameUtil.GetText(Words.BestLevel), tab.Change.Next.Text);
    }
}
