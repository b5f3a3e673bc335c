namespace Qelmarch.Game;

/// <summary>Fighter of an event that tells of a death, a hit or a fire.</summary>
public sealed class NotifyRoleDie(RoleBase role) : Notify.Args
{
    public readonly RoleBase role = role;
}

/// <summary>Side that has got its energy for the round.</summary>
public sealed class NotifyEnergyRevert(CampType camp) : Notify.Args
{
    public readonly CampType camp = camp;
}
