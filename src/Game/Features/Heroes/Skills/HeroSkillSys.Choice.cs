namespace Qelmarch.Game;

// The own hero has two sets of five rows; one skill of each row is in use. Both sets at once don't go together.
public sealed partial class HeroSkillSys
{
    const uint FirstSet = 10000, SecondSet = 10001;
    /// <summary>In the third row; the guide shows it.</summary>
    const int SecondChase = 7;

    ETabType set = ETabType.Skill_SetOne;
    ResSkillData? chosen;
    /// <summary>The one of its row that is in use; 0 without one.</summary>
    uint neighbour;

    void BindChoice()
    {
        set = ETabType.Skill_SetOne;
        View.SetOne_Toggle.SetState(true);
        View.AddListeners(View.CloseBtn_Image, Sounds.Close, () => View.Close(View.UsePanel));
        View.AddListeners(View.SellBtn_Button, Sounds.Tap, Use);
        View.AddListeners(View.ChangeBtn, Sounds.Tap, () => { if (IsOldEnoughOrTell()) AskForOutfit(); });
        View.ChangeBtn.SetReady(AccountMag.Level >= FirstChoices);
    }

    /// <summary>Whoever changes into nothing should know it before.</summary>
    static void AskForOutfit()
    {
        if (Account.GetHero(ResHeroData.MainHero) is not { } hero) return;
        int pieces = (hero.index == 0 ? hero.arm_lst2 : hero.arm_lst).Count;
        string there = pieces > 0 ? $"那一身有{pieces}件装备。" : "那一身还空着，身上这些留在这一身。";
        ConfirmWinSys.Ask($"是否把装备功法切换到另外一套？\n阿欠能备两身行头，各配各的功法，招式不变。\n{there}", static () => Account.MainPlayerChange(ResHeroData.MainHero), "切换套装");
    }

    void ChooseSet(ETabType? tab)
    {
        if (tab == set || tab is not (ETabType.Skill_SetOne or ETabType.Skill_SetTwo)) return;
        if (!IsOldEnoughOrTell())
        {
            View.SetOne_Toggle.SetState(true);
            return;
        }
        set = tab.Value;
        Refresh();
    }

    void ShowChoice(HeroOneCS record)
    {
        (ResSkillData Skill, List<ResSkillData> Row)[] all =
            [.. RowsOf(set == ETabType.Skill_SetOne ? FirstSet : SecondSet).SelectMany(row => row, (row, skill) => (skill, row))];
        WardBearer? ahead = Ward.Ahead is { IsOpen: true } known ? known.Bearer : null;
        Sprite? sign = ahead == null ? null : Ward.PictureOf(ahead.Ward.Sign);
        View.Rows.BindDataSource(all.Length, (cell, i) =>
        {
            (ResSkillData skill, List<ResSkillData> row) = all[i];
            if (record.skill_lst.Find(one => one.id == skill.data.id) is not { } entry)
            {
                cell.Active = false;
                return;
            }
            SmallSkillCellView view = cell.Get<SmallSkillCellView>()!;
            SkillCellPresenter.FillSkillCell(view, skill, entry);
            view.Ward_Image.Sprite = sign;
            view.Ward_Image.Object.Active = !entry.islock && ahead?.FindWeakSpot()?.Shows(skill) == true;
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => OpenUsePanel(record, skill, entry, row));
        });
    }

    void OpenUsePanel(HeroOneCS record, ResSkillData skill, SkillDataCS entry, List<ResSkillData> row)
    {
        chosen = skill;
        neighbour = record.skill_lst.Find(one => one.used && row.Exists(other => other.data.id == one.id))?.id ?? 0;
        SkillCellPresenter.FillSkillCell(View.Chosen, entry, record.star);
        SkillCellPresenter.FillSkillEffect(View.Effect, skill, entry.level, GameUtil.GetText(Words.Effect));
        View.SellBtn_Button.Interactable = !entry.used;
        View.SellBtn_Button.Words = entry.used ? "正在用" : entry.islock ? "还没学会" : "使用";
        View.SellBtn_Button.SetReady(!entry.islock);
        View.Open(View.UsePanel);
    }

    void Use()
    {
        if (chosen is not { } skill || Account.GetHero(ResHeroData.MainHero) is not { } hero) return;
        bool byStar = skill.data.lock_type == LockKind.Star;
        if (skill.data.lock_type != LockKind.None && (byStar ? hero.star : hero.level) < skill.data.lock_limit)
        {
            MessageTipSys.ShowMessage(byStar ? Because.StarTooLowForSkill : Because.LevelTooLowForSkill);
            AudioManager.Instance.PlaySound(Sounds.Refused);
            View.Close(View.UsePanel);
            return;
        }
        if (neighbour != 0 || SharesSet(hero, skill))
        {
            Account.MainPlayerUseSkill(hero.id, neighbour, skill.data.id, keepOthers: true);
            View.Card.Rejoice();
            return;
        }
        ResSkillData[] used = [.. MainPlayerSys.Instance.GetMainHeroEntry()!.Skills], others = OtherSet(hero, skill);
        string force = GameUtil.GetText(others[0].feature_flag == FeatureEnum.E_Magic ? Words.InnerSkills : Words.OuterSkills);
        ConfirmWinSys.Ask(GameUtil.GetText(Questions.ChangeSkillSet, force, PlainBlow(hero, used), PlainBlow(hero, others),
            MainPlayerSys.Instance.GetMainHeroEntry()!.OpenYx ? "功法的异象先关掉。" : ""), () =>
        {
            hero.put_by = [.. used.Select(static one => one.data.id)];
            Account.OpenCloseHeroYx(hero.id, false);
            Account.MainPlayerUseSkill(hero.id, 0, skill.data.id, keepOthers: false);
            foreach (ResSkillData other in others.Where(other => other != skill)) Account.MainPlayerUseSkill(hero.id, 0, other.data.id, keepOthers: true);
        });
    }

    /// <summary>All that he would use with it: what he used when he left that set, else the last that he has learnt.</summary>
    static ResSkillData[] OtherSet(HeroOneCS hero, ResSkillData skill)
    {
        return [.. RowsOf(Holds(SecondSet, skill.data.id) ? SecondSet : FirstSet).Select(UsedOf).OfType<ResSkillData>()];

        ResSkillData? UsedOf(List<ResSkillData> row) => row.Contains(skill) ? skill
            : row.Find(other => Knows(other) && hero.put_by.Contains(other.data.id)) ?? row.FindLast(Knows);

        bool Knows(ResSkillData other) => hero.skill_lst.Exists(one => one.id == other.data.id && !one.islock);
    }

    static int PlainBlow(HeroOneCS hero, ResSkillData[] moves) =>
        Array.Find(moves, static move => move.data.type == SkillTypeEnum.E_Normal) is { } plain
            ? BlowOf(hero, plain, hero.skill_lst.Find(one => one.id == plain.data.id)!.level) : 0;

    static int BlowOf(HeroOneCS hero, ResSkillData move, uint level) => (int)Calculator.UsualBlow(move.feature_flag, HeroAttrSheet.Compute(hero),
        move.data.ratio * (move.data.can_lvup ? Calculator.LevelFactor((int)level) : 1));

    /// <summary>Where the table doesn't count them.</summary>
    const int WholeLine = 3;

    /// <summary>First whom it gives something to go on with, then how much it does to all whom it hits. What doesn't hit is a matter of taste.</summary>
    public static bool IsBetter(ResSkillData one, ResSkillData other)
    {
        if (!Hits(one) || !Hits(other)) return true;
        (int follow, int followed) = (Followers(one).Count(), Followers(other).Count());
        return follow != followed ? follow > followed : InAll(one) > InAll(other);

        static float InAll(ResSkillData move) => move.data.ratio * (move.data.hurt_count > 0 ? move.data.hurt_count : WholeLine);
    }

    static bool Hits(ResSkillData move) => move.data is { effect: EffectEnum.E_Hurt, ratio: > 0 };

    /// <summary>Who of the team goes on where it throws somebody.</summary>
    static IEnumerable<string> Followers(ResSkillData move) => MainPlayerSys.Instance.GetBattleHeroes().Where(hero => move.attach_flag != 0
        && hero.Record!.skill_lst.Exists(one =>
            one is { used: true, islock: false } && TableResMgr.GetRecordById<ResSkillData>(one.id)?.chase_type == move.attach_flag))
        .Select(static hero => hero.HeroData.hero_name);

    /// <summary>Somebody else throws people there, too, or he himself by another move.</summary>
    static bool IsBegunByOthers(ResSkillData move) => MainPlayerSys.Instance.GetBattleHeroes().Exists(hero => hero.Record!.skill_lst.Exists(one =>
        one is { used: true, islock: false } && one.id != move.data.id
        && TableResMgr.GetRecordById<ResSkillData>(one.id)?.attach_flag == move.attach_flag));

    /// <summary>Whether there is something to choose.</summary>
    public static bool Offers(HeroOneCS hero, uint move) => hero.level >= FirstOffer && InPlaceOf(hero, move) != null;

    static SkillDataCS? InPlaceOf(HeroOneCS hero, uint move) =>
        hero.skill_lst.Find(one => one.used && one.id != move && RowOf(move).Exists(skill => skill.data.id == one.id));

    static List<ResSkillData> RowOf(uint move) => RowsOf(FirstSet).Concat(RowsOf(SecondSet)).First(row => row.Exists(skill => skill.data.id == move));

    /// <summary>What is in use belongs to the same set.</summary>
    static bool SharesSet(HeroOneCS hero, ResSkillData skill) =>
        hero.skill_lst.Find(one => one.used) is { } used && ((uint[])[FirstSet, SecondSet]).Any(set => Holds(set, skill.data.id) && Holds(set, used.id));

    /// <summary>What the tab is called behind which it lies.</summary>
    public static string SetOf(uint skillId) => GameUtil.GetText(Holds(SecondSet, skillId) ? Words.SecondSet : Words.FirstSet);

    static bool Holds(uint set, uint skillId) => RowsOf(set).Any(row => row.Exists(skill => skill.data.id == skillId));

    static List<ResSkillData>[] RowsOf(uint set) => TableResMgr.GetRecordById<ResPlayerSkillsData>(set)?.Places ?? [];
}
