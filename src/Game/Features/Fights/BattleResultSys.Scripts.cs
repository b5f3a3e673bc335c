/*
 * Offers scripts the amounts of the account's winnings and the calls that fill them, and passes
 * nearly everything straight on. A caller sets the drops first and then opens the page with a win.
 * On entering, GiveRewards hands them out, or clears them after a defeat or sparring. Leaving the
 * page runs Clear.
 */
namespace Qelmarch.Game;

// Members that scripts use. The rewards themselves are in `Winnings`.
public sealed partial class BattleResultSys
{
    /// <summary>
    /// Looked up at each access, so the members below follow the account's present winnings and the
    /// page holds no amounts of its own.
    /// </summary>
    static Winnings Won => Account.Winnings;

    public List<BagItem> rewardItems => Won.Items;
    /// <summary>
    /// After a sweep, 0 here means that GiveRewards lists no learners.
    /// </summary>
    [Promised] public uint exp => Won.Exp;
    /// <summary>
    /// Only decides whether the page mentions gold; the number that counts up there is givenGold.
    /// </summary>
    public ulong gold => Won.Gold;
    public ulong diamond => Won.Diamonds;
    [Promised] public uint expBonus => Won.ExpBonus;
    [Promised] public ulong goldBonus => Won.GoldBonus;
    [Promised] public bool mainOnly => Won.MainOnly;
    [Promised] public bool useMedicine => Won.UseMedicine;
    [Promised] public uint purgatoryStage => Won.PurgatoryStage;
    public uint givenExp => Won.GivenExp;
    public ulong givenGold => Won.GivenGold;

    /// <summary>
    /// Passes no fight, so the page takes the result for a sweep: no statistics button, and the
    /// layout for sweeps. The named argument selects the longer overload, so this doesn't call
    /// itself.
    /// </summary>
    [Promised] public void OpenSys(bool win, bool showFx, Action<bool>? closed) => OpenSys(win, closed, showFx: showFx);

    [Promised]
    public List<KeyPairVal> SetBattleDrops(uint mapId, uint monsterId, EBattleResultType type, string source = "", bool forMain = false) =>
        Won.SetBattleDrops(mapId, monsterId, type, source, forMain);

    [Promised]
    public List<KeyPairVal> SetBossDrops(uint mapId, uint monsterId, EBattleResultType type, string source = "", bool forMain = false) =>
        Won.SetBossDrops(mapId, monsterId, type, source, forMain);

    [Promised]
    public List<KeyPairVal> SetELBoxDrops(uint mapId, uint monsterId, EBattleResultType type, int count) =>
        Won.SetELBoxDrops(mapId, monsterId, type, count);

    [Promised]
    public void SetBattleGroundDrops(uint floor, EBattleResultType type, string source = "") => Won.SetBattleGroundDrops(floor, type, source);

    [Promised] public void SetPurgatoryDrops(uint stage, EBattleResultType type, string source = "") => Won.SetPurgatoryDrops(stage, type, source);

    [Promised]
    public void SetChipsDrops(IEnumerable<KeyPairVal> items, uint won, ulong coins, ulong diamonds, EBattleResultType type, string source = "",
        bool forMain = false) =>
        Won.SetChipsDrops(items, won, coins, diamonds, type, source, forMain);

    /// <summary>
    /// Island fights are handled exactly like chip fights, so a change to SetChipsDrops affects
    /// both.
    /// </summary>
    [Promised]
    public void SetHeroIslandDrops(IEnumerable<KeyPairVal> items, uint won, ulong coins, ulong diamonds, EBattleResultType type, string source = "",
        bool forMain = false) =>
        Won.SetChipsDrops(items, won, coins, diamonds, type, source, forMain);

    [Promised] public void DropTest(uint mapId, uint monsterId, int loops) => Won.DropTest(mapId, monsterId, loops);

    [Promised] public void SweepDrop_BG(int rounds) => Won.SweepDrop_BG(rounds);

    [Promised] public void SweepDrop_EL(int rounds) => Won.SweepDrop_EL(rounds);

    /// <summary>Takes the runs and the fights against the boss for each of the four maps.</summary>
    [Promised]
    public void SweepDrop_Explore(int runs1, int bosses1, int runs2, int bosses2, int runs3, int bosses3, int runs4, int bosses4) =>
        Won.SweepDrop_Explore((runs1, bosses1), (runs2, bosses2), (runs3, bosses3), (runs4, bosses4));

    [Promised] public void SweepDrop_Treasure(int common, int middle, int high) => Won.SweepDrop_Treasure(common, middle, high);

    /// <summary>Completes all bounties that are left today and shows their rewards.</summary>
    public static void SweepDrop_RewardTask()
    {
        // The page opens only when the sweep reports true. It opens as a win without a fight, and
        // entering it is what gives the rewards.
        if (Won.SweepDrop_RewardTask()) Instance.OpenSys(true);
    }

    /// <summary>
    /// Goes to a static method of Winnings rather than through Won, so a script needs no page
    /// instance for it.
    /// </summary>
    [Promised]
    public static void SetTaskRewards(ResTaskData task, EBattleResultType type, bool forMain = false) => Winnings.SetTaskRewards(task, type, forMain);

    [Promised]
    public static void SetTaskRewards(int ring, int place, EBattleResultType type, bool forMain = false) =>
        Winnings.SetTaskRewards(ring, place, type, forMain);

    [Promised]
    public static void ClearCopyMapAwards(IEnumerable<KeyPairVal> items, uint won, ulong coins, ulong diamonds, EBattleResultType type,
        bool forMain = false) =>
        Winnings.ClearCopyMapAwards(items, won, coins, diamonds, type, forMain);

    /// <summary>
    /// SysLeave calls this, which is why Close copies isWin before it closes the page: afterwards
    /// the callback would be told of a defeat. Calling it between setting drops and opening the
    /// page clears the winnings too early.
    /// </summary>
    public void Clear()
    {
        Won.Clear();
        isWin = false;
    }
}
