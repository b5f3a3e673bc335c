namespace Qelmarch.Game;

// The items of the bag by tab. The lists are built when they are read first after a change.
public sealed partial class BagSys
{
    /// <summary>Empty cells at the end of each list.</summary>
    const int EmptyPlaces = 30;

    readonly Dictionary<ItemType, List<BagItem>> tabs = [];
    List<BagItem>? all;

    /// <summary>All items but hero chips, in the order in which they came.</summary>
    public List<BagItem> allItems => all ??=
    [
        .. Account.bagCS.array.Select(entry => new BagItem(entry)).Where(item => item is { HasNoRecord: false, SubType: not ItemType.E_HeroChip }),
        .. Enumerable.Range(0, EmptyPlaces).Select(_ => new BagItem()),
    ];

    /// <summary>The list of a tab; callers must not change it.</summary>
    public List<BagItem> GetDatasWithType(ItemType type)
    {
        if (tabs.TryGetValue(type, out List<BagItem>? tab)) return tab;
        if (type is not (ItemType.E_Equip or ItemType.E_Consume or ItemType.E_Material or ItemType.E_Task or ItemType.E_KunfuBook or ItemType.E_Book
            or ItemType.E_JadeGem)) return [];
        tab = allItems.FindAll(item => item.HasNoRecord || TabOf(item) == type);
        if (type == ItemType.E_KunfuBook) StartSortKunfus(tab);
        else if (type is not (ItemType.E_Book or ItemType.E_JadeGem)) StartSortItems(tab);
        return tabs[type] = tab;
    }

    /// <summary>Sorts by quality, the best first; empty cells come last.</summary>
    public static void StartSortItems(List<BagItem>? items) => Sort(items, item => (item.TableId == 0, -item.Quality, -item.TableId));

    /// <summary>Sorts whole books before their pages; empty cells come last.</summary>
    public static void StartSortKunfus(List<BagItem>? items) => Sort(items, item => (item.TableId == 0, -(int)item.SubType, item.TableId));

    static void Sort(List<BagItem>? items, Func<BagItem, (bool, int, long)> place) => items?.Sort((a, b) => place(a).CompareTo(place(b)));

    static ItemType TabOf(BagItem item) => item switch
    {
        { Type: ItemType.E_Equip, SubType: ItemType.E_Jade } => ItemType.E_JadeGem,
        { Type: ItemType.E_Treasure, SubType: ItemType.E_Book } => ItemType.E_Book,
        { Type: ItemType.E_Treasure } => ItemType.E_Task,
        { Type: ItemType.E_Task or ItemType.E_Book } => ItemType.E_All,
        _ => item.Type,
    };
}
