namespace Qelmarch.Game;

/// <summary>
/// A pile of books for one kind of move. Shared out it brings everybody a little, and one of them alone comes far with it: the player says which.
/// </summary>
sealed class Lesson
{
    const int Most = 3;

    static CNetSys Account => CNetSys.Instance;

    readonly HeroOneCS pupil;
    readonly SkillDataCS? move;
    readonly uint levels;
    readonly Strides gain;

    /// <summary>He tries it: for that moment his move is as good as it would be.</summary>
    Lesson(HeroOneCS pupil, uint book)
    {
        (this.pupil, gain) = (pupil, new(pupil));
        move = pupil.skill_lst.Where(one => one is { used: true, islock: false } && RowOf(one) is { data.can_lvup: true } row && row.data.book_id == book
            && row.data.type != SkillTypeEnum.E_Passive).MinBy(static one => one.level);   // what works by itself grows by a hair: all share that
        if (move == null) return;
        uint had = move.level, left = Account.GetItemCount(book);
        while (move.level < Account.GetSkillLimit(pupil.id) && CNetSys.GetSkillScraps(move.level) == 0
            && CNetSys.GetSkillCost(RowOf(move)!.data, move.level) is var price && price <= left)
            (move.level, left) = (move.level + 1, left - price);
        gain.Measure();
        (levels, move.level) = (move.level - had, had);
    }

    static ResSkillData? RowOf(SkillDataCS move) => TableResMgr.GetRecordById<ResSkillData>(move.id);

    Growth Offer => new(gain, $"升{levels}级", $"{gain.News.FirstOrDefault(gain.Deeds)}\n{SkillCellPresenter.InBrief(RowOf(move!)!, move!.level)}", Take);

    bool Take()
    {
        MainGamePageSys.Instance.Books = 0;
        MessageTipSys.Quietly(() => { for (uint i = 0; i < levels; i++) Account.ImproveSkill(pupil.id, move!.id); });
        gain.Announce();
        GrownSys.Forget(pupil);
        MessageTipSys.ShowMessage($"{CNetSys.GetItemData(pupil.id)!.item_name}的“{RowOf(move!)!.skill_name}”升了{levels}级");
        return true;
    }

    static void Share(Action? rest)
    {
        MainGamePageSys.Instance.Books = 0;
        if (rest != null) rest();
        else GrownSys.Watch(WholeTeam.Practise);
    }

    /// <summary>Who would come far with the books that wait for an answer.</summary>
    static Lesson[] Pupils => MainGamePageSys.Instance.Books is not 0 and var book
        ? [.. WholeTeam.People.Select(hero => new Lesson(hero, book)).Where(static one => one.levels >= Strides.Steps)
            .OrderByDescending(static one => (one.levels, one.gain.Share)).Take(Most)] : [];

    /// <summary>There are several of them: the player is asked before anything is shared out.</summary>
    public static bool IsOpen => Pupils.Length > 1;

    public static string Title => $"{CNetSys.GetItemData(MainGamePageSys.Instance.Books)!.item_name}教谁";

    /// <summary>Asks who shall have the books. Where nobody would come far, they wait until all learn.</summary>
    /// <param name="rest">What else is to be done for them, once he has said it.</param>
    public static void Ask(Action? rest = null)
    {
        if (Pupils is { Length: > 1 } all)
            GrownSys.Choose(Title, "一个人学，学得透；大家分着学，都会一点。点谁就教谁。", [.. all.Select(static one => one.Offer)], no: "大家分",
                () => Share(rest), rest, later: "书先收着。想好教谁了，去“侠客”里点“全队培养”。");
    }
}
