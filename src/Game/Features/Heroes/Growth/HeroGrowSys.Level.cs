namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    internal static readonly Lazy<List<ResGoodsMedicineData>> Food = new(() => GameUtil.GetMedicinesByAttr(HeroAttrEnum.E_Exp));

    public static bool HasFoodFor(HeroOneCS hero) => Food.Value.Exists(meal => Account.IsFitFor(hero, meal));

    /// <summary>Hero, level and experience that were shown last. The bar of experience only runs when they have grown since.</summary>
    (uint Id, uint Level, uint Exp) eater;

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
        if (hero.is_player) return;

        View.ScrollLooper.RefreshList(Food.Value);
        bool full = hero.level == GameUtil.GetMaxLevel();
        View.ExpPanel.Active = !full;
        View.FullLevelText.Active = full;
        View.NowText.Text = GameUtil.GetText(Words.Level, hero.level);
        View.NextText.Text = GameUtil.GetText(Words.Level, hero.level + 1);
        if (full) View.ExpImg.Show(1, 1, "0/0");
        else
        {
            bool grew = eater.Id == hero.id && (eater.Level, eater.Exp).CompareTo((hero.level, hero.exp)) < 0;
            HeroCellPresenter.ShowExp(View.ExpImg, hero, grew ? (int)(hero.level - eater.Level) : null);
        }
        View.GainText.Text = full ? "" : NextLevelGains(hero);
        eater = (hero.id, hero.level, hero.exp);
        ShowButtonsOfFood();
    }

    /// <summary>Lights the buttons when the bag holds the chosen food and the hero is below the player's level.</summary>
    void ShowButtonsOfFood()
    {
        bool eats = Hero?.Record?.level < AccountMag.Level && View.ScrollLooper.selectedIndex is [var chosen, ..]
            && BagSys.Instance.GetItemCount(Food.Value[chosen].data.id) > 0;
        View.EatOneBtn.SetReady(eats);
        View.EatMoreBtn.SetReady(eats);
    }

    /// <summary>What the next level adds to life, attack and defence.</summary>
    static string NextLevelGains(HeroOneCS hero)
    {
        HeroAttrSheet now = HeroAttrSheet.Compute(hero), then = HeroAttrSheet.Compute(new()
        {
            id = hero.id, level = hero.level + 1, star = hero.star, index = hero.index, medicine_lst = hero.medicine_lst, rise = hero.rise,
            arm_lst = hero.arm_lst, arm_lst2 = hero.arm_lst2, gong_list = hero.gong_list, gong_list2 = hero.gong_list2,
        });
        HeroAttrEnum attack = Account.GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? HeroAttrEnum.E_MagAttack : HeroAttrEnum.E_Attack;
        IEnumerable<string> gains = ((HeroAttrEnum[])[HeroAttrEnum.E_Hp, attack, HeroAttrEnum.E_Defence, HeroAttrEnum.E_MagDefence])
            .Where(attr => then[attr] > now[attr]).Select(attr => $"{GameUtil.GetAttrName(attr)}+{then[attr] - now[attr]}");
        return string.Join("\n", gains.Chunk(2).Select(pair => string.Join("\t", pair)).Prepend(GameUtil.GetText(HeroTexts.NextLevelAdds)));
    }

    void Eat(Func<ResGoodsMedicineData, uint, bool> eat)
    {
        if (Hero?.Record is not { } hero || View.ScrollLooper.selectedIndex is not [var chosen, ..]) return;
        if (hero.level >= AccountMag.Level) MessageTipSys.ShowMessage(RefusalTexts.YourLevelReached, GameUtil.GetItemName(hero.id));
        else if (eat(Food.Value[chosen], hero.id) && BagSys.Instance.GetItemCount(Food.Value[chosen].data.id) == 0) ChooseFood();
    }
}
