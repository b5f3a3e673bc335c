/*
 * Runs the page where a hero's martial arts are learnt, raised, put in use or given up.
 * OpenGongPage stores the hero and then opens the page; AddFunction resets the selection, wires
 * the controls and draws for the first time. The shared state is the hero and two indexes, for the
 * art and its point; the art itself is fetched from the account whenever it is needed. Taps change
 * the selection or call the account, and RefreshGongGrid redraws everything, also on bag and hero
 * updates.
 */
namespace Qelmarch.Game;

/// <summary>The martial arts of a hero, at most three: learnt from books, raised with true qi and luck.</summary>
public sealed partial class HeroGongSys() : PageSys<HeroGongSys, UIHeroGongView>("uiherogong/uiherogong")
{
    /// <summary>Picture in place of the chart when the hero knows no martial art.</summary>
    const string NoChart = "chart/open-book/C9A878";

    /// <summary>
    /// Null until a hero is passed to OpenGongPage or AddFunction falls back on the first one.
    /// </summary>
    HeroEntry? mSelectedHero;
    /// <summary>
    /// Positions, not ids, so they can outlive what they point at; RefreshGongGrid and ShowPoints
    /// bring them back into range.
    /// </summary>
    int mSelectedGongIndex, mSelectedAcupointIndex;
    MaterialPicker picker = null!;

    /// <summary>
    /// Needs a selected hero and throws without one, so it is for use after AddFunction has chosen.
    /// </summary>
    uint HeroId => mSelectedHero!.HeroId;
    /// <summary>
    /// Null when the hero has no art at that position. It is looked up anew on each read, so clamp
    /// the index first.
    /// </summary>
    HeroGongCS? SelectedGong => Account.GetHeroGongOneByIndex(HeroId, mSelectedGongIndex);

    /// <summary>Does nothing for a hero who hasn't joined.</summary>
    public static void OpenGongPage(uint heroId)
    {
        if (MainPlayerSys.Instance.GetHeroEntry(heroId) is not { } hero) return;
        // Has to be set before the page opens, because AddFunction keeps a hero who has a record
        // and otherwise takes the first in the list.
        Instance.mSelectedHero = hero;
        CGameRoot.OverlapState(SystemEnum.Gong);
    }

    protected override void AddFunction()
    {
        if (mSelectedHero?.Record == null) mSelectedHero = MainPlayerSys.Instance.m_herosData[0];
        (mSelectedGongIndex, mSelectedAcupointIndex) = (0, 0);
        // The lambdas read the selected hero and art when they are called, so one picker serves
        // whatever is selected later. With no art selected a page is valued as for level 1.
        picker = new(View.GongChipPage, page => GongLevels.WorthOfPage(page.TableId, SelectedGong?.level ?? 1), HeroTexts.PageAdds, HeroTexts.ChosenPagesAdd,
            Questions.PutInPages, pages => Account.PrepareGong(HeroId, mSelectedGongIndex, pages));
        View.Question.Text = GameUtil.GetText(Words.GongsExplained);
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";
        View.AddListeners(View.BtnClose, Sounds.Close, Close);
        View.AddListeners(View.GoTravelBtn, Sounds.Tap, () => CGameRoot.OverlapState(SystemEnum.Practice));
        View.AddListeners(View.EatBtn, Sounds.Tap, EatEggs);
        View.AddListeners(View.GongGiveUpBtn, Sounds.Tap, GiveUp);
        View.AddListeners(View.GongSureBtn, Sounds.Tap, PutInUse);
        View.AddListeners(View.GongMGo, Sounds.Tap, OpenChipPage);
        View.AddListeners(View.GongLevelUp, Sounds.Tap, Attempt);
        View.AddListeners(View.LearnBtn, Sounds.Tap, OpenBookPage);
        BindPoints();
        BindBooks();

        List<HeroEntry> heroes = MainPlayerSys.Instance.m_herosData;
        View.HeroLooper.OnTap(index =>
        {
            // The indexes belong to the previous hero's arts, so another hero starts from his
            // first art and point.
            mSelectedHero = heroes[index];
            (mSelectedGongIndex, mSelectedAcupointIndex) = (0, 0);
            View.HeroLooper.SelectCell(index);
            RefreshGongGrid();
        });
        View.HeroLooper.BindDataSource(heroes);
        // The highlight depends on the selected hero being one of the entries in this list.
        int selected = heroes.IndexOf(mSelectedHero);
        View.HeroLooper.SelectCell(selected);
        View.HeroLooper.ScrollTo(selected);
        RefreshGongGrid();
    }

    protected override void AddEventListener()
    {
        // Both updates matter: the bag decides which costs can be paid, the hero's record holds
        // qi, arts and points.
        Listen(GameMsgID.E_BagUpdate, RefreshGongGrid);
        Listen(GameMsgID.E_HeroUpdate, RefreshGongGrid);
    }

    /// <summary>Redraws the page from the account.</summary>
    public void RefreshGongGrid()
    {
        // Updates can arrive while the page isn't entered or the hero has no record; there is
        // nothing to draw then.
        if (!IsSysEnter || mSelectedHero?.Record is not { } hero) return;
        View.ChipName.Text = mSelectedHero.HeroData.hero_name;
        View.GongExpText.Text = $"{hero.gong_exp}";
        // Has to come before SelectedGong is read. After the last of three arts is given up, index
        // 2 becomes 1; with no arts left the inner Max keeps it at 0.
        mSelectedGongIndex = Math.Clamp(mSelectedGongIndex, 0, Math.Max(0, CNetSys.GetHeroGonglist(hero).Count - 1));
        // Binds the full number of slots, not just the known arts, so that free ones can offer a
        // book to learn.
        View.GongGrid.BindDataSource(CNetSys.MostGongs, FillGongSlot);

        // Null without an art or without its record; either way the panel gives way to the lesson
        // text and the substitute picture.
        TabGongData? row = SelectedGong is { } gong ? TableResMgr.GetRecordById<TabGongData>(gong.book_id) : null;
        View.LearnBtn.SetReady(BagSys.Instance.HasGongBook());
        View.GongPanel.Active = row != null;
        View.NoGong.Active = row == null;
        View.LessonText.Text = row == null ? GameUtil.GetText(Words.GongsExplained) : "";
        View.GongBgImage.Sprite = Assets.Sprite(row?.kunfu_icon ?? NoChart);
        ShowGong(hero, SelectedGong, row);
        ShowPoints(hero, SelectedGong, row);
    }

    void FillGongSlot(SceneObject cell, int index)
    {
        UIGongItemView view = cell.Get<UIGongItemView>()!;
        HeroGongCS? gong = Account.GetHeroGongOneByIndex(HeroId, index);
        TabGongData? row = gong == null ? null : TableResMgr.GetRecordById<TabGongData>(gong.book_id);
        view.Add.Active = row == null;
        view.QualityImg.Active = row != null;
        view.SelectedImg.Active = row != null && index == mSelectedGongIndex;
        ItemCellRenderer.FillItemCell(view.Book, gong == null ? null : new BagItem(gong.book_id, 1));
        if (gong != null && row != null)
        {
            // Set after FillItemCell, which fills the same view, so that the art's own icon is the
            // one that stays.
            view.Book.ItemIcon_Image!.Sprite = Assets.Sprite(row.icon);
            view.NodeText.Text = GameUtil.ColorText(row.name, (int)row.data.quality);
            view.LevelText.Text = LevelText(gong);
            view.Main_Image.Active = gong.isUse;
        }
        // The handler keeps the art found during this redraw: a free slot opens the books, a taken
        // one becomes the selection and starts at its first point.
        View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () =>
        {
            if (gong == null)
            {
                OpenBookPage();
                return;
            }
            (mSelectedGongIndex, mSelectedAcupointIndex) = (index, 0);
            RefreshGongGrid();
        });
    }

    static string LevelText(HeroGongCS gong) => GameUtil.GetText(HeroTexts.Layer, gong.level);

    /// <summary>Value of an attribute at a level of a martial art or point, with % where it is a share.</summary>
    static string ValueAt(ResEquipAttr attr, float level) =>
        $"{attr.value + attr.enhance * (level - 1):0}{(attr.type < HeroAttrEnum.E_DamReduce ? "" : "%")}";

    void ShowGong(HeroOneCS hero, HeroGongCS? gong, TabGongData? row)
    {
        View.Unlearnt.Active = gong == null;
        View.GongProgress.Object.Active = gong != null;
        View.GongLevelText.Text = gong == null ? "" : LevelText(gong);
        // Null for an art at its top level as well as for no art; both hide the attempt controls.
        GongLevelUpNeed? need = gong == null ? null : GongLevels.NextOf(gong);
        View.Attempt.Active = need != null;
        if (gong == null || row == null) return;
        View.GongNameText.Text = row.name;
        View.GongTypeText.Text = row.type_str;
        View.GongQualityText.Text = GameUtil.ColorText(GameUtil.GetText(RankOf(row.data.quality)), (int)row.data.quality);
        // An art already in use has no button to put it in use.
        View.GongSureBtn.Object.Active = !gong.isUse;
        PairView.Show(View.GongAttrText, [.. row.gong_attr.Select(attr => (GameUtil.GetAttrName(attr.type), GainOfGong(attr)))]);

        // There is no next price to measure against, so the bar is shown full as 1 of 1.
        if (need == null)
        {
            View.GongProgress.Show(1, 1, GameUtil.GetText(HeroTexts.TopLayer));
            return;
        }
        float chance = CNetSys.GetGongChance(hero.id, gong);   // without the pages that were put in
        View.GongProgress.Show((ulong)hero.gong_exp, need.need_exp);
        View.GongLevelUp.SetReady(hero.gong_exp >= need.need_exp);
        View.GongBaseRateText.Text = $"{chance:0.##}%";
        // Chances are in percent. At 70 with 30 from pages the sum is 100, and no more pages can
        // be put in.
        View.GongMGo.Interactable = chance + gong.rate < 100;
        View.GongMGo.Words = GameUtil.GetText(HeroTexts.PagesAdd, $"{gong.rate:0.##}");
        // The sum may pass 100, so 80 with 35 from pages is shown as 100.
        View.GongLevelUp.Words = GameUtil.GetText(HeroTexts.TryNextLayer, $"{Math.Min(100, chance + gong.rate):0.##}");

        string GainOfGong(ResEquipAttr attr)
        {
            // With value 10 and enhance 3, level 4 gives 10 + 3 × 3 = 19 and reads +19→22; at the
            // top level just +19.
            string now = $"+{ValueAt(attr, gong.level)}";
            return need == null ? now : $"{now}→{ValueAt(attr, gong.level + 1)}";
        }
    }

    /// <summary>Text with the rank of a martial art.</summary>
    static int RankOf(ItemQuality quality) => quality switch
    {
        ItemQuality.E_Blue => HeroTexts.LowGong,
        ItemQuality.E_Orange => HeroTexts.HighGong,
        ItemQuality.E_Red => HeroTexts.TopGong,
        _ => HeroTexts.MiddleGong,
    };

    /// <summary>Lets the player put in pages, which raise the chance of the next level.</summary>
    void OpenChipPage()
    {
        if (SelectedGong is not { } gong || TableResMgr.GetRecordById<TabGongData>(gong.book_id) is not { } row) return;
        // The numbers are unsigned, so the used count is capped before subtracting: 3 used of 5
        // leaves 2, and 7 of 5 leaves 0 instead of a huge number.
        uint left = row.data.max_use - Math.Min(row.data.max_use, gong.useCount);
        picker.Open(BagSys.Instance.GetGongRolls(gong.book_id), left, GameUtil.GetText(HeroTexts.PagesLeft, left, row.data.max_use));
    }

    void Attempt()
    {
        // Three outcomes: true sparkles, false doesn't, and both block a second click; null does
        // neither.
        bool? isDone = Account.TryGongLevel(HeroId, mSelectedGongIndex);
        if (isDone != null) Pointer.IgnoreSecondClick();   // the next attempt has another price and chance
        if (isDone == true) UICommonSys.Sparkle(View.GongBgImage.Object, new(-110, 10), new(0, 70), new(110, 10));
    }

    void PutInUse()
    {
        if (SelectedGong is not { } gong) return;
        Account.SetHeroGongUse(HeroId, gong.book_id);
        MessageTipSys.ShowMessage(NoticeTexts.GongInUse, GameUtil.GetItemName(gong.book_id));
    }

    void GiveUp()
    {
        // Copied before the question, since the answer comes later and a redraw may have moved the
        // selection by then.
        int index = mSelectedGongIndex;
        if (SelectedGong == null) return;
        // The refund is worked out when the question is asked, so the player sees it before
        // agreeing; the art is given up just in the callback.
        string question = $"{GameUtil.GetText(Questions.AbolishGong, Account.GetGongRefund(HeroId, index))}\n{GameUtil.GetText(HeroTexts.BookIsGone)}";
        ConfirmWinSys.Ask(question, () => Account.AbolishGong(HeroId, index), GameUtil.GetText(HeroTexts.AbolishTitle));
    }
}
