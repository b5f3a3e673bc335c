namespace Qelmarch.Game;

/// <summary>The battleground, which goes on from floor to floor: entering, sweeping and leaving it.</summary>
static class BattleGroundGate
{
    /// <summary>Value that says how often the player can enter on a day.</summary>
    [Ref(typeof(ResControlValInfo))] const uint AllTrips = 9006;
    /// <summary>Value that says from which level on the player can enter.</summary>
    [Ref(typeof(ResControlValInfo))] const uint NeededLevel = 9007;

    static CNetSys Account => CNetSys.Instance;
    static MapSceneSys Map => MapSceneSys.Instance;

    static uint Level => (uint)GameUtil.GetControlValInt(NeededLevel);

    static int Floors => TableResMgr.All<TabBattleGroundData>().Count();

    /// <summary>True when the player has won the highest floor in this run.</summary>
    public static bool IsOver => Account.battleGroundCS.level > Floors;

    /// <summary>The floor on which the player is, and the highest that was ever won.</summary>
    public static string PlaceName => IsOver ? GameUtil.GetText(HubTexts.BattleGroundEnd, Account.battleGroundCS.level_max)
        : GameUtil.GetText(HubTexts.BattleGroundFloor, Account.battleGroundCS.level, Account.battleGroundCS.level_max);

    /// <summary>From which level on the player can enter, and how often today, for nothing and in all.</summary>
    public static string Note => GameUtil.GetText(HubTexts.BattleGround, LeftOf(CNetSys.FreeTrips), LeftOf(AllTrips), Level);

    /// <param name="tripsValue">Value that says how many trips a day has.</param>
    static string LeftOf(uint tripsValue)
    {
        int all = GameUtil.GetControlValInt(tripsValue);
        return $"{Math.Max(0, all - (int)Account.battleGroundCS.free)}/{all}";
    }

    public static void Enter()
    {
        if (!Account.openBattleGround) MessageTipSys.ShowMessage(RefusalTexts.ClosedToday);
        else if (AccountMag.Level < Level) MessageTipSys.ShowMessage(HubTexts.FromLevel(Level));
        else if (Account.battleGroundCS.free >= GameUtil.GetControlValInt(AllTrips)) MessageTipSys.ShowMessage(HubTexts.NoTripsLeft);
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EnterBattleGround), static () =>
        {
            if (Account.CanPayForBattleGround()) Map.AskToLeave(Begin);
        });
    }

    static void Begin()
    {
        if (Account.PayForBattleGround()) Map.ChangeBattleGroundMap();
    }

    public static void AskToLeave() => Map.AskToLeave(Leave);

    public static void Leave()
    {
        Account.ExitBattleGround();
        Map.ChangeMapFromAdventure();
    }

    /// <summary>Pays all floors up to the highest that was ever won, and ends the run.</summary>
    public static void Sweep()
    {
        uint best = Account.battleGroundCS.level_max;
        uint now = Account.battleGroundCS.level;
        if (best == 0) MessageTipSys.ShowMessage(RefusalTexts.NoFloorWon);
        else if (best > Floors) MessageTipSys.ShowMessage(RefusalTexts.RecordIsWrong);
        else if (now > best) MessageTipSys.ShowMessage(RefusalTexts.NoFloorToSweep);
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.SweepBattleGround, now, best), static () =>
        {
            Account.Winnings.SweepDrop_BG(1);
            // The run is over, even if the player quits before the result closes.
            Map.ForgetTripMap();
            Map.SetCurrentMap(Map.WayBack);
            BattleResultSys.Instance.OpenSys(true, static _ => Leave());
        });
    }
}
