/*
 * Stores equipment values under the same member numbers and types as EquipCs, so bytes of one also
 * parse as the other.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A second list of equipment, emptied at every start.</summary>
[ProtoContract, OpenToScripts]
public sealed class EquipBackUpCs : Extensible, ISaveRecord
{
    [ProtoMember(1)] public int flag;
    [ProtoMember(2)] public List<EquipOneCs> array = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    [ProtoMember(5)] public int opflag;
    /// <summary>
    /// Its true_uuid holds the class, which tells this record from an EquipCs.
    /// </summary>
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
