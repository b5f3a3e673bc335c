using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Something to do today, and what it brings.</summary>
[ProtoContract]
public sealed class ResAchieveInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4), DefaultValue(""), Ref(typeof(ResItemInfo))] public string rewards = "";
    [ProtoMember(5)] public int need_num;
    [ProtoMember(6), DefaultValue(""), Asset] public string icon = "";
    [ProtoMember(7), DefaultValue(""), Kind(typeof(AchieveEnum), Needed = true)] public string type = "";
    [ProtoMember(8), Ref(typeof(ResMapInfo))] public uint map;
    [ProtoMember(9)] public uint ap;
}

/// <summary>What is counted during a day.</summary>
public enum AchieveEnum
{
    E_GetMine = 1,
    E_GetHerbs = 2,
    E_GetBox = 3,
    E_UseCoin = 4,
    E_Killmonster = 5,
    E_Killelite = 6,
    E_PlayGame = 7,
    E_WatchAD = 8,
    E_GetRingReward = 10,
    E_Adventure = 11,
    E_HeroPractice = 12,
    E_Online = 13,
    E_IslandCleanup = 16,
    E_ChallengeTreasureMap = 17,
    E_GetCooking = 18,
    E_GetMedicine = 19,
    E_EquipForge = 20,
    E_EquipRefine = 21,
    E_EquipDevour = 22,
    E_ChallengeHeroClip = 23,
    E_ChallengeSecretMap = 24,
    E_ChallengeDemonlord = 25,
    E_ChallengeMisty = 26,
    E_ChallengeHell = 27,
}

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
