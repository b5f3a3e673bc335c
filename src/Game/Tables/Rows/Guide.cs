using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResGuideInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string func = "";
    [ProtoMember(3), DefaultValue("")] public string guide_content = "";
    [ProtoMember(4), DefaultValue("")] public string anchor = "";
    [ProtoMember(5), DefaultValue("")] public string button_vect = "";
    [ProtoMember(6), DefaultValue("")] public string content_vect = "";
    [ProtoMember(7)] public uint next_guide_id;
    [ProtoMember(8)] public int message_id;
}
