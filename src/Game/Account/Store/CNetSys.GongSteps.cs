namespace Qelmarch.Game.Account;

// What a hero can do for his martial arts. Each step takes all that it costs, or nothing.
public sealed partial class CNetSys
{
    /// <summary>As many as a hero can know.</summary>
    public const int MostGongs = 3;
    public const uint Needle = 180031, Dream = 180032, DreamsForVision = 5;
    const uint HighestPoint = 3;
    /// <summary>What failing leaves of the pages that were put in, and what a page is worth for each level that has outgrown it.</summary>
    const float Consolation = .2f, Outgrown = .8f;

    public bool LearnGong(uint heroId, uint bookId)
    {
        if (TableResMgr.GetRecordById<TabGongData>(bookId) == null) return false;
        if (GetHeroGongOneById(heroId, bookId) != null) return Refuse(Because.KnowsGong);
        if (GetHeroGonglist(heroId).Count >= MostGongs) return Refuse("三门都占满了。先废除一门，花的真气会还回来。");
        if (!ReduceItemOne(bookId, 1)) return Refuse(ShortOf.Item);
        AudioManager.Instance.PlaySound(Sounds.SkillUp);
        return AddHeroGong(heroId, bookId);
    }

    /// <summary>What the next level takes; null at the last one.</summary>
    public static GongLevelUpNeed? NextGongLevel(HeroGongCS gong) =>
        TableResMgr.GetRecordById<TabGongData>(gong.book_id)?.lvup_need.ElementAtOrDefault((int)gong.level);

    /// <summary>In percent: what the level, the hero and his failures give, without the pages that are put in.</summary>
    public static float GetGongChance(uint heroId, HeroGongCS gong) =>
        (NextGongLevel(gong)?.rate ?? 0) + gong.rate_ex + (MainPlayerSys.Instance.GetHeroAttr(heroId)?.Rate(HeroAttrEnum.E_AttrGongLvupRate) ?? 0);

    /// <summary>How much likelier a page makes the next level. Early pages say little to whoever is far.</summary>
    public static float GetPageWorth(uint itemId, uint level)
    {
        if (GetItemData(itemId) is not { } item) return 0;
        uint grade = item.sub_type == ItemType.E_KunfuRoll ? itemId % 10 : 1;
        return item.data.value * MathF.Pow(Outgrown, level > grade ? level - grade : 0);
    }

    /// <summary>Pages for the next attempt.</summary>
    public bool PrepareGong(uint heroId, int index, IReadOnlyCollection<KeyPairVal> pages)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { } gong || TableResMgr.GetRecordById<TabGongData>(gong.book_id) is not { } row) return false;
        uint count = (uint)pages.Sum(page => page.itemNum);
        if (gong.useCount + count > row.data.max_use) return false;
        if (!ReduceItems(pages)) return Refuse(ShortOf.Item);
        return HeroGongRate(heroId, index, Utility.Float2(pages.Sum(page => GetPageWorth(page.id, gong.level) * page.itemNum)), count);
    }

    /// <summary>An attempt at the next level. Null: it can't be made.</summary>
    public bool? TryGongLevel(uint heroId, int index)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { } gong || NextGongLevel(gong) is not { } need) return null;
        if (GetHero(heroId)!.gong_exp < need.need_exp)
        {
            Refuse(ShortOf.QiForLevel);
            return null;
        }
        bool done = Chance.Fraction(0, 100) <= GetGongChance(heroId, gong) + gong.rate;
        if (!done) gong.rate_ex += Utility.Float2(gong.rate * Consolation);
        LevelUpHerogong(heroId, index, (int)need.need_exp, done ? 1u : 0);
        AudioManager.Instance.PlaySound(done ? Sounds.SkillUp : Sounds.Failed);
        MessageTipSys.ShowMessage(done ? News.GongRose : News.GongDidNotRise);
        return done;
    }

    /// <summary>What comes back of the true qi that went into a martial art. Failures are lost.</summary>
    public int GetGongRefund(uint heroId, int index)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { } gong || TableResMgr.GetRecordById<TabGongData>(gong.book_id) is not { } row) return 0;
        long levels = row.lvup_need.Skip(1).Take((int)gong.level - 1).Sum(static need => need.need_exp);
        long points = gong.open_list.Sum(static point => point.level * (long)(TableResMgr.GetRecordById<TabAcupointData>(point.id)?.data.open ?? 0));
        return int.CreateSaturating(levels + points);
    }

    /// <summary>If he used it, he uses the first of the others now.</summary>
    public bool AbolishGong(uint heroId, int index)
    {
        int refund = GetGongRefund(heroId, index);
        if (!RemoveHeroGong(heroId, index)) return false;
        if (GetHeroUseGong(heroId) == null && GetHeroGongOneByIndex(heroId, 0) is { } first) SetHeroGongUse(heroId, first.book_id);
        AddHerogongExp(heroId, refund);
        MessageTipSys.ShowMessage(News.GongAbolished);
        return true;
    }

    public bool OpenPoint(uint heroId, int index, int point)
    {
        if (PointOf(heroId, index, point) is not (var gong, var row) || gong.level < row.data.open_lv) return false;
        if (GetGongAcupoint(heroId, index, point) != null) return false;
        if (GetHero(heroId)!.gong_exp < row.data.open || !ReduceItemOne(Needle, row.data.open_item)) return Refuse(ShortOf.NeedlesOrQi);
        AcupointOpen(heroId, index, point, row.data.id, (int)row.data.open);
        return Praise(News.PointOpened);
    }

    /// <summary>Once all of them are open, each can be opened wider.</summary>
    public bool RaisePoint(uint heroId, int index, int point)
    {
        if (!CanRaisePoint(heroId, index, point) || PointOf(heroId, index, point) is not (_, var row)) return false;
        return AcupointLvUp(heroId, index, point, (int)row.data.open) ? Praise(News.PointRaised) : Refuse(ShortOf.QiForPoint);
    }

    public bool CanRaisePoint(uint heroId, int index, int point) =>
        PointOf(heroId, index, point) is (var gong, _) && IsOpen(gong) && GetGongAcupoint(heroId, index, point) is { level: < HighestPoint };

    /// <summary>All its points are, so that it gives what it keeps for that.</summary>
    /// <param name="width">How wide.</param>
    public static bool IsOpen(HeroGongCS gong, uint width = 1) => TableResMgr.GetRecordById<TabGongData>(gong.book_id) is { } row
        && row.acupoint_list.All(id => gong.open_list.Exists(point => point.id == id && point.level >= width));

    /// <summary>It has been learnt to its end, with all points open: only dreams may be missing.</summary>
    public static bool IsMastered(HeroGongCS gong, TabGongData row) => gong.level >= row.lvup_need.Count && IsOpen(gong, HighestPoint);

    /// <summary>The vision of a martial art that is learnt to its end.</summary>
    public bool UnlockVision(uint heroId, int index)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { unlock_yx: false } gong) return false;
        if (TableResMgr.GetRecordById<TabGongData>(gong.book_id) is not { } row) return false;
        if (!IsMastered(gong, row) || !ReduceItemOne(Dream, DreamsForVision)) return Refuse(ShortOf.VisionNeeds, GameUtil.GetItemName(Dream));
        SetHeroGongYx(heroId, gong.book_id);
        AudioManager.Instance.PlaySound(Sounds.HeroUp);
        MessageTipSys.ShowMessage(News.VisionUnlocked, GameUtil.ColorText(row.name, (int)row.data.quality));
        return true;
    }

    (HeroGongCS Gong, TabAcupointData Row)? PointOf(uint heroId, int index, int point) =>
        GetHeroGongOneByIndex(heroId, index) is { } gong
        && TableResMgr.GetRecordById<TabGongData>(gong.book_id) is { } row && point >= 0 && point < row.acupoint_list.Count
        && TableResMgr.GetRecordById<TabAcupointData>(row.acupoint_list[point]) is { } found ? (gong, found) : null;

    static bool Praise(int news)
    {
        AudioManager.Instance.PlaySound(Sounds.SkillUp);
        MessageTipSys.ShowMessage(news);
        return true;
    }
}
