using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

public static partial class SkillCellPresenter
{
    /// <summary>Description of a skill with the numbers of a level; 0 counts as 1.</summary>
    /// <param name="withNote">Begins with a note when the skill has no levels.</param>
    public static string BuildSkillDesc(ResSkillData skill, uint level, bool withNote = false)
    {
        float growth = Calculator.LevelFactor(Math.Max((int)level, 1));
        var text = new StringBuilder();
        if (withNote && !skill.data.can_lvup) text.Append(GameUtil.ColorText(GameUtil.GetText(Words.CantLevelUp), ETextColor.Quality_Orange)).Append('\n');
        return text.Append('　').Append(Described(skill, growth, TableResMgr.GetRecordById<ResSkillData>(skill.data.sub_skill))).ToString();
    }

    /// <summary>First sentence of the description, without asides and decimals.</summary>
    public static string InBrief(ResSkillData skill, uint level)
    {
        string text = Aside().Replace(Described(skill, Calculator.LevelFactor(Math.Max((int)level, 1))).Split('。')[0], "");
        text = Amount().Replace(text, static amount => $"{float.Parse(amount.Value, CultureInfo.InvariantCulture):0}");
        return skill.data.need_energy > 0 ? $"{GameUtil.GetText(HeroTexts.Energy, skill.data.need_energy)}：{text}" : text;
    }

    [GeneratedRegex("（.*?）")]
    private static partial Regex Aside();

    /// <summary>Description in which each number is followed by that of the next level.</summary>
    public static string BuildGrowth(ResSkillData skill, uint level) => Compared(BuildSkillDesc(skill, level), BuildSkillDesc(skill, level + 1));

    /// <summary>Writes the numbers of both texts side by side where they differ. The texts must be alike but for their numbers.</summary>
    static string Compared(string now, string then)
    {
        string[] amounts = [.. Amount().Matches(now).Select(static match => match.Value)];
        if (Amount().Count(then) != amounts.Length) return then;
        int i = 0;
        return Amount().Replace(then, next =>
        {
            string amount = amounts[i++];
            return amount == next.Value ? amount : $"{amount}→{GameUtil.ColorText(next.Value, ETextColor.Normal_Green)}";
        });
    }

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Amount();

    /// <summary>The level as it follows a skill's name.</summary>
    public static string LevelSuffix(uint level) => GameUtil.ColorText(GameUtil.GetText(Words.AtLevel, level), ETextColor.Normal_Yellow);

    /// <param name="second">Skill that follows this one, described after it; null when there is none.</param>
    static string Described(ResSkillData skill, float growth, ResSkillData? second = null)
    {
        string text = skill.skill_desc;
        if (text.Contains("{0}"))
            for (int i = 0; i < skill.buffgroup.Count; i++)
            {
                SkillBuffGroup buff = skill.buffgroup[i];
                float value = buff.buff_value * (!buff.IsAdd() && skill.data.can_lvup ? growth : 1);
                text = text.Replace($"{{{i}}}", Number(buff.id == BuffIds.Energy ? Calculator.WholePart(value) : value));
            }
        if (second != null) text += Described(second, growth);
        return skill.data.ratio > 0 ? $"{text}\n{GameUtil.GetText(HeroTexts.SkillFactor, Number(skill.data.ratio * growth))}" : text;
    }

    static string Number(float value) => value.ToString("0.##");
}
