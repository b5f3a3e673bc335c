namespace Qelmarch.Game.Tables;

/// <summary>What tables and items need to know about the player. The account store answers.</summary>
public interface IPlayerState
{
    AccountDataCS accountCS { get; }
    HeroDataCS heroDataCS { get; }
    EquipOneCs? GetEquipOneCs(int guid);
    bool IsContainMapEntry(uint mapId, uint entryId);
}
