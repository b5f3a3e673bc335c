namespace Qelmarch.Game;

public sealed partial class BagSys
{
    public BagItem? GetItem(int guid) => allItems.Find(item => item.Guid == guid);

    /// <summary>How many of an item lie in the bag; 0 for money and for hero chips, which have a query of their own.</summary>
    /// <param name="quality">Counts only items of that quality; 0 counts all.</param>
    public uint GetItemCount(uint itemId, int quality = 0)
    {
        if (CNetSys.GetItemData(itemId) is not { type: not ItemType.E_Welfare, sub_type: not ItemType.E_HeroChip } item) return 0;
        return quality == 0 || item.quality == quality ? Account.GetItemCount(itemId) : 0;
    }

    /// <summary>How many of an item the player has, gold and diamonds included.</summary>
    public ulong GetitemNum(uint itemId) => Account.AmountOf(itemId);

    /// <summary>How many chips of a hero the player has; 0 for other items.</summary>
    [Promised]
    public uint GetHeroChipsCount(uint chipId) =>
        CNetSys.GetItemData(chipId)?.sub_type == ItemType.E_HeroChip ? Account.GetItemCount(chipId) : 0;

    /// <summary>Equipment of the bag for a place, as far as a hero of that level can wear it.</summary>
    public List<BagItem> GetEquipWithSlot(ItemSlot slot, uint level)
    {
        ItemType kind = slot == ItemSlot.E_Fashion ? ItemType.E_JadeGem : ItemType.E_Equip;
        return GetDatasWithType(kind).FindAll(item => item.Slot == (int)slot && item.EquipData?.data.need_level <= level);
    }

    /// <param name="quality">0 for all.</param>
    /// <param name="except">Jades to leave out, by their guid; null for none.</param>
    public List<BagItem> GetJadelist(int quality = 0, IReadOnlyCollection<int>? except = null) => GetDatasWithType(ItemType.E_JadeGem)
        .FindAll(item => item.SubType == ItemType.E_Jade && (quality == 0 || item.Quality == quality) && except?.Contains(item.Guid) != true);

    /// <summary>Jades of a quality, or of all for 0, but for those with the given guids.</summary>
    [Promised] public List<BagItem> GetJadelist_quality(int quality, IReadOnlyCollection<int>? except) => GetJadelist(quality, except);

    public List<BagItem> GetGemlist() => GetDatasWithType(ItemType.E_JadeGem).FindAll(item => item.SubType == ItemType.E_Gem);

    // Pieces of the bag that the tabs of the workshop offer.
    [Promised] public List<EquippedItem> GetInheritItems() => InBag(MainPlayerSys.Instance.GetInheritItems());
    [Promised] public List<EquippedItem> GetWashItems() => InBag(MainPlayerSys.Instance.GetWashItems());
    [Promised] public List<EquippedItem> GetOpenSealItems() => InBag(MainPlayerSys.Instance.GetOpenSealItems());
    [Promised] public List<EquippedItem> GetCloseSealItems() => InBag(MainPlayerSys.Instance.GetCloseSealItems());

    /// <summary>Equipment that can be smelted.</summary>
    public List<BagItem> GetRongzhuEquips() =>
        Pieces(item => item.EquipData?.data.stage is (int)ItemStage.E_StageOne or (int)ItemStage.E_StageTwo);

    /// <summary>Equipment that can be devoured.</summary>
    public List<BagItem> GetEatMaterial() => Pieces(item => item.SubType != ItemType.E_Duskfang);

    [Promised] public List<BagItem> GetDuskfangs() => Pieces(item => item.SubType == ItemType.E_Duskfang);

    /// <summary>Whole books of martial arts, followed by empty cells.</summary>
    public List<BagItem> GetGongBooks() =>
        [.. GetDatasWithType(ItemType.E_KunfuBook).Where(item => item.SubType != ItemType.E_KunfuRoll).Select(item => new BagItem(item.TableId, item.Num))];

    public bool HasGongBook() => GetDatasWithType(ItemType.E_KunfuBook).Exists(item => !item.HasNoRecord && item.SubType != ItemType.E_KunfuRoll);

    /// <summary>What raises the chance of a book's next layer: its pages, whose ids have one digit more, and further copies.</summary>
    public List<BagItem> GetGongRolls(uint bookId)
    {
        return [.. GetDatasWithType(ItemType.E_KunfuBook).Where(Helps).Select(static item => new BagItem(item.TableId, item.Num))];

        bool Helps(BagItem item) => item.SubType switch
        {
            ItemType.E_KunfuFull => item.TableId == bookId,
            ItemType.E_KunfuRoll => item.TableId / 10 == bookId,
            _ => false,
        };
    }

    /// <summary>Materials for tempering, up to that quality.</summary>
    public List<BagItem> Getmat(int quality) => allItems.FindAll(item => item.ItemData?.data.rise_num > 0 && item.Quality <= quality);

    [Promised] public bool HasItem_subType(ItemType type) => allItems.Exists(item => item.SubType == type);

    /// <summary>True when the bag holds something that gives experience.</summary>
    [Promised]
    public bool JudgeHasMedicine() => GetDatasWithType(ItemType.E_Consume).Exists(item =>
        TableResMgr.GetRecordById<ResGoodsMedicineData>(item.TableId)?.attr_list.Exists(attr => attr.type == HeroAttrEnum.E_Exp) == true);

    /// <summary>
    /// Recipes: food (1), medicine (2), single pieces (3) and suits (4) of equipment, books (5), and gems (6), which also come by
    /// their five families (61 to 65). Ids of gems begin with 41 to 45, after their family.
    /// </summary>
    public static List<ResGoodsCompData> GetCompoundDatas(int kind) =>
    [
        .. TableResMgr.All<ResGoodsCompData>().Where(recipe => (recipe.data.maketype, kind) switch
        {
            (MakeKind.Dish, 1) or (MakeKind.Medicine, 2) or (MakeKind.Book, 5) or (MakeKind.Gem, 6) => true,
            (MakeKind.Equipment, 3) => recipe.itemData.sub_type == ItemType.E_Detached,
            (MakeKind.Equipment, 4) => recipe.itemData.sub_type == ItemType.E_Suit,
            (MakeKind.Gem, >= 61 and <= 65) => recipe.data.id / 10000 == kind - 20,
            _ => false,
        }),
    ];

    static List<EquippedItem> InBag(List<EquippedItem> pieces) => pieces.FindAll(piece => piece.HeroId == 0);

    List<BagItem> Pieces(Predicate<BagItem> rule) =>
        GetDatasWithType(ItemType.E_Equip).FindAll(item => item is { HasNoRecord: false, IsLocked: false } && rule(item));
}
