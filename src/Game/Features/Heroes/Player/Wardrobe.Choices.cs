namespace Qelmarch.Game;

// What the player himself has put on somebody is nobody else's business.
public static partial class Wardrobe
{
    /// <summary>
    /// By the player's own choice. Whoever takes somebody's gift, or the weaker piece, has his reasons; what was simply the best gives way to better.
    /// </summary>
    public static bool Wear(HeroOneCS hero, BagItem piece)
    {
        bool isWhim = WornIn(hero, (ItemSlot)piece.Slot) != null && Difference(hero, piece) < -WorthOfHabit;
        if (!Wear(hero, piece, IsWorthIt(hero, piece))) return false;
        CNetSys.Instance.Choose(hero, (ItemSlot)piece.Slot, isWhim || Keepsakes.IsDear(piece.TableId) ? piece.ItemRecord : null, isWhim);
        return true;
    }

    /// <summary>What lies there and would do far more than what the player has chosen. Empty: he has chosen well.</summary>
    public static string OutdoneAmong(IEnumerable<HeroOneCS> people) => (
        from hero in people
        from worn in CNetSys.Getarmlist(hero)
        where worn.chosenFor == hero.id && IsChosen(hero, worn)
        let slot = CNetSys.GetItemData(worn.itemId)!.slots
        from better in BagSys.Instance.GetEquipWithSlot(slot, hero.level, hero.id)
        where Strides.IsFelt(Gain(hero, better))
        select $"{NameOf(worn.itemId)}是你给{NameOf(hero.id)}挑的，没动；{better.DisplayName}强得多").FirstOrDefault("");

    /// <summary>Nobody waits for something that is further away.</summary>
    const uint Near = 2;

    /// <summary>What lies there until somebody is old enough for it, soon. Empty: nothing.</summary>
    public static string WaitingFor(IReadOnlyCollection<HeroOneCS> people) => (
        from piece in BagSys.Instance.GetDatasWithType(ItemType.E_Equip)
        where piece.Slot >= 0
        from hero in people
        let level = piece.EquipData?.data.need_level ?? 0
        where level > hero.level && level <= hero.level + Near && Gain(hero, piece) > Felt
        orderby level
        select $"{piece.DisplayName}等{NameOf(hero.id)}到{level}级就能穿").FirstOrDefault("");

    static string NameOf(uint id) => CNetSys.GetItemData(id)!.item_name;

    static bool IsChosen(HeroOneCS hero, ItemOneCs piece) => piece.isWhim && piece.chosenFor == hero.id || new BagItem(piece).IsLocked;

    /// <summary>What was chosen for him, and lent to somebody while he sat out.</summary>
    static List<BagItem> Missed(HeroOneCS hero)
    {
        // Only where there is such a piece: to look through the whole bag for each place takes long.
        IEnumerable<ItemSlot> places = CNetSys.Instance.bagCS.array.Concat(Idle.SelectMany(CNetSys.Getarmlist))
            .Where(piece => piece.chosenFor == hero.id).Select(static piece => CNetSys.GetItemData(piece.itemId)!.slots);
        return [.. places.Distinct().SelectMany(slot => Within(hero, slot)).Where(piece => piece.ItemRecord!.chosenFor == hero.id)];
    }
}
