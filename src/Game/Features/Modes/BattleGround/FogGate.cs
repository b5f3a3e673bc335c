namespace Qelmarch.Game;

/// <summary>
/// The fog, a battleground that goes on from floor to floor: the way in, through it at once, and out. Whom one fights there shows
/// <see cref="EnemyArraySys"/>.
/// </summary>
static class FogGate
{
    [Ref(typeof(ResControlValInfo))] const uint Trips = 9006, NeededLevel = 9007;

    static CNetSys Account => CNetSys.Instance;
    static MapSceneSys Map => MapSceneSys.Instance;

    public static uint Level => (uint)GameUtil.GetControlValInt(NeededLevel);

    /// <summary>What is written at the way there.</summary>
    public static string Note => AccountMag.Level < Level ? HubTexts.FromLevel(Level)
        : GameUtil.GetText(HubTexts.BattleGround, Left(CNetSys.FreeTrips), Left(Trips));

    static string Left(uint trips)
    {
        int most = GameUtil.GetControlValInt(trips);
        int left = Math.Max(0, most - (int)Account.battleGroundCS.free);
        return trips == CNetSys.FreeTrips ? GameUtil.ColorText($"{left}/{most}", left > 0) : $"{left}/{most}";
    }

    /// <summary>Whoever has been in there knows how far he came.</summary>
    public static string? Near => Account.battleGroundCS.level_max is > 0 and var been
        && TableResMgr.GetRecordById<TabBattleGroundData>(been + 1) is { } floor ? $"雾里走到了{been}层，{been + 1}层叫“{floor.data.name}”。" : null;

    /// <summary>What is good against whoever waits on the next floor.</summary>
    public static (WardBearer, string)? Ahead => TableResMgr.GetRecordById<TabBattleGroundData>(Account.battleGroundCS.level) is { } floor
        && Ward.Behind(floor.data.battle_id) is { } bearer ? (bearer, bearer.Counsel) : null;

    public static void Enter()
    {
        if (!Account.openBattleGround) MessageTipSys.ShowMessage(Because.ClosedToday);
        else if (AccountMag.Level < Level) MessageTipSys.ShowMessage(HubTexts.FromLevel(Level));
        else if (Account.battleGroundCS.free >= GameUtil.GetControlValInt(Trips)) MessageTipSys.ShowMessage(HubTexts.NoTripsLeft);
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EnterBattleGround), static () => Map.AskToLeave(static () =>
        {
            if (Account.PayForBattleGround()) SetOff();
        }));
    }

    /// <summary>He begins where somebody is a match for him, and is paid for the way there.</summary>
    static void SetOff()
    {
        Account.EnterBattleGround();
        if (!Account.Winnings.PassFloors())
        {
            Map.GoOnInTheFog();
            return;
        }
        BattleResultSys.Instance.OpenSys(true, static _ => Map.GoOnInTheFog(), remark: $"前{Account.battleGroundCS.level - 1}层的人认得你，都让了路。");
    }

    /// <summary>What whoever leaves loses, and what he finds again.</summary>
    public static string Loss => $"雾里吃下的药就散了，伤也都好了。\n下回从{Account.FirstFloor}层走起，今天还能进{Left(Trips)}趟。";

    public static void AskToLeave() => Map.AskToLeave(Leave);

    public static void Leave()
    {
        Account.ExitBattleGround();
        Map.ChangeMapFromAdventure();
    }

    /// <summary>Up to the highest floor that was ever won. The run ends with it.</summary>
    public static void Sweep()
    {
        (uint best, uint now) = (Account.battleGroundCS.level_max, Account.battleGroundCS.level);
        if (best == 0) MessageTipSys.ShowMessage(Winnings.NoRecord);
        else if (now > best) MessageTipSys.ShowMessage("没有可以扫荡的层数!");
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.SweepBattleGround, now, best), static () =>
        {
            Account.Winnings.SweepDrop_BG(1);
            // Outside the fog his whole team learns from it, and whoever quits now has left it.
            Map.SetCurrentMap(Map.WayBack);
            BattleResultSys.Instance.OpenSys(true, static _ => Leave());
        });
    }
}
