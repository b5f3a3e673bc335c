using System.Collections;

namespace Qelmarch.Game;

// Fights that begin on the map, and the way back.
public sealed partial class MapSceneSys
{
    /// <summary>Seconds that the screen stays dark at most after a fight, until the ground is painted.</summary>
    const double MaxGroundWaitSeconds = 3;

    /// <summary>The current fight, or the last one; null before the first.</summary>
    BattlePlan? plan;

    /// <summary>Kind of the current fight; E_Normal when there is none.</summary>
    public BattleType batType { get; private set; }
    /// <summary>The monster's id, or the number of the level in a play mode.</summary>
    public uint BattleId => plan?.Id ?? 0;
    /// <summary>Number of the monster on the map; 0 when the fight isn't on the map.</summary>
    public uint InstanceId => plan?.instanceId ?? 0;

    /// <summary>Factor of the enemies' damage. Scripts can change it during a fight.</summary>
    [Promised]
    public float DamageRate
    {
        get => plan?.enemyDamageRate ?? 1;
        set { if (plan != null) plan.enemyDamageRate = value; }
    }

    /// <summary>Damage factor of a fighter in the line-up of either side.</summary>
    [Promised] public float GetMapDamRate(CSTeamOne fighter) => BattleUISys.Instance.selfTeam.team_hero.Contains(fighter) ? 1 : DamageRate;

    /// <summary>True when a defeat weakens the player.</summary>
    public bool IsWeakable
    {
        get => plan?.IsWeakable == true;
        [Promised]
        set { if (plan != null) plan.IsWeakable = value; }
    }

    /// <summary>Stacks of weakness when the fight began.</summary>
    [Promised] public int WeakRate => plan?.Weakness ?? 0;

    [Promised] public static ulong CreateRoleLongId(bool isEnemy, uint id, int number) => CSTeamOne.LongIdOf(isEnemy, id, number);

    /// <summary>True while the player fights in a play mode that doesn't take place on a map.</summary>
    public bool Isonemap() => plan is { IsOnMap: false } && batType == plan.type;

    /// <summary>Starts a fight. False when none can begin now; then nothing has changed.</summary>
    public bool Begin(BattlePlan? plan)
    {
        if (plan == null || MaskTransfer.Instance.IsTransferring) return false;
        if (plan.StartSeed == 0) plan.StartSeed = (ulong)Chance.Whole(1, int.MaxValue);
        // tools/Stage can repeat the fight from this line. It stands in the log before anything can fail.
        Log.Info($"fight {plan.Id} {plan.type} {plan.Level} {plan.StartSeed} {mapid} {plan.instanceId}");
        bool isReady = false;
        Chance.WithSeed(plan.StartSeed, () => isReady = BattleUISys.Instance.LayOut(plan) && TryPrepare(plan, plan.SetRewards));
        return isReady && LeaveForFight();
    }

    /// <summary>Starts a fight whose enemies and rewards a script has set.</summary>
    [Promised] public void GoBattle(BattleType type, uint id) => GoBattle(type, id, 0);

    public void GoBattle(BattleType type, uint id, uint instanceId)
    {
        if (!MaskTransfer.Instance.IsTransferring && TryPrepare(BattlePlan.Make(type, id, instanceId, 0), pay: null)) LeaveForFight();
    }

    /// <summary>Leaves the map for the fight that is set up. False when the screen can't change now.</summary>
    bool LeaveForFight()
    {
        ProgressSys.TryInterrupt();
        SaveData();
        StopRole();
        return MaskTransfer.StartTransfer(
            () =>
            {
                HideMap();
                AudioManager.Instance.ExpectFight();
                PoolManager.Instance.CleanUnused();
            },
            BattleUISys.Instance.BattleSceneSetup,
            static () => CGameRoot.SwitchStateSingleton(SystemEnum.Battle),
            isClash: true);
    }

    /// <summary>Sets up the fighters and the rewards. Tells the player when a side has no fighter.</summary>
    /// <param name="pay">Sets the rewards of a win; null when they are set already.</param>
    bool TryPrepare(BattlePlan next, Action? pay)
    {
        if (!BattleUISys.Instance.Prepare(next))
        {
            CNetSys.Instance.Winnings.Clear();
            MessageTipSys.ShowMessage(RefusalTexts.NobodyAnswers);
            return false;
        }
        pay?.Invoke();   // before batType changes: drops still depend on the map
        plan = next;
        batType = next.type;
        return true;
    }

    /// <summary>Id of the map of the world whose monsters are nearest to a level. Caves, where no herbs grow, are left out.</summary>
    internal static uint WorldMapNearLevel(uint level) =>
        TableResMgr.All<ResMapData>().Where(static map => map is { map_type: MapTypeEnum.E_NormalMap, data.herb_drop: not "" })
            .MinBy(map => Math.Abs(map.data.monster_level - (long)level))!.data.id;

    /// <summary>Returns to the map when the player has read the result.</summary>
    public void OverBattle(bool won)
    {
        if (won && plan?.Onward is { } onward)
        {
            batType = BattleType.E_Normal;
            onward();
            return;
        }
        gridMapMgr?.PrepareGround();
        MaskTransfer.StartTransfer(null, PrepareReturn, () =>
        {
            ShowMap();
            CGameRoot.SwitchState(SystemEnum.Main);
            PoolManager.Instance.CleanUnused();
            Returned?.Invoke();
        });

        IEnumerator PrepareReturn()
        {
            double end = Clock.SinceStart + MaxGroundWaitSeconds;
            while (gridMapMgr?.PrepareGround() == false && Clock.SinceStart < end) yield return null;
            yield return null;
            SystemEnum page = plan?.Page ?? SystemEnum.None;
            if (page != SystemEnum.None) CGameRoot.OverlapState(page);
            batType = BattleType.E_Normal;
            EnableRole();
        }
    }
}
