using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResDropInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint gold;
    [ProtoMember(4)] public uint exp;
    [ProtoMember(5), DefaultValue("")] public string drop_area = "";
    [ProtoMember(6), DefaultValue("")] public string drop = "";
}
