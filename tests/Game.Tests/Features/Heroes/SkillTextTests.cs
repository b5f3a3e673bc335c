/*
 * Tests the texts that SkillCellPresenter builds for skills. Some tests make a small skill record
 * by hand, so that each number in the text can be worked out from the case. Others go through the
 * real skill tables, where they check wording and order for whatever records the tables hold.
 */
using System.Text.RegularExpressions;

namespace Qelmarch.Game.Tests;

public class SkillTextTests
{
    // Numbers grow by six hundredths a level.
    [Theory]
    [InlineData(0, "　打{0}下\n该技能系数:1.5", "打{0}下", 1, true)]
    [InlineData(0, "　打10下\n该技能系数:1.5", "打{0}下", 1, true, 10f)]
    [InlineData(11, "　打16下\n该技能系数:2.4", "打{0}下", 1, true, 10f)]
    [InlineData(11, "　打10下\n该技能系数:2.4", "打{0}下", 2, true, 10f)]   // an amount stays what it is
    [InlineData(11, "　打16下、1.6下\n该技能系数:2.4", "打{0}下、{1}下", 1, true, 10f, 1f)]
    [InlineData(11, "<color=#ff4500>不能升级</color>\n　打10下\n该技能系数:2.4", "打{0}下", 1, false, 10f)]
    public void Description_has_the_numbers_of_the_level(uint level, string told, string text, uint kind, bool grows, params float[] values)
    {
        // Level 11 stands ten steps above level 1, so 10 becomes 10 * (1 + 10 * 0.06) = 16 and the
        // factor 1.5 becomes 2.4. Without values the placeholder {0} stays in the text. A skill
        // that can't be levelled keeps its 10, yet its factor still grows.
        var skill = new ResSkillData(new()
        {
            desc = text,
            ratio = 1.5f,
            can_lvup = grows,
            buffLst = values.Length == 0 ? [] : [new() { ids = Join(_ => 10031), types = Join(_ => kind), values = Join(value => value) }],
        });
        Assert.Equal(told, SkillCellPresenter.BuildSkillDesc(skill, level, withNote: true));

        // The record holds ids, types and values as parallel lists parted by semicolons, so each
        // gets one part per value.
        string Join(Func<float, float> part) => string.Join(';', values.Select(part));
    }

    [Fact]
    public void Growth_shows_both_numbers_with_their_sign()
    {
        // One level more turns -12 into -12 * 1.06 = -12.72.
        var skill = new ResSkillData(new() { desc = "命中{0}%", can_lvup = true, buffLst = [new() { ids = "10078", types = "1", values = "-12" }] });
        Assert.Equal($"　命中-12→{GameUtil.ColorText("-12.72", ETextColor.Normal_Green)}%", SkillCellPresenter.BuildGrowth(skill, 1));
    }

    [Fact]
    public void Description_names_the_second_skill_before_the_factor()
    {
        // The skill needs a factor above zero, or there would be nothing for the second
        // description to come before.
        ResSkillData skill = TableResMgr.All<ResSkillData>().First(skill => skill.data is { sub_skill: not 0, ratio: > 0 });
        string second = TableResMgr.GetRecordById<ResSkillData>(skill.data.sub_skill)!.skill_desc;
        Assert.StartsWith($"　{skill.skill_desc}{second}", SkillCellPresenter.BuildSkillDesc(skill, 1));
    }

    // "轻-50%" would mean more damage.
    [Fact]
    public void Words_for_less_come_without_a_minus_sign()
    {
        IEnumerable<string> told = TableResMgr.All<ResSkillData>().Select(static skill => SkillCellPresenter.BuildSkillDesc(skill, 1));
        Assert.DoesNotContain(told, static text => Regex.IsMatch(text, "(轻|降|少受|少护)-"));
    }
}
