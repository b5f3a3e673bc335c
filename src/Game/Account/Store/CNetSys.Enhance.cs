namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    /// <summary>Each level makes the next one so much less likely, in percent.</summary>
    const int EnhanceFatigue = 5;

    /// <summary>One level more, which costs the same when it fails. True: it was tried.</summary>
    public bool EnhanceEquip(int guid, uint heroId)
    {
        if (FindEquipByGuid(guid, heroId) is not { } piece || GetItemData(piece.itemId) is not { } item) return false;
        if (GetEquiAttrData(piece.itemId) is not { } row) return false;
        if (item.sub_type == ItemType.E_Jade) return Refuse(Because.JadeGrowsElsewhere);
        if (item.sub_type == ItemType.E_Duskfang) return false;   // it is fed instead
        if (piece.enhance_lv >= row.Top) return Refuse(Because.PieceIsAtItsTop);
        if (EnhanceChance(piece.enhance_lv, heroId) == 0) return Refuse("单敲一下，敲不上这么高了。去“侠客”点强化，铁匠包到底。");
        if (!ReduceMoney(ECoinType.Gold, row.PriceAfter(piece.enhance_lv))) return Refuse(ShortOf.GoldToEnhance);

        if (piece.enhance_lv > 0 && Chance.Whole(0, 100) >= EnhanceChance(piece.enhance_lv, heroId))
        {
            AudioManager.Instance.PlaySound(Sounds.Failed);
            MessageTipSys.ShowMessage(News.EnhancingFailed);
            return true;
        }
        AudioManager.Instance.PlaySound(Sounds.Done);
        piece.enhance_lv++;
        MessageTipSys.ShowMessage(News.Enhanced);
        PieceGrown(heroId);
        return true;
    }

    /// <summary>Jades and the Duskfang grow in ways of their own.</summary>
    public static bool TakesBlows(ItemOneCs piece) => GetItemData(piece.itemId)?.sub_type is not (ItemType.E_Jade or ItemType.E_Duskfang);

    /// <summary>
    /// How far a piece comes with what the hammer has cost on another, and what is left over. It gets no better than either was: the last levels need
    /// luck. Nothing is taken from a locked one.
    /// </summary>
    public (uint Level, ulong Left) LevelWithBlowsOf(ItemOneCs? other, ItemOneCs piece)
    {
        uint level = piece.enhance_lv;
        if (other is not { enhance_lv: > 0 } || IsLocked(other) || !TakesBlows(piece) || GetEquiAttrData(piece.itemId) is not { } row) return (level, 0);
        (ulong left, uint most) = (SpentOn(other), Math.Min(other.enhance_lv, row.Top));
        while (level < most && row.PriceAfter(level) is var price && price <= left) (level, left) = (level + 1, left - price);
        return (level, left);
    }

    /// <summary>
    /// What was hammered into one piece goes into another at the price that both are bought back for; the rest comes back as coins.
    /// False: that wouldn't bring it a single level further, so everything stays.
    /// </summary>
    public bool MoveBlows(ItemOneCs from, ItemOneCs to, uint heroId)
    {
        (uint level, ulong left) = LevelWithBlowsOf(from, to);
        if (level == to.enhance_lv) return false;
        (to.enhance_lv, from.enhance_lv) = (level, from.given);
        AddMoney(ECoinType.Gold, left);
        PieceGrown(heroId);
        return true;
    }

    /// <summary>What the levels of a piece have cost, but for the blows that failed. It comes back when the piece is used up.</summary>
    public static ulong SpentOn(ItemOneCs piece) => PriceOfLevels(piece, piece.given, piece.enhance_lv);

    /// <summary>Without any blow that fails.</summary>
    public static ulong PriceOfLevels(ItemOneCs piece, uint from, uint to)
    {
        ulong price = 0;
        if (GetEquiAttrData(piece.itemId) is { } row)
            for (uint level = from; level < Math.Min(to, row.Top); level++) price += row.PriceAfter(level);
        return price;
    }

    /// <summary>In percent. The first level never fails.</summary>
    public static int EnhanceChance(uint level, uint heroId) =>
        level == 0 ? 100 : Math.Max(0, 100 - EnhanceFatigue * (int)level + (int)EquipLuck(HeroAttrEnum.E_AttrEquipEnhanceRate, heroId));
}
