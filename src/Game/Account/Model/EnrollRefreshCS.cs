using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Waits for the next free draws, and whether the save was handed over to support.</summary>
[ProtoContract, OpenToScripts]
public sealed class EnrollRefreshCS : Extensible, ISaveRecord
{
    [ProtoMember(2)] public List<EnrollRefreshOneCS> list = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    [ProtoMember(5)] public bool backup_ready;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts, ProtoReserved(4, "earlier saves")]
public sealed class EnrollRefreshOneCS : Extensible
{
    /// <summary>Currency of the draws, as a number of <see cref="ECoinType"/>.</summary>
    [ProtoMember(1)] public uint type;
    [ProtoMember(2)] public long last_die_time;
    [ProtoMember(3)] public uint spawn_interval;
}
