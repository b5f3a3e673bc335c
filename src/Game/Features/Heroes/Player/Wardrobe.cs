namespace Qelmarch.Game;

/// <summary>
/// Knows what would make somebody stronger than what he wears. It lies in the bag; and whoever sits out lends his things to those who fight.
/// </summary>
public static partial class Wardrobe
{
    /// <summary>Less isn't worth a tap; and no piece goes along with others that does less.</summary>
    const double LeastGain = .004, LeastChange = .015;
    /// <summary>He strikes, or bears, so much more in all that one may notice. For less nobody changes.</summary>
    const double Felt = .07;
    /// <summary>So large a part of anything isn't given away, however much the rest gains.</summary>
    const double GreatLoss = .25;
    /// <summary>Whatever is worn soon gets so many blows, however few it has when somebody puts it on: where one in so many coins pays for them.</summary>
    const uint UsualBlows = 5, SmallPart = 20;
    /// <summary>An effect that only works in a fight, as of a suit, against the plain values. Small percentages count half.</summary>
    const double WorthOfEffect = .05;
    /// <summary>What somebody's own gift does is worth a whole line of values: it isn't given away for a few numbers. Its table may know better.</summary>
    const double WorthOfGift = .1;
    /// <summary>Nor for another gift that is somewhat better: one gets used to what it does, and to who has it.</summary>
    const double WorthOfHabit = .08;
    /// <summary>One sees it in a fight, and of what is rarest twice as much. No smith goes further than so many levels for it.</summary>
    const double ClearGain = .155;
    /// <summary>So much of it must be in his blows or in what he bears: what a thing does now and then is no comfort where these are the same.</summary>
    const double SeenGain = .15;
    const uint MostGiven = 40;

    /// <summary>Whoever sees a +6 become a +2 thinks that his money is lost.</summary>
    public const string BlowsMoved = "旧的敲过多少钱，都敲进了新的";

    internal static List<HeroOneCS> People => [.. MainPlayerSys.Instance.GetBattleHeroes().Select(static entry => entry.Record!)];

    /// <summary>What belongs in that place of the best outfit that he could have; null when he wears it.</summary>
    public static BagItem? BetterFor(HeroEntry hero, ItemSlot slot) =>
        hero.Record is { } record ? BestFor(record).Find(piece => piece.Slot == (int)slot) : null;

    public static bool HasBetterFor(HeroEntry hero) => hero.Record is { } record && BestFor(record).Count > 0;

    /// <summary>
    /// Whoever gives away his own has had the smith see to it until somebody of the team is clearly better off, also beyond what the player's hammer can do.
    /// </summary>
    public static uint LevelOfGift(ItemOneCs gift)
    {
        ItemOneCs better = At(gift, gift.enhance_lv);
        HeroOneCS[] people = [.. Wearers(new(gift))];   // also who has to grow into it
        double wanted = CNetSys.GetItemData(gift.itemId)!.quality < (int)ItemQuality.E_Red ? ClearGain : 2 * ClearGain;
        while (people.Length > 0 && better.enhance_lv < gift.enhance_lv + MostGiven && !people.Any(IsPleased)) better.enhance_lv++;
        return better.enhance_lv;

        bool IsPleased(HeroOneCS hero) => Gain(hero, new(better)) >= wanted && Seen(hero, new(better)) >= SeenGain;
    }

    /// <summary>
    /// All who fight and could wear it, and how much stronger it makes each. Of those who gain as much, as one says it, who needs it comes first.
    /// </summary>
    public static List<(HeroOneCS Hero, double Gain)> WhoCanWear(BagItem piece)
    {
        HeroOneCS? first = WhoNeeds(piece);
        return [.. Candidates(piece).Where(hero => piece.EquipData?.data.need_level <= hero.level)
            .Select(hero => (Hero: hero, Gain: Difference(hero, piece))).OrderByDescending(one => (Math.Round(one.Gain / 2, 1), one.Hero == first, one.Gain))];
    }

    /// <summary>
    /// For whom of those who fight a piece from the bag is: who is struck, where that counts, wears most of its suit, or gains most. But the
    /// player's own hero has something in his hands before anybody else. Null: all of them wear better ones.
    /// </summary>
    public static HeroOneCS? WhoNeeds(BagItem piece)
    {
        (HeroOneCS Hero, double Gain)[] all = [.. Wearers(piece).Where(hero => piece.EquipData?.data.need_level <= hero.level)
            .Select(hero => (Hero: hero, Gain: Gain(hero, piece))).Where(static one => one.Gain > 0)];
        bool answers = AnswersBlows(piece);
        return all.Length == 0 ? null : all.MaxBy(one => (!answers || IsStruck(one.Hero),
            CNetSys.Getarmlist(one.Hero).Count(IsOfSuit), one.Hero.is_player && WornIn(one.Hero, (ItemSlot)piece.Slot) == null, one.Gain)).Hero;

        bool IsOfSuit(ItemOneCs worn) => piece.ItemData!.data.suitid is not 0 and var suit && CNetSys.GetItemData(worn.itemId)?.data.suitid == suit;
    }

    /// <summary>Whom it suits, and from whom it takes no suit.</summary>
    static IEnumerable<HeroOneCS> Wearers(BagItem piece) =>
        Candidates(piece).Where(hero => piece.ItemData!.Owner == hero.id || !BreaksSuit(hero, piece) && Suits(hero, piece));

    /// <summary>Whose own it is, wherever he sits; else all who fight.</summary>
    static IEnumerable<HeroOneCS> Candidates(BagItem piece) => piece.ItemData!.Owner is not 0 and var owner
        ? CNetSys.Instance.heroDataCS.heros.Where(hero => hero.id == owner) : Wardrobe.People;

    /// <summary>What counts by somebody's blows or by his life is for those of the team who have most of it.</summary>
    static bool Suits(HeroOneCS hero, BagItem piece)
    {
        const double Enough = .85;
        if (!hero.is_battle || GiftOf(piece) is not { } gift) return true;
        HeroAttrEnum counts = gift.suitParam.Exists(static effect => BuffIds.ByStrength.Contains(effect.buff_attr_id)) ? HeroAttrEnum.E_Attack
            : gift.suitParam.Exists(static effect => effect.buff_attr_id == BuffIds.LifeShield) ? HeroAttrEnum.E_Hp : 0;
        return counts == 0 || Bare(hero) >= Enough * Wardrobe.People.Max(Bare);

        int Bare(HeroOneCS one) => HeroAttrSheet.Compute(one, [])[counts];
    }

    static TabSuitParamData? GiftOf(BagItem piece) =>
        TableResMgr.GetRecordById<TabSuitParamData>(piece.ItemData?.data.suitid ?? 0) is { suitList.Count: 1 } gift ? gift : null;

    /// <summary>What a suit does for him would be lost.</summary>
    public static bool BreaksSuit(HeroOneCS hero, BagItem piece)
    {
        if (WornIn(hero, (ItemSlot)piece.Slot) is not { } old || SuitOf(old.itemId) is not { } suit || suit == SuitOf(piece.TableId)) return false;
        int had = CNetSys.Getarmlist(hero).Count(worn => SuitOf(worn.itemId) == suit);
        return suit.suitParam.Exists(effect => effect.needNum == had);
    }

    /// <summary>Null for what does its work alone.</summary>
    static TabSuitParamData? SuitOf(uint itemId) =>
        TableResMgr.GetRecordById<TabSuitParamData>(CNetSys.GetItemData(itemId)?.data.suitid ?? 0) is { suitList.Count: > 1 } suit ? suit : null;

    /// <summary>What he would have to put away though it is as good in its own way. Null: there is nothing to choose.</summary>
    public static BagItem? GivesUp(HeroOneCS hero, BagItem piece) =>
        Keepsakes.IsDear(piece.TableId) && WornIn(hero, (ItemSlot)piece.Slot) is { } worn && Keepsakes.IsDear(worn.itemId) ? new(worn) : null;

    /// <summary>Puts on him whatever is better. False: he wears the best there is.</summary>
    public static bool Dress(HeroEntry hero)
    {
        bool any = false;
        foreach (BagItem piece in BestFor(hero.Record!)) any |= Wear(hero.Record!, piece, isBetter: true);
        return any;
    }

    /// <summary>Where it is the better one, what the hammer has put into the old one goes along.</summary>
    internal static bool Wear(HeroOneCS hero, BagItem piece, bool isBetter)
    {
        if (piece.ItemRecord is not { } record) return false;
        ItemOneCs? old = isBetter ? WornIn(hero, (ItemSlot)piece.Slot) : null;
        HeroOneCS? lender = Idle.FirstOrDefault(other => CNetSys.Getarmlist(other).Contains(record));
        bool wears = lender == null
            ? CNetSys.Instance.PutOnEquip(hero.id, record)
            : CNetSys.Instance.HandOverEquip(lender.id, hero.id, record);
        if (wears && old != null && CNetSys.Instance.MoveBlows(old, record, hero.id)) MessageTipSys.ShowMessage(BlowsMoved);
        return wears;
    }

    /// <summary>Those whom the fog keeps busy, and those who wait outside for its end, need what they wear.</summary>
    static IEnumerable<HeroOneCS> Idle =>
        CNetSys.Instance.heroDataCS.heros.Where(static hero => !hero.is_battle && !CNetSys.Instance.GetHeroBattleState(hero.id));

    /// <summary>Only for those who fight.</summary>
    static IEnumerable<BagItem> Lent(HeroOneCS to, ItemSlot slot)
    {
        if (!CNetSys.Instance.GetHeroBattleState(to.id)) return [];
        IEnumerable<BagItem> theirs = Idle.SelectMany(CNetSys.Getarmlist).Select(static piece => new BagItem(piece));
        return theirs.Where(piece => piece.Slot == (int)slot && !piece.IsLocked && piece.ItemData!.Fits(to.id)
            && piece.EquipData?.data.need_level <= to.level);
    }

    /// <summary>How much stronger a piece makes him, once both have the usual blows. 0: it doesn't, or takes away too much of something.</summary>
    public static double Gain(HeroOneCS hero, BagItem piece)
    {
        if (piece.ItemRecord is not { } record || record == WornIn(hero, (ItemSlot)piece.Slot) || !piece.ItemData!.Fits(hero.id)) return 0;
        (HeroAttrSheet now, HeroAttrSheet then) = (Soon(hero, (ItemSlot)piece.Slot), Soon(hero, (ItemSlot)piece.Slot, record));
        double gain = Strength(hero, then) - Strength(hero, now);
        return gain > LeastGain && !HeroAttrTexts.Losses(now, then).Any(loss => loss.Points > GreatLoss * now[loss.Attr]) ? gain : 0;
    }

    static double Difference(HeroOneCS hero, BagItem piece) => Change(hero, piece, Strength);

    static double Seen(HeroOneCS hero, BagItem piece) => Change(hero, piece, Basics);

    static double Change(HeroOneCS hero, BagItem piece, Func<HeroOneCS, HeroAttrSheet, double> measure) =>
        measure(hero, Soon(hero, (ItemSlot)piece.Slot, piece.ItemRecord)) - measure(hero, Soon(hero, (ItemSlot)piece.Slot));

    /// <summary>How he will be with a piece in that place, or with the one that is there.</summary>
    static HeroAttrSheet Soon(HeroOneCS hero, ItemSlot slot, ItemOneCs? piece = null)
    {
        List<ItemOneCs> worn = [.. CNetSys.Getarmlist(hero)];
        ItemOneCs? old = WornIn(hero, slot);
        if ((piece ?? old) is not { } wanted) return HeroAttrSheet.Compute(hero, worn);
        ItemOneCs hammered = Usual(Hammered(wanted, old));
        if (old == null) worn.Add(hammered);
        else worn[worn.IndexOf(old)] = hammered;   // the order counts
        return HeroAttrSheet.Compute(hero, worn);
    }

    static ItemOneCs Usual(ItemOneCs piece)
    {
        if (!CNetSys.TakesBlows(piece)) return piece;
        (uint level, uint most) = (piece.enhance_lv, Math.Min(UsualBlows, CNetSys.GetEquiAttrData(piece.itemId)!.Top));
        while (level < most && CNetSys.PriceOfLevels(piece, piece.enhance_lv, level + 1) * SmallPart <= CNetSys.Instance.accountCS.coin) level++;
        return At(piece, level);
    }

    static bool IsWorthIt(HeroOneCS hero, BagItem piece) =>
        GivesUp(hero, piece) != null || Gain(hero, piece) > 0 || BestFor(hero).Exists(better => better.Guid == piece.Guid);

    /// <summary>The piece as he would wear it; a gift that nobody has given yet, as it would come.</summary>
    public static BagItem OnHim(HeroOneCS hero, BagItem piece)
    {
        if (piece.ItemRecord is { } record) return IsWorthIt(hero, piece) ? new(Hammered(record, WornIn(hero, (ItemSlot)piece.Slot))) : piece;
        return Keepsakes.Find(piece.TableId) == null ? piece : AsItComes(piece.TableId);
    }

    static ItemOneCs Hammered(ItemOneCs piece, ItemOneCs? old) => At(piece, CNetSys.Instance.LevelWithBlowsOf(old, piece).Level);

    /// <summary>To try on what the hammer hasn't done yet.</summary>
    internal static ItemOneCs At(ItemOneCs piece, uint level) => new() { guid = piece.guid, itemId = piece.itemId, num = piece.num, enhance_lv = level };

    internal static ItemOneCs? WornIn(HeroOneCS hero, ItemSlot slot) =>
        CNetSys.Getarmlist(hero).Find(worn => CNetSys.GetItemData(worn.itemId)?.slots == slot);

    /// <summary>To be compared with others, who could wear the same.</summary>
    public static double Strength(HeroOneCS hero) => Strength(hero, []);

    public static double Strength(HeroOneCS hero, List<ItemOneCs> worn) => Strength(hero, HeroAttrSheet.Compute(hero, worn));

    /// <summary>By logarithms: a tenth more of anything counts the same for the weak and for the strong.</summary>
    static double Strength(HeroOneCS hero, HeroAttrSheet sheet)
    {
        double crit = Calculator.CalCritRate(sheet.crit, sheet.critRateEx) * (Calculator.CalCritDamg(sheet.critDam) - 1);
        double combo = Calculator.CalTwoCombRate(sheet.combo, sheet.comboRateEx), control = Calculator.CalControlRate(sheet.control, sheet.controlRateEx);
        return Basics(hero, sheet) + Log(sheet.speed) / 4 + Math.Max(crit, 0) + combo / 2 + control / 4
            + sheet.damReduce + sheet.critResist / 4 + sheet.suitList.Sum(WorthOf) + WorthOfEffect * sheet.entryList.Count;
    }

    /// <summary>What everybody looks at first.</summary>
    static double Basics(HeroOneCS hero, HeroAttrSheet sheet) => Striking(hero, sheet) + Bearing(sheet);

    static double Striking(HeroOneCS hero, HeroAttrSheet sheet) =>
        Log(MainPlayerSys.GetHeroFeature(hero.id) == FeatureEnum.E_Magic ? sheet.magAttack : sheet.attack);

    static double Bearing(HeroAttrSheet sheet) => Log(sheet.hp) + (Log(sheet.defence) + Log(sheet.magDefence)) / 2;

    static double Log(int value) => Math.Log(Math.Max(value, 1));

    static double WorthOf(WornEffect effect) => IsArt(effect) ? effect.Attr.worth ?? WorthOfGift
        : effect is { Attr.buff_attr_type: ValueKind.Percent, Value: > 0 } ? Math.Min(effect.Value / 200, WorthOfEffect) : WorthOfEffect;

    /// <summary>What fights call out.</summary>
    static bool IsArt(WornEffect effect) => effect.Attr is { needNum: 1 or > 3, call.Length: > 0 };
}
