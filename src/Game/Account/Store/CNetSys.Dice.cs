namespace Qelmarch.Game.Account;

// What was won or lost at dice today.
public sealed partial class CNetSys
{
    /// <summary>Whoever wins more than this in a day is sent home.</summary>
    const int LuckyDay = 100_000_000;

    public void AddGamMoney(int amount)
    {
        gameCfg.total_gold = (int)Math.Clamp((long)gameCfg.total_gold + amount, int.MinValue, int.MaxValue);
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    public bool GetGamMoney() => gameCfg.total_gold > LuckyDay;

    void ResetTotalMoney()
    {
        gameCfg.total_gold = 0;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }
}
