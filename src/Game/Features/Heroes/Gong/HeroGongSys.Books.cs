namespace Qelmarch.Game;

// Where a hero learns from, and the eggs that bring true qi.
public sealed partial class HeroGongSys
{
    BagItem? book;

    void BindBooks()
    {
        View.GongFaPage.Active = false;
        View.AddListeners(View.PageCloseBtn, Sounds.Close, () => View.Close(View.GongFaPage));
        View.AddListeners(View.GongBookUseBtn, Sounds.Tap, () =>
        {
            if (book is not { } learnt || !Account.LearnGong(HeroId, learnt.TableId)) return;
            mSelectedGongIndex = CNetSys.MostGongs;   // the one that has just come
            RefreshGongGrid();
            View.Close(View.GongFaPage);
            if (Account.GetHeroUseGong(HeroId) is { } used && SelectedGong is { isUse: false } come) OfferInstead(used, come);
        });
    }

    /// <summary>He uses one at a time, and what one gives up belongs to the question.</summary>
    void OfferInstead(HeroGongCS used, HeroGongCS learnt)
    {
        ConfirmWinSys.Ask($"学会了。一次只能用一门。\n\n{Told("正在用", used)}\n\n{Told("换成", learnt)}", PutInUse, "用哪一门", no: "不换", yes: "换上");

        static string Told(string how, HeroGongCS art) => $"{how}{GameUtil.GetItemName(art.book_id)}";
    }

    /// <param name="wanted">The one that lies open; 0 for what would serve him best.</param>
    void OpenBookPage(uint wanted = 0)
    {
        if (!BagSys.Instance.HasGongBook())
        {
            MessageTipSys.ShowMessage("手里没有功法书。接着办事会得到，线装也能拿残页拼。");
            return;
        }
        // What would serve him best lies on top.
        List<BagItem> books = [.. BagSys.Instance.GetGongBooks().OrderBy(static book => book.HasNoRecord)
            .ThenBy(book => IsForOthers(HeroId, book.TableId)).ThenByDescending(static book => book.Quality)];
        View.GongBookScrollRect.onCellInit = (cell, index) => ItemCellRenderer.FillItemCell(cell.Get<UIBagItemView>(), books[index]);
        View.GongBookScrollRect.onCellSelected = (cell, _, on) => ItemCellRenderer.SetActiveSafe(cell.Get<UIBagItemView>(), on);
        View.GongBookScrollRect.OnTap(Choose);
        View.GongBookScrollRect.BindDataSource(books);
        Choose(wanted == 0 ? 0 : Math.Max(0, books.FindIndex(book => book.TableId == wanted)));   // empty places have the number 0, too
        View.GongBookUseBtn.Words = $"{mSelectedHero!.HeroData.hero_name}来学";
        View.Open(View.GongFaPage);

        void Choose(int index)
        {
            View.GongBookScrollRect.SelectCell(index);
            ShowBook(books.ElementAtOrDefault(index));
        }
    }

    /// <summary>It teaches the force that he doesn't fight by.</summary>
    public static bool IsForOthers(uint hero, uint book) => TableResMgr.GetRecordById<TabGongData>(book)?.data.type
        == (MainPlayerSys.GetHeroFeature(hero) == FeatureEnum.E_Magic ? GongTypeEnum.E_AtkGong : GongTypeEnum.E_MatkGong);

    void ShowBook(BagItem? item)
    {
        book = item is { HasNoRecord: false } ? item : null;
        View.BookDetail.Active = book != null;
        if (book == null) return;
        ItemCellRenderer.FillItemCell(View.UIBagItem, book);
        View.EquipName_Text.Text = GameUtil.GetItemNameText(book);
        View.EquipType_Text.Text = GameUtil.GetText(ItemTexts.TypeIs, GameUtil.GetTextPlus500((uint)book.SubType));
        View.EquipQuality_Text.Text = ItemDetails.QualityOf(book);
        View.DescContentText.Text = ItemSections.EffectOf(book) is { Length: > 0 } effect
            ? $"{GameUtil.ColorText(effect, ETextColor.Normal_Yellow)}\n{book.Description}" : book.Description;
        TabGongData? row = TableResMgr.GetRecordById<TabGongData>(book.TableId);
        bool isOdd = IsForOthers(HeroId, book.TableId);
        string odd = isOdd ? $"，不是{HeroAttrSheet.FindHero(HeroId).pronoun}的路数" : "";
        View.EquipLevel_Text.Text = GameUtil.ColorText(row?.type_str + odd, isOdd ? ETextColor.Normal_Red : ETextColor.Normal_Yellow);
        PairView.Show(View.BookAttrs, row == null ? [] : [.. row.gong_attr.Take(4).Select(attr => (
            GameUtil.GetAttrName(attr.type), $"+{Gives(attr, 1)}，练满+{Gives(attr, (uint)row.lvup_need.Count)}"))]);
    }

    void EatEggs()
    {
        uint most = Account.CountEggsOrTell(HeroId);
        if (most > 0) BatchUseSys.AskToUse(new(CNetSys.XiuLianEgg, 1), most, count => Account.UseXiuLianEgg(HeroId, count));
    }
}
