using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a medicine or a dish does. The id is the item.</summary>
[ProtoContract]
public sealed class ResItemMedicineInfo
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint use_level;
    [ProtoMember(3)] public List<MedicineAttr> attr = [];
    [ProtoMember(4)] public uint last_time;
    [ProtoMember(5)] public uint type;
    [ProtoMember(6)] public uint effect_times;
}

[ProtoContract]
public sealed class MedicineAttr
{
    [ProtoMember(1)] public HeroAttrEnum type;
    [ProtoMember(2)] public uint value;
    [ProtoMember(3)] public uint rate;
}

public sealed class ResGoodsMedicineData(ResItemMedicineInfo row)
{
    public readonly ResItemMedicineInfo data = row;
    public readonly EMedicineType medi_type = row switch
    {
        { type: 0 } => EMedicineType.Once,
        { last_time: 0 } => EMedicineType.Perpetual,
        _ => EMedicineType.Temporary,
    };
    public readonly List<MedicineAttr> attr_list = [.. row.attr.Where(attr => attr.type != 0)];
    public readonly ResItemData item = TableResMgr.GetRecordById<ResItemData>(row.id)!;
}
