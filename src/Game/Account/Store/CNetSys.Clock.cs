namespace Qelmarch.Game.Account;

// When the player came, when he was last here, how long he has played.
public sealed partial class CNetSys
{
    /// <summary>The player is in the game. Before that nothing runs.</summary>
    public bool IsGameBegun { get; private set; }

    public void GameBegin()
    {
        IsGameBegun = true;
        long now = PlatformTime.Now.ToBinary();
        if (gameCfg.first_login_record == 0) gameCfg.first_login_record = now;
        gameCfg.first_record = gameCfg.last_record = now;
        gameCfg.is_entered = true;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    public void OnSetOnlineMinut(int minutes)
    {
        if (minutes <= 0 || !IsGameBegun) return;
        gameCfg.online_total += minutes;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>The hours, days and weeks up to now are done.</summary>
    public void ResetOnline()
    {
        gameCfg.last_online_record = PlatformTime.Now.ToBinary();
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    public DateTime GetLastOnlineTime() => DateTime.FromBinary(gameCfg.last_online_record);
}
