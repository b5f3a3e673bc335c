namespace Qelmarch.Game.Account;

// Boxes hold gold, drawn cards, drops, or one item of the player's choice.
public sealed partial class CNetSys
{
    /// <summary>Red packages open only during their campaign, and hold random amounts.</summary>
    const uint RedPackage = 50005;
    public const uint JadeBox = 2100042;
    const int TenDraws = 10;
    /// <summary>Most boxes that can be opened at once.</summary>
    const uint MaxBoxes = 200;

    public static ResShopGoodsData? GetShopData(uint id) => TableResMgr.GetRecordById<ResShopGoodsData>(id);

    /// <summary>True when a box can be opened now; otherwise tells the player why not.</summary>
    public static bool MayOpen(uint boxId) => CanOpen(boxId) || Refuse("红包先攒着，过节时去“签到”的“兑换”换东西。");

    public static bool CanOpen(uint boxId) => boxId != RedPackage || RemoteSetControl.Instance.UseRedPackage;

    /// <summary>
    /// Opens boxes and gives what they hold. False, with nothing changed, when there are too few or too many, and for boxes that are empty or
    /// let the player choose.
    /// </summary>
    public bool UseBox(uint boxId, uint count)
    {
        if (count is 0 or > MaxBoxes || AmountOf(boxId) < count) return false;
        if (GetShopData(boxId) is not { } box || GetItemData(boxId) is not { } item) return false;
        if (!MayOpen(boxId)) return false;
        if (boxId == JadeBox || ChoicesIn(boxId).Count > 0) return false;

        List<KeyPairVal> found = [];
        for (uint i = 0; i < count; i++)
            foreach (KeyPairVal reward in Open(box)) GameUtil.AddReward(found, reward);
        ulong gold = box.data.type == BoxKind.Gold ? (ulong)box.data.count * count : 0;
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
        if (!ChoicesIn(boxId).Contains(itemId) || !ReduceItemOne(boxId, 1)) return false;
        Give(itemId, 1, ItemLogIds.ChoseOne);
        return true;
    }

    /// <summary>Items of which the player takes one; empty for boxes without a choice.</summary>
    public static IReadOnlyList<uint> ChoicesIn(uint boxId) => GetShopData(boxId) is not { data.type: BoxKind.Choice } box ? [] :
        [.. box.drop.SelectMany(static group => TableResMgr.GetRecordById<ResDropData>(group)?.drop ?? []).Select(static item => item.id)];

    static IEnumerable<KeyPairVal> Open(ResShopGoodsData box) => box.data.type switch
    {
        BoxKind.Cards => Cards(box).Select(GameUtil.RollReward).OfType<BagItem>()
            .Where(card => card.Count > 0).Select(card => new KeyPairVal(card.TableId, card.Count)),
        BoxKind.Drops => box.drop.SelectMany(group => GameUtil.RollDrop(group, takeMax: box.data.id != RedPackage)),
        _ => [],
    };

    /// <summary>Card tables that a box draws from. Of ten draws, eight or nine use the plainer table before the box's own.</summary>
    static IEnumerable<uint> Cards(ResShopGoodsData box)
    {
        (uint id, int draws) = (box.data.id, (int)box.data.count);
        int plain = 0;
        if (draws == TenDraws) plain = id switch { 2100001 or 2100005 or 2100007 => 9, 2100009 => Chance.Whole(8, 10), _ => 0 };
        return [.. Enumerable.Repeat(id - 1, plain), .. Enumerable.Repeat(id, draws - plain)];
    }
}
