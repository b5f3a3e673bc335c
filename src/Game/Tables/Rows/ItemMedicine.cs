using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>What a medicine or a dish does. The id is the item.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResItemMedicineInfo : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), Promised] public uint use_level;
    [ProtoMember(3)] public List<MedicineAttr> attr = [];
    /// <summary>Seconds that the medicine works; 0: for good.</summary>
    [ProtoMember(4)] public uint last_time;
    /// <summary>Only one medicine of a type works at a time. 0: the medicine works once, in the moment when it is taken.</summary>
    [ProtoMember(5)] public uint type;
    /// <summary>For medicine in the battleground: 1 when it works for one fight, 0 when it works until the run ends.</summary>
    [ProtoMember(6)] public uint effect_times;
}

[ProtoContract, OpenToScripts]
public sealed class MedicineAttr : Extensible
{
    [ProtoMember(1)] public HeroAttrEnum type;
    /// <summary>Amount added to the attribute.</summary>
    [ProtoMember(2)] public uint value;
    /// <summary>Percent of the attribute that is added to it.</summary>
    [ProtoMember(3)] public uint rate;

    internal string Amount => value == 0 ? $"+{rate}%" : $"+{value}";
}

[OpenToScripts]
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
