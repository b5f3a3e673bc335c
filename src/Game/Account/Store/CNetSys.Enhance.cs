namespace Qelmarch.Game;

// Enhancing: levels of equipment, for gold and with a chance.
public sealed partial class CNetSys
{
    /// <summary>Percent by which each level lowers the chance of the next.</summary>
    const int ChanceLossPerLevel = 5;

    /// <summary>Tries to raise the level of a piece. True when it was tried: a failure costs the same.</summary>
    public bool EnhanceEquip(int guid, uint heroId)
    {
        if (FindEquipByGuid(guid, heroId) is not { } piece || GetItemData(piece.itemId) is not { } item) return false;
        if (GetEquiAttrData(piece.itemId) is not { } row) return false;
        if (item.sub_type == ItemType.E_Jade) return Refuse(RefusalTexts.JadeGrowsElsewhere);
        if (item.sub_type == ItemType.E_Duskfang) return false;   // it is fed instead
        if (piece.enhance_lv >= row.Top) return Refuse(RefusalTexts.PieceIsAtItsTop);
        if (!ReduceMoney(ECoinType.Gold, row.PriceAfter(piece.enhance_lv))) return Refuse(MissingTexts.GoldToEnhance);

        if (piece.enhance_lv > 0 && Chance.Whole(0, 100) >= EnhanceChance(piece.enhance_lv, heroId))
        {
            AudioManager.Instance.PlaySound(Sounds.Failed);
            Tips.Send(NoticeTexts.EnhancingFailed);
            return true;
        }
        AudioManager.Instance.PlaySound(Sounds.Done);
        piece.enhance_lv++;
        Tips.Send(NoticeTexts.Enhanced);
        SavePieceLevel(heroId);
        return true;
    }

    /// <summary>Percent chance of the level after this one. The first level never fails.</summary>
    public static int EnhanceChance(uint level, uint heroId) =>
        level == 0 ? 100 : Math.Max(0, 100 - ChanceLossPerLevel * (int)level + (int)LuckOf(HeroAttrEnum.E_AttrEquipEnhanceRate, heroId));
}
