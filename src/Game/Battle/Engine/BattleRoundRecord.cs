namespace Qelmarch.Game;

/// <summary>What somebody did in a fight. Twins share one.</summary>
public sealed class BattleRoundRecord(uint roleId)
{
    public readonly uint roleId = roleId;
    public long damage, critDamage, lifeSteal, healing, stateDamage;
}
