namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    /// <summary>2 with the month card that never ends, 1 with the one that does, 0 without.</summary>
    public int GetPermissionMonthCardType() => accountCS switch { { card2: 1 } => 2, { card1: 1 } => 1, _ => 0 };

    /// <summary>The share that it adds to experience and gold.</summary>
    public float GetMonthCardExpRate() => GetPermissionMonthCardType() switch { 2 => GameUtil.GetControlVal(3023), 1 => GameUtil.GetControlVal(3022), _ => 0 };
}
