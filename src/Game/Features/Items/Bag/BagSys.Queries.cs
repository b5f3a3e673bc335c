namespace Qelmarch.Game;

public sealed partial class BagSys
{
    public BagItem? GetItem(int guid) => allItems.Find(item => item.Guid == guid);

    /// <summary>A quality other than 0 counts things of that quality only.</summary>
    public uint GetItemCount(uint itemId, int quality = 0) =>
        quality == 0 || CNetSys.GetItemData(itemId)?.quality == quality ? Account.GetItemCount(itemId) : 0;

    /// <summary>Also of money, however much there is.</summary>
    public ulong GetitemNum(uint itemId) => itemId switch
    {
        AppHelper.CoinID => AccountMag.Coin,
        AppHelper.DiamondID => AccountMag.Diamond,
        _ => GetItemCount(itemId),
    };

    public uint GetHeroChipsCount(uint chipId) => Account.GetItemCount(chipId);

    /// <summary>What somebody of that level could wear there.</summary>
    public List<BagItem> GetEquipWithSlot(ItemSlot slot, uint level)
    {
        ItemType kind = slot == ItemSlot.E_Fashion ? ItemType.E_JadeGem : ItemType.E_Equip;
        return GetDatasWithType(kind).FindAll(item => item.Slot == (int)slot && item.EquipData?.data.need_level <= level);
    }

    /// <summary>Of one quality, or with 0 of any, but for those that are already spoken for.</summary>
    public List<BagItem> GetJadelist(int quality = 0, IReadOnlyCollection<int>? except = null) => GetDatasWithType(ItemType.E_JadeGem)
        .FindAll(item => item.SubType == ItemType.E_Jade && (quality == 0 || item.Quality == quality) && except?.Contains(item.Guid) != true);

    public List<BagItem> GetGemlist() => GetDatasWithType(ItemType.E_JadeGem).FindAll(item => item.SubType == ItemType.E_Gem);

    /// <summary>What can be melted.</summary>
    public List<BagItem> GetRongzhuEquips() =>
        Pieces(item => item.EquipData?.data.stage is (int)ItemStage.E_StageOne or (int)ItemStage.E_StageTwo);

    /// <summary>What other pieces can eat.</summary>
    public List<BagItem> GetEatMaterial() => Pieces(item => item.SubType != ItemType.E_Duskfang);

    [Promised] public List<BagItem> GetDuskfangs() => Pieces(item => item.SubType == ItemType.E_Duskfang);

    /// <summary>Whole books of martial arts, and empty places.</summary>
    public List<BagItem> GetGongBooks() =>
        [.. GetDatasWithType(ItemType.E_KunfuBook).Where(item => item.SubType != ItemType.E_KunfuRoll).Select(item => new BagItem(item.TableId, item.Num))];

    public bool HasGongBook() => GetDatasWithType(ItemType.E_KunfuBook).Exists(item => !item.HasNoRecord && item.SubType != ItemType.E_KunfuRoll);

    /// <summary>What helps to understand a book: further copies, and its pages, whose ids have one digit more.</summary>
    public List<BagItem> GetGongRolls(uint bookId) =>
    [
        .. from item in GetDatasWithType(ItemType.E_KunfuBook)
           where item.SubType == ItemType.E_KunfuFull && item.TableId == bookId || item.SubType == ItemType.E_KunfuRoll && item.TableId / 10 == bookId
           select new BagItem(item.TableId, item.Num),
    ];

    /// <summary>What heroes can be tempered with, up to some quality.</summary>
    public List<BagItem> Getmat(int quality) => allItems.FindAll(item => item.ItemData?.data.rise_num > 0 && item.Quality <= quality);

    /// <summary>Something that gives experience.</summary>
    [Promised] public bool JudgeHasMedicine() => GetDatasWithType(ItemType.E_Consume).Exists(item =>
        TableResMgr.GetRecordById<ResGoodsMedicineData>(item.TableId)?.attr_list.Exists(attr => attr.type == HeroAttrEnum.E_Exp) == true);

    /// <summary>
    /// Recipes: food (1), medicine (2), single pieces (3) and suits (4) of equipment, books (5), and gems (6), which also come by
    /// their five families (61 to 65).
    /// </summary>
    public static List<ResGoodsCompData> GetCompoundDatas(int kind) =>
    [
        .. TableResMgr.All<ResGoodsCompData>().Where(recipe => (kind, recipe.data.maketype) switch
        {
            (1, MakeKind.Dish) or (2, MakeKind.Medicine) or (5, MakeKind.Book) or (6, MakeKind.Gem) => true,
            (3, MakeKind.Equipment) => recipe.itemData.sub_type == ItemType.E_Detached,
            (4, MakeKind.Equipment) => recipe.itemData.sub_type == ItemType.E_Suit,
            ( >= 61 and <= 65, MakeKind.Gem) => recipe.data.id / 10000 == kind - 20,
            _ => false,
        }),
    ];

    List<BagItem> Pieces(Predicate<BagItem> rule) =>
        GetDatasWithType(ItemType.E_Equip).FindAll(item => item is { HasNoRecord: false, IsLocked: false } && rule(item));
}
