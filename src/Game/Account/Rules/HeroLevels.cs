namespace Qelmarch.Game;

/// <summary>Level of a hero, and the experience towards the next one.</summary>
/// <param name="IsAllTaken">False when the hero couldn't take all of the experience.</param>
readonly record struct HeroLevel(uint Level, uint Exp, bool IsAllTaken);

/// <summary>How experience raises the level of heroes.</summary>
static class HeroLevels
{
    /// <summary>Adds experience to the main hero, who keeps a full bar at the last level.</summary>
    public static HeroLevel RaiseMainHero(uint level, uint exp, uint gain)
    {
        ulong have = (ulong)exp + gain;
        uint need = GameUtil.GetLevelExp(level, true);
        while (have >= need)
        {
            if (TableResMgr.GetRecordById<ResHeroExpInfo>(level + 1) is not { } next) return new(level, need, false);
            level++;
            have -= need;
            need = next.player_exp;
        }
        return new(level, (uint)have, true);
    }

    /// <summary>Adds experience to a companion, up to one point below the level after the main hero's.</summary>
    public static HeroLevel RaiseCompanion(uint level, uint exp, uint gain, uint mainLevel)
    {
        long have = (long)exp + gain;
        uint need = GameUtil.GetLevelExp(level, false);
        while (have >= need && level < mainLevel)
        {
            level++;
            have -= need;
            if (level == mainLevel) have--;   // one point is lost at the main hero's level
            need = GameUtil.GetLevelExp(level, false);
            if (have < 0) have = need;   // a companion who reaches the main hero's level exactly gets a full bar
        }
        return have < need ? new(level, (uint)have, true) : new(level, need - 1, false);
    }
}
