/*
 * Ties a monster's presence to the account's year monster entry for this map: IsPlant reads the
 * entry, and Fight removes it.
 */
namespace Qelmarch.Game;

/// <summary>A year monster. It is gone after one fight, won or lost.</summary>
public sealed class MonsterYear2D : Monster2D
{
    [Ref(typeof(ResGameResInfo))] const uint YearMonsterAura = 11200012;

    protected override EMapDir FirstLook => EMapDir.down;
    protected override float StrayDistance => 0;
    protected override uint Aura => YearMonsterAura;

    protected override bool IsPlant() => Account.IsContainYearMonster(Map.mapid) && base.IsPlant();

    protected override bool Fight(ResMonsterData monster)
    {
        if (!Map.Begin(new YearMonsterFight(plantId, uid, (uint)level))) return false;
        // Only a fight that has begun uses up the entry; a refused one returns above.
        Account.RemoveYearMonster(Map.mapid);
        return true;
    }
}
