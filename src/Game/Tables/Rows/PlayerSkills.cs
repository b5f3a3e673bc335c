using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResPlayerSkillsInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint skilltype;
    [ProtoMember(3), DefaultValue("")] public string upanishad_ids = "";
    [ProtoMember(4), DefaultValue("")] public string normal_ids = "";
    [ProtoMember(5), DefaultValue("")] public string native_ids = "";
}
