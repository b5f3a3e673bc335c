namespace Qelmarch.Game;

/// <summary>What helps those who fight most, of all that one tap can do right now: what teaches somebody something, what is free, then what coins do.</summary>
/// <param name="Good">What comes of it.</param>
public sealed record Boost(string Deed, string Good, ulong Price, Action Do)
{
    public const string Unpack = "拆开看看";

    /// <summary>Null: they are as good as they can be today.</summary>
    public static Boost? Next => OfChoice ?? OfStar ?? OfTeam ?? OfSoup ?? OfHammer ?? OfBox;

    /// <summary>What there is to wait, to cook or to save for.</summary>
    public static string Later => Wardrobe.OutdoneAmong(WholeTeam.People) is { Length: > 0 } outdone ? outdone : string.Join('\n',
        new[] { WholeTeam.Purchases is [var best, ..] ? $"钱袋还鼓着：{best}" : "", Hammer.Next(WholeTeam.People) is { Pieces.Count: > 0 } round ? round.Note : "" }
            .Where(static words => words != ""));

    static Boost? OfStar => WholeTeam.Pupil is { } pupil ? new($"{pupil.HeroData.hero_name}升星", WholeTeam.LessonOfStar(pupil), 0,
        () => GrownSys.Watch(() => CNetSys.Instance.ImproveHeroStar(pupil.HeroId))) : null;

    /// <summary>Whoever was asked in the middle of something hasn't answered yet.</summary>
    public static BagItem? Unchosen => BagSys.Instance.ClosedBoxes.Find(static box => CNetSys.ChoicesIn(box.TableId).Count > 0);

    static Boost? OfChoice => Unchosen is { } box
        ? new("挑一份", $"“{GameUtil.GetItemName(box.TableId)}”还没挑", 0, () => BagSys.OpenBox(box)) : null;

    static Boost? OfTeam => WholeTeam.Chores.ToArray() is { Length: > 0 } chores
        ? new("全队培养", string.Join('、', chores), 0, HeroGrowSys.OfferTeam) : null;

    /// <summary>The best in the bag that makes everybody stronger for a while. Null: there is none, or they have had some.</summary>
    public static Boost? Soup => TableResMgr.All<ResGoodsMedicineData>()
        .Where(static one => one is { medi_type: EMedicineType.Temporary, data.type: ResItemMedicineInfo.ForFights }
            && CNetSys.Instance.GetItemCount(one.data.id) > 0 && CNetSys.Instance.TryGetMedicineWithSameType(one) == null)
        .MaxBy(static one => one.attr_list.Count) is { } soup ? new($"喝{soup.item.item_name}", $"大伙儿{StrengthIn(soup)}，管{soup.data.last_time / 60}分钟", 0,
            () => CNetSys.Instance.UseMedicine(soup, 1)) : null;

    /// <summary>What helps with everything isn't read out.</summary>
    static string StrengthIn(ResGoodsMedicineData soup)
    {
        const int Named = 2;
        return soup.attr_list.Count > Named ? $"样样本事{soup.attr_list[0].Amount}"
            : string.Join('、', soup.attr_list.Select(static one => $"{GameUtil.GetAttrName(one.type)}{one.Amount}"));
    }

    /// <summary>It is kept for a chief.</summary>
    static Boost? OfSoup => Ward.OnTheLine == null ? null : Soup;

    static Boost? OfBox => BagSys.Instance.ClosedBox is { } box
        ? new(Unpack, $"行囊里还有“{GameUtil.GetItemName(box.TableId)}”没拆", 0, () => BagSys.OpenBox(box)) : null;

    static Boost? OfHammer => Hammer.Payable(WholeTeam.People) is { } round
        ? new("敲一轮", round.Good, round.Price, static () => Hammer.Offer(WholeTeam.People)) : null;
}
