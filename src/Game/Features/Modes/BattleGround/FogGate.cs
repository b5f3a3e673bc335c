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

    public static void Enter()
    {
        if (!Account.openBattleGround) MessageTipSys.ShowMessage(Because.ClosedToday);
        else if (AccountMag.Level < Level) MessageTipSys.ShowMessage(HubTexts.FromLevel(Level));
        else if (Account.battleGroundCS.free >= GameUtil.GetControlValInt(Trips)) MessageTipSys.ShowMessage(HubTexts.NoTripsLeft);
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EnterBattleGround), static () => Map.AskToLeave(static () =>
        {
            if (Account.PayForBattleGround()) Map.ChangeBattleGroundMap();
        }));
    }

    /// <summary>What whoever leaves loses, and what he finds again.</summary>
    public static string Loss => $"雾里吃下的药就散了，伤也都好了。\n今天还能进{Left(Trips)}趟。";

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
