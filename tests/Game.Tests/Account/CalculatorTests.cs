/*
 * Tests the formulas for fights, experience, bounties and sale prices. Calculator is called
 * through static methods with plain numbers or rows of the game's tables, so no account is set up.
 * Some results are fixed numbers; others are compared with each other or worked out again from the
 * tables, so that they follow changes to the data.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class CalculatorTests
{
    [Fact]
    public void Chances_and_factors_follow_from_attributes()
    {
        Assert.Equal(.33, Calculator.CalCritRate(1000, .1f), .0001);
        Assert.Equal(.5, Calculator.CalControlRate(2500, .1f), .0001);
        Assert.Equal(.74, Calculator.CalTwoCombRate(2500, .04f), .0001);
        // Raising the second argument from .04 to .1 adds only .01, because the rate stops at .75.
        Assert.Equal(.75, Calculator.CalTwoCombRate(2500, .1f), .0001);   // the limit
        Assert.Equal(1.5, Calculator.CalComboDagExRate(2500), .0001);
    }

    [Fact]
    public void Chances_of_low_attributes_are_small()
    {
        // Negative and zero ratings are included because a formula that divides by them could give
        // a negative chance or NaN, and InRange fails on both.
        foreach (int rating in (int[])[-5, 0, 1, 3, 50, 5000])
        {
            float[] chances = [Calculator.CalCritRate(rating, 0), Calculator.CalControlRate(rating, 0), Calculator.CalTwoCombRate(rating, 0)];
            Assert.All(chances, chance => Assert.InRange(chance, 0, 5));
            Assert.InRange(Calculator.CalCritDamg(rating), 1, 20);
        }
        Assert.True(Calculator.CalCritRate(5000, 0) > Calculator.CalCritRate(50, 0));
        var luck = new Luck(1);
        Assert.True(Calculator.JudgeAttackIsCrit(luck, 0, 1, 100));
        // Chances of 0 and 100 must not depend on what is drawn.
        Assert.False(Calculator.CalAttachState(luck, 0));
        Assert.True(Calculator.CalAttachState(luck, 100));
    }

    [Fact]
    public void Damage_depends_on_both_fighters_and_a_limited_gap_of_levels()
    {
        var (strong, weak) = (new HeroAttrSheet(), new HeroAttrSheet());
        (strong.attack, strong.magAttack, weak.defence) = (1000, 10, 300);
        // Each call gets a new Luck made with the same number, so two results differ by their
        // arguments and not by the draw.
        float Damage(FeatureEnum feature, int level, float ratio = 1) =>
            Calculator.CalSkillDamg(new(3), feature, strong, weak, level, 50, ratio);
        Assert.InRange(Damage(FeatureEnum.E_Power, 50), 600, 900);
        // Magic uses magAttack, here 10, so the 1000 of attack must not show.
        Assert.InRange(Damage(FeatureEnum.E_Magic, 50), 5, 15);
        Assert.True(Damage(FeatureEnum.E_Power, 55) > Damage(FeatureEnum.E_Power, 50));
        // Gaps of 30 and 50 levels give the same damage: the bonus has reached its limit by 30.
        Assert.Equal(Damage(FeatureEnum.E_Power, 80), Damage(FeatureEnum.E_Power, 100));
        // A negative ratio gives 0 and must not heal the target.
        Assert.Equal(0, Damage(FeatureEnum.E_Power, 50, -1));
        Assert.Equal(0, Calculator.CalSkillDamg(new(3), FeatureEnum.E_Power, weak, strong, 1, 1, 1));
    }

    [Fact]
    public void Stars_count_from_the_first()
    {
        ResHeroData hero = TableResMgr.All<ResHeroData>().First(hero => hero.is_hero);
        uint id = hero.data.id;
        List<AttrGrowValue> damage = TableResMgr.GetRecordById<TabHeroAttrStarGrowData>(hero.grow_id)!.tab_data.attackValue;
        // The table's list starts at index 0, so star 1 reads entry 0 and star 5 reads entry 4.
        // Star 0 has no entry and gives 0.
        Assert.Equal([0, damage[0].value, damage[4].value], new[] { 0, 1, 5 }.Select(star => Calculator.CalStarDamg(star, id)));
        ResAttr less = TableResMgr.GetRecordById<TabHeroParamData>(id)!.dic[(int)HeroAttrEnum.E_DamReduce];
        // The first star gives the base value and each further one adds enhance, so five stars add
        // it four times. The factor .01 turns percent into a share.
        Assert.Equal((less.value + 4 * less.enhance) * .01f, Calculator.CalStarDef(5, id), .0001f);
        Assert.Equal((0, 0), (Calculator.CalStarDamg(5, 1), Calculator.CalStarDef(5, 1)));
    }

    [Theory]
    [InlineData(9, 500)]
    [InlineData(10, 500)]
    [InlineData(12, 400)]
    [InlineData(19, 50)]
    [InlineData(60, 50)]
    public void Outgrown_maps_give_less_experience(int above, uint exp)
    {
        ResMapData map = TableResMgr.All<ResMapData>().First(map => map.data.level < 20);
        // Up to 10 levels above the map nothing is lost. Each further level costs a tenth: 12
        // above gives 80% of 500, which is 400, and 19 above gives 50. It never falls below that
        // tenth, as 60 above shows.
        Assert.Equal(exp, Calculator.CalExpAttenuate(500, map.data.id, (uint)(map.data.level + above)));
    }

    [Fact]
    public void Bounties_pay_less_after_ten_rings()
    {
        Assert.Equal((10457, 20716), (Calculator.CalExpByLevel(50, 10, 1), Calculator.CalGoldByLevel(50, 10, 1)));
        int full = Calculator.CalExpByLevel(50, 10, 3);
        // Ring 11 pays 80% of ring 10. The tolerance of a thousandth allows for rounding to whole
        // numbers.
        Assert.Equal(full * .8, Calculator.CalExpByLevel(50, 11, 3), full * .001);
        // The reduction has reached its end by ring 14.
        Assert.Equal(Calculator.CalExpByLevel(50, 14, 3), Calculator.CalExpByLevel(50, 30, 3));
        Assert.True(Calculator.CalGoldByLevel(50, 1, 9) > Calculator.CalGoldByLevel(50, 1, 1));
    }

    [Fact]
    public void Enhanced_equipment_sells_for_what_went_into_it()
    {
        ResEquipData row = TableResMgr.GetRecordById<ResEquipData>(40059)!;
        var piece = new ItemOneCs { itemId = 40059, enhance_lv = 3 };
        // PriceAfter(n) is the price of the step from level n to n + 1, so level 3 has cost steps
        // 0, 1 and 2.
        ulong spent = row.PriceAfter(0) + row.PriceAfter(1) + row.PriceAfter(2);
        Assert.Equal(spent, Calculator.CalSellPrice(piece, self: false));
        // With self, the piece's own price is added to the refund.
        Assert.Equal(spent + CNetSys.GetItemData(40059)!.data.price_sell, Calculator.CalSellPrice(piece, self: true));
        Assert.Equal(0ul, Calculator.CalSellPrice(new() { itemId = 150001 }, self: true));
    }
}
