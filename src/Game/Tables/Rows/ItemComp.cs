using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A recipe. The id is the item that it makes.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResItemCompInfo : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public MakeKind maketype;
    /// <summary>Items that the recipe takes: item;count.</summary>
    [ProtoMember(4), DefaultValue(""), Ref(typeof(ResItemInfo))] public string materials = "";
    [ProtoMember(5)] public ECoinType cost_type;
    [ProtoMember(6)] public uint cost_num;
    /// <summary>Player level from which the item can be made.</summary>
    [ProtoMember(7)] public uint limit;
}

[OpenToScripts]
public sealed class ResGoodsCompData(ResItemCompInfo row)
{
    public readonly ResItemCompInfo data = row;
    public readonly List<KeyPairVal> MaterialsList =
        [.. Cells.Rewards(row.materials.Replace(" ", "")).Select(material => new KeyPairVal(material.id, material.count))];
    public readonly ResItemData itemData = TableResMgr.GetRecordById<ResItemData>(row.id)!;
}
