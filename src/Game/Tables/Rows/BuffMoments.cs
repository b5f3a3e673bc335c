namespace Qelmarch.Game.Tables;

public enum BuffTypeEnum { E_Buff = 1, E_Debuff, E_ControlBuff }

/// <summary>What the value of an effect is. A percentage of crit, combo or control adds to the chance; the last kind raises the attribute.</summary>
public enum ValueKind { Percent = 1, Amount, PercentOfAttribute }

/// <summary>The state a target must be in.</summary>
public enum EBuffTrigger2Enum { E_Trigger2none, E_AttachState, E_FloatingState, E_BackState, E_GroundState, E_BloodingState, E_NegState }

/// <summary>
/// The moment of a battle that a buff waits for: of whoever has the skill or wears the thing, where nothing else is said. Tgt is whom he strikes.
/// </summary>
public enum EBuffTriggerEnum
{
    E_Triggernone = 0,   // at once
    E_HpChange = 1,
    E_TgtDie = 2,   // an enemy has fallen for good
    E_HurtTgt = 3,   // his blow gets through
    E_CampFemale = 4,   // a woman of his side has fallen
    E_BatBegin = 5,   // before anybody has laid a skill
    E_BatRound = 6,
    E_FirstColumn = 7,   // the fight begins, and he stands in front
    E_CritTgt = 8,
    E_BeHit = 9,   // also by a blow that does nothing to him
    E_BeHurt = 10,
    E_BeCure = 11,
    E_EnergyRevert = 12,   // his side has got its energy for the round
    E_BeNeg = 13,   // somebody lays something bad on him
    E_BeNormalHit = 14,
    E_CampMale = 15,   // a man of his side has fallen
    E_Die = 16,   // anybody has fallen, on either side
    E_HitTgt = 17,   // his blow lands, be it without effect
    E_KillTgt = 18,
    E_KillTgtNormal = 19,
    E_BatNone = 20,   // no moment: what is worn works all the time
    E_ComboBuff = 21,   // no moment: if the blow counts for many hits
    E_HitPre = 22,   // before any skill of his lands
    E_HpLost = 23,
    E_HurtTgtNormal = 24,
    E_BeHitChase = 25,
    E_HpUp50 = 26,   // his life rises above half, or the fight begins
    E_HpDown50 = 27,
    E_HpUp20 = 28,
    E_HpDown20 = 29,
    E_NormalBurning = 30,
    E_NormalPoisoning = 31,
    E_NormalBleeding = 32,
    E_HurtBurning = 33,
    E_HurtPoisoning = 34,
    E_HurtBleeding = 35,
    E_ShieldExist = 36,   // a round begins, and he has a shield
    E_UseEso = 37,
    E_TeamBeHit = 38,   // somebody else of his side is hit
    E_Miss = 39,   // his blow was dodged
    E_SuckBloodMore = 40,   // he has stolen life; hands over what he had no use for
    E_BatReady = 41,   // the fight begins, after what the map does to it
    E_UseNormal = 42,
    E_TgtBeBurning = 43,   // he lays poison, bleeding or fire
    E_LossMissTgt = 44,   // he changes how surely somebody hits
    E_BePowerHit = 45,
    E_BeMagicHit = 46,
}
