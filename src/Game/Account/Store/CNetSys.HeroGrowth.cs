namespace Qelmarch.Game.Account;

// Levels, stars and skills of heroes.
public sealed partial class CNetSys
{
    /// <summary>Most stars before the breakthrough.</summary>
    public const uint UsualStars = 10;

    /// <summary>Adds experience, for companions up to the level of the player. False when some of it was lost.</summary>
    public bool ImproveHeroExp(uint heroId, uint exp)
    {
        if (GetHero(heroId) is not { } hero || GameUtil.GetLevelExp(hero.level, hero.is_player) == 0) return false;
        if (hero.level >= RemoteSetControl.VersionLevelLimit) return false;
        (uint level, uint had) = (hero.level, hero.exp);
        bool all = hero.is_player ? GainPlayerExp(hero, exp) : GainCompanionExp(hero, exp);
        // told once when the top is reached, not again after each fight
        if (hero.is_player && !all && (hero.level, hero.exp) != (level, had))
            Tips.Send(RefusalTexts.TopLevelReached, GameUtil.GetItemName(heroId));
        if (hero.level != level) RefreshLocks();
        LocalSave(SaveRequestId.E_AccountDataCS);
        LocalSave(SaveRequestId.E_HeroDataCS);
        TellGrowth(hero);
        return all;
    }

    /// <summary>Adds experience to the main hero, whose level is also that of the account. False at the last level.</summary>
    bool GainPlayerExp(HeroOneCS hero, uint exp)
    {
        ulong have = (ulong)hero.exp + exp;
        uint need = GameUtil.GetLevelExp(hero.level, true);
        bool top = false;
        while (have >= need)
        {
            if (TableResMgr.GetRecordById<ResHeroExpInfo>(hero.level + 1) is not { } next)
            {
                top = true;
                have = need;
                break;
            }
            hero.level++;
            have -= need;
            need = next.player_exp;
            AudioManager.Instance.PlaySound(Sounds.LevelUp);
        }
        hero.exp = (uint)have;
        (accountCS.level, accountCS.exp) = (hero.level, hero.exp);
        return !top;
    }

    /// <summary>Adds experience to a companion, up to one point below the level after the player's. False when that is reached.</summary>
    bool GainCompanionExp(HeroOneCS hero, uint exp)
    {
        long have = (long)hero.exp + exp;
        uint need = GameUtil.GetLevelExp(hero.level, false);
        while (have >= need && hero.level < accountCS.level)
        {
            hero.level++;
            have -= need;
            if (hero.level == accountCS.level) have--;
            need = GameUtil.GetLevelExp(hero.level, false);
            if (have < 0) have = need;   // a companion who reaches the player's level exactly gets a full bar
        }
        bool all = have < need;
        hero.exp = all ? (uint)have : need - 1;
        return all;
    }

    [Promised] public void ImproveLevel(uint heroId, uint level)
    {
        if (GetHero(heroId) is not { } hero) return;
        hero.level = level;
        if (hero.is_player) accountCS.level = level;
        RefreshLocks();
        LocalSave(SaveRequestId.E_HeroDataCS);
        LocalSave(SaveRequestId.E_AccountDataCS);
        TellGrowth(hero);
    }

    /// <summary>Most stars of a hero. The breakthrough raises them.</summary>
    public uint GetStarLimit(uint heroId) => UsualStars + (RisenLimits(heroId)?.star_limit ?? 0);

    /// <summary>Highest level of a hero's skills. The breakthrough raises it.</summary>
    public uint GetSkillLimit(uint heroId) => Value(GainValues.SkillLevels) + (RisenLimits(heroId)?.skill_limit ?? 0);

    /// <summary>Raised limits of a hero; null before the breakthrough.</summary>
    ResHeroRiseInfo? RisenLimits(uint heroId) => GetHero(heroId)?.rise.is_rise == true ? RiseRow(Breakthrough)?.data : null;

    /// <summary>Gives a hero another star for chips, and from the eleventh on also for pills.</summary>
    public bool ImproveHeroStar(uint heroId)
    {
        if (GetHero(heroId) is not { } hero || hero.star >= GetStarLimit(heroId) || GetItemData(heroId) is not { } item)
            return Refuse(RefusalTexts.NoMoreStars);
        var chips = new KeyPairVal(item.data.chip_id, (uint)GameUtil.GetLevelLimitByKind((int)hero.star + 1));
        var pills = new KeyPairVal(AppHelper.Rise_DanChip, GetStarPills(hero.star + 1));
        if (!HasItems([chips])) return Refuse(MissingTexts.HeroChips);
        if (!HasItems([pills])) return Refuse(MissingTexts.NamedItem, GameUtil.GetItemName(pills.id));
        ReduceItems([chips, pills]);
        hero.star++;
        RefreshLocks();
        AudioManager.Instance.PlaySound(Sounds.HeroUp);
        LocalSave(SaveRequestId.E_HeroDataCS);
        TellGrowth(hero);
        return true;
    }

    /// <summary>Pills for a star; 0 up to <see cref="UsualStars"/>.</summary>
    public static uint GetStarPills(uint star) => star <= UsualStars ? 0 : (uint)AppHelper.Rise_DanChip_StarNum * (star - UsualStars);

    /// <summary>Raises a skill for its books, and beyond the usual highest level also for scraps of books.</summary>
    public bool ImproveSkill(uint heroId, uint skillId)
    {
        if (GetHero(heroId) is not { } hero || hero.skill_lst.Find(known => known.id == skillId) is not { islock: false } skill) return false;
        if (skill.level >= GetSkillLimit(heroId)) return false;
        if (TableResMgr.GetRecordById<ResSkillData>(skillId)?.data is not { can_lvup: true } row)
        {
            Log.Error($"id:{skillId} not exist in SkillTable!");
            return false;
        }
        KeyPairVal[] price = GetSkillPrice(row, skill.level);
        if (!HasItems(price[..1])) return Refuse(MissingTexts.SkillBooks);
        if (!ReduceItems(price)) return Refuse(MissingTexts.NamedItem, GameUtil.GetItemName(AppHelper.Rise_SkillBookChip));
        skill.level++;
        AudioManager.Instance.PlaySound(Sounds.SkillUp);
        SaveHeroes(hero);
        return true;
    }

    /// <summary>Books and scraps of books for the next level of a skill. The number of scraps can be 0.</summary>
    public static KeyPairVal[] GetSkillPrice(ResSkillInfo skill, uint level) =>
        [new(skill.book_id, GetSkillCost(skill, level)), new(AppHelper.Rise_SkillBookChip, GetSkillScraps(level))];

    /// <summary>Books for the next level of a skill.</summary>
    public static uint GetSkillCost(ResSkillInfo skill, uint level) =>
        GetItemData(skill.book_id) is { } book
        && TableResMgr.GetRecordById<TabSkillGrowData>(book.quality)?.data.attr.ElementAtOrDefault((int)level - 1) is { } cost ? cost.count : level;

    /// <summary>Scraps of books for the next level of a skill; 0 up to the usual highest level.</summary>
    public static uint GetSkillScraps(uint level)
    {
        uint usual = Value(GainValues.SkillLevels);
        return level < usual ? 0 : AppHelper.Rise_SkillBookChip_SkillNum * (level + 1 - usual);
    }

    /// <summary>Uses a skill in place of another. With <paramref name="usedSkillId"/> 0 it replaces all, unless they are kept.</summary>
    public void MainPlayerUseSkill(uint heroId, uint usedSkillId, uint skillId, bool keepOthers)
    {
        if (GetHero(heroId) is not { } hero) return;
        if (hero.skill_lst.Find(known => known.id == skillId) is not { } skill)
        {
            Log.Error($"主角没有这个技能:{skillId}");
            return;
        }
        foreach (SkillDataCS known in hero.skill_lst)
            if (usedSkillId == 0 ? !keepOthers : known.id == usedSkillId) known.used = false;
        skill.used = true;
        SaveHeroes(hero);
    }

    /// <summary>Changes to the other set of equipment and martial arts.</summary>
    public void MainPlayerChange(uint heroId)
    {
        if (GetHero(heroId) is not { } hero) return;
        hero.index = 1 - hero.index;
        Tips.Send("当前技能适配第{0}套装备、功法!", hero.index + 1);
        SaveHeroes(hero);
    }

    static void TellGrowth(HeroOneCS hero)
    {
        if (hero.is_player) NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateAttribute);
        else TellHero(hero);
    }
}
