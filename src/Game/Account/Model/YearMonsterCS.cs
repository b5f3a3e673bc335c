using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Maps on which the year monster appears.</summary>
[ProtoContract, OpenToScripts]
public sealed class YearMonsterCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<uint> map_list = [];
    [ProtoMember(2)] public long last_time;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
