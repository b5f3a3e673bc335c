using System.Collections;

namespace Qelmarch.Game;

// From the map into a fight, and back.
public sealed partial class MapSceneSys
{
    /// <summary>From this level on a lost fight leaves weak knees.</summary>
    const uint WeakOpenLevel = 40;
    /// <summary>Whoever is beaten here points out a way that is on no map.</summary>
    public const uint Pathfinder = 110060;
    /// <summary>Nobody waits longer than this for the ground.</summary>
    const double LongestWait = 3;

    readonly List<uint> beaten = [];

    public BattleType batType { get; private set; }
    /// <summary>Whom the fight is against, or what its play mode counts by.</summary>
    public uint BattleId { get; private set; }
    /// <summary>Who on the map it is; 0: nobody.</summary>
    public uint InstanceId { get; private set; }
    /// <summary>How hard the enemies of this place strike.</summary>
    public float DamageRate { get; private set; } = 1;
    /// <summary>Losing this one makes weak knees.</summary>
    public bool IsWeakable { get; private set; }
    /// <summary>How weak they are already.</summary>
    public int WeakRate { get; private set; }

    /// <summary>By which a fighter is known again: his side, whom he belongs to on the map, and where he stands, digit after digit.</summary>
    public static ulong CreateRoleLongId(bool isEnemy, uint id, int number) => ulong.Parse($"{(isEnemy ? 2 : 1)}{id}{number}");

    public bool Isonemap() => batType.IsOfMode();

    /// <summary>A fight of a play mode. Its enemies were laid out before.</summary>
    public void GoBattle(BattleType type, uint id) => Go(type, id, 0, DamageOf(type, id), weakness: null, PlaceOf(type, id));

    static float DamageOf(BattleType type, uint id) => type switch
    {
        BattleType.E_BattleGround => TableResMgr.GetRecordById<TabBattleGroundData>(id)?.damage_rate,
        BattleType.E_HeroTower => TableResMgr.GetRecordById<TabIslandLevelData>(id)?.tab_data.damage_rate,
        BattleType.E_HeroChip => TableResMgr.GetRecordById<TabChipBattleData>(id)?.data.damage_rate,
        _ => null,
    } ?? 1;

    /// <summary>Guardians and debtors fight where people of their level are at home, the cooks at the mountain that heats their stoves.</summary>
    uint PlaceOf(BattleType type, uint id)
    {
        const uint HotMountain = 111033;
        uint? level = type switch
        {
            BattleType.E_HeroTower => TableResMgr.GetRecordById<TabIslandLevelData>(id)?.tab_data.monster_level,
            BattleType.E_HeroChip => TableResMgr.GetRecordById<TabChipBattleData>(id)?.data.monster_level,
            _ => null,
        };
        if (level is not { } own) return type == BattleType.E_FireRoad ? HotMountain : mapid;
        // Nobody waits for a guest in a cave, where not even herbs grow.
        return TableResMgr.All<ResMapData>().Where(static map => map is { map_type: MapTypeEnum.E_NormalMap, data.herb_drop: not "" })
            .MinBy(map => Math.Abs(map.data.monster_level - (long)own))?.data.id ?? mapid;
    }

    /// <summary>A fight with somebody who stands on the map.</summary>
    public void GoBattle(BattleType type, uint monsterId, uint instanceId)
    {
        CNetSys.Instance.SetRoleSpawnData(mapid, RoleMapPos);
        bool weakens = type is BattleType.E_Normal or BattleType.E_Elit && CNetSys.Instance.accountCS.level > WeakOpenLevel;
        float damage = TableResMgr.GetRecordById<ResMapData>(mapid)?.data.dam_rate ?? 1;
        Go(type, monsterId, instanceId, damage, weakens ? CNetSys.Instance.GetWeakStacks() : null, mapid);
    }

    void Go(BattleType type, uint id, uint instanceId, float damageRate, int? weakness, uint place)
    {
        if (MaskTransfer.Instance.IsTransferring) return;
        ProgressSys.TryInterrupt();
        (batType, BattleId, InstanceId, DamageRate) = (type, id, instanceId, damageRate > 0 ? damageRate : 1);
        (IsWeakable, WeakRate) = (weakness != null, weakness ?? 0);
        beaten.Clear();
        if (!Isonemap() && type != BattleType.E_BattleGround) beaten.Add(id);
        StopRole();
        var setup = new BattleSetup
        {
            type = type, mapId = place, instanceId = instanceId, enemyDamageRate = DamageRate, weakness = WeakRate,
        };
        BattleUISys.Instance.ExpectFighters(place);
        MaskTransfer.StartTransfer(
            () =>
            {
                HideMap();
                AudioManager.Instance.ExpectFight();
                PoolManager.Instance.CleanUnused();
            },
            () => BattleUISys.Instance.BattleSceneSetup(setup),
            () =>
            {
                if (BattleUISys.Instance.Battle != null) CGameRoot.SwitchStateSingleton(SystemEnum.Battle);
                else CallOff();
            }, isClash: true);
    }

    /// <summary>A fight that can't begin costs nothing and gives nothing.</summary>
    void CallOff()
    {
        batType = BattleType.E_Normal;
        CNetSys.Instance.Winnings.Clear();
        EnableRole();
        ShowMap();
        MessageTipSys.ShowMessage("对面没人应战，这一架没打成。");
    }

    /// <summary>The result has been read: back to where the fight was begun.</summary>
    public void OverBattle(bool won)
    {
        if (won && BattleId == Pathfinder)
        {
            MessageTipSys.ShowMessage(HubTexts.NoSuchWay);
            GoOn(ChangeAdventureMap);
            return;
        }
        if (won && batType == BattleType.E_BattleGround)
        {
            GoOn(ChangeBattleGroundMap);
            return;
        }
        bool isFromList = Isonemap();
        gridMapMgr?.PrepareGround();
        MaskTransfer.StartTransfer(null, Return, () =>
        {
            ShowMap();
            CGameRoot.SwitchState(SystemEnum.Main);
            PoolManager.Instance.CleanUnused();   // when the fighters have left
            if (isFromList) MainGamePageSys.Instance.ShowWayToChallenges();
            TaskSys.Instance.AutoTaskEndDialog(TaskType.E_Main);
        });

        void GoOn(Action toNextMap)
        {
            batType = BattleType.E_Normal;
            toNextMap();
        }

        IEnumerator Return()
        {
            // It stays dark until there is something to see.
            for (double began = Clock.SinceStart; gridMapMgr?.PrepareGround() == false && Clock.SinceStart - began < LongestWait;) yield return null;
            yield return null;
            SystemEnum page = batType switch
            {
                BattleType.E_HeroChip => SystemEnum.ChipChallenge,
                BattleType.E_FireRoad => SystemEnum.FireRoad,
                BattleType.E_HeroTower => SystemEnum.HeroIsland,
                _ when won && IsHall() => SystemEnum.MapExp,
                _ => SystemEnum.None,
            };
            if (page != SystemEnum.None) CGameRoot.OverlapState(page);
            batType = BattleType.E_Normal;
            EnableRole();
        }
    }
}
