using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What the stars of one hero add to his attributes, in percent.</summary>
[ProtoContract]
public sealed class ResHeroAttrInfo
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResHeroInfo))] public uint id;
    [ProtoMember(2), Promised] public FeatureEnum type;
    [ProtoMember(3), Promised] public GrowthKind grow_type;
    [ProtoMember(4)] public List<ResAttr> attr = [];
}

[ProtoContract]
public sealed class ResAttr
{
    [ProtoMember(1), Promised] public float type;
    /// <summary>With one star, in percent.</summary>
    [ProtoMember(2)] public float value;
    /// <summary>With each further one.</summary>
    [ProtoMember(3)] public float enhance;
}

public sealed class TabHeroParamData(ResHeroAttrInfo row)
{
    /// <summary>The place of a bonus in its row says what it adds to.</summary>
    static readonly int[] Places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, (int)HeroAttrEnum.E_DamReduce];

    public readonly ResHeroAttrInfo tab_data = row;
    /// <summary>By attribute.</summary>
    public readonly Dictionary<int, ResAttr> dic = Places.Zip(row.attr).ToDictionary(pair => pair.First, pair => pair.Second);
}
