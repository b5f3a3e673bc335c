namespace Qelmarch.Game;

// Learning, raising and giving up martial arts. Each step takes its whole price or nothing.
public sealed partial class CNetSys
{
    /// <summary>Martial arts that a hero can know.</summary>
    public const int MostGongs = 3;
    /// <summary>Item that opens acupoints.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Needle = 180031;
    /// <summary>Item that unlocks special effects.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Dream = 180032;
    /// <summary>Number of <see cref="Dream"/> items for a special effect.</summary>
    public const uint DreamsForVision = 5;
    /// <summary>Share of the chance from pages that a failed attempt leaves.</summary>
    const float KeptAfterFailure = .2f;

    public bool LearnGong(uint heroId, uint bookId)
    {
        if (TableResMgr.GetRecordById<TabGongData>(bookId) == null) return false;
        if (GetHeroGongOneById(heroId, bookId) != null) return Refuse(RefusalTexts.KnowsGong);
        if (GetHeroGonglist(heroId).Count >= MostGongs) return Refuse(RefusalTexts.GongsAreFull);
        if (!ReduceItemOne(bookId, 1)) return Refuse(MissingTexts.Item);
        AudioManager.Instance.PlaySound(Sounds.SkillUp);
        return AddHeroGong(heroId, bookId);
    }

    /// <summary>Percent chance of the next level, without the pages that were spent on it.</summary>
    public static float GetGongChance(uint heroId, HeroGongCS gong) =>
        (GongLevels.NextOf(gong)?.rate ?? 0) + gong.rate_ex + LuckOf(HeroAttrEnum.E_AttrGongLvupRate, heroId);

    /// <summary>Uses up pages of the book to raise the chance of the next level.</summary>
    public bool PrepareGong(uint heroId, int index, IReadOnlyCollection<KeyPairVal> pages)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { } gong || GongLevels.RowOf(gong) is not { } row) return false;
        uint count = (uint)pages.Sum(page => page.itemNum);
        if (gong.useCount + count > row.data.max_use) return false;
        if (!ReduceItems(pages)) return Refuse(MissingTexts.Item);
        float worth = pages.Sum(page => GongLevels.WorthOfPage(page.id, gong.level) * page.itemNum);
        return HeroGongRate(heroId, index, Utility.Float2(worth), count);
    }

    /// <summary>Tries to reach the next level. Null when it can't be tried.</summary>
    public bool? TryGongLevel(uint heroId, int index)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { } gong || GongLevels.NextOf(gong) is not { } need) return null;
        if (GetHero(heroId)!.gong_exp < need.need_exp)
        {
            Refuse(MissingTexts.QiForLevel);
            return null;
        }
        bool done = Chance.Fraction(0, 100) <= GetGongChance(heroId, gong) + gong.rate;
        if (!done) gong.rate_ex += Utility.Float2(gong.rate * KeptAfterFailure);
        LevelUpHerogong(heroId, index, (int)need.need_exp, done ? 1u : 0);
        AudioManager.Instance.PlaySound(done ? Sounds.SkillUp : Sounds.Failed);
        Tips.Send(done ? NoticeTexts.GongRose : NoticeTexts.GongDidNotRise);
        return done;
    }

    /// <summary>True qi that comes back when a martial art is given up. Failed attempts aren't refunded.</summary>
    public int GetGongRefund(uint heroId, int index) => GetHeroGongOneByIndex(heroId, index) is { } gong ? GongLevels.RefundOf(gong) : 0;

    /// <summary>Gives up a martial art. If it was in use, the first of the others is now.</summary>
    public bool AbolishGong(uint heroId, int index)
    {
        int refund = GetGongRefund(heroId, index);
        if (!RemoveHeroGong(heroId, index)) return false;
        if (GetHeroUseGong(heroId) == null && GetHeroGongOneByIndex(heroId, 0) is { } first) SetHeroGongUse(heroId, first.book_id);
        AddHerogongExp(heroId, refund);
        Tips.Send(NoticeTexts.GongAbolished);
        return true;
    }

    public bool OpenPoint(uint heroId, int index, int point)
    {
        if (PointOf(heroId, index, point) is not (var gong, var row) || gong.level < row.data.open_lv) return false;
        if (GetGongAcupoint(heroId, index, point) != null) return false;
        if (GetHero(heroId)!.gong_exp < row.data.open || !ReduceItemOne(Needle, row.data.open_item)) return Refuse(MissingTexts.NeedlesOrQi);
        AcupointOpen(heroId, index, point, row.data.id, (int)row.data.open);
        return TellSuccess(NoticeTexts.PointOpened);
    }

    /// <summary>Raises an acupoint. All acupoints have to be open for it.</summary>
    public bool RaisePoint(uint heroId, int index, int point)
    {
        if (!CanRaisePoint(heroId, index, point) || PointOf(heroId, index, point) is not (_, var row)) return false;
        return AcupointLvUp(heroId, index, point, (int)row.data.open) ? TellSuccess(NoticeTexts.PointRaised) : Refuse(MissingTexts.QiForPoint);
    }

    public bool CanRaisePoint(uint heroId, int index, int point) => PointOf(heroId, index, point) is (var gong, _)
        && GongLevels.HasPointsAt(gong, 1) && GetGongAcupoint(heroId, index, point) is { level: < GongLevels.MaxPointLevel };

    /// <summary>Unlocks the special effect of a mastered martial art.</summary>
    public bool UnlockVision(uint heroId, int index)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { unlock_yx: false } gong) return false;
        if (GongLevels.RowOf(gong) is not { } row) return false;
        if (!GongLevels.IsMastered(gong) || !ReduceItemOne(Dream, DreamsForVision)) return Refuse(MissingTexts.VisionNeeds, GameUtil.GetItemName(Dream));
        SetHeroGongYx(heroId, gong.book_id);
        AudioManager.Instance.PlaySound(Sounds.HeroUp);
        Tips.Send(NoticeTexts.VisionUnlocked, GameUtil.ColorText(row.name, (int)row.data.quality));
        return true;
    }

    /// <summary>A martial art and the table row of one of its acupoints; null when there is no such point.</summary>
    (HeroGongCS Gong, TabAcupointData Row)? PointOf(uint heroId, int index, int point)
    {
        if (GetHeroGongOneByIndex(heroId, index) is not { } gong || GongLevels.RowOf(gong) is not { } book) return null;
        if (point < 0 || point >= book.acupoint_list.Count) return null;
        return TableResMgr.GetRecordById<TabAcupointData>(book.acupoint_list[point]) is { } row ? (gong, row) : null;
    }

    static bool TellSuccess(int tip)
    {
        AudioManager.Instance.PlaySound(Sounds.SkillUp);
        Tips.Send(tip);
        return true;
    }
}
