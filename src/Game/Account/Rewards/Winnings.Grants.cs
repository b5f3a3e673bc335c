namespace Qelmarch.Game;

// Giving rewards of fights and tasks to the account.
sealed partial class Winnings
{
    /// <summary>Experience that was given, with all bonuses; 0 when all who get it are at the top level.</summary>
    public uint GivenExp { get; private set; }
    public ulong GivenGold { get; private set; }

    /// <summary>Heroes who get the experience.</summary>
    public HeroOneCS[] Learners => LearnersOf(MainOnly);

    /// <summary>Gives all rewards to the account. Items that the page shows aren't announced by tips.</summary>
    public void Give(Predicate<BagItem> isShown)
    {
        GivenExp = CanGiveExp(MainOnly) ? Exp.Plus(ExpBonus) : 0;
        if (UseMedicine) GivenExp = GameUtil.GetMedicineAttrSum(GivenExp);
        GivenGold = Gold.Plus(GoldBonus);
        if (type == EBattleResultType.LianYu) Account.SetPurgatoryStar(PurgatoryStage);
        Tips.Quietly(() => GrantRewards(GivenExp, GivenGold, Diamonds, Items.FindAll(isShown), type, source, MainOnly));
        List<BagItem> others = Items.FindAll(item => !isShown(item));
        if (others.Count > 0) GrantRewards(0, 0, 0, others, type, source, MainOnly);
    }

    /// <summary>Gives the rewards of a task without opening the page.</summary>
    public static void SetTaskRewards(ResTaskData task, EBattleResultType type, bool forMain = false)
    {
        List<BagItem> items = [.. task.reward.Select(item => new BagItem(item.id, item.count))];
        GrantRewards(task.tab_data.exp, task.tab_data.gold, task.tab_data.diamond, items, type, $"“{task.tab_data.name}”", forMain);
    }

    /// <summary>Gives the reward of a bounty, which depends on the ring of the day and the place in the ring.</summary>
    public static void SetTaskRewards(int ring, int place, EBattleResultType type, bool forMain = false)
    {
        Spoils won = new();
        BountyRewards.Add(won, Account.accountCS.level, ring, place);
        Grant(won.AddCardBonus(), type, forMain);
    }

    /// <summary>Gives rewards that a sweep has summed up itself.</summary>
    public static void ClearCopyMapAwards(IEnumerable<KeyPairVal> items, uint exp, ulong gold, ulong diamonds, EBattleResultType type, bool forMain = false) =>
        Grant(new Spoils(exp, gold, diamonds).Add(items), type, forMain);

    static void Grant(Spoils won, EBattleResultType type, bool forMain) => GrantRewards(won.Exp, won.Gold, won.Diamonds, Models(won), type, "", forMain);

    static void GrantRewards(uint exp, ulong gold, ulong diamonds, List<BagItem> items, EBattleResultType type, string source, bool forMain)
    {
        if (exp == 0 && gold == 0 && diamonds == 0 && items.Count == 0) return;
        if (exp > 0) foreach (HeroOneCS hero in LearnersOf(forMain)) Account.ImproveHeroExp(hero.id, exp);
        Account.AddMoney(ECoinType.Gold, gold);
        Account.AddMoney(ECoinType.Diamond, diamonds);
        foreach (BagItem item in items) Account.AddItemOne(item.TableId, item.Count);
        Account.RecordItemsAction(type.LogId(), items, 0, diamonds, source);
        string given = string.Concat(items.Select(static item => $", {item.TableId} x{item.Count}"));
        Log.Info($"{type} {source} gave {exp} exp, {gold} gold, {diamonds} diamonds{given}");
    }

    /// <summary>True when a hero who gets experience is below the top level.</summary>
    /// <param name="forMain">True when only the main hero gets it.</param>
    public static bool CanGiveExp(bool forMain) => !Array.TrueForAll(LearnersOf(forMain), CNetSys.IsAtTopLevel);

    static HeroOneCS[] LearnersOf(bool forMain) =>
        [.. Account.heroDataCS.heros.Where(hero => hero.is_player || !forMain && Account.GetHeroBattleState(hero.id))];
}
