namespace Qelmarch.Game;

/// <summary>Names of a fighter's movements. Those of skills stand in the table Skill.</summary>
public static class SkillManager
{
    public const string Idle = "idle", Run = "run", Hurt = "hurt", Miss = "miss", Dead = "dead", Win = "win";
    public const string FloatingUp = "floatingUp", FloatingDown = "floatingDown", HitFall = "hitFall", Falling = "falling", GetUp = "getup";
}
