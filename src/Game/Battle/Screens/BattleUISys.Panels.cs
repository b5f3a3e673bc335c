/*
 * Fills two windows, one per side, with the figures of one fighter at a time. BindPanels has to
 * run first, as it makes both panels and ties the buttons to them. After that a tap goes through
 * Open or Turn, which settle an index into the team's roles, and Refresh reads the battle anew and
 * writes the labels, leaving the buffs to ShowStates. The texts are a snapshot from the last
 * opening or turning.
 */
using System.Text;

namespace Qelmarch.Game;

// Panels with the attributes and buffs of a fighter. The fight is halted while one is open.
public sealed partial class BattleUISys
{
    sealed class Panel(CampType camp, SceneObject window, Button before, Button after, Label name, Label names, Label values, Label bonus, Label states)
    {
        public readonly CampType Camp = camp;
        public readonly SceneObject Window = window;
        /// <summary>Buttons to the fighters before and after the shown one.</summary>
        public readonly Button Before = before, After = after;
        public readonly Label Name = name, Names = names, Values = values, Bonus = bonus, States = states;
        /// <summary>
        /// Place in the team's roles, not a station. Refresh uses it unchecked, so whoever sets it
        /// keeps it within the list.
        /// </summary>
        public int Index;
    }

    /// <summary>
    /// Null until BindPanels has run. TickBattle reads whether their windows are active to decide
    /// if the fight halts.
    /// </summary>
    Panel mine = null!, theirs = null!;

    void BindPanels()
    {
        mine = new(CampType.E_BLUE, View.LeftDesc, View.MineLeftArray_Button, View.MineRightArray_Button,
            View.MineName, View.MineAttr, View.MineValues, View.MineBonus, View.MineStates);
        theirs = new(CampType.E_RED, View.RightDesc, View.EnemyLeftArray_Button, View.EnemyRightArray_Button,
            View.EnemyName, View.EnemyAttr, View.EnemyValues, View.EnemyBonus, View.EnemyStates);
        // The battle is looked up at the tap, since these listeners outlast a single fight.
        // Without a team skill the role is null and the first fighter is shown.
        View.AddListeners(View.WardLeftImg.Get<Button>()!, Sounds.Tap, () => Open(mine, battle?.GetTeam(mine.Camp).teamSkill?.role));
        View.AddListeners(View.WardRightImg.Get<Button>()!, Sounds.Tap, () => Open(theirs, battle?.GetTeam(theirs.Camp).teamSkill?.role));
        Bind(mine, View.LeftBtn, View.MineBack);
        Bind(theirs, View.RightBtn, View.EnemyBack);
        View.AddListeners(View.Beside, Sounds.Close, ClosePanels);
        ClosePanels();
    }

    void Bind(Panel panel, Button open, Button close)
    {
        View.AddListeners(open, Sounds.Tap, () => Open(panel));
        View.AddListeners(close, Sounds.Close, ClosePanels);
        View.AddListeners(panel.Before, Sounds.Tap, () => Turn(panel, -1));
        View.AddListeners(panel.After, Sounds.Tap, () => Turn(panel, 1));
    }

    void ClosePanels()
    {
        mine.Window.Active = theirs.Window.Active = false;
        View.Beside.Object.Active = false;
    }

    /// <summary>Opens a panel and closes the other one, whose place the descriptions of buffs need.</summary>
    /// <param name="role">Fighter to show; null for the first one.</param>
    void Open(Panel panel, RoleBase? role = null)
    {
        // Has to come first: it also switches off Beside, which is needed again for the panel
        // about to open.
        ClosePanels();
        View.Beside.Object.Active = true;
        // The role must belong to the panel's own side, because Refresh applies this index to that
        // side's team.
        panel.Index = role == null ? 0 : role.Team.roles.IndexOf(role);
        View.Open(panel.Window);
        Refresh(panel);
    }

    /// <summary>Shows the fighter before or after the present one.</summary>
    void Turn(Panel panel, int by)
    {
        // Stops at the ends instead of going round: with 3 fighters, index 2 and a step of 1 give
        // 3, which is clamped back to 2.
        if (battle?.GetTeam(panel.Camp).roles.Count is { } count) panel.Index = Math.Clamp(panel.Index + by, 0, count - 1);
        Refresh(panel);
    }

    void Refresh(Panel panel)
    {
        if (battle?.GetTeam(panel.Camp) is not { } team) return;
        RoleBase role = team.roles[panel.Index];
        panel.Before.Object.Active = panel.Index > 0;
        panel.After.Object.Active = panel.Index + 1 < team.roles.Count;
        string colour = role.IsEnemy ? "#FF8A75" : "#7FC0FF";
        string stars = GameUtil.GetText(FightTexts.Stars, role.data.hero.star), level = GameUtil.GetText(Words.LevelIs, role.data.hero.level);
        panel.Name.Text = $"<color={colour}>{role.row.hero_name}</color> <color=#FFD700>{stars}</color> {level}";

        // Three labels side by side form one table, so the builders must keep the same number of
        // lines. Rows go in through Add, which gives an empty cell its line break too.
        StringBuilder names = new(GameUtil.GetText(FightTexts.Attributes));
        StringBuilder values = new($"<color=#F0D79A>{GameUtil.GetText(FightTexts.OwnValue)}</color>");
        StringBuilder bonus = new($"<color=#F0D79A>{GameUtil.GetText(FightTexts.Bonus)}</color>");
        // Only the chances below are worked out from this sheet; the plain rows show attr and
        // attrEx separately.
        HeroAttrSheet now = role.data.attrBattle;
        // Walks the enum by number, so the order of its members is the order of the rows, and the
        // extra rows hang on to the attribute they follow.
        for (HeroAttrEnum attribute = HeroAttrEnum.E_Hp; attribute <= HeroAttrEnum.E_Control; attribute++)
        {
            Add(GameUtil.GetAttrName(attribute), $"{role.data.attr[attribute]}", Signed(role.data.attrEx[attribute]));
            if (attribute == HeroAttrEnum.E_Hp && !role.IsEnemy) Add(GameUtil.GetText(FightTexts.Shield), $"{role.data.mWall}");
            else if (attribute == HeroAttrEnum.E_CritDam)
            {
                // The extra chance is passed as 0 here because it has its own row below; the
                // resist chance takes its extra in at once.
                Add(GameUtil.GetText(FightTexts.CritChance), Percent(Calculator.CalCritRate(now.crit, 0)));
                Add(GameUtil.GetText(FightTexts.ExtraCritChance), Percent(now.critRateEx));
            }
            else if (attribute == HeroAttrEnum.E_Control)
                Add(GameUtil.GetText(FightTexts.ResistChance), Percent(Calculator.CalControlRate(now.control, now.controlRateEx)));
        }
        Add(GameUtil.GetAttrName(HeroAttrEnum.E_DamReduce), Percent(role.data.attr.damReduce), Percent(role.data.attrEx.damReduce));
        // The last column holds the scale of the next round's energy here, not a bonus of the
        // fighter.
        Add(GameUtil.GetText(FightTexts.TeamEnergy), $"{team.TotalEnergy}", $"{team.nextRoundEnergyScale:0.##}");
        Add(GameUtil.GetText(FightTexts.DodgeChance), $"{(float)role.data.MissRate:0.#}");
        (panel.Names.Text, panel.Values.Text, panel.Bonus.Text) = (names.ToString(), values.ToString(), bonus.ToString());
        ShowStates(panel.States, role);

        void Add(string name, string value, string more = "")
        {
            names.Append('\n').Append(name);
            values.Append('\n').Append(value);
            bonus.Append('\n').Append(more);
        }

        // Takes a share of one: 0.256 becomes 25.6% and 0.5 becomes 50%.
        static string Percent(float share) => $"{share * 100:0.#}%";
        static string Signed(int value) => value == 0 ? "0" : $"<color={(value > 0 ? "#8FE06A" : "#FF7A65")}>{value}</color>";
    }

    /// <summary>Describes the team skill and the buffs of a fighter.</summary>
    static void ShowStates(Label label, RoleBase role)
    {
        const float Edge = 44, Highest = 730;
        const int LongFight = 100;   // rounds from which on a buff doesn't say when it ends
        List<string> lines = [];
        if (role.Team.teamSkill is { } skill && skill.role == role)
        {
            // A sub-skill may be the one that has begun; the main skill describes both.
            ResSkillData main = role.skills.GetSkillById(skill.main_skillid)?.row ?? skill.row;
            Add(main.skill_name, SkillCellPresenter.BuildSkillDesc(main, (uint)skill.level));
        }
        // Buffs of one name share a line: three of them show ×3 in place of an amount, with the
        // description of the first and the longest time left.
        foreach (IGrouping<string, BuffBase> alike in role.buffs.Shown.GroupBy(static buff => buff.ShownName))
        {
            BuffBase first = alike.First();
            string amount = alike.Count() > 1 ? $"×{alike.Count()}" : Amount(first);
            int rounds = alike.Max(static buff => buff.RoundsLeft);
            string ends = rounds is > 0 and < LongFight ? GameUtil.GetText(FightTexts.RoundsLeft, rounds) : "";
            Add(alike.Key + amount, ends + first.ShownDescription);
        }
        lines.Add($"<color=#B9A88C>{GameUtil.GetText(FightTexts.ControlExplained)}</color>");
        label.Text = string.Join('\n', lines);
        // The text must be set before this, as the height is measured from it: 300 gives a note of
        // 344, and from 686 on it stays at 730.
        SceneObject note = label.Object.Parent!;
        note.Rect!.SizeDelta = note.Rect.SizeDelta with { Y = Math.Min(label.Measure(label.Object.Rect!.Size.X).Y + Edge, Highest) };

        static string Amount(BuffBase buff)
        {
            // A zero in the buff's row hides the amount, whatever Value holds. Otherwise the sign
            // is dropped, and a Value of 0.15 reads 15% unless the group adds plain numbers.
            if (buff.group.buff_value == 0) return "";
            float value = Math.Abs(buff.Value);
            return buff.group.IsAdd() ? $" {value:0}" : $" {value * 100:0.#}%";
        }

        // Wide spaces around the description are cut, since one is already put between it and the
        // name.
        void Add(string name, string what) => lines.Add($"<color=#F0D79A>{name}</color>　{what.Trim('　')}");
    }
}
