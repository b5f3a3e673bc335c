using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Qelmarch.Game;

// From the map into a fight, and back.
public sealed partial class MapSceneSys
{
    /// <summary>Nobody waits longer than this for the ground.</summary>
    const double LongestWait = 3;

    /// <summary>The fight that runs, or the last one.</summary>
    BattlePlan? plan;

    public BattleType batType { get; private set; }
    /// <summary>Whom the fight is against, or what its play mode counts by.</summary>
    public uint BattleId => plan?.Id ?? 0;
    /// <summary>Who on the map it is; 0: nobody.</summary>
    public uint InstanceId => plan?.instanceId ?? 0;
    /// <summary>How hard the enemies of this place strike.</summary>
    [Promised] public float DamageRate => plan?.enemyDamageRate ?? 1;
    public bool IsWeakable => plan?.IsWeakable == true;
    /// <summary>How weak the player's knees were when it began.</summary>
    [Promised] public int WeakRate => plan?.weakness ?? 0;

    /// <summary>By which a fighter is known again: his side, whom he belongs to on the map, and where he stands, digit after digit.</summary>
    public static ulong CreateRoleLongId(bool isEnemy, uint id, int number) => ulong.Parse($"{(isEnemy ? 2 : 1)}{id}{number}");

    /// <summary>The fight belongs to a play mode, not to this map.</summary>
    public bool Isonemap() => batType.IsOfMode();

    /// <summary>The way into a fight. False: none can begin now, and nothing has happened.</summary>
    public bool Begin(BattlePlan? plan) => LayOut(plan) && Go(plan, plan.Pays);

    static bool LayOut([NotNullWhen(true)] BattlePlan? plan)
    {
        if (plan == null || TableResMgr.GetRecordById<ResMonsterData>(plan.Monster) is not { } foe) return false;
        BattleUISys.Instance.StartBattle(plan.type, plan.Id, foe, foe.data.task_id, plan.Level != 0 ? plan.Level : foe.data.level);
        return true;
    }

    /// <summary>For scripts, which have laid out the enemies and what a win brings.</summary>
    [Promised] public void GoBattle(BattleType type, uint id) => GoBattle(type, id, 0);

    public void GoBattle(BattleType type, uint id, uint instanceId) => Go(PlanOf(type, id, instanceId), pay: null);

    /// <summary>A fight as its play mode has it, by what that counts by, or as anybody on the map.</summary>
    /// <param name="level">Of whoever is on the map.</param>
    public static BattlePlan PlanOf(BattleType type, uint id, uint instanceId = 0, uint level = 0) => type switch
    {
        BattleType.E_HeroChip => HeroChallengeSys.Plan(id),
        BattleType.E_HeroTower => HeroIslandSys.Plan(id),
        BattleType.E_FireRoad => FireRoadSys.Plan(),
        BattleType.E_BattleGround => HeroPickSys.Plan(id),
        BattleType.E_Boss => BossSys.Plan(id, instanceId, level),
        _ => null,
    } ?? new(type, id, level) { instanceId = instanceId };

    bool Go(BattlePlan next, Action? pay)
    {
        if (MaskTransfer.Instance.IsTransferring || !Prepare(next, pay)) return false;
        ProgressSys.TryInterrupt();
        SavePlace();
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

    bool Prepare(BattlePlan next, Action? pay)
    {
        if (!BattleUISys.Instance.Prepare(next))
        {
            CNetSys.Instance.Winnings.Clear();
            MessageTipSys.ShowMessage("对面没人应战，这一架没打成。");
            return false;
        }
        pay?.Invoke();   // what the map adds to the luck of those who are on it still counts
        (plan, batType) = (next, next.type);
        return true;
    }

    /// <summary>Where people of a level are at home. Nobody waits for a guest in a cave, where not even herbs grow.</summary>
    internal static uint HomeOf(uint level) =>
        TableResMgr.All<ResMapData>().Where(static map => map is { map_type: MapTypeEnum.E_NormalMap, data.herb_drop: not "" })
            .MinBy(map => Math.Abs(map.data.monster_level - (long)level))!.data.id;

    /// <summary>The result has been read: back to where the fight was begun.</summary>
    public void OverBattle(bool won)
    {
        if (won && plan?.Onward is { } onward)
        {
            batType = BattleType.E_Normal;
            onward();
            return;
        }
        gridMapMgr?.PrepareGround();
        MaskTransfer.StartTransfer(null, Return, () =>
        {
            ShowMap();
            CGameRoot.SwitchState(SystemEnum.Main);
            PoolManager.Instance.CleanUnused();   // when the fighters have left
            TaskSys.Instance.AutoTaskEndDialog(TaskType.E_Main);
        });

        IEnumerator Return()
        {
            // It stays dark until there is something to see.
            for (double began = Clock.SinceStart; gridMapMgr?.PrepareGround() == false && Clock.SinceStart - began < LongestWait;) yield return null;
            yield return null;
            SystemEnum page = plan?.Page ?? SystemEnum.None;
            if (page != SystemEnum.None) CGameRoot.OverlapState(page);
            batType = BattleType.E_Normal;
            EnableRole();
        }
    }
}
