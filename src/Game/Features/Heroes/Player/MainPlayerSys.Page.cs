namespace Qelmarch.Game;

// The page: one hero at a time.
public sealed partial class MainPlayerSys
{
    /// <summary>Heroes who can be the role on the maps.</summary>
    [Ref(typeof(ResHeroInfo))] static readonly uint[] Walkers = [ResHeroData.MainHero, 20063];

    /// <summary>Seconds for which changes of attributes are shown.</summary>
    const float GainSeconds = 2.5f;

    /// <summary>Hero to show when the page opens; 0 shows the first.</summary>
    uint wanted;
    /// <summary>Hero and attributes with which new attributes are compared.</summary>
    (uint Hero, HeroAttrSheet? Sheet) seen;

    /// <summary>The hero that this page and those opened from it are about.</summary>
    public HeroEntry? m_nowHeroData { get; private set; }

    public static bool CanWalkInFront(uint heroId) => Walkers.Contains(heroId);

    public override bool HasRedDot => Account.heroDataCS.heros.Exists(Wardrobe.CanFillPlace);

    public static void OpenPage(uint heroId)
    {
        Instance.wanted = heroId;
        CGameRoot.OverlapState(SystemEnum.Heros);
    }

    public void SelectFirstHero() => m_nowHeroData = m_herosData.FirstOrDefault();

    /// <summary>Selects another hero of the list; false at its ends.</summary>
    /// <param name="step">1 for the next hero, -1 for the one before.</param>
    public bool SelectNeighbour(int step)
    {
        if (m_herosData.ElementAtOrDefault(NowIndex + step) is not { } neighbour) return false;
        m_nowHeroData = neighbour;
        return true;
    }

    /// <summary>Index of the shown hero in <see cref="m_herosData"/>; -1 when none is shown.</summary>
    public int NowIndex => m_herosData.FindIndex(entry => entry == m_nowHeroData);

    protected override void AddFunction()
    {
        View.Question_Image.Text = GameUtil.GetText(Words.AttributesExplained).Replace('^', '\n');
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";
        View.MedicinePanel.Active = false;
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.GoBtn_Button, Sounds.Tap, () =>
        {
            Close();
            CGameRoot.SwitchState(SystemEnum.HeroDetail);
        });
        View.AddListeners(View.Rise_Button, Sounds.Tap, () => HeroRiseSys.OpenSys(m_nowHeroData));
        View.AddListeners(View.SkinBtn_Button, Sounds.Tap, WalkInFront);
        View.AddListeners(View.Walkers_Button, Sounds.Tap, static () => CGameRoot.OverlapState(SystemEnum.SwitchSkin));
        View.AddListeners(View.DressBtn_Button, Sounds.Tap, Dress);
        View.AddListeners(View.Medicine_Image, Sounds.Tap, ShowMedicines);
        View.AddListeners(View.CloseMedicinePanel_Button, Sounds.Close, () => View.Close(View.MedicinePanel));

        seen = default;
        View.ScrollView_ScrollRect.OnTap(Select);
        View.ScrollView_ScrollRect.onCellInit = (cell, i) => cell.Object.Find("Red")!.Active = Wardrobe.CanFillPlace(m_herosData[i].Record!);
        View.ScrollView_ScrollRect.BindDataSource(m_herosData);
        int first = Math.Max(0, m_herosData.FindIndex(entry => entry.HeroId == wanted));
        View.ScrollView_ScrollRect.ScrollTo(first);
        Select(first);
        wanted = 0;
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_HeroUpdate, () =>
        {
            View.ScrollView_ScrollRect.RefreshList(m_herosData);
            Select(NowIndex);
            if (View.MedicinePanel.Active) FillMedicines();
        });
        Listen(GameMsgID.E_BagUpdate, ShowOutfit);
        Listen(GameMsgID.E_Guide_4002, () => View.GoBtn_Button.Clicked?.Invoke());
    }

    /// <summary>Shows the hero with an index in the list, or the first one when there is no such index.</summary>
    void Select(int index)
    {
        if (index < 0 || index >= m_herosData.Count) index = 0;
        m_nowHeroData = m_herosData.ElementAtOrDefault(index);
        View.ScrollView_ScrollRect.SelectCell(index);
        if (m_nowHeroData?.Record is not { } hero) return;

        HeroCellPresenter.FillCard(View.Card, m_nowHeroData);
        View.HeroLevel_Text.Text = $"Lv.{hero.level}";
        HeroCellPresenter.ShowExp(View.Exp, hero);
        bool walks = Account.heroDataCS.moveRoleId == hero.id;
        View.SkinBtn_Button.Object.Active = CanWalkInFront(hero.id) && !walks;
        View.Walkers_Button.Object.Active = walks;
        ShowAttributes(m_nowHeroData);
        ShowOutfit();
    }

    /// <summary>Shows the attributes, and for <see cref="GainSeconds"/> how they have changed. Changes during that time add up.</summary>
    void ShowAttributes(HeroEntry hero)
    {
        View.Content.Object.StopTweens();
        if (seen.Hero == hero.HeroId && seen.Sheet is { } before && hero.Attr is { } now && HeroAttrTexts.IsChanged(before, now))
        {
            PairView.Show(View.Content, HeroAttrTexts.Of(hero, before));
            View.Content.Object.Tween.Later(GainSeconds, Settle);
        }
        else Settle();

        void Settle()
        {
            seen = (hero.HeroId, hero.Attr);
            PairView.Show(View.Content, HeroAttrTexts.Of(hero));
        }
    }

    void Dress()
    {
        if (m_nowHeroData?.Record is not { } hero) return;
        int changed = Wardrobe.Dress(hero);
        if (changed > 0) MessageTipSys.ShowMessage(HeroTexts.Dressed, changed);
        else MessageTipSys.ShowMessage(HeroTexts.NothingBetter);
    }

    void WalkInFront()
    {
        if (m_nowHeroData == null) return;
        bool walks = Account.heroDataCS.moveRoleId == m_nowHeroData.HeroId;
        if (!walks)
        {
            Account.SetMoveHero(m_nowHeroData.HeroId);
            MapSceneSys.Instance.ResetRole();
        }
        MessageTipSys.ShowMessage(walks ? NoticeTexts.WalksInFrontAlready : NoticeTexts.WalksInFront);
        Select(NowIndex);
    }
}
