namespace Qelmarch.Game.Tables;

/// <summary>The little that the tables want to know of the player. The account store answers.</summary>
public interface IPlayerState
{
    AccountDataCS accountCS { get; }
    HeroDataCS heroDataCS { get; }
    bool IsContainMapEntry(uint mapId, uint entryId);
}
