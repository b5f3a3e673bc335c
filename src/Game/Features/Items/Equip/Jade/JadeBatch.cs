/*
 * Fits the batch window of RefineBatch to jades: it supplies the texts, names, price and stored
 * wishes, and rolls through CNetSys. Opening the batch sets Piece and calls Roll; the base class
 * then filters with HasAll, sorts by AmountOf and draws with RowOf and Describe. Take hands the
 * chosen attributes to the jade's record. Current reads that record anew at each call, so a redraw
 * after Take compares the rows with the new attributes.
 */
namespace Qelmarch.Game;

/// <summary>Ten rolls for one jade.</summary>
sealed class JadeBatch : RefineBatch<JadeRefineCandidate>
{
    /// <summary>
    /// Built at the first use of Names and then kept. Two rows with the same id would make
    /// ToDictionary throw.
    /// </summary>
    static readonly Lazy<Dictionary<uint, string>> Kinds = new(() => TableResMgr.All<ResJadeAttrData>().ToDictionary(row => row.data.id, row => row.name));

    protected override int Title => WorkshopTexts.RefinedOften;
    protected override IReadOnlyDictionary<uint, string> Names => Kinds.Value;
    protected override IReadOnlyList<uint> Wishes => CNetSys.Instance.GetJadeBatchToggle();
    protected override (int, int) Questions => (WorkshopTexts.AskToRefineAgain, WorkshopTexts.AskToDropRefined);
    protected override string Price =>
        GameUtil.GetText(Words.Portions, CNetSys.JadeRefinePrice * CNetSys.JadesAtOnce, GameUtil.GetItemName(CNetSys.JadeRefineMaterial));

    protected override void SaveWishes(IReadOnlyCollection<uint> ids) => CNetSys.Instance.AddJadeNewBatch(ids);
    protected override List<JadeRefineCandidate> Roll() => CNetSys.Instance.JadeBatchRefine(Piece);
    protected override bool HasAll(JadeRefineCandidate result, IEnumerable<uint> wanted) => result.HasAllAttrs(wanted);
    /// <summary>
    /// An attribute that a result holds twice counts with both values, say 3 + 4 = 7; one that it
    /// lacks counts as 0.
    /// </summary>
    protected override float AmountOf(JadeRefineCandidate result, uint id) => result.Attributes.Where(attr => attr.sealId == id).Sum(attr => attr.sealValue);

    /// <summary>
    /// The flag is true when ids and values equal the jade's present ones in the same order; the
    /// same attributes in another order don't match.
    /// </summary>
    protected override RefineRow RowOf(JadeRefineCandidate result) => new(
        [.. result.Attributes.Select(attr => GameUtil.ColorText(JadeTexts.Range(attr), result.Attributes.Count + 2))],
        result.Attributes.Select(attr => (attr.sealId, attr.sealValue)).SequenceEqual(Current.Select(attr => (attr.sealId, attr.sealValue))));

    protected override string Describe(JadeRefineCandidate? result)
    {
        IReadOnlyList<SealValue> attrs = result?.Attributes ?? Current;
        return GameUtil.ColorText(string.Join("\n", attrs.Select(JadeTexts.Range)), Math.Min(attrs.Count + 2, (int)ItemQuality.E_Red));
    }

    protected override void Take(JadeRefineCandidate? result)
    {
        if (result == null)
        {
            MessageTipSys.ShowMessage(WorkshopTexts.NoResultChosen);
            return;
        }
        CNetSys.Instance.JadeRefine_ok(Piece.Item.EquipRecord, result.Attributes, Piece.HeroId);
        AudioManager.Instance.PlaySound(Sounds.Done);
        MessageTipSys.ShowMessage(WorkshopTexts.RefinedTaken);
    }

    IReadOnlyList<SealValue> Current => Piece.Item.EquipRecord?.jade_attr_list ?? [];
}
