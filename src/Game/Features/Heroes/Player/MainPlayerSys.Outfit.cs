namespace Qelmarch.Game;

// The eight places round the picture: what is worn there, and what in the bag would fit.
public sealed partial class MainPlayerSys
{
    SceneObject? shine;

    void ShowOutfit()
    {
        if (m_nowHeroData?.Record is not { } hero) return;
        bool isBest = true;
        List<BagItem> worn = [.. Account.Getarmlist(hero.id).Select(piece => new BagItem(piece))];
        for (int i = 0; i < View.EquipList.Children.Count; i++)
        {
            var slot = (ItemSlot)i;
            EquipCellView cell = View.EquipList.Children[i].Get<EquipCellView>()!;
            BagItem? item = slot == ItemSlot.E_Wrist ? GongOf(hero.id) : worn.Find(piece => piece.Slot == (int)slot);
            bool fits = slot == ItemSlot.E_Wrist ? BagSys.Instance.HasGongBook() : BagSys.Instance.GetEquipWithSlot(slot, hero.level).Count > 0;
            EquipCellPresenter.FillEquipCell(cell, item, item != null ? EquipCellState.HasEquip : fits ? EquipCellState.CanUse : EquipCellState.None);
            bool better = Wardrobe.BetterFor(m_nowHeroData, slot) != null;
            isBest &= !better;
            if (cell.UIBagItem.Red != null) cell.UIBagItem.Red.Active = item != null && better;
            UIEventListener.Get(cell.Object).onClick = _ => Change(slot, item, fits);
            if (slot == ItemSlot.E_Trump) Shine(item?.TableId ?? 0);
        }
        View.OutfitBtn.Object.Active = hero.index > 0;
        View.DressBtn_Button.SetReady(!isBest);
        ulong price = RoundPrice(hero);
        View.HammerBtn.Object.Active = Hammered(hero).Any();
        View.HammerBtn.SetReady(price > 0);
        View.MoneyIconImg.Object.Active = price > 0;
        View.Hammer_Text.Text = price > 0 ? Wallet.Price(ECoinType.Gold, price) : "到顶了";
    }

    static IEnumerable<ItemOneCs> Hammered(HeroOneCS hero) =>
        CNetSys.Getarmlist(hero).Where(static piece => CNetSys.GetItemData(piece.itemId)?.sub_type is not (ItemType.E_Duskfang or ItemType.E_Jade));

    static uint MostOf(ItemOneCs piece) => (uint)(CNetSys.GetEquiAttrData(piece.itemId)?.data.enhance_level_max ?? 0);
    static ulong PriceOf(ItemOneCs piece, uint level) => CNetSys.EnhancePrice(CNetSys.GetEquiAttrData(piece.itemId)!.data, level);

    /// <summary>New pieces catch up with the best that he wears; when all are even, they rise together.</summary>
    static uint RoundGoal(HeroOneCS hero)
    {
        uint best = Hammered(hero).Select(static piece => piece.enhance_lv).DefaultIfEmpty().Max();
        return Hammered(hero).Any(piece => piece.enhance_lv < Math.Min(best, MostOf(piece))) ? best : best + 1;
    }

    /// <summary>What a round costs when every blow sits; 0 when nothing is left to do.</summary>
    static ulong RoundPrice(HeroOneCS hero)
    {
        ulong price = 0;
        uint goal = RoundGoal(hero);
        foreach (ItemOneCs piece in Hammered(hero))
            for (uint level = piece.enhance_lv; level < Math.Min(goal, MostOf(piece)); level++) price += PriceOf(piece, level);
        return price;
    }

    /// <summary>Hammers at everything he wears, the weakest first, for no more than the button says. What went wrong is left for the next round.</summary>
    static void HammerRound(HeroOneCS hero)
    {
        (ulong left, uint goal, int blows) = (Math.Min(RoundPrice(hero), Account.accountCS.coin), RoundGoal(hero), 0);
        HeroAttrSheet before = HeroAttrSheet.Compute(hero);
        MessageTipSys.Quietly(() =>
        {
            while (Next() is { } piece && PriceOf(piece, piece.enhance_lv) is var price && price <= left && Account.EnhanceEquip(piece.guid, hero.id))
            {
                left -= price;
                blows++;
            }
        });
        if (blows == 0)
        {
            if (Next() is { } dear) Account.EnhanceEquip(dear.guid, hero.id);   // says what is missing
            else MessageTipSys.ShowMessage("这一身敲到顶了，换件更好的再敲。");
            return;
        }
        HeroAttrSheet after = HeroAttrSheet.Compute(hero);
        string gains = string.Join("　", GameUtil.GetAttrList().Where(attr => attr <= HeroAttrEnum.E_Control && after[attr] > before[attr])
            .Select(attr => $"{GameUtil.GetAttrName(attr)}+{after[attr] - before[attr]}").Take(4));
        if (gains == "") MessageTipSys.ShowMessage(News.EnhancingFailed);
        else MessageTipSys.ShowMessage(Next() == null || RoundPrice(hero) > Account.accountCS.coin ? gains : $"{gains}\n有几下敲偏了，再补一补。");

        ItemOneCs? Next() => Hammered(hero).Where(piece => piece.enhance_lv < Math.Min(goal, MostOf(piece))).MinBy(static piece => piece.enhance_lv);
    }

    /// <summary>Martial arts have the place of the wrist.</summary>
    static BagItem? GongOf(uint heroId) => Account.GetHeroUseGong(heroId) is { book_id: not 0 and var book } ? new BagItem(book, 1) : null;

    void Change(ItemSlot slot, BagItem? item, bool fits)
    {
        if (item == null && !fits && slot != ItemSlot.E_Wrist)
        {
            AudioManager.Instance.PlaySound(Sounds.Refused);
            return;
        }
        AudioManager.Instance.PlaySound(Sounds.Tap);
        if (slot == ItemSlot.E_Wrist)
        {
            HeroGongSys.OpenGongPage(m_nowHeroData!.HeroId);
            return;
        }
        IEnumerable<BagItem> others = BagSys.Instance.GetEquipWithSlot(slot, m_nowHeroData!.Record!.level)
            .OrderByDescending(static other => (other.EquipData?.data.need_level, other.Quality, other.EnhanceLevel));
        RapidWearSys.Open(m_nowHeroData, [.. item == null ? [] : (BagItem[])[item], .. others], Wardrobe.BetterFor(m_nowHeroData, slot));
    }

    /// <summary>Every Duskfang does so in a way of its own.</summary>
    void Shine(uint fang)
    {
        shine?.Destroy();
        shine = UICommonSys.Show(GetDuskfangEffectId(fang), View.Duskfang);
    }

    /// <summary>The banner with its name.</summary>
    public static string GetDuskfangAtlas(uint itemId) => itemId is >= 300001 and <= 300005 ? $"uis/uiatlas4/dao{itemId - 300000}" : "";

    public static uint GetDuskfangEffectId(uint itemId) => itemId switch
    {
        300001 => 11000016,
        300002 => 11000014,
        300003 => 11000015,
        300004 => 11000018,
        300005 => 11000017,
        _ => 0,
    };
}
