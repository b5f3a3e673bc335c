using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResGameResInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string path = "";
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(4), DefaultValue("")] public string suffix = "";
    [ProtoMember(5), DefaultValue("")] public string desc = "";
    [ProtoMember(6), DefaultValue("")] public string pos = "";
    [ProtoMember(7)] public float scale;
    [ProtoMember(8)] public uint layer;
    [ProtoMember(9)] public float offsetY;
    [ProtoMember(10)] public float offsetX;
    [ProtoMember(11)] public float scale_y;
}
