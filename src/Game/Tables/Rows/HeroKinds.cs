namespace Qelmarch.Game;

public enum SexEnum { E_Male = 1, E_Female }

/// <summary>What tempering gives a hero: attackers deal more damage, sturdy heroes take less, balanced ones get half of each.</summary>
public enum GrowthKind { Attacker = 1, Balanced, Sturdy }

/// <summary>E_Attack and E_Defence belong to outer force, E_MagAttack and E_MagDefence to inner force.</summary>
public enum HeroAttrEnum
{
    E_Hp = 1,
    E_Attack = 2,
    E_Defence = 3,
    E_MagAttack = 4,
    E_MagDefence = 5,
    E_Speed = 6,   // the fastest fighter acts first
    E_Crit = 7,
    E_CritDam = 8,
    E_Combo = 9,
    E_Control = 10,   // chance to resist debuffs
    E_Exp = 11,
    E_ExpRate = 12,
    E_TrueDamage = 13,
    E_DamReduce = 14,
    E_MoveSpeed = 15,   // on the map
    E_EatBlood = 16,
    E_CritResist = 17,
    E_DamReduceMax = 18,
    E_AttrEquipEnhanceRate = 20,
    E_AttrEquipCombineRate = 21,
    E_AttrEquipUnSealRate = 22,
    E_AttrEquipSealRate = 23,
    E_AttrGongLvupRate = 24,
}
