namespace Qelmarch.Game;

/// <summary>A fighter has fallen for good, was hit or has caught fire. The event's id says which.</summary>
public sealed class NotifyRoleDie(RoleBase role) : Notify.Args
{
    public readonly RoleBase role = role;
}

/// <summary>A side has got its energy for the round.</summary>
public sealed class NotifyEnergyRevert(CampType camp) : Notify.Args
{
    public readonly CampType camp = camp;
}
