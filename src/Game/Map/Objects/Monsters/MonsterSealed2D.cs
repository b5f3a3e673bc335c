namespace Qelmarch.Game;

/// <summary>The leader of a sealed map. It is there only when the map has a certain mood.</summary>
public sealed class MonsterSealed2D : Monster2D
{
    protected override uint Aura => LeaderAura;
    protected override bool IsPlant() => Account.IsContainMapEntry(Map.mapid, (uint)Place.When) && base.IsPlant();
}
