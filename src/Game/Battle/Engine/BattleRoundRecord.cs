namespace Qelmarch.Game;

/// <summary>Statistics of one fighter. Fighters with the same id have a record each.</summary>
public sealed class BattleRoundRecord(RoleBase role)
{
    internal readonly RoleBase role = role;
    public readonly uint roleId = role.resId;
    public long damage, critDamage, lifeSteal, healing, stateDamage;
}
