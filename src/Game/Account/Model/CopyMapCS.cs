using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Copy maps, which give experience.</summary>
[ProtoContract, OpenToScripts]
public sealed class CopyMapCS : Extensible, ISaveRecord
{
    /// <summary>Tries used today.</summary>
    [ProtoMember(1)] public int exp_times;
    [ProtoMember(2)] public List<uint> completed_list = [];
    /// <summary>Map that the player has set out for; 0 for none.</summary>
    [ProtoMember(3)] public uint current_mapId;
    /// <summary>Tries bought back today.</summary>
    [ProtoMember(4)] public uint buy_times;
    [ProtoMember(10), DefaultValue("")] public string account = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
