namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    void ShowStarTab(HeroEntry hero, HeroOneCS record)
    {
        ShowChips(hero, View.HeadIconImg, View.ChipNameText, View.ChipImg);
        bool last = record.star >= hero.StarLimit;
        View.StarGoBtn.Object.Active = View.NextStar.Active = !last;
        View.MoreStars.Active = last && !record.rise.is_rise;
        uint pills = GrowthPrices.PillsForStar(record.star + 1);
        View.UIBagItem_StarUp10.Object.Active = !last && pills > 0;
        if (pills > 0) ItemCellRenderer.FillCostCell(View.UIBagItem_StarUp10, AppHelper.Rise_DanChip, pills);
        (uint chips, uint needed) = hero.ChipsForStar;
        View.StarGoBtn.SetReady(chips >= needed && BagSys.Instance.GetitemNum(AppHelper.Rise_DanChip) >= pills);

        KeyValuePair<int, ResAttr>[] attrs = [.. TableResMgr.GetRecordById<TabHeroParamData>(record.id)?.dic ?? []];
        View.StarAttrContent.BindDataSource(attrs.Length, (cell, i) =>
        {
            AttrCellView view = cell.Get<AttrCellView>()!;
            (int attr, ResAttr bonus) = attrs[i];
            view.Name_Text.Text = GameUtil.GetAttrName((HeroAttrEnum)attr);
            view.Effect_Text.Text = Bonus(record.star - 1);
            view.NextEffect_Text.Text = last ? "" : Bonus(record.star);
            view.Arrow_Image.Active = !last;

            string Bonus(uint steps) => $"+{bonus.value + bonus.enhance * steps:0.##}%";
        });
    }
}
