namespace Qelmarch.Game.Tables;

/// <summary>Qualities of equipment that belong together: a roll gives one of them.</summary>
public sealed class EquipGoodsQuality
{
    readonly List<(TabEquipQualityData Row, float High)> outcomes = [];

    /// <param name="rows">Qualities with their percent chances.</param>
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

    /// <summary>Rolls a quality. Null when the chances add up to less than 100 and the roll is above them.</summary>
    public TabEquipQualityData? CalElement()
    {
        int roll = Chance.Whole(1, 101);
        return outcomes.Find(outcome => roll <= outcome.High).Row;
    }

    /// <summary>Amounts of the weakest and the strongest quality.</summary>
    public string CalWaveValue(float strength) =>
        outcomes is [var first, ..] && first.Row.suitParam is [var low, ..] && outcomes[^1].Row.suitParam is [var high, ..]
            ? $"{Amount(low, strength)} ~ {Amount(high, strength)}" : "";

    internal static string Amount(SuitAttrData attr, float strength) =>
        attr.buff_attr_type == ValueKind.Percent ? $"{attr.value * strength:0.00}%" : $"{MathF.Round(attr.value * strength):0}";
}
