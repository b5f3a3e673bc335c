/*
 * Tests how table rows are converted from their records, and whether the contents of the loaded
 * tables keep rules that no type can express. The conversion tests build a record by hand, pass it
 * to the row's constructor or to the table entry, and compare the result. The content tests select
 * the offending rows and expect none, so that a failure lists their names or ids.
 */
namespace Qelmarch.Game.Tests;

public class RowsTests
{
    [Fact]
    public void Buff_cell_gives_a_buff_for_each_id_with_usual_values()
    {
        // The line has two ids but one type: 3 gets type 2 and adds, 4 has none left and doesn't.
        // The second line has no ids and gives no group.
        var line = new Buff { ids = "3;4", types = "2", round = 0, rate = 0, trigger = EBuffTriggerEnum.E_BatReady, tgt_state = 7 };
        List<SkillBuffGroup> groups = ResSkillData.CreateBuffGroup([line, new Buff { types = "2", rate = 50 }]);

        Assert.Equal([(3u, true, 0f), (4u, false, 0f)], groups.Select(group => (group.id, group.IsAdd(), group.buff_value)));
        Assert.All(groups, group =>
        {
            Assert.Equal((EBuffTriggerEnum.E_BatReady, 7u), (group.buff_trigger, group.target_state_buff));
            // A round of 0 becomes 999 with IsRound off, and a rate of 0 becomes 100, not a buff
            // that can't happen.
            Assert.Equal((999, false, 100f), (group.mRound, group.IsRound, group.Getrate(5)));
        });
    }

    /// <summary>
    /// A width of 0 counts as 1. A height of 0 or less takes the width, while a height above 0
    /// stands by itself, as in 0 and 2, which give 1 and 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(1.5f, 0, 1.5f, 1.5f)]
    [InlineData(1.5f, -1, 1.5f, 1.5f)]
    [InlineData(0, 2, 1, 2)]
    public void Figure_without_its_own_height_keeps_its_proportions(float scale, float scaleY, float width, float height)
    {
        var hero = new ResHeroData(new ResHeroInfo { scale = scale, scale_y = scaleY, grow_type = GrowthKind.Sturdy, feature = FeatureEnum.E_Power });
        Assert.Equal((width, height, 2003u), (hero.scale, hero.scale_y, hero.grow_id));
    }

    [Fact]
    public void Main_hero_has_three_chases_and_two_sets_of_talents()
    {
        // The ids are split by their order: the first three are chases, the next three the first
        // set, and the seventh begins the second set.
        var skills = new ResPlayerSkillsData(new ResPlayerSkillsInfo { native_ids = "2000021;2000022;2000023;2000031;2000032;2000033;2000041" });
        Assert.Equal([3, 3, 1], new[] { skills.ChaseSkillList, skills.NativeOneSkillList, skills.NativeTwoSkillList }.Select(list => list.Count));
        Assert.Equal(2000041u, skills.NativeTwoSkillList[0].data.id);
    }

    [Fact]
    public void Monster_on_the_map_is_part_of_its_line_up()
    {
        // Compares names, not ids, so different figures of one name count as the same monster.
        static string Name(uint figure) => TableResMgr.GetRecordById<ResHeroData>(figure)!.data.name;
        Assert.Empty(TableResMgr.All<ResMonsterData>().Where(static monster => monster.battle_list.Count > 0
            && !monster.battle_list.Exists(enemy => Name(enemy.id) == Name(monster.data.model_id))).Select(static monster => monster.data.id));
    }

    [Fact]
    public void Heroes_have_different_hit_effects()
    {
        // Distinct works within one hero row: a hero may use an effect for several skills, but two
        // rows that share one end up in a group of two and fail.
        var shared = TableResMgr.All<ResHeroData>().Where(static hero => hero.is_hero)
            .SelectMany(static hero => hero.skillList.Select(TableResMgr.GetRecordById<ResSkillData>)
                .Where(static skill => skill is { hit_fxId: > 0, data.type: SkillTypeEnum.E_Normal or SkillTypeEnum.E_Chase })
                .Select(skill => (skill!.hit_fxId, hero.hero_name)).Distinct())
            .GroupBy(static effect => effect.hit_fxId, static effect => effect.hero_name).Where(static heroes => heroes.Count() > 1);
        Assert.Empty(shared.Select(static heroes => string.Join(" ", heroes)));
    }

    /// <summary>Bag and shops show only pictures. Equipment that is given sealed looks like the same piece without a seal.</summary>
    [Fact]
    public void Items_of_one_quality_have_different_pictures()
    {
        // Picture and quality form the key together, so a picture may come again in another
        // quality.
        var shared = TableResMgr.All<ResItemData>().Where(static item => item.type != ItemType.E_Hero)
            .GroupBy(static item => (item.item_icon, item.quality), static item => item.item_name.Replace("【封】", ""))
            .Where(static names => names.Distinct().Count() > 1);
        Assert.Empty(shared.Select(static names => string.Join(" ", names)));
    }

    /// <summary>Given the first of several similar sounds, the game plays any of them. Those of the goose aren't similar.</summary>
    [Fact]
    public void Skills_name_the_first_of_similar_sounds()
    {
        IEnumerable<string> sounds = TableResMgr.All<ResSkillData>().SelectMany(static skill => new[] { skill.hit_clip, skill.conjure_clipId }).Distinct()
            .Select(static id => TableResMgr.GetRecordById<TabGameResData>(id)?.res_name ?? "").Where(static name => !name.StartsWith("goose"));
        // Matches a single final digit from 2 to 9 after something that is no digit: "hit2" is
        // refused, "hit1" and "hit12" pass. An id without a row gives an empty name, which passes
        // too.
        Assert.DoesNotContain(sounds, static name => name is [.., not (>= '0' and <= '9'), > '1' and <= '9']);
    }

    [Fact]
    public void Chances_of_card_prizes_follow_each_other_without_gaps()
    {
        var card = new ResGoodsCardData(new ResItemCardInfo { star2_hero = "20;1", star1_chip = "30;5" });
        // The first prize covers 0 to 20. The second has a chance of 30 and ends at 20 + 30 = 50;
        // it starts at the next float above 20, so that no roll belongs to both.
        Assert.Equal([new(102, 0, 20, 1), new(201, 20.000001f, 50, 5)], card.card_list);
    }

    /// <summary>
    /// Type 0 works once even if a time is given; for type 1 the time decides, and 0 means without
    /// end.
    /// </summary>
    [Theory]
    [InlineData(0, 600, EMedicineType.Once)]
    [InlineData(1, 0, EMedicineType.Perpetual)]
    [InlineData(1, 600, EMedicineType.Temporary)]
    public void Medicine_works_once_for_a_time_or_for_ever(uint type, uint time, EMedicineType kind) =>
        Assert.Equal(kind, new ResGoodsMedicineData(new ResItemMedicineInfo { type = type, last_time = time }).medi_type);

    [Fact]
    public void Rows_of_a_gem_combination_become_one()
    {
        // A table of its own, so that the loaded one isn't changed.
        var table = new CRecordTable(TableIdx.cIdxGemCombineAttr);
        ResSuitAttr Part(float value) => new() { buff_attr_id = 2, value = value, value_enhance = 2.5f, desc = "{value}" };
        TableEntry entry = TableResMgr.m_tablePathDict[TableIdx.cIdxGemCombineAttr];
        ResGemCombineAttrInfo first = new() { id = 1, t_id = 7, name = "磨刀：金？水", quality = ItemQuality.E_Green, suitAttr = { Part(10) } };
        // Shares t_id 7 with the first, so only its attributes are added; its name, quality and
        // elements are dropped, and its empty attribute adds nothing to the text.
        ResGemCombineAttrInfo second = new() { id = 2, t_id = 7, name = "生火：木火", quality = ItemQuality.E_Orange, suitAttr = { new(), Part(1) } };
        Assert.True(entry.Add(table, first) && entry.Add(table, second));

        var row = (ResGemCombineAttrData)Assert.Single(table.GetAllRecord());
        // At level 3 the parts give 10 + 2 * 2.5 = 15 and 1 + 2 * 2.5 = 6, written one after the
        // other as 156. The name ends at the colon.
        Assert.Equal(("磨刀", ItemQuality.E_Green, "<color=#00c957>156</color>"), (row.name, row.quality, row.GetDesc(3)));
        // The elements come from the text after the colon, where the question mark is skipped.
        Assert.Equal([GemWuXingType.Jin, GemWuXingType.Shui], row.gemWuXingTypes);
    }
}
