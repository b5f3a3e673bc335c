using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResMapEntryInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint camp;
    [ProtoMember(4)] public List<Buff> buffLst = [];
    [ProtoMember(5)] public uint rate;
    [ProtoMember(6)] public float value;
    [ProtoMember(7)] public int min_lv;
    [ProtoMember(8)] public int max_lv;
}
