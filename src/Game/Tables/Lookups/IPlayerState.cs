namespace Qelmarch.Game.Tables;

/// <summary>The little that tables and items want to know of the player. The account store answers.</summary>
public interface IPlayerState
{
    AccountDataCS accountCS { get; }
    HeroDataCS heroDataCS { get; }
    EquipOneCs? GetEquipOneCs(int guid);
    bool IsContainMapEntry(uint mapId, uint entryId);
}
