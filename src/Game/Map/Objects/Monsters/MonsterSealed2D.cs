namespace Qelmarch.Game;

/// <summary>The leader of a sealed map: he only comes when the place has the mood for him.</summary>
public sealed class MonsterSealed2D : Monster2D
{
    protected override uint Aura => LeaderAura;
    protected override bool IsPlant() => Account.IsContainMapEntry(Map.mapid, (uint)Place.When) && base.IsPlant();
}
