using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

public static partial class SkillCellPresenter
{
    /// <summary>What a skill does, with the numbers of a level; 0 is read as the first.</summary>
    /// <param name="withNote">Begins with a word about it when it never gets better.</param>
    public static string BuildSkillDesc(ResSkillData skill, uint level, bool withNote = false)
    {
        float growth = Calculator.LevelFactor(Math.Max((int)level, 1));
        var text = new StringBuilder();
        if (withNote && !skill.data.can_lvup) text.Append(GameUtil.ColorText(GameUtil.GetText(Words.CantLevelUp), ETextColor.Quality_Orange)).Append('\n');
        return text.Append('　').Append(Described(skill, growth, TableResMgr.GetRecordById<ResSkillData>(skill.data.sub_skill))).ToString();
    }

    /// <summary>In one line, to choose by.</summary>
    public static string InBrief(ResSkillData skill, uint level)
    {
        string text = Aside().Replace(Described(skill, Calculator.LevelFactor(Math.Max((int)level, 1))).Split('。')[0], "");
        text = Amount().Replace(text, static amount => $"{float.Parse(amount.Value, CultureInfo.InvariantCulture):0}");
        return skill.data.need_energy > 0 ? $"精神{skill.data.need_energy}：{text}" : text;
    }

    [GeneratedRegex("（.*?）")]
    private static partial Regex Aside();

    /// <summary>What it does at the next level; behind every number that it has now stands what comes of it.</summary>
    public static string BuildGrowth(ResSkillData skill, uint level)
    {
        string now = BuildSkillDesc(skill, level), then = BuildSkillDesc(skill, level + 1);
        return then == now && FirstGain(skill, level) is > 0 and var gain
            ? $"{then}\n{GameUtil.ColorText($"这一级还看不出来，到{gain}级才多", ETextColor.Normal_Green)}" : Compared(now, then);
    }

    /// <summary>Two states of one text: behind every number stands what comes of it.</summary>
    public static string Compared(string now, string then)
    {
        MatchCollection old = Amount().Matches(now);
        int i = 0;
        return Amount().Count(then) != old.Count ? then : Amount().Replace(then, amount =>
            old[i++].Value is var before && before == amount.Value ? before : $"{before}→{GameUtil.ColorText(amount.Value, ETextColor.Normal_Green)}");
    }

    /// <summary>What counts in whole points doesn't grow with every level. 0: it isn't far to see.</summary>
    static uint FirstGain(ResSkillData skill, uint level)
    {
        const uint Far = 10;
        string now = BuildSkillDesc(skill, level);
        for (uint next = level + 2; next <= level + Far; next++) if (BuildSkillDesc(skill, next) != now) return next;
        return 0;
    }

    [GeneratedRegex(@"\d+(\.\d+)?")]
    private static partial Regex Amount();

    /// <summary>Stands behind its name.</summary>
    public static string LevelSuffix(uint level) => GameUtil.ColorText(GameUtil.GetText(Words.AtLevel, level), ETextColor.Normal_Yellow);

    /// <param name="second">A skill may bring another one along, but that one nobody else.</param>
    static string Described(ResSkillData skill, float growth, ResSkillData? second = null)
    {
        string text = skill.skill_desc;
        if (text.Contains("{0}"))
            for (int i = 0; i < skill.buffgroup.Count; i++)
            {
                SkillBuffGroup buff = skill.buffgroup[i];
                float value = buff.buff_value * (!buff.IsAdd() && skill.data.can_lvup ? growth : 1);
                text = text.Replace($"{{{i}}}", Number(buff.id == BuffIds.Energy ? MathF.Floor(value) : value));
            }
        if (second != null) text += Described(second, growth);
        return skill.data.ratio > 0 ? $"{text}\n该技能系数:{Number(skill.data.ratio * growth)}" : text;
    }

    static string Number(float value) => value.ToString("0.##");
}
