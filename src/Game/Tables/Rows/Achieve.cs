using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A daily goal and the reward for it.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResAchieveInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    /// <summary>Item and count: "180030;2".</summary>
    [ProtoMember(4), DefaultValue(""), Ref(typeof(ResItemInfo))] public string rewards = "";
    /// <summary>How often the player has to do what <c>type</c> names.</summary>
    [ProtoMember(5)] public int need_num;
    [ProtoMember(6), DefaultValue(""), Asset, Promised] public string icon = "";
    [ProtoMember(7), DefaultValue(""), Kind(typeof(AchieveEnum), Needed = true)] public string type = "";
    [ProtoMember(8), Promised, Ref(typeof(ResMapInfo))] public uint map;
    /// <summary>Points towards the gifts of the day.</summary>
    [ProtoMember(9)] public uint ap;
}

[OpenToScripts]
public sealed class ResAchieveData(ResAchieveInfo row)
{
    public readonly ResAchieveInfo data = row;
    public readonly string desc = row.desc;
    public readonly string icon = row.icon;
    public readonly AchieveEnum type = Enum.Parse<AchieveEnum>(row.type);
    public readonly RewardEntry rewards = row.rewards.Split(';') switch
    {
        [var id, var count] => new(Cells.UInt(id), Cells.Int(count)),
        [var id, var count, var value, ..] => new(Cells.UInt(id), Cells.Int(count), Cells.UInt(value)),
        _ => new(0, 0),
    };
}
