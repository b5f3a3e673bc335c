/*
 * Shows what the next star costs and adds, and raises it. ShowHero calls ShowStarTab, which
 * compares the hero's stars with StarLimit: at the limit the button, the price and the next values
 * disappear.
 */
namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>Gives the shown hero a star. Those above the usual number cost pills, too.</summary>
    void RaiseStar()
    {
        HeroEntry hero = Hero!;
        View.StarGoBtn.IsRefused = !Account.ImproveHeroStar(hero.HeroId);
        // The star count is read after the raise: reaching UsualStars means that the next star
        // costs pills.
        if (!View.StarGoBtn.IsRefused && hero.Record!.star == GrowthPrices.UsualStars) StopBeforeDearer(View.StarGoBtn);
    }

    void ShowStarTab(HeroEntry hero, HeroOneCS record)
    {
        ShowChips(hero, View.HeadIconImg, View.ChipNameText, View.ChipImg);
        bool isLast = record.star >= hero.StarLimit;
        View.StarGoBtn.Object.Active = !isLast;
        View.NextStar.Active = !isLast;
        View.MoreStars.Active = isLast && !record.rise.is_rise;
        uint pills = GrowthPrices.PillsForStar(record.star + 1);
        View.UIBagItem_StarUp10.Object.Active = !isLast && pills > 0;
        if (pills > 0) ItemCellRenderer.FillCostCell(View.UIBagItem_StarUp10, AppHelper.Rise_DanChip, pills);
        (uint chips, uint needed) = hero.ChipsForStar;
        // With no pills needed, the chips alone decide.
        View.StarGoBtn.SetReady(chips >= needed && BagSys.Instance.GetitemNum(AppHelper.Rise_DanChip) >= pills);

        KeyValuePair<int, ResAttr>[] attrs = [.. TableResMgr.GetRecordById<TabHeroParamData>(record.id)?.dic ?? []];
        View.StarAttrContent.BindDataSource(attrs.Length, (cell, i) =>
        {
            AttrCellView view = cell.Get<AttrCellView>()!;
            (int attr, ResAttr bonus) = attrs[i];
            view.Name_Text.Text = GameUtil.GetAttrName((HeroAttrEnum)attr);
            view.Effect_Text.Text = Bonus(record.star - 1);
            view.NextEffect_Text.Text = isLast ? "" : Bonus(record.star);
            view.Arrow_Image.Active = !isLast;

            // The first star gives the plain value, each further one adds enhance. With value 5
            // and enhance 2, a hero of 3 stars has +9% and would get +11%.
            string Bonus(uint starsAfterFirst) => $"+{bonus.value + bonus.enhance * starsAfterFirst:0.##}%";
        });
    }
}
