namespace Qelmarch.Game;

// What answers blows is for those who are struck.
public static partial class Wardrobe
{
    static readonly EBuffTriggerEnum[] WhenStruck = [EBuffTriggerEnum.E_FirstColumn, EBuffTriggerEnum.E_BeHit, EBuffTriggerEnum.E_BeHurt,
        EBuffTriggerEnum.E_BeNormalHit, EBuffTriggerEnum.E_BePowerHit, EBuffTriggerEnum.E_BeMagicHit];

    static bool AnswersBlows(BagItem piece) =>
        GiftOf(piece)?.suitParam.Exists(static effect => WhenStruck.Contains(effect.trigger) || effect.buff_attr_id == BuffIds.Thorns) == true;

    /// <summary>Nobody stands before him, or he sees to it himself.</summary>
    static bool IsStruck(HeroOneCS hero) => Knack.Bait.Has(new(TableResMgr.GetRecordById<ResHeroData>(hero.id)!))
        || !Wardrobe.People.Exists(other => BattleField.Column(other.station) < BattleField.Column(hero.station));

    /// <summary>Who will have it in the end, when it is given to that one.</summary>
    internal static HeroOneCS HeirOf(BagItem piece, HeroOneCS wearer) => !AnswersBlows(piece) || IsStruck(wearer) ? wearer
        : Wardrobe.People.Find(hero => IsStruck(hero) && CanExchange(wearer, piece, hero)) ?? wearer;

    /// <summary>Whoever wears such a thing for nothing gives it to somebody who is struck, for what hangs there.</summary>
    internal static void Exchange(List<HeroOneCS> people)
    {
        foreach (HeroOneCS behind in people.Where(static hero => !IsStruck(hero)).ToArray())
            foreach (BagItem piece in CNetSys.Getarmlist(behind).Select(static worn => new BagItem(worn)).Where(AnswersBlows).ToArray())
                if (HeirOf(piece, behind) is var front && front != behind && people.Contains(front))
                {
                    ItemOneCs other = WornIn(front, (ItemSlot)piece.Slot)!;
                    CNetSys.Instance.HandOverEquip(behind.id, front.id, piece.ItemRecord);
                    CNetSys.Instance.PutOnEquip(behind.id, other);
                }
    }

    /// <summary>Both are as good elsewhere, and the player hasn't chosen either.</summary>
    static bool CanExchange(HeroOneCS behind, BagItem piece, HeroOneCS front) =>
        WornIn(front, (ItemSlot)piece.Slot) is { } worn && new BagItem(worn) is var other && !AnswersBlows(other) && Keepsakes.IsDear(other.TableId)
        && piece.ItemRecord!.chosenFor != behind.id && worn.chosenFor != front.id && Suits(front, piece) && Suits(behind, other)
        && piece.ItemData!.Fits(front.id) && other.ItemData!.Fits(behind.id)
        && piece.EquipData!.data.need_level <= front.level && other.EquipData!.data.need_level <= behind.level
        && Difference(front, piece) > -LeastChange && Difference(behind, other) > -LeastChange;
}
