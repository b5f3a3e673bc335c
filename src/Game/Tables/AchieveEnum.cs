namespace Qelmarch.Game;

/// <summary>What daily goals count. The table has these names in its column `type`.</summary>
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
