namespace Qelmarch.Game.Account;

// Equipment has two records with one guid: the piece, in the bag or on a hero, and for better ones what is special about it.
public sealed partial class CNetSys
{
    public EquipOneCs? GetEquipOneCs(int guid) => equipCS.array.Find(equip => equip.guid == guid);

    /// <summary>The set of equipment that a hero wears now.</summary>
    public static List<ItemOneCs> Getarmlist(HeroOneCS hero) => hero.index == 1 ? hero.arm_lst2 : hero.arm_lst;

    /// <summary>Anywhere, also in the set that a hero doesn't wear now.</summary>
    public bool CheckExistGuid(int guid) =>
        bagCS.array.Exists(entry => entry.guid == guid)
        || equipCS.array.Exists(equip => equip.guid == guid)
        || heroDataCS.heros.Exists(hero => hero.arm_lst.Exists(piece => piece.guid == guid) || hero.arm_lst2.Exists(piece => piece.guid == guid));

    public void ReduceEquip(int guid, bool save)
    {
        if (guid != 0 && equipCS.array.RemoveAll(equip => equip.guid == guid) > 0 && save) LocalSave(SaveRequestId.E_EquipCs);
    }
}
