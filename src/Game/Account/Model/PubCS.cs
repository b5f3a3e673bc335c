using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Heroes at the tavern.</summary>
[ProtoContract, OpenToScripts]
public sealed class PubCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<uint> list = [];
    /// <summary>How often heroes were drawn today.</summary>
    [ProtoMember(2)] public uint refresh_count;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
