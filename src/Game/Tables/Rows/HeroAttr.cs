using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How much the stars of a hero or monster add to its attributes: health to control in the order of HeroAttrEnum, then damage reduction.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResHeroAttrInfo : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResHeroInfo))] public uint id;
    [ProtoMember(2), Promised] public FeatureEnum type;
    [ProtoMember(3), Promised] public GrowthKind grow_type;
    [ProtoMember(4)] public List<ResAttr> attr = [];
}

[ProtoContract, OpenToScripts]
public sealed class ResAttr : Extensible
{
    [ProtoMember(1), Promised] public float type;
    /// <summary>Percent that the first star adds.</summary>
    [ProtoMember(2)] public float value;
    /// <summary>Percent that each further star adds.</summary>
    [ProtoMember(3)] public float enhance;
}

[OpenToScripts]
public sealed class TabHeroParamData(ResHeroAttrInfo row)
{
    /// <summary>The attributes (HeroAttrEnum) to which the entries of a row belong, in their order.</summary>
    static readonly int[] Places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, (int)HeroAttrEnum.E_DamReduce];

    public readonly ResHeroAttrInfo tab_data = row;
    /// <summary>The entries by attribute (HeroAttrEnum).</summary>
    public readonly Dictionary<int, ResAttr> dic = Places.Zip(row.attr).ToDictionary(pair => pair.First, pair => pair.Second);
}
