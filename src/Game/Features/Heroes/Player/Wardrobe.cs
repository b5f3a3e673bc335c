namespace Qelmarch.Game;

/// <summary>
/// Knows what would make somebody stronger than what he wears. It lies in the bag; and whoever sits out lends his things to those who fight.
/// </summary>
public static class Wardrobe
{
    /// <summary>Less isn't worth a tap.</summary>
    const double LeastGain = .004;
    /// <summary>An effect that only works in a fight, as of a suit, against the plain values.</summary>
    const double WorthOfEffect = .05;

    /// <summary>What would help him most in that place; null when he wears the best there is.</summary>
    public static BagItem? BetterFor(HeroEntry hero, ItemSlot slot)
    {
        if (hero.Record is not { } record || slot == ItemSlot.E_Wrist) return null;   // martial arts have a page of their own
        List<BagItem> pieces = [.. BagSys.Instance.GetEquipWithSlot(slot, record.level), .. Lent(record, slot)];
        pieces.RemoveAll(piece => piece.SubType == ItemType.E_Duskfang && piece.EnhanceLevel > record.level);   // it doesn't serve the weaker
        if (pieces.Count == 0) return null;
        (BagItem? best, double strength) = pieces.Select(piece => (piece, Strength: StrengthWith(record, piece))).MaxBy(static one => one.Strength);
        return strength > Strength(record, CNetSys.Getarmlist(record)) + LeastGain ? best : null;
    }

    public static bool HasBetterFor(HeroEntry hero) => Enum.GetValues<ItemSlot>().Any(slot => BetterFor(hero, slot) != null);

    /// <summary>Puts on him whatever is better. False: he wears the best there is.</summary>
    public static bool Dress(HeroEntry hero)
    {
        bool any = false;
        foreach (ItemSlot slot in Enum.GetValues<ItemSlot>())
        {
            if (BetterFor(hero, slot) is not { ItemRecord: { } piece }) continue;
            HeroOneCS? lender = Idle.FirstOrDefault(other => CNetSys.Getarmlist(other).Contains(piece));
            any |= lender == null
                ? CNetSys.Instance.PutOnEquip(hero.HeroId, piece)
                : CNetSys.Instance.HandOverEquip(lender.id, hero.HeroId, piece);
        }
        return any;
    }

    /// <summary>Those whom the fog keeps busy, and those who wait outside for its end, need what they wear.</summary>
    static IEnumerable<HeroOneCS> Idle =>
        CNetSys.Instance.heroDataCS.heros.Where(static hero => !hero.is_battle && !CNetSys.Instance.GetHeroBattleState(hero.id));

    /// <summary>Only for those who fight.</summary>
    static IEnumerable<BagItem> Lent(HeroOneCS to, ItemSlot slot)
    {
        if (!CNetSys.Instance.GetHeroBattleState(to.id)) return [];
        IEnumerable<BagItem> theirs = Idle.SelectMany(CNetSys.Getarmlist).Select(static piece => new BagItem(piece));
        return theirs.Where(piece => piece.Slot == (int)slot && piece.EquipData?.data.need_level <= to.level);
    }

    /// <summary>How much stronger a piece would make him; less than nothing when what he wears is better.</summary>
    public static double Gain(HeroOneCS hero, BagItem piece) => StrengthWith(hero, piece) - Strength(hero);

    /// <summary>As he is, to be compared with others.</summary>
    public static double Strength(HeroOneCS hero) => Strength(hero, CNetSys.Getarmlist(hero));

    static double StrengthWith(HeroOneCS hero, BagItem piece) =>
        Strength(hero, [.. CNetSys.Getarmlist(hero).Where(worn => CNetSys.GetItemData(worn.itemId)?.slots != (ItemSlot)piece.Slot), piece.ItemRecord!]);

    /// <summary>By logarithms: a tenth more of anything counts the same for the weak and for the strong.</summary>
    static double Strength(HeroOneCS hero, List<ItemOneCs> worn)
    {
        HeroAttrSheet sheet = HeroAttrSheet.Compute(hero, worn);
        int attack = MainPlayerSys.GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? sheet.magAttack : sheet.attack;
        double crit = Calculator.CalCritRate(sheet.crit, sheet.critRateEx) * (Calculator.CalCritDamg(sheet.critDam) - 1);
        double combo = Calculator.CalTwoCombRate(sheet.combo, sheet.comboRateEx), control = Calculator.CalControlRate(sheet.control, sheet.controlRateEx);
        return Log(attack) + Log(sheet.hp) + (Log(sheet.defence) + Log(sheet.magDefence)) / 2 + Log(sheet.speed) / 4
            + Math.Max(crit, 0) + combo / 2 + control / 4
            + sheet.damReduce + sheet.critResist / 4 + WorthOfEffect * (sheet.suitList.Count + sheet.entryList.Count);

        static double Log(int value) => Math.Log(Math.Max(value, 1));
    }
}
