/*
 * Tests how heroes gain experience, stars, skill levels and tempering, and where each of these
 * stops. Most tests try a step with one thing missing, then supply exactly that and try again,
 * which also shows that a refusal costs nothing. Experience is different: a call that returns
 * false may still have raised the hero up to the limit. Join brings in a companion, Feed supplies
 * a tempering step, and Have counts what is left.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class HeroGrowthTests : AccountFixture
{
    [Fact]
    public void Companions_stop_at_the_level_of_the_player()
    {
        HeroOneCS hero = Join(Companion);
        // at the player's level, experience stops one point below the next level
        Assert.True(Account.ImproveHeroExp(Companion, 1));
        Assert.False(Account.ImproveHeroExp(Companion, 1000));
        // False only says that the limit was reached; the part of the 1000 points that fitted was
        // still added.
        Assert.Equal((1u, Need(1, false) - 1), (hero.level, hero.exp));
        Assert.False(Account.ImproveHeroExp(Companion, 1000));

        Account.ImproveLevel(CNetSys.MainHero, 8);
        Assert.Equal(8u, Account.accountCS.level);
        (hero.level, hero.exp) = (7, 0);
        // This is exactly enough for level 8 with nothing left over, yet exp ends one point below
        // level 9: reaching the player's level fills it up.
        Assert.False(Account.ImproveHeroExp(Companion, Need(7, false)));
        Assert.Equal((8u, Need(8, false) - 1), (hero.level, hero.exp));
        Assert.False(hero.skill_lst[1].islock);
    }

    [Fact]
    public void Main_hero_stops_at_the_last_level()
    {
        Assert.True(Account.ImproveHeroExp(CNetSys.MainHero, Need(1, true) + Need(2, true) + 7));
        // The main hero and the account carry the same level and experience, and both must move
        // together.
        Assert.Equal((3u, 7u, 3u, 7u), (Main.level, Main.exp, Account.accountCS.level, Account.accountCS.exp));
        // With 7 points already there, adding uint.MaxValue would wrap round to 6. The gain must
        // end at the last level instead, with its experience full and not one point below.
        Assert.False(Account.ImproveHeroExp(CNetSys.MainHero, uint.MaxValue));
        Assert.Equal(((uint)GameUtil.GetMaxLevel(), Need((uint)GameUtil.GetMaxLevel(), true)), (Main.level, Account.accountCS.exp));
        Assert.False(Account.ImproveHeroExp(CNetSys.MainHero, 1));
        // The companion hasn't joined in this test, so there is no hero to raise.
        Assert.False(Account.ImproveHeroExp(Companion, 1));
    }

    /// <summary>
    /// The price is the id of a control value that holds the number of chips, not the number
    /// itself.
    /// </summary>
    [Theory]
    [InlineData(3, 904, 0)]
    [InlineData(9, 910, 0)]
    [InlineData(10, 911, 5)]
    [InlineData(12, 913, 15)]
    public void Stars_cost_pills_above_the_tenth(uint star, uint price, uint sweets)
    {
        HeroOneCS hero = Join(Star);
        hero.star = star;
        // From the tenth star on, a breakthrough is needed first, whatever the hero owns.
        if (star >= 10)
        {
            Assert.False(Account.ImproveHeroStar(Star));
            hero.rise.is_rise = true;
        }
        uint chips = (uint)GameUtil.GetControlValInt(price);
        // One chip short, and further down one pill short, must be refused. The check before the
        // final call proves that the refusals took nothing.
        Account.AddItemOne(ChipOf(Star), chips - 1);
        Assert.False(Account.ImproveHeroStar(Star));
        Account.AddItemOne(ChipOf(Star), 1);
        if (sweets > 0)
        {
            Account.AddItemOne(AppHelper.Rise_DanChip, sweets - 1);
            Assert.False(Account.ImproveHeroStar(Star));
            Account.AddItemOne(AppHelper.Rise_DanChip, 1);
        }
        Assert.Equal(chips, Have(ChipOf(Star)));
        Assert.True(Account.ImproveHeroStar(Star));
        Assert.Equal((star + 1, 0u, 0u), (hero.star, Have(ChipOf(Star)), Have(AppHelper.Rise_DanChip)));
        Assert.False(hero.skill_lst[3].islock);
    }

    [Fact]
    public void Skills_cost_scraps_of_books_above_the_usual_level()
    {
        HeroOneCS hero = Join(Companion);
        SkillDataCS skill = hero.skill_lst[0];
        uint book = TableResMgr.GetRecordById<ResSkillData>(skill.id)!.data.book_id, cap = Account.GetSkillLimit(Companion);
        Assert.False(Account.ImproveSkill(Companion, skill.id));
        Account.AddItemOne(book, 500);
        // The second skill is still locked, so books alone don't help.
        Assert.False(Account.ImproveSkill(Companion, hero.skill_lst[1].id));
        // The loop ends when a call is refused. The 500 books outlast the usual limit, so the
        // limit and not the supply stops it.
        while (Account.ImproveSkill(Companion, skill.id)) { }
        Assert.Equal(cap, skill.level);
        Assert.True(Have(book) < 500);

        hero.rise.is_rise = true;
        Assert.True(HeroInfoSys.HasSkillUpgrade(Companion));   // it only counts the books
        Assert.False(Account.ImproveSkill(Companion, skill.id));
        // The first level above the usual limit costs 5 scraps, which leaves 10.
        Account.AddItemOne(AppHelper.Rise_SkillBookChip, 5 + 10);
        Assert.True(Account.ImproveSkill(Companion, skill.id));
        Assert.Equal(10u, Have(AppHelper.Rise_SkillBookChip));
    }

    [Fact]
    public void Main_hero_skills_replace_each_other()
    {
        uint[] used = [.. Main.skill_lst.Where(skill => skill.used).Select(skill => skill.id)];
        uint other = Main.skill_lst.First(skill => !skill.used && !skill.islock).id;
        uint[] Used() => [.. Main.skill_lst.Where(skill => skill.used).Select(skill => skill.id)];

        // The hero has no skill with id 1, so the swap changes nothing.
        Account.MainPlayerUseSkill(CNetSys.MainHero, used[0], 1, false);
        Assert.Equal(used, Used());
        Account.MainPlayerUseSkill(CNetSys.MainHero, used[0], other, false);
        Assert.Equal([.. used[1..], other], Used());
        // An old id of 0 replaces no particular skill. With true the new one joins those in use;
        // with false, as below, it becomes the only one. The hero's feature follows from the
        // skills in use.
        Account.MainPlayerUseSkill(CNetSys.MainHero, 0, used[0], true);
        Assert.Equal([.. used, other], Used());
        Assert.Equal(FeatureEnum.E_Magic, MainPlayerSys.GetHeroFeature(CNetSys.MainHero));
        Account.MainPlayerUseSkill(CNetSys.MainHero, 0, other, false);
        Assert.Equal([other], Used());
        Assert.Equal(FeatureEnum.E_Power, MainPlayerSys.GetHeroFeature(CNetSys.MainHero));
    }

    [Fact]
    public void Tempering_takes_nothing_when_refused()
    {
        const int Extra = 100;
        HeroOneCS hero = Join(Companion);
        // The second argument of SetHeroRise_LevelUp is true qi paid on top of the price in the
        // table.
        int price = (int)Tempering(1).data.up_gas_need + Extra;
        Account.AddHeroGong(Companion, 81001);
        Account.SetHeroGongYx(Companion, 81001);
        Account.OpenCloseHeroYx(Companion, on: true);
        Assert.False(Account.SetHeroRise_LevelUp(Companion, Extra));   // he was fed nothing
        Feed(hero, 1);
        hero.gong_exp = price - 1;
        // One point is missing. If any of the five refusals took food or materials, the paid
        // attempt that follows would fail.
        for (int i = 0; i < 5; i++) Assert.False(Account.SetHeroRise_LevelUp(Companion, Extra));
        hero.gong_exp++;
        Assert.True(Account.SetHeroRise_LevelUp(Companion, Extra));
        Assert.Equal(0, hero.gong_exp);
        Assert.NotNull(Account.GetHeroUseGongFx(Companion));   // it waits for the next true qi
        Assert.False(Account.HasItems(Tempering(1).up_mats.Select(mat => new KeyPairVal(mat.id, 1))));
    }

    [Fact]
    public void Tempering_can_fail_and_leads_to_a_breakthrough()
    {
        HeroOneCS hero = Join(Companion);
        int tries = 0;
        for (; hero.rise.level < 7; tries++)
        {
            (int level, hero.gong_exp) = (hero.rise.level, 1_000_000);
            Feed(hero, level + 1);
            int fed = hero.rise.eat_num;
            // True means that the attempt was paid for, not that it succeeded. A failure leaves
            // the level and the food eaten as they were; a success raises the level and sets
            // eat_num back to 0.
            Assert.True(Account.SetHeroRise_LevelUp(Companion, 0));
            Assert.Equal(hero.rise.level == level ? fed : 0, hero.rise.eat_num);
        }
        // Seven levels need seven successes, so more tries mean that at least one failed.
        Assert.True(tries > 7);

        Feed(hero, 8);
        hero.gong_exp = 1_000_000;
        uint stars = Account.GetStarLimit(Companion);
        // The eighth step is the breakthrough. Even with everything supplied the usual call
        // refuses it, and only SetHeroRise_Rise takes it.
        Assert.False(Account.SetHeroRise_LevelUp(Companion, 0));
        Assert.True(Account.SetHeroRise_Rise(Companion, 0));
        Assert.False(Account.SetHeroRise_LevelUp(Companion, 0));
        Assert.True(hero.rise is { level: 8, is_rise: true } && Account.GetStarLimit(Companion) > stars);
    }

    static TabHeroRiseData Tempering(int step) => TableResMgr.GetRecordById<TabHeroRiseData>(step)!;

    /// <summary>Everything that a step needs, without the true qi.</summary>
    void Feed(HeroOneCS hero, int step)
    {
        // Only the missing food is given, so after a failed attempt, which keeps eat_num, this
        // adds 0.
        Account.SetHeroRise_Eatnum(hero.id, (int)Tempering(step).data.rise_mat_max - hero.rise.eat_num);
        foreach (RewardEntry mat in Tempering(step).up_mats) Account.AddItemOne(mat.id, (uint)mat.count);
    }

    static uint Need(uint level, bool player) => GameUtil.GetLevelExp(level, player);
}
