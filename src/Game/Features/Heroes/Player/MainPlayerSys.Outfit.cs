namespace Qelmarch.Game;

// The eight places round the picture: what is worn there, and what in the bag would fit.
public sealed partial class MainPlayerSys
{
    SceneObject? shine;

    void ShowOutfit()
    {
        if (m_nowHeroData?.Record is not { } hero) return;
        List<BagItem> best = Wardrobe.BestFor(hero);
        List<BagItem> worn = [.. Account.Getarmlist(hero.id).Select(piece => new BagItem(piece))];
        for (int i = 0; i < View.EquipList.Children.Count; i++)
        {
            var slot = (ItemSlot)i;
            EquipCellView cell = View.EquipList.Children[i].Get<EquipCellView>()!;
            BagItem? item = slot == ItemSlot.E_Wrist ? GongOf(hero.id) : worn.Find(piece => piece.Slot == (int)slot);
            bool fits = slot == ItemSlot.E_Wrist ? BagSys.Instance.HasGongBook() : BagSys.Instance.GetEquipWithSlot(slot, hero.level, hero.id).Count > 0;
            EquipCellPresenter.FillEquipCell(cell, item, item != null ? EquipCellState.HasEquip : fits ? EquipCellState.CanUse : EquipCellState.None);
            BagItem? better = best.Find(piece => piece.Slot == i);
            // A tap there shows the bag; what others lend him comes with the button.
            if (cell.UIBagItem.Red != null)
                cell.UIBagItem.Red.Active = item != null && (slot == ItemSlot.E_Wrist ? hero.is_battle && Account.CanPractise(hero)
                    : better != null && Account.FindEquipByGuid(better.Guid, 0) != null);
            UIEventListener.Get(cell.Object).onClick = _ => Change(slot, item, fits);
            if (slot == ItemSlot.E_Trump) Shine(item?.TableId ?? 0);
        }
        View.DishDot.Active = hero.is_battle && HasDishFor(hero);
        View.OutfitBtn.Object.Active = hero.index > 0;
        View.DressBtn_Button.SetReady(best.Count > 0);
        Hammer.Round round = Hammer.Next([hero]);
        View.HammerBtn.Object.Active = Hammer.Fits([hero]);
        View.HammerBtn.SetReady(round.IsReady);
        View.MoneyIconImg.Object.Active = round.Price > 0;
        View.HammerWords_Text.Text = round.Deed;
        View.Hammer_Text.Text = round.Price > 0 ? Wallet.Price(ECoinType.Gold, round.Price) : round.Pieces.Count > 0 ? "不收钱" : "到顶了";
        ShowTeamButton();
    }

    /// <summary>The most useful thing of all, whoever is looked at.</summary>
    void ShowTeamButton()
    {
        Boost? next = m_herosData.Count > 1 ? Boost.Next : null;   // alone, he has his own buttons
        View.Team_Button.Object.Active = next != null;
        if (next == null) return;
        (View.TeamWords_Text.Text, View.TeamGood_Text.Text) = (next.Deed, next.Good);
        View.TeamCoin_Image.Object.Active = next.Price > 0;
        View.TeamPrice_Text.Text = next.Price > 0 ? Wallet.Price(ECoinType.Gold, next.Price) : "";
        View.AddListeners(View.Team_Button, Sounds.Tap, () =>
        {
            GrownSys.Instance.LeadsBack = true;
            next.Do();
        });
    }

    /// <summary>Martial arts have the place of the wrist.</summary>
    static BagItem? GongOf(uint heroId) => Account.GetHeroUseGong(heroId) is { book_id: not 0 and var book } ? new BagItem(book, 1) : null;

    void Change(ItemSlot slot, BagItem? item, bool fits)
    {
        if (item == null && !fits && slot != ItemSlot.E_Wrist)
        {
            AudioManager.Instance.PlaySound(Sounds.Refused);
            MessageTipSys.ShowMessage(slot switch
            {
                ItemSlot.E_Trump => "暮牙是会说话的刀，一把只跟一个人。行囊里还没有。",
                ItemSlot.E_Fashion => "这儿佩玉。行囊里还没有。",
                _ => "行囊里没有能穿在这儿的。",
            });
            return;
        }
        AudioManager.Instance.PlaySound(Sounds.Tap);
        if (slot == ItemSlot.E_Wrist)
        {
            HeroGongSys.OpenGongPage(m_nowHeroData!.HeroId);
            return;
        }
        IEnumerable<BagItem> others = BagSys.Instance.GetEquipWithSlot(slot, m_nowHeroData!.Record!.level, m_nowHeroData.HeroId)
            .OrderByDescending(static other => (other.EquipData?.data.need_level, other.Quality, other.EnhanceLevel, other.EquipRecord?.quality));
        BagItem? best = Wardrobe.BetterFor(m_nowHeroData, slot);
        // Of a dozen that nobody has touched, one is enough.
        IEnumerable<BagItem> different = (best == null ? others : others.Prepend(best))
            .DistinctBy(static other => (other.TableId, other.EnhanceLevel > 0 || other.IsLocked ? other.Guid : 0));
        RapidWearSys.Open(m_nowHeroData, [.. item == null ? [] : (BagItem[])[item], .. different.DistinctBy(static other => other.Guid)], best);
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
