/*
 * Lets the player pick a book from the bag for the selected hero to learn, and feed him eggs.
 * BindBooks wires the buttons once while the page is set up; OpenBookPage then fills the list and
 * chooses the first entry. Each choice goes through ShowBook, which sets the book field that the
 * learn button reads later.
 */
namespace Qelmarch.Game;

// The window with the books, and the eggs that give true qi.
public sealed partial class HeroGongSys
{
    /// <summary>Attributes for which the window has room.</summary>
    const int AttrsOfBook = 4;

    /// <summary>The chosen book; null while none is shown.</summary>
    BagItem? book;

    void BindBooks()
    {
        View.GongFaPage.Active = false;
        View.AddListeners(View.PageCloseBtn, Sounds.Close, () => View.Close(View.GongFaPage));
        View.AddListeners(View.GongBookUseBtn, Sounds.Tap, () =>
        {
            // With no book chosen, or when the account refuses, the window stays open and the
            // selection is left as it was.
            if (book is not { } learnt || !Account.LearnGong(HeroId, learnt.TableId)) return;
            mSelectedGongIndex = CNetSys.MostGongs;   // the redraw lowers it to the last one, which is the new one
            RefreshGongGrid();
            View.Close(View.GongFaPage);
        });
    }

    void OpenBookPage()
    {
        if (!BagSys.Instance.HasGongBook())
        {
            MessageTipSys.ShowMessage(HeroTexts.NoGongBooks);
            return;
        }
        // The cell callbacks and Choose look books up by position in this list, so it has to be
        // the same one that is bound below.
        List<BagItem> books = BagSys.Instance.GetGongBooks();
        View.GongBookScrollRect.onCellInit = (cell, index) => ItemCellRenderer.FillItemCell(cell.Get<UIBagItemView>(), books[index]);
        View.GongBookScrollRect.onCellSelected = (cell, _, on) => ItemCellRenderer.SetActiveSafe(cell.Get<UIBagItemView>(), on);
        View.GongBookScrollRect.OnTap(Choose);
        View.GongBookScrollRect.BindDataSource(books);
        Choose(0);
        View.GongBookUseBtn.Words = GameUtil.GetText(HeroTexts.LearnsGong, mSelectedHero!.HeroData.hero_name);
        View.Open(View.GongFaPage);

        void Choose(int index)
        {
            View.GongBookScrollRect.SelectCell(index);
            // An index outside the list gives null, which ShowBook takes as nothing chosen.
            ShowBook(books.ElementAtOrDefault(index));
        }
    }

    void ShowBook(BagItem? item)
    {
        // An item without a record counts as no book: the details are hidden and the learn button
        // does nothing.
        book = item is { HasNoRecord: false } ? item : null;
        View.BookDetail.Active = book != null;
        if (book == null) return;
        ItemCellRenderer.FillItemCell(View.UIBagItem, book);
        View.EquipName_Text.Text = GameUtil.GetItemNameText(book);
        View.EquipType_Text.Text = GameUtil.GetText(ItemTexts.TypeIs, GameUtil.GetTextPlus500((uint)book.SubType));
        View.EquipQuality_Text.Text = ItemDetails.QualityOf(book);
        View.DescContentText.Text = book.Description;
        TabGongData? row = TableResMgr.GetRecordById<TabGongData>(book.TableId);
        View.EquipLevel_Text.Text = GameUtil.ColorText(row?.type_str ?? "", ETextColor.Normal_Yellow);
        PairView.Show(View.BookAttrs, row == null ? [] : [.. row.gong_attr.Take(AttrsOfBook).Select(attr => (GameUtil.GetAttrName(attr.type), Range(attr)))]);

        // From level 1 to the level equal to the number of lvup_need entries. With value 20,
        // enhance 5 and ten entries the ends are 20 and 20 + 5 × 9 = 65. It runs only when the row
        // was found.
        string Range(ResEquipAttr attr) => GameUtil.GetText(HeroTexts.GongGain, ValueAt(attr, 1), ValueAt(attr, (uint)row!.lvup_need.Count));
    }

    void EatEggs()
    {
        // Zero ends it here, without asking for an amount.
        uint most = Account.CountEggsOrTell(HeroId);
        if (most > 0) BatchUseSys.AskToUse(new(CNetSys.XiuLianEgg, 1), most, count => Account.UseXiuLianEgg(HeroId, count));
    }
}
