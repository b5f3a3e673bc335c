namespace Qelmarch.Game;

// The ways to a fight that isn't on this map.
public sealed partial class MainGamePageSys
{
    [Ref(typeof(ResControlValInfo))] const uint FreeMistTrips = 9005, MistTrips = 9006, MistLevel = 9007;
    const uint MistTicket = 2100023, StrawMan = 600001;
    const uint HotRoadLevel = 14, TowerLevel = 60;
    const string KnowsChallenges = "KnowsChallenges";

    /// <summary>They come with the story and with levels, on the back of the rail, where nobody would look for them.</summary>
    static readonly string[] Openings =
    [
        "“挑战”开门了，在“换一排”后头。",
        "火候路给你留了口灶，进“挑战”就能上手。",
        "陪练馆收你了：有人领了工钱，等着挨打。",
        "雾散开一条缝，“挑战”里多了个去处。",
        "够六十级了，无尽塔肯让你进门。",
    ];

    int told;

    /// <summary>Who comes to each of them then can win there.</summary>
    static uint[] OpeningLevels =>
        [HotRoadLevel, TableResMgr.All<TabMapCopyExpData>().First().tab_data.level, (uint)GameUtil.GetControlValInt(MistLevel), TowerLevel];

    /// <summary>So many of the openings have come.</summary>
    int OpenChallenges => !View.ChallengeModuleBtn.Object.Active ? 0 : 1 + OpeningLevels.Count(static level => AccountMag.Level >= level);
    public bool HasChallenges => OpenChallenges > 0;
    bool HasNewChallenges => OpenChallenges > Preferences.Player.Get(KnowsChallenges, 0);

    void TellOfChallenges()
    {
        if (!HasNewChallenges || told == OpenChallenges) return;
        told = OpenChallenges;
        MessageTipSys.ShowMessage(Openings[told - 1]);
    }

    public void HideSubModulePanel()
    {
        if (IsSysEnter) View.SubModulePanel.Active = false;
    }

    /// <summary>Whoever comes back from a fight of that list finds it as he left it.</summary>
    public void ShowWayToChallenges()
    {
        if (!IsSysEnter) return;
        if (View.PanelOneBtn.Active) SwapRail();
        ShowSubModulePanel();
    }

    void ShowSubModulePanel()
    {
        View.SubModulePanel.Active = true;
        GameStationSys.Instance.StopNaming();
        Button[] ways = [View.FireRoadBtn, View.MapExpBtn, View.BattleGroundBtn, View.NoLimitRoomBtn];
        int known = Preferences.Player.Get(KnowsChallenges, 0) - 1, open = OpenChallenges - 1;   // the door itself comes first
        for (int i = 0; i < ways.Length; i++) Light(ways[i], i >= known && i < open);
        if (HasNewChallenges) Preferences.Player.Set(KnowsChallenges, OpenChallenges);
        View.TopNoticeText.Text = GameUtil.RandomTip();
        View.ChallengeText.Text = GameUtil.GetText(HubTexts.Chips);
        View.IslandText.Text = GameUtil.GetText(HubTexts.Island, Yellow((int)Account.shopRefreshCS.heroIsland_lst.topLevel));
        View.FireRoadText.Text = Account.purgatoryCs is { currentMap: <= FireRoadSys.Stages } road ? $"第{road.currentMap}灶，{road.currentStar}星" : "今天收工了";
        View.MapExpText.Text = GameUtil.GetText(HubTexts.Training);

        int free = GameUtil.GetControlValInt(FreeMistTrips), all = GameUtil.GetControlValInt(MistTrips), used = (int)Account.battleGroundCS.free;
        int mist = GameUtil.GetControlValInt(MistLevel);
        View.BattleGroundText.Text = AccountMag.Level < mist ? GameUtil.GetText(HubTexts.NeedsLevel, Yellow(mist))
            : GameUtil.GetText(HubTexts.BattleGround, Of(free - used, free), Of(all - used, all));

        int climbs = AppHelper.Room_free_num_max, left = climbs - (int)Account.roomCS.free;
        View.NoLimitRoomText.Text = AccountMag.Level < TowerLevel ? GameUtil.GetText(HubTexts.NeedsLevel, Yellow((int)TowerLevel))
            : GameUtil.GetText(HubTexts.Tower, GameUtil.ColorText(Of(left, climbs), left > 0));

        static string Of(int left, int most) => $"{Math.Max(left, 0)}/{most}";
    }

    static void EnterBattleGround()
    {
        int level = GameUtil.GetControlValInt(MistLevel);
        if (!Account.openBattleGround) MessageTipSys.ShowMessage(Because.ClosedToday);
        else if (AccountMag.Level < level) MessageTipSys.ShowMessage(HubTexts.NeedsLevel, Yellow(level));
        else if (Account.battleGroundCS.free >= GameUtil.GetControlValInt(MistTrips)) MessageTipSys.ShowMessage(HubTexts.NoTripsLeft);
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EnterBattleGround), static () =>
        {
            if (Account.IsBattleGroundFree() || Pay(MistTicket)) Map.ChangeBattleGroundMap();
        });
    }

    static void LeaveBattleGround() => ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.LeaveBattleGround), static () =>
    {
        Account.ExitBattleGround();
        Map.ChangeMapFromAdventure();
    });

    /// <summary>Up to the highest floor that was ever won. The run ends with it.</summary>
    static void SweepBattleGround()
    {
        (uint best, uint now) = (Account.battleGroundCS.level_max, Account.battleGroundCS.level);
        if (best == 0) MessageTipSys.ShowMessage(Winnings.NoRecord);
        else if (now > best) MessageTipSys.ShowMessage("没有可以扫荡的层数!");
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.SweepBattleGround, now, best), static () =>
        {
            Account.Winnings.SweepDrop_BG(1);
            // Outside the mist his whole team learns from it, and whoever quits now has left it.
            Map.SetCurrentMap(Account.roleSpawnCS.last_map_id);
            BattleResultSys.Instance.OpenSys(true, static _ =>
            {
                Account.ExitBattleGround();
                Map.ChangeMapFromAdventure();
            });
        });
    }

    static void EnterTower()
    {
        if (AccountMag.Level < TowerLevel) MessageTipSys.ShowMessage(HubTexts.NeedsLevel, Yellow((int)TowerLevel));
        else if (Map.IsEndlessRoomMap(Map.mapid)) MessageTipSys.ShowMessage("已经在无尽塔里面!");
        else if (Account.TryUseEL_free()) Climb();
        else AskToClimb(AppHelper.EndlessTowerTicket);

        static void AskToClimb(uint ticket) =>
            ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EnterTower, GameUtil.GetItemName(ticket), Account.GetItemCount(ticket)), () =>
            {
                if (Pay(ticket)) Climb();
            });

        static void Climb()
        {
            Account.EnterEndlessFirst();
            Map.ChangeMap(MapSceneSys.EndlessTowerBaseOriMapId, EMapLoadType.E_Dir);
        }
    }

    static void StartTestFight()
    {
        if (TableResMgr.GetRecordById<ResMonsterData>(StrawMan) is not { } woodenMan) return;
        BattleUISys.Instance.StartBattle(BattleType.E_Deadman, woodenMan);
        Map.GoBattle(BattleType.E_Deadman, StrawMan, 0);
    }

    static bool Pay(uint ticket)
    {
        if (Account.ReduceItemOne(ticket, 1)) return true;
        MessageTipSys.ShowMessage(ShortOf.NamedItem, GameUtil.GetItemName(ticket));
        return false;
    }

    static string Yellow(int number) => GameUtil.ColorText($"{number}", ETextColor.Normal_Yellow);
}
