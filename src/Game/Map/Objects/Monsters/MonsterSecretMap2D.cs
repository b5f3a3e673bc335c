namespace Qelmarch.Game;

/// <summary>The boss of a secret map. It is there only with certain map entries.</summary>
public sealed class MonsterSecretMap2D : Monster2D
{
    protected override uint Aura => BossAura;
    protected override bool IsPlant() => Account.IsContainMapEntry(Map.mapid, (uint)Place.When) && base.IsPlant();
}
