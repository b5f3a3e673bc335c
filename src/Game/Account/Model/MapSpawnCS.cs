using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Map objects that were used and return later, and what random places hold.</summary>
[ProtoContract, OpenToScripts]
public sealed class MapSpawnCS : Extensible, ISaveRecord
{
    /// <summary>Map objects that were used.</summary>
    [ProtoMember(1)] public List<MapSpawnOneCS> list = [];
    /// <summary>What random places hold.</summary>
    [ProtoMember(3)] public List<MapHadSpawnOneCS> had_list = [];
    [ProtoMember(5), DefaultValue("")] public string account = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class MapSpawnOneCS : Extensible
{
    [ProtoMember(1)] public uint map_id;
    [ProtoMember(2)] public uint plant_id;
    /// <summary>Number of the object in the plan of its map.</summary>
    [ProtoMember(3)] public uint instance_id;
    [ProtoMember(4)] public long last_die_time;
    [ProtoMember(5)] public uint spawn_interval;
    /// <summary>True when it returns with a new day; if <see cref="spawn_interval"/> is above 24, only after the player has left the map for good.</summary>
    [ProtoMember(6)] public bool is_whole_time;
    [ProtoMember(7)] public int mapX;
    [ProtoMember(8)] public int mapY;
}

/// <summary>Object that a random place holds.</summary>
[ProtoContract, OpenToScripts]
public sealed class MapHadSpawnOneCS : Extensible
{
    [ProtoMember(1)] public uint map_id;
    [ProtoMember(2)] public uint instance_id;
    [ProtoMember(3)] public uint plant_id;
    [ProtoMember(4)] public int mapX;
    [ProtoMember(5)] public int mapY;
}
