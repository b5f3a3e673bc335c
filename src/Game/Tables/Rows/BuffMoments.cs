namespace Qelmarch.Game;

public enum BuffTypeEnum { E_Buff = 1, E_Debuff, E_ControlBuff }

/// <summary>How an effect's value is meant. Percent adds to the chance of crit, combo and control; PercentOfAttribute raises the attribute itself.</summary>
public enum ValueKind { Percent = 1, Amount, PercentOfAttribute }

/// <summary>State that the target must be in.</summary>
public enum EBuffTrigger2Enum { E_Trigger2none, E_AttachState, E_FloatingState, E_BackState, E_GroundState, E_BloodingState, E_NegState }

/// <summary>Moments of a fight for which buffs wait. "Bearer" is the fighter who has the skill or wears the equipment.</summary>
public enum EBuffTriggerEnum
{
    E_Triggernone = 0,   // no waiting
    E_HpChange = 1,   // the bearer's health changes
    E_TgtDie = 2,   // an enemy falls
    E_HurtTgt = 3,   // the bearer's hit does damage
    E_CampFemale = 4,   // a woman of the bearer's side is out of the fight
    E_BatBegin = 5,   // the first round begins; skills haven't been used yet
    E_BatRound = 6,   // a round begins
    E_FirstColumn = 7,   // as E_BatBegin, if the bearer stands in the first column
    E_CritTgt = 8,   // the bearer lands a critical hit
    E_BeHit = 9,   // the bearer is hit, with or without damage
    E_BeHurt = 10,   // a hit damages the bearer
    E_BeCure = 11,   // the bearer is healed
    E_EnergyRevert = 12,   // the bearer's side has got its energy for the round
    E_BeNeg = 13,   // the bearer fails to resist a debuff
    E_BeNormalHit = 14,   // a normal attack hits the bearer
    E_CampMale = 15,   // a man of the bearer's side is out of the fight
    E_Die = 16,   // a fighter of either side falls
    E_HitTgt = 17,   // the bearer hits, with or without damage
    E_KillTgt = 18,   // the bearer's hit defeats its target
    E_KillTgtNormal = 19,   // the bearer's normal attack defeats its target
    E_BatNone = 20,   // always; for equipment only
    E_ComboBuff = 21,   // the skill's own hit, if it counts for more than three
    E_HitPre = 22,   // just before a skill of the bearer hits
    E_HpLost = 23,   // the bearer loses health
    E_HurtTgtNormal = 24,   // the bearer's normal attack does damage
    E_BeHitChase = 25,   // a chase skill damages the bearer
    E_HpUp50 = 26,   // the bearer's health rises above 50 %, or the fight begins
    E_HpDown50 = 27,   // the bearer's health falls below 50 %, but not to 0
    E_HpUp20 = 28,   // the bearer's health rises above 20 %, or the fight begins
    E_HpDown20 = 29,   // the bearer's health falls below 20 %, but not to 0
    E_NormalBurning = 30,   // the bearer's normal attack damages a burning target
    E_NormalPoisoning = 31,   // the bearer's normal attack damages a poisoned target
    E_NormalBleeding = 32,   // the bearer's normal attack damages a bleeding target
    E_HurtBurning = 33,   // any hit of the bearer damages a burning target
    E_HurtPoisoning = 34,   // any hit of the bearer damages a poisoned target
    E_HurtBleeding = 35,   // any hit of the bearer damages a bleeding target
    E_ShieldExist = 36,   // a round begins, and the bearer has a shield
    E_UseEso = 37,   // the bearer uses an ultimate
    E_TeamBeHit = 38,   // another fighter of the bearer's side is hit
    E_Miss = 39,   // a target dodges the bearer's hit
    E_SuckBloodMore = 40,   // the bearer steals health; the buff learns how much was too much
    E_BatReady = 41,   // the fight begins, after the map's own buffs
    E_UseNormal = 42,   // the bearer makes a normal attack
    E_TgtBeBurning = 43,   // the bearer lays poison, bleeding or burning
    E_LossMissTgt = 44,   // the bearer lays a buff that changes a fighter's aim
    E_BePowerHit = 45,   // outer force hits the bearer
    E_BeMagicHit = 46,   // inner force hits the bearer
}
