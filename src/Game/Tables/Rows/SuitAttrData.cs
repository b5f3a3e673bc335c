namespace Qelmarch.Game;

/// <summary>An effect of equipment: of a set, a quality, a trait or a combination of gems.</summary>
[OpenToScripts]
public sealed class SuitAttrData(ResSuitAttr attr)
{
    public readonly ResSuitAttr suitData = attr;
    public readonly uint needNum = attr.needNum;
    public readonly EBuffTriggerEnum trigger = attr.trigger;
    public readonly uint buff_attr_id = attr.buff_attr_id;
    public readonly uint trigger_rate = attr.trigger_rate;
    public readonly float value = attr.value;
    public readonly float value_enhance = attr.value_enhance;
    public readonly uint round = attr.round;
    public readonly TargetRule tgt_type = attr.tgt_type;
    public readonly EBuffTrigger2Enum tgt_state = attr.tgt_state;
    public readonly uint tgt_count = attr.tgt_count;
    public readonly ValueKind buff_attr_type = attr.buff_attr_type;
    public readonly uint trigger_count = attr.trigger_count == 0 ? 999 : attr.trigger_count;
    public readonly string desc = attr.desc;

    /// <summary>Value at an enhancement level, rounded to two decimals.</summary>
    internal float ValueAt(uint level) => MathF.Round(value + value_enhance * level, 2);

    /// <summary>False at levels at which an effect that grows with them is still 0.</summary>
    internal bool WorksAt(uint level) => value_enhance == 0 || ValueAt(level) != 0;

    internal static List<SuitAttrData> All(IEnumerable<ResSuitAttr> attrs) =>
        [.. attrs.Where(attr => attr.buff_attr_id != 0).Select(attr => new SuitAttrData(attr))];
}
