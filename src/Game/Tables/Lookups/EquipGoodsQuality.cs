namespace Qelmarch.Game.Tables;

/// <summary>Refined qualities that are rolled against each other.</summary>
public sealed class EquipGoodsQuality
{
    readonly List<(TabEquipQualityData Row, float High)> outcomes = [];

    /// <summary>Outcomes tile the hundred in the order of their table.</summary>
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

    /// <summary>One roll; nothing when the outcomes don't fill the hundred and the roll falls beyond them.</summary>
    public TabEquipQualityData? CalElement()
    {
        int roll = Chance.Whole(1, 101);
        return outcomes.Find(outcome => roll <= outcome.High).Row;
    }

    /// <summary>From the weakest outcome to the strongest.</summary>
    public string CalWaveValue(float strength) =>
        outcomes is [var first, ..] && first.Row.suitParam is [var low, ..] && outcomes[^1].Row.suitParam is [var high, ..]
            ? $"{Amount(low, strength)} ~ {Amount(high, strength)}" : "";

    internal static string Amount(SuitAttrData attr, float strength) =>
        attr.buff_attr_type == ValueKind.Percent ? $"{attr.value * strength:0.00}%" : $"{MathF.Round(attr.value * strength):0}";
}
