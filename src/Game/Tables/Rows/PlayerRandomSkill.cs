using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A set of skills for an enemy who looks like the main hero. Each fight draws one set.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResPlayerRandomSkillInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Ref(typeof(ResSkillInfo), Between = ';')] public string skill_list = "";
}

[OpenToScripts]
public sealed class ResPlayerRandomSkillData(ResPlayerRandomSkillInfo row)
{
    public readonly List<uint> skill_list = [.. Cells.UInts(row.skill_list).Where(id => id != 0)];
}
