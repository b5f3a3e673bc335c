namespace Qelmarch.Game;

/// <summary>What the movements of a fighter are called. Skills name their own.</summary>
public static class SkillManager
{
    public const string Idle = "idle", Run = "run", Hurt = "hurt", Miss = "miss", Dead = "dead", Win = "win";
    public const string FloatingUp = "floatingUp", FloatingDown = "floatingDown", HitFall = "hitFall", Falling = "falling", GetUp = "getup";
}
