namespace Qelmarch.Game.Tests;

/// <summary>A player whom the look-ups can ask, as long as a test lasts.</summary>
sealed class TestPlayer : IPlayerState, IDisposable
{
    readonly IPlayerState before = GameUtil.Player;

    public TestPlayer() => GameUtil.Player = this;

    public AccountDataCS accountCS { get; } = new() { level = 1 };
    public HeroDataCS heroDataCS { get; } = new();
    public List<EquipOneCs> Equips { get; } = [];
    public EquipOneCs? GetEquipOneCs(int guid) => Equips.Find(equip => equip.guid == guid);
    public bool IsContainMapEntry(uint mapId, uint entryId) => false;
    public bool IsOffered(uint itemId) => true;

    public void Dispose() => GameUtil.Player = before;
}
