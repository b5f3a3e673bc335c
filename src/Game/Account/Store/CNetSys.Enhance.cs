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
        if (EnhanceChance(piece.enhance_lv, heroId) == 0) return Refuse("这么高，敲一下偏一下，别费钱了。");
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

    /// <summary>What the levels of a piece have cost, but for the blows that failed. It comes back when the piece is used up.</summary>
    public static ulong SpentOn(ItemOneCs piece)
    {
        if (GetEquiAttrData(piece.itemId) is not { } row) return 0;
        ulong spent = 0;
        for (uint level = 0; level < Math.Min(piece.enhance_lv, row.Top); level++) spent += row.PriceAfter(level);
        return spent;
    }

    /// <summary>In percent. The first level never fails.</summary>
    public static int EnhanceChance(uint level, uint heroId) =>
        level == 0 ? 100 : Math.Max(0, 100 - EnhanceFatigue * (int)level + (int)EquipLuck(HeroAttrEnum.E_AttrEquipEnhanceRate, heroId));
}
