using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>The climb through the tower.</summary>
[ProtoContract]
public sealed class EndlessTowerCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public int layer;
    [ProtoMember(2)] public uint mapId;
    [ProtoMember(3)] public int kill_num;
    [ProtoMember(4)] public int total_key;
    [ProtoMember(5)] public bool boss_over;
    /// <summary>How often he has paid for better luck with the chests.</summary>
    [ProtoMember(6)] public int diamond_num;
    /// <summary>Climbs of today.</summary>
    [ProtoMember(7)] public int free;
    /// <summary>The best climb so far.</summary>
    [ProtoMember(10)] public int max_layer;
    [ProtoMember(11)] public int max_key;
    /// <summary>Keys of this climb.</summary>
    [ProtoMember(12)] public int max_key_cache;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
