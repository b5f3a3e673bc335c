using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a hero needs for the next stage of tempering, and what it brings. The id is the stage.</summary>
[ProtoContract]
public sealed class ResHeroRiseInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue(""), Asset, Promised] public string icon = "";
    /// <summary>What he is fed with is at most as good as this.</summary>
    [ProtoMember(4), OrNone] public ItemQuality rise_mat_quality;
    /// <summary>What he has to be fed; 0: that step is the breakthrough.</summary>
    [ProtoMember(5)] public uint rise_mat_max;
    /// <summary>What it costs: item#count, parted by ';'.</summary>
    [ProtoMember(6), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string up_mats = "";
    /// <summary>True qi that it costs.</summary>
    [ProtoMember(7)] public uint up_gas_need;
    /// <summary>Its chance in percent.</summary>
    [ProtoMember(8)] public float up_okrate;
    /// <summary>What each true qi beyond the price adds to that.</summary>
    [ProtoMember(9)] public float gas_2_okrate;
    /// <summary>So many more medicines for good.</summary>
    [ProtoMember(10)] public uint medicine_limit;
    /// <summary>What it adds to the damage dealt or taken, in percent: see GrowthKind.</summary>
    [ProtoMember(11)] public uint attr_rate;
    /// <summary>So many more stars, once he has broken through.</summary>
    [ProtoMember(12)] public uint star_limit;
    /// <summary>So many more levels for his skills, once he has broken through.</summary>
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
