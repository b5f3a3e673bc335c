using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResMapCopyExpInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3)] public uint level;
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5)] public uint boss_id;
    [ProtoMember(6)] public uint sweep_cost;
    [ProtoMember(7)] public uint buy_cost;
    [ProtoMember(8)] public uint map_id;
    [ProtoMember(9)] public uint exp;
    [ProtoMember(10)] public uint gold;
    [ProtoMember(11), DefaultValue("")] public string map_path = "";
}
