/*
 * Draws the points of the selected martial art, the details of the chosen point and the skill the
 * art can unlock. RefreshGongGrid calls ShowPoints on each redraw, which brings the point index
 * into range and hands over to ShowPoint and ShowVision. BindPoints wires the buttons once; they
 * read the shared hero, art and point selection when tapped.
 */
using System.Numerics;

namespace Qelmarch.Game;

// The chart of a martial art: its points, and the skill that it gives once all of them are open.
public sealed partial class HeroGongSys
{
    void BindPoints()
    {
        View.AddListeners(View.XueweiOpenBtn, Sounds.Tap, () => Open(Account.OpenPoint));
        View.AddListeners(View.XueweiLevelUpBtn, Sounds.Tap, () => Open(Account.RaisePoint));
        View.AddListeners(View.YixiangOpenBtn, Sounds.Tap, () => Account.UnlockVision(HeroId, mSelectedGongIndex));

        // Opening and raising differ just in the account method passed in, which gets hero, art
        // index and point index and returns whether it worked.
        void Open(Func<uint, int, int, bool> step)
        {
            // Copied before the step, so that the sparkle lands on the point that was acted on
            // even if the selection changes during it.
            int point = mSelectedAcupointIndex;
            if (step(HeroId, mSelectedGongIndex, point)) UICommonSys.Sparkle(View.Points.Get(point), default(Vector2));
        }
    }

    /// <summary>
    /// The row is looked up from the art, so a missing art means a missing row and no points; that
    /// is why gong may be used unchecked wherever there are points.
    /// </summary>
    void ShowPoints(HeroOneCS hero, HeroGongCS? gong, TabGongData? row)
    {
        // Ids without a record are left out, and no row gives empty arrays, which clears the
        // chart.
        TabAcupointData[] points = row == null ? [] : [.. row.acupoint_list.Select(FindPoint).OfType<TabAcupointData>()];
        TabAcupointData[] relics = row == null ? [] : [.. row.sarira_list.Select(FindPoint).OfType<TabAcupointData>()];
        // The inner Max keeps the upper bound at 0 when there are no points; Math.Clamp throws if
        // its upper bound is below the lower one.
        mSelectedAcupointIndex = Math.Clamp(mSelectedAcupointIndex, 0, Math.Max(0, points.Length - 1));
        View.Relics.BindDataSource(relics.Length, (mark, i) => mark.Rect!.AnchoredPosition = relics[i].local_pos);
        View.Points.BindDataSource(points.Length, (mark, i) =>
        {
            UIAcupointItemView view = mark.Get<UIAcupointItemView>()!;
            mark.Rect!.AnchoredPosition = points[i].local_pos;
            // Badge pictures are numbered from 1, so level 0 gets wqwe1; levels above
            // MaxPointLevel share the last picture.
            view.Level.Sprite = Badge(LevelOf(i));
            view.Glow(LevelOf(i));
            // Half transparent until the art has reached the level at which this point can be
            // opened.
            view.Mark.Alpha = gong!.level >= points[i].data.open_lv ? 1 : .5f;
            view.SelectedImage.Active = i == mSelectedAcupointIndex;
            View.AddListeners(mark.Get<Button>()!, Sounds.Tap, () =>
            {
                mSelectedAcupointIndex = i;
                RefreshGongGrid();
            });
        });
        View.PointPanel.Active = points.Length > 0;
        if (points.Length > 0) ShowPoint(hero, gong!, points[mSelectedAcupointIndex], LevelOf(mSelectedAcupointIndex));
        ShowVision(gong, row);

        // A point that the account doesn't know yet counts as level 0, that is, not open.
        uint LevelOf(int i) => Account.GetGongAcupoint(hero.id, mSelectedGongIndex, i)?.level ?? 0;
    }

    /// <summary>
    /// Level 0 within reach shows the cost of opening, while the raise button follows the account's
    /// own check. The two buttons work on the same selected point.
    /// </summary>
    void ShowPoint(HeroOneCS hero, HeroGongCS gong, TabAcupointData point, uint level)
    {
        bool isInReach = gong.level >= point.data.open_lv;
        bool canRaise = Account.CanRaisePoint(hero.id, mSelectedGongIndex, mSelectedAcupointIndex);
        View.XueweiText.Text = point.name;
        View.XueweiLvImg.Sprite = Badge(level);
        PairView.Show(View.XueweiAttrText, [.. point.attr.Select(attr => (GameUtil.GetAttrName(attr.type), GainOfPoint(attr, level)))]);
        View.XueweiProgress.Show((ulong)hero.gong_exp, point.data.open);
        View.XueweiGo.Active = level == 0 && isInReach;
        View.XueweiLevelUpBtn.Object.Active = canRaise;
        // Tells why nothing can be done: the art's level is too low, the point is at its top, or
        // the account doesn't allow raising it yet. Otherwise the hint is empty.
        if (level == 0) View.PointHint.Text = isInReach ? "" : GameUtil.GetText(HeroTexts.PointNeedsLayer, point.data.open_lv);
        else if (level >= GongLevels.MaxPointLevel) View.PointHint.Text = GameUtil.GetText(HeroTexts.PointIsAtItsTop);
        else View.PointHint.Text = canRaise ? "" : GameUtil.GetText(HeroTexts.PointNeedsOthers);
        // Opening and raising are both measured against the same amount of qi, but opening needs
        // needles as well.
        bool hasQi = hero.gong_exp >= point.data.open;
        View.XueweiOpenBtn.SetReady(hasQi && BagSys.Instance.GetitemNum(CNetSys.Needle) >= point.data.open_item);
        View.XueweiLevelUpBtn.SetReady(hasQi);
        if (View.XueweiGo.Active) ItemCellRenderer.FillCostCell(View.XueweiMaterial, CNetSys.Needle, point.data.open_item);
    }

    /// <summary>What a point gives at its level and at the next one; level 0 gives nothing.</summary>
    static string GainOfPoint(ResEquipAttr attr, uint level)
    {
        // ValueAt takes the level as a float, so level 0 gives value − enhance instead of wrapping
        // round; that result is dropped below. With value 10 and enhance 5, level 0 shows +10 and
        // level 1 shows +10→+15, unless level 1 is already the top.
        string now = $"+{ValueAt(attr, level)}", next = $"+{ValueAt(attr, level + 1)}";
        if (level == 0) return next;
        return level >= GongLevels.MaxPointLevel ? now : $"{now}→{next}";
    }

    /// <summary>Shows the skill that the martial art gives, and what it takes to unlock it.</summary>
    void ShowVision(HeroGongCS? gong, TabGongData? row)
    {
        View.YixiangImageGo.Active = row is { data.yxfx_id: not 0 };
        // Active was just set from yxfx_id, so reading it back stops here for an art that has no
        // such skill.
        if (gong == null || row == null || !View.YixiangImageGo.Active) return;
        ResSkillData? skill = TableResMgr.GetRecordById<ResSkillData>(row.data.yxskill_id);
        // The skill is described at level 1; without a record the text is empty.
        View.YixiangAttrText.Text = skill != null ? SkillCellPresenter.BuildSkillDesc(skill, 1) : "";
        View.YixiangOpened.Active = gong.unlock_yx;
        View.YixiangGo.Active = !gong.unlock_yx;
        if (gong.unlock_yx) return;
        ItemCellRenderer.FillCostCell(View.YixiangMaterial, CNetSys.Dream, CNetSys.DreamsForVision);
        // Enough of the material isn't sufficient: the art has to be mastered too.
        View.YixiangOpenBtn.SetReady(GongLevels.IsMastered(gong) && BagSys.Instance.GetitemNum(CNetSys.Dream) >= CNetSys.DreamsForVision);
    }

    /// <summary>Picture for the level of a point.</summary>
    static Sprite? Badge(uint level) => Assets.Sprite($"uis/uiatlas3/wqwe{Math.Min(level, GongLevels.MaxPointLevel) + 1}");

    static TabAcupointData? FindPoint(uint id) => TableResMgr.GetRecordById<TabAcupointData>(id);
}
