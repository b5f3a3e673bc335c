namespace Qelmarch.Game;

// Smelting: several pieces of one stage become one of the next.
public sealed partial class CNetSys
{
    /// <summary>Item that protects the pieces.</summary>
    [Ref(typeof(ResItemInfo))] public const uint OvenGlove = 90029;
    /// <summary>Item that stage 2 needs.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Starter = 90031;
    /// <summary>Start of the countdown to a sure success at stage 2.</summary>
    const int SmeltCountdown = 10;
    /// <summary>Value of the countdown from which on stage 2 always succeeds.</summary>
    const int SmeltSureFrom = 5;

    /// <summary>Tries to melt three pieces of stage 1, or two of stage 2. True when it was tried: used pieces are gone from the slots.</summary>
    public bool RongzhuItem(Dictionary<int, BagItem> slots, bool protect, int stage)
    {
        if (stage is not (1 or 2)) return Refuse(RefusalTexts.StageCantBeSmelted);
        bool special = stage == 2;
        List<int> filled = [.. slots.Keys.Where(key => slots[key] is { HasItemRecord: true, TableId: not Starter })];
        BagItem[] pieces = [.. filled.Select(key => slots[key])];
        var gloves = new KeyPairVal(OvenGlove, protect ? Value(PriceValues.GlovesForSmelting) : 0);
        var starter = new KeyPairVal(Starter, special ? Value(PriceValues.StarterForSmelting) : 0);

        if (!CanBeSmelted(pieces, stage) || !HasItems([starter])) return Refuse(RefusalTexts.TooFewPiecesToSmelt);
        if (pieces.Any(piece => piece.EquipData?.data.stage != stage)) return Refuse(RefusalTexts.StagesAreMixed);
        if (pieces.Any(piece => piece.IsLocked)) return Refuse(RefusalTexts.PieceIsLocked);
        if (!HasItems([gloves])) return Refuse(MissingTexts.OvenGloves);
        if (RollProduct(pieces, stage) is not { } product) return Refuse(RefusalTexts.StageCantBeSmelted);

        bool success = RollSuccess(SmeltChance(stage));
        ReduceItems([gloves, starter], notify: false);
        if (special) SetLastRongzhuNum(success ? SmeltCountdown : gameCfg.rongzhu_num - 1);
        if (success) GiveSmeltedPiece(slots, filled, product.data.id);
        else EndFailedSmelting(slots, filled, protect);
        return true;
    }

    /// <summary>Percent chance for pieces of a stage.</summary>
    public float SmeltChance(int stage)
    {
        float chance = GameUtil.GetControlVal(stage == 2 ? ChanceValues.SpecialSmelting : ChanceValues.Smelting);
        if (stage == 2 && gameCfg.rongzhu_num <= SmeltSureFrom) chance = 100;
        return AddLuck(chance, HeroAttrEnum.E_AttrEquipCombineRate);
    }

    /// <summary>Failures in a row at stage 2; null when the next attempt is sure to succeed.</summary>
    public int? SmeltFailures => gameCfg.rongzhu_num <= SmeltSureFrom ? null : SmeltCountdown - gameCfg.rongzhu_num;

    /// <summary>Countdown to a sure success at stage 2. It goes down with each failure.</summary>
    [Promised] public int GetLastRongzhuNum() => gameCfg.rongzhu_num;

    public void SetLastRongzhuNum(int value)
    {
        gameCfg.rongzhu_num = value;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>True when the pieces are as many as the stage needs, all different and in the bag.</summary>
    bool CanBeSmelted(BagItem[] pieces, int stage) =>
        pieces.Length == (stage == 2 ? 2 : 3)
        && pieces.DistinctBy(piece => piece.Guid).Count() == pieces.Length
        && pieces.All(piece => FindEquipByGuid(piece.Guid, 0) != null);

    /// <summary>Draws the new piece. Pieces for the same slot become another one for it.</summary>
    static ResEquipData? RollProduct(BagItem[] pieces, int stage)
    {
        bool isOneSlot = pieces.All(piece => piece.Slot == pieces[0].Slot);
        return GameUtil.GetEquipByPartLevel(stage, isOneSlot ? (uint)pieces[0].Slot : GameUtil.AnySlot);
    }

    void GiveSmeltedPiece(Dictionary<int, BagItem> slots, List<int> filled, uint product)
    {
        UseUpPieces(slots, filled);
        foreach (int key in slots.Keys.ToArray()) slots[key] = new();
        AddItemCore(product, 1, announce: true);
        RecordItemsAction(ItemLogIds.Smelted, product, 1);
        AudioManager.Instance.PlaySound(Sounds.Done);
    }

    void EndFailedSmelting(Dictionary<int, BagItem> slots, List<int> filled, bool protect)
    {
        if (protect)
        {
            Tips.Send(NoticeTexts.SmeltingFailedSafely);
            SaveBag();
        }
        else
        {
            filled.RemoveAt(Chance.Whole(0, filled.Count));   // one piece is always left
            Tips.Send(NoticeTexts.SmeltingFailed, string.Join('、', filled.Select(key => GameUtil.GetItemNameText(slots[key]))));
            UseUpPieces(slots, filled);
        }
        Notify.Event.Fire(GameMsgID.E_RongzhuFail);
        AudioManager.Instance.PlaySound(Sounds.Failed);
    }

    /// <summary>Uses pieces up. The gold that their levels have cost comes back.</summary>
    void UseUpPieces(Dictionary<int, BagItem> slots, List<int> keys)
    {
        BagItem[] pieces = [.. keys.Select(key => slots[key])];
        foreach (int key in keys) slots[key] = new();
        AddMoney(ECoinType.Gold, ItemPrices.SpentOn(pieces));
        ReduceEquips(pieces.Select(piece => piece.Guid));
    }
}
