namespace Qelmarch.Game.Tables;

public enum BuffTypeEnum { E_Buff = 1, E_Debuff, E_ControlBuff }

/// <summary>What the value of an effect is. A percentage of crit, combo or control adds to the chance; the last kind raises the attribute.</summary>
public enum ValueKind { Percent = 1, Amount, PercentOfAttribute }

/// <summary>The state a target must be in.</summary>
public enum EBuffTrigger2Enum { E_Trigger2none, E_AttachState, E_FloatingState, E_BackState, E_GroundState, E_BloodingState, E_NegState }

/// <summary>The moment of a battle that a buff waits for.</summary>
public enum EBuffTriggerEnum
{
    E_Triggernone = 0,
    E_HpChange = 1,
    E_TgtDie = 2,
    E_HurtTgt = 3,
    E_CampFemale = 4,
    E_BatBegin = 5,
    E_BatRound = 6,
    E_FirstColumn = 7,
    E_CritTgt = 8,
    E_BeHit = 9,
    E_BeHurt = 10,
    E_BeCure = 11,
    E_EnergyRevert = 12,
    E_BeNeg = 13,
    E_BeNormalHit = 14,
    E_CampMale = 15,
    E_Die = 16,
    E_HitTgt = 17,
    E_KillTgt = 18,
    E_KillTgtNormal = 19,
    E_BatNone = 20,
    E_ComboBuff = 21,
    E_HitPre = 22,
    E_HpLost = 23,
    E_HurtTgtNormal = 24,
    E_BeHitChase = 25,
    E_HpUp50 = 26,
    E_HpDown50 = 27,
    E_HpUp20 = 28,
    E_HpDown20 = 29,
    E_NormalBurning = 30,
    E_NormalPoisoning = 31,
    E_NormalBleeding = 32,
    E_HurtBurning = 33,
    E_HurtPoisoning = 34,
    E_HurtBleeding = 35,
    E_ShieldExist = 36,
    E_UseEso = 37,
    E_TeamBeHit = 38,
    E_Miss = 39,
    E_SuckBloodMore = 40,
    E_BatReady = 41,
    E_UseNormal = 42,
    E_TgtBeBurning = 43,
    E_LossMissTgt = 44,
    E_BePowerHit = 45,
    E_BeMagicHit = 46,
}
