namespace Qelmarch.Game;

// The player's heroes, and how new ones join.
public sealed partial class CNetSys
{
    public HeroOneCS? GetHero(uint heroId)
    {
        foreach (HeroOneCS hero in heroDataCS.heros) if (hero.id == heroId) return hero;   // called too often for a closure
        return null;
    }

    public bool IsContainHero(uint heroId) => GetHero(heroId) != null;

    /// <summary>Force with which a hero or a monster fights. For the main hero it depends on the skills in use.</summary>
    public FeatureEnum GetHeroFeature(uint heroId) => FeatureOf(heroId, GetHero(heroId));

    /// <param name="hero">Record of the hero; null when the player doesn't have this hero.</param>
    internal static FeatureEnum FeatureOf(uint heroId, HeroOneCS? hero)
    {
        if (heroId != MainHero) return TableResMgr.GetRecordById<ResHeroData>(heroId)?.hero_feature ?? FeatureEnum.E_Magic;
        List<SkillDataCS> used = hero?.skill_lst.FindAll(static skill => skill.used) ?? [];
        bool isInner = used.Count == 0 || used.Exists(IsOfInnerForce);
        return isInner ? FeatureEnum.E_Magic : FeatureEnum.E_Power;

        static bool IsOfInnerForce(SkillDataCS skill) => TableResMgr.GetRecordById<ResSkillData>(skill.id)?.feature_flag == FeatureEnum.E_Magic;
    }

    /// <summary>Percent that an attribute of a hero adds to a chance. Hero 0 stands for the main hero.</summary>
    static float LuckOf(HeroAttrEnum attr, uint heroId = 0) =>
        Instance.GetHero(heroId == 0 ? MainHero : heroId) is { } hero ? HeroAttrSheet.Compute(hero).Rate(attr) : 0;

    [Promised] public uint GetHeroStar(uint heroId) => GetHero(heroId)?.star ?? 0;

    [Promised] public HeroTravelOneCS? GetHeroTravel(uint heroId) => heroTravelCS.list.Find(travel => travel.hero_id == heroId);

    /// <summary>Adds a hero. A hero who is already there becomes chips.</summary>
    public void AddHeroOne(uint heroId, bool isBattle = false)
    {
        if (IsContainHero(heroId))
        {
            AddDuplicate(heroId);
            return;
        }
        if (TableResMgr.GetRecordById<ResHeroData>(heroId) is not { } row)
        {
            Log.Error($"ID：{heroId} is not exist in ResHeroTable!");
            return;
        }
        if (!row.is_main) Tips.Send(NoticeTexts.HeroJoined, GameUtil.ColorText(row.hero_name, ETextColor.Normal_Yellow));
        var hero = new HeroOneCS
        {
            id = heroId,
            is_player = row.is_main,
            level = 1,
            star = row.data.star,
            station = (int)row.data.station,
            is_battle = isBattle,
        };
        if (row.is_main)
        {
            AddSkills(hero, SkillSets.SkillsOf(SkillSets.First), used: true);
            AddSkills(hero, SkillSets.SkillsOf(SkillSets.Second), used: false);
            foreach (SkillDataCS skill in hero.skill_lst) skill.used &= !skill.islock;
            // the main hero has the level of the account, also after the record was lost
            hero.level = accountCS.level;
            hero.exp = accountCS.exp;
            foreach (SkillDataCS skill in hero.skill_lst) skill.islock = IsSkillLocked(hero, skill.id);
        }
        else AddSkills(hero, row.skillList, used: true);

        heroDataCS.heros.Add(hero);
        heroDataCS.heros.Sort((a, b) => a.id.CompareTo(b.id));
        SaveHeroes(hero);
        NotifyNet.Event.Fire(CNetMsgID.E_Hero_NewHero);
    }

    /// <summary>Adds a hero; further copies become chips.</summary>
    public void AddHeros(uint heroId, uint count)
    {
        if (count > 0 && !IsContainHero(heroId))
        {
            AddHeroOne(heroId);
            count--;
        }
        if (count > 0 && IsContainHero(heroId)) AddDuplicate(heroId, count);
    }

    /// <summary>Adds a hero for chips.</summary>
    public bool CompoundHero(uint heroId)
    {
        if (IsContainHero(heroId)) return Refuse(RefusalTexts.HeroIsHereAlready);
        if (TableResMgr.GetRecordById<ResHeroData>(heroId) is not { } row || GetItemData(heroId) is not { } item) return false;
        if (!ReduceItemOne(item.data.chip_id, (uint)GameUtil.GetLevelLimitByKind((int)row.data.star))) return Refuse(MissingTexts.HeroChips);
        AddHeroOne(heroId);
        RecordItemsAction(ItemLogIds.InvitedHero, heroId, 1);
        AudioManager.Instance.PlaySound(Sounds.HeroUp);
        return true;
    }

    /// <summary>Adds the chips that copies of a hero become.</summary>
    void AddDuplicate(uint heroId, uint copies = 1)
    {
        uint count = GameUtil.GetHeroStarLimit(heroId) * copies;
        if (count == 0 || GetItemData(heroId) is not { } item) return;
        string name = GameUtil.ColorText($"{item.item_name}*{count}", ETextColor.Normal_Yellow);
        AddItemOne(item.data.chip_id, count, GameUtil.GetText(NoticeTexts.HeroBecameChips, name));
        RecordItemsAction(ItemLogIds.MetHeroAgain, item.data.chip_id, count);
    }

    /// <summary>Fits the heroes to the tables, which a new version may have changed. Skills that stay keep their levels.</summary>
    void FitHeroes()
    {
        foreach (HeroOneCS hero in heroDataCS.heros)
        {
            ResHeroData? row = TableResMgr.GetRecordById<ResHeroData>(hero.id);
            if (row == null)
            {
                hero.is_battle = false;
                continue;
            }
            List<SkillDataCS> before = hero.skill_lst;
            hero.skill_lst = [.. SkillsOf(row).Select(id => before.Find(skill => skill.id == id) ?? NewSkill(hero, id, used: !row.is_main))];
            if (row.is_main && before.Exists(skill => skill.used && !hero.skill_lst.Contains(skill))) ReplaceLostSkills(hero);
        }
        if (TableResMgr.GetRecordById<ResHeroData>(heroDataCS.moveRoleId) == null) heroDataCS.moveRoleId = MainHero;
    }

    /// <summary>Lets the main hero use the first unlocked skill of each empty place. Otherwise a normal attack could be missing.</summary>
    static void ReplaceLostSkills(HeroOneCS hero)
    {
        bool usesSecond = hero.skill_lst.Exists(static skill => skill.used && SkillSets.Holds(SkillSets.Second, skill.id));
        foreach (List<ResSkillData> place in SkillSets.PlacesOf(usesSecond ? SkillSets.Second : SkillSets.First))
        {
            List<SkillDataCS> choices = hero.skill_lst.FindAll(skill => place.Exists(choice => choice.data.id == skill.id));
            if (!choices.Exists(static skill => skill.used)) choices.Find(static skill => !skill.islock)?.used = true;
        }
    }

    static IEnumerable<uint> SkillsOf(ResHeroData hero) =>
        hero.is_main ? SkillSets.SkillsOf(SkillSets.First).Concat(SkillSets.SkillsOf(SkillSets.Second)) : hero.skillList;

    static void AddSkills(HeroOneCS hero, IEnumerable<uint> skills, bool used) =>
        hero.skill_lst.AddRange(skills.Select(id => NewSkill(hero, id, used)));

    static SkillDataCS NewSkill(HeroOneCS hero, uint id, bool used) => new() { id = id, level = 1, used = used, islock = IsSkillLocked(hero, id) };

    /// <summary>True until the hero has the level or the star that a skill needs.</summary>
    static bool IsSkillLocked(HeroOneCS hero, uint skillId) =>
        TableResMgr.GetRecordById<ResSkillData>(skillId)?.data is { lock_type: not LockKind.None } skill
        && (skill.lock_type == LockKind.Level ? hero.level : hero.star) < skill.lock_limit;

    /// <summary>Unlocks the skills whose level or star was reached, and tells of them.</summary>
    void RefreshLocks()
    {
        foreach (HeroOneCS hero in heroDataCS.heros)
            foreach (SkillDataCS skill in hero.skill_lst)
            {
                bool waited = skill.islock;
                skill.islock = IsSkillLocked(hero, skill.id);
                if (waited && !skill.islock && hero.is_battle) TellSkill(hero, skill);
            }
    }

    /// <summary>Tells that a hero has learnt a skill. The main hero's skills have to be chosen before they are used.</summary>
    static void TellSkill(HeroOneCS hero, SkillDataCS skill) =>
        Tips.SendAlways(hero.id == MainHero ? NoticeTexts.SkillToChoose : NoticeTexts.SkillLearnt, GameUtil.GetItemName(hero.id),
            GameUtil.ColorText(TableResMgr.GetRecordById<ResSkillData>(skill.id)!.skill_name, ETextColor.Normal_Yellow), SkillSets.NameOf(skill.id));

    /// <summary>Saves the heroes and tells the pages that show them. Null when more than one has changed.</summary>
    static void SaveHeroes(HeroOneCS? hero = null)
    {
        LocalSave(SaveRequestId.E_HeroDataCS);
        TellHero(hero);
    }

    /// <summary>Tells the pages that show a hero; null when more than one has changed.</summary>
    static void TellHero(HeroOneCS? hero) => NotifyNet.Event.Fire(CNetMsgID.E_Hero_UpdateHero, CHerooneCS.Get(hero?.id ?? 0));
}
