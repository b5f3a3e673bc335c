namespace Qelmarch.Game.Tests.Account;

public sealed class HeroTests : IDisposable
{
    /// <summary>One star; some of his skills wait for a level.</summary>
    const uint Companion = 20001;
    /// <summary>Three stars; one of her skills waits for the fourth.</summary>
    const uint Star = 20006;

    readonly TestGame game = new TestGame().Load();
    readonly List<string> tips = [];

    public HeroTests() => MessageTipSys.Shown += tips.Add;

    public void Dispose()
    {
        MessageTipSys.Shown -= tips.Add;
        game.Dispose();
    }

    CNetSys Account => game.Account;
    HeroOneCS Main => Account.GetHero(CNetSys.MainHero)!;

    HeroOneCS Join(uint id)
    {
        Account.AddHeroOne(id, true);
        return Account.GetHero(id)!;
    }

    static uint Need(uint level, bool player) => GameUtil.GetLevelExp(level, player);
    static uint Chip(uint hero) => CNetSys.GetItemData(hero)!.data.chip_id;

    [Fact]
    public void Somebody_joins_once_and_then_sends_chips()
    {
        Account.AddHeros(Star, 1);
        Account.AddHeros(Companion, 3);
        Assert.Equal([CNetSys.MainHero, Companion, Star], Account.heroDataCS.heros.Select(hero => hero.id));
        Assert.Equal(2u * (uint)(GameUtil.GetControlValInt(901) / 2), Account.GetItemCount(Chip(Companion)));

        HeroOneCS joined = Account.GetHero(Star)!;
        Assert.Equal((1u, 3u, false, false), (joined.level, joined.star, joined.is_player, joined.is_battle));
        Assert.Equal([false, true, true, true, false], joined.skill_lst.Select(skill => skill.islock));
        Assert.All(Main.skill_lst, skill => Assert.False(skill.used && skill.islock));
        Assert.True(Main is { is_player: true, is_battle: true } && Main.skill_lst.Count(skill => skill.used) == 5);

        // Whoever is here can't be called again, and nothing is taken for it.
        Account.AddItemOne(Chip(Companion), 100);
        uint chips = Account.GetItemCount(Chip(Companion));
        Assert.False(Account.CompoundHero(Companion));
        Assert.False(Account.CompoundHero(20002));
        Assert.Equal(chips, Account.GetItemCount(Chip(Companion)));
        Account.AddItemOne(Chip(20002), (uint)GameUtil.GetControlValInt(901));
        Assert.True(Account.CompoundHero(20002));
        Assert.Equal(0u, Account.GetItemCount(Chip(20002)));
    }

    [Fact]
    public void Companions_stop_at_the_level_of_the_player()
    {
        HeroOneCS hero = Join(Companion);
        // At the player's level what fits is added, what would reach the next level is cut one short.
        Assert.True(Account.ImproveHeroExp(Companion, 5));
        Assert.False(Account.ImproveHeroExp(Companion, 1000));
        Assert.Equal((1u, Need(1, false) - 1), (hero.level, hero.exp));
        tips.Clear();
        Assert.False(Account.ImproveHeroExp(Companion, 1000));
        Assert.Empty(tips);

        Account.ImproveLevel(CNetSys.MainHero, 8);
        Assert.Equal(8u, Account.accountCS.level);
        (hero.level, hero.exp) = (7, 0);
        Assert.False(Account.ImproveHeroExp(Companion, Need(7, false)));
        Assert.Equal((8u, Need(8, false) - 1), (hero.level, hero.exp));
        Assert.False(hero.skill_lst[1].islock);
        Assert.Equal(GameUtil.GetText(100013), tips[^1]);
    }

    [Fact]
    public void The_player_rises_to_the_last_level_and_no_further()
    {
        Assert.True(Account.ImproveHeroExp(CNetSys.MainHero, Need(1, true) + Need(2, true) + 7));
        Assert.Equal((3u, 7u, 3u, 7u), (Main.level, Main.exp, Account.accountCS.level, Account.accountCS.exp));
        Assert.False(Account.ImproveHeroExp(CNetSys.MainHero, uint.MaxValue));
        Assert.Equal(((uint)GameUtil.GetMaxLevel(), Need((uint)GameUtil.GetMaxLevel(), true)), (Main.level, Account.accountCS.exp));
        Assert.False(Account.ImproveHeroExp(CNetSys.MainHero, 1));
        Assert.False(Account.ImproveHeroExp(Companion, 1));
    }

    [Theory]
    [InlineData(3, 904, 0)]
    [InlineData(9, 910, 0)]
    [InlineData(10, 911, 5)]
    [InlineData(12, 913, 15)]
    public void Stars_cost_chips_and_beyond_ten_sweets(uint star, uint price, uint sweets)
    {
        HeroOneCS hero = Join(Star);
        hero.star = star;
        if (star >= 10)
        {
            Assert.False(Account.ImproveHeroStar(Star));
            hero.rise.is_rise = true;
        }
        uint chips = (uint)GameUtil.GetControlValInt(price);
        Account.AddItemOne(Chip(Star), chips - 1);
        Assert.False(Account.ImproveHeroStar(Star));
        Account.AddItemOne(Chip(Star), 1);
        if (sweets > 0)
        {
            Account.AddItemOne(AppHelper.Rise_DanChip, sweets - 1);
            Assert.False(Account.ImproveHeroStar(Star));
            Account.AddItemOne(AppHelper.Rise_DanChip, 1);
        }
        Assert.Equal(chips, Account.GetItemCount(Chip(Star)));
        Assert.True(Account.ImproveHeroStar(Star));
        Assert.Equal((star + 1, 0u, 0u), (hero.star, Account.GetItemCount(Chip(Star)), Account.GetItemCount(AppHelper.Rise_DanChip)));
        Assert.False(hero.skill_lst[3].islock);
    }

    [Fact]
    public void Skills_cost_books_and_beyond_the_cap_scraps()
    {
        HeroOneCS hero = Join(Companion);
        SkillDataCS skill = hero.skill_lst[0];
        uint book = TableResMgr.GetRecordById<ResSkillData>(skill.id)!.data.book_id, cap = Account.GetSkillLimit(Companion);
        Assert.False(Account.ImproveSkill(Companion, skill.id));
        Account.AddItemOne(book, 500);
        Assert.False(Account.ImproveSkill(Companion, hero.skill_lst[1].id));
        while (Account.ImproveSkill(Companion, skill.id)) { }
        Assert.Equal(cap, skill.level);
        Assert.True(Account.GetItemCount(book) < 500);

        hero.rise.is_rise = true;
        Assert.False(Account.ImproveSkill(Companion, skill.id));
        Account.AddItemOne(AppHelper.Rise_SkillBookChip, 5 + 10);
        Assert.True(Account.ImproveSkill(Companion, skill.id));
        Assert.Equal(10u, Account.GetItemCount(AppHelper.Rise_SkillBookChip));
    }

    [Fact]
    public void The_players_skills_change_places()
    {
        uint[] used = [.. Main.skill_lst.Where(skill => skill.used).Select(skill => skill.id)];
        uint other = Main.skill_lst.First(skill => !skill.used && !skill.islock).id;
        uint[] Used() => [.. Main.skill_lst.Where(skill => skill.used).Select(skill => skill.id)];

        Account.MainPlayerUseSkill(CNetSys.MainHero, used[0], 1, false);
        Assert.Equal(used, Used());
        Account.MainPlayerUseSkill(CNetSys.MainHero, used[0], other, false);
        Assert.Equal([.. used[1..], other], Used());
        Account.MainPlayerUseSkill(CNetSys.MainHero, 0, used[0], true);
        Assert.Equal([.. used, other], Used());
        Assert.Equal(FeatureEnum.E_Magic, MainPlayerSys.GetHeroFeature(CNetSys.MainHero));
        Account.MainPlayerUseSkill(CNetSys.MainHero, 0, other, false);
        Assert.Equal([other], Used());
        Assert.Equal(FeatureEnum.E_Power, MainPlayerSys.GetHeroFeature(CNetSys.MainHero));
    }

    [Fact]
    public void Tempering_costs_the_same_whether_it_succeeds_or_not()
    {
        HeroOneCS hero = Join(Companion);
        TabHeroRiseData row = TableResMgr.GetRecordById<TabHeroRiseData>(1)!;
        int cost = (int)row.data.up_gas_need, extra = 100;
        void Feed(int step)
        {
            Account.SetHeroRise_Eatnum(Companion, (int)TableResMgr.GetRecordById<TabHeroRiseData>(step)!.data.rise_mat_max - hero.rise.eat_num);
            foreach (RewardEntry mat in TableResMgr.GetRecordById<TabHeroRiseData>(step)!.up_mats) Account.AddItemOne(mat.id, (uint)mat.count);
        }

        Assert.False(Account.SetHeroRise_LevelUp(Companion, 0));
        Feed(1);
        // Refused ones leave no trace in the price.
        hero.gong_exp = cost + extra - 1;
        for (int i = 0; i < 5; i++) Assert.False(Account.SetHeroRise_LevelUp(Companion, extra));
        hero.gong_exp++;
        Assert.True(Account.SetHeroRise_LevelUp(Companion, extra));
        Assert.Equal(0, hero.gong_exp);
        Assert.False(Account.HasItems(row.up_mats.Select(mat => new KeyPairVal(mat.id, 1))));

        int tries = 0;
        for (; hero.rise.level < 7; tries++)
        {
            (int level, hero.gong_exp) = (hero.rise.level, 1_000_000);
            Feed(level + 1);
            Assert.True(Account.SetHeroRise_LevelUp(Companion, 0));
            Assert.Equal(hero.rise.level == level ? (int)TableResMgr.GetRecordById<TabHeroRiseData>(level + 1)!.data.rise_mat_max : 0, hero.rise.eat_num);
        }
        Assert.True(tries > 7);

        Feed(8);
        Assert.False(Account.SetHeroRise_LevelUp(Companion, 0));
        uint stars = Account.GetStarLimit(Companion);
        hero.gong_exp = 1_000_000;
        Assert.True(Account.SetHeroRise_Rise(Companion, 0));
        Assert.True(hero.rise is { level: 8, is_rise: true } && Account.GetStarLimit(Companion) > stars);
        Assert.False(Account.SetHeroRise_LevelUp(Companion, 0));
        Assert.True(hero.rise.is_rise);
    }

    [Fact]
    public void Both_sets_of_martial_arts_are_kept_apart()
    {
        Assert.True(Account.AddHeroGong(CNetSys.MainHero, 81001));
        Assert.True(Account.AddHeroGong(CNetSys.MainHero, 81002));
        Assert.False(Account.AddHeroGong(CNetSys.MainHero, 81001));
        Assert.Equal([true, false], Account.GetHeroGonglist(CNetSys.MainHero).Select(gong => gong.isUse));
        Account.MainPlayerChange(CNetSys.MainHero);
        Assert.True(Account.AddHeroGong(CNetSys.MainHero, 81001));
        Account.MainPlayerChange(CNetSys.MainHero);
        Assert.Equal(2, Account.GetHeroGonglist(CNetSys.MainHero).Count);
        Account.SetHeroGongUse(CNetSys.MainHero, 81002);
        Assert.Equal(81002u, Account.GetHeroUseGong(CNetSys.MainHero)!.book_id);
        Assert.False(Account.RemoveHeroGong(CNetSys.MainHero, 2));
        Assert.True(Account.RemoveHeroGong(CNetSys.MainHero, 1));
        Assert.Null(Account.GetHeroUseGong(CNetSys.MainHero));
    }

    [Theory]
    [InlineData(50, 20, true, 30, true)]
    [InlineData(30, 20, true, 10, false)]
    [InlineData(19, 20, false, 19, true)]
    [InlineData(50, -20, false, 50, true)]
    public void An_effect_goes_off_when_it_cant_be_paid_again(int pool, int cost, bool paid, int left, bool on)
    {
        Account.AddHeroGong(CNetSys.MainHero, 81001);
        Account.SetHeroGongYx(CNetSys.MainHero, 81001);
        Account.OpenCloseHeroYx(CNetSys.MainHero);
        Account.AddHerogongExp(CNetSys.MainHero, pool);
        Assert.Equal(paid, Account.ReduceHerogongExp(CNetSys.MainHero, cost));
        Assert.Equal((left, on), (Main.gong_exp, Account.GetHeroUseGongFx(CNetSys.MainHero) != null));
    }

    [Fact]
    public void Points_and_levels_are_paid_once_from_what_is_there()
    {
        Account.AddHeroGong(CNetSys.MainHero, 81001);
        HeroGongCS gong = Account.GetHeroGongOneByIndex(CNetSys.MainHero, 0)!;
        Main.gong_exp = 100;
        Assert.True(Account.AcupointOpen(CNetSys.MainHero, 0, 2, 810013, 30));
        Assert.False(Account.AcupointOpen(CNetSys.MainHero, 0, 2, 810013, 30));
        Assert.False(Account.AcupointOpen(CNetSys.MainHero, 1, 0, 810011, 30));
        Assert.False(Account.AcupointLvUp(CNetSys.MainHero, 0, 1, 30));
        Assert.True(Account.AcupointLvUp(CNetSys.MainHero, 0, 2, 30));
        Assert.Equal((2u, 40), (Account.GetGongAcupoint(CNetSys.MainHero, 0, 2)!.level, Main.gong_exp));

        Account.HeroGongRate(CNetSys.MainHero, 0, 5, 3);
        Account.HeroGongRateEx(CNetSys.MainHero, 0, 2);
        Assert.False(Account.LevelUpHerogong(CNetSys.MainHero, 0, 41, 1));
        Assert.True(Account.LevelUpHerogong(CNetSys.MainHero, 0, 20, 0));
        Assert.Equal((1u, 0f, 0u, 2f), (gong.level, gong.rate, gong.useCount, gong.rate_ex));
        Assert.True(Account.LevelUpHerogong(CNetSys.MainHero, 0, 20, 1));
        Assert.Equal((2u, 0f, 0), (gong.level, gong.rate_ex, Main.gong_exp));
    }

    [Fact]
    public void The_battleground_has_a_line_up_of_its_own()
    {
        HeroOneCS hero = Join(Companion);
        Account.ImproveLevel(CNetSys.MainHero, 30);
        Assert.Equal((1u, 30u), (Account.GetMinLvInTeam(), Main.level));
        Account.roleSpawnCS.map_id = TableResMgr.All<ResMapData>().First(map => map.map_type == MapTypeEnum.E_BattleGroundMap).data.id;
        Assert.Equal((9999u, 0), (Account.GetMinLvInTeam(), Account.GetHeroStation(Companion)));

        Account.ChangeBattleHeroStation(Companion, 4, true);
        BattleGroundHeroOneCS one = Account.battleGroundCS.heros.Single();
        Assert.Equal((HeroAttrSheet.Compute(hero).hp, true, 4), (one.hp, Account.GetHeroBattleState(Companion), Account.GetHeroStation(Companion)));
        Account.ChangeBattleHeroStation(Companion, -1, false);
        Assert.Empty(Account.battleGroundCS.heros);

        Account.ChangeBattleHeroStation(Companion, 4, true);
        (Account.battleGroundCS.heros[0].had_battle, Account.battleGroundCS.heros[0].hp) = (true, 0);
        Assert.True(Account.GetHeroDefeatState(Companion) && !Account.GetHeroBattleState(Companion));
        Account.ChangeBattleHeroStation(Companion, -1, false);
        Assert.Single(Account.battleGroundCS.heros);
        Account.roleSpawnCS.map_id = 0;
        Assert.True(Account.GetHeroBattleState(Companion) && !Account.GetHeroDefeatState(Companion));
    }

    [Fact]
    public void Practice_is_counted_once_and_adverts_add_up()
    {
        for (int i = 0; i < 2; i++) Account.SetPracticeData((uint)i, Companion, 8, false);
        Assert.Equal(1, Account.dailyCS.list.Single(one => one.type == (int)AchieveEnum.E_HeroPractice).own);
        for (int i = 0; i < 3; i++) Account.PracticeAdsTime();
        Assert.Equal(TimeSpan.FromMinutes(60), DateTime.FromBinary(Account.practiceCS.ads_time) - DateTime.FromBinary(Account.practiceCS.ads_begin));
        long begin = Account.GetPracticeHero(Companion)!.beginTime;
        Account.ChangePracticeTime(Account.GetPracticeHero(Companion), -120);
        Assert.Equal(TimeSpan.FromHours(-2), DateTime.FromBinary(Account.GetPracticeHero(Companion)!.beginTime) - DateTime.FromBinary(begin));
    }

    [Fact]
    public void Lists_show_the_team_first_and_follow_the_account()
    {
        uint[] ids = [Companion, 20002, 20003, 20004, Star];
        foreach (uint id in ids) Account.AddHeroOne(id, id is Companion or Star);
        MainPlayerSys heroes = MainPlayerSys.Instance;
        Assert.Equal([CNetSys.MainHero, Companion, Star, 20003, 20004, 20002], heroes.m_herosData.Select(entry => entry.HeroId));
        Assert.DoesNotContain(heroes.m_unHasHerosData, entry => entry.Record != null || ids.Contains(entry.HeroId));

        HeroEntry star = heroes.GetHeroEntry(Star)!;
        int attack = star.Attr!.attack;
        Account.ImproveLevel(CNetSys.MainHero, 40);
        Account.ImproveLevel(Star, 40);
        Assert.Same(star, heroes.m_herosData[1]);
        Assert.True(star.Attr!.attack > attack);
        Assert.Null(heroes.GetHeroEntry(20005));

        // Also what nobody is told of, such as an opened seal, shows at once.
        HeroOneCS hero = star.Record!;
        int life = star.Attr!.hp;
        Assert.Equal(80u, MainPlayerSys.GetMedicineLimit(hero));
        hero.medicine_lst = [new() { itemId = 150021, num = 80 }];
        Assert.True(star.Attr!.hp > life);
        Assert.True(MainPlayerSys.IsMedicineFull(Star, 150021) && !MainPlayerSys.IsMedicineFull(Star, 150022) && MainPlayerSys.IsMedicineFull(20005, 150021));
    }
}
