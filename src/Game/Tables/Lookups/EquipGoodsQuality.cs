namespace Qelmarch.Game;

/// <summary>The qualities of one family, with their chances.</summary>
[OpenToScripts]
public sealed class EquipGoodsQuality
{
    /// <summary>Each quality with the highest roll that gives it.</summary>
    readonly List<(TabEquipQualityData Row, float High)> outcomes = [];

    /// <summary>Lays the chances end to end on a scale from 0 to 100, in the order of the table.</summary>
    public EquipGoodsQuality(IEnumerable<TabEquipQualityData> rows)
    {
        float reached = 0;
        foreach (TabEquipQualityData row in rows)
        {
            if (row.data.one_rate == 0) Log.Warning($"在处理id:{row.data.id}出错！");
            else outcomes.Add((row, reached + row.data.one_rate));
            reached += row.data.one_rate;
        }
    }

    /// <summary>Rolls one quality. Null when the chances add up to less than 100 and the roll lies beyond them.</summary>
    public TabEquipQualityData? CalElement()
    {
        int roll = Chance.Whole(1, 101);
        return outcomes.Find(outcome => roll <= outcome.High).Row;
    }

    /// <summary>Text with the smallest and the largest value of the family.</summary>
    public string CalWaveValue(float strength)
    {
        if (outcomes.Count == 0) return "";
        SuitAttrData? low = outcomes[0].Row.suitParam.FirstOrDefault(), high = outcomes[^1].Row.suitParam.FirstOrDefault();
        return low == null || high == null ? "" : $"{Amount(low, strength)} ~ {Amount(high, strength)}";
    }

    internal static string Amount(SuitAttrData attr, float strength) =>
        attr.buff_attr_type == ValueKind.Percent ? $"{attr.value * strength:0.00}%" : $"{MathF.Round(attr.value * strength):0}";
}
