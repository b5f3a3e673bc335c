/*
 * Supplies the sweep with operations that wear, lock, upgrade, wash, gem, seal and smelt
 * equipment, and with the laws its records must keep. Most operations start from Piece, which
 * picks a worn or carried piece together with its hero, and Oven fills the three smelting slots.
 * The draws often miss on purpose, so a call must also cope with an absent piece, a wrong hero or
 * an index out of range.
 */
namespace Qelmarch.Game.Tests.Account;

static partial class Sweep
{
    /// <summary>
    /// Used both to stock the bag and as arguments for compounding and gem calls, so that those
    /// calls have a fair chance of finding what they ask for.
    /// </summary>
    static readonly uint[] Tools = [90027, 90028, 90029, 90030, 90031, 90032, 90038, 2100025, 2100042, 410101, 410203, 520001, 300011];

    /// <summary>
    /// Where a lambda stores the piece in a variable, the record and the hero id must come from the
    /// same draw; two calls of Piece could pair a piece with somebody else's hero. An index written
    /// as Few() - 1 becomes -1 when Few gives 0.
    /// </summary>
    static readonly Operation[] Equipment =
    [
        Do(a => a.AddItemOne(Chance.Of(Tools), 60)),
        Do(a => a.AddItemOne(AnyRow<ResEquipData>().data.id, Few())),
        Do(a => a.ImproveLevel(CNetSys.MainHero, Math.Max(a.accountCS.level, 85))),
        Do(a => a.ImproveLevel(Hero(a), a.accountCS.level)),
        Try(a => a.PutOnEquip(Hero(a), Entry(a))),
        Try(a => a.PutOnEquip(Hero(a), Piece(a).Item.ItemRecord)),
        Try(a => { EquippedItem one = Piece(a); return a.TakeOffEquip(Few() == 0 ? Hero(a) : one.HeroId, one.Item.ItemRecord); }),
        Try(a => a.LockEquip(Piece(a).Item.Guid)),
        Try(a => a.UnLockEquip(Piece(a).Item.Guid)),
        Try(a => a.CompoundEquip(Coin() ? Item(a) : Chance.Of(Tools))),
        Try(a => a.ComposeEquip(Piece(a).Item)),
        Do(a => a.ReduceEquips([Piece(a).Item.Guid, Entry(a).guid])),
        Do(a => a.CheckOldEquip()),
        Do(a => a.CheckUseLessEquip()),

        Try(a => { EquippedItem one = Piece(a); return a.EnhanceEquip(one.Item.Guid, Coin() ? one.HeroId : Hero(a)); }),
        Try(a => { BagItem twice = Piece(a).Item; return a.TunshiEquip(Piece(a), [twice, Piece(a).Item, new(Entry(a)), twice]); }),
        Try(a => a.ChangeTunshiAttr(Piece(a))),
        Try(a => a.InheritEquip(Piece(a), Piece(a))),
        Try(a => a.WashEquip(Piece(a))),
        Try(a => a.WashEquipByAd(Piece(a))),
        Try(a => a.SwapWashAttr(Piece(a))),
        Try(a => { EquippedItem one = Piece(a); return a.WashBatchEquips(one) is [var first, ..] && a.SwapBatchWashAttr(one, first.Qualities); }),
        Do(a => a.AddNewBatch([Few(), Few()])),

        Do(a => { EquippedItem one = Piece(a); a.JadeRefine(one.Item.EquipRecord, one.HeroId); }),
        Do(a => { EquippedItem one = Piece(a); a.JadeWash(one.Item.EquipRecord, one.HeroId); }),
        Do(a =>
        {
            // The batch is made before JadeRefine_ok runs, as its argument, and for the same
            // piece. An empty batch passes null attributes.
            EquippedItem one = Piece(a);
            a.JadeRefine_ok(one.Item.EquipRecord, a.JadeBatchRefine(one).FirstOrDefault()?.Attributes, one.HeroId);
        }),
        Try(a => { EquippedItem one = Piece(a); return a.JadeEnhance(one.Item.ItemRecord, one.HeroId); }),
        Try(a => { EquippedItem one = Piece(a); return a.JadeQualityup(one.Item.ItemRecord, one.HeroId); }),
        Do(a => a.JadeMakehole((int)Few(), Piece(a).Item.EquipRecord, (int)Few())),
        Try(a => { EquippedItem one = Piece(a); return a.Jade_GemAdd(one.Item.EquipRecord, Chance.Of(Tools), (int)Few() - 1, one.HeroId); }),
        Try(a => { EquippedItem one = Piece(a); return a.Jade_Gemup(one.Item.EquipRecord, Chance.Of(Tools), (int)Few() - 1, one.HeroId); }),
        Try(a => { EquippedItem one = Piece(a); return a.Jade_Gemchange(one.Item.EquipRecord, Item(a), (int)Few() - 1, one.HeroId); }),
        Try(a => { EquippedItem one = Piece(a); return a.Jade_GemRemove(one.Item.EquipRecord, (int)Few() - 1, one.HeroId); }),
        Try(a => a.DrillJade(Piece(a), (int)Few())),
        Try(a => a.TakeGemOut(Piece(a), (int)Few() - 1)),
        Try(a => a.ExchangeGem(Piece(a), (int)Few() - 1, Chance.Of(Tools))),
        Try(a => a.RaiseGem(Piece(a), (int)Few() - 1)),
        Try(a => a.LevelUpJade(Piece(a), Coin())),
        Try(a => a.RaiseJadeQuality(Piece(a), [Piece(a).Item, Piece(a).Item])),
        Try(a => a.WashJade(Piece(a))),
        Try(a => a.TemperDuskfang(Piece(a), (DuskfangFood)Chance.Whole(0, 3))),
        Try(a => a.LevelUpDuskfang(Piece(a))),
        Try(a => a.AddRefredJade(510000 + Few(), Few(), [10001, 10002, 10001])),

        Do(a => a.CloseSealEquip(Piece(a))),
        Do(a => a.OpenSealEquip(Piece(a))),
        Try(a => a.AddReferSealEquip(Item(a), Few(), AnyRow<TabEquipEntryData>().tab_data.id, Coin())),
        Try(a => { int stage = (int)Few(); return a.RongzhuItem(Oven(a, stage), Coin(), stage); }),
    ];

    /// <summary>
    /// Counts must match their lists, and a field that depends on another must be empty without it:
    /// eatID 0 requires eatLevel 0, and a piece without a seal has no seal entries and a
    /// lastSealTime of 0. The enhancement limit skips items that have no equipment row.
    /// </summary>
    static readonly Law[] EquipmentLaws =
    [
        Always(a => a.heroDataCS.heros.All(hero => HasNoSlotTwice(hero.arm_lst) && HasNoSlotTwice(hero.arm_lst2))),
        Always(a => a.equipCS.array.All(one => one.quality == one.qualityList.Count && one.quality_swap == one.qualityList_swap.Count)),
        Always(a => a.equipCS.array.All(one => one.eatID == 0 ? one.eatLevel == 0 : GameUtil.FindDevour(one.eatID) != null && one.eatLevel <= 10)),
        Always(a => a.equipCS.array.All(one => one.hasSeal == 1 ? one.lastSealTime <= 3 : one.sealList.Count == 0 && one.lastSealTime == 0)),
        Always(a => a.equipCS.array.All(one => one.gem_ids.Count <= 5 && one.jade_attr_list.Count <= 3)),
        Always(a => Pieces(a).All(one => CNetSys.GetEquiAttrData(one.itemId) is not { } row || one.enhance_lv <= row.Top)),
    ];

    /// <summary>Equipment in the bag or on a hero, as a page shows it.</summary>
    static EquippedItem Piece(CNetSys account)
    {
        // A worn piece is returned only if this hero wears something and the coin agrees;
        // otherwise the search moves on to the bag.
        HeroOneCS hero = Chance.Of(account.heroDataCS.heros);
        if (CNetSys.Getarmlist(hero) is { Count: > 0 } worn && Coin()) return new(Chance.Of(worn), hero.id);
        List<ItemOneCs> pieces = account.bagCS.array.FindAll(one => CNetSys.GetItemData(one.itemId)!.type == ItemType.E_Equip);
        // Hero id 0 marks a piece from the bag. If the bag holds no equipment, the record is null.
        return new(pieces.Count > 0 ? Chance.Of(pieces) : null, 0);
    }

    /// <summary>
    /// Slots are drawn independently, so one piece can fill two of them, and Entry sometimes puts
    /// in something that doesn't fit. At stage 2 the third slot holds the starter, as RongzhuItem
    /// expects.
    /// </summary>
    static Dictionary<int, BagItem> Oven(CNetSys account, int stage)
    {
        List<ItemOneCs> pieces = account.bagCS.array.FindAll(one => CNetSys.GetEquiAttrData(one.itemId)?.data.stage == stage);
        return Enumerable.Range(1, 3).ToDictionary(key => key, key =>
            key == 3 && stage == 2 ? new BagItem(90031, 1) : new BagItem(pieces.Count > 0 && Few() > 0 ? Chance.Of(pieces) : Entry(account)));
    }

    /// <summary>
    /// Two weapons in one set give 1 distinct slot against a count of 2, which fails; an empty set
    /// passes.
    /// </summary>
    static bool HasNoSlotTwice(List<ItemOneCs> set) => set.DistinctBy(piece => CNetSys.GetItemData(piece.itemId)!.slots).Count() == set.Count;
}
