/*
 * Saves the role's present map and position beside a second set, the last_map fields, which is the
 * place to return to. An x of 1250 means 12.5, so whatever reads or writes either set must scale
 * by 100.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Where the role stands, and where it returns to. Positions are in hundredths.</summary>
[ProtoContract, OpenToScripts]
public sealed class RoleSpawnCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint map_id;
    [ProtoMember(2)] public int x;
    [ProtoMember(3)] public int y;
    [ProtoMember(4)] public int z;
    [ProtoMember(5)] public uint last_map_id;
    [ProtoMember(6)] public int last_map_posx;
    [ProtoMember(7)] public int last_map_posy;
    [ProtoMember(8)] public int last_map_posz;
    [ProtoMember(10), DefaultValue("")] public string account = "";
    /// <summary>
    /// Starts as an empty wait, with both numbers 0, rather than null.
    /// </summary>
    [ProtoMember(12, IsRequired = true)] public PurgatoryOneCS checkF = new();
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
