namespace Qelmarch.Game;

// Who stands in front is struck: what answers blows does nothing for anybody else.
public static partial class Wardrobe
{
    static readonly EBuffTriggerEnum[] WhenStruck = [EBuffTriggerEnum.E_FirstColumn, EBuffTriggerEnum.E_BeHit, EBuffTriggerEnum.E_BeHurt,
        EBuffTriggerEnum.E_BeNormalHit, EBuffTriggerEnum.E_BePowerHit, EBuffTriggerEnum.E_BeMagicHit];

    static bool IsForTheFront(BagItem piece) =>
        GiftOf(piece)?.suitParam.Exists(static effect => WhenStruck.Contains(effect.trigger) || effect.buff_attr_id == BuffIds.Thorns) == true;

    static bool IsInFront(HeroOneCS hero) => !WholeTeam.People.Exists(other => BattleField.Column(other.station) < BattleField.Column(hero.station));

    /// <summary>Whoever stands behind and wears such a thing gives it to somebody in front, for what hangs there.</summary>
    internal static void Exchange(List<HeroOneCS> people)
    {
        foreach (HeroOneCS behind in people.Where(static hero => !IsInFront(hero)).ToArray())
            foreach (BagItem piece in CNetSys.Getarmlist(behind).Select(static worn => new BagItem(worn)).Where(IsForTheFront).ToArray())
                if (people.Find(hero => IsInFront(hero) && CanExchange(behind, piece, hero)) is { } front)
                {
                    ItemOneCs other = WornIn(front, (ItemSlot)piece.Slot)!;
                    CNetSys.Instance.HandOverEquip(behind.id, front.id, piece.ItemRecord);
                    CNetSys.Instance.PutOnEquip(behind.id, other);
                }
    }

    /// <summary>Both are as good elsewhere, and the player hasn't chosen either.</summary>
    static bool CanExchange(HeroOneCS behind, BagItem piece, HeroOneCS front) =>
        WornIn(front, (ItemSlot)piece.Slot) is { } worn && new BagItem(worn) is var other && !IsForTheFront(other) && Keepsakes.IsDear(other.TableId)
        && !IsChosen(behind, piece.ItemRecord!) && !IsChosen(front, worn) && Suits(front, piece) && Suits(behind, other)
        && piece.ItemData!.Fits(front.id) && other.ItemData!.Fits(behind.id)
        && piece.EquipData!.data.need_level <= front.level && other.EquipData!.data.need_level <= behind.level;
}
