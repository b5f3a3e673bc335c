namespace Qelmarch.Game;

// The eight places for equipment round the hero's picture.
public sealed partial class MainPlayerSys
{
    /// <summary>Effect of the Duskfang that the shown hero wears; null without one.</summary>
    SceneObject? duskfangEffect;

    void ShowOutfit()
    {
        if (m_nowHeroData?.Record is not { } hero) return;
        List<BagItem> worn = [.. Account.Getarmlist(hero.id).Select(piece => new BagItem(piece))];
        for (int i = 0; i < View.EquipList.Children.Count; i++)
        {
            var slot = (ItemSlot)i;
            EquipCellView cell = View.EquipList.Children[i].Get<EquipCellView>()!;
            BagItem? item = slot == ItemSlot.E_Wrist ? GongBookOf(hero.id) : worn.Find(piece => piece.Slot == (int)slot);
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

    /// <summary>Book of the martial art that the hero uses, which is shown in the place of the wrist; null when the hero uses none.</summary>
    static BagItem? GongBookOf(uint heroId)
    {
        uint book = Account.GetHeroUseGong(heroId)?.book_id ?? 0;
        return book == 0 ? null : new BagItem(book, 1);
    }

    /// <summary>Lets the player choose a piece for the place, or opens the page of martial arts from the place of the wrist.</summary>
    /// <param name="worn">Piece that the hero wears there; null for an empty place.</param>
    void Change(ItemSlot slot, BagItem? worn)
    {
        if (slot == ItemSlot.E_Wrist)
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            HeroGongSys.OpenGongPage(m_nowHeroData!.HeroId);
            return;
        }
        List<BagItem> pieces = [.. ChoicesFor(m_nowHeroData!.Record!, slot)];
        if (worn != null) pieces.Insert(0, worn);
        if (pieces.Count == 0)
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

    /// <summary>Pieces of the bag that the hero can wear in the place, the highest rank first.</summary>
    internal static IEnumerable<BagItem> ChoicesFor(HeroOneCS hero, ItemSlot slot) =>
        BagSys.Instance.GetEquipWithSlot(slot, hero.level).OrderByDescending(RankOf);

    /// <summary>Pieces are ranked by the level that they need, then by quality, then by enhancement.</summary>
    internal static (uint NeededLevel, int Quality, uint Enhancement) RankOf(BagItem piece) =>
        (piece.EquipData?.data.need_level ?? 0, piece.Quality, piece.EnhanceLevel);

    /// <summary>Shows the effect of a Duskfang; 0 hides it.</summary>
    void ShowDuskfang(uint fang)
    {
        duskfangEffect?.Destroy();
        duskfangEffect = UICommonSys.Show(GetDuskfangEffectId(fang), View.Duskfang);
    }

    /// <summary>First of the Duskfangs; the others follow it in the table.</summary>
    [Ref(typeof(ResItemInfo), Last = 4)] const uint FirstDuskfang = 300001;
    /// <summary>Effects of the Duskfangs, in their order.</summary>
    [Ref(typeof(ResGameResInfo))] static readonly uint[] DuskfangEffects = [11000016, 11000014, 11000015, 11000018, 11000017];

    /// <summary>Picture with the name of a Duskfang; empty for other items.</summary>
    public static string GetDuskfangAtlas(uint itemId) => IsDuskfang(itemId) ? $"uis/uiatlas4/dao{itemId - FirstDuskfang + 1}" : "";

    public static uint GetDuskfangEffectId(uint itemId) => IsDuskfang(itemId) ? DuskfangEffects[itemId - FirstDuskfang] : 0;

    static bool IsDuskfang(uint itemId) => itemId >= FirstDuskfang && itemId - FirstDuskfang < DuskfangEffects.Length;
}
