namespace Qelmarch.Game;

/// <summary>
/// Creates all systems, switches between them, and drives every frame of the game. One system has the main state; any number
/// of overlays may lie over it. The frame is in CGameRoot.Frame.cs.
/// </summary>
public sealed partial class CGameRoot : TUSingleton<CGameRoot>
{
    static readonly SystemEnum[] stay = [SystemEnum.MainBG, SystemEnum.UIInput, SystemEnum.Economic];
    static readonly List<SystemEnum> overlays = [];
    static Dictionary<SystemEnum, CGameSystem> systems = [];
    static CGameSystem? curSystem;

    /// <summary>The first state of the game.</summary>
    public SystemEnum firstSystem = SystemEnum.Start;

    /// <summary>The version that the rules of the game have. That of the engine below must be the same.</summary>
    public string version = typeof(CGameRoot).Assembly.GetName().Version?.ToString(3) ?? "";

    public static SystemEnum mCurState { get; private set; }
    public static SystemEnum mPreState { get; private set; }
    /// <summary>The open overlays, in the order of their opening.</summary>
    public static IReadOnlyList<SystemEnum> mOverlapState => overlays;
    /// <summary>Every system, in the order of creation.</summary>
    public static IReadOnlyDictionary<SystemEnum, CGameSystem> mSysDic => systems;

    // Told the state that is left, or that is now there.
    public static event Action<SystemEnum>? stateLeaveCallback, stateEnterCallback, overStateLeaveCallback, overStateEnterCallback;

    protected override void OnCreated()
    {
        base.OnCreated();
        (mCurState, mPreState, curSystem) = (SystemEnum.None, SystemEnum.None, null);
        stateLeaveCallback = stateEnterCallback = overStateLeaveCallback = overStateEnterCallback = null;
        overlays.Clear();
        systems = CreateSystems();
        Device.Quitting += SavePending;
    }

    protected override void OnDestroyed()
    {
        Device.Quitting -= SavePending;
        base.OnDestroyed();
    }

    /// <summary>The systems of the game. They are loaded, built and updated in this order.</summary>
    Dictionary<SystemEnum, CGameSystem> CreateSystems()
    {
        Dictionary<SystemEnum, CGameSystem> created = [];
        Create<UIStartSys>(SystemEnum.Start);
        Create<UIInputSys>(SystemEnum.UIInput);
        Create<FirstLoadSys>(SystemEnum.FirstLoad);
        Create<PageTurnSys>(SystemEnum.PageTurn);
        Create<LoadingSys>(SystemEnum.Loading);
        Create<MaskTransfer>(SystemEnum.MaskTransfer);
        Create<AdMaskSys>(SystemEnum.AdMaskTransfer);
        Create<CNetSys>(SystemEnum.CNet);
        Create<AccountSys>(SystemEnum.Account);
        Create<MainBgSys>(SystemEnum.MainBG);
        Create<EconomicSys>(SystemEnum.Economic);
        Create<MainGamePageSys>(SystemEnum.Main);
        Create<HeroInfoSys>(SystemEnum.MainHeroInfo);
        Create<GameStationSys>(SystemEnum.Station);
        Create<BattleArraySys>(SystemEnum.BattleArray);
        Create<BagSys>(SystemEnum.Bag);
        Create<MainPlayerSys>(SystemEnum.Heros);
        Create<HeroSkillSys>(SystemEnum.HeroDetail);
        Create<HeroGrowSys>(SystemEnum.HeroUp);
        Create<TaskSys>(SystemEnum.Task);
        Create<EnrollSys>(SystemEnum.Enroll);
        Create<WorldMapSys>(SystemEnum.WorldMap);
        Create<StorySys>(SystemEnum.Story);
        Create<CookSys>(SystemEnum.Cook);
        Create<ProgressSys>(SystemEnum.Progress);
        Create<RapidWearSys>(SystemEnum.RapidWear);
        Create<RapidUseSys>(SystemEnum.RapidUse);
        Create<HeroSkillInfoSys>(SystemEnum.SkillInfo);
        Create<RechargeSys>(SystemEnum.Recharge);
        Create<FirstRechargeSys>(SystemEnum.FirstRecharge);
        Create<ShopMallSys>(SystemEnum.ShopMall);
        Create<ShopSys>(SystemEnum.Shop);
        Create<EquipEnhanceSys>(SystemEnum.Enhance);
        Create<HeroChallengeSys>(SystemEnum.ChipChallenge);
        Create<GambleSys>(SystemEnum.Gamble);
        Create<AdventureSys>(SystemEnum.Adventure);
        Create<HeroIslandSys>(SystemEnum.HeroIsland);
        Create<WelfareSys>(SystemEnum.Welfare);
        Create<HeroTravelSys>(SystemEnum.HeroTravel);
        Create<MapExpSys>(SystemEnum.MapExp);
        Create<BossSys>(SystemEnum.Boss);
        Create<BossRankSys>(SystemEnum.BossRank);
        Create<BossRanklistSys>(SystemEnum.BossRanklist);
        Create<PubSys>(SystemEnum.Pub);
        Create<EquipSys>(SystemEnum.Equip);
        Create<ChooseRewardSys>(SystemEnum.ChooseReward);
        Create<MapSceneSys>(SystemEnum.MapScene);
        Create<BattleUISys>(SystemEnum.Battle);
        Create<BattleResultSys>(SystemEnum.BattleResult);
        Create<MessageTipSys>(SystemEnum.MessageTip);
        Create<UICommonSys>(SystemEnum.Common);
        Create<ConfirmWinSys>(SystemEnum.ConfirmWin);
        Create<BatchUseSys>(SystemEnum.BatchUse);
        Create<UIMaskSys>(SystemEnum.LoadMask);
        Create<GuideSys>(SystemEnum.Guide);
        Create<SettingSys>(SystemEnum.Setting);
        Create<NoticeSys>(SystemEnum.Notice);
        Create<SelSuitSys>(SystemEnum.SelSuit);
        Create<HeroPickSys>(SystemEnum.BattleGroundHeroPick);
        Create<EnemyArraySys>(SystemEnum.EnemyArray);
        Create<ExploreSys>(SystemEnum.Explore);
        Create<HeroGongSys>(SystemEnum.Gong);
        Create<FireRoadSys>(SystemEnum.FireRoad);
        Create<PracticeSys>(SystemEnum.Practice);
        Create<RealNameSys>(SystemEnum.RealName);
        Create<UIDailySys>(SystemEnum.DailyTask);
        Create<AdGiftSys>(SystemEnum.AdGift);
        Create<SwitchSkinSys>(SystemEnum.SwitchSkin);
        Create<Activity7DaySys>(SystemEnum.Activity7Day);
        Create<UnlockWinSys>(SystemEnum.UnlockGame);
        Create<SelItemSys>(SystemEnum.SelItem);
        Create<UIChooseSys>(SystemEnum.ChoosePage);
        Create<UIChooseAttrSys>(SystemEnum.ChooseAttrPage);
        Create<UIELBoxSys>(SystemEnum.ELBox);
        Create<TrusteeshipSys>(SystemEnum.Trusteeship);
        Create<HeroRiseSys>(SystemEnum.HeroRise);
        return created;

        void Create<T>(SystemEnum state) where T : CGameSystem, new() => created.Add(state, new SceneObject(typeof(T).Name, Object).Add<T>());
    }

    /// <summary>Makes another system the main one. Asked for the state that is already there, it only tells so again.</summary>
    public static void SwitchState(SystemEnum state)
    {
        if (state != mCurState)
        {
            if (!systems.TryGetValue(state, out CGameSystem? next) || !next.IsSysOk) return;
            (CGameSystem? System, SystemEnum, SystemEnum) before = (curSystem, mCurState, mPreState);
            // One that is left may send the player somewhere itself: that is left again.
            while (curSystem != null)
            {
                (CGameSystem left, SystemEnum was) = (curSystem, mCurState);
                curSystem = null;
                left.Leave();
                mPreState = was;
                Tell(stateLeaveCallback, was);
            }
            (curSystem, mCurState) = (next, state);
            if (!next.Enter() && curSystem == next && before.System != null)
            {
                next.Leave();   // a page without working buttons would lock the player in
                (curSystem, mCurState, mPreState) = before;
                before.System.Enter();
            }
        }
        Tell(stateEnterCallback, mCurState);
    }

    /// <summary>The same, with every overlay closed first.</summary>
    public static void SwitchStateSingleton(SystemEnum state)
    {
        CloseOverlays();
        SwitchState(state);
    }

    /// <summary>Opens an overlay over whatever is open.</summary>
    public static void OverlapState(SystemEnum state)
    {
        if (IsOpen(state)) return;
        systems.TryGetValue(state, out CGameSystem? system);
        if (system is { IsSysOk: false }) return;
        overlays.Add(state);   // at once: with nothing to show it may close itself as it opens
        if (system?.Enter() == false)
        {
            system.Leave();
            overlays.Remove(state);
        }
        if (overlays.Contains(state)) Tell(overStateEnterCallback, state);
    }

    /// <summary>Opens an overlay in the place of all others.</summary>
    public static void SwitchOverlapUIState(SystemEnum state)
    {
        if (IsOpen(state)) return;
        CloseOverlays();
        OverlapState(state);
    }

    public static void CloseOverlapState(SystemEnum state)
    {
        if (!overlays.Contains(state)) return;
        if (systems.TryGetValue(state, out CGameSystem? system))
        {
            Tell(overStateLeaveCallback, state);
            system.Leave();
        }
        overlays.Remove(state);
    }

    public static bool SystemIsOn(SystemEnum state) => state == mCurState || overlays.Contains(state);

    /// <summary>Anything but the bare main page.</summary>
    public static bool HasSystemOn() => mCurState != SystemEnum.Main || overlays.Count > 0;

    /// <summary>A page covers the map. Tips, progress bars and reward icons don't.</summary>
    public static bool HasSystemOn2() =>
        mCurState != SystemEnum.Main
        || overlays.Exists(static state => state is not (SystemEnum.MessageTip or SystemEnum.Progress or SystemEnum.Station));

    static bool IsOpen(SystemEnum state)
    {
        if (!overlays.Contains(state)) return false;
        Log.Warning($"该系统已经打开，或者未正常关闭!!{state}");
        return true;
    }

    static void CloseOverlays()
    {
        // A system that is left may close others, and open some that are to stay.
        foreach (SystemEnum state in overlays.ToArray()) CloseOverlapState(state);
    }

    /// <summary>Whoever fails to hear of it must not keep the player between two pages.</summary>
    static void Tell(Action<SystemEnum>? listeners, SystemEnum state)
    {
        try { listeners?.Invoke(state); }
        catch (Exception fault) { Log.Fault(fault, $"A listener of {state}"); }
    }
}
