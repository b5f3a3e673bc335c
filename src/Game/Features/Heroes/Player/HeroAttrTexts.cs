namespace Qelmarch.Game;

/// <summary>The attributes of a hero as text.</summary>
static class HeroAttrTexts
{
    /// <summary>A line for each attribute, empty for a hero who hasn't joined.</summary>
    /// <param name="before">Earlier attributes of the hero, to show what has changed since. Null shows no changes.</param>
    public static List<(string Name, string Value)> Of(HeroEntry entry, HeroAttrSheet? before = null)
    {
        if (entry.Attr is not { } sheet) return [];
        List<(string, string)> lines = [];
        foreach (HeroAttrEnum attr in GameUtil.GetAttrList())
        {
            string change = before == null ? "" : Change(Gain(attr, before, sheet));
            lines.Add((GameUtil.GetAttrName(attr), change + Value(attr, sheet, entry)));
        }
        if (entry.Record!.rise.level > 0) lines.Add((GameUtil.GetText(HeroTexts.Temper), Bright(Tempered(sheet))));
        return lines;
    }

    /// <summary>What tempering adds to damage, and takes from the damage that the hero suffers.</summary>
    static string Tempered(HeroAttrSheet sheet)
    {
        List<string> parts = [];
        if (sheet.damBonus > 0) parts.Add(GameUtil.GetText(Words.MoreDamage, sheet.damBonus));
        if (sheet.damTakenCut > 0) parts.Add(GameUtil.GetText(Words.MoreShelter, sheet.damTakenCut));
        return string.Join("　", parts).Replace(" ", "");   // the texts have a space before the value
    }

    public static bool IsChanged(HeroAttrSheet before, HeroAttrSheet now) => GameUtil.GetAttrList().Any(attr => Gain(attr, before, now) != 0);

    /// <summary>By how much an attribute has risen. Always 0 for damage reduction and crit resistance: their texts show a rate instead.</summary>
    static int Gain(HeroAttrEnum attr, HeroAttrSheet before, HeroAttrSheet now) =>
        attr is HeroAttrEnum.E_DamReduce or HeroAttrEnum.E_CritResist ? 0 : now[attr] - before[attr];

    static string Change(int gain) => gain == 0 ? "" : GameUtil.ColorText($"{gain:+0;-0}  ", gain > 0);

    static string Value(HeroAttrEnum attr, HeroAttrSheet sheet, HeroEntry entry) => attr switch
    {
        HeroAttrEnum.E_Crit => $"+{sheet.crit}({Calculator.CalCritRate(sheet.crit, sheet.critRateEx) * 100:0.0}%)",
        HeroAttrEnum.E_CritDam => $"+{sheet.critDam}({GameUtil.GetText(HeroTexts.CritDamage, $"{Calculator.CalCritDamg(sheet.critDam):0.0}")})",
        HeroAttrEnum.E_Control => $"{sheet.control}({Calculator.CalControlRate(sheet.control, sheet.controlRateEx) * 100:0.0}%)",
        HeroAttrEnum.E_DamReduce => Bright(GameUtil.GetText(HeroTexts.DamageReduction,
            $"{entry.DamReduceRate * 100:0.0}", $"{(entry.DamReduceMax + GameUtil.GetHeroGrowRate(entry.HeroId)) * 100:0}")),
        HeroAttrEnum.E_CritResist => Bright($"{entry.CritResistRate * 100:0.0}%"),
        _ => $"{sheet[attr]}",
    };

    static string Bright(string text) => GameUtil.ColorText(text, ETextColor.Normal_Yellow);
}
