namespace Qelmarch.Game;

// The eight places for equipment round the hero's picture.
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
            EquipCellPresenter.FillEquipCell(cell, item, StateOf(hero, slot, item));
            View.AddListeners(cell.Get<Button>()!, () => Change(slot, item), onlyOne: true);
            if (slot == ItemSlot.E_Trump) ShowDuskfang(item?.TableId ?? 0);
        }
        View.DressBtn_Button.SetReady(Enum.GetValues<ItemSlot>().Any(slot => Wardrobe.FindBetter(hero, slot) != null));
        View.DishDot.Active = hero.is_battle && HasDishFor(hero);
    }

    static EquipCellState StateOf(HeroOneCS hero, ItemSlot slot, BagItem? item)
    {
        if (item != null) return EquipCellState.HasEquip;
        bool canUse = slot == ItemSlot.E_Wrist ? BagSys.Instance.HasGongBook() : Wardrobe.HasPieceFor(hero, slot);
        return canUse ? EquipCellState.CanUse : EquipCellState.None;
    }

    /// <summary>The book of the martial art that the hero uses, which is shown in the place of the wrist.</summary>
    static BagItem? GongOf(uint heroId) => Account.GetHeroUseGong(heroId) is { book_id: not 0 and var book } ? new BagItem(book, 1) : null;

    void Change(ItemSlot slot, BagItem? worn)
    {
        if (slot == ItemSlot.E_Wrist)
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            HeroGongSys.OpenGongPage(m_nowHeroData!.HeroId);
            return;
        }
        BagItem[] pieces = [.. worn == null ? [] : (BagItem[])[worn], .. ChoicesFor(m_nowHeroData!.Record!, slot)];
        if (pieces.Length == 0)
        {
            AudioManager.Instance.PlaySound(Sounds.Refused);
            MessageTipSys.ShowMessage(slot switch
            {
                ItemSlot.E_Trump => HeroTexts.NoDuskfang,
                ItemSlot.E_Fashion => HeroTexts.NoJade,
                _ => HeroTexts.NothingToWear,
            });
            return;
        }
        AudioManager.Instance.PlaySound(Sounds.Tap);
        RapidWearSys.Open(m_nowHeroData!, pieces);
    }

    /// <summary>Pieces of the bag that the hero can wear there, in the order of the list.</summary>
    internal static IEnumerable<BagItem> ChoicesFor(HeroOneCS hero, ItemSlot slot) =>
        BagSys.Instance.GetEquipWithSlot(slot, hero.level).OrderByDescending(RankOf);

    /// <summary>The list begins with the highest rank: needed level, then quality, then enhancement.</summary>
    internal static (uint NeededLevel, int Quality, uint Enhancement) RankOf(BagItem piece) =>
        (piece.EquipData?.data.need_level ?? 0, piece.Quality, piece.EnhanceLevel);

    /// <summary>Shows the effect of a Duskfang; 0 hides it.</summary>
    void ShowDuskfang(uint fang)
    {
        shine?.Destroy();
        shine = UICommonSys.Show(GetDuskfangEffectId(fang), View.Duskfang);
    }

    /// <summary>Picture with the name of a Duskfang; empty for other items.</summary>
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
