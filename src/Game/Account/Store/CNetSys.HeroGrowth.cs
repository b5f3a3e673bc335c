namespace Qelmarch.Game;

// Levels, stars and skills of heroes.
public sealed partial class CNetSys
{
    public const uint UsualStars = GrowthPrices.UsualStars;

    /// <summary>True when experience is lost on the hero, because there is no higher level.</summary>
    internal static bool IsAtTopLevel(HeroOneCS hero) => hero.level >= RemoteSetControl.VersionLevelLimit;

    /// <summary>Adds experience, for companions up to the level of the player. False when some of it was lost.</summary>
    public bool ImproveHeroExp(uint heroId, uint exp)
    {
        if (GetHero(heroId) is not { } hero || GameUtil.GetLevelExp(hero.level, hero.is_player) == 0) return false;
        if (IsAtTopLevel(hero)) return false;
        uint oldLevel = hero.level, oldExp = hero.exp;
        HeroLevel risen = hero.is_player
            ? HeroLevels.RaiseMainHero(oldLevel, oldExp, exp)
            : HeroLevels.RaiseCompanion(oldLevel, oldExp, exp, accountCS.level);
        hero.level = risen.Level;
        hero.exp = risen.Exp;
        if (hero.is_player)
        {
            accountCS.level = hero.level;
            accountCS.exp = hero.exp;
            if (hero.level > oldLevel) AudioManager.Instance.PlaySound(Sounds.LevelUp);
        }
        // Told once when the bar is full, not again after each fight. Companions are often full, and their tips would push out those of rewards.
        bool hasGained = hero.level != oldLevel || hero.exp != oldExp;
        if (hero.is_player && hasGained && !risen.IsAllTaken) Tips.SendAlways(RefusalTexts.TopLevelReached, GameUtil.GetItemName(heroId));
        if (hero.level != oldLevel) RefreshLocks();
        LocalSave(SaveRequestId.E_AccountDataCS);
        LocalSave(SaveRequestId.E_HeroDataCS);
        TellGrowth(hero);
        return risen.IsAllTaken;
    }

    /// <summary>Sets the level of a hero, for the main hero also that of the account.</summary>
    [Promised]
    public void ImproveLevel(uint heroId, uint level)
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
    ResHeroRiseInfo? RisenLimits(uint heroId) => GetHero(heroId)?.rise.is_rise == true ? RiseSteps.Find(RiseSteps.Breakthrough)?.data : null;

    /// <summary>Gives a hero another star for chips, and from the eleventh on also for pills.</summary>
    public bool ImproveHeroStar(uint heroId)
    {
        if (GetHero(heroId) is not { } hero || hero.star >= GetStarLimit(heroId) || GetItemData(heroId) is not { } item)
            return Refuse(RefusalTexts.NoMoreStars);
        var chips = new KeyPairVal(item.data.chip_id, (uint)GameUtil.GetLevelLimitByKind((int)hero.star + 1));
        var pills = new KeyPairVal(AppHelper.Rise_DanChip, GrowthPrices.PillsForStar(hero.star + 1));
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
        KeyPairVal[] price = GrowthPrices.ForSkill(row, skill.level);
        if (!HasItems(price[..1])) return Refuse(MissingTexts.SkillBooks);
        if (!ReduceItems(price)) return Refuse(MissingTexts.NamedItem, GameUtil.GetItemName(AppHelper.Rise_SkillBookChip));
        skill.level++;
        AudioManager.Instance.PlaySound(Sounds.SkillUp);
        SaveHeroes(hero);
        return true;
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
        {
            bool isReplaced = usedSkillId == 0 ? !keepOthers : known.id == usedSkillId;
            if (isReplaced) known.used = false;
        }
        skill.used = true;
        SaveHeroes(hero);
    }

    /// <summary>Changes to the other set of equipment and martial arts.</summary>
    public void MainPlayerChange(uint heroId)
    {
        if (GetHero(heroId) is not { } hero) return;
        hero.index = 1 - hero.index;
        Tips.Send(NoticeTexts.OutfitChanged, hero.index + 1);
        SaveHeroes(hero);
    }

    static void TellGrowth(HeroOneCS hero)
    {
        if (hero.is_player) NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateAttribute);
        else TellHero(hero);
    }
}
