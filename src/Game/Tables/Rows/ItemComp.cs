using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A recipe. The id is what comes out.</summary>
[ProtoContract]
public sealed class ResItemCompInfo
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public MakeKind maketype;
    [ProtoMember(4), DefaultValue(""), Ref(typeof(ResItemInfo))] public string materials = "";
    [ProtoMember(5)] public ECoinType cost_type;
    [ProtoMember(6)] public uint cost_num;
    /// <summary>The level from which on he can make it.</summary>
    [ProtoMember(7)] public uint limit;
}

public sealed class ResGoodsCompData(ResItemCompInfo row)
{
    public readonly ResItemCompInfo data = row;
    public readonly List<KeyPairVal> MaterialsList =
        [.. Cells.Rewards(row.materials.Replace(" ", "")).Select(material => new KeyPairVal(material.id, material.count))];
    public readonly ResItemData itemData = TableResMgr.GetRecordById<ResItemData>(row.id)!;
}
