using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Entries of secret maps, and how far maps were cleared.</summary>
[ProtoContract, OpenToScripts]
public sealed class EntryAttr : Extensible, ISaveRecord
{
    [ProtoMember(2)] public List<EntryAttrOne> list = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class EntryAttrOne : Extensible
{
    /// <summary>Id of the map.</summary>
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public List<uint> attr_list = [];
    [ProtoMember(3)] public bool is_boss_clear;
    [ProtoMember(4)] public bool is_clear;
}
