/*
 * Tests how the attributes of heroes, enemies and bosses are added up. The first tests change a
 * sheet directly, mostly one filled with 200 by Flat; the later ones take a hero from the account,
 * give him equipment, gems, arts or medicines, and compare a new HeroAttrSheet.Compute with the
 * result before. Expected values come largely from the game's tables, so a tolerance of one or two
 * points allows for rounding to whole numbers.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class HeroAttrSheetTests : IDisposable
{
    const HeroAttrEnum Attack = HeroAttrEnum.E_Attack;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so a case gets its own loaded game
    /// and can change the account without undoing it.
    /// </summary>
    readonly TestGame game = new TestGame().Load();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The percentage acts on the 200 before the amount is added: 200 * 1.10 + 50 = 270, where the
    /// other order would give 275. The amount counts by its size, so -50 adds 50. E_EatBlood keeps
    /// 5 as its rate, while E_DamReduce turns 5 into .05.
    /// </summary>
    [Theory]
    [InlineData(HeroAttrEnum.E_Attack, -50, 10, 270, 0)]
    [InlineData(HeroAttrEnum.E_Control, 0, 15, 230, 0)]
    [InlineData(HeroAttrEnum.E_EatBlood, 5, 0, 0, 5)]
    [InlineData(HeroAttrEnum.E_DamReduce, 5, 0, 0, .05)]
    [InlineData(HeroAttrEnum.E_ExpRate, 5, 5, 0, 0)]
    public void Amounts_are_added_after_percentages(HeroAttrEnum attr, int value, int percent, int whole, float rate)
    {
        HeroAttrSheet sheet = Flat(200);
        sheet.AddAttr(attr, value, percent);
        if (whole > 0) Assert.Equal(whole, sheet[attr]);
        else Assert.Equal(rate, sheet.Rate(attr), .0001f);
    }

    /// <summary>
    /// Halves round to the even number, so 2.5 adds 2 and 3.5 adds 4. For E_Crit the kind decides:
    /// Percent sets the rate .12 and leaves the 200 alone, PercentOfAttribute adds 12 % of 200, and
    /// Amount adds 12. E_Combo and E_CritDam take PercentOfAttribute as a plain amount. Where whole
    /// is null, only the rate is checked.
    /// </summary>
    [Theory]
    [InlineData(HeroAttrEnum.E_Hp, 2.5, ValueKind.Amount, 202, 0)]
    [InlineData(HeroAttrEnum.E_Hp, 3.5, ValueKind.Amount, 204, 0)]
    [InlineData(HeroAttrEnum.E_Hp, 5, ValueKind.Percent, 210, 0)]
    [InlineData(HeroAttrEnum.E_Crit, 12, ValueKind.Percent, 200, .12)]
    [InlineData(HeroAttrEnum.E_Crit, 12, ValueKind.PercentOfAttribute, 224, 0)]
    [InlineData(HeroAttrEnum.E_Crit, 12, ValueKind.Amount, 212, 0)]
    [InlineData(HeroAttrEnum.E_Combo, 12, ValueKind.PercentOfAttribute, 212, 0)]
    [InlineData(HeroAttrEnum.E_CritDam, 12, ValueKind.PercentOfAttribute, 212, 0)]
    [InlineData(HeroAttrEnum.E_AttrEquipSealRate, 4, ValueKind.Percent, null, 4)]
    [InlineData(HeroAttrEnum.E_CritResist, 4, ValueKind.Percent, null, .04)]
    [InlineData(HeroAttrEnum.E_CritResist, 4, ValueKind.Amount, null, 0)]
    public void Effects_add_amounts_or_percentages_by_their_kind(HeroAttrEnum attr, float value, ValueKind kind, int? whole, float rate)
    {
        HeroAttrSheet sheet = Flat(200);
        sheet.AddAttrValue(attr, value, kind);
        if (whole != null) Assert.Equal(whole, sheet[attr]);
        Assert.Equal(rate, sheet.Rate(attr), .0001f);
    }

    [Fact]
    public void Medicines_add_a_share_of_the_attributes_before_the_fight()
    {
        var extra = new HeroAttrSheet { attack = 50 };
        // The share is taken from the first sheet, not from the one that grows: 50 + 7 + 10 % of
        // 200 = 77.
        extra.AddDerived(Flat(200), Attack, 7, 10);
        Assert.Equal(77, extra.attack);
    }

    [Fact]
    public void Attributes_have_a_lower_bound_in_fights()
    {
        var (basis, extra, sum) = (Flat(10), new HeroAttrSheet { damBonus = -5 }, new HeroAttrSheet());
        extra.attack = extra.crit = -30;
        extra.critRateEx = -.5f;
        sum.SetSum(basis, extra);
        // Attack would be 10 - 30 = -20 and is raised to 1, while crit stops at 0. Speed has no
        // change and stays 10. The rates critRateEx and damBonus have no such bound and stay
        // negative.
        Assert.Equal((1, 0, 10, -.5f, -5f), (sum.attack, sum.crit, sum.speed, sum.critRateEx, sum.damBonus));
    }

    [Fact]
    public void Growth_goes_in_four_bands_that_end_with_a_double_step()
    {
        // A band covers 25 levels, and a level normally adds one step. Level 23 has 22 steps,
        // level 24 adds two and has 24, and level 25 adds none, so the band still ends with the 24
        // steps that lead from level 1 to 25. The later bands give 25 steps each.
        ResHeroStarGrowInfo grow = TableResMgr.GetRecordById<ResHeroStarGrowInfo>((uint)Attack)!;
        (uint Level, uint Value)[] cases =
        [
            (1, 0), (23, 22 * grow.stage_one), (24, 24 * grow.stage_one), (25, 24 * grow.stage_one), (26, 24 * grow.stage_one + grow.stage_two),
            (100, 24 * grow.stage_one + 25 * (grow.stage_two + grow.stage_three + grow.stage_four)),
        ];
        foreach ((uint level, uint value) in cases)
            Assert.Equal(Typical(grow.start_value + value), HeroAttrSheet.Compute(new() { id = Fighter, level = level, star = 1 }).attack, 1.0);
    }

    [Fact]
    public void Percentages_of_equipment_are_summed_up_and_applied_last()
    {
        HeroOneCS hero = Hero();
        double before = HeroAttrSheet.Compute(hero).attack;
        // Seal 105 gives the 5 % of attack. Seal 201 doesn't change attack and is found in
        // entryList instead.
        Wear(hero, 40059, equip => equip.sealList = [new() { sealId = 105, sealValue = 5 }, new() { sealId = 201, sealValue = 5 }]);
        double withBlade = before + AttackOf(40059);
        // The art isn't in use yet: its own attributes already count, but its open point doesn't.
        hero.gong_list = [new() { book_id = 81001, level = 3, open_list = [new() { id = 810011, level = 2 }] }];
        double withArt = withBlade + At(TableResMgr.GetRecordById<TabGongData>(81001)!.gong_attr[0], 3);

        HeroAttrSheet sheet = HeroAttrSheet.Compute(hero);
        // The 5 % applies to growth, blade and art together; taken from the blade alone it would
        // give less.
        Assert.Equal(withArt * 1.05, sheet.attack, 1.0);
        Assert.Equal([201u], sheet.entryList.Select(entry => entry.sealId));

        // Only the martial art in use counts its points.
        hero.gong_list[0].isUse = true;
        double withPoint = withArt + At(TableResMgr.GetRecordById<TabAcupointData>(810011)!.attr[0], 2);
        Assert.Equal(withPoint * 1.05, HeroAttrSheet.Compute(hero).attack, 1.0);
        // The second set of equipment is empty.
        hero.index = 1;
        // The art was counted for the first set as well, so attack falls back to exactly the
        // starting value.
        Assert.Equal(before, HeroAttrSheet.Compute(hero).attack);

        // Level 1 gives the bare value, so level 3 adds enhance twice.
        static float At(ResEquipAttr attr, int level) => attr.value + (level - 1) * attr.enhance;
    }

    [Fact]
    public void Medicines_raise_grown_attributes()
    {
        HeroOneCS hero = Hero();
        int before = HeroAttrSheet.Compute(hero).attack;
        hero.medicine_lst = [new() { itemId = 150022, num = 7 }, new() { itemId = 150001, num = 3 }];
        // Seven pieces of 150022 give 7 %, and the three of 150001 leave attack as it is.
        Assert.Equal(before * 1.07, HeroAttrSheet.Compute(hero).attack, 1.0);
    }

    /// <summary>The main hero's attack grows by 8 %, and by 6 % with each further star.</summary>
    [Fact]
    public void Stars_raise_attributes_of_heroes_and_enemies()
    {
        (HeroOneCS one, HeroOneCS five) = (Unit(1), Unit(5));
        // Percentages of stars are added, not multiplied: 8 + 4 * 6 = 32. Dividing by 1.08 first
        // takes out the share of the first star.
        Assert.Equal(HeroAttrSheet.Compute(one).attack / 1.08 * 1.32, HeroAttrSheet.Compute(five).attack, 2.0);
        Assert.Equal(OfMonster(one) / 1.08 * 1.32, OfMonster(five), 2.0);

        static HeroOneCS Unit(uint star) => new() { id = CNetSys.MainHero, level = 60, star = star };
        static double OfMonster(HeroOneCS unit) => HeroAttrSheet.OfMonster(unit).attack;
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 1.08)]
    public void Sets_need_all_their_pieces(int count, double factor)
    {
        uint[] pieces = [.. TableResMgr.GetRecordById<TabSuitParamData>(19)!.suitList.Take(count)];   // three pieces raise attack by 8 %
        HeroOneCS hero = Hero();
        // The attack of the pieces is added before the factor, because the bonus of the set also
        // raises what its own pieces give.
        double flat = HeroAttrSheet.Compute(hero).attack + pieces.SelectMany(static id => TableResMgr.GetRecordById<ResEquipData>(id)!.attr)
            .Where(static attr => attr.type == Attack).Sum(static attr => attr.value);
        foreach (uint piece in pieces) Wear(hero, piece, static _ => { });
        Assert.Equal(flat * factor, HeroAttrSheet.Compute(hero).attack, 1.0);
    }

    [Fact]
    public void Equipment_grows_with_its_level_and_quality()
    {
        const uint Blade = 40059, Duskfang = 300001, HealthByQuality = 101;
        HeroOneCS hero = Hero();
        int before = HeroAttrSheet.Compute(hero).attack;
        uint jade = TableResMgr.All<ResItemData>().First(item => item.sub_type == ItemType.E_Jade && item.quality == 3).data.id;
        Wear(hero, jade, equip => equip.jade_attr_list = [new() { sealId = 10001, sealValue = 300 }]);
        hero.arm_lst[0].enhance_lv = 4;
        // Four levels at 10 % make 300 * 1.4 = 420.
        Assert.Equal(before + 420, HeroAttrSheet.Compute(hero).attack);   // 10 % more with each level

        Undress();
        Wear(hero, Duskfang, static _ => { });
        hero.arm_lst[0].enhance_lv = 50;
        // The percentage grows with the level and applies to the whole attack: 50 * 0.4 = 20 %.
        Assert.Equal(before * 1.2, HeroAttrSheet.Compute(hero).attack, 1.0);   // 0.4 % more with each level

        Undress();
        EquipOneCs blade = Wear(hero, Blade, static _ => { });
        int health = HeroAttrSheet.Compute(hero).hp;
        blade.qualityList = [HealthByQuality];
        Assert.Equal(health * 1.021, HeroAttrSheet.Compute(hero).hp, 1.0);   // 1.4 %, and half as much again for this piece

        // Both lists must be emptied together. Wear numbers pieces by the length of arm_lst, so a
        // record left in the account would share guid 1 with the next piece.
        void Undress()
        {
            hero.arm_lst.Clear();
            game.Account.equipCS.array.Clear();
        }
    }

    [Fact]
    public void Gem_sets_grow_with_their_weakest_gem()
    {
        HeroOneCS hero = Hero();
        uint jade = TableResMgr.All<ResItemData>().First(item => item.sub_type == ItemType.E_Jade && item.quality == 3).data.id;
        // The jade is worn with empty holes first, so that its own attributes are already part of
        // the value before.
        EquipOneCs worn = Wear(hero, jade, equip => equip.gem_ids = [0, 0]);
        double before = HeroAttrSheet.Compute(hero).magAttack;
        worn.gem_ids = [420105, 440103];
        ResGemData gem = TableResMgr.GetRecordById<ResGemData>(440103)!;
        double flat = before + gem.attr.Where(attr => attr.type == HeroAttrEnum.E_MagAttack).Sum(attr => attr.value);
        SuitAttrData set = AppHelper.GetGemCombineAttr(worn.gem_ids)!.attr[0];
        // The weaker gem raises the set by one step, hence a single value_enhance. The .01 turns
        // the percentage into a factor, which acts on the attack with the gem included.
        Assert.Equal(flat * (1 + .01 * (set.value + set.value_enhance)), HeroAttrSheet.Compute(hero).magAttack, 1.5);
        worn.gem_ids = [440103, 420105];
        // The same two gems in the other order form no set, so the order of the holes matters.
        Assert.Null(AppHelper.GetGemCombineAttr(worn.gem_ids));
    }

    [Theory]
    [InlineData(GrowthKind.Attacker, 1, 0)]
    [InlineData(GrowthKind.Balanced, .5, .5)]
    [InlineData(GrowthKind.Sturdy, 0, 1)]
    public void Tempering_raises_damage_or_defence_by_the_type_of_hero(GrowthKind kind, float bonus, float cut)
    {
        uint id = TableResMgr.All<ResHeroData>().First(hero => hero.is_hero && hero.data.grow_type == kind).data.id;
        HeroAttrSheet sheet = HeroAttrSheet.Compute(new() { id = id, level = 50, star = 1, rise = { level = 2 } });
        // Steps add up, so level 2 has the rates of rows 1 and 2. An attacker gets the sum as
        // damage, a sturdy hero as defence, and a balanced one gets half of it in both.
        float sum = Enumerable.Range(1, 2).Sum(static step => TableResMgr.GetRecordById<TabHeroRiseData>(step)!.data.attr_rate);
        Assert.Equal((sum * bonus, sum * cut), (sheet.damBonus, sheet.damTakenCut));
    }

    [Fact]
    public void Heroes_and_enemies_all_have_attributes()
    {
        foreach (ResHeroData hero in TableResMgr.All<ResHeroData>())
            foreach (uint level in (uint[])[1, 50, 100])
            {
                var unit = new HeroOneCS { id = hero.data.id, level = level, star = 5 };
                // Every row can appear as an enemy, but only rows with is_hero go through Compute.
                // The id in the message tells which row failed.
                Assert.True(IsAlive(HeroAttrSheet.OfMonster(unit)), $"{hero.data.id} as an enemy");
                if (hero.is_hero) Assert.True(IsAlive(HeroAttrSheet.Compute(unit)), $"{hero.data.id}");
            }
        Assert.Equal(Calculator.CalStarDef(5, Fighter), HeroAttrSheet.OfMonster(new() { id = Fighter, level = 60, star = 5 }).damReduce);
        ResMonsterAttrInfo boss = TableResMgr.GetRecordById<TabMonsterAttrData>(60)!.tab_data;
        // A boss takes its health straight from the row of its level, without growth or stars.
        Assert.Equal((int)boss.hp, HeroAttrSheet.OfBoss(60).hp);

        static bool IsAlive(HeroAttrSheet sheet) => sheet is { hp: > 0, attack: > 0, speed: > 0 };
    }

    /// <summary>A hero whose stars give no attack.</summary>
    const uint Fighter = 20002;

    /// <summary>
    /// The hero has to be in the account, not just built here, because equipment is looked up there
    /// by guid.
    /// </summary>
    HeroOneCS Hero()
    {
        game.Account.AddHeroOne(Fighter);
        HeroOneCS hero = game.Account.GetHero(Fighter)!;
        hero.level = 60;
        return hero;
    }

    /// <summary>
    /// The list of rates starts with attribute 1, hence the - 1, and its values are percentages.
    /// </summary>
    static double Typical(uint value) =>
        value * TableResMgr.GetRecordById<ResHeroTypeGrowInfo>(HeroRow.grow_id)!.type_rate[(int)Attack - 1].value / 100.0;

    static ResHeroData HeroRow => TableResMgr.GetRecordById<ResHeroData>(Fighter)!;

    /// <summary>
    /// Single throws unless the item has exactly one attack entry, so a changed table shows up
    /// here.
    /// </summary>
    static uint AttackOf(uint itemId) => TableResMgr.GetRecordById<ResEquipData>(itemId)!.attr.Single(attr => attr.type == Attack).value;

    /// <summary>
    /// A worn piece lives in two places that share a guid: the record with its details in equipCS,
    /// and the entry in the hero's arm_lst. Both are needed for its attributes to count. The change
    /// is made before either list gets the piece.
    /// </summary>
    EquipOneCs Wear(HeroOneCS hero, uint itemId, Action<EquipOneCs> change)
    {
        var equip = new EquipOneCs { guid = hero.arm_lst.Count + 1, itemId = itemId };
        change(equip);
        game.Account.equipCS.array.Add(equip);
        hero.arm_lst.Add(new() { guid = equip.guid, itemId = itemId, num = 1 });
        return equip;
    }

    static HeroAttrSheet Flat(int value)
    {
        var sheet = new HeroAttrSheet();
        // The loop relies on the whole-number attributes being numbered without a gap from E_Hp to
        // E_Control.
        for (HeroAttrEnum attr = HeroAttrEnum.E_Hp; attr <= HeroAttrEnum.E_Control; attr++) sheet[attr] = value;
        return sheet;
    }
}
