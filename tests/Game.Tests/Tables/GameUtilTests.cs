/*
 * Checks the sums, lists and texts that GameUtil works out for the rest of the game. Tests that
 * depend on the player start a TestGame and change its Account, which GameUtil then reads; the
 * others pass all they need as arguments.
 */
namespace Qelmarch.Game.Tests;

public class GameUtilTests
{
    /// <summary>
    /// Digits are cut and not rounded: 99999999 gives 9999.9万, where rounding would give 10000.0万.
    /// In these cases decimals set to false removes the digit from 万 but not from 亿.
    /// </summary>
    [Theory]
    [InlineData(9999, 10000, true, "9999")]
    [InlineData(5, 0, true, "5")]
    [InlineData(123456, 10000, false, "12万")]
    [InlineData(123456, 10000, true, "12.3万")]
    [InlineData(99999999, 0, true, "9999.9万")]
    [InlineData(1234567890, 0, false, "12.3亿")]
    [InlineData(1000000000000, 0, true, "1.0京")]
    [InlineData(ulong.MaxValue, 0, true, "1844.6垓")]
    public void Large_numbers_are_cut_to_their_unit(ulong value, ulong threshold, bool decimals, string text) =>
        Assert.Equal(text, GameUtil.FormatBigNumber(value, threshold, decimals));

    [Fact]
    public void Owned_experience_counts_for_the_first_level_only()
    {
        uint five = GameUtil.GetLevelExp(5, true), six = GameUtil.GetLevelExp(6, true);
        Assert.Equal(five + six - 10, GameUtil.SumLevelExp(5, 6, 10, true));
        // Owning one more than the level costs takes nothing off, where a plain unsigned
        // subtraction would wrap round to a huge number.
        Assert.Equal(five, GameUtil.SumLevelExp(5, 5, five + 1, true));
        Assert.Equal(0u, GameUtil.SumLevelExp(6, 5, 0, true));
    }

    [Fact]
    public void Medicines_add_amounts_and_percentages_without_overflow()
    {
        using var game = new TestGame();
        // Asks for a medicine with a single effect and a fixed amount, so that the sum below can
        // be worked out by hand.
        ResGoodsMedicineData medicine = GameUtil.GetMedicinesByAttr(HeroAttrEnum.E_Exp)
            .First(row => row.attr_list is [{ type: HeroAttrEnum.E_Exp, value: > 0 }]);
        game.Account.accountCS.medicine_lst.AddRange([new() { id = medicine.data.id }, new() { id = medicine.data.id }, new() { id = 1 }]);

        MedicineAttr attr = medicine.attr_list[0];
        // Each of the two adds its amount and its rate in per cent of 1000, which is 10 for each
        // point. The third, with id 1, adds nothing.
        Assert.Equal(1000 + 2 * (attr.value + 10 * attr.rate), GameUtil.GetMedicineAttrSum(1000));
        Assert.Equal(uint.MaxValue, GameUtil.GetMedicineAttrSum(uint.MaxValue - 1));
        game.Account.accountCS.medicine_lst = [new() { id = 190005 }];   // half as much again
        Assert.Equal(1500u, GameUtil.GetMedicineAttrSum(1000));
    }

    [Fact]
    public void First_merchant_sells_no_outgrown_equipment()
    {
        using var game = new TestGame();
        int young = GameUtil.GetJiangHuItemCount(MerchantKind.ShopOne), others = GameUtil.GetJiangHuItemCount(MerchantKind.Purgatory);
        game.Account.accountCS.level = 100;
        Assert.InRange(GameUtil.GetJiangHuItemCount(MerchantKind.ShopOne), 1, young - 1);
        // Both counts agree although the level has risen to 100 in between, so only the first
        // merchant's list shrinks.
        Assert.Equal(others, GameUtil.GetJiangHuItemCount(MerchantKind.ShopTwo));
        // Indices start at 0, so the count itself is one past the end and gives null.
        Assert.Null(GameUtil.GetJiangHuItem(MerchantKind.Purgatory, others));
    }

    [Fact]
    public void Joined_and_locked_heroes_cant_be_recruited()
    {
        using var game = new TestGame();
        List<ResHeroData> all = GameUtil.GetHeroList();
        // The list was fetched before this hero joined, so it still holds him and Skip(1) is what
        // must remain, in the same order.
        game.Account.heroDataCS.heros.Add(new() { id = all[0].data.id });
        Assert.Equal(all.Skip(1), GameUtil.GetHeroList());
        Assert.DoesNotContain(all, hero => GameUtil.IsItemLocked(hero.data.id));
    }

    /// <summary>
    /// 3725 is 3600 + 120 + 5. 90000 is 25 hours and stays so, with 0 days.
    /// </summary>
    [Theory]
    [InlineData(3725, 0, 1, 2, 5)]
    [InlineData(90000, 0, 25, 0, 0)]
    public void Seconds_are_not_folded_into_days(int seconds, int days, int hours, int minutes, int rest) =>
        Assert.Equal(new TimeParts(days, hours, minutes, rest), GameUtil.SecondsToTimeParts(seconds));
}
