/*
 * Redraws the tempering page from the record of the selected hero. UpdateUI runs on opening, on a
 * tap in the hero list and on hero or bag updates, so each part must bear being drawn again. It
 * stores the coming step in next before anything else, because ShowVat reads that field, and so do
 * the button handlers OpenChipPanel and RiseUp later. ShowPrice runs only while a step is left.
 */
namespace Qelmarch.Game;

public sealed partial class HeroRiseSys
{
    void UpdateUI()
    {
        if (mSelectedHero is not { Record: { } hero } entry) return;
        // At level 3 this looks up step 4. A hero with is_rise set has no step left, whatever the
        // level says.
        next = hero.rise.is_rise ? null : RiseSteps.Find(hero.rise.level + 1);
        View.EquipPlayer_Text.Text = entry.HeroData.hero_name;
        View.Vat_Image.Sprite = Assets.Sprite($"vat/{entry.HeroId}");
        ShowVat(hero.rise);
        // After the last step the empty list clears the gains that were shown before.
        PairView.Show(View.txt_current_attr,
            next == null ? [] : Gains(entry, next.data.medicine_limit, next.data.attr_rate, next.data.star_limit, next.data.skill_limit));
        PairView.Show(View.txt_all_attr,
            Gains(entry, Sum(row => row.medicine_limit), Sum(row => row.attr_rate), Sum(row => row.star_limit), Sum(row => row.skill_limit)));

        View.FirstText.Active = hero.rise.level == 0;

        View.FullRisePanel.Active = next != null;
        View.DoneText.Active = next == null;
        if (next != null) ShowPrice(hero, next);

        uint Sum(Func<ResHeroRiseInfo, uint> gain) => RiseSteps.SumTo(hero.rise.level, gain);
    }

    /// <summary>Lights a lamp for each step that the hero has made.</summary>
    void LightLamps(HeroRiseOneCS rise)
    {
        for (int i = 0; i < lamps.Length; i++)
        {
            // Level 3 lights the lamps 0 to 2; is_rise lights them all, whatever the level.
            bool lit = i < rise.level || rise.is_rise;
            lamps[i].Tone = lit ? Tone.Colour : Tone.Grey;
            lamps[i].Alpha = lit ? 1 : .6f;
        }
    }

    /// <summary>Shows how full the vat is, and the button for what the next step takes now: materials or true qi.</summary>
    void ShowVat(HeroRiseOneCS rise)
    {
        LightLamps(rise);
        // Compares with what was drawn last, so shown may only be overwritten afterwards. Choosing
        // another hero with a higher level doesn't sparkle, as the hero differs.
        if (shown.Hero == mSelectedHero!.HeroId && rise.level > shown.Step)
            UICommonSys.Sparkle(View.Vat_Image.Object, new(-120, 10), new(0, 60), new(120, 10));
        shown = (mSelectedHero.HeroId, rise.level);

        uint needed = next?.data.rise_mat_max ?? 0;
        // Decides which button appears. If a step needs 100 and 60 are in, BtnLevelUp asks for
        // more; at 100 RiseUpBtn takes its place. A step without materials goes straight to
        // RiseUpBtn, and without a next step both are hidden.
        bool needsMaterials = needed > 0 && rise.eat_num < needed;
        View.GongLevelText.Text = next?.name ?? "";
        View.ProgressGo.Object.Active = needed > 0;
        if (needed > 0) View.ProgressGo.Show((ulong)rise.eat_num, needed);
        View.BtnLevelUp.Object.Active = needsMaterials;
        View.RiseUpBtn.Object.Active = next != null && !needsMaterials;
        View.RiseUpBtn.Words = GameUtil.GetText(next?.data.id == RiseSteps.Breakthrough ? HeroTexts.BreakThrough : HeroTexts.Temper);
    }

    /// <summary>Shows the price and the chance. True qi beyond the price raises the chance, up to 100 %.</summary>
    void ShowPrice(HeroOneCS hero, TabHeroRiseData row)
    {
        bool isTooEarly = AccountMag.Level < row.data.open_level;
        float chancePerQi = row.data.gas_2_okrate;
        // Qi that still raises the chance: from 40 % at 0.5 per qi, (100 - 40) / 0.5 = 120. A rate
        // of 0 gives 0 instead of a division by zero.
        double usefulQi = chancePerQi > 0 ? Math.Floor((100 - (double)row.data.up_okrate) / chancePerQi) : 0;
        double leftQi = (double)hero.gong_exp - row.data.up_gas_need;
        // The smaller of useful and left-over qi: with 120 useful, 300 held and a price of 250,
        // the slider ends at 50. Doubles let a shortage become negative, which Max turns into 0
        // before the cast to uint.
        uint mostExtraQi = (uint)Math.Max(0, Math.Min(usefulQi, leftQi));
        // A new price may lower the maximum, so the old slider value is cut down to it.
        View.UIGongExp.Show((uint)Math.Min(View.UIGongExp.Slider.Value, mostExtraQi), mostExtraQi, Show);
        Show((uint)View.UIGongExp.Slider.Value);
        // Extra qi plays no part here: level, basic price and every material must suffice.
        View.RiseUpBtn.SetReady(!isTooEarly && hero.gong_exp >= row.data.up_gas_need
            && row.up_mats.All(static mat => BagSys.Instance.GetitemNum(mat.id) >= (ulong)mat.count));
        View.RiseneedGrid.BindDataSource(row.up_mats.Count, (cell, i) =>
            ItemCellRenderer.FillCostCell(cell.Get<UIBagItemView>(), row.up_mats[i].id, (ulong)row.up_mats[i].count));

        void Show(uint extraQi)
        {
            PairView.Show(View.Prices,
            [
                (GameUtil.GetText(HeroTexts.QiHeld), GameUtil.ColorText($"{hero.gong_exp}", hero.gong_exp >= row.data.up_gas_need)),
                (GameUtil.GetText(HeroTexts.QiNeeded), $"{row.data.up_gas_need}"),
                (GameUtil.GetText(HeroTexts.ExtraQi), $"{extraQi}"),
            ]);
            // Below the needed level, that level stands in place of the chance.
            View.txt_Rate.Text = isTooEarly ? GameUtil.ColorText(GameUtil.GetText(Words.OpensAtLevel, row.data.open_level), ETextColor.Normal_Red)
                : GameUtil.GetText(HeroTexts.RiseChance, $"{Math.Min(100, RiseSteps.ChanceOf(row, extraQi)):0.##}");
        }
    }

    /// <summary>Names and values of what tempering gives.</summary>
    /// <param name="percent">By which attackers deal more damage and sturdy heroes take less. The others get half of it for each.</param>
    static List<(string, string)> Gains(HeroEntry entry, uint medicine, uint percent, uint stars, uint skills)
    {
        List<(string, string)> gains = [];
        GrowthKind kind = entry.HeroData.data.grow_type;
        Add(Words.MoreMedicine, medicine);
        if (kind == GrowthKind.Attacker) Add(Words.MoreDamage, percent);
        else if (kind == GrowthKind.Sturdy) Add(Words.MoreShelter, percent);
        else
        {
            // The float divisor keeps halves: 15 gives 7.5 for each, where whole numbers would
            // give 7.
            Add(Words.MoreDamage, percent / 2f);
            Add(Words.MoreShelter, percent / 2f);
        }
        Add(Words.MoreStars, stars);
        Add(Words.MoreSkillLevels, skills);
        return gains;

        // The texts are a name and a value with a space between them.
        void Add(int text, float amount)
        {
            // Gains of 0 are left out. So is a text that doesn't split into exactly two parts, so
            // neither name nor value may contain a space.
            if (amount > 0 && GameUtil.GetText(text, amount).Split(' ') is [var name, var value]) gains.Add((name, value));
        }
    }
}
