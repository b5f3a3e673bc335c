namespace Qelmarch.Game;

/// <summary>Control values: how much of something the player gets.</summary>
[Ref(typeof(ResControlValInfo))]
static class GainValues
{
    public const uint SkillLevels = 1002, ExperienceFromEgg = 42001, MostQi = 42002;
    [Ref(typeof(ResControlValInfo), Last = 2)] public const uint MonthCardExperience = 3022;
    public const uint EndlessCardExperience = 3023;
    // What the first month card pays every day. The second card's values are 3 further, the third card's 6.
    [Ref(typeof(ResControlValInfo), Last = 6)] public const uint CardDiamonds = 3012, CardGold = 3013;
    // Draws in purgatory a day. The next three ids are what each month card adds to StarDraws.
    [Ref(typeof(ResControlValInfo), Last = 3)] public const uint StarDraws = 41001;
    public const uint FreeGoods = 41006;
}
