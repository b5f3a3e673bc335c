using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResStoryInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3), DefaultValue("")] public string dialog_content = "";
    [ProtoMember(4)] public uint option_type;
    [ProtoMember(5)] public uint next_dialog_id;
    [ProtoMember(8)] public uint task_id;
    [ProtoMember(9)] public uint npc_id;
    [ProtoMember(10)] public bool task_auto;
    [ProtoMember(11)] public uint battle_id;
}
