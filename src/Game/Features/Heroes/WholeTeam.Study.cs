namespace Qelmarch.Game;

// What they read, and what becomes of their true qi.
public static partial class WholeTeam
{
    public static bool CanStudy => NextBook() != null || NextStep() != null;

    /// <summary>All books that somebody has a use for, and then the arts in use: layer by layer, and only after the last one their points.</summary>
    static void Study()
    {
        while (NextBook() is var (book, reader) && Account.LearnGong(reader.id, book))
            if (IsBetter(reader, book)) Account.SetHeroGongUse(reader.id, book);
        while (NextStep() is { } step)
        {
            Account.EatEggsFor(step.Hero, step.Price + PutBy(step.Hero));
            if (!step.Take()) return;
        }
    }

    /// <summary>
    /// Who fights like that and has room for another art: what is dear to somebody is for the strongest who has nothing as good, anything else for who has
    /// read least.
    /// </summary>
    public static HeroOneCS? ReaderOf(uint book)
    {
        HeroOneCS[] able = [.. People.Where(hero => !HeroGongSys.IsForOthers(hero.id, book)
            && CNetSys.GetHeroGonglist(hero).Count < CNetSys.MostGongs && Account.GetHeroGongOneById(hero.id, book) == null)];
        return able.Where(hero => RankOf(book) > (int)ItemQuality.E_Blue && IsBetter(hero, book)).MaxBy(Wardrobe.Strength)
            ?? able.MinBy(static hero => CNetSys.GetHeroGonglist(hero).Count);
    }

    /// <summary>Than what he uses, unless the player has chosen that for him.</summary>
    static bool IsBetter(HeroOneCS hero, uint book) =>
        Account.GetHeroUseGong(hero.id) is not { } used || !used.isChosen && RankOf(book) > RankOf(used.book_id);

    /// <summary>The best one first, so that nobody uses another in its place.</summary>
    static (uint Book, HeroOneCS Reader)? NextBook()
    {
        foreach (uint book in Account.bagCS.array.Select(static item => item.itemId).Where(static item => RankOf(item) > 0).OrderByDescending(RankOf))
            if (ReaderOf(book) is { } reader) return (book, reader);
        return null;
    }

    static int RankOf(uint book) => (int)(TableResMgr.GetRecordById<TabGongData>(book)?.data.quality ?? 0);

    readonly record struct Step(HeroOneCS Hero, long Price, Func<bool> Take);

    /// <summary>The cheapest one, as it takes the least from the others.</summary>
    static Step? NextStep() => People.Select(StepOf).Where(static step => step is var (hero, price, _) && CanSpend(hero, price))
        .MinBy(static step => step!.Value.Price);

    static Step? StepOf(HeroOneCS hero)
    {
        if (Account.GetHeroUseGong(hero.id) is not { } art || TableResMgr.GetRecordById<TabGongData>(art.book_id) is not { } row) return null;
        int index = CNetSys.GetHeroGonglist(hero).IndexOf(art);
        if (CNetSys.NextGongLevel(art) is { } layer) return new(hero, layer.need_exp, () => Account.TryGongLevel(hero.id, index) != null);
        int point = Enumerable.Range(0, row.acupoint_list.Count).MinBy(Width);
        if (TableResMgr.GetRecordById<TabAcupointData>(row.acupoint_list[point])?.data is not { } price) return null;
        bool isOpen = Width(point) > 0;
        if (isOpen ? !Account.CanRaisePoint(hero.id, index, point) : Account.GetItemCount(CNetSys.Needle) < price.open_item) return null;
        return new(hero, price.open, () => isOpen ? Account.RaisePoint(hero.id, index, point) : Account.OpenPoint(hero.id, index, point));

        uint Width(int at) => Account.GetGongAcupoint(hero.id, index, at)?.level ?? 0;
    }

    /// <summary>What somebody's next tempering takes stays as it is, the own hero's also in eggs.</summary>
    static bool CanSpend(HeroOneCS hero, long price)
    {
        long eggs = CNetSys.EggsMissing(hero, price + PutBy(hero));
        if (eggs > 0 && !hero.is_player && Account.GetHero(CNetSys.MainHero) is { } own) eggs += CNetSys.EggsMissing(own, PutBy(own));
        return eggs <= Account.GetItemCount(CNetSys.XiuLianEgg);
    }

    static uint PutBy(HeroOneCS hero) => Account.QiForNextRiseOf(hero);
}
