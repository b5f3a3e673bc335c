namespace Qelmarch.Game;

/// <summary>The player's three cards, as scripts know them.</summary>
[OpenToScripts]
public static class VIPController
{
    [Promised] public static bool VIP_CardOne { get => Account.HasCard(1); set => Account.SetCard(1, value); }
    [Promised] public static bool VIP_CardTwo { get => Account.HasCard(2); set => Account.SetCard(2, value); }
    [Promised] public static bool VIP_CardThree { get => Account.HasCard(3); set => Account.SetCard(3, value); }

    static CNetSys Account => CNetSys.Instance;

    /// <summary>True when the player has one of the cards.</summary>
    [Promised] public static bool IsVipPlayer() => VIP_CardOne || VIP_CardTwo || VIP_CardThree;

    /// <summary>Always 0: only month cards add to the experience.</summary>
    [Promised] public static float GetVIPExpRate() => 0;

    [Promised] public static float GetMonthCardExpRate() => Account.GetMonthCardExpRate();
}
