/*
 * Describes an equipment set as a protobuf row, which TabSuitParamData parses once, on
 * construction: the pieces from a text of ids, the effects from nested records.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A set of equipment, and what wearing several of its pieces gives.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResSuitAttrInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), OrNone] public SuitKind type;
    [ProtoMember(4)] public ItemQuality quality;
    [ProtoMember(5), Promised] public uint suit_level;
    /// <summary>Pieces of the set.</summary>
    [ProtoMember(6), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string suit_equip = "";
    [ProtoMember(7)] public List<ResSuitAttr> suitAttr = [];
}

[OpenToScripts]
public sealed class TabSuitParamData(ResSuitAttrInfo row)
{
    public readonly ResSuitAttrInfo tb_data = row;
    public readonly string suit_name = row.name;
    /// <summary>
    /// Spaces go first, so "11; 12" is read like "11;12".
    /// </summary>
    public readonly List<uint> suitList = Cells.UInts(row.suit_equip.Replace(" ", ""));
    /// <summary>
    /// Effects with buff_attr_id 0 are left out, so indexes can differ from those in suitAttr.
    /// </summary>
    public readonly List<SuitAttrData> suitParam = SuitAttrData.All(row.suitAttr);
}
