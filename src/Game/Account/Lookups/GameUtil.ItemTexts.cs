namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>Name in the colour of its quality, with its enhancement level.</summary>
    public static string GetItemNameText(BagItem item)
    {
        string name = ColorText(item.DisplayName, item.Quality);
        return item.EnhanceLevel > 0 ? name + GetText(Words.Enhanced, item.EnhanceLevel) : name;
    }

    /// <summary>A line for each quality of a piece.</summary>
    /// <param name="withWave">True to add the smallest and the largest value that each can have.</param>
    /// <param name="swapList">True for the qualities that the last wash offers, false for those that the piece has.</param>
    public static string GetEquipDesc(BagItem item, bool withWave, bool swapList)
    {
        if (item.EquipRecord is not { } equip) return "";
        return QualityLines(item, swapList ? equip.qualityList_swap : equip.qualityList, withWave);
    }

    public static string GetEquipDesc(BagItem item, List<uint> qualityIds) => item.EquipRecord == null ? "" : QualityLines(item, qualityIds, true);

    /// <summary>Empty when a row is missing, so that no half description is shown.</summary>
    static string QualityLines(BagItem item, List<uint> ids, bool withWave)
    {
        List<TabEquipQualityData?> rows = ids.ConvertAll(FindQuality);
        return rows.Contains(null) ? "" : string.Join("\n", rows.Select(row => QualityLine(row!, Strength(item), withWave)));
    }

    static string QualityLine(TabEquipQualityData row, float strength, bool withWave)
    {
        string wave = withWave && EquipIndex.Families.TryGetValue(row.data.belong, out EquipGoodsQuality? family)
            ? $" ({family.CalWaveValue(strength)})" : "";
        return string.Join("，", Described(row).Select(attr => $"{attr.desc} +{EquipGoodsQuality.Amount(attr, strength)}{wave}"));
    }

    /// <summary>A line for each attribute of a washing result, green where the piece has more of it now. Null when nothing was rolled.</summary>
    public static List<string>? GetRefineCandidateDesc(RefineCandidate candidate)
    {
        BagItem item = candidate.Worn.Item;
        if (item.EquipRecord == null || candidate.Qualities.Count == 0) return null;
        float strength = Strength(item);
        Dictionary<(string, bool), float> before = Sums(candidate.Before, strength).ToDictionary();
        return [.. Sums(candidate.Qualities, strength).OrderBy(sum => sum.Key.Percent).Select(Line)];

        string Line(KeyValuePair<(string Desc, bool Percent), float> sum)
        {
            string text = $"{sum.Key.Desc}:+{(sum.Key.Percent ? $"{sum.Value:0.00}%" : $"{sum.Value:0}")}";
            if (!before.TryGetValue(sum.Key, out float now)) return text;
            return ColorText(text, sum.Value < now ? ETextColor.Normal_Green : ETextColor.Normal_Yellow);
        }
    }

    static IEnumerable<KeyValuePair<(string Desc, bool Percent), float>> Sums(IEnumerable<uint> ids, float strength) =>
        from attr in ids.Select(FindQuality).OfType<TabEquipQualityData>().SelectMany(Described)
        let percent = attr.buff_attr_type == ValueKind.Percent
        group percent ? attr.value * strength : MathF.Round(attr.value * strength) by (attr.desc, percent) into amounts
        select KeyValuePair.Create(amounts.Key, amounts.Sum());

    static IEnumerable<SuitAttrData> Described(TabEquipQualityData row) => row.suitParam.Where(attr => attr.desc.Length > 0);

    static float Strength(BagItem item) => item.EquipData?.data.eat_float ?? 0;

    static TabEquipQualityData? FindQuality(uint id) => TableResMgr.GetRecordById<TabEquipQualityData>(id);

    public static string GetDevourSuitDesc(uint devourId, uint level)
    {
        if (DevourText(devourId) is not (var name, { Length: > 0 } text)) return "";
        return level > 0 ? $"{name}(Lv.{level})：{text}。" : $"{name}:{text}。";
    }

    public static string GetDevourSuitDescBlock(uint devourId, uint level)
    {
        if (DevourText(devourId) is not (var name, { Length: > 0 } text)) return "";
        return level > 0 ? $"{name}(Lv.{level})：\n{text}。" : $"{ColorText($"【{name}】", ETextColor.Normal_Red)}\n{text}。";
    }

    /// <summary>Name and effects of a trait; empty for an unknown one.</summary>
    static (string Name, string Text) DevourText(uint id)
    {
        if (FindDevour(id) is not { } row) return ("", "");
        IEnumerable<SuitAttrData> described = row.suitParam.Where(attr => attr.desc.Length > 0);
        return (row.equip_name, string.Join("，", described.Select(attr => Utility.Fill(attr.desc, Math.Abs(attr.value), attr.round))));
    }
}
