using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Run through the battleground, with the health that heroes and enemies have left.</summary>
[ProtoContract, OpenToScripts]
public sealed class BattleGroundCS : Extensible, ISaveRecord
{
    /// <summary>Runs started today.</summary>
    [ProtoMember(1)] public int free;
    /// <summary>Floor of the run, from 1 on.</summary>
    [ProtoMember(2)] public uint level;
    /// <summary>Enemies of the floor after a lost fight. Empty before.</summary>
    [ProtoMember(3)] public List<BossSpawnDataOneCS> enemies = [];
    /// <summary>Roster of the run.</summary>
    [ProtoMember(4)] public List<BattleGroundHeroOneCS> heros = [];
    /// <summary>Medicines that work during this run.</summary>
    [ProtoMember(5)] public List<uint> buffs = [];
    [ProtoMember(20), DefaultValue("")] public string account = "";
    /// <summary>Adverts that scripts have counted today.</summary>
    [ProtoMember(23)] public uint totalDayAd;
    /// <summary>Adverts that scripts have ever counted.</summary>
    [ProtoMember(24)] public uint totalShowAd;
    /// <summary>Rewards for adverts that scripts have given today.</summary>
    [ProtoMember(25)] public List<uint> dayAdTake = [];
    /// <summary>Highest floor that was ever won.</summary>
    [ProtoMember(26)] public uint level_max;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class BattleGroundHeroOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public int station;
    [ProtoMember(3)] public int hp;
    [ProtoMember(4)] public bool is_battle;
    /// <summary>True once the hero has fought in this run: such heroes can't leave the roster any more.</summary>
    [ProtoMember(5)] public bool had_battle;
}
