using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResHeroTypeGrowInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string desc = "";
    [ProtoMember(3)] public List<GrowValue> type_rate = [];
}
