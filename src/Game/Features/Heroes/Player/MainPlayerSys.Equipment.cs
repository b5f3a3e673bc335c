namespace Qelmarch.Game;

// Equipment that the workshop offers: worn pieces by hero, then those of the bag.
public sealed partial class MainPlayerSys
{
    const int ThirdStage = (int)ItemStage.E_StageThree;

    /// <summary>Worn pieces that can devour others.</summary>
    public List<EquippedItem> GetBestWornList() => [.. Worn.Where(piece => IsPlain(piece) && piece.Item.Quality > (int)ItemQuality.E_Purple)];

    /// <summary>Pieces that can give or take a trait from devouring.</summary>
    public List<EquippedItem> GetInheritItems() => ByLevel(piece => piece.Item.Quality > (int)ItemQuality.E_Purple);

    /// <summary>Pieces that can get new attributes.</summary>
    public List<EquippedItem> GetWashItems() => [.. Worn.Concat(InBag).Where(piece => IsPlain(piece) && piece.Item.Quality > (int)ItemQuality.E_Blue)];

    /// <summary>Pieces that are sealed and can be unsealed.</summary>
    public List<EquippedItem> GetOpenSealItems() => ByLevel(piece => IsSealable(piece) && piece.Item is { IsSealed: true, HasSealValues: false });

    /// <summary>Pieces that can be sealed.</summary>
    public List<EquippedItem> GetCloseSealItems() => ByLevel(piece => IsSealable(piece) && !piece.Item.IsSealed);

    public List<EquippedItem> GetWornJades() => [.. Worn.Where(piece => piece.Item.SubType == ItemType.E_Jade)];

    public List<EquippedItem> GetWornDuskfangs() => [.. Worn.Where(piece => piece.Item.SubType == ItemType.E_Duskfang)];

    /// <summary>Piece that a hero wears or the bag holds; an empty entry when there is none.</summary>
    public EquippedItem GetEquippedByGuid(int guid) => Worn.Concat(InBag).FirstOrDefault(piece => piece.Item.Guid == guid) ?? new();

    /// <summary>Piece that a hero wears; null when the hero doesn't wear it.</summary>
    [Promised] public static ItemOneCs? GetWornItemRecord(uint heroId, int guid) => heroId == 0 ? null : Account.FindEquipByGuid(guid, heroId);

    /// <summary>True when the shown hero wears the piece.</summary>
    [Promised] public bool IsWornByCurrentHero(int guid) => GetWornItemRecord(m_nowHeroData?.HeroId ?? 0, guid) != null;

    IEnumerable<EquippedItem> Worn =>
        m_herosData.SelectMany(entry => CNetSys.Getarmlist(entry.Record!), (entry, piece) => new EquippedItem(piece, entry.HeroId));

    IEnumerable<EquippedItem> InBag => Account.bagCS.array.Select(piece => new EquippedItem(piece, 0)).Where(piece => piece.Item.Type == ItemType.E_Equip)
        .OrderByDescending(piece => piece.Item.Quality).ThenByDescending(piece => piece.Item.TableId);

    /// <summary>Pieces for which a rule is true, those for the highest level first.</summary>
    List<EquippedItem> ByLevel(Func<EquippedItem, bool> rule) =>
        [.. Worn.Concat(InBag).Where(piece => IsPlain(piece) && rule(piece)).OrderByDescending(piece => piece.Item.EquipData?.data.need_level)];

    static bool IsSealable(EquippedItem piece) => piece.Item.EquipRecord != null && piece.Item.EquipData?.data.stage >= ThirdStage;

    /// <summary>False for jades and Duskfangs, which have tabs of their own.</summary>
    static bool IsPlain(EquippedItem piece) => piece.Item.SubType is not (ItemType.E_Duskfang or ItemType.E_Jade);
}
