namespace Qelmarch.Game;

// A piece of equipment can eat others from the bag. That raises its trait, which can be exchanged and passed on.
public sealed partial class CNetSys
{
    /// <summary>Item that exchanges a trait.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Mouthwash = 90027;
    /// <summary>Item that passes a trait on to another piece.</summary>
    [Ref(typeof(ResItemInfo))] public const uint TransferDeed = 90030;

    /// <summary>Feeds pieces from the bag to another one, lowest quality first, until it is full. Gold spent on their levels comes back.</summary>
    public bool TunshiEquip(EquippedItem? target, IEnumerable<BagItem>? foods)
    {
        if (target == null) return Refuse(RefusalTexts.NoEaterChosen);
        BagItem[] meal =
            [.. (foods ?? []).Where(food => food.EquipData != null && food.Guid != target.Item.Guid).DistinctBy(food => food.Guid)];
        if (meal.Length == 0) return Refuse(RefusalTexts.NoFoodChosen);
        if (!meal.All(food => FindEquipByGuid(food.Guid, 0) != null)) return Refuse(RefusalTexts.FoodIsGone);
        if (meal.Any(food => food.IsLocked)) return Refuse(RefusalTexts.PieceIsLocked);
        if (GetEquipOneCs(target.Item.Guid) is not { } equip || GameUtil.FindDevour(equip.eatID) == null) return false;
        if (DevourGrowth.IsFull(equip)) return Refuse(RefusalTexts.EaterIsFull);

        List<BagItem> eaten = [];
        int levels = 0;
        foreach (BagItem food in meal.OrderBy(food => (food.Quality, food.EquipData!.data.eat_exp)))
        {
            if (DevourGrowth.IsFull(equip)) break;
            levels += DevourGrowth.AddExp(equip, (ulong)food.EquipData!.data.eat_exp);
            eaten.Add(food);
        }
        if (levels > 0) AudioManager.Instance.PlaySound(Sounds.LevelUp);
        if (DevourGrowth.IsFull(equip)) Tips.Send(RefusalTexts.EaterIsFull);
        AudioManager.Instance.PlaySound(Sounds.Done);
        ulong refund = ItemPrices.SpentOn(eaten);
        ReduceEquips(eaten.Select(food => food.Guid));
        LocalSave(SaveRequestId.E_EquipCs);
        AddMoney(ECoinType.Gold, refund);
        TellWorkedOn(target, CNetMsgID.E_Equip_DevourUpdate);
        TriggerDaily(AchieveEnum.E_EquipDevour, 1);
        return true;
    }

    /// <summary>Exchanges the trait of a worn piece for another one of the same level.</summary>
    public bool ChangeTunshiAttr(EquippedItem? item)
    {
        if (item?.Item.EquipRecord is not { } equip) return Refuse(RefusalTexts.NoPieceToRinse);
        if (equip.eatLevel == 0) return Refuse(RefusalTexts.NothingWasEaten);
        if (item.HeroId == 0 || Locate(item) != equip)
        {
            Log.Error($"CNetSys:ChangeTunshiAttr {item.HeroId},{item.Item.TableId} error!");
            return false;
        }
        if (AmountOf(Mouthwash) < equip.eatLevel) return Refuse(MissingTexts.Mouthwash);
        if (GameUtil.RandomDevourRow(equip.eatLevel) is not { } trait) return false;
        AudioManager.Instance.PlaySound(Sounds.Done);
        equip.eatID = trait.tab_data.id;
        ReduceItemOne(Mouthwash, equip.eatLevel);
        LocalSave(SaveRequestId.E_EquipCs);
        TellWorkedOn(item, CNetMsgID.E_Equip_DevourUpdate);
        return true;
    }

    /// <summary>Moves the trait of a piece to another, which loses its own. The giver gets a new trait at level 0.</summary>
    public bool InheritEquip(EquippedItem? from, EquippedItem? to)
    {
        if (from == null || to == null || from.Item.Guid == to.Item.Guid) return Refuse(MissingTexts.TransferDeeds);
        if (GetEquipOneCs(from.Item.Guid) is not { } giver || GetEquipOneCs(to.Item.Guid) is not { } heir) return Refuse(MissingTexts.TransferDeeds);
        if (giver.eatLevel == 0) return Refuse(RefusalTexts.NothingToInherit);
        uint deeds = giver.eatLevel;
        if (AmountOf(TransferDeed) < deeds) return Refuse(MissingTexts.TransferDeeds);
        if (!ReduceMoney(ECoinType.Gold, (ulong)(GameUtil.GetControlVal(PriceValues.GoldForTransferDeed) * deeds))) return Refuse(MissingTexts.GoldToInherit);

        heir.eatID = giver.eatID;
        heir.eatLevel = giver.eatLevel;
        heir.eatExp = giver.eatExp;
        giver.eatID = GameUtil.RandomDevourRow(0)?.tab_data.id ?? giver.eatID;
        giver.eatLevel = giver.eatExp = 0;
        AudioManager.Instance.PlaySound(Sounds.Done);
        ReduceItemOne(TransferDeed, deeds);
        LocalSave(SaveRequestId.E_EquipCs);
        TellHero(null);   // either piece may be worn
        NotifyNet.Event.Fire(CNetMsgID.E_Equip_InheritUpdate);
        return true;
    }
}
