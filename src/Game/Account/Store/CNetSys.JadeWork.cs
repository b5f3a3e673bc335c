namespace Qelmarch.Game;

// Work on jades at the workshop, each with its price.
public sealed partial class CNetSys
{
    [Ref(typeof(ResItemInfo))] const uint Tweezers = 90035, JadeDrill = 90036, JadeSpring = 90037;

    // Prices that scripts can change: `id2` is the first one, and each further quality, attribute or level adds `level`.
    /// <summary>Price for taking out or exchanging a gem, by the quality of the jade.</summary>
    public readonly KeyValue gem_unequip_mats = new() { id = Tweezers, id2 = 1, level = 1 };
    /// <summary>Price for a random number of holes, by the quality of the jade.</summary>
    public readonly KeyValue jade_openhole_mats = new() { id = JadeDrill, id2 = 1, level = 1 };
    /// <summary>Gold for the next level of a jade.</summary>
    public readonly KeyValue jade_levelup_coin_mats = new() { id = AppHelper.CoinID, id2 = 500000, level = 100000 };
    /// <summary>Price for new values, by the number of attributes.</summary>
    public readonly KeyValue jade_roll_mats = new() { id = JadeSpring, id2 = 1, level = 1 };

    /// <summary>Gives a jade this number of holes, or a random one for 0. All its gems must be out.</summary>
    public bool DrillJade(EquippedItem? jade, int holes)
    {
        if (LocateJade(jade) is not { } equip || holes > AppHelper.GetJadeHoleMaxnum(jade!.Item.Quality)) return false;
        if (Jade_hasGem(equip)) return Refuse(RefusalTexts.HoleIsTaken);
        if (HasHoles(jade.Item, holes)) return Refuse(RefusalTexts.HolesAreDrilled, equip.gem_ids.Count);
        if (!ReduceItems([JadePrices.ForHoles(jade.Item, holes)])) return Refuse(MissingTexts.JadeMaterial);
        JadeMakehole(jade.Item.Quality, equip, holes);
        return TellDone(WorkshopTexts.HolesDrilled, equip.gem_ids.Count);
    }

    /// <summary>True when a jade has this number of holes, or for 0 the most that its quality allows.</summary>
    public static bool HasHoles(BagItem jade, int holes) =>
        jade.EquipRecord?.gem_ids.Count == (holes == 0 ? AppHelper.GetJadeHoleMaxnum(jade.Quality) : holes);

    public bool TakeGemOut(EquippedItem? jade, int hole)
    {
        if (LocateJade(jade) is not { } equip || GemIn(equip, hole) == 0) return Refuse(WorkshopTexts.HoleIsEmpty);
        if (!ReduceItems([JadePrices.ForTakingOut(jade!.Item)])) return Refuse(MissingTexts.JadeMaterial);
        Jade_GemRemove(equip, hole, jade.HeroId);
        return TellDone(WorkshopTexts.GemDone);
    }

    public bool ExchangeGem(EquippedItem? jade, int hole, uint gemId)
    {
        if (LocateJade(jade) is not { } equip || GemIn(equip, hole) == 0) return Refuse(WorkshopTexts.HoleIsEmpty);
        if (gemId == GemIn(equip, hole)) return Refuse(RefusalTexts.GemIsInPlace);
        if (!HasItems([JadePrices.ForTakingOut(jade!.Item), new(gemId, 1)])) return Refuse(MissingTexts.JadeMaterial);
        ReduceItems([JadePrices.ForTakingOut(jade.Item)]);
        Jade_Gemchange(equip, gemId, hole, jade.HeroId);
        return TellDone(WorkshopTexts.GemDone);
    }

    /// <summary>Raises the level of a gem in a jade.</summary>
    public bool RaiseGem(EquippedItem? jade, int hole)
    {
        if (LocateJade(jade) is not { } equip || GemIn(equip, hole) == 0) return Refuse(WorkshopTexts.HoleIsEmpty);
        uint gem = GemIn(equip, hole);
        if (JadePrices.ForGemLevel(jade!.Item, gem) is not { } price) return Refuse(WorkshopTexts.GemIsAtItsTop);
        if (accountCS.level < TableResMgr.GetRecordById<ResGoodsCompData>(gem + 1)!.data.limit) return Refuse(RefusalTexts.TooYoungToMake);
        if (!ReduceItems(price)) return Refuse(MissingTexts.JadeMaterial);
        Jade_Gemup(equip, gem + 1, hole, jade.HeroId);
        return TellDone(WorkshopTexts.GemDone);
    }

    /// <summary>Raises the level of a jade, at most to that of the account.</summary>
    public bool LevelUpJade(EquippedItem? jade, bool withStarter)
    {
        if (LocateJade(jade) == null || FindEquipByGuid(jade!.Item.Guid, jade.HeroId) is not { } piece) return false;
        if (piece.enhance_lv >= accountCS.level || piece.enhance_lv >= GetEquiAttrData(piece.itemId)?.data.enhance_level_max)
            return Refuse(WorkshopTexts.JadeIsAtItsTop);
        if (!ReduceItems(JadePrices.ForLevel(jade.Item, withStarter))) return Refuse(MissingTexts.JadeMaterial);
        AudioManager.Instance.PlaySound(Sounds.Done);
        return JadeEnhance(piece, jade.HeroId);
    }

    /// <summary>Raises the quality of a jade for two others of the same quality. Their gems come back.</summary>
    public bool RaiseJadeQuality(EquippedItem? jade, IReadOnlyCollection<BagItem> others)
    {
        if (LocateJade(jade) == null || jade!.Item.Quality >= (int)ItemQuality.E_Red) return false;
        if (FindEquipByGuid(jade.Item.Guid, jade.HeroId) is not { } piece) return false;
        BagItem[] used = [.. others.Where(other => other.Guid != piece.guid && IsFreeJade(other, jade.Item.Quality)).DistinctBy(static other => other.Guid)];
        if (used.Length != 2 || !ReduceItems(JadePrices.ForQuality(jade.Item))) return Refuse(MissingTexts.JadeMaterial);
        ReduceEquips(used.Select(other => other.Guid));
        AudioManager.Instance.PlaySound(Sounds.Done);
        return JadeQualityup(piece, jade.HeroId);
    }

    /// <summary>True for an unlocked jade of a quality that is still in the bag.</summary>
    bool IsFreeJade(BagItem item, int quality) =>
        item.SubType == ItemType.E_Jade && item.Quality == quality && !item.IsLocked && FindEquipByGuid(item.Guid, 0) != null;

    public bool WashJade(EquippedItem? jade)
    {
        if (LocateJade(jade) is not { jade_attr_list.Count: > 0 } equip) return false;
        if (!ReduceItems([JadePrices.ForWashing(equip)])) return Refuse(MissingTexts.JadeMaterial);
        AudioManager.Instance.PlaySound(Sounds.Done);
        JadeWash(equip, jade!.HeroId);
        return true;
    }

    /// <summary>Pays for new attributes, which the player can still refuse. Null when they can't be paid.</summary>
    public List<SealValue>? RollJade(EquippedItem? jade)
    {
        if (LocateJade(jade) == null) return null;
        if (ReduceItem(JadeRefineMaterial, JadeRefinePrice)) return AppHelper.GetJadeAttrList(0);
        Tips.Send(MissingTexts.JadeMaterial);
        return null;
    }

    /// <summary>Second record of a jade; null for other pieces, and when the jade is no longer where the page found it.</summary>
    EquipOneCs? LocateJade(EquippedItem? item) => item?.Item.SubType == ItemType.E_Jade ? Locate(item) : null;

    /// <summary>Gem in a hole; 0 when it is empty, or the jade has no such hole.</summary>
    static uint GemIn(EquipOneCs jade, int hole) => jade.gem_ids.ElementAtOrDefault(hole);

    static bool TellDone(int tip, params object[] args)
    {
        AudioManager.Instance.PlaySound(Sounds.Done);
        Tips.Send(tip, args);
        return true;
    }
}
