using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>The heroes, by id.</summary>
[ProtoContract, ProtoReserved(6, "earlier saves")]
public sealed class HeroDataCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<HeroOneCS> heros = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    /// <summary>With whom the player walks over the maps.</summary>
    [ProtoMember(5)] public uint moveRoleId;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>A hero. The main player has two sets of equipment and martial arts; <see cref="index"/> says which is worn.</summary>
[ProtoContract, ProtoReserved(24, "earlier saves"), ProtoReserved(26, "earlier saves")]
public sealed class HeroOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint level;
    [ProtoMember(3)] public uint exp;
    [ProtoMember(4)] public bool is_player;
    [ProtoMember(5)] public int station;
    [ProtoMember(6)] public List<ItemOneCs> arm_lst = [];
    [ProtoMember(7)] public uint star;
    /// <summary>He fights, from that station.</summary>
    [ProtoMember(8)] public bool is_battle;
    [ProtoMember(9)] public List<SkillDataCS> skill_lst = [];
    /// <summary>What he has eaten that works for ever.</summary>
    [ProtoMember(10)] public List<AttrMedicineCs> medicine_lst = [];
    [ProtoMember(11), Promised] public List<uint> medicineCount_lst = [];
    [ProtoMember(12)] public List<HeroGongCS> gong_list = [];
    /// <summary>What his martial arts live on.</summary>
    [ProtoMember(13)] public int gong_exp;
    [ProtoMember(14)] public int index;
    [ProtoMember(21)] public List<ItemOneCs> arm_lst2 = [];
    [ProtoMember(22)] public List<HeroGongCS> gong_list2 = [];
    [ProtoMember(23, IsRequired = true)] public HeroRiseOneCS rise = new();
}

[ProtoContract]
public sealed class SkillDataCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint level;
    /// <summary>He hasn't learnt it yet.</summary>
    [ProtoMember(3)] public bool islock;
    [ProtoMember(4)] public bool used;
}

[ProtoContract]
public sealed class AttrMedicineCs : Extensible
{
    [ProtoMember(1)] public uint itemId;
    [ProtoMember(2)] public uint num;
}

/// <summary>A martial art that a hero has learned.</summary>
[ProtoContract, ProtoReserved(13, "earlier saves")]
public sealed class HeroGongCS : Extensible
{
    [ProtoMember(1)] public uint book_id;
    [ProtoMember(2)] public List<AcupointOneCS> open_list = [];
    [ProtoMember(3)] public uint cur_exp;
    [ProtoMember(4)] public uint level;
    [ProtoMember(5)] public List<uint> sarira_list = [];
    /// <summary>What pages add to the chance of the next level; in rate_ex, what failures do.</summary>
    [ProtoMember(6)] public float rate;
    /// <summary>Pages put in.</summary>
    [ProtoMember(7)] public uint useCount;
    [ProtoMember(8)] public bool isUse;
    /// <summary>It has a vision to show in fights; open_yx: and shows it.</summary>
    [ProtoMember(9)] public bool unlock_yx;
    [ProtoMember(10)] public float rate_ex;
    [ProtoMember(11)] public bool open_yx;
    [ProtoMember(12)] public uint layer;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract]
public sealed class AcupointOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint index;
    [ProtoMember(3)] public uint level;
}

[ProtoContract]
public sealed class HeroRiseOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public int level;
    /// <summary>What he has eaten towards the next step.</summary>
    [ProtoMember(3)] public int eat_num;
    [ProtoMember(4)] public int gong_exp;
    [ProtoMember(5)] public bool is_rise;
}
