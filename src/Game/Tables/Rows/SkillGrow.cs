using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How many books each level of a skill costs. The id is the quality of the book.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResSkillGrowInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>Books for level 2, for level 3 and so on.</summary>
    [ProtoMember(2)] public List<GrowCostAttr> attr = [];
}

[ProtoContract, OpenToScripts]
public sealed class GrowCostAttr : Extensible
{
    [ProtoMember(1)] public uint count;
}

[OpenToScripts]
public sealed class TabSkillGrowData(ResSkillGrowInfo row)
{
    public readonly ResSkillGrowInfo data = row;
}
