using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResItemMedicineInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint use_level;
    [ProtoMember(3)] public List<MedicineAttr> attr = [];
    [ProtoMember(4)] public uint last_time;
    [ProtoMember(5)] public uint type;
    [ProtoMember(6)] public uint effect_times;
}

[ProtoContract]
public sealed class MedicineAttr
{
    [ProtoMember(1)] public uint type;
    [ProtoMember(2)] public uint value;
    [ProtoMember(3)] public uint rate;
}
