using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How stars change the damage that heroes deal and take. The id is their grow_id.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResHeroAttrStarGrowInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>Share added to the damage dealt, star by star: 0.06 is 6 %.</summary>
    [ProtoMember(2)] public List<AttrGrowValue> attackValue = [];
    [ProtoMember(3), Promised] public List<AttrGrowValue> defValue = [];
}

[ProtoContract, OpenToScripts]
public sealed class AttrGrowValue : Extensible
{
    [ProtoMember(1)] public float value;
}

[OpenToScripts]
public sealed class TabHeroAttrStarGrowData(ResHeroAttrStarGrowInfo row)
{
    public readonly ResHeroAttrStarGrowInfo tab_data = row;
    public readonly Dictionary<int, float> attack_Value = ByStar(row.attackValue);
    public readonly Dictionary<int, float> def_Value = ByStar(row.defValue);

    static Dictionary<int, float> ByStar(List<AttrGrowValue> values) =>
        values.Index().ToDictionary(entry => entry.Index + 1, entry => entry.Item.value);
}
