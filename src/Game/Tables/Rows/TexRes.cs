using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResTexResInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string path = "";
    [ProtoMember(4)] public uint type;
}
