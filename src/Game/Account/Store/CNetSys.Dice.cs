namespace Qelmarch.Game.Account;

// Gold that was won or lost at dice today.
public sealed partial class CNetSys
{
    /// <summary>Gold won in a day above which the player isn't let in any more.</summary>
    const int MaxWonPerDay = 100_000_000;

    public void AddGamMoney(int amount)
    {
        gameCfg.total_gold = (int)Math.Clamp((long)gameCfg.total_gold + amount, int.MinValue, int.MaxValue);
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>True when the player has won too much today to play on.</summary>
    public bool GetGamMoney() => gameCfg.total_gold > MaxWonPerDay;

    void ResetTotalMoney()
    {
        gameCfg.total_gold = 0;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }
}
