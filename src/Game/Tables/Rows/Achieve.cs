using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResAchieveInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4), DefaultValue("")] public string rewards = "";
    [ProtoMember(5)] public int need_num;
    [ProtoMember(6), DefaultValue("")] public string icon = "";
    [ProtoMember(7), DefaultValue("")] public string type = "";
    [ProtoMember(8)] public uint map;
    [ProtoMember(9)] public uint ap;
}
