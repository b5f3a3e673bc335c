namespace Qelmarch.Game;

// The eight places round the picture: what is worn there, and what in the bag would fit.
public sealed partial class MainPlayerSys
{
    SceneObject? shine;

    void ShowOutfit()
    {
        if (m_nowHeroData?.Record is not { } hero) return;
        List<BagItem> worn = [.. Account.Getarmlist(hero.id).Select(piece => new BagItem(piece))];
        for (int i = 0; i < View.EquipList.Children.Count; i++)
        {
            var slot = (ItemSlot)i;
            EquipCellView cell = View.EquipList.Children[i].Get<EquipCellView>()!;
            BagItem? item = slot == ItemSlot.E_Wrist ? GongOf(hero.id) : worn.Find(piece => piece.Slot == (int)slot);
            bool fits = slot == ItemSlot.E_Wrist ? BagSys.Instance.HasGongBook() : BagSys.Instance.GetEquipWithSlot(slot, hero.level).Count > 0;
            EquipCellPresenter.FillEquipCell(cell, item, item != null ? EquipCellState.HasEquip : fits ? EquipCellState.CanUse : EquipCellState.None);
            UIEventListener.Get(cell.Object).onClick = _ => Change(slot, item, fits);
            if (slot == ItemSlot.E_Trump) Shine(item?.TableId ?? 0);
        }
        View.DishDot.Active = hero.is_battle && HasDishFor(hero);
        View.OutfitBtn.Object.Active = hero.index > 0;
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
        RapidWearSys.Open(m_nowHeroData!, [.. item == null ? [] : (BagItem[])[item], .. ChoicesFor(m_nowHeroData!.Record!, slot)]);
    }

    /// <summary>What he could wear there, as the list shows it.</summary>
    internal static IEnumerable<BagItem> ChoicesFor(HeroOneCS hero, ItemSlot slot) =>
        BagSys.Instance.GetEquipWithSlot(slot, hero.level).OrderByDescending(RankOf);

    /// <summary>What asks for the most comes first.</summary>
    internal static (uint, int, uint) RankOf(BagItem piece) => (piece.EquipData?.data.need_level ?? 0, piece.Quality, piece.EnhanceLevel);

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
