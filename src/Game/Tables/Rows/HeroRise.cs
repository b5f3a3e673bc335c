using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a hero needs for the next stage of tempering, and what it brings. The id is the stage.</summary>
[ProtoContract]
public sealed class ResHeroRiseInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue(""), Asset] public string icon = "";
    [ProtoMember(4), OrNone] public ItemQuality rise_mat_quality;
    [ProtoMember(5)] public uint rise_mat_max;
    [ProtoMember(6), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string up_mats = "";
    [ProtoMember(7)] public uint up_gas_need;
    [ProtoMember(8)] public float up_okrate;
    [ProtoMember(9)] public float gas_2_okrate;
    [ProtoMember(10)] public uint medicine_limit;
    [ProtoMember(11)] public uint attr_rate;
    [ProtoMember(12)] public uint star_limit;
    [ProtoMember(13)] public uint skill_limit;
    [ProtoMember(14)] public int open_level;
}

public sealed class TabHeroRiseData(ResHeroRiseInfo row)
{
    public readonly ResHeroRiseInfo data = row;
    public readonly string name = row.name;
    public readonly string icon = row.icon;
    public readonly List<RewardEntry> up_mats =
    [
        .. Cells.Parts(row.up_mats).Select(entry => entry.Split('#')).Where(parts => parts.Length == 2)
            .Select(parts => new RewardEntry(Cells.UInt(parts[0]), Cells.Int(parts[1]))),
    ];
}
