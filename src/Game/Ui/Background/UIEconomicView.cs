namespace Qelmarch.Game;

/// <summary>What the player owns, over every page.</summary>
public sealed class UIEconomicView : BaseUIView
{
    [Bind] public readonly SceneObject Parent = null!, AddCoin = null!, AddDiamond = null!;
    [Bind] public readonly Label CoinText = null!, DiamondText = null!;
}
