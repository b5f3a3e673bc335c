namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    const uint OvenGlove = 90029, Starter = 90031;
    /// <summary>The special kind can fail so often and then succeeds for certain.</summary>
    const int SmeltPatience = 10, SmeltCertain = 5;

    /// <summary>
    /// Melts pieces of one stage into one of the next: three of the first, or two of the second with some starter. An event tells
    /// how it went. True: it was tried, and the slots have lost what the fire has taken.
    /// </summary>
    public bool RongzhuItem(Dictionary<int, BagItem> slots, bool protect, int stage)
    {
        if (stage is not (1 or 2)) return Refuse(100179);
        bool special = stage == 2;
        List<int> filled = [.. slots.Keys.Where(key => slots[key] is { HasItemRecord: true, TableId: not Starter })];
        BagItem[] pieces = [.. filled.Select(key => slots[key])];
        var gloves = new KeyPairVal(OvenGlove, protect ? (uint)GameUtil.GetControlValInt(30005) : 0);
        var starter = new KeyPairVal(Starter, special ? (uint)GameUtil.GetControlValInt(8001) : 0);

        if (pieces.Length != (special ? 2 : 3) || pieces.DistinctBy(piece => piece.Guid).Count() < pieces.Length) return Refuse(100176);
        if (pieces.Any(piece => FindEquipByGuid(piece.Guid, 0) == null) || !HasItems([starter])) return Refuse(100176);
        if (pieces.Any(piece => piece.EquipData?.data.stage != stage)) return Refuse(100178);
        if (pieces.Any(piece => piece.IsLocked)) return Refuse(100230);
        if (!HasItems([gloves])) return Refuse(100177);

        float chance = special ? gameCfg.rongzhu_num <= SmeltCertain ? 100 : GameUtil.GetControlVal(31002) : GameUtil.GetControlVal(31001);
        bool success = Succeeds(chance, HeroAttrEnum.E_AttrEquipCombineRate);
        uint slot = pieces.All(piece => piece.Slot == pieces[0].Slot) ? (uint)pieces[0].Slot : GameUtil.AnySlot;
        ResEquipData? product = success ? GameUtil.GetEquipByPartLevel(stage, slot) : null;
        if (success && product == null) return Refuse(100179);

        ReduceItems([gloves, starter], notify: false);
        if (special) SetLastRongzhuNum(success ? SmeltPatience : gameCfg.rongzhu_num - 1);
        if (product != null)
        {
            Melt(slots, filled);
            foreach (int key in slots.Keys.ToArray()) slots[key] = new();
            AddItemCore(product.data.id, 1, announce: true);
            RecordItemsAction(5001, product.data.id, 1);
            AudioManager.Instance.PlaySound(Sounds.Done);
        }
        else
        {
            if (protect) BagChanged();
            else
            {
                filled.RemoveAt(Chance.Whole(0, filled.Count));   // one of them is always spared
                Melt(slots, filled);
            }
            Notify.Event.Fire(GameMsgID.E_RongzhuFail);
            AudioManager.Instance.PlaySound(Sounds.Failed);
        }
        return true;
    }

    /// <summary>Counts down with each failure of the special kind.</summary>
    public int GetLastRongzhuNum() => gameCfg.rongzhu_num;

    public void SetLastRongzhuNum(int value)
    {
        gameCfg.rongzhu_num = value;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    void Melt(Dictionary<int, BagItem> slots, List<int> keys)
    {
        BagItem[] pieces = [.. keys.Select(key => slots[key])];
        foreach (int key in keys) slots[key] = new();
        AddMoney(ECoinType.Gold, Refund(pieces));
        ReduceEquips(pieces.Select(piece => piece.Guid));
    }
}
