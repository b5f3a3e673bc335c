namespace Qelmarch.Game;

/// <summary>Texts about the gems and attributes of a jade.</summary>
public static class JadeTexts
{
    /// <summary>Gem of each hole that the jade can have; 0 for an empty hole, null for a closed one.</summary>
    public static uint?[] Holes(EquipOneCs jade, int most) =>
        [.. Enumerable.Range(0, most).Select(hole => hole < jade.gem_ids.Count ? jade.gem_ids[hole] : (uint?)null)];

    /// <summary>Sums of the attributes of all gems, with `columns` of them in a line.</summary>
    public static string GemTotals(List<uint> gems, int columns)
    {
        IEnumerable<string> totals = gems.Where(gem => gem != 0).SelectMany(gem => TableResMgr.GetRecordById<ResGemData>(gem)?.attr ?? [])
            .GroupBy(attr => attr.type, (type, attrs) => $"{GameUtil.GetAttrName(type)}:{attrs.Sum(attr => attr.value)}");
        string text = string.Join("\n", totals.Chunk(columns).Select(line => string.Join("\t", line)));
        return text.Length > 0 ? text : GameUtil.GetText(ItemTexts.NoGemAttributes);
    }

    /// <summary>Level of the combination of gems. Empty holes lower it.</summary>
    public static int CombineLevel(List<uint> gems) => (int)AppHelper.GetGemLevel(gems) - gems.Count + 1;

    /// <summary>An attribute with its smallest and largest possible value.</summary>
    public static string Range(SealValue attr) =>
        FindAttr(attr) is { } row ? $"{row.attr.Getdesc(attr.sealValue)}【{row.attr.data.value}-{row.attr.data.enhance}】" : "";

    /// <summary>One attribute a line, with what the jade's level adds.</summary>
    public static string Attributes(IEnumerable<SealValue> attrs, int quality, uint level)
    {
        return GameUtil.ColorText(string.Join("\n", attrs.Select(Line)), ETextColor.Normal_Green);

        string Line(SealValue attr)
        {
            if (level == 0 || FindAttr(attr) is not { } row) return Range(attr);
            long gain = (long)(attr.sealValue * row.GrowthAt(quality) * level);
            return $"{Range(attr)}({GameUtil.ColorText($"{gain}↑", ETextColor.Normal_Yellow)})";
        }
    }

    /// <summary>Share of its value by which each attribute grows with a level.</summary>
    public static string Growth(IEnumerable<SealValue> attrs, int quality)
    {
        IEnumerable<string> lines = attrs.Select(FindAttr).OfType<ResJadeAttrData>()
            .Select(row => GameUtil.GetText(ItemTexts.Growth, GameUtil.GetAttrName(row.attr.data.type), $"{row.GrowthAt(quality):0.###}"));
        return GameUtil.ColorText(string.Join("\n", lines), ETextColor.Normal_Green);
    }

    static ResJadeAttrData? FindAttr(SealValue attr) => TableResMgr.GetRecordById<ResJadeAttrData>(attr.sealId);
}
