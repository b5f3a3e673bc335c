namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    public const uint OvenGlove = 90029, Starter = 90031;
    /// <summary>The special kind can fail so often and then succeeds for certain.</summary>
    const int SmeltPatience = 10, SmeltCertain = 5;

    /// <summary>
    /// Melts pieces of one stage into one of the next: three of the first, or two of the second with some starter. An event tells
    /// how it went. True: it was tried, and the slots have lost what the fire has taken.
    /// </summary>
    public bool RongzhuItem(Dictionary<int, BagItem> slots, bool protect, int stage)
    {
        if (stage is not (1 or 2)) return Refuse(Because.StageCantBeSmelted);
        bool special = stage == 2;
        List<int> filled = [.. slots.Keys.Where(key => slots[key] is { HasItemRecord: true, TableId: not Starter })];
        BagItem[] pieces = [.. filled.Select(key => slots[key])];
        var gloves = new KeyPairVal(OvenGlove, protect ? Value(Prices.GlovesForSmelting) : 0);
        var starter = new KeyPairVal(Starter, special ? Value(Prices.StarterForSmelting) : 0);

        if (!FitTogether(pieces, stage) || !HasItems([starter])) return Refuse(Because.TooFewPiecesToSmelt);
        if (pieces.Any(piece => piece.EquipData?.data.stage != stage)) return Refuse(Because.StagesAreMixed);
        if (pieces.Any(piece => piece.IsLocked)) return Refuse(Because.PieceIsLocked);
        if (!HasItems([gloves])) return Refuse(ShortOf.OvenGloves);
        if (RollProduct(pieces, stage) is not { } product) return Refuse(Because.StageCantBeSmelted);

        bool success = Succeeds(SmeltChance(stage));
        ReduceItems([gloves, starter], notify: false);
        if (special) SetLastRongzhuNum(success ? SmeltPatience : gameCfg.rongzhu_num - 1);
        if (success) TakeProduct(slots, filled, product.data.id);
        else LoseInFire(slots, filled, protect);
        return true;
    }

    /// <summary>In percent, for pieces of a stage.</summary>
    public float SmeltChance(int stage)
    {
        bool special = stage == 2;
        float chance = special && gameCfg.rongzhu_num <= SmeltCertain ? 100 : GameUtil.GetControlVal(special ? Odds.SpecialSmelting : Odds.Smelting);
        return WithLuck(chance, HeroAttrEnum.E_AttrEquipCombineRate);
    }

    /// <summary>How often the special kind has failed in a row; null when it will succeed for certain.</summary>
    public int? SmeltFailures => gameCfg.rongzhu_num <= SmeltCertain ? null : SmeltPatience - gameCfg.rongzhu_num;

    /// <summary>Counts down with each failure of the special kind.</summary>
    [Promised] public int GetLastRongzhuNum() => gameCfg.rongzhu_num;

    public void SetLastRongzhuNum(int value)
    {
        gameCfg.rongzhu_num = value;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>As many as the stage needs, none of them twice, and all still in the bag.</summary>
    bool FitTogether(BagItem[] pieces, int stage) =>
        pieces.Length == (stage == 2 ? 2 : 3)
        && pieces.DistinctBy(piece => piece.Guid).Count() == pieces.Length
        && pieces.All(piece => FindEquipByGuid(piece.Guid, 0) != null);

    /// <summary>Pieces for one place on the body become another for it.</summary>
    static ResEquipData? RollProduct(BagItem[] pieces, int stage)
    {
        bool isOneSlot = pieces.All(piece => piece.Slot == pieces[0].Slot);
        return GameUtil.GetEquipByPartLevel(stage, isOneSlot ? (uint)pieces[0].Slot : GameUtil.AnySlot);
    }

    void TakeProduct(Dictionary<int, BagItem> slots, List<int> filled, uint product)
    {
        Melt(slots, filled);
        foreach (int key in slots.Keys.ToArray()) slots[key] = new();
        AddItemCore(product, 1, announce: true);
        RecordItemsAction(Deeds.Smelted, product, 1);
        AudioManager.Instance.PlaySound(Sounds.Done);
    }

    void LoseInFire(Dictionary<int, BagItem> slots, List<int> filled, bool protect)
    {
        if (protect)
        {
            MessageTipSys.ShowMessage("熔砸了。戴着手套，装备都没事。");
            BagChanged();
        }
        else
        {
            filled.RemoveAt(Chance.Whole(0, filled.Count));   // one of them is always spared
            MessageTipSys.ShowMessage($"熔砸了，赔进去{string.Join('、', filled.Select(key => GameUtil.GetItemNameText(slots[key])))}。");
            Melt(slots, filled);
        }
        Notify.Event.Fire(GameMsgID.E_RongzhuFail);
        AudioManager.Instance.PlaySound(Sounds.Failed);
    }

    void Melt(Dictionary<int, BagItem> slots, List<int> keys)
    {
        BagItem[] pieces = [.. keys.Select(key => slots[key])];
        foreach (int key in keys) slots[key] = new();
        AddMoney(ECoinType.Gold, Refund(pieces));
        ReduceEquips(pieces.Select(piece => piece.Guid));
    }
}
