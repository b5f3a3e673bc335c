namespace Qelmarch.Game;

// Adding items, heroes, chips and money to the account.
public sealed partial class CNetSys
{
    /// <summary>New places in the bag, or heroes, that one gain can bring. Wrong numbers would otherwise block the game.</summary>
    const uint MaxNewEntries = 1000;
    /// <summary>Above this number of new places, the guids in use are collected once instead of searched each time.</summary>
    const uint MaxGuidSearches = 20;

    /// <summary>First of the pieces of equipment that rewards can give sealed.</summary>
    [Ref(typeof(ResItemInfo), Last = LastSealed - FirstSealed)] const uint FirstSealed = 40056;
    const uint LastSealed = 40065;

    /// <summary>True for rewards that stand for a sealed piece of equipment, whose own id is a tenth.</summary>
    static bool IsSealedReward(uint itemId) => itemId % 10 == 0 && itemId / 10 is >= FirstSealed and <= LastSealed;

    /// <summary>Adds an item, a hero, chips or money.</summary>
    /// <param name="source">Text that replaces the usual tip.</param>
    /// <param name="announce">True to fire a notice for each new place in the bag, with its record.</param>
    public void AddItemOne(uint itemId, uint count, string source = "", bool announce = false)
    {
        bool isChips = AddItemCore(itemId, count, source, announce);
        LocalSave(SaveRequestId.E_ItemCs);
        NotifyNet.Event.Firedelay(isChips ? CNetMsgID.E_Bag_UpdateChip : CNetMsgID.E_Bag_UpdateItem);
    }

    /// <summary>Adds an item and writes it into the log of items.</summary>
    public void Give(uint itemId, uint count, uint logId)
    {
        AddItemOne(itemId, count);
        RecordItemsAction(logId, itemId, count);
    }

    public void AddItems(IEnumerable<KeyPairVal> items, bool notify = true) =>
        AddItems(items.Select(item => new RewardEntry(item.id, item.itemNum)), notify);

    public void AddItems(IEnumerable<RewardEntry> items, bool notify = true)
    {
        bool hasChips = false, isEmpty = true;
        foreach (RewardEntry item in items)
        {
            isEmpty = false;
            if (item.count <= 0) continue;
            if (CurrencyOf(item.id) is { } type and not ECoinType.Order) AddMoney(type, (ulong)item.count);
            else hasChips |= AddItemCore(item.id, uint.CreateSaturating(item.count));
        }
        if (isEmpty) return;
        LocalSave(SaveRequestId.E_ItemCs);
        if (notify) TellBag(hasChips);
    }

    /// <summary>Adds an item without saving the bag or telling its pages. True when hero chips were added.</summary>
    bool AddItemCore(uint itemId, uint count, string source = "", bool announce = false, List<SealValue>? seals = null)
    {
        bool isSealed = IsSealedReward(itemId);
        if (isSealed) itemId /= 10;
        if (count == 0 || GetItemData(itemId) is not { } item) return false;
        switch (item)
        {
            case { type: ItemType.E_Welfare }:
                AddCurrency(itemId, count);
                if (CurrencyOf(itemId) is null or ECoinType.Order) TellGain(item, count);   // AddMoney shows gold and diamonds itself
                return false;
            case { type: ItemType.E_Hero }:
                AddHeros(itemId, Math.Min(count, MaxNewEntries));
                return false;
            case { sub_type: ItemType.E_HeroChip }:
                if (source.Length > 0) Tips.Send(source);
                else TellGain(item, count);
                AddChips(itemId, count);
                return true;
        }

        count = (uint)Math.Min(count, (ulong)StackSize(item) * MaxNewEntries);
        if (source.Length == 0) TellGain(item, count);
        if (item.type == ItemType.E_Equip)
        {
            for (uint i = 0; i < count; i++) TellItem(new BagItem(itemId, 1), isNew: true);
        }
        else
        {
            TellItem(new BagItem(itemId, count), isNew: true);
            count = FillStacks(item, count);
        }
        AddEntries(item, count, announce, isSealed, seals);
        return false;
    }

    /// <summary>Adds what the bag never holds: money, secret orders and keys of the endless tower.</summary>
    void AddCurrency(uint itemId, uint count)
    {
        if (CurrencyOf(itemId) is { } type) AddMoney(type, count);
        else if (itemId == AppHelper.MiLingID) AddKillMoney(count);
        else if (itemId == AppHelper.SecretkeyID) AddEndlessKey(count);
    }

    /// <summary>Adds hero chips, which share one stack without a limit.</summary>
    void AddChips(uint itemId, uint count)
    {
        if (bagCS.array.Find(entry => entry.itemId == itemId) is { } stack) stack.num = stack.num.Plus(count);
        else bagCS.array.Add(new() { guid = NewGuid(), itemId = itemId, num = count });
    }

    /// <summary>Fills the stacks that the bag has. Returns how many items are left.</summary>
    uint FillStacks(ResItemData item, uint count)
    {
        foreach (ItemOneCs stack in bagCS.array)
        {
            if (count == 0) break;
            if (stack.itemId != item.data.id || stack.num >= StackSize(item)) continue;
            uint fits = Math.Min(StackSize(item) - stack.num, count);
            stack.num += fits;
            count -= fits;
        }
        return count;
    }

    /// <summary>Adds new places to the bag, each with a full stack but the last.</summary>
    void AddEntries(ResItemData item, uint count, bool announce, bool isSealed, List<SealValue>? seals)
    {
        HashSet<int>? taken = count / StackSize(item) > MaxGuidSearches
            ? [.. OwnedPieces().Select(static piece => piece.guid), .. equipCS.array.Select(static piece => piece.guid)] : null;
        while (count > 0)
        {
            var entry = new ItemOneCs { guid = NewGuid(taken), itemId = item.data.id, num = Math.Min(StackSize(item), count) };
            if (item.type == ItemType.E_Equip) AddEquipOne(item, entry.guid, isSealed, seals);
            bagCS.array.Add(entry);
            count -= entry.num;
            if (!announce) continue;
            NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
            Notify.Event.Fire(GameMsgID.E_RongzhuSuccess, new GameNotify { objContent = entry });
        }
    }

    /// <summary>Adds the second record of a piece, with its qualities, trait or attributes. Simple pieces have none.</summary>
    /// <param name="seals">Attributes of a jade, or entries of a seal that is open already; null for random ones.</param>
    void AddEquipOne(ResItemData item, int guid, bool isSealed, List<SealValue>? seals)
    {
        if (item.sub_type == ItemType.E_Duskfang) return;
        if (item.sub_type != ItemType.E_Jade && item.quality < (int)ItemQuality.E_Purple) return;
        var equip = new EquipOneCs { guid = guid, itemId = item.data.id };
        List<SealValue> given = [.. seals?.Select(seal => new SealValue { sealId = seal.sealId, sealValue = seal.sealValue }) ?? []];
        if (item.sub_type == ItemType.E_Jade)
        {
            equip.jade_attr_list = given.Count > 0 ? given : AppHelper.GetJadeAttrList(0);
            equip.gem_ids = [.. new uint[AppHelper.GetJadeHolenum(item.quality)]];
        }
        else
        {
            equip.hasSeal = isSealed || given.Count > 0 ? 1u : 0;
            equip.lastSealTime = isSealed && given.Count == 0 ? Openings : 0;
            equip.sealList = given;
            equip.qualityList = GameUtil.RandomEquipQualities();
            equip.quality = (uint)equip.qualityList.Count;
            if (item.quality >= (int)ItemQuality.E_Orange) equip.eatID = GameUtil.RandomDevourRow(0)?.tab_data.id ?? 0;
        }
        equipCS.array.Add(equip);
        LocalSave(SaveRequestId.E_EquipCs);
    }

    /// <summary>A guid that no item and no second record has.</summary>
    /// <param name="taken">All guids in use; null searches them.</param>
    int NewGuid(HashSet<int>? taken = null)
    {
        int guid;
        do guid = Chance.Whole(int.MinValue, int.MaxValue);
        while (guid == 0 || (taken != null ? !taken.Add(guid) : CheckExistGuid(guid)));
        return guid;
    }

    static uint StackSize(ResItemData item) => Math.Max(item.data.stack_num, 1);

    /// <summary>Lets the pages show an item that comes into the bag.</summary>
    /// <param name="isNew">False for an item that the player had before, such as a piece that is taken off.</param>
    static void TellItem(BagItem item, bool isNew) => Notify.Event.Fire(GameMsgID.E_ItemCame, new NotifyItem(item, isNew));

    static void TellGain(ResItemData item, uint count) => Tips.SendGain(item.item_name, count, (ETextColor)item.quality);

    /// <summary>Shows the experience of a sweep before it is given, unless all who get it are at the top level.</summary>
    /// <param name="forMain">True when only the main hero gets it.</param>
    static void TellExperience(uint exp, bool forMain)
    {
        if (exp > 0 && Winnings.CanGiveExp(forMain)) Tips.SendGain(GameUtil.GetAttrName(HeroAttrEnum.E_Exp), exp);
    }
}
