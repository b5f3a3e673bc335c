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

    public static (string Now, string Next) NowAndNext(EquipOneCs? equip)
    {
        int quality = (int)ItemQuality.E_Orange;
        string next = equip switch
        {
            null => "",
            { eatLevel: 0 } => GameUtil.GetText(WorkshopTexts.WillLearnSomething),
            _ when DevourGrowth.ExpNeeded(equip.eatLevel) == 0 => GameUtil.GetText(Words.BestLevel),
            _ => TableResMgr.GetRecordById<TabEquipDevourData>(equip.eatID) is { tab_data.next_id: not 0 and var id }
                ? GameUtil.ColorText(GameUtil.GetDevourSuitDescBlock(id, equip.eatLevel + 1), quality) : GameUtil.GetText(Words.BestLevel),
        };
        return (Now(equip, quality), next);
    }
}
