namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>Items that give heroes experience.</summary>
    internal static readonly Lazy<List<ResGoodsMedicineData>> Food = new(() => GameUtil.GetMedicinesByAttr(HeroAttrEnum.E_Exp));

    public static bool HasFoodFor(HeroOneCS hero) => Food.Value.Exists(meal => Account.IsFitFor(hero, meal));

    /// <summary>Hero, level and experience that were shown last: the bar of experience runs when the same hero has gained some.</summary>
    (uint Hero, uint Level, uint Exp) shownExp;

    /// <summary>Chooses the first food that the bag holds.</summary>
    void ChooseFood()
    {
        View.ScrollLooper.BindDataSource(Food.Value);
        View.ScrollLooper.SelectCell(Math.Max(0, Food.Value.FindIndex(food => BagSys.Instance.GetItemCount(food.data.id) > 0)));
        ShowButtonsOfFood();
    }

    void ShowLevelTab(HeroOneCS hero)
    {
        View.PlayerPanel.Active = hero.is_player;
        View.HeroPanel.Active = !hero.is_player;
        View.GrownUp.Active = CNetSys.IsAtTopLevel(hero);
        View.Growing.Active = !View.GrownUp.Active;
        if (hero.is_player) return;

        View.ScrollLooper.RefreshList(Food.Value);
        bool isAtTop = hero.level == GameUtil.GetMaxLevel();
        View.ExpPanel.Active = !isAtTop;
        View.FullLevelText.Active = isAtTop;
        View.NowText.Text = GameUtil.GetText(Words.Level, hero.level);
        View.NextText.Text = GameUtil.GetText(Words.Level, hero.level + 1);
        if (isAtTop) View.ExpImg.Show(1, 1, "0/0");
        else
        {
            bool hasRisen = hero.level > shownExp.Level || hero.level == shownExp.Level && hero.exp > shownExp.Exp;
            bool runs = hero.id == shownExp.Hero && hasRisen;
            HeroCellPresenter.ShowExp(View.ExpImg, hero, runs ? (int)(hero.level - shownExp.Level) : null);
        }
        View.GainText.Text = isAtTop ? "" : NextLevelGains(hero);
        shownExp = (hero.id, hero.level, hero.exp);
        ShowButtonsOfFood();
    }

    /// <summary>Lights the buttons when the bag holds the chosen food and the hero is below the player's level.</summary>
    void ShowButtonsOfFood()
    {
        bool isBelowPlayer = Hero?.Record?.level < AccountMag.Level;
        bool hasFood = View.ScrollLooper.selectedIndex is [var chosen, ..] && BagSys.Instance.GetItemCount(Food.Value[chosen].data.id) > 0;
        bool canEat = isBelowPlayer && hasFood;
        View.EatOneBtn.SetReady(canEat);
        View.EatMoreBtn.SetReady(canEat);
    }

    /// <summary>What the next level adds to health, attack and defence: a title, then two attributes a line.</summary>
    static string NextLevelGains(HeroOneCS hero)
    {
        HeroAttrSheet now = HeroAttrSheet.Compute(hero);
        HeroAttrSheet next = HeroAttrSheet.Compute(new()
        {
            id = hero.id,
            level = hero.level + 1,
            star = hero.star,
            index = hero.index,
            medicine_lst = hero.medicine_lst,
            rise = hero.rise,
            arm_lst = hero.arm_lst,
            arm_lst2 = hero.arm_lst2,
            gong_list = hero.gong_list,
            gong_list2 = hero.gong_list2,
        });
        HeroAttrEnum attack = Account.GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? HeroAttrEnum.E_MagAttack : HeroAttrEnum.E_Attack;
        List<string> gains = [];
        foreach (HeroAttrEnum attr in (HeroAttrEnum[])[HeroAttrEnum.E_Hp, attack, HeroAttrEnum.E_Defence, HeroAttrEnum.E_MagDefence])
            if (next[attr] > now[attr]) gains.Add($"{GameUtil.GetAttrName(attr)}+{next[attr] - now[attr]}");
        IEnumerable<string> lines = gains.Chunk(2).Select(static pair => string.Join("\t", pair));
        return string.Join("\n", [GameUtil.GetText(HeroTexts.NextLevelAdds), .. lines]);
    }

    /// <summary>Gives the shown hero the chosen food. When the bag holds no more of it, the page chooses the next.</summary>
    /// <param name="eat">Uses up a food for the hero with an id; false when nothing was eaten.</param>
    void Eat(Func<ResGoodsMedicineData, uint, bool> eat)
    {
        if (Hero?.Record is not { } hero || View.ScrollLooper.selectedIndex is not [var chosen, ..]) return;
        bool isAtLimit = hero.level >= AccountMag.Level;
        if (isAtLimit) MessageTipSys.ShowMessage(RefusalTexts.YourLevelReached, GameUtil.GetItemName(hero.id));
        View.EatOneBtn.IsRefused = isAtLimit || !eat(Food.Value[chosen], hero.id);
        if (View.EatOneBtn.IsRefused || BagSys.Instance.GetItemCount(Food.Value[chosen].data.id) > 0) return;
        ChooseFood();
        StopBeforeDearer(View.EatOneBtn);
    }
}
