using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The heroes, ordered by id.</summary>
[ProtoContract, OpenToScripts, ProtoReserved(6, "earlier saves")]
public sealed class HeroDataCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<HeroOneCS> heros = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    /// <summary>Hero who walks on the maps.</summary>
    [ProtoMember(5)] public uint moveRoleId;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>A hero. The main hero has two sets of equipment and martial arts; <see cref="index"/> is the one in use, 0 or 1.</summary>
[ProtoContract, OpenToScripts, ProtoReserved(24, "earlier saves"), ProtoReserved(26, "earlier saves")]
public sealed class HeroOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint level;
    [ProtoMember(3)] public uint exp;
    [ProtoMember(4)] public bool is_player;
    [ProtoMember(5)] public int station;
    [ProtoMember(6)] public List<ItemOneCs> arm_lst = [];
    [ProtoMember(7)] public uint star;
    /// <summary>True when the hero is in the line-up, at <see cref="station"/>.</summary>
    [ProtoMember(8)] public bool is_battle;
    [ProtoMember(9)] public List<SkillDataCS> skill_lst = [];
    /// <summary>Medicines taken that work for good.</summary>
    [ProtoMember(10)] public List<AttrMedicineCs> medicine_lst = [];
    [ProtoMember(11), Promised] public List<uint> medicineCount_lst = [];
    [ProtoMember(12)] public List<HeroGongCS> gong_list = [];
    /// <summary>True qi, which pays for martial arts.</summary>
    [ProtoMember(13)] public int gong_exp;
    [ProtoMember(14)] public int index;
    [ProtoMember(21)] public List<ItemOneCs> arm_lst2 = [];
    [ProtoMember(22)] public List<HeroGongCS> gong_list2 = [];
    [ProtoMember(23, IsRequired = true)] public HeroRiseOneCS rise = new();
}

[ProtoContract, OpenToScripts]
public sealed class SkillDataCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint level;
    /// <summary>True until the hero has learnt the skill.</summary>
    [ProtoMember(3)] public bool islock;
    /// <summary>True when the hero fights with the skill. The main hero uses one of several in each place.</summary>
    [ProtoMember(4)] public bool used;
}

[ProtoContract, OpenToScripts]
public sealed class AttrMedicineCs : Extensible
{
    [ProtoMember(1)] public uint itemId;
    [ProtoMember(2)] public uint num;
}

/// <summary>A martial art that a hero knows.</summary>
[ProtoContract, OpenToScripts, ProtoReserved(13, "earlier saves")]
public sealed class HeroGongCS : Extensible
{
    [ProtoMember(1)] public uint book_id;
    /// <summary>Open acupoints.</summary>
    [ProtoMember(2)] public List<AcupointOneCS> open_list = [];
    [ProtoMember(3)] public uint cur_exp;
    [ProtoMember(4)] public uint level;
    /// <summary>Relics that scripts have set into the martial art.</summary>
    [ProtoMember(5)] public List<uint> sarira_list = [];
    /// <summary>Percent that pages add to the chance of the next level.</summary>
    [ProtoMember(6)] public float rate;
    /// <summary>Pages spent on the next level.</summary>
    [ProtoMember(7)] public uint useCount;
    /// <summary>True for the one martial art that the hero uses.</summary>
    [ProtoMember(8)] public bool isUse;
    /// <summary>True when the special effect is unlocked.</summary>
    [ProtoMember(9)] public bool unlock_yx;
    /// <summary>Percent that failed attempts add to the chance of the next level.</summary>
    [ProtoMember(10)] public float rate_ex;
    /// <summary>True when the special effect is on.</summary>
    [ProtoMember(11)] public bool open_yx;
    /// <summary>Force of the main hero when the martial art was learnt: 1 for outer, 2 for inner; 0 for companions.</summary>
    [ProtoMember(12)] public uint layer;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class AcupointOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Place in the martial art's list of acupoints, from 0 on.</summary>
    [ProtoMember(2)] public uint index;
    [ProtoMember(3)] public uint level;
}

/// <summary>How far a hero is tempered.</summary>
[ProtoContract, OpenToScripts]
public sealed class HeroRiseOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Steps that have succeeded; 8 after the breakthrough.</summary>
    [ProtoMember(2)] public int level;
    /// <summary>Worth of the materials fed for the next step.</summary>
    [ProtoMember(3)] public int eat_num;
    /// <summary>True qi that scripts have added to the next step.</summary>
    [ProtoMember(4)] public int gong_exp;
    /// <summary>True after the breakthrough.</summary>
    [ProtoMember(5)] public bool is_rise;
}
