/*
 * Words the current and the next trait for DevourTab. Both methods return an empty text without a
 * piece and a fixed text at level 0, and otherwise describe an eatID at a level in the given
 * quality's colour.
 */
namespace Qelmarch.Game;

/// <summary>Texts about the trait that a piece has from devouring others.</summary>
static class DevourTexts
{
    public static string Now(EquipOneCs? equip, int quality) => equip switch
    {
        null => "",
        { eatLevel: 0 } => GameUtil.GetText(WorkshopTexts.AteNothingYet),
        _ => GameUtil.ColorText(GameUtil.GetDevourSuitDescBlock(equip.eatID, equip.eatLevel), quality),
    };

    /// <summary>The trait at the next level.</summary>
    public static string Next(EquipOneCs? equip, int quality)
    {
        if (equip == null) return "";
        if (equip.eatLevel == 0) return GameUtil.GetText(WorkshopTexts.WillLearnSomething);
        uint next = TableResMgr.GetRecordById<TabEquipDevourData>(equip.eatID)?.tab_data.next_id ?? 0;
        // Either sign ends the growth: no following trait, which includes a missing table row, or
        // no experience needed at this level.
        if (next == 0 || DevourGrowth.ExpNeeded(equip.eatLevel) == 0) return GameUtil.GetText(Words.BestLevel);
        return GameUtil.ColorText(GameUtil.GetDevourSuitDescBlock(next, equip.eatLevel + 1), quality);
    }
}
