namespace Qelmarch.Game;

sealed partial class GameRoot
{
    protected override Dictionary<SystemEnum, CGameSystem> CreateSystems()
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
        TouchSounds.Begin();
        Links.Connect();
        return created;

        void Create<T>(SystemEnum state) where T : CGameSystem, new()
        {
            T system = new SceneObject(typeof(T).Name, Object).Add<T>();
            system.State = state;
            created.Add(state, system);
        }
    }
}
