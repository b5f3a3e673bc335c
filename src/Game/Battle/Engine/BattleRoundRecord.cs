namespace Qelmarch.Game;

/// <summary>What somebody did in a fight. Three of a kind have three.</summary>
public sealed class BattleRoundRecord(RoleBase role)
{
    internal readonly RoleBase role = role;
    public readonly uint roleId = role.resId;
    public long damage, critDamage, lifeSteal, healing, stateDamage;
}
