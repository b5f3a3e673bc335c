namespace Qelmarch.Game;

// Martial arts, their acupoints, and the true qi that pays for both. Each of a hero's two sets has its own martial arts.
public sealed partial class CNetSys
{
    /// <summary>Item that gives a hero true qi.</summary>
    [Ref(typeof(ResItemInfo))] public const uint XiuLianEgg = 180030;

    /// <summary>Martial arts of the set that a hero uses now.</summary>
    public static List<HeroGongCS> GetHeroGonglist(HeroOneCS hero) => hero.index == 1 ? hero.gong_list2 : hero.gong_list;

    public List<HeroGongCS> GetHeroGonglist(uint heroId) => GetHero(heroId) is { } hero ? GetHeroGonglist(hero) : [];

    public HeroGongCS? GetHeroGongOneByIndex(uint heroId, int index) => index < 0 ? null : GetHeroGonglist(heroId).ElementAtOrDefault(index);

    public HeroGongCS? GetHeroGongOneById(uint heroId, uint gongId) => GetHeroGonglist(heroId).Find(gong => gong.book_id == gongId);

    public HeroGongCS? GetHeroUseGong(uint heroId) => GetHeroGonglist(heroId).Find(gong => gong.isUse);

    /// <summary>The martial art in use, when its special effect is on.</summary>
    public HeroGongCS? GetHeroUseGongFx(uint heroId) => GetHeroGonglist(heroId).Find(gong => gong is { isUse: true, unlock_yx: true, open_yx: true });

    public AcupointOneCS? GetGongAcupoint(uint heroId, int gongIndex, int acupointIndex) =>
        GetHeroGongOneByIndex(heroId, gongIndex)?.open_list.Find(point => point.index == acupointIndex);

    /// <summary>Teaches a hero a martial art; the first is in use at once. False when the hero knows it.</summary>
    public bool AddHeroGong(uint heroId, uint gongId)
    {
        if (GetHero(heroId) is not { } hero || GetHeroGongOneById(heroId, gongId) != null) return false;
        List<HeroGongCS> gongs = GetHeroGonglist(hero);
        gongs.Add(new() { book_id = gongId, level = 1, layer = LayerOf(hero), isUse = gongs.Count == 0 });
        SaveHeroes(hero);
        return true;
    }

    /// <summary>Force of the main hero when a martial art is learnt: 1 for outer, 2 for inner. 0 for companions.</summary>
    uint LayerOf(HeroOneCS hero)
    {
        if (!hero.is_player) return 0;
        return GetHeroFeature(hero.id) == FeatureEnum.E_Power ? 1u : 2;
    }

    public bool RemoveHeroGong(uint heroId, int index) => ChangeGong(heroId, index, (hero, gong) => GetHeroGonglist(hero).Remove(gong));

    /// <summary>Lets a hero use one martial art in place of the others.</summary>
    public void SetHeroGongUse(uint heroId, uint gongId)
    {
        if (GetHero(heroId) is not { } hero) return;
        foreach (HeroGongCS gong in GetHeroGonglist(hero)) gong.isUse = gong.book_id == gongId;
        SaveHeroes(hero);
    }

    /// <summary>Unlocks the special effect of a martial art.</summary>
    public void SetHeroGongYx(uint heroId, uint gongId)
    {
        if (GetHeroGongOneById(heroId, gongId) is not { } gong) return;
        gong.unlock_yx = true;
        SaveHeroes(GetHero(heroId));
    }

    /// <summary>Switches the special effect of the martial art in use on or off; null reverses it.</summary>
    public void OpenCloseHeroYx(uint heroId, bool? on = null)
    {
        if (GetHero(heroId) is not { } hero) return;
        if (GetHeroGonglist(hero).FindLast(gong => gong is { isUse: true, unlock_yx: true }) is { } gong) gong.open_yx = on ?? !gong.open_yx;
        SaveHeroes(hero);
    }

    /// <summary>Adds percent to the chance of the next level, and the pages that were spent on it.</summary>
    public bool HeroGongRate(uint heroId, int index, float addRate, uint addUseCount) => ChangeGong(heroId, index, (_, gong) =>
    {
        gong.rate += addRate;
        gong.useCount = gong.useCount.Plus(addUseCount);
        return true;
    });

    /// <summary>Adds percent to the chance of the next level. Kept until the level rises; failed attempts add to it, too.</summary>
    [Promised]
    public bool HeroGongRateEx(uint heroId, int index, float addRateEx) => ChangeGong(heroId, index, (_, gong) =>
    {
        gong.rate_ex += addRateEx;
        return true;
    });

    /// <summary>Pays for an attempt at the next level. A failed one adds 0 levels.</summary>
    public bool LevelUpHerogong(uint heroId, int index, int expCost, uint levelAdd) => ChangeGong(heroId, index, (hero, gong) =>
    {
        if (!TakeQi(hero, expCost)) return false;
        gong.level += levelAdd;
        gong.rate = gong.useCount = 0;
        if (levelAdd != 0) gong.rate_ex = 0;
        return true;
    });

    /// <summary>Sets a relic into a martial art. False when it has no place left.</summary>
    [Promised]
    public bool SetSarira(uint heroId, int index, uint sariraId) => ChangeGong(heroId, index, (_, gong) =>
    {
        if (gong.sarira_list.Count >= (TableResMgr.GetRecordById<TabGongData>(gong.book_id)?.sarira_list.Count ?? 0)) return false;
        gong.sarira_list.Add(sariraId);
        return true;
    });

    /// <summary>Opens an acupoint for true qi. The caller has taken the needles.</summary>
    public bool AcupointOpen(uint heroId, int gongIndex, int acupointIndex, uint acupointId, int expCost) => ChangeGong(heroId, gongIndex, (hero, gong) =>
    {
        if (acupointIndex < 0 || GetGongAcupoint(heroId, gongIndex, acupointIndex) != null || !TakeQi(hero, expCost)) return false;
        gong.open_list.Add(new() { id = acupointId, index = (uint)acupointIndex, level = 1 });
        return true;
    });

    /// <summary>Raises an acupoint for true qi.</summary>
    public bool AcupointLvUp(uint heroId, int gongIndex, int acupointIndex, int expCost) => ChangeGong(heroId, gongIndex, (hero, _) =>
    {
        if (GetGongAcupoint(heroId, gongIndex, acupointIndex) is not { } point || !TakeQi(hero, expCost)) return false;
        point.level++;
        return true;
    });

    /// <summary>Adds true qi.</summary>
    public void AddHerogongExp(uint heroId, int amount)
    {
        if (amount < 0 || GetHero(heroId) is not { } hero) return;
        hero.gong_exp = hero.gong_exp.Plus((uint)amount);
        SaveHeroes();
    }

    /// <summary>Takes true qi; false when there is too little. Switches the special effect off when what is left is less than `amount`.</summary>
    public bool ReduceHerogongExp(uint heroId, int amount)
    {
        if (GetHero(heroId) is not { } hero || !TakeQi(hero, amount)) return false;
        if (hero.gong_exp < amount && GetHeroUseGong(heroId) is { } gong) gong.open_yx = false;
        SaveHeroes();
        return true;
    }

    /// <summary>Number of eggs that a hero can eat. When it is 0, tells the player why.</summary>
    public uint CountEggsOrTell(uint heroId)
    {
        int each = GameUtil.GetControlValInt(GainValues.ExperienceFromEgg);
        int room = GameUtil.GetControlValInt(GainValues.MostQi) - (GetHero(heroId)?.gong_exp ?? 0);
        uint eggs = GetItemCount(XiuLianEgg);
        if (eggs > 0 && each > 0 && room >= each) return Math.Min(eggs, (uint)(room / each));
        Refuse(eggs == 0 ? MissingTexts.Item : RefusalTexts.QiIsFull);
        return 0;
    }

    public bool UseXiuLianEgg(uint heroId, int count)
    {
        if (count <= 0 || !IsContainHero(heroId)) return false;
        if (!ReduceItemOne(XiuLianEgg, (uint)count)) return Refuse(MissingTexts.Item);
        int gain = int.CreateSaturating((long)count * GameUtil.GetControlValInt(GainValues.ExperienceFromEgg));
        AddHerogongExp(heroId, gain);
        Tips.Send(NoticeTexts.QiGained, GameUtil.GetItemName(heroId), gain);
        return true;
    }

    static bool TakeQi(HeroOneCS hero, int exp)
    {
        if (exp < 0 || hero.gong_exp < exp) return false;
        hero.gong_exp -= exp;
        return true;
    }

    /// <summary>Changes a martial art and saves it, unless the change returns false.</summary>
    bool ChangeGong(uint heroId, int index, Func<HeroOneCS, HeroGongCS, bool> change)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { } gong || GetHero(heroId) is not { } hero || !change(hero, gong)) return false;
        SaveHeroes(hero);
        return true;
    }
}
