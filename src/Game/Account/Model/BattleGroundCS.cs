using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>The run through the battleground: the team with its wounds, the enemies with theirs.</summary>
[ProtoContract]
public sealed class BattleGroundCS : Extensible, ISaveRecord
{
    /// <summary>Times that he has set out today.</summary>
    [ProtoMember(1)] public int free;
    [ProtoMember(2)] public uint level;
    [ProtoMember(3)] public List<BossSpawnDataOneCS> enemies = [];
    [ProtoMember(4)] public List<BattleGroundHeroOneCS> heros = [];
    /// <summary>Medicines that last for this run.</summary>
    [ProtoMember(5)] public List<uint> buffs = [];
    [ProtoMember(20), DefaultValue("")] public string account = "";
    [ProtoMember(23)] public uint totalDayAd;
    [ProtoMember(24)] public uint totalShowAd;
    [ProtoMember(25)] public List<uint> dayAdTake = [];
    [ProtoMember(26)] public uint level_max;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract]
public sealed class BattleGroundHeroOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public int station;
    [ProtoMember(3)] public int hp;
    [ProtoMember(4)] public bool is_battle;
    /// <summary>He has fought, and stays with the team.</summary>
    [ProtoMember(5)] public bool had_battle;
}
