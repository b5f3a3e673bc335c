using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResNPCInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint model_id;
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(4)] public uint type;
    [ProtoMember(6)] public List<DialogItem> dialog = [];
}
