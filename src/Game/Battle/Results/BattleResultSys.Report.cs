/*
 * Tells from the fight's records who did what. ShowReport opens a panel with the totals and one
 * block for each fighter, filled by Fill; the button calls it, and after sparring the page itself
 * does. Reason boils the same records down to one sentence for the remarks on a win. ShowFace
 * serves the blocks as well as the learners and the ways to try again.
 */
namespace Qelmarch.Game;

// Who did what in the fight.
public sealed partial class BattleResultSys
{
    void ShowReport()
    {
        if (fight == null) return;
        View.BattleDataPanel.Active = true;
        long struck = fight.GetTeam(CampType.E_BLUE).roles.Sum(role => fight.Record(role).damage);
        // Round 0 counts as one, or this would divide by zero.
        View.RoundText.Text = $"{fight.Round}回合，搭手{fight.GetTeam(CampType.E_BLUE).AllHands}次，"
            + $"平均每回合打出{GameUtil.FormatBigNumber(struck / Math.Max(fight.Round, 1), 10000)}";
        // Ours come first: with 5 of them there are 5 columns, and the sixth cell, the first
        // enemy, opens the second row.
        List<RoleBase> ours = fight.GetTeam(CampType.E_BLUE).roles, roles = [.. ours, .. fight.GetTeam(CampType.E_RED).roles];
        View.Grid.Get<GridLayout>()!.Columns = Math.Clamp(ours.Count, 4, 7);   // theirs begin a row of their own
        View.Grid.BindDataSource(roles.Count, (cell, i) => Fill(cell.Get<UIBattleDataBlockView>()!, roles[i], fight.Record(roles[i])));
    }

    /// <summary>To whom it is due that it was won, in a word: whoever has only looked on would like to know.</summary>
    static string Reason(BattleSys fight)
    {
        // Indexed by tenths; only 3 to 8 are looked up, the rest is told in other words.
        const string Tenths = "零一二三四五六七八";
        List<RoleBase> ours = fight.GetTeam(CampType.E_BLUE).roles;
        long struck = Math.Max(ours.Sum(role => fight.Record(role).damage), 1);
        if (fight.GetTeam(CampType.E_RED).FirstFoiler is ({ IsEnemy: false } expert, var felled))
            return $"{Name(expert)}{(felled == null ? "拆了对面那招" : $"先放倒了{felled.row.hero_name}")}，往后就好打了。";
        RoleBase healer = ours.MaxBy(role => fight.Record(role).healing)!, striker = ours.MaxBy(role => fight.Record(role).damage)!;
        // Healing must exceed half the damage: against 1000 struck, 501 is enough and 500 isn't.
        if (fight.Record(healer).healing is var healed && healed * 2 > struck)
            return $"亏得{Name(healer)}，治回来{GameUtil.FormatBigNumber(healed, 10_000)}血。";
        // Whole tenths, rounded down: 4700 of 10000 gives 4. struck is at least 1, so this works
        // without any damage too.
        int hands = fight.GetTeam(CampType.E_BLUE).AllHands, share = (int)(fight.Record(striker).damage * 10 / struck);
        return hands > 2 * fight.Round ? $"你一下，我一下，搭手{hands}次。" : share > 8 ? $"{Name(striker)}一个人包圆了。"
            : share > 2 ? $"{Name(striker)}一个人，打了{Tenths[share]}成。" : "人人都出了力，没谁躲着。";

        static string Name(RoleBase role) => GameUtil.ColorText(role.row.hero_name, ETextColor.Quality_Orange);
    }

    /// <summary>
    /// An id without item data leaves both images as they were.
    /// </summary>
    static void ShowFace(Image frame, Image icon, uint heroId)
    {
        if (CNetSys.GetItemData(heroId) is not { } who) return;
        frame.Sprite = Assets.Sprite($"head/{who.quality}");
        icon.Sprite = Assets.Sprite(who.head_icon);
    }

    /// <summary>So many letters of a name stand beside a face. Longer ones would be too small to read.</summary>
    const int InLine = 4;

    static void Fill(UIBattleDataBlockView view, RoleBase role, BattleRoundRecord deeds)
    {
        view.ChipName.Text = role.row.data.name;
        view.ChipName.Wrap = view.ChipName.Text.Length > InLine;
        ShowFace(view.Frame, view.HeadIcon, role.resId);
        view.CampBlue.Active = !role.IsEnemy;
        view.CampRed.Active = role.IsEnemy;
        long[] amounts = [deeds.damage, deeds.critDamage, deeds.lifeSteal, deeds.healing, deeds.stateDamage];
        view.Data_Text.Text = string.Join('\n', amounts.Select(static amount => GameUtil.FormatBigNumber((ulong)amount, 10_000, amount < 1_000_000)));
    }
}
