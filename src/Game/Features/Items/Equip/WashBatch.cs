/*
 * Supplies RefineBatch with what is special to washing: names, price and questions, the roll
 * itself, and how to read a RefineCandidate. Rolls, wishes and the final swap go through CNetSys,
 * and the inherited Piece is the one being washed.
 */
namespace Qelmarch.Game;

/// <summary>Fifty rolls of new attributes for one piece.</summary>
sealed class WashBatch : RefineBatch<RefineCandidate>
{
    /// <summary>Names by number of the attribute, or of the buff where it is an effect.</summary>
    static readonly Lazy<Dictionary<uint, string>> Kinds = new(() =>
        new(Enumerable.Range(1, 10).Select(attr => KeyValuePair.Create((uint)attr, GameUtil.GetAttrName((HeroAttrEnum)attr))))
        {
            // Effects are keyed by their buff number beside the attributes 1 to 10, so one lookup
            // serves both.
            [10032] = GameUtil.GetAttrName(HeroAttrEnum.E_EatBlood),
            [10063] = GameUtil.GetText(WorkshopTexts.ReflectedDamage),
            [10077] = GameUtil.GetAttrName(HeroAttrEnum.E_CritResist),
            [10040] = GameUtil.GetText(WorkshopTexts.Healing),
        });

    protected override int Title => WorkshopTexts.WashedOften;
    protected override IReadOnlyDictionary<uint, string> Names => Kinds.Value;
    protected override IReadOnlyList<uint> Wishes => CNetSys.Instance.GetBatchToggle();
    protected override (int, int) Questions => (WorkshopTexts.AskToWashAgain, WorkshopTexts.AskToDropWashed);
    protected override string Price => GameUtil.GetText(WorkshopTexts.PriceOfWashes,
        GameUtil.ShortNumber(CNetSys.CoinsForAWash * CNetSys.WashesAtOnce), CNetSys.SoapForAWash * CNetSys.WashesAtOnce);

    protected override void SaveWishes(IReadOnlyCollection<uint> ids) => CNetSys.Instance.AddNewBatch(ids);
    protected override List<RefineCandidate>? Roll() => CNetSys.Instance.WashBatchEquips(Piece);
    protected override bool HasAll(RefineCandidate result, IEnumerable<uint> wanted) => result.HasAllAttrs(wanted);

    /// <summary>
    /// Adds up the attribute over all rows: 5 in one row and 7 in another give 12, and a null row
    /// counts as 0.
    /// </summary>
    protected override float AmountOf(RefineCandidate result, uint id) =>
        result.Rows.Sum(row => row?.suitParam.Where(attr => attr.buff_attr_id == id).Sum(attr => attr.value) ?? 0);

    /// <summary>
    /// A result counts as in use only if its qualities match the piece's in the same order; 3, 5 is
    /// not 5, 3.
    /// </summary>
    protected override RefineRow RowOf(RefineCandidate result) =>
        new(GameUtil.GetRefineCandidateDesc(result) ?? [], Current.SequenceEqual(result.Qualities));

    protected override string Describe(RefineCandidate? result)
    {
        // Without a result the piece's present qualities are described. Their number also picks
        // the colour, so three qualities give colour 3.
        List<uint> ids = [.. result?.Qualities ?? Current];
        return ids.Count == 0 ? "" : GameUtil.ColorText(GameUtil.GetEquipDesc(Piece.Item, ids), ids.Count);
    }

    protected override void Take(RefineCandidate? result)
    {
        if (CNetSys.Instance.SwapBatchWashAttr(result?.Worn, result?.Qualities)) MessageTipSys.ShowMessage(WorkshopTexts.WashedTaken);
    }

    /// <summary>
    /// Empty rather than null without a record, so that RowOf and Describe need no check.
    /// </summary>
    IReadOnlyList<uint> Current => Piece.Item.EquipRecord?.qualityList ?? [];
}
