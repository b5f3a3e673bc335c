namespace Qelmarch.Game.Tables;

/// <summary>Values that say how much of something the player gets.</summary>
[Ref(typeof(ResControlValInfo))]
static class Gains
{
    public const uint SkillLevels = 1002, ExperienceFromEgg = 42001, MostQi = 42002;
    public const uint MonthCardExperience = 3022, EndlessCardExperience = 3023;
    /// <summary>What the first card pays every day. The others follow.</summary>
    public const uint CardDiamonds = 3012, CardGold = 3013;
    /// <summary>Of a day in purgatory. What each of the three cards adds to its holder's draws stands behind them.</summary>
    public const uint StarDraws = 41001, FreeGoods = 41006;
}
