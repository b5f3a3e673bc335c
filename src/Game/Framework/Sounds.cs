namespace Qelmarch.Game;

/// <summary>Effects that the code plays, by their ids in the resource table.</summary>
public static class Sounds
{
    public const uint Food = 11300020, Medicine = 11300022, Coins = 11300026, HeroUp = 11300027, LevelUp = 11300029, SkillUp = 11300024;
}
