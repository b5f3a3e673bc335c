namespace Qelmarch.Game;

/// <summary>A piece of equipment and the hero who wears it; hero 0 when it is in the bag.</summary>
[OpenToScripts]
public sealed class EquippedItem(BagItem? item, uint heroId)
{
    public BagItem Item { get; } = item ?? new();
    public uint HeroId { get; } = heroId;
    public HeroOneCS? Wearer { get; } = heroId == 0 ? null : CNetSys.Instance.GetHero(heroId);
    [Promised] public uint WearerLevel => Wearer?.level ?? 0;

    public EquippedItem() : this(new BagItem(), 0) { }

    public EquippedItem(ItemOneCs? entry, uint heroId) : this(new BagItem(entry), heroId) { }
}
