namespace Qelmarch.Game;

// Boxes hold gold, drawn cards, drops, or one item of the player's choice.
public sealed partial class CNetSys
{
    /// <summary>Voucher that gives jades with attributes of the player's choice.</summary>
    [Ref(typeof(ResItemInfo))] public const uint JadeBox = 2100042;
    /// <summary>Most boxes that can be opened at once.</summary>
    const uint MaxBoxes = 200;

    public static ResShopGoodsData? GetShopData(uint id) => TableResMgr.GetRecordById<ResShopGoodsData>(id);

    /// <summary>True when a box can be opened now; otherwise tells the player why not.</summary>
    public static bool MayOpen(uint boxId) => CanOpen(boxId) || Refuse(RefusalTexts.BoxHasToWait);

    public static bool CanOpen(uint boxId) => boxId != BoxContents.RedPackage || RemoteSetControl.Instance.UseRedPackage;

    /// <summary>Opens boxes and gives what they hold. False when none was opened, also when a page first lets the player choose.</summary>
    public bool UseBox(uint boxId, uint count)
    {
        if (count is 0 or > MaxBoxes || AmountOf(boxId) < count) return false;
        if (GetShopData(boxId) is not { } box || GetItemData(boxId) is not { } item) return false;
        if (!MayOpen(boxId)) return false;
        if (BoxContents.HasChoice(boxId))
        {
            Notify.Event.Fire(GameMsgID.E_BoxHasChoice, new GameNotify { intContent = (int)boxId });
            return false;
        }

        List<KeyPairVal> found = [];
        for (uint i = 0; i < count; i++)
            foreach (KeyPairVal reward in BoxContents.Roll(box)) GameUtil.AddReward(found, reward);
        ulong gold = BoxContents.GoldIn(box) * count;
        if (found.Count == 0 && gold == 0) return false;

        RecordItemsAction(ItemLogIds.OpenedBox, found, gold, extra: GameUtil.ColorText($"{item.item_name}*{count}", item.quality));
        RemoveItemCore(boxId, count);
        AddMoney(ECoinType.Gold, gold);
        AddItems(found, notify: false);
        SaveBag();
        return true;
    }

    /// <summary>Exchanges a box for the chosen item.</summary>
    public bool ChooseFromBox(uint boxId, uint itemId)
    {
        if (!BoxContents.ChoicesIn(boxId).Contains(itemId) || !ReduceItemOne(boxId, 1)) return false;
        Give(itemId, 1, ItemLogIds.ChoseOne);
        return true;
    }
}
