/*
 * Pairs the stored row of a weekly boss with a wrapper that takes over its two texts once, when it
 * is constructed.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A weekly boss.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResBossInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>
    /// Refers to a row of ResMonsterAttrInfo, so a new value needs a matching row there.
    /// </summary>
    [ProtoMember(3), Ref(typeof(ResMonsterAttrInfo))] public uint level;
    [ProtoMember(4), DefaultValue("")] public string desc = "";
}

[OpenToScripts]
public sealed class TabBossData(ResBossInfo row)
{
    public readonly ResBossInfo tab_data = row;
    public readonly string boss_name = row.name;
    public readonly string boss_desc = row.desc;
}
