using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A stage of tempering: what it costs a hero, and what it adds. The id is the stage.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResHeroRiseInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue(""), Asset, Promised] public string icon = "";
    /// <summary>Best quality of the materials that can be used for the stage.</summary>
    [ProtoMember(4), OrNone] public ItemQuality rise_mat_quality;
    /// <summary>Points (rise_num of Item) that the materials need to reach. 0: the stage is the breakthrough.</summary>
    [ProtoMember(5)] public uint rise_mat_max;
    /// <summary>Items that the stage costs, each with its count: "180033#1;180034#2".</summary>
    [ProtoMember(6), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string up_mats = "";
    /// <summary>True qi that the stage costs.</summary>
    [ProtoMember(7)] public uint up_gas_need;
    /// <summary>Chance of success in percent.</summary>
    [ProtoMember(8)] public float up_okrate;
    /// <summary>Percent that each true qi above the price adds to the chance.</summary>
    [ProtoMember(9)] public float gas_2_okrate;
    /// <summary>Added to how many of each medicine the hero can take.</summary>
    [ProtoMember(10)] public uint medicine_limit;
    /// <summary>Percent added to the damage dealt, or taken off the damage received: see GrowthKind.</summary>
    [ProtoMember(11)] public uint attr_rate;
    /// <summary>For the breakthrough, how many more stars the hero can reach.</summary>
    [ProtoMember(12)] public uint star_limit;
    /// <summary>For the breakthrough, how many more levels the hero's skills can reach.</summary>
    [ProtoMember(13)] public uint skill_limit;
    /// <summary>Player level from which the stage can be reached.</summary>
    [ProtoMember(14)] public int open_level;
}

[OpenToScripts]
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
