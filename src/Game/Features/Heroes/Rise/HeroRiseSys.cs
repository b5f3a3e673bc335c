namespace Qelmarch.Game;

/// <summary>Tempers a hero: each step takes materials first, then true qi and luck.</summary>
public sealed partial class HeroRiseSys() : PageSys<HeroRiseSys, UIHeroRiseView>("uiherorise/uiherorise")
{
    HeroEntry? mSelectedHero;
    MaterialPicker picker = null!;
    /// <summary>A lamp for each step.</summary>
    Group[] lamps = [];
    /// <summary>Hero and step that were shown last: the vat sparkles when the same hero has made a step.</summary>
    (uint Hero, int Step) shown;

    /// <summary>The next step; null after the last one.</summary>
    TabHeroRiseData? next;

    /// <param name="hero">Null shows the main hero.</param>
    public static void OpenSys(HeroEntry? hero)
    {
        Instance.mSelectedHero = hero ?? MainPlayerSys.Instance.GetMainHeroEntry();
        CGameRoot.OverlapState(SystemEnum.HeroRise);
    }

    protected override void AddFunction()
    {
        if (mSelectedHero?.Record == null) mSelectedHero = MainPlayerSys.Instance.m_herosData.FirstOrDefault();
        lamps = [View.stage1, View.stage2, View.stage3, View.stage4, View.stage5, View.stage6, View.stage7, View.stage8, View.stage9];
        picker = new(View.ChipItemPage, item => item.ItemData!.data.rise_num, HeroTexts.MaterialAdds, HeroTexts.ChosenMaterialsAdd, HeroTexts.AskToUseMaterials,
            materials => Account.FeedHeroRise(mSelectedHero!.HeroId, materials), isWorthLimited: true);
        shown = default;
        View.UIGongExp.Slider.Value = 0;
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";
        View.AddListeners(View.BtnClose, Sounds.Close, Close);
        View.AddListeners(View.GoTravelBtn, Sounds.Tap, () => CGameRoot.OverlapState(SystemEnum.Practice));
        View.AddListeners(View.BtnLevelUp, Sounds.Tap, OpenChipPanel);
        View.AddListeners(View.RiseUpBtn, Sounds.Tap, RiseUp);

        List<HeroEntry> heroes = MainPlayerSys.Instance.m_herosData;
        View.HeroLooper.OnTap(index =>
        {
            mSelectedHero = heroes[index];
            View.UIGongExp.Slider.Value = 0;
            View.HeroLooper.SelectCell(index);
            UpdateUI();
        });
        View.HeroLooper.BindDataSource(heroes);
        int selected = heroes.FindIndex(hero => hero == mSelectedHero);
        View.HeroLooper.SelectCell(selected);
        View.HeroLooper.ScrollTo(selected);
        UpdateUI();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_HeroUpdate, UpdateUI);
        Listen(GameMsgID.E_BagUpdate, UpdateUI);
    }

    /// <summary>Lets the player choose materials for the next step.</summary>
    void OpenChipPanel()
    {
        if (next is not { data.rise_mat_max: > 0 } row || mSelectedHero?.Record is not { } hero) return;
        long missing = Math.Max(0, row.data.rise_mat_max - (long)hero.rise.eat_num);
        // What the next step doesn't need counts for the later ones.
        long later = WorthUpTo(RiseSteps.Breakthrough) - WorthUpTo(hero.rise.level + 1);
        picker.Open(BagSys.Instance.Getmat((int)row.data.rise_mat_quality), (uint)(missing + later), GameUtil.GetText(HeroTexts.MostMaterials, missing));

        static uint WorthUpTo(int step) => RiseSteps.SumTo(step, static row => row.rise_mat_max);
    }

    void RiseUp()
    {
        if (next is not { } row || mSelectedHero is not { } hero) return;
        if (AccountMag.Level < row.data.open_level)
        {
            MessageTipSys.ShowMessage(RefusalTexts.BreakthroughNeedsLevel, row.data.open_level);
            return;
        }
        int extraQi = (int)View.UIGongExp.Slider.Value;
        bool isTried = row.data.rise_mat_max > 0 ? Account.SetHeroRise_LevelUp(hero.HeroId, extraQi) : Account.SetHeroRise_Rise(hero.HeroId, extraQi);
        if (!isTried) return;
        Pointer.IgnoreSecondClick();   // the next attempt has another price and chance
        View.UIGongExp.Slider.Value = 0;   // the next tap must not spend as much again
    }
}
