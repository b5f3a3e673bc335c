namespace Qelmarch.Game;

/// <summary>Shows skills in their cells, and writes their descriptions.</summary>
public static partial class SkillCellPresenter
{
    /// <summary>Shows a skill without a level.</summary>
    public static void FillSkillCell(SkillLittleItemView? view, ResSkillData? skill, bool grey = false)
    {
        if (view == null || skill == null) return;
        view.SkillImg_Image.Sprite = Sign(skill);
        view.SkillImg_Image.Object.GetAbove<Group>()!.Tone = grey ? Tone.Grey : Tone.Colour;
        view.Type_Image.Sprite = Assets.Sprite(GameUtil.GetSkillTypeIcon(skill.data.type));
        view.SkillLevel_Text.Text = "";
    }

    /// <summary>Shows a skill of a hero, grey until it is learnt.</summary>
    public static void FillSkillCell(SkillLittleItemView? view, SkillDataCS entry)
    {
        FillSkillCell(view, RowOf(entry), entry.islock);
        if (view != null && !entry.islock) view.SkillLevel_Text.Text = $"+{entry.level}";
    }

    /// <summary>Shows a skill that isn't learnt, and what unlocks it.</summary>
    /// <param name="enemy">Name of the enemy whose skill it is; it needs no unlocking then.</param>
    public static void FillSkillCell(SkillBreakCellView? view, ResSkillData? skill, string enemy = "")
    {
        if (view == null || skill == null) return;
        FillSkillCell((SkillLittleItemView)view, skill, grey: enemy == "");
        FillLock(view, skill, learnt: false, star: 0);
        if (enemy == "") return;
        view.SkillName_Text.Text += $"　<color=#B9A88C>{enemy}</color>";
        view.LockContent_Text.Text = view.StarNeed_Text.Text = "";
        view.StartGroup.Object.Active = false;
    }

    /// <summary>Shows a skill of a hero with its name, and what unlocks it.</summary>
    /// <param name="star">Present stars of the hero.</param>
    public static void FillSkillCell(SkillBreakCellView? view, SkillDataCS entry, uint star)
    {
        if (view == null || RowOf(entry) is not { } skill) return;
        FillSkillCell((SkillLittleItemView)view, entry);
        FillLock(view, skill, !entry.islock, star);
    }

    /// <summary>Shows one of the skills between which the main hero chooses.</summary>
    public static void FillSkillCell(SmallSkillCellView? view, ResSkillData? skill, SkillDataCS entry)
    {
        if (view == null || skill == null) return;
        FillSkillCell((SkillLittleItemView)view, entry);
        view.SkillName_Text.Text = skill.skill_name;
        view.Flag_Image.Active = entry.used;
        view.Brief_Text.Text = InBrief(skill, entry.level);
        view.Lock_Text.Text = entry switch
        {
            { islock: true } => GameUtil.ColorText(
                skill.data.lock_type == LockKind.Level ? GameUtil.GetText(Words.Level, skill.data.lock_limit) : GameUtil.GetText(Words.NotLearnt),
                ETextColor.Normal_Red),
            { used: true } => "",
            _ => GameUtil.ColorText(GameUtil.GetText(Words.NotInUse), ETextColor.Normal_Blue),
        };
    }

    public static void SetSelected(SkillLittleItemView? view, bool on) => view?.CheckType_Image.Active = on;

    /// <summary>Describes a skill, beside its next level if there is one.</summary>
    /// <param name="level">0 when the skill isn't learnt; no next level is shown then.</param>
    /// <param name="limit">Highest level that the hero can reach.</param>
    public static void FillSkillCell(SkillDetailView? view, ResSkillData? skill, uint level = 0, uint limit = 0)
    {
        if (view == null || skill == null) return;
        bool grows = level > 0 && level < limit && skill.data.can_lvup;
        view.Split(grows);
        FillSkillEffect(view.Now, skill, level, GameUtil.GetText(grows ? Words.Now : Words.Effect));
        if (grows) FillSkillEffect(view.Next, skill, level + 1, GameUtil.GetText(Words.NextLevel, GameUtil.GetText(Words.Effect)));
    }

    public static void FillSkillEffect(SkillEffectView view, ResSkillData skill, uint level, string title = "")
    {
        view.Title_Text.Text = title;
        bool throws = skill.attach_flag is >= OneStateEnum.E_Floating and <= OneStateEnum.E_Fall;
        string body = throws ? $"\n<color=#B9A88C>{GameUtil.GetText(HeroTexts.ChaseExplained, skill.attach_state_str)}</color>" : "";
        view.Desc_Text.Text = BuildSkillDesc(skill, level, withNote: true) + body;
        view.Rest.Text = Rounds(skill.data.cd);
        view.FirstRest.Text = Rounds(skill.data.entry_cd);
        view.Energy.Text = $"{skill.data.need_energy}";
        view.State.Text = skill.attach_state_str;
        view.State.Object.Active = skill.attach_flag != OneStateEnum.E_None;   // the other states are named in the description
    }

    static void FillLock(SkillBreakCellView view, ResSkillData skill, bool learnt, uint star)
    {
        view.SkillName_Text.Text = skill.skill_name;
        view.LockContent_Text.Text = learnt
            ? GameUtil.ColorText(GameUtil.GetText(Words.Learnt), ETextColor.Normal_Green)
            : GameUtil.ColorText(GameUtil.GetText(Words.NotLearnt), ETextColor.Normal_Red);
        bool byStar = skill.data.lock_type == LockKind.Star;
        view.StarNeed_Text.Text = byStar || learnt ? "" : GameUtil.GetText(Words.OpensAtLevel, Math.Max(1, skill.data.lock_limit));
        view.StartGroup.Object.Active = byStar;
        if (byStar) view.StartGroup.BindDataSource((int)skill.data.lock_limit, 5, gray: star < skill.data.lock_limit);
    }

    /// <summary>The round icon of a skill.</summary>
    public static Sprite? Sign(ResSkillData skill) => Assets.Sprite(skill.skill_icon.Replace("icon/", "round/"));

    static string Rounds(uint count) => count == 0 ? GameUtil.GetText(Words.NoState) : GameUtil.GetText(Words.Rounds, count);

    /// <summary>Skills of a hero that can be shown. Those without a table row, which old saves may have, are logged.</summary>
    public static List<SkillDataCS> KnownSkillsOf(HeroOneCS hero)
    {
        ILookup<bool, SkillDataCS> skills = hero.skill_lst.ToLookup(static skill => RowOf(skill) != null);
        foreach (SkillDataCS unknown in skills[false]) Log.Error($"id:{unknown.id} not exist in SkillTable!");
        return [.. skills[true]];
    }

    static ResSkillData? RowOf(SkillDataCS entry) => TableResMgr.GetRecordById<ResSkillData>(entry.id);
}
