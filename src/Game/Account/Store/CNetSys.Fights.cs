namespace Qelmarch.Game.Account;

// What fights cost and leave behind.
public sealed partial class CNetSys
{
    /// <summary>Skill that a hero's martial art brings into a fight; 0 when there is none, or when the hero has too little true qi.</summary>
    internal uint GetArtSkill(HeroOneCS hero)
    {
        if (GetHero(hero.id) != hero || hero.gong_exp < QiOfArtSkill || GetHeroUseGongFx(hero.id) is not { } art) return 0;
        return TableResMgr.GetRecordById<TabGongData>(art.book_id)?.data.yxskill_id ?? 0;
    }

    /// <summary>Takes the true qi that the skills of martial arts cost. Called when the fight begins, so that closing the game doesn't spare it.</summary>
    internal void PayForFight(BattleResult fight)
    {
        foreach (uint hero in fight.QiPayers) ReduceHerogongExp(hero, QiOfArtSkill);
    }

    /// <summary>Books a defeat that weakens the heroes for a while.</summary>
    internal void BookDefeat()
    {
        SetDeadCount();
        UseWeakMedicine();
    }

    static int QiOfArtSkill => GameUtil.GetControlValInt(PriceValues.QiForVision);
}
