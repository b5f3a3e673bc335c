namespace Qelmarch.Game;

/// <summary>What boxes hold.</summary>
static class BoxContents
{
    /// <summary>Red packages open only during their campaign, and hold random amounts.</summary>
    [Ref(typeof(ResItemInfo))] public const uint RedPackage = 50005;
    const int TenDraws = 10;

    /// <summary>Items of which the player takes one; empty for boxes without a choice.</summary>
    public static IReadOnlyList<uint> ChoicesIn(uint boxId) => CNetSys.GetShopData(boxId) is not { data.type: BoxKind.Choice } box ? [] :
        [.. box.drop.SelectMany(static group => TableResMgr.GetRecordById<ResDropData>(group)?.drop ?? []).Select(static item => item.id)];

    /// <summary>True when the player chooses what the box gives.</summary>
    public static bool HasChoice(uint boxId) => boxId == CNetSys.JadeBox || ChoicesIn(boxId).Count > 0;

    /// <summary>Gold of one box.</summary>
    public static ulong GoldIn(ResShopGoodsData box) => box.data.type == BoxKind.Gold ? (ulong)box.data.count : 0;

    /// <summary>Draws the items of one box.</summary>
    public static IEnumerable<KeyPairVal> Roll(ResShopGoodsData box) => box.data.type switch
    {
        BoxKind.Cards => CardsOf(box).Select(RewardCards.RollOne).OfType<BagItem>()
            .Where(card => card.Count > 0).Select(card => new KeyPairVal(card.TableId, card.Count)),
        BoxKind.Drops => box.drop.SelectMany(group => GameUtil.RollDrop(group, takeMax: box.data.id != RedPackage)),
        _ => [],
    };

    /// <summary>Card tables that a box draws from. Of ten draws, eight or nine use the plainer table before the box's own.</summary>
    public static IEnumerable<uint> CardsOf(ResShopGoodsData box)
    {
        uint id = box.data.id;
        int draws = (int)box.data.count;
        int plain = 0;
        if (draws == TenDraws) plain = id switch { 2100001 or 2100005 or 2100007 => 9, 2100009 => Chance.Whole(8, 10), _ => 0 };
        return [.. Enumerable.Repeat(id - 1, plain), .. Enumerable.Repeat(id, draws - plain)];
    }
}
