namespace Qelmarch.Game.Account;

// What a script can close while something is wrong with it.
public sealed partial class CNetSys
{
    public bool openBattleGround = true, openGameble = true;
    /// <summary>The steps of the advert rewards stay as they are.</summary>
    public bool closeDay;
}
