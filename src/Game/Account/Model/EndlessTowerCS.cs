using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Runs through the endless tower.</summary>
[ProtoContract, OpenToScripts]
public sealed class EndlessTowerCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public int layer;
    [ProtoMember(2)] public uint mapId;
    /// <summary>Monsters beaten on this layer.</summary>
    [ProtoMember(3)] public int kill_num;
    /// <summary>Keys that the player has. They open boxes.</summary>
    [ProtoMember(4)] public int total_key;
    /// <summary>True when the heart demon of this layer was beaten.</summary>
    [ProtoMember(5)] public bool boss_over;
    /// <summary>Boxes opened for diamonds since the last better one. Each raises the chance and the price of the next.</summary>
    [ProtoMember(6)] public int diamond_num;
    /// <summary>Runs of today that needed no ticket.</summary>
    [ProtoMember(7)] public int free;
    /// <summary>Highest layer of the best run.</summary>
    [ProtoMember(10)] public int max_layer;
    /// <summary>Keys of the best run.</summary>
    [ProtoMember(11)] public int max_key;
    /// <summary>Keys of the current run.</summary>
    [ProtoMember(12)] public int max_key_cache;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
